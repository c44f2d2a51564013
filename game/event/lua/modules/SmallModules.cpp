/*
 * Gives scripts their functions for texts and sound, which go to the message manager, the sound
 * manager and their neighbours. For a text, the script first puts values into numbered slots and
 * then fetches or shows the message that uses them. For music, a lock in GameInfo holds back the
 * scripts' PlayBGM; the sound module notes whether it set that lock itself, so that it can lift it
 * when a script breaks.
 */
#include "game/event/lua/modules/SmallModules.h"

#include "engine/world/World.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/LocalAreaChecker.h"
#include "game/event/lua/LuaBinding.h"
#include "game/services/message/LineLabel.h"
#include "game/services/message/MessageManager.h"
#include "game/services/sound/BGMStarter.h"
#include "game/services/sound/SoundManager.h"

namespace Kestle::Lua {

namespace {

using Text = std::string_view;
using Sound = Id<SOUNDFILE>;

Msg::MessageManager& Messages() { return *Msg::MessageManager::Instance(); }
SoundManager& Sounds() { return *SoundManager::Instance(); }

// These three share one shape, value then slot, so that SetEach can take any of them as its
// template argument and the Idx functions can bind them directly.
void SetById(int32_t id, int slot) { Messages().SetArgMessage(id, slot); }
void SetByLabel(Text label, int slot) { SetById(Messages().CastMsgId(label), slot); }
void SetNumber(int32_t number, int slot) { Messages().SetArgNum(number, slot); }

// Fills the slots from the first on.
template <auto Set, class... Values>
void SetEach(Values... values) {
	// The fold runs from left to right, so slots follow the order of the arguments: SetArgNum3(7,
	// 8, 9) puts 7 in slot 0, 8 in slot 1 and 9 in slot 2. Higher slots are not touched.
	int slot = 0;
	(Set(values, slot++), ...);
}

// Offers "Name" with one value, "Name2" with two, and so on up to four.
template <auto Set, class T>
void AddSetters(ScriptClass<LuaMessageModule>& message, const std::string& name) {
	message.Static(name, &SetEach<Set, T>)
		.Static(name + "2", &SetEach<Set, T, T>)
		.Static(name + "3", &SetEach<Set, T, T, T>)
		.Static(name + "4", &SetEach<Set, T, T, T, T>);
}

std::string GetLineLabel(Text english, Text german) {
	std::string label = Msg::LineLabel(english, german);
	// An id of 0 means that the label has no message. Testing here reports the line by its English
	// words, which can be searched for in the script.
	if (Messages().CastMsgId(label) == 0) Fail("the build has not packed the line '{}'", english);
	return label;
}

} // namespace

LUA_MODULE(LuaMessageModule)
namespace {
LUA_MODULE(LuaSoundModule)
}

// The message manager ignores slots that it doesn't have.
void LuaMessageModule::RegisterStaticAndType() {
	auto message = RegisterType("Message", this);
	// Each call makes four functions that count slots from 0. The Idx functions further down take
	// the slot from the script instead.
	AddSetters<SetById, int32_t>(message, "SetArgMsgId");
	AddSetters<SetByLabel, Text>(message, "SetArgMsgLabel");
	AddSetters<SetNumber, int32_t>(message, "SetArgNum");
	message.Static("SetArgMsgString", [](Text text) { Messages().SetArgMessage(text, 0); })
		.Static("SetArgMesStringIdx", [](Text text, int slot) { Messages().SetArgMessage(text, slot); })
		.Static("SetArgMesIdIdx", SetById)
		.Static("SetArgMesLabelIdx", SetByLabel)
		.Static("SetArgMsgLabelIdx", SetByLabel)
		.Static("SetArgNumIdx", SetNumber)
		.Static("SetArgAMPM", [](int32_t hour, int slot) { Messages().SetArgAMPM(hour, slot); })
		.Static("SetArgTime", [](int32_t time, int slot) { Messages().SetArgTime(time, slot); })
		.Static("GetMessage", [](Text label) { return Messages().GetMessage(label); })
		.Static("GetLineLabel", GetLineLabel);
}

void LuaSoundModule::RegisterStaticAndType() {
	RegisterType("Sound", this)
		.Static("PlayBGM",
				[](Sound music) {
					// A piece asked for under the lock is dropped, not kept for later. Stopping,
					// restarting and the two resets don't look at the lock.
					if (!GameInfo::Instance()->LockBGM) Sounds().PlayBGM(music);
				})
		.Static("StopBGM", [] { Sounds().StopBGM(); })
		.Static("RestartBGM", [] { Sounds().RestartBGM(); })
		.Function("SetLockBGM", &LuaSoundModule::SetLockBGM)
		.Static("ResetToFieldBGM", [] { EnvironmentManager::Instance()->LocalAreaChecker().ResetToFieldBGM(); })
		.Static("ResetToRoomBGM",
				[] {
					// Without a starter in the world, the music stays as it is.
					if (const auto music = World::Find<BGMStarter>()) music->Play();
				})
		.Static("PlaySe", [](Sound sound) { Sounds().PlaySe(sound); })
		.Static("PlaySe", [](Sound sound, Ref<SceneObject> target) { Sounds().PlaySe(sound, target); })
		.Static("PlayEnv", [](Sound ambience) { Sounds().PlayEnvBGM(ambience); })
		.Static("StopEnv", [] { Sounds().StopEnvBGM(); })
		.Static("SetAudioMixerVolume", [](int32_t type, float value) { Sounds().SetAudioMixerVolume(type, value); })
		.Static("RevertAudioMixerVolume", [] { Sounds().RevertAudioMixerVolume(); });
}

void LuaSoundModule::SetLockBGM(bool isLock) {
	// Also noted when unlocking, so that OnScriptBroken() has nothing left to undo after a script
	// that released its lock.
	_hasLockedBGM = isLock;
	GameInfo::Instance()->LockBGM = isLock;
}

void LuaSoundModule::OnScriptBroken() {
	// A script that breaks between locking and unlocking would otherwise leave PlayBGM blocked for
	// later scripts.
	if (_hasLockedBGM) SetLockBGM(false); // else it may be a contest's lock
}

} // namespace Kestle::Lua
