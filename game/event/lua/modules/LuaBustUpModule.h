#pragma once

#include "game/event/lua/CharaLabel.h"
#include "game/event/lua/LuaModuleBase.h"

#include <map>
#include <string>

class InputTouch;
class InputTouchTarget;
template <class T>
class ScriptClass;
namespace chara {
class CharacterBase;
}

namespace Kestle::Lua {

// "BustUp": conversations: the portraits, the talk window, the answers and the blurred world behind them.
class LuaBustUpModule : public LuaModuleBase {
public:
	// While portraits are set up, a label means its portrait; otherwise its character in the field.
	void Setup();
	void UnSetup();
	bool IsBustup() const { return _isBustup; }

	void AddCharaMsg(CharaLabel chara, int32_t id);
	void OpenChoices(const std::vector<std::string>& msgLabel, int defaultIdx, int cancelIdx);
	// Asked in every frame until it is true. Meanwhile a tap cuts the portrait's action short.
	bool IsActionEnd(CharaLabel label);

	void OnSkip();
	void OnEventEnd();
	void OnScriptBroken() override;
	void Init() override;

	LuaModuleType ModuleType() const override { return LuaModuleType::BustUp; }
	void RegisterStaticAndType() override;

private:
	static constexpr float _skipEnableTime = 0.25f; // seconds before a tap counts

	template <class... Lines>
	static void RegisterLines(ScriptClass<LuaBustUpModule>& talk);
	Ref<chara::CharacterBase> Speaker(CharaLabel label) const;
	void UseOtherName(CharaLabel chara, const std::string& nameLabel);
	void CleanUpAtEventEnd();
	void OnTouchCancel(InputTouch&, InputTouchTarget&);
	void EndActionWait();

	std::map<int32_t, std::string> _otherName; // message labels, by CHARACTERPARAM
	CharaLabel _waitingActionLabel = CharaLabel::Dummy;
	float _skipEnableCounter = 0;
	bool _isSkiped = false;
	bool _isBustup = false;
};

} // namespace Kestle::Lua
