/*
 * Ties the troughs in the scene to their saved contents and lets the player fill them. A FoodSlot
 * subscribes to its FoodSlotInfo, and each change of state replaces the feed model. Feed from the
 * machine arrives without a notice and is shown by FeedFall instead. For touches, the trough's
 * open sides decide where the player is sent.
 */
#include "game/barn/FoodPlace.h"

#include "engine/world/Publish.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/barn/AnimalHouseManagerImpl.h"
#include "game/event/EventController.h"
#include "game/gimmick/GimmickManager.h"
#include "game/player/PlayerManager.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/hud/DestinationCursor.h"
#include "masterdata/EffectFile.h"
#include "masterdata/EventList.h"
#include "masterdata/SoundFile.h"
#include "masterdata/StageObjectModel.h"

#include <algorithm>

namespace farm {

COMPONENT(FoodPlace)
COMPONENT(FoodSlot)

void FoodPlace::Publish(Publisher& fields) {
	fields.Required("slots", &FoodPlace::FoodSlots);
	fields.Required("accessible", &FoodPlace::Accessible);
}

void FoodPlace::Init(FoodPlaceInfo& data) {
	// The scene's trough needs at least as many slots as the saved one, or at() throws.
	for (std::size_t i = 0; i < data.FoodSlotInfos.size(); i++) FoodSlots.at(i)->Init(data.FoodSlotInfos[i], this);
}

int FoodPlace::IsExistFood() const {
	const auto slot = std::ranges::find_if(FoodSlots, [](const Ref<FoodSlot>& slot) { return slot->GetFoodNum() > 0; });
	return slot == FoodSlots.end() ? -1 : int(slot - FoodSlots.begin());
}

FoodPlace::Dir FoodPlace::GetAccessibleDir(Vector3 position) const {
	Dir nearest = Dir::None;
	float best = INFINITY;
	for (const Dir dir : {Dir::Front, Dir::Back, Dir::Right, Dir::Left}) {
		const float distance = (Host().Position() + GetDirection(dir) - position).SqrLength();
		// On a tie the later side wins. If the player stands 3 metres in front and the front is
		// closed, back gives 16 while right and left both give 10, so left is chosen.
		if (!Accessible[std::size_t(dir)] || distance > best) continue;
		best = distance;
		nearest = dir;
	}
	return nearest;
}

Vector3 FoodPlace::GetDirection(Dir dir) const {
	// The order must match Dir. The last entry is for None and gives no offset.
	const Vector3 directions[] = {Host().Forward(), -Host().Forward(), Host().Right(), -Host().Right(), {}};
	return directions[int(dir)];
}

void FoodSlot::Init(FoodSlotInfo& data, Ref<FoodPlace> place) {
	// A slot can be set up again with other data; without this, the former record would still
	// change what it shows.
	if (_data) _data->FoodStateChange.Unsubscribe({this, &FoodSlot::ShowFood});
	// Only a pointer is kept, so the saved record must stay at its address while the slot uses it.
	_data = &data;
	_place = place;
	data.FoodStateChange.Subscribe({this, &FoodSlot::ShowFood});
	// Notices come only with changes, so the present state has to be shown by hand.
	ShowFood(data.State());
	// The event must be added only once, however often the slot is set up.
	if (EventOwner()) return;
	SetEventOwner(Host().Add<evet::EventController>());
	EventOwner()->AddEvent(EVENTLIST::Ev_Feed, 1.2f, 0);
	EventOwner()->TouchObject = this;
}

FoodSlotInfo& FoodSlot::Data() const {
	if (!_data) Fail("the trough belongs to no house");
	return *_data;
}

void FoodSlot::ShowFood(FoodState state) {
	const auto house = AnimalHouseManager::InstanceImpl();
	if (!house) return;
	// Counted for None too, so that a model still loading for an earlier state is thrown away.
	_shown++;
	if (_foodObj) _foodObj->Destroy();
	if (state == FoodState::None) return;
	const auto hay = state == FoodState::Full ? STAGEOBJECTMODEL::Fn_fed_02_01 : STAGEOBJECTMODEL::Fn_fed_01_01;
	LoadImpl(house->HouseType() == HouseType::MyHouse ? STAGEOBJECTMODEL::Fn_fod_01_01 : hay).Forget();
}

Task<> FoodSlot::LoadImpl(int32_t model) {
	const int shown = _shown;
	const Ref<SceneObject> food = co_await gimmick::GimmickManager::Instance()->CreateStageObj(model);
	if (!food) co_return;
	// If the slot is filled at count 1 and emptied at count 2 while the model loads, 1 no longer
	// matches and the late model is destroyed.
	if (IsGone() || shown != _shown) co_return food->Destroy();
	food->SetParent(&Host(), false);
	_foodObj = food;
}

Task<> FoodSlot::FeedFall() {
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_036);
	EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_FEED_04, &Host(), true);
	co_await UnscaledSeconds(FALL_DELAY);
	// The state is read after the delay, so the slot shows what it holds by then.
	if (!IsGone()) ShowFood(Data().State());
}

bool FoodSlot::CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos, bool& updateCursor) {
	eventTargetPos = touchDownPos;
	updateCursor = true;
	return false;
}

bool FoodSlot::OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) {
	forceMove = true;
	// A fallback, which GetEventPosition replaces if the trough and the player are there.
	eventTargetPos = tapResult.WorldPos;
	return GetEventPosition(eventTargetPos);
}

bool FoodSlot::JudgeNavMoveApproach(chara::PlayerNavMove&, Ref<DestinationCursor> cursor, bool& updatedCursor) {
	cursor->Set(Host().Position(), DestinationCursor::ResultType::Event, Vector3::Up * UP_OFFSET, nullptr, true);
	updatedCursor = true;
	return true;
}

bool FoodSlot::OnNearbyPlayerGamepad(Ref<UIGuideAction>, bool changedEvent, bool& operatedGuide, bool& forceMove) {
	operatedGuide = true;
	forceMove = true;
	return !changedEvent || EventTouchObject::OnNearbyPlayerGamepad(EventOwner());
}

// One metre out, on the open side nearest to the player.
bool FoodSlot::GetEventPosition(Vector3& target) {
	const Ref<SceneObject> player = PlayerManager::Instance()->PlayerObject();
	if (!_place || !player) return false;
	// If no side is open, the target is the slot itself.
	target = Host().Position() + _place->GetDirection(_place->GetAccessibleDir(player->Position()));
	return true;
}

}
