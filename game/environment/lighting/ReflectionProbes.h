#pragma once

#include "game/environment/lighting/LightingBase.h"

// What water and glass mirror is one colour, which shaders read as _reflectionColor. A scene has one of these
// two to set it.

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

// Takes the colour of the air at intervals, and fades from each sample to the next.
class ReflectionProbeBake : public Component {
public:
	void OnStart() override;
	void OnUpdate() override;
	static void Publish(Publisher& fields);

private:
	bool UpdateBlendProbe = true;
	float updateReflectionEveryNSeconds = 1;
	float updateTimer = 0;
	Color samplerProbe, previousProbe;
};
