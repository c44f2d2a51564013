/*
 * Keeps the records of dropped stacks and the entities that show them in step. A drop finds its
 * landing point by raycasts, takes a slot, and starts either the 3D entity of that index or
 * several 2D pieces that share the slot. ExternalUpdate moves the entities, which call back
 * ContactToPlayer: a stack on the ground goes to the bag as far as it fits, while pieces are
 * counted until the last one brings the stack. Initialize has to come before any drop, and
 * StartIngame before anything moves.
 */
#include "game/gimmick/drop/DropIconItemManager.h"

#include "engine/base/Random.h"
#include "engine/navigation/Navigation.h"
#include "engine/physics/Physics.h"
#include "engine/picture/Camera.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/FieldWork.h"
#include "game/gimmick/drop/DropIconItemEntity.h"
#include "game/items/DropIconItemInfo.h"
#include "game/items/ItemInfo.h"
#include "game/player/Player.h"
#include "game/player/PlayerNavMove.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/hud/LogContainer.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "masterdata/MsgId.h"
#include "masterdata/PartMap.h"
#include "masterdata/SoundFile.h"

#include <algorithm>

using fieldwork::ThePlayer;
using item::DropIconItemInfo;

namespace {

// Also the limit for flying icons, whichever stacks they belong to.
constexpr int32_t SLOTS = DropIconItemInfo::DROP_LIMIT;
constexpr float SE_INTERVAL = 0.03f; // Pick-ups closer together than so many seconds make one sound.
constexpr float DOWN_DISTANCE = 2.5f;
constexpr std::string_view Ignoretag = "IgnoreDropPoint"; // of ground that nothing may land on

DropIconItemInfo& Drops() { return GameInfo::Instance()->DropItemInfo(); }

// The way that a drop goes: the other way when something stands in this one, and shorter when both are blocked.
Vector3 FreeWay(Vector3 from, float degrees, float& length) {
	const uint32_t obstacles = Layers::Mask({"Stage", "RoadClosed", "StageObject"});
	const Vector3 way = Quaternion::Euler(0, degrees, 0) * Vector3::Right;
	if (!Physics::Raycast(from + Vector3::Up, way, length, obstacles)) return way;
	if (const auto behind = Physics::Raycast(from + Vector3::Up, -way, length, obstacles))
		length = Min(length, Distance(from, behind->point) + 0.5f);
	return -way;
}

// Whether a walk ends near enough to pick the drop up. The way runs above low walls, bushes and stumps, so it may lie
// on or in one of them. Where there is no ground to walk on, any place will do.
bool IsWithinReach(Vector3 place) {
	constexpr float REACH = 0.75f; // metres
	const Ref<chara::Player> player = ThePlayer();
	if (!player || !Navigation::NearestPoint(player->Position(), REACH)) return true;
	const auto nearest = Navigation::NearestPoint(place, REACH);
	return nearest && player->NavMove().IsReachable(*nearest);
}

}

COMPONENT(DropIconItemManager)
void DropIconItemManager::Publish(Publisher& manager) {
	manager.Required("entity2D", &DropIconItemManager::_entity2DBase);
	manager.Required("entity3D", &DropIconItemManager::_entity3DBase);
}

void DropIconItemManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

void DropIconItemManager::Initialize() {
	// A second set of entities would sit at positions that no longer match their slots.
	if (!_item3DEntities.empty()) return;
	for (int32_t index = 0; index < SLOTS; index++) {
		_item3DEntities.push_back(_entity3DBase->Copy(&Host())->Get<DropIconItem3DEntity>());
		_item3DEntities.back()->SetIndex(index);
	}
	_randDropAngle = Random::Range(0, 360);
	// Needs the entities made above, as it fills them from the records.
	OnLoadSaveData();
}

// Dropping.

