#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "engine/world/SceneObject.h"

class Image;

// Shows for a moment how much is left of the rock or tree that the player is breaking.
class UIStageObjectHpBar : public Component {
public:
	void Open(Vector3 objPos, float maxHp, float hp);
	void Close() { Host().SetActive(false); }

	void OnLateUpdate() override;
	static void Publish(Publisher& bar);

private:
	Ref<Image> _slider;
	float _viewTime = 2; // Seconds that the bar stays, and that it stays when nothing is left.
	float _vanishViewTime = 0.5f;
	float _remainTime = 0;
	Vector3 _targetPos;
};
