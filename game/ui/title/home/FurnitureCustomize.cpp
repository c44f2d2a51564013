/*
 * Puts the models of the chosen furniture into a room and gives them their touch events. OnStart
 * builds each piece, the kitchen and the dolls; after that the notices of FurnitureInfo,
 * subscribed to while the component is enabled, replace single pieces. Build looks up the saved
 * choice and the model for the current room, and Replace swaps the old model for the new one. The
 * bed model carries a component of its own that decides which of its beds are shown.
 */
#include "game/ui/title/home/FurnitureCustomize.h"

#include "engine/assets/Assets.h"
#include "engine/world/Layers.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/chara/family/ChildInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/core/util/AssetHolder.h"
#include "game/event/EventController.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/EventList.h"
#include "masterdata/FashionParam.h"
#include "masterdata/FurnitureParam.h"
#include "masterdata/MyHomeLevel.h"
#include "masterdata/PartMap.h"

using Piece = FurnitureInfo::Piece;
using gimmick::GimmickManager;

namespace {

// Metres from which the player uses a thing.
constexpr float NEAR_REACH = 1.2f;
constexpr float WIDE_REACH = 1.5f;

// The outfit of each doll, as rows of FashionParam.
constexpr int32_t DOLL_OUTFITS[] = {0, 6, 2, 4};

// An object that already has an EventController keeps it and gets one more event.
void AddTouchEvent(SceneObject& object, EVENTLIST::Defs event, float distance) {
	object.GetOrAdd<evet::EventController>()->AddEvent(event, distance, 0);
}

FurnitureInfo& Choices() { return GameInfo::Instance()->FurnitureInfo(); }

}

COMPONENT(FurnitureBedActive)
void FurnitureBedActive::Publish(Publisher& beds) {
	beds.Optional("playerBed", &FurnitureBedActive::_playerBed);
	beds.Optional("partnerBed", &FurnitureBedActive::_partnerBed);
	beds.Optional("childBed", &FurnitureBedActive::_childBed);
	beds.Optional("babyBed", &FurnitureBedActive::_babyBed);
	beds.Optional("laterPlayerPlace", &FurnitureBedActive::_growedPlayerBedPos);
	beds.Optional("laterPlayerTurn", &FurnitureBedActive::_growedPlayerBedRot);
	beds.Optional("laterPartnerPlace", &FurnitureBedActive::_growedPartnerBedPos);
	beds.Optional("laterPartnerTurn", &FurnitureBedActive::_growedPartnerBedRot);
}

void FurnitureBedActive::OnStart() {
	if (_playerBed) AddTouchEvent(*_playerBed, EVENTLIST::Sleep, WIDE_REACH);
	if (_babyBed) AddTouchEvent(*_babyBed, EVENTLIST::PutDown, NEAR_REACH);
}

void FurnitureBedActive::SetAnotherBed() {
	const GameInfo& game = *GameInfo::Instance();
	// At most one of the two beds shows: none before the name is decided, then the baby's, and
	// with the last model the child's.
	const bool isBorn = game.ChildInfo().IsDecideName(), hasGrown = game.ChildInfo().IsLastModel();
	if (_childBed) _childBed->SetActive(hasGrown);
	if (_babyBed) _babyBed->SetActive(isBorn && !hasGrown);
	// The player's bed is moved only in a model that also has a partner bed. Such a model must
	// have a player bed too.
	if (!_partnerBed) return;

	_partnerBed->SetActive(game.PlayerInfo().ParentType != 0);
	if (!hasGrown) return;
	_playerBed->SetLocalPosition(_growedPlayerBedPos);
	_playerBed->SetLocalEulerAngles(_growedPlayerBedRot);
	_partnerBed->SetLocalPosition(_growedPartnerBedPos);
	_partnerBed->SetLocalEulerAngles(_growedPartnerBedRot);
}

// The result is an index into template_path. PCRoom_Lv1 has two variants, 0 and 1, depending on
// the home level; PCRoom_Lv2 is 2 and any other room is 3.
int FurnitureCustomize::RoomVariant() {
	const auto room = PartMapManager::Instance()->CurrentPlayerPartMapId();
	if (room == PARTMAP::PCRoom_Lv1) return GimmickManager::CalcMyHomeLevel(0) > 0 ? 1 : 0;
	return room == PARTMAP::PCRoom_Lv2 ? 2 : 3;
}

COMPONENT(FurnitureCustomize)
void FurnitureCustomize::Publish(Publisher& room) {
	room.Optional("maleDolls", &FurnitureCustomize::_fashionDollMale);
	room.Optional("femaleDolls", &FurnitureCustomize::_fashionDollFemale);
}

void FurnitureCustomize::OnStart() {
	if (!GameInfo::ExistsInstance()) return; // the scene is shown without a game
	for (int piece = 0; piece < FurnitureInfo::PIECE_COUNT; piece++) Build(Piece(piece));
	ChangeKitchen();
	ChangeFashionDoll();
}

void FurnitureCustomize::OnEnable() {
	if (!GameInfo::ExistsInstance()) return;
	// Each subscription needs its match in OnDisable, or a notice would still call a room that has
	// been switched off.
	Choices().FurnitureChangeEvent.Subscribe({this, &FurnitureCustomize::ChangeFurniture});
	Choices().BedChangeEvent.Subscribe({this, &FurnitureCustomize::SetAnotherBed});
	Choices().FashionDollChangeEvent.Subscribe({this, &FurnitureCustomize::ChangeFashionDoll});
}

