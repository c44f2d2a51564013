#pragma once

#include "game/core/update/ICommonUpdateBehaviour.h"
#include "game/environment/lighting/LightingBase.h"

// Lets a hanging fruit lean and swing with the wind, while the camera is near enough to see it.
class FruitWindAnimation : public LightingBase, public util::ICommonUpdateBehaviour {
public:
	static constexpr float ANIMATE_DISTANCE = 65;
	static constexpr float ANIMATE_DISTANCE_SQL = ANIMATE_DISTANCE * ANIMATE_DISTANCE;

	void OnCreate() override { FruitWindAnimationInitialize(); }
	void OnStart() override;
	void OnDestroy() override;
	void ExternalUpdate() override {}
	void ExternalFixedUpdate() override {}
	void ExternalLateUpdate() override;
	static void Publish(Publisher& fields);

private:
	// From calm to the strongest wind: radians a second, and degrees about each axis.
	float rotateCycleRate_Min = 10, rotateCycleRate_Max = 25;
	float rotatePower_x_Min = 0, rotatePower_x_Max = 15;
	float rotatePower_z_Min = 0, rotatePower_z_Max = 15;

	Vector3 originPositon, originRotate;
	Vector2 windDirection;
	float timeCycle = 0;
	int updateIndex = -1;
};

// Starts its object's animation anywhere, so that copies don't move in step.
class RandomStartAnimation : public Component {
public:
	void OnStart() override;
};
