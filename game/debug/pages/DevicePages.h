#pragma once

#include "engine/base/Language.h"
#include "game/debug/menu/DebugMenuWindowConstructorBase.h"
#include "game/player/camera/CameraTypes.h"
#include "game/services/sound/AudioHandle.h"

// Tunes the play camera, or places the fixed one.
class DebugMenuConstructorCameraSettings : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorCameraSettings() : DebugMenuWindowConstructorBase("CameraSettings") {}
	void CreateWindow() override;

private:
	void CreateFreeCameraDebugWindow();
	void CreateFixedCameraDebugWindow();

	Vector3 _cashedPosition, _cashedRotateAngle;
};

// Switches the free camera, and puts it at a pose.
class DebugMenuConstructorFreeCamera : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorFreeCamera() : DebugMenuWindowConstructorBase("FreeCamera") {}
	void CreateWindow() override;
};

// Moves the camera along one of the paths that events use.
class DebugMenuConstructorCameraAnimation : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorCameraAnimation() : DebugMenuWindowConstructorBase("CameraAnimation") {}
	void CreateWindow() override;

private:
	void StartPath(cam::Timing timing) const;

	int _pathIdx = 0;
	float _duration = 1;
};

// Tunes how the map zooms and moves.
class DebugMenuConstructorWorldMap : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorWorldMap() : DebugMenuWindowConstructorBase("WorldMapDebug") {}
	void CreateWindow() override;

private:
	void AddPositive(std::string_view label, float& variable);
	void AddEasing(std::string_view label, cam::Easing& variable);
};

// Which devices count, and what counts as a flick.
class DebugMenuConstructorInput : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorInput() : DebugMenuWindowConstructorBase("Input") {}
	void CreateWindow() override;

private:
	void AddDevices();
	void AddFlick();
};

// Plays any sound.
class DebugMenuConstructorSound : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorSound() : DebugMenuWindowConstructorBase("Sound") {}
	void CreateWindow() override;

private:
	std::vector<AudioHandle> _handles; // Of the effects; music plays on.
};

// What the two pages for texts share.
class DebugTextPage : public DebugMenuWindowConstructorBase {
protected:
	using DebugMenuWindowConstructorBase::DebugMenuWindowConstructorBase;

	void AddViewerToggle();
	void AddViewerEntries();
	void AddLanguageButton(std::vector<SystemLanguage> languages); // Each press takes the next of them.

private:
	std::size_t _langIdx = 0;
};

// Shows any text.
class DebugMenuConstructorMessage : public DebugTextPage {
public:
	DebugMenuConstructorMessage() : DebugTextPage("Message") {}
	void CreateWindow() override;
};

// The field's screen and its texts.
class DebugMenuConstructorUI : public DebugTextPage {
public:
	DebugMenuConstructorUI() : DebugTextPage("UI") {}
	void CreateWindow() override;

private:
	int _formatIdx = 0;
};

// One item of each kind, for whoever works on the menu. Only its button does anything.
class DebugMenuConstructorSample : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorSample() : DebugMenuWindowConstructorBase("Menu1Click") {}
	void CreateWindow() override;
};
