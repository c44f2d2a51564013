/*
 * Lets event scripts handle props and effects through numbered slots, so that a script holds a
 * label instead of an object. Loading a prop is asynchronous: the script starts it, polls
 * IsObjCreated, and then moves, scales or animates the prop through its label. Props created here
 * are also kept in a second list, which OnEventEnd empties and destroys, while objects handed in
 * by SetObject only occupy a slot. Screen effects hang on the main camera and have their own two
 * members, apart from the labelled effects.
 */
#include "game/event/lua/modules/LuaObjectUtilModule.h"

#include "engine/base/Random.h"
#include "engine/base/Time.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Particles.h"
#include "game/core/util/SceneObjectUtil.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/event/Pending.h"
#include "game/event/lua/LuaBinding.h"
#include "game/field/stage/ObjectAnimations.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/effect/EffectManager.h"
#include "masterdata/EffectFile.h"
#include "masterdata/StageObjectModel.h"

namespace Kestle::Lua {

namespace {

// The effect is parented to the manager's own host, so it belongs to no prop and does not move
// with one. Rotation arrives as Euler angles and scale is uniform.
Ref<ParticleSystem> PlayEffect(Id<EFFECTFILE> effectId, Vector3 position, Vector3 rotation, float scale) {
	const auto effects = EffectManager::Instance();
	return effects->PlayEffect(effectId, &effects->Host(), position, Quaternion::Euler(rotation), Vector3::One * scale,
							   true);
}

// An empty reference is passed over, so a script may stop a slot that it never filled.
void Stop(const Ref<ParticleSystem>& effect) {
	if (effect) effect->Stop();
}

// Moves with an ease-in and ease-out.
Task<> Slide(Ref<SceneObject> prop, Vector3 goal, float seconds) {
	// The prop has to exist when the slide starts, as its position is read unchecked.
	const Vector3 start = prop->Position();
	// The prop is tested again after each wait, since it can be destroyed between frames. With
	// zero seconds the loop is skipped, which also avoids the division by zero.
	for (float passed = 0; prop && passed < seconds; passed += Time::Delta()) {
		const float share = passed / seconds;
		// A quarter of the time covers 0.0625 * 2.5 = 0.156 of the way, and half the time covers
		// exactly half.
		prop->SetPosition(start + (goal - start) * (share * share * (3 - 2 * share)));
		co_await NextFrame();
	}
	// The last step of the loop stays short of the full share, so the goal is set exactly here.
	if (prop) prop->SetPosition(goal);
}

bool CheckEventEnable(int32_t uid) {
	evet::EventUndone undone;
	return evet::EventController::CheckEventCommon(nullptr, uid, undone, false);
}

}

LUA_MODULE(LuaObjectUtilModule)

void LuaObjectUtilModule::RegisterStaticAndType() {
	using Self = LuaObjectUtilModule;
	using Effect = Id<EFFECTFILE>;
	// CreateObj and SlideObj are started and forgotten, so the script goes on at once. For
	// creation it can poll IsObjCreated, or CreateObjEnd, which reads the same counter.
	RegisterType("ObjectUtil", this)
		.Function("SetObject", &Self::SetObject)
		.Function("CreateObj", [](Self& self, ObjectLabel label, Id<STAGEOBJECTMODEL> model, Vector3 position,
								  Vector3 rotation) { self.CreateObj(label, model, position, rotation).Forget(); })
		.Function("IsObjCreated", &Self::IsObjCreated)
		.Property("CreateObjEnd", &Self::IsObjCreated)
		.Function("GetPosition", [](Self& self, ObjectLabel label) { return self.ObjectOf(label)->Position(); })
		.Function("SetScale",
				  [](Self& self, ObjectLabel label, float scale) { self.SetScaleVec(label, Vector3::One * scale); })
		.Function("SetScaleVec", &Self::SetScaleVec)
		.Function("SlideObj", [](Self& self, ObjectLabel label, Vector3 goal,
								 float seconds) { Slide(self.ObjectOf(label), goal, seconds).Forget(); })
		.Function("PlayObjectAnimation", &Self::PlayObjectAnimation)
		.Function("DestroyObj", &Self::DestroyObj)
		.Function("OnEventEnd", &Self::OnEventEnd)

		.Static("PlayEffect", [](Effect effect, Vector3 position, Vector3 rotation,
								 float scale) { PlayEffect(effect, position, rotation, scale); })
		.Function("PlayEffectLabel",
				  [](Self& self, EffectLabel label, Effect effect, Vector3 position, Vector3 rotation, float scale) {
					  self.EffectOf(label) = PlayEffect(effect, position, rotation, scale);
				  })
		.Function("StopEffect", [](Self& self, EffectLabel label) { Stop(self.EffectOf(label)); })
		.Function("PlayLineEffect", &Self::PlayLineEffect)
		.Function("StopLineEffect", [](Self& self) { Stop(std::exchange(self._lineEffect, nullptr)); })
		.Function("PlayConfettiEffect", &Self::PlayConfettiEffect)
		.Function("StopConfettiEffect", [](Self& self) { Stop(std::exchange(self._confettiEffect, nullptr)); })

		.Static("GetObjectByName", World::FindObject)
		.Static("FindObjectChild", util::SceneObjectUtil::FindChild)
		.Static("SetObjectetEnable", [](Ref<SceneObject> obj, bool flag) { obj->SetActive(flag); })
		.Static("CheckEventEnable", CheckEventEnable)
		.Static("GetRandom", [](int min, int max) { return Random::Range(min, max + 1); })
		.Static("ResetNpcSchedule",
				[] { gimmick::GimmickManager::Instance()->CharaSchedule().RequestResetSchedule(); });
	RegisterStatic<ObjectLabel>("ObjectLabel");
	RegisterStatic<EffectLabel>("EffectLabel");
}

// Props.

void LuaObjectUtilModule::SetObject(ObjectLabel label, Ref<SceneObject> obj) {
	// The slot is reached through at(), so a label outside 0 to 5 throws instead of touching other
	// memory.
	ObjectOf(label) = obj;
	evet::EventManager::Instance()->AddEventEndAction({this, &LuaObjectUtilModule::OnEventEnd});
}

Task<> LuaObjectUtilModule::CreateObj(ObjectLabel label, Id<STAGEOBJECTMODEL> obj, Vector3 position, Vector3 rotation) {
	// Lives until the coroutine ends, so the early exits below also stop counting as a creation
	// under way.
	const evet::Pending creation(_creations);
	const uint32_t event = evet::EventManager::Instance()->Serial();
	const Ref<SceneObject> prop = co_await gimmick::GimmickManager::Instance()->CreateStageObj(obj.Key());
	if (!prop) co_return;
	// Another event began while the prop was loading. The cleanup of the event that asked for it
	// may already have run, so the prop is destroyed here and never reaches a slot.
	if (evet::EventManager::Instance()->Serial() != event) co_return prop->Destroy();
	_createdObjs.push_back(prop);
	SetObject(label, prop);
	prop->SetPose(position, Quaternion::Euler(rotation));
}

void LuaObjectUtilModule::SetScaleVec(ObjectLabel label, Vector3 scale) {
	if (const auto prop = ObjectOf(label)) prop->SetLocalScale(scale);
}

void LuaObjectUtilModule::PlayObjectAnimation(ObjectLabel label) {
	if (const auto animation = ObjectOf(label) ? ObjectOf(label)->Get<stage::ObjectAnimationBase>() : nullptr)
		animation->Play();
}

void LuaObjectUtilModule::DestroyObj(ObjectLabel label) {
	// The slot is emptied, but a created prop stays listed in _createdObjs, which is why
	// OnEventEnd tests each entry.
	if (const auto prop = std::exchange(ObjectOf(label), nullptr)) prop->Destroy();
}

void LuaObjectUtilModule::OnEventEnd() {
	// The list is swapped out first, so a second call finds it empty and does nothing.
	for (const Ref<SceneObject>& prop : std::exchange(_createdObjs, {})) {
		if (prop) prop->Destroy();
	}
}

// Effects.

void LuaObjectUtilModule::PlayLineEffect() {
	if (const auto camera = CameraManager::Instance()->MainCamera()) {
		_lineEffect = EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_CONCENTRATIONLINE_01, &camera->Host(), true);
	}
}

// It goes where the camera goes without turning with it, so that it keeps falling downwards.
void LuaObjectUtilModule::PlayConfettiEffect() {
	const auto camera = CameraManager::Instance()->MainCamera();
	if (!camera) return;
	const auto confetti = EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_CONFETTI_01, camera->Host().Position());
	_confettiEffect = confetti;
	StartRoutine(RunTask([=, this]() -> Task<> {
		// Stopping clears _confettiEffect and playing again replaces it. Either way the comparison
		// fails and this routine ends, so one routine at most follows the current confetti.
		while (camera && confetti && confetti == _confettiEffect) {
			confetti->Host().SetPosition(camera->Host().Position());
			co_await NextFrame();
		}
	}));
}

} // namespace Kestle::Lua