// Without an angle, drops go round in uneven steps. Where nine tries find no ground, it is the point itself.
Vector3 DropIconItemManager::GetDropPoint(Vector3 fromPos, float length, std::optional<float> angle,
										  float downDistance) {
	constexpr int TRIES = 9;
	constexpr float LONGEST_INDOORS = 1.2f, ABOVE_GROUND = 0.075f;
	for (int tries = 0; tries < TRIES; tries++) {
		// The angle is kept between calls, which spreads successive drops. Steps of at least 40
		// degrees take nine tries about once round: 9 × 40 is 360.
		if (!angle) _randDropAngle = (_randDropAngle + Random::Range(40, 60)) % 360;
		// The length goes in by reference, so once shortened it stays so for the later tries.
		const Vector3 way = FreeWay(fromPos, angle.value_or(float(_randDropAngle)), length);
		if (!PartMapManager::Instance()->IsFieldMap() && length > LONGEST_INDOORS)
			length = Random::Range(0.7f, LONGEST_INDOORS);
		// The ray starts 2 above the starting height. With a downDistance of 2.5 it finds ground
		// down to 0.5 below that height.
		const auto ground = Physics::Raycast(fromPos + way * length + Vector3::Up * 2, Vector3::Down, downDistance,
											 Layers::Mask({"Stage", "UIProjection"}));
		if (ground && ground->object->Tag() != Ignoretag && IsWithinReach(ground->point))
			return ground->point + Vector3::Up * ABOVE_GROUND;
		// A given angle is doubled for the next try: 50, 100, 200, then 400, which points the same
		// way as 40.
		if (angle) *angle *= 2;
	}
	return fromPos;
}

// The slot may be that of the oldest drop, which is then gone with whatever showed it.
int32_t DropIconItemManager::TakeSlot(Id<ITEMPARAM> id, int32_t count, Vector3 pos) {
	const int32_t index = Drops().AddActiveData(id, count, pos);
	// Pieces of the earlier stack would otherwise be counted as pieces of the new one.
	StopPieces(index);
	return index;
}

void DropIconItemManager::DropItem(Id<ITEMPARAM> id, int32_t count, float minlength, float maxlength, bool playSe) {
	const Vector3 from = ThePlayer() ? ThePlayer()->Position() : Vector3::Zero;
	DropItem(id, count, from, minlength, maxlength, playSe, DOWN_DISTANCE, true);
}

void DropIconItemManager::DropItem(Id<ITEMPARAM> id, int32_t count, Vector3 fromPos, float minlength, float maxlength,
								   bool playSe, float downDistance, bool showFullLog) {
	// Callers can pass an overflow of 0 without checking it first.
	if (id == 0 || count <= 0) return;
	const Vector3 dropPos = GetDropPoint(fromPos, Random::Range(minlength, maxlength), std::nullopt, downDistance);
	// The record holds the landing point from the start, so a stack loaded from it appears there
	// even if the hop never finished.
	_item3DEntities.at(TakeSlot(id, count, dropPos))->Activate(id, {.from = fromPos, .to = dropPos, .playSe = playSe});
	if (showFullLog && !UIManager::Instance()->UIPauseUtil()->IsPause()) fieldwork::PopUp(MsgId::BAG_IS_MAX);
}

void DropIconItemManager::DropItemSplitAndAnimate(Id<ITEMPARAM> id, int32_t count, Vector3 fromPos, int32_t splitCount,
												  float minlength, float maxlength) {
	// With -1, a count of 5 makes five pieces. At least one is made, since an empty list would
	// make the other overload drop nothing.
	const int32_t pieces = splitCount == -1 ? count : splitCount;
	DropItemSplitAndAnimate(id, count, std::vector(std::size_t(Max(pieces, 1)), fromPos), minlength, maxlength);
}

