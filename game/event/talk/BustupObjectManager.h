#pragma once

#include "game/core/update/SingletonBehaviour.h"

class Camera;
class Light;
class ParticleSystem;
class RenderTexture;

// The small stage, far above the world, on which the portraits of those who talk stand: its camera and its lights.
class BustupObjectManager : public SingletonBehaviour<BustupObjectManager> {
public:
	void Setup(Ref<RenderTexture> renderTexture);
	void UnSetup() { Switch(false); }
	void PlayFog();
	void StopFog();

	void OnCreate() override;
	void SetUpdatePriority() override { InvalidAllUpdate(); }
	static void Publish(Publisher& fields);

private:
	static constexpr float _baseScreenRatio = 1.7777778f; // narrower screens see as much of the stage's width

	void Switch(bool on);

	Ref<Camera> _camera;
	std::vector<Ref<Light>> _lights;
	Ref<Light> _directionalLight;
	Ref<ParticleSystem> _fog;
	float _baseFoV = 0;
};
