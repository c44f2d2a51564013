#pragma once

#include "game/event/lua/LuaModuleBase.h"
#include "game/ui/overlay/FadeManager.h"

namespace Kestle::Lua {

// "Fade": what covers the screen, and what stays readable above it.
class LuaFadeModule : public LuaModuleBase {
public:
	// With showTextBox the talk window stays in front, until a fade of type In has finished or the event ends.
	void WhiteFade(float duration, FadeType type, bool showTextBox) { Fade(duration, type, showTextBox, Color::White); }
	void BlackFade(float duration, FadeType type, bool showTextBox) { Fade(duration, type, showTextBox, Color::Black); }
	bool IsFadeFinish();
	bool IsBlackOut() const;
	void SetShowTextBoxFlag(bool flag);
	void ShowHPBar(); // above the fade, until the event ends

	void OnEventEnd();
	void OnScriptBroken() override;

	LuaModuleType ModuleType() const override { return LuaModuleType::Fade; }
	void RegisterStaticAndType() override;

private:
	void Fade(float duration, FadeType type, bool showTextBox, Color color);

	Ref<SceneObject> _hpBarParent; // set while the bar is lifted
	FadeType _type = FadeType::Out;
	bool _showTextBox = false;
};

} // namespace Kestle::Lua
