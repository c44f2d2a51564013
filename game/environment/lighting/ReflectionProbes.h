#pragma once

#include "engine/base/Owned.h"
#include "engine/world/Layers.h"
#include "game/environment/lighting/LightingBase.h"

#include <array>

class Camera;
class Cubemap;

// What water mirrors: a picture of what lies around, or where none is taken a single colour, which shaders read as
// _reflectionColor.

// Chooses the colour from fixed ones, by the time of day and the weather.
class ReflectionProbeUpdate : public LightingBase {
public:
	// While it is off, as for a figure in a menu, the day's colour stays.
	void OnChangeReflectionProbe(bool enable);

	void OnCreate() override;
	void OnLateUpdate() override;
	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	void ChooseByTime();

	bool UpdateBlendProbe = true;
	TimeColors _suny;
	Color _rain, _storm, _snow, _resultScreen;
	Color _ofTime; // colour for the time of day, before the weather is applied
};

// Takes a picture of all that lies around it at intervals, a side in each frame, and fades from each picture to the
// next. The low quality mirrors a colour instead.
class ReflectionProbeBake : public Component {
public:
	enum class ReflectionRes { _16, _32, _64, _128, _256, _512, _1024, _2048 };
	static int GetReflectionRes(ReflectionRes res); // in pixels

	ReflectionProbeBake();
	~ReflectionProbeBake() override;

	void OnStart() override;
	void OnUpdate() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

private:
	bool FollowSun();
	void TakeNextSide();
	void Show() const;

	bool UpdateBlendProbe = true;
	Vector3 BosSize = {10, 10, 10}; // metres around it in which things mirror the picture
	LayerMask cullingMask{~0u};
	ReflectionRes ReflectionResolution = ReflectionRes::_64;
	float updateReflectionEveryNSeconds = 1;
	float updateTimer = 0;

	Ref<Camera> _camera;
	Owned<Cubemap> samplerProbe, previousProbe; // the second is none until there has been one picture
	int _sidesTaken = 0;
	bool _isOutdated = true; // the next picture is shown as soon as it is taken
	Vector3 _sun;
};
