/*
 * Prepares a template when PlacementList::Create has copied it; later refreshes of the outer list
 * come in through RefreshPlacementCondition.
 */
#include "game/field/PlacementObjectRoot.h"

#include "engine/base/Failure.h"
#include "engine/world/Publish.h"

COMPONENT(PlacementObjectRoot)

Task<> PlacementObjectRoot::Initialize() {
	_objPlacementList.Collect(Host());
	co_await FailAlone("the season's materials", _seasonTexCtrl.Initialize(Host()));
	co_await RefreshPlacementCondition();
}

Task<> PlacementObjectRoot::RefreshPlacementCondition() { co_await _objPlacementList.Refresh(); }
