/*
 * Puts the spot on the water's surface, fills it with the fish of its stored population, and keeps
 * the two in step as hours and days pass. Initialize fetches the population data that the rest
 * relies on; without it the spot stays switched off. Fish load in the background, so each load
 * remembers the value of _draw and gives up when a new day has raised it. The spot listens to the
 * clock only while its population has room. Touches are passed on to the event controller on the
 * same object, with the place to stand as their target.
 */
#include "game/fishing/FishingController.h"

#include "engine/base/Random.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/picture/Particles.h"
#include "engine/world/Publish.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/contests/TournamentManager.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/EnvironmentUtil.h"
#include "game/event/EventController.h"
#include "game/event/EventTouchObject.h"
#include "game/fishing/FishingData.h"
#include "game/fishing/UIFishingLongTap.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerNavMove.h"
#include "game/services/effect/EffectManager.h"
#include "game/ui/hud/DestinationCursor.h"
#include "masterdata/EffectFile.h"
#include "masterdata/FishingSpotKeys.h"

// The spot as a part of its map: its fish, and the touches that start an outing.
namespace fishing {

namespace {

constexpr float DEEPEST = 3;  // metres by which a spot may be placed below the surface
constexpr int GLITTERING = 2; // a value of the column `rarity`

void Glitter(SceneObject& fish) {
	const Ref<SceneObject> point = fish.Find("EffectPosition_ef_rarefish_01");
	if (!point) return;
	const Ref<ParticleSystem> effect =
		EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_RAREFISH_01, point, {}, {}, point->LocalScale(), false);
	// Hiding a fish stops its effect, which then has to start by itself when ShowOtherFish brings
	// the fish back.
	if (effect) effect->playOnAwake = true; // The fish is hidden during the fights of others.
}

}

COMPONENT(FishingController)

void FishingController::Publish(Publisher& fields) {
	PartMapFieldEntityBase::Publish(fields);
	fields.Optional("spot", &FishingController::_spot);
	fields.Optional("fishRadius", &FishingController::_fishMoveRadius);
	fields.Optional("aimRadius", &FishingController::_bobberEnableRadius);
	fields.Optional("stand", &FishingController::_eventPos);
}

// Without an object to stand at, the spot's own position serves.
Vector3 FishingController::EventPos() const { return (_eventPos ? *_eventPos : Host()).Position(); }

bool FishingController::IsTournamentSpot() const {
	// This relies on the order of the keys: the first is included, Mine_Lake_start is not.
	return _spot >= FISHINGSPOT::Tour_Spot_start && _spot < FISHINGSPOT::Mine_Lake_start;
}

// Coming and going

Task<> FishingController::Initialize(PartMapContext) {
	EntityType = FieldEntityType::Fishing;
	EventOwner()->TouchObject = this;
	// Comes before the fish are loaded, because they are placed at the height of the spot.
	SnapToWater();
	_data = gimmick::GimmickManager::Instance()->FishingData().GetFishingSpotData(_spot, IsTournamentSpot());
	if (_data) {
		_data->OnTimeChange(); // A fish may have been due while the player was away.
		RequestCallbackTimeChange(!_data->IsCountFull());
	}
	_isEnableToday = IsEnable();
	Host().SetActive(_isEnableToday);
	if (!_isEnableToday) co_return;
	// Not awaited, so that the map doesn't wait for the fish. OnDayFinished does wait for them.
	LoadFish().Forget();
	co_await NextFrame();
}

void FishingController::SnapToWater() {
	// The ray starts under water and meets the surface from below, hence the back faces. A spot 2
	// metres deep is lifted; one that is 4 metres deep, or above the water, stays where it is.
	const auto surface =
		Physics::Raycast(Host().Position(), Vector3::Up, DEEPEST, Layers::Mask({"Water"}), Physics::BackFaces);
	if (surface) Host().SetPosition(surface->point);
}

bool FishingController::IsEnable() const {
	// The check for data comes first, as the condition is read from it.
	return _data && evet::EventController::CheckConditions(&Host(), _data->Param().condition);
}

// The gimmick manager has just filled the populations for the festival night.
void FishingController::OnBecomeNight() {
	if (IsTournamentSpot() || !_isEnableToday) return;
	// The children are the fish already here, so their number is the index of the first new one:
	// with 4 in the water and a population of 6, entries 4 and 5 are loaded. New fish therefore
	// have to stand at the end of the list.
	if (EnvironmentUtil::IsStarbloom(GameInfo::Instance()->Date()._day + 1)) LoadFish(Host().ChildCount()).Forget();
}

Task<> FishingController::OnDayFinished() {
	// The outing ends before its fish are destroyed, as it may still hold one of them.
	CancelFishing();
	// Outdates loads that are under way, whose fish would otherwise turn up among those of the new
	// day. The LoadFish below already runs under the new number.
	_draw++;
	Host().DestroyChildren();
	RequestCallbackTimeChange(false);
	_isEnableToday = IsEnable();
	// Sets the object's visibility from both conditions, so an enabled spot still stays hidden
	// during a contest.
	OnTournament(tournament::TournamentManager::Instance()->IsBusy());
	if (_isEnableToday) co_await LoadFish();
}

void FishingController::OnTournament(bool isTournamentBusy) { Host().SetActive(_isEnableToday && !isTournamentBusy); }

