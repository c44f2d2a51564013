/*
 * Takes over the ParticleSystem on its own object and turns its live particles into canvas quads.
 * Initialize caps the system and stops it from drawing itself; without a system the component
 * disables itself. From then on OnLateUpdate advances the simulation by unscaled time and marks
 * the graphic as changed, and Draw builds the mesh from the particles' current state.
 */
#include "game/ui/tween/BTweenUIParticleSystem.h"

#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasMesh.h"
#include "engine/canvas/RectTransform.h"
#include "engine/picture/Material.h"
#include "engine/picture/Particles.h"
#include "engine/picture/Texture.h"
#include "engine/world/Publish.h"

#include <cmath>

COMPONENT(BTweenUIParticleSystem)
void BTweenUIParticleSystem::Publish(Publisher& graphic) {
	Graphic::Publish(graphic);
	graphic.Optional("material", &BTweenUIParticleSystem::_material);
}

void BTweenUIParticleSystem::OnCreate() {
	if (!Initialize()) SetEnabled(false);
}

bool BTweenUIParticleSystem::Initialize() {
	_system = Host().Get<ParticleSystem>();
	if (!_system) return false;
	// The limit can only fall here: a system set to 500 keeps 500, one set to 20000 gets 14000 by
	// default.
	_system->maximum = Min(_system->maximum, _maxParticles);
	_system->SetDrawsItself(false);
	_system->scaling = ParticleSystem::Scaling::Hierarchy;
	return true;
}

// Simulating leaves the system paused, so the engine doesn't advance it a second time.
void BTweenUIParticleSystem::OnLateUpdate() {
	if (!_system) return;
	_system->Simulate(Time::UnscaledDelta(), false, false);
	MarkChanged();
}

void BTweenUIParticleSystem::Draw(CanvasMesh& mesh) {
	if (!_system || !Host().IsActive()) return;
	static const PropertyId mainTexture("_texture");
	mesh.SetAdditive(!_material || _material->Blending() == Material::Blend::Additive);
	mesh.Use(PaintList::Kind::Picture, _material ? _material->GetTexture(mainTexture) : nullptr);

	const Ref<Canvas> canvas = RectTransform::Of(Host()).GetCanvas();
	const bool isShapeOnly = canvas && _system->scaling == ParticleSystem::Scaling::Shape;
	// At a scale factor of 2, a particle at x = 100 is placed at 50. This affects places, not
	// sizes.
	const float spread = isShapeOnly ? 1 / canvas->Outermost().ScaleFactor() : 1;
	for (const ParticleSystem::Particle& particle : _system->Alive()) {
		const auto [size, color] = _system->AppearanceOf(particle);
		const Vector3 place = _system->inWorld ? Host().ToLocal(particle.position) : particle.position;
		const float angle = -particle.rotation * DegreesToRadians;
		const Vector2 centre = Vector2{place.x, place.y} * spread;
		// Half the quad's side and its perpendicular. With size 10 and no rotation, right is (5,
		// 0) and up is (0, 5), so the corners lie 5 from the centre on both axes.
		const Vector2 right = Vector2{std::cos(angle), std::sin(angle)} * (size / 2), up{-right.y, right.x};
		const Rect tile = _system->sheet.TileOf(particle);
		const float uMax = tile.x + tile.width, vMax = tile.y + tile.height;
		mesh.AddQuad({CanvasMesh::Vertex(centre - right - up, {tile.x, tile.y}, color),
					  CanvasMesh::Vertex(centre - right + up, {tile.x, vMax}, color),
					  CanvasMesh::Vertex(centre + right + up, {uMax, vMax}, color),
					  CanvasMesh::Vertex(centre + right - up, {uMax, tile.y}, color)});
	}
}
