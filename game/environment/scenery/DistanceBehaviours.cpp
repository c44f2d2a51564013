/*
 * Adapts effects, objects, particles and grass to how far the camera is, turns signs towards it
 * and sets the fade time for levels of detail. Most of the scaling follows one path:
 * CameraDistance measures from the host, a smooth step turns the distance into a share from 0 to
 * 1, and that share blends between a near and a far value. Where objects are scaled, their
 * starting values are stored first, and each update works from these and not from the last result.
 * Without a camera the distance-driven values stay as they are.
 */
#include "game/environment/scenery/DistanceBehaviours.h"

#include "engine/animation/Animator.h"
#include "engine/base/Log.h"
#include "engine/base/Time.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Particles.h"
#include "engine/picture/Pipeline.h"
#include "engine/world/Publish.h"
#include "game/environment/lighting/LightBlends.h"

#include <algorithm>
#include <optional>

COMPONENT(AnimatorEffectDistanceScale)
COMPONENT(ObjectDistanceScale)
COMPONENT(ParticleDistanceChange)
COMPONENT(BillBoard)
COMPONENT(GrassMeshVisibilityController)
COMPONENT(GrassGeometryMeshGenerator)
COMPONENT(LOD_Control)

namespace {

// None without a main camera.
std::optional<float> CameraDistance(const SceneObject& object) {
	const Ref<Camera> camera = Camera::Main();
	if (!camera) return std::nullopt;
	// The offset is flattened before it is measured, unlike the grass check below, which uses the
	// full one.
	return (camera->Host().Position() - object.Position()).Flat().Length();
}

}

// Below the near distance the result stays at minScale and beyond the far one at maxScale. With
// scales of 1 at 10 and 3 at 30, a distance of 20 gives 2.
float DistanceScale::At(float distance) const {
	return Lerp(minScale, maxScale, ShaderSmoothStep(minScaleDistance, maxScaleDistance, distance));
}

void DistanceScale::Publish(Publisher& fields) {
	fields.Optional("minScale", &DistanceScale::minScale);
	fields.Optional("minScaleDistance", &DistanceScale::minScaleDistance);
	fields.Optional("maxScale", &DistanceScale::maxScale);
	fields.Optional("maxScaleDistance", &DistanceScale::maxScaleDistance);
}

// An animated effect

void AnimatorEffectDistanceScale::Publish(Publisher& fields) {
	fields.Optional("scale", &AnimatorEffectDistanceScale::_scale);
	fields.Optional("maxScaleY", &AnimatorEffectDistanceScale::maxScaleY);
	fields.Optional("animators", &AnimatorEffectDistanceScale::_animators);
	fields.Optional("minBlendDistance", &AnimatorEffectDistanceScale::minBlendDistance);
	fields.Optional("maxBlendDistance", &AnimatorEffectDistanceScale::maxBlendDistance);
	fields.Optional("easingVal", &AnimatorEffectDistanceScale::easingVal);
	fields.Operation("SetActive", &AnimatorEffectDistanceScale::SetActive);
}

void AnimatorEffectDistanceScale::OnStart() {
	// Kept because OnUpdate overwrites the scale; multiplying the current one would make it grow
	// from frame to frame.
	objectScale = Host().LocalScale();
	SetBlend(0);
}

void AnimatorEffectDistanceScale::SetBlend(float blend) {
	for (const Ref<Animator>& animator : _animators) animator->SetFloat(PARAMETER, blend);
}

void AnimatorEffectDistanceScale::SetActive(bool active) {
	_easing.Stop();
	// Switching off passes 0 for the time as well as for the target, because the host goes
	// inactive in the same call and can't be relied on to carry an easing through.
	_easing.Start(easingVal, active ? 1 : 0, active ? 0.5f : 0, easingVal, util::anim::Easing::Linear);
	Host().SetActive(active);
}

void AnimatorEffectDistanceScale::OnUpdate() {
	// Stands before the test for a camera, so the easing goes on without one. Unscaled time keeps
	// its pace when the game's time is slowed or stopped.
	_easing.Update(Time::UnscaledDelta(), easingVal);
	const std::optional<float> distance = CameraDistance(Host());
	if (!distance) return;
	const float width = _scale.At(*distance);
	// Distance widens x and z, while the height is maxScaleY whatever the object started with.
	// easingVal scales the three together, so the effect grows out of nothing.
	Host().SetLocalScale(Vector3{objectScale.x * width, maxScaleY, objectScale.z * width} * easingVal);
	SetBlend(ShaderSmoothStep(minBlendDistance, maxBlendDistance, *distance));
}

// Objects that grow

void ObjectDistanceScale::AlphaSettings::Publish(Publisher& fields) {
	fields.Required("particles", &AlphaSettings::particles);
	fields.Optional("minChangeDistance", &AlphaSettings::MinChangeDistance);
	fields.Optional("maxChangeDistance", &AlphaSettings::MaxChangeDistance);
	fields.Optional("endAlpha", &AlphaSettings::EndAlpha);
}

void ObjectDistanceScale::Publish(Publisher& fields) {
	fields.Optional("scale", &ObjectDistanceScale::_scale);
	fields.Optional("targets", &ObjectDistanceScale::_targetList);
	fields.Optional("alphas", &ObjectDistanceScale::AlphaSettingList);
}

