#pragma once

#include "game/field/PlacementList.h"
#include "game/field/SeasonTextureController.h"

// The root of a template that is created during play, such as the player's house. It does for its objects what a
// part map does for its own: sets the season's materials, and updates placements.
class PlacementObjectRoot : public Component {
public:
	Task<> Initialize();
	Task<> RefreshPlacementCondition();
	Task<> CreatePlacementObject(int index) { co_await _objPlacementList.Create(index); }
	SeasonTextureController& SeasonTexCtrl() { return _seasonTexCtrl; }

private:
	SeasonTextureController _seasonTexCtrl;
	PlacementList _objPlacementList{PlacementList::Form::PlacementRoot};
};
