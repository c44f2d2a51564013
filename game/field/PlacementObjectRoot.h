#pragma once

#include "game/field/PlacementList.h"
#include "game/field/SeasonTextureController.h"

// Stands on top of a template that is made during play, such as the player's house, and gives it what a part
// map gives its own objects: the season's materials, and parts that come and go with their conditions.
class PlacementObjectRoot : public Component {
public:
	Task<> Initialize();
	Task<> RefreshPlacementCondition();
	Task<> CreatePlacementObject(int index) { return _objPlacementList.Create(index); }
	SeasonTextureController& SeasonTexCtrl() { return _seasonTexCtrl; }

private:
	SeasonTextureController _seasonTexCtrl;
	PlacementList _objPlacementList{PlacementList::Form::PlacementRoot};
};
