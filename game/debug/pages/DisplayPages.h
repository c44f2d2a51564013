#pragma once

#include "engine/base/Object.h"
#include "game/debug/menu/DebugMenuWindowConstructorBase.h"

class Camera;
class ParticleSystem;

// Measures frames, and switches the lines of the text that lies over the game.
class DebugMenuConstructorDisplay : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorDisplay() : DebugMenuWindowConstructorBase("DisplayInfo") {}
	void CreateWindow() override;

private:
	void AddMeasures();

	float fps = 0; // The averages that were measured last.
	float gpuft = 0;
};

// Switches the main camera's effects, and layers: of that camera, or of all that is opaque or transparent.
class DebugMenuConstructorRendering : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorRendering() : DebugMenuWindowConstructorBase("Rendering") {}
	void CreateWindow() override;

private:
	enum class RenderingType { Camera, Pipeline_Opaque, Pipeline_Transparent };
	// The camera or pipeline whose layers the page switches.
	static inline RenderingType _selectedRenderingType = RenderingType::Camera;

	void AddLayerSwitches(Ref<Camera> camera);
	static uint32_t GetMask(const Camera& camera);
	static void SetMask(Camera& camera, uint32_t layers);
};

// Tunes the wind in the meadows.
class DebugMenuConstructorGrass : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorGrass() : DebugMenuWindowConstructorBase("Grass") {}
	void CreateWindow() override;
};

// Plays any effect at the player's feet.
class DebugMenuConstructorEffect : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorEffect() : DebugMenuWindowConstructorBase("Effect") {}
	void CreateWindow() override;

private:
	std::vector<Ref<ParticleSystem>> _handles;
};

// Fades the screen.
class DebugMenuConstructorFade : public DebugMenuWindowConstructorBase {
public:
	// The flag is the main page's, which remembers it for the run.
	explicit DebugMenuConstructorFade(bool* lockFlag)
		: DebugMenuWindowConstructorBase("FadeTest"), _lockFlag(*lockFlag) {}
	void CreateWindow() override;

private:
	bool& _lockFlag;
};

// The frame counter, the gamepad tester, the list of errors and the test of models.
class DebugMenuConstructorTesters : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorTesters() : DebugMenuWindowConstructorBase("Testers") {}
	void CreateWindow() override;
};
