#pragma once

#include "engine/canvas/Graphic.h"

class Material;
class ParticleSystem;

// Draws the particles of its object on the canvas, in the canvas's order and under its masks. They go on flying
// while the game stands still. Of its material it takes the texture and whether it adds light; without one, the
// particles are plain squares of light.
class BTweenUIParticleSystem : public Graphic {
public:
	Ref<Material> GetMaterial() const { return _material; }
	void SetMaterial(Ref<Material> material) { _material = material; }

	void Draw(CanvasMesh& mesh) override;
	void OnCreate() override;
	void OnLateUpdate() override;
	static void Publish(Publisher& graphic);

protected:
	bool Initialize(); // false when the object has no particles

	int _maxParticles = 14000;

private:
	Ref<ParticleSystem> _system;
	Ref<Material> _material;
};
