#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <array>

struct FISHINGSPOT;
class SceneObject;

namespace fishing {

// The camera work of an outing. It keeps the player and what matters on the water in the picture, and goes in
// close for a catch.
class FishingCamera {
public:
	// The fish live within the radius around the centre, in metres.
	void SetUp(const FISHINGSPOT& spot, Vector3 center, float radius, Ref<SceneObject> player);

	void Enter();
	void Leave(); // to the field's camera, at the zoom level that it had
	bool IsAnimating() const;

	void ShowSpot();
	void FollowCast(Vector3 bait);
	void StartFight(Vector3 fish);
	void FollowFish(Vector3 fish); // each frame

	// The camera is fixed from ShowCatch until BackToFree.
	void ShowCatch();
	void LeaveCatch();
	void BackToFree();

private:
	float SetActionModel();
	Vector3 SetCameraOffset(Vector3 target) const;
	Vector3 GetFarthestArea() const;
	std::array<Vector3, 2> WithPlayer(Vector3 target) const;
	void ResetConsideringFit(bool animate, Vector3 target);
	float ResetTime() const;

	const FISHINGSPOT* _spot = nullptr;
	Vector3 _center;
	float _radius = 0;
	Ref<SceneObject> _player;
	float _tmpPinch = 0;    // the zoom level before the outing
	float _fieldOfView = 0; // degrees, before the catch was shown; 0 while the camera is free
	bool _isEntered = false;
};

}
