/*
 * Switches the portraits' camera and lights on and off together, and keeps the fog. OnCreate notes
 * the camera's field of view and leaves the stage dark until Setup gives the camera a texture. The
 * fog doesn't follow that switch: it lasts until StopFog or the next PlayFog.
 */
#include "game/event/talk/BustupObjectManager.h"

#include "engine/canvas/Canvas.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Light.h"
#include "engine/picture/Particles.h"
#include "engine/world/Publish.h"
#include "game/services/effect/EffectManager.h"
#include "masterdata/EffectFile.h"

COMPONENT(BustupObjectManager)
void BustupObjectManager::Publish(Publisher& fields) {
	fields.Required("camera", &BustupObjectManager::_camera);
	fields.Optional("lights", &BustupObjectManager::_lights);
	fields.Required("directionalLight", &BustupObjectManager::_directionalLight);
}

void BustupObjectManager::OnCreate() {
	SingletonBehaviour::OnCreate();
	// Setup works from this value each time, so repeated calls don't widen the view further and
	// further.
	_baseFoV = _camera->fieldOfView;
	Switch(false);
}

void BustupObjectManager::Setup(Ref<RenderTexture> renderTexture) {
	const Vector2 screen = Canvas::ScreenSize();
	// A 4:3 screen gives 1.78 / 1.33, so the angle grows by a third. Wider screens would give less
	// than 1 and keep the base angle.
	_camera->fieldOfView = _baseFoV * Max(_baseScreenRatio / (screen.x / screen.y), 1.0f);
	_camera->SetTarget(renderTexture);
	Switch(true);
}

void BustupObjectManager::Switch(bool on) {
	_camera->SetEnabled(on);
	_directionalLight->SetEnabled(on);
	for (const Ref<Light>& light : _lights) light->SetEnabled(on);
}

void BustupObjectManager::PlayFog() {
	// Ends the last fog first, as _fog can hold on to just one.
	StopFog();
	const Vector3 place{Host().Position().x, _camera->Host().LocalPosition().y, -6.6666665f};
	_fog = EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_WHITEHAZE_01, &Host(), place, Quaternion(),
												 Vector3::One * 3.6666667f, true);
}

void BustupObjectManager::StopFog() {
	if (const auto fog = std::exchange(_fog, nullptr)) fog->Host().Destroy();
}