void ObjectDistanceScale::OnStart() {
	// Shares its index with _targetList, so the list mustn't grow or be reordered after the start.
	for (const Ref<SceneObject>& target : _targetList) _startScales.push_back(target->LocalScale());
	// Has to be read before the first update, which writes to the same alpha.
	for (AlphaSettings& fade : AlphaSettingList) fade.startAlpha = fade.particles->color.a;
	RegisterUpdater();
	ActivateUpdate();
}

void ObjectDistanceScale::ExternalUpdate() {
	const std::optional<float> distance = CameraDistance(Host());
	if (!distance) return;
	// The targets share one distance, the host's, and each grows from its own starting scale.
	for (std::size_t i = 0; i < _targetList.size(); i++)
		_targetList[i]->SetLocalScale(_startScales[i] * _scale.At(*distance));
	for (const AlphaSettings& fade : AlphaSettingList) {
		// Close by the particles have EndAlpha, and far off the alpha they started with. From 0.8
		// down to an EndAlpha of 0, the middle of the range gives 0.4.
		const float far = ShaderSmoothStep(fade.MinChangeDistance, fade.MaxChangeDistance, *distance);
		fade.particles->color.a = Lerp(fade.EndAlpha, fade.startAlpha, far);
	}
}

// Particles

void ParticleDistanceChange::ParticleSettings::Publish(Publisher& fields) {
	fields.Required("particles", &ParticleSettings::particles);
	fields.Required("emissionRate", &ParticleSettings::_emissionRate);
	fields.Required("startSizeMin", &ParticleSettings::_startSize_Min);
	fields.Required("startSizeMax", &ParticleSettings::_startSize_Max);
}

void ParticleDistanceChange::Publish(Publisher& fields) {
	fields.Optional("minScaleDistance", &ParticleDistanceChange::minScaleDistance);
	fields.Optional("maxScaleDistance", &ParticleDistanceChange::maxScaleDistance);
	fields.Required("settings", &ParticleDistanceChange::ParticleSettingsList);
}

void ParticleDistanceChange::OnStart() {
	RegisterUpdater();
	ActivateUpdate();
}

void ParticleDistanceChange::ExternalUpdate() {
	const std::optional<float> distance = CameraDistance(Host());
	if (!distance) return;
	// The curves are read by this share and not by metres. With limits of 10 and 30, a distance of
	// 20 reads them at 0.5.
	const float far = ShaderSmoothStep(minScaleDistance, maxScaleDistance, *distance);
	for (const ParticleSettings& settings : ParticleSettingsList) {
		// This leaves the whole method, so entries after a missing system keep their last values
		// in this update.
		if (!settings.particles) return Log::Error("Particle System not found!");
		settings.particles->rate = settings._emissionRate.Evaluate(far);
		settings.particles->size = {settings._startSize_Min.Evaluate(far), settings._startSize_Max.Evaluate(far)};
	}
}

// Signs and grass

void BillBoard::OnUpdate() {
	const Ref<Camera> camera = Camera::Main();
	// Adding the flattened offset to the sign's own position puts the target level with it, so the
	// sign turns without tilting.
	if (camera) Host().LookAt(Host().Position() + (camera->Host().Position() - Host().Position()).Flat());
}

void GrassMeshVisibilityController::Publish(Publisher& fields) {
	fields.Optional("cam", &GrassMeshVisibilityController::cam);
	fields.Required("distanceSqr", &GrassMeshVisibilityController::distanceSqr);
}

// Goes through the whole tree, each child before its own children. The parent that is passed in
// isn't part of the list.
void GrassMeshVisibilityController::Collect(const SceneObject& parent) {
	for (SceneObject* child : parent.Children()) {
		_parts.push_back(child);
		Collect(*child);
	}
}

void GrassMeshVisibilityController::OnUpdate() {
	// A camera that has been set goes before the main one.
	const Ref<Camera> camera = cam ? cam : Camera::Main();
	if (!camera) return;
	for (const Ref<SceneObject>& part : _parts) {
		// The limit is a square: 400 shows what is nearer than 20. The stored list still reaches
		// parts that are switched off, so they can come back, and one that no longer exists is
		// passed over.
		if (part) part->SetActive((part->Position() - camera->Host().Position()).SqrLength() < distanceSqr);
	}
}

void GrassGeometryMeshGenerator::AreaMesh::Publish(Publisher& fields) {
	fields.Optional("mesh", &AreaMesh::mesh);
	fields.Optional("area", &AreaMesh::area);
}

void GrassGeometryMeshGenerator::AreaDivisionMeshGroup::Publish(Publisher& fields) {
	fields.Optional("meshes", &AreaDivisionMeshGroup::meshes);
}

// A group without entries counts as null too, since none_of is true for an empty range.
bool GrassGeometryMeshGenerator::AreaDivisionMeshGroup::IsNull() const {
	return std::ranges::none_of(meshes, [](const AreaMesh& part) { return bool(part.mesh.mesh); });
}

void GrassGeometryMeshGenerator::Publish(Publisher& fields) {
	fields.Optional("cellWidth", &GrassGeometryMeshGenerator::cellWidth);
	fields.Optional("groups", &GrassGeometryMeshGenerator::groups);
}

// Detail

void LOD_Control::Publish(Publisher& fields) { fields.Required("fadeTime", &LOD_Control::_LODFadeTime); }

// The value belongs to the current pipeline and not to this object, so among several of these the
// last to start decides.
void LOD_Control::OnStart() { Pipeline::Current().detailFade = _LODFadeTime; }