void DropIconItemManager::DropItemSplitAndAnimate(Id<ITEMPARAM> id, int32_t count,
												  const std::vector<Vector3>& fromPosList, float minlength,
												  float maxlength) {
	if (id == 0 || count <= 0 || fromPosList.empty()) return;
	Vector3 middle;
	// The record has room for one position, so it gets the average: starts at x = 0 and x = 2 give
	// x = 1.
	for (const Vector3 from : fromPosList) middle += from / float(fromPosList.size());
	const int32_t index = TakeSlot(id, count, middle);
	// The slot's 3D entity may still show the stack that was there before.
	_item3DEntities[index]->DisActivate();
	// Must exist before the first throw: with more pieces than icons, ThrowPiece already counts
	// some of this stack as arrived.
	_splitDropItemDic[index] = {.DropCount = int32_t(fromPosList.size())};
	for (const Vector3& from : fromPosList) {
		const Vector3 to =
			GetDropPoint(from, Random::Range(minlength, maxlength), Random::Range(0.0f, 360.0f), DOWN_DISTANCE);
		// Only the first piece makes the landing sound. Addresses are compared because the
		// positions may all be equal.
		ThrowPiece(index, id, from, to, &from == &fromPosList.front());
	}
}

// Icons are made as they are needed. When all are in flight the first is taken over, and its piece counts as arrived.
void DropIconItemManager::ThrowPiece(int32_t index, Id<ITEMPARAM> id, Vector3 from, Vector3 to, bool playSe) {
	auto piece = std::ranges::find_if(_splitAnimEntities, [](const auto& entity) { return !entity->Active(); });
	if (piece == _splitAnimEntities.end() && _splitAnimEntities.size() < SLOTS) {
		piece = _splitAnimEntities.insert(piece, _entity2DBase->Copy(&Host())->Get<DropIconItem2DEntity>());
	}
	const Ref<DropIconItem2DEntity> entity = piece == _splitAnimEntities.end() ? _splitAnimEntities.front() : *piece;
	// Has to come before SetIndex, while the icon still knows which stack its old piece belongs
	// to.
	if (entity->Active()) CheckSplitData(entity->Index());
	entity->SetIndex(index);
	entity->Activate(id, {.from = from, .to = to, .toPlayer = true, .playSe = playSe});
}

void DropIconItemManager::StopPieces(int32_t index) {
	// A slot without flying pieces needs no search.
	if (_splitDropItemDic.erase(index) == 0) return;
	for (const auto& piece : _splitAnimEntities) {
		if (piece->Active() && piece->Index() == index) piece->DisActivate();
	}
}

// Picking up.

bool DropIconItemManager::ContactToPlayer(int32_t index) {
	// While a slot has pieces in flight, its contacts come from them. Each piece is done on
	// arrival, even if others are still on their way.
	if (_splitDropItemDic.contains(index)) {
		CheckSplitData(index);
		return true;
	}
	// This is a copy, so a changed count has to be written back below.
	DropIconItemInfo::DropItemInfo drop = Drops().GetDropItemInfo(index);
	if (!drop.Active) return true;
	// Asked before the item is added, since afterwards it may count as acquired.
	const bool isNew = item::ItemInfo::IsUnacquired(drop.ID);
	int32_t overflow = 0;
	fieldwork::Items().AddHaveItem(drop.ID, drop.Count, overflow);
	// The overflow is what didn't fit: of 5 with 2 left over, 3 are logged and 2 stay in the slot.
	if (overflow < drop.Count) {
		PlayGetSE();
		fieldwork::Hud().LogContainer().AddItemLog(drop.ID, drop.Count - overflow, isNew);
	}
	if (overflow == 0) {
		Drops().RemoveDropInfo(index);
		return true;
	}

	drop.Count = overflow;
	Drops().OverwriteDropItemInfo(index, drop);
	// Without this check, a player standing at the stack with a full bag would restart the hop and
	// the message again and again.
	if (!_item3DEntities[index]->IsRedropEntity()) {
		_item3DEntities[index]->Activate(drop.ID, {.from = drop.Position, .to = drop.Position, .isRedrop = true});
		fieldwork::PopUp(MsgId::BAG_IS_MAX);
	}
	return false;
}

