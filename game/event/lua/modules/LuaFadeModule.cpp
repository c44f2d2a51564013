/*
 * Lets scripts cover the screen with fades, wipes and the loading screen, and lift the talk window
 * or the HP bar above a fade. WhiteFade and BlackFade both go through Fade; the script then polls
 * IsFadeFinish, which also lowers the window once a fade in is over. Whatever is lifted registers
 * OnEventEnd, so it comes down even if the script doesn't see to it. OnScriptBroken uncovers the
 * screen when a script stops halfway.
 */
#include "game/event/lua/modules/LuaFadeModule.h"

#include "game/event/EventManager.h"
#include "game/event/lua/LuaBinding.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/hearts/UIHpBar.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"

namespace Kestle::Lua {

namespace {

using Overlays = AlwaysOnDisplayUIContainer;

constexpr float CLEARING_TIME = 0.3f; // seconds

}

LUA_MODULE(LuaFadeModule)

void LuaFadeModule::RegisterStaticAndType() {
	RegisterType("Fade", this)
		.Function("WhiteFade", &LuaFadeModule::WhiteFade)
		.Function("BlackFade", &LuaFadeModule::BlackFade)
		.Function("IsFadeFinish", &LuaFadeModule::IsFadeFinish)
		.Function("IsBlackOut", &LuaFadeModule::IsBlackOut)
		.Function("SetShowTextBoxFlag", &LuaFadeModule::SetShowTextBoxFlag)
		.Function("ShowHPBar", &LuaFadeModule::ShowHPBar)
		.Function("OnEventEnd", &LuaFadeModule::OnEventEnd)
		.Static("PlayWipeIn", [] { Overlays::WipeManager().PlayWipeIn().Forget(); })
		.Static("PlayWipeOut", [] { Overlays::WipeManager().PlayWipeOut().Forget(); })
		.Static("IsWipePlaying", [] { return Overlays::WipeManager().IsPlaying(); })
		.Static("SetLoadingType",
				[](ILoadingScreen::LoadingType type) { Overlays::LoadingScreen().SetLoadingType(type); })
		.Static("OpenLoadingScreen", [] { Overlays::LoadingScreen().Open().Forget(); })
		.Static("CloseLoadingScreen", [] { Overlays::LoadingScreen().Close().Forget(); })
		.Static("SetLoadingFadeLock", [](bool flag) { Overlays::LoadingScreen().SetLoadingFadeLock(flag); });
	RegisterStatic<FadeType>("FadeType");
}

void LuaFadeModule::Fade(float duration, FadeType type, bool showTextBox, Color color) {
	// Noted only for fades with the window, because IsFadeFinish looks at _type only while the
	// window is lifted.
	if (showTextBox) _type = type;
	SetShowTextBoxFlag(showTextBox);
	Overlays::FadeManager().PlayFadeSimple(duration, type, color).Forget();
}

bool LuaFadeModule::IsFadeFinish() {
	const bool isFinished = Overlays::FadeManager().IsFinish();
	// This query has a side effect. After BlackFade(0.5, Out, true) the window stays in front of
	// the black screen; once a later BlackFade(0.5, In, true) has finished, the next poll lowers
	// it.
	if (isFinished && _showTextBox && _type == FadeType::In) SetShowTextBoxFlag(false);
	return isFinished;
}

bool LuaFadeModule::IsBlackOut() const { return Overlays::FadeManager().IsBlackout(); }

void LuaFadeModule::SetShowTextBoxFlag(bool flag) {
	_showTextBox = flag;
	// Lifting the window twice may register the action twice. OnEventEnd tests what is still
	// lifted, so a second run changes nothing.
	if (flag) evet::EventManager::Instance()->AddEventEndAction({this, &LuaFadeModule::OnEventEnd});
	UIIngame::Instance()->SortChangeTextBox(flag);
}

void LuaFadeModule::ShowHPBar() {
	// A second lift would note the fade's own transform as the parent, and the bar would then stay
	// there after the event.
	if (_hpBarParent) return;
	SceneObject& bar = UIIngame::Instance()->HpBar().Host();
	_hpBarParent = bar.Parent();
	bar.SetParent(&Overlays::FadeManager().Transform());
	evet::EventManager::Instance()->AddEventEndAction({this, &LuaFadeModule::OnEventEnd});
}

void LuaFadeModule::OnEventEnd() {
	if (_showTextBox) SetShowTextBoxFlag(false);
	// The exchange empties _hpBarParent as the bar goes back, which lets ShowHPBar lift it again
	// in the next event.
	if (_hpBarParent) UIIngame::Instance()->HpBar().Host().SetParent(std::exchange(_hpBarParent, nullptr));
}

void LuaFadeModule::OnScriptBroken() {
	IFadeManager& fade = Overlays::FadeManager();
	Overlays::LoadingScreen().SetLoadingFadeLock(false);
	if (Overlays::WipeManager().EnableWipe()) Overlays::WipeManager().SyncWipe(false);
	// A fade still running counts as well, since it may be about to leave the screen covered.
	if (fade.IsBlackout() || !fade.IsFinish()) fade.PlayBlackFadeSimple(CLEARING_TIME, FadeType::In).Forget();
}

} // namespace Kestle::Lua
