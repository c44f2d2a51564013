/*
 * Builds the default materials and the quad together on the first Get, and hands out the same set
 * until Clear; the next Get then builds a new one.
 */
#include "engine/picture/Standards.h"

#include "engine/picture/shapes/ColorSlots.h"

namespace {

std::unique_ptr<Standards> current;

}

Standards& Standards::Get() {
	if (current) return *current;
	current = std::make_unique<Standards>();
	current->lit.reset(new Material("Lit", "Default"));
	current->particle.reset(new Material("Particle", "Particle"));
	current->particle->SetBlending(Material::Blend::Transparent);
	current->blot.reset(new Material("Blot", "Blot"));
	current->blot->SetBlending(Material::Blend::Transparent);
	current->blot->SetOrder(-1);
	current->blot->SetColor("_color", {0.05f, 0.1f, 0.13f, 0.5f});
	current->quad.reset(new Mesh);
	for (Vector2 corner : {Vector2{0, 0}, {0, 1}, {1, 1}, {1, 0}}) {
		// Positions run from -0.5 to 0.5 around the centre, while the corner itself serves as the
		// texture coordinate.
		current->quad->vertices.push_back({{corner.x - 0.5f, corner.y - 0.5f, 0}, Vector3::Back, corner});
	}
	// Two triangles that share the diagonal from corner 0 to corner 2.
	current->quad->indices = {0, 1, 2, 0, 2, 3};
	current->quad->Update();
	return *current;
}

void Standards::Clear() {
	current.reset();
	ColorSlots::Reset();
}
