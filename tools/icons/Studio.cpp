/*
 * Draws icons by photographing a model on a square film. Draw seats the model if another one is in
 * front of the camera, then aims, shoots, and from there on works on the pixels alone: cut, fit,
 * fill, outline. The sitter stays between calls, so icons of the same model drawn one after
 * another need one load. Aim and Shoot work on the seated model, which is why Seat comes before
 * them.
 */
#include "tools/icons/Studio.h"

#include "engine/assets/Assets.h"
#include "engine/assets/Template.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/picture/Atmosphere.h"
#include "engine/picture/Light.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/shapes/ColorSlots.h"

namespace {

constexpr int FILM = 384, MARGIN = 8; // pixels
constexpr float OUTLINE_WIDTH = 4.5f;
constexpr Color OUTLINE = {0.42f, 0.29f, 0.2f};

Bounds BoundsOf(const SceneObject& model) {
	std::optional<Bounds> all;
	for (const auto& renderer : model.GetAllBelow<MeshRenderer>()) {
		if (!renderer->IsActiveAndEnabled()) continue;
		if (all)
			all->Encapsulate(renderer->WorldBounds());
		else
			all = renderer->WorldBounds();
	}
	return all.value_or(Bounds{Vector3::Zero, Vector3::One});
}

}

Studio::Studio() : _film(new RenderTexture(FILM, FILM)) {
	const Ref<SceneObject> tripod = SceneObject::Create("Camera");
	_camera = tripod->Add<Camera>();
	_camera->SetEnabled(false);
	_camera->orthographic = true;
	_camera->postProcessing = false;
	_camera->clear = Camera::Clear::Color;
	_camera->background = Color::Clear;

	// The light comes from the upper left, as in the drawn icons.
	const Ref<Light> sun = SceneObject::Create("Sun", tripod)->Add<Light>();
	sun->kind = Light::Kind::Sun;
	sun->shadows = false;
	sun->intensity = 0.6f;
	sun->Host().SetLocalEulerAngles({25, 30, 0});
	Atmosphere::Current() = {.ambientSky = {0.84f, 0.83f, 0.82f},
							 .ambientEquator = {0.78f, 0.74f, 0.71f},
							 .ambientGround = {0.68f, 0.6f, 0.54f},
							 .fog = false};
}

Pixels Studio::Draw(const Icon& icon) {
	if (icon.model != _model) Seat(icon.model);
	Aim(icon);
	Pixels shot = Shoot(icon.slot, icon.paint);
	if (icon.showsOnlySlot) {
		// The second shot differs in the slot's paint alone, so pixels that change belong to the
		// slot. Black or white is picked to lie far from the paint: a green of 0.8 gives black,
		// 0.2 gives white.
		const Color other = icon.paint.g > 0.5f ? Color::Black : Color::White;
		shot.KeepWhereDiffers(Shoot(icon.slot, other));
	}
	if (icon.isFace) shot.CutRound();
	Pixels fitted = shot.Fitted(icon.isFace ? Rect{0, 0, FILM, FILM} : shot.Covered(), Icon::SIZE, MARGIN);
	if (icon.silhouette) fitted.Fill(*icon.silhouette);
	if (!icon.showsOnlySlot) fitted.Outline(OUTLINE, OUTLINE_WIDTH);
	return fitted;
}

void Studio::Seat(const std::string& model) {
	// Cleared first and set last, so that a model that fails to load isn't taken for seated by the
	// next Draw.
	_model.clear();
	if (_sitter) _sitter->DestroyNow();
	const Ref<Template> source = Template::Read(Assets::PathOf(model)); // It keeps the meshes, to the program's end.
	_sitter = source->Roots().at(0)->Copy();
	_sitter->SetPosition(Vector3::Zero);
	for (const auto& body : _sitter->GetAllBelow<Rigidbody>()) body->SetEnabled(false);
	_engine.Frame(0.02f);
	_model = model;
}

// Models face +z. A figure's capsule reaches to the top of its head.
void Studio::Aim(const Icon& icon) {
	const Bounds box = BoundsOf(*_sitter);
	Vector3 middle = box.center;
	// Half the diagonal is the radius of the ball round the box, so the model fits however it is
	// turned. A box of 3 by 4 by 12 gives 6.5.
	float radius = box.Size().Length() / 2;
	const Ref<SceneObject> head = _sitter->Find("Head");
	if (const auto capsule = _sitter->Get<CapsuleCollider>(); icon.isFace && head && capsule) {
		// With the head at 1.5 and a capsule of 1.8 this is 0.3: the middle comes to lie at 1.656,
		// with a radius of 0.258.
		const float height = capsule->Height() - head->Position().y;
		middle = head->Position() + Vector3(0, 0.52f * height, 0);
		radius = 0.86f * height;
	}
	const float distance = box.Size().Length() + 1;
	const Quaternion turn = Quaternion::Euler({icon.view.x, 180 + icon.view.y, icon.view.z});
	_camera->Host().SetRotation(turn);
	_camera->Host().SetPosition(middle - turn * Vector3(0, 0, distance));
	_camera->orthographicSize = radius / icon.near;
	_camera->far = 2 * distance;
}

Pixels Studio::Shoot(const std::string& slot, Color paint) {
	Properties block;
	if (!slot.empty()) ColorSlots::SetOwn(block, slot, Tones::Of(paint));
	// An empty block is set too, as the same sitter may still wear the paint of an earlier shot.
	for (const auto& renderer : _sitter->GetAllBelow<MeshRenderer>()) renderer->SetPropertyBlock(block);
	_camera->RenderInto(*_film);
	Pixels shot(FILM);
	_film->ReadPixels(shot.bytes);
	return shot;
}