// An outing that is still going on ends with its scene, as on the way to the title.
void FishingController::OnDestroy() {
	PartMapFieldEntityBase::OnDestroy();
	if (!GameInfo::ExistsInstance()) return;
	// A subscription left behind would call a destroyed object.
	RequestCallbackTimeChange(false);
	if (_isFishing && EnvironmentManager::ExistsInstance()) Release();
}

// The fish

Task<> FishingController::LoadFish(std::size_t first) {
	// A copy, because the population may change while a fish is being loaded. A fish that comes
	// due meanwhile is loaded by OnTimeChange itself.
	const std::vector<FISHPARAM::Defs> population = _data->FishIds;
	const int draw = _draw;
	for (std::size_t i = first; i < population.size() && !IsGone() && draw == _draw; i++)
		co_await LoadOneFish(population[i]);
}

Task<> FishingController::LoadOneFish(FISHPARAM::Defs id) {
	const FISHPARAM& row = TableAccessor::FishParam()->Item(id);
	const Vector3 way = Quaternion::Euler(0, 360 * Random::Value(), 0) * Vector3::Forward;
	// The row's range is taken off the radius: with a radius of 3 and a range of 1, the fish
	// starts at most 2 metres from the middle. A range larger than the radius puts it right in the
	// middle.
	const Vector3 place = Host().Position() + way * (Max(_fishMoveRadius - row.range, 0.0f) * Random::Value());
	const int draw = _draw;
	const Ref<SceneObject> fish = co_await gimmick::GimmickManager::Instance()->CreateNpc(
		row.chara, place, Quaternion::Euler(0, 360 * Random::Value(), 0));
	if (!fish) co_return;
	// The spot may have gone or begun a new day during the wait. The fish has no parent yet, so
	// DestroyChildren can't have reached it, and it has to be destroyed here.
	if (IsGone() || DestroyToken().IsCancellationRequested() || draw != _draw) co_return fish->Destroy();

	// From here on the fish counts as a child, and is hidden, shown and cleared away with the
	// others.
	fish->SetParent(&Host());
	fish->Get<chara::NpcCharacter>()->InitContainer(id, fish);
	if (row.rare == GLITTERING) Glitter(*fish);
	// ShowOtherFish reaches only fish that are children already, so one that arrives during a
	// fight has to be hidden here.
	if (_state == FishingState::Fighting) fish->SetActive(false);
}

void FishingController::RequestCallbackTimeChange(bool active) {
	// Repeated requests end here, so the clock never holds this callback twice.
	if (std::exchange(_activeTimeChangeCB, active) == active) return;
	Notice<TimeInfo>& clock = GameInfo::Instance()->TimeChange;
	if (active) {
		clock.Subscribe({this, &FishingController::OnTimeChange});
	} else {
		clock.Unsubscribe({this, &FishingController::OnTimeChange});
	}
}

// No fish appears under the eyes of a player whose line is out.
void FishingController::OnTimeChange(TimeInfo) {
	using enum FishingState;
	// Returns before the data is asked. Otherwise a fish could join the population without
	// appearing in the water.
	if (!_isEnableToday || _state == WaitHit || _state == Hit || _state == Fighting) return;
	if (const FISHPARAM::Defs fish = _data->OnTimeChange(); fish != FISHPARAM::None) LoadOneFish(fish).Forget();
	if (_data->IsCountFull()) RequestCallbackTimeChange(false);
}

void FishingController::ShowOtherFish(bool areShown) {
	// The hooked fish stays visible in either case.
	for (SceneObject* fish : Host().Children())
		fish->SetActive(areShown || fish->Get<chara::NpcCharacter>() == _hitFish);
}

// Touches

Ref<evet::EventController> FishingController::EventOwner() const { return Host().Get<evet::EventController>(); }

Ref<Collider> FishingController::OwnCollider() const { return Host().Get<Collider>(); }

bool FishingController::CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos, bool& updateCursor) {
	eventTargetPos = touchDownPos;
	updateCursor = false;
	return false;
}

bool FishingController::OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) {
	// Without a place to stand, the player goes to the tapped point, not to the middle of the spot
	// as EventPos would have it.
	eventTargetPos = _eventPos ? _eventPos->Position() : tapResult.WorldPos;
	forceMove = true;
	return true;
}

bool FishingController::JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
											 bool& updatedCursor) {
	updatedCursor = false;
	Vector3 tail;
	if (!navMove.GetPathTail(tail)) return false;
	// The distance is passed on squared: a path that ends 2 metres short gives 4.
	const float missingSqr = (tail - EventPos()).SqrLength();
	if (EventOwner()->GetCanExecuteEventType(missingSqr, EVENTINVOCATIONTYPE::TouchApproach).TouchEvent <= 0)
		return false;
	// The cursor marks the spot itself, though the path ends at the place to stand.
	cursor->Set(Host().Position(), DestinationCursor::ResultType::Event, {}, nullptr, true);
	updatedCursor = true;
	return true;
}

bool FishingController::CheckExecuteTapEvent(bool& cancel) {
	return evet::EventTouchObject::CheckExecuteTapEvent(EventOwner(), cancel);
}

bool FishingController::OnNearbyPlayerGamepad(Ref<UIGuideAction>, bool changedEvent, bool& operatedGuide,
											  bool& forceMove) {
	operatedGuide = true;
	forceMove = true;
	// The event is asked only when it has changed; otherwise the answer is true at once.
	return !changedEvent || evet::EventTouchObject::OnNearbyPlayerGamepad(EventOwner());
}

bool FishingController::GetEventPosition(Vector3& target) {
	target = EventPos();
	return true;
}

}
