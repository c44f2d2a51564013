/*
 * Lends the scene a fixed light and ambient colours while a model is viewed, and gives the sky's
 * back afterwards. SetModelViewLighting switches off the sky's lighting, saves the ambient colours
 * and lights the lamp; ResetPauseLighting undoes this and may also be called when nothing was set.
 */
#include "game/environment/lighting/EnvironmentPauseLighting.h"

#include "engine/picture/Light.h"
#include "engine/world/Publish.h"
#include "game/core/render/RenderPipelineExSetter.h"
#include "game/field/PartMapManager.h"

namespace env {

COMPONENT(EnvironmentPauseLighting)

namespace {

void ShowSkyLighting(bool show) {
	if (const auto lighting = EnvironmentLightingBehaviour::Instance()) lighting->Host().SetActive(show);
}

}

void EnvironmentPauseLighting::EnvironmentLighting_ModelView::Publish(Publisher& fields) {
	fields.Required("ambient", &EnvironmentLighting_ModelView::_ambient);
	fields.Required("lightColor", &EnvironmentLighting_ModelView::_lightColor);
	fields.Required("lightRotation", &EnvironmentLighting_ModelView::_lightRotation);
}

void EnvironmentPauseLighting::Publish(Publisher& fields) {
	fields.Required("uiLight", &EnvironmentPauseLighting::_uiLight);
	fields.Required("modelView", &EnvironmentPauseLighting::_modelView);
}

void EnvironmentPauseLighting::OnCreate() {
	_instance = this;
	_uiLight->Host().SetActive(false);
}

void EnvironmentPauseLighting::SetPauseLighting(Type type) {
	if (type != Type::ModelView) return;
	SetModelViewLighting();
	RenderPipelineExSetter::ChangeShadowParam(false);
}

void EnvironmentPauseLighting::SetModelViewLighting() {
	ShowSkyLighting(false);
	// Saved only once, before the studio's colours go in. A second call without a reset would
	// otherwise save the studio's ambient light as the scene's.
	if (!_ambientOfScene) _ambientOfScene = EnvironmentLightingBehaviour::Ambient::OfScene();
	_modelView._ambient.Apply();
	_uiLight->color = _modelView._lightColor;
	_uiLight->Host().SetEulerAngles(_modelView._lightRotation);
	_uiLight->Host().SetActive(true);
}

void EnvironmentPauseLighting::ResetPauseLighting() {
	ShowSkyLighting(true);
	if (_ambientOfScene) _ambientOfScene->Apply();
	// Emptied so that the next call saves the colours of that moment.
	_ambientOfScene.reset();
	if (_uiLight) _uiLight->Host().SetActive(false);
	// The shadow setting isn't saved; it is chosen anew by the kind of map.
	RenderPipelineExSetter::ChangeShadowParam(PartMapManager::Instance()->IsFieldMap());
}

} // namespace env
