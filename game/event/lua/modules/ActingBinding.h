#pragma once

#include "engine/script/ScriptClass.h"
#include "game/event/lua/CharaLabel.h"
#include "masterdata/ActionStateId.h"
#include "masterdata/EyeMoveParam.h"
#include "masterdata/FaceParam.h"

namespace chara {
enum class OptionMeshType;
}

namespace Kestle::Lua {

// The actions and faces that scripts command alike of characters in the field and of portraits. `Who` gives the
// character under a label.
template <auto Who>
struct ActingBinding {
	using State = ACTIONSTATEID::Defs;
	using Face = FACEPARAM::Defs;

	static void ChangeStateTime(CharaLabel label, State state, float time) {
		Who(label).ChangeState(state);
		Who(label).SetLoopTime(time);
	}
	static void ChangeStateCount(CharaLabel label, State state, int count) {
		Who(label).ChangeState(state);
		Who(label).SetLoopCount(count);
	}
	static void ChangeState(CharaLabel label, State state) { Who(label).ChangeState(state); }

	template <class Module>
	static void Register(ScriptClass<Module>& module) {
		module.Static("ChangeState", ChangeState)
			.Static("ChangeStateAndFace",
					[](CharaLabel label, State state, Face face) {
						ChangeState(label, state);
						Who(label).ChangeFace(face);
					})
			.Static("ChangeStateAndFace",
					[](CharaLabel label, State state, float time, Face face) {
						ChangeStateTime(label, state, time);
						Who(label).ChangeFace(face);
					})
			.Static("ChangeStateAndFace",
					[](CharaLabel label, State state, int count, Face face) {
						ChangeStateCount(label, state, count);
						Who(label).ChangeFace(face);
					})
			.Static("ResumeAction", [](CharaLabel label) { Who(label).ResumeAction(); })
			.Static("ChangeFace", [](CharaLabel label, Face face) { Who(label).ChangeFace(face); })
			.Static("ChangeEye", [](CharaLabel label, Face face) { Who(label).ChangeEye(face); })
			.Static("ChangeMouth", [](CharaLabel label, Face face) { Who(label).ChangeMouth(face); })
			.Static("ChangeEyeBlow", [](CharaLabel label, Face face) { Who(label).ChangeEyeBlow(face); })
			.Static("ChangeEyeMove", [](CharaLabel label, EYEMOVEPARAM::Defs look) { Who(label).ChangeEyeMove(look); })
			.Static("ChangeOptionMesh",
					[](CharaLabel label, chara::OptionMeshType type) { Who(label).ChangeOptionMesh(type); });
	}
};

} // namespace Kestle::Lua
