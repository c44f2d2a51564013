/*
 * Picks the travel entries for house, barn and bed by the level that CalcMyHomeLevel reads from
 * the event flags at each call, so a raised level counts from the next call on. It can also set
 * the player at the bed's entry directly.
 */
#include "game/gimmick/GimmickUtil.h"

#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"

namespace gimmick::GimmickUtil {

namespace {

FASTTRAVEL::Defs WayInto(MYHOMELEVEL::Defs building) {
	return TableAccessor::MyHomeLevel()->Item(building).Level[GimmickManager::CalcMyHomeLevel(building)].ftId;
}

}

FASTTRAVEL::Defs GetIntoHomeFastTravelIDFromHome() { return WayInto(MYHOMELEVEL::MyHomeLevel); }
FASTTRAVEL::Defs GetIntoHomeFastTravelIDFromAnimalHouse() { return WayInto(MYHOMELEVEL::MyAnimalHouseLevel); }

FASTTRAVEL::Defs GetIntoHomeFastTravelIDFromBed() {
	// Indexed by the house's level, 0 to 3; levels 0 and 1 share the first room's bed.
	constexpr FASTTRAVEL::Defs beds[] = {FASTTRAVEL::Ft_my_room_01_bed, FASTTRAVEL::Ft_my_room_01_bed,
										 FASTTRAVEL::Ft_my_room_02_bed, FASTTRAVEL::Ft_my_room_03_bed};
	return beds[GimmickManager::CalcMyHomeLevel(MYHOMELEVEL::MyHomeLevel)];
}

void GoHomeFastTravelIDFromBed() {
	const FASTTRAVEL& bed = TableAccessor::FastTravel()->Item(GetIntoHomeFastTravelIDFromBed());
	chara::Player& player = *PlayerManager::Instance()->Player();
	player.SetPos({bed.position[0], bed.position[1], bed.position[2]});
	player.SetRotate(Quaternion::Euler(0, bed.rotate, 0));
	// Comes last, so that the camera is reset with the player already in the new place.
	CameraManager::Instance()->ResetCameraPosAngle(false);
}

} // namespace gimmick::GimmickUtil
