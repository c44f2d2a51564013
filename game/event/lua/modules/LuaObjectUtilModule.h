#pragma once

#include "engine/base/Math.h"
#include "game/event/lua/LuaModuleBase.h"
#include "game/masterdata/Id.h"

#include <array>

struct STAGEOBJECTMODEL;
class ParticleSystem;

namespace Kestle::Lua {

// "ObjectUtil": props and effects of a scene. The props that it makes go when the event ends.
class LuaObjectUtilModule : public LuaModuleBase {
public:
	enum class ObjectLabel : int32_t { Object0, Object1, Object2, Object3, Object4, Object5 };
	enum class EffectLabel : int32_t { Effect0, Effect1, Effect2, Effect3, Effect4, Effect5 };
	static constexpr int LABELS = 6;

	void SetObject(ObjectLabel label, Ref<SceneObject> obj);
	Task<> CreateObj(ObjectLabel label, Id<STAGEOBJECTMODEL> obj, Vector3 position, Vector3 rotation);
	bool IsObjCreated() const { return _creations == 0; } // all that were asked for stand, or have failed
	void DestroyObj(ObjectLabel label);
	void OnEventEnd();

	LuaModuleType ModuleType() const override { return LuaModuleType::ObjectUtil; }
	void RegisterStaticAndType() override;

private:
	Ref<SceneObject>& ObjectOf(ObjectLabel label) { return _objs.at(std::size_t(label)); }
	Ref<ParticleSystem>& EffectOf(EffectLabel label) { return _effects.at(std::size_t(label)); }
	void SetScaleVec(ObjectLabel label, Vector3 scale);
	void PlayObjectAnimation(ObjectLabel label);

	// Both stay in front of the camera.
	void PlayLineEffect();
	void PlayConfettiEffect();

	std::array<Ref<SceneObject>, LABELS> _objs;
	std::array<Ref<ParticleSystem>, LABELS> _effects;
	std::vector<Ref<SceneObject>> _createdObjs;
	Ref<ParticleSystem> _lineEffect, _confettiEffect;
	int _creations = 0;
};

} // namespace Kestle::Lua