void FurnitureCustomize::OnDisable() {
	// Choices reads the game's instance, so without a game there is nothing to unsubscribe from.
	if (!GameInfo::ExistsInstance()) return;
	Choices().FurnitureChangeEvent.Unsubscribe({this, &FurnitureCustomize::ChangeFurniture});
	Choices().BedChangeEvent.Unsubscribe({this, &FurnitureCustomize::SetAnotherBed});
	Choices().FashionDollChangeEvent.Unsubscribe({this, &FurnitureCustomize::ChangeFashionDoll});
}

void FurnitureCustomize::ChangeFurniture(FurnitureCustomType type, bool isSubCategory) {
	using enum FurnitureCustomType;
	// Kinds and pieces share their numbers, so this empties the place of the refrigerator or the
	// floor. These pieces are built through the kind before them.
	if (type == Refrigerator_Temp || type == Floor_Temp) return Replace(_object[std::size_t(type)], "");
	// The flag adds one for the two kinds with a second piece: ShelvingRefrigerator is 1, and with
	// the flag it gives 2, the refrigerator. For other kinds it is ignored, so Sofa stays 4.
	Build(Piece(int(type) + (isSubCategory && (type == ShelvingRefrigerator || type == WallFloor))));
}

void FurnitureCustomize::Build(Piece piece) {
	// The saved number is a place in the piece's list, and the list gives the row of
	// FurnitureParam.
	const FURNITUREPARAM& row =
		TableAccessor::FurnitureParam()->Item(FurnitureInfo::Choices(piece)[Choices().Type(piece)]);
	Ref<SceneObject>& model = _object[std::size_t(piece)];
	Replace(model, row.template_path[RoomVariant()]);
	// A row may have no model for this room. The place is then empty and there is nothing to set
	// up.
	if (!model) return;

	// The new bed model is a fresh copy, so the family's state has to be applied to it again.
	if (piece == Piece::Bed) SetAnotherBed();
	if (piece == Piece::AnimalFoodPlate) AnimalHouseManager::Instance()->SetFoodPlace(model);
	for (SceneObject* part : model->Children()) {
		// For the shelving and the refrigerator, the layer tells which parts can be used: those on
		// Default get no event. Each part of a sofa gets one.
		const bool takesTouches = part->Layer() != Layers::Default;
		if (piece == Piece::Shelving && takesTouches) AddTouchEvent(*part, EVENTLIST::Storage, NEAR_REACH);
		if (piece == Piece::Refrigerator && takesTouches) AddTouchEvent(*part, EVENTLIST::Refrigerator, NEAR_REACH);
		if (piece == Piece::Sofa) AddTouchEvent(*part, EVENTLIST::RestSofa, WIDE_REACH);
		if (piece == Piece::TableChair) part->SetLayer(Layers::Default);
	}
}

// An empty key leaves the place empty.
void FurnitureCustomize::Replace(Ref<SceneObject>& model, std::string_view key) {
	if (model) model->Destroy();
	const auto original = key.empty() ? nullptr : Assets::LoadNow<SceneObject>(key);
	model = original ? original->Copy(&Host()) : nullptr;
	// The copy holds on to the asset it was made from. If loading gave nothing, the place stays
	// empty.
	if (model) model->Add<AssetHolder>()->HoldAsset(original);
}

void FurnitureCustomize::SetAnotherBed() {
	const auto& model = _object[std::size_t(Piece::Bed)];
	// Does nothing while there is no bed, or when its model has no FurnitureBedActive.
	if (const auto beds = model ? model->Get<FurnitureBedActive>() : nullptr) beds->SetAnotherBed();
}

// The kitchen follows the kitchen id and its level, not a saved choice. None of the notices
// subscribed to above lead here, so it has to be called when these change.
void FurnitureCustomize::ChangeKitchen() {
	const auto kitchen = GimmickManager::CalcMyKitchenId();
	Replace(_kitchen,
			TableAccessor::MyHomeLevel()->Item(kitchen).Level[GimmickManager::CalcMyHomeLevel(kitchen)].obj_name);
}

void FurnitureCustomize::ChangeFashionDoll() {
	const GameInfo& game = *GameInfo::Instance();
	const bool isMale = game.PlayerInfo().CharaType == CHARACTERPARAM::Player_Male;
	for (std::size_t i = 0; i < _fashionDollMale.size(); i++) {
		// The doll at index 1 stands for row 6; dolls past the end of DOLL_OUTFITS use row 0. A
		// flag below 1 means that the outfit needs no event.
		const auto flag = TableAccessor::FashionParam()->enable_flag(i < std::size(DOLL_OUTFITS) ? DOLL_OUTFITS[i] : 0);
		const bool isOwned = flag < 1 || game.GetEventFlag(flag);
		_fashionDollMale[i]->SetActive(isOwned && isMale);
		// Both lists go by the same index, so the female one must be at least as long as the male
		// one; at() throws if it isn't.
		_fashionDollFemale.at(i)->SetActive(isOwned && !isMale);
	}
}
