/*
 * Drives the room of the happiness bottles, both as a menu page and for two full-screen
 * animations. OnOpen sets the room up with a render texture that both images share, and
 * IsAnimating decides which image is visible. Show opens the page, awaits one of the static
 * animations and closes it again; these read the village's level and values from the quest state
 * and steer the room's controller step by step.
 */
#include "game/ui/menu/happiness/HappinessViewManager.h"

#include "engine/Engine.h"
#include "engine/base/Failure.h"
#include "engine/base/Time.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/picture/Properties.h"
#include "engine/picture/Texture.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/menu/happiness/BottlePouring.h"
#include "game/ui/menu/happiness/StarBottleRoomController.h"
#include "game/ui/menu/happiness/StarBottleRoomManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/widget/UICancelPanel.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/SoundFile.h"

#include <cmath>
#include <utility>

namespace ui {

namespace {

using Day = BottlePouring::Day;

constexpr auto VILLAGE = HAPPINESSPARAM::HappinessDefault;
constexpr auto FIRST_NIGHT_TIP = TIPSDIALOGPARAM::Tips_Com_021b;
constexpr int NIGHT_FRAME_RATE = 30;
constexpr float FADE_SECONDS = 0.5f, WHITE_OUT_SECONDS = 1;
constexpr float EPSILON = 0.00001f;

const quest::QuestInfo& Happiness() { return GameInfo::Instance()->QuestInfo(); }
int Level() { return Happiness().GetHappinessLevel(VILLAGE); }
StarBottleRoomController& Room() { return StarBottleRoomManager::Instance()->Controller(); }
IFadeManager& Fade() { return AlwaysOnDisplayUIContainer::FadeManager(); }
void Play(SOUNDFILE::Defs sound) { SoundManager::Instance()->PlaySe(sound); }

// The page divides the happiness by this, so a limit of 0 is replaced by 1: a value of 0 then
// gives a rate of 0 instead of 0 / 0.
float Limit() {
	const float limit = Happiness().GetCurrentLimitHappiness();
	return limit == 0 ? 1 : limit;
}

Task<> FadeIn() {
	co_await Fade().PlayBlackFadeSimple(FADE_SECONDS, FadeType::In);
	co_await UnscaledSeconds(Room().Times().DelayAfterFadeIn);
}

// A tap anywhere, which the HUD's cancel panel takes, or the button for yes skips to the end.
Task<> Pour(Day day) {
	BottlePouring pouring(Room(), day);
	co_await UnscaledSeconds(Room().Times().StarFillDelay);
	while (!pouring.IsDone()) {
		co_await NextFrame();
		const bool skips = UIUtil::IsPressedSubmitAction() || UIIngame::Instance()->CancelPanel().IsCanceled();
		if (skips)
			pouring.Skip();
		else
			pouring.Advance(Time::UnscaledDelta());
	}
}

Task<> Settle(Day day) {
	// The call for the pond only sets its speed to 0, so it stays as far as it has spread, while
	// the other three effects are stopped. Without a gain Pour hasn't run, and only the wait
	// counts.
	StarBottleRoomController& room = Room();
	room.PlayStarDustPond(false);
	room.PlayStardustFull(false);
	room.PlayStardustFull2(false);
	room.PlayStarDustOverFLow(false);
	co_await UnscaledSeconds(day.isLastLevel ? room.Times().DelayAfterFilled_Cleared : room.Times().DelayAfterFilled);
}

// The bottle flares up for the highest mark that the day has passed.
Task<> Flare(Day day) {
	constexpr std::pair<float, SOUNDFILE::Defs> MARKS[] = {
		{1.0f, SOUNDFILE::SE_135}, {0.666f, SOUNDFILE::SE_134}, {0.333f, SOUNDFILE::SE_133}};
	// The marks run from high to low and the loop ends at the first one passed, so a day flares
	// once at most. From a rate of 0.2 to 0.7, 1.0 isn't reached, 0.666 plays SE_134, and 0.333 is
	// no longer looked at. A gain of 0 passes no mark.
	for (const auto& [mark, sound] : MARKS) {
		if (day.RateAfter(0) >= mark || day.RateAfter(day.gain) < mark) continue;
		Play(sound);
		if (mark == 1)
			Room().PlayBottleMax();
		else
			Room().PlayBottleEmission(true);
		co_await UnscaledSeconds(Room().Times().DelayAfterMaxFilled);
		break;
	}
}

Task<> ShowFirstNightTip() {
	const auto shown = TableAccessor::TipsDialogParam()->showFlag(FIRST_NIGHT_TIP);
	// The flag is both the record that the tip has been seen and the signal for going on: the
	// dialog's callback sets it, and the wait below ends on it.
	if (GameInfo::Instance()->GetEventFlag(shown)) co_return;
	UIManager::Instance()->OpenTipsDialog(FIRST_NIGHT_TIP,
										  [shown](DialogButton) { GameInfo::Instance()->SetEventFlag(shown, true); });
	co_await Until([shown] { return GameInfo::Instance()->GetEventFlag(shown); });
}

}

COMPONENT(HappinessViewManager)
void HappinessViewManager::Publish(Publisher& page) {
	page.Required("image", &HappinessViewManager::_image);
	page.Required("framedImage", &HappinessViewManager::_framedImage);
}

void HappinessViewManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

// The page

void HappinessViewManager::OnOpen() {
	StarBottleRoomManager::Instance()->Setup(UIManager::Instance()->CreateRenderTexture());
	_image->Host().SetActive(IsAnimating);
	_framedImage->Host().SetActive(!IsAnimating);
	ShowPicture();
	SetCurrentHappinessValue();
	Room().SetUpCameraMenu(Level());
}

// The texture is another one when the window has been resized. The frame is flatter than the screen, and shows the
// middle of the picture.
void HappinessViewManager::ShowPicture() {
	const Ref<RenderTexture> texture = UIManager::Instance()->CreateRenderTexture();
	if (_image->GetTexture() == texture) return;
	Room().SetTarget(texture);
	for (const auto& image : {_image, _framedImage}) image->SetTexture(texture);

	const Vector2 frame = RectTransform::Of(_framedImage->Host()).Size();
	// Compares the frame's shape with the picture's. A frame of 800 by 300 on a texture of 1600 by
	// 900 gives 1.5: the part is 1 wide and 0.667 high and starts at a height of 0.167, so nothing
	// is stretched. Below 1 the sides are cut instead.
	const float flatness = frame.x / frame.y * float(texture->Height()) / float(texture->Width());
	const Vector2 part = {Min(flatness, 1.0f), Min(1 / flatness, 1.0f)};
	_framedImage->SetPart({(1 - part.x) / 2, (1 - part.y) / 2, part.x, part.y});
}

void HappinessViewManager::SetCurrentHappinessValue() {
	// Happiness above the limit is cut to exactly 1, so the comparison for the glow can be exact.
	const float rate = Clamp01(Happiness().GetHappinessValue(VILLAGE) / Limit());
	Room().SetRate(rate);
	Room().PlayBottleMaxEffect(rate == 1);
}

void HappinessViewManager::UserInputs() {
	if (IsInMenu() && (UIUtil::IsPressedSubmitAction() || UIUtil::IsPressedCancelAction()))
		MainMenuManager::Instance()->OnPadSelectBackButton();
}

// The room's shaders have a clock of their own, because the game's stands still behind the menu.
void HappinessViewManager::UpdateLists() {
	ShowPicture();
	static const PropertyId seconds("_unscaledTime");
	// The remainder is taken in double before narrowing, because a float loses its fine steps as
	// the uptime grows. 7325.5 becomes 125.5, and the clock starts again from 0 each hour.
	GlobalProperties().SetFloat(seconds, float(std::fmod(Time::UnscaledNow(), 3600.0)));
}

void HappinessViewManager::ChangeDeviceUI(Device device) {
	if (IsInMenu()) MainMenuManager::Instance()->SetSelectCloseButton(device == Device::Gamepad);
}

void HappinessViewManager::Release() {
	for (const auto& image : {_image, _framedImage}) image->Host().SetActive(false);
	if (const auto rooms = StarBottleRoomManager::Instance()) rooms->UnSetup();
}

// The animations

Task<> HappinessViewManager::Show(Task<> (*animation)()) {
	// Has to come before Open: OnOpen picks the image by it, and IsInMenu keeps the menu's input
	// away by it.
	IsAnimating = true;
	Open(0);
	co_await FailAlone("the bottle's animation", animation());
	Room().SetActiveAnimParticles(false);
	Close(0);
	co_await Until([&] { return IsClosed(); });
}

// The buttons for bag and menu stay hidden: the end of the morning's event shows them.
Task<> HappinessViewManager::PlayAddHappinessValueAnim() {
	const Ref<UIIngame> hud = UIIngame::Instance();
	// The frame rate is captured before it is lowered below, so the guard can restore the old one
	// however the coroutine ends. The HUD may be gone by then, hence the check.
	const Finally ended([hud, frameRate = Engine::TargetFrameRate()] {
		Engine::SetTargetFrameRate(frameRate);
		if (hud) hud->CancelPanel().SetActive(false);
	});
	Engine::SetTargetFrameRate(NIGHT_FRAME_RATE);

	const auto [before, gain] = Happiness().GetHappinessValuesCache(VILLAGE);
	const Day day{before, gain, Limit(), Happiness().IsHappinessLevelMax(VILLAGE)};
	const bool hasGain = gain > EPSILON;
	StarBottleRoomController& room = Room();
	room.SetUpCameraResult(Level());
	// InitParticles gives the star its full size, so the branch for a day without gain must come
	// after it to shrink the star to nothing.
	room.InitParticles(Clamp01(day.gain / day.LargestStar()));
	room.SetRate(day.RateAfter(0));
	if (hasGain)
		room.PlayStar();
	else
		room.SetStarScaleRate(1);
	hud->SetActiveFieldUIBtns(false, UIUtil::General);
	co_await FadeIn();

	hud->CancelPanel().SetActive(true);
	if (hasGain) {
		co_await Pour(day);
	} else {
		Play(SOUNDFILE::SE_137);
		room.PlayBottleZero();
	}
	co_await Settle(day);
	co_await Flare(day);
	co_await UnscaledSeconds(room.Times().DelayAfterAll);
	co_await ShowFirstNightTip();
	co_await Fade().PlayBlackFadeSimple(FADE_SECONDS, FadeType::Out);
}

Task<> HappinessViewManager::PlayLevelUpHappinessAnim() {
	StarBottleRoomController& room = Room();
	room.SetUpCameraResult(Level());
	room.InitParticles(0);
	room.SetStarScaleRate(1);
	co_await FadeIn();

	Play(SOUNDFILE::SE_136);
	room.PlayBottleColkOn();
	co_await UnscaledSeconds(room.Times().DelayAfterColk);
	co_await Fade().PlayWhiteFadeSimple(WHITE_OUT_SECONDS, FadeType::Out);

	// The white screen hides the exchange of the bottles. The stored level isn't raised here, so
	// the new one is Level() + 1: from level 2, three bottles stand behind, and the front one
	// takes the scale for level 3, empty and without a cork.
	const int next = Level() + 1;
	room.SetUpCameraResult(next);
	room.SetBackGroundBottles(next);
	room.SetFrontBottoleSizeLevel(next);
	room.SetRate(0);
	room.SetColkActive(false);
	co_await UnscaledSeconds(room.Times().DelayAfterWhiteFade);
	co_await Fade().PlayWhiteFadeSimple(FADE_SECONDS, FadeType::In);
	co_await UnscaledSeconds(room.Times().DelayAfterAll);
	co_await Fade().PlayBlackFadeSimple(FADE_SECONDS, FadeType::Out);
}

} // namespace ui
