#pragma once

#include "game/core/state/GameTime.h"
#include "game/event/EventTouchObject.h"
#include "masterdata/WEATHERID.h"

#include <array>
#include <memory>

struct FarmItemInfo;
class ParticleSystem;

// Components that a tile adds to its model.
namespace farm {

class CropFieldController;

// A fence, which has an effect in bad weather.
class Fence : public Component {
public:
	void Initialize();
	void OnDestroy() override;

private:
	void OnWeatherChange(WEATHERID::Defs weather);

	bool _light = false;
};

// A sprinkler, which turns and sprays in the first hour of the day. The tiles were watered at night.
class Sprinkler : public Component {
public:
	static constexpr TimeInfo EffectStartTime{6, 0};
	static constexpr TimeInfo EffectEndTime{7, 0};
	static constexpr float RotateSpeed = 90; // degrees a second

	// Without a child "rotate", the model doesn't turn or spray.
	void Initialize(std::shared_ptr<const FarmItemInfo> farmItemInfo);
	void PlayEffect();
	bool IsSpraying() const { return _effects[0] || _effects[1]; }

	void OnUpdate() override;
	void OnDestroy() override;

private:
	void OnTimeChange(TimeInfo time);
	void StopEffect();

	std::shared_ptr<const FarmItemInfo> _farmItemInfo;
	std::array<Ref<ParticleSystem>, 2> _effects; // jets in opposite directions
	Ref<SceneObject> _rotate;
	Ref<SceneObject> _effectPoint;
};

// Forwards touches on a stone, a fence or a tall plant to the field below it.
class ObstacleStone : public evet::EventTouchObject {
public:
	void SetCropFieldController(Ref<CropFieldController> owner);

	bool CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos, bool& updateCursor) override;
	bool OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) override;
	bool JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
							  bool& updatedCursor) override;
	bool CheckExecuteTapEvent(bool& cancel) override;
	void OnCancelTapApproach() override;
	void OnStart() override {} // doesn't register itself: the field remains the controller's touch object

private:
	Ref<CropFieldController> _cropOwner;
};

} // namespace farm
