#pragma once

#include "engine/base/Notice.h"
#include "engine/world/Component.h"
#include "masterdata/FastTravel.h"
#include "masterdata/SubAreaType.h"

// The border between two climates of the field. The player's probe reports it.
class ClimateAreaWall : public Component {
public:
	SUBAREATYPE::Defs SubArea() const { return _subArea; } // the area on its far side

	static void Publish(Publisher& fields);

private:
	SUBAREATYPE::Defs _subArea = SUBAREATYPE::None;
};

namespace env {

// Knows in which climate the player is, and has the weather follow when that changes.
class ClimateAreaChecker {
public:
	static constexpr float COOL_TIME = 2; // seconds after a change in which no wall counts

	void Initialize(Ref<SceneObject> owner);
	void Update();

	SUBAREATYPE::Defs CurSubArea() const { return _curSubArea; }
	// The area of the weather has changed while the player is indoors.
	Notice<SUBAREATYPE::Defs> CallbackAreaChangeInRoom;

	// The wall that was reported last counts, whether or not the player has left it since.
	void RegisterArea(Ref<ClimateAreaWall> wall);
	void UnregisterArea(Ref<ClimateAreaWall>) {}
	// With a negative time, each row of the weather takes its own.
	void ChangeSubAreaCommon(SUBAREATYPE::Defs subArea, float changeTime);
	// No climate has an effect on the player.
	void ReCheckBuffCommon() {}

	void RequestFastTravel() { Disable(); }
	void OnFinishedFastTravel(FASTTRAVEL::Defs fastTravelId);
	// The player has arrived in a saved game.
	void FinishedFastTravelCallback();
	void GoTitle() { Disable(); }
	void Disable();

private:
	void OnWeatherAreaChanged();

	Ref<SceneObject> _owner;
	Ref<ClimateAreaWall> _curArea;
	SUBAREATYPE::Defs _curSubArea = SUBAREATYPE::Default;
	float _coolTime = 0;
	bool _isEnable = true;
	bool _isRequested = false;
};

} // namespace env