// A piece has arrived. With the last, the player gets the whole stack.
void DropIconItemManager::CheckSplitData(int32_t index) {
	SplitDropData& split = _splitDropItemDic.at(index);
	PlayGetSE();
	// With a DropCount of 3, the first two arrivals stop here.
	if (++split.ContactCount < split.DropCount) return;
	const DropIconItemInfo::DropItemInfo drop = Drops().GetDropItemInfo(index);
	// This ends the life of split, which refers into the map. The slot is emptied before
	// GiveOrDrop, so that a new drop can take it without being removed again here.
	_splitDropItemDic.erase(index);
	Drops().RemoveDropInfo(index);
	fieldwork::GiveOrDrop(drop.ID, drop.Count);
}

void DropIconItemManager::PlayGetSE() {
	if (_se_interval < SE_INTERVAL) return;
	_se_interval = 0;
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_024);
}

void DropIconItemManager::ExternalUpdate(float dt) {
	// The timer runs on even when the entities below stand still. It stops at the interval itself,
	// which is enough for PlayGetSE, as only smaller values are refused.
	_se_interval = Min(_se_interval + dt, SE_INTERVAL);
	if (!_isIngame || PartMapManager::Instance()->IsRunning() || AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen())
		return;
	const Ref<Camera> camera = CameraManager::Instance()->MainCamera();
	if (!camera || !ThePlayer()) return;
	const Vector3 cameraPos = camera->Host().Position(), playerPos = ThePlayer()->Position();
	for (const auto& entity : _item3DEntities) entity->ExternalUpdate(cameraPos, playerPos);
	for (const auto& piece : _splitAnimEntities) piece->ExternalUpdate(cameraPos, playerPos);
}

// Showing and removing.

void DropIconItemManager::SetShow(bool isShown) {
	const PARTMAP::Defs here = DropIconItemInfo::CurrentPartMap();
	for (const auto& entity : _item3DEntities) {
		const bool shows =
			isShown && entity->Active() && Drops().GetDropItemInfo(entity->Index()).DropPartMapID == here;
		if (shows)
			entity->Show();
		else
			entity->Hide();
	}
}

void DropIconItemManager::OnLoadScene() { SetShow(true); }

void DropIconItemManager::OnLoadSaveData() {
	// Clears the entities first, or those of slots that are empty in the loaded data would keep
	// showing old items.
	OnGoTitle();
	for (const auto& entity : _item3DEntities) {
		const DropIconItemInfo::DropItemInfo drop = Drops().GetDropItemInfo(entity->Index());
		if (drop.Active) entity->Activate(drop.ID, {.from = drop.Position, .to = drop.Position});
	}
}

void DropIconItemManager::OnGoTitle() {
	for (const auto& entity : _item3DEntities) {
		// Only the display is reset. The records must survive, since OnLoadSaveData reads them
		// right after this call.
		StopPieces(entity->Index());
		entity->DisActivate();
	}
}

void DropIconItemManager::Remove(int32_t index) {
	StopPieces(index);
	// Unlike OnGoTitle, this deletes the record too, so the stack is lost for good.
	Drops().RemoveDropInfo(index);
	_item3DEntities[index]->DisActivate();
}

// Flying pieces still land.
void DropIconItemManager::OnDayFinished() {
	for (const auto& entity : _item3DEntities) {
		// A stack in flight has its 3D entity switched off, so it is passed over here and its
		// pieces can still deliver it.
		if (entity->Active()) Remove(entity->Index());
	}
}

void DropIconItemManager::DeleteMineDropItem() {
	for (const auto& entity : _item3DEntities) {
		// Goes by the record and not by the entity, so stacks whose pieces are in flight are
		// removed as well.
		if (Drops().GetDropItemInfo(entity->Index()).DropPartMapID == PARTMAP::MineRoot) Remove(entity->Index());
	}
}
