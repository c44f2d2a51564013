/*
 * Plays the whistle motion, picks one of the player's animals and brings it within reach. Flute
 * runs this as a coroutine: it records where the player stood, lets ChooseFluteAnimal decide who
 * comes, and has FindPlaceForCalledAnimal look for a spot if the animal is not already near.
 * FluteAnimal and FlutePos outlive the call, and CanAutoRide compares the player's position with
 * both.
 */
#include "engine/base/Failure.h"
#include "engine/base/Random.h"
#include "engine/navigation/NavMeshAgent.h"
#include "engine/navigation/Navigation.h"
#include "engine/physics/Physics.h"
#include "engine/world/SceneObject.h"
#include "game/barn/AnimalContainer.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/barn/ride/PlayerRideController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/contests/TournamentManager.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/WeatherController.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "masterdata/BarnText.h"
#include "masterdata/SoundFile.h"

#include <algorithm>

// The flute, which calls a mount to the player.

namespace chara {

namespace {

farm::AnimalHouseInfo& Houses() { return GameInfo::Instance()->AnimalHosueInfo(); }

// Returns null after showing the reason, so that a caller can tell the player and give up in one
// return statement.
farm::Animal Nobody(MsgId::Defs reason) {
	UIManager::Instance()->OpenCommonDialog(
		{.text = UIUtil::Message(reason), .type = DialogType::OK, .defaultButton = DialogButton::OK});
	return nullptr;
}

// Open ground below the point, from which the way to the player is short.
std::optional<Vector3> StandingPlaceBelow(Vector3 point, Vector3 player) {
	// FindPlaceForCalledAnimal casts from 3 above the player, so with a level direction the 15
	// reach ground down to 12 below the player.
	const std::optional<Hit> ground = Physics::Raycast(point, -Vector3::Up, 15, Layers::Mask({"Stage"}));
	// The second ray starts 1 under the ground and rises 4, so an object of the stage between
	// there and 3 above the ground rules the place out.
	if (!ground || Physics::Raycast(ground->point - Vector3::Up, Vector3::Up, 4, Layers::Mask({"StageObject"})))
		return {};
	const std::optional<Vector3> place = Navigation::NearestPoint(ground->point, 0.3f);
	NavMeshPath path;
	// A path that ends short of the player is not Complete and is refused, such as one from a
	// ledge without a way down.
	if (!place || !Navigation::FindPath(*place, player, path) || path.status != NavMeshPath::Status::Complete)
		return {};
	float length = 0;
	for (std::size_t i = 1; i < path.corners.size(); i++) length += Distance(path.corners[i - 1], path.corners[i]);
	// The way is measured along its corners, not straight: a spot 20 away with a path of 28
	// passes, one with a path of 30 does not.
	if (length >= 30) return {};
	return Vector3{place->x, ground->point.y, place->z}; // Ways may run below a slope, and a horse there would fall.
}

}

// Asks just for an animal with a ride event, not for its health or the weather, so
// ChooseFluteAnimal may still end in a dialog after this returned true.
bool PlayerRideController::CanBlowFlute() const {
	const auto canBeRidden = [](const auto& entry) { return entry.second->HaveRideEvent(); };
	return !IsRiding() && PartMapManager::Instance()->IsFieldMap() &&
		   !tournament::TournamentManager::Instance()->IsBusy() &&
		   std::ranges::any_of(Houses().House(farm::HouseType::AnimalHouse).AnimalDatas, canBeRidden);
}

bool PlayerRideController::CanAutoRide() const {
	const Vector3 player = _chara->Host().Position();
	return FluteAnimal && Distance(FluteAnimal->Host().Position(), player) < 3 && Distance(FlutePos, player) < 0.5f;
}

Task<> PlayerRideController::Flute() {
	// The flag is tested before the guard below exists; the other way round, a second call would
	// clear the flag of the first as it returned.
	if (std::exchange(_isBlowing, true)) co_return;
	const Finally done([this] { _isBlowing = false; });
	co_await NextFrame();
	if (_chara->IsCarrying()) {
		co_await _chara->PutHandItemToFloor(false);
	} else {
		_chara->CancelAction();
	}
	_chara->ChangeState(ACTIONSTATEID::Whistle);
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_010, _chara->Host().Position());
	co_await Until([this] { return !_chara || _chara->IsActionEnd(); });
	if (!_chara) co_return;
	// Set before an animal is chosen, so playing again with a mount already called just renews the
	// spot for CanAutoRide, with no new choice and no dialog.
	FlutePos = _chara->Host().Position();
	const farm::Animal animal = FluteAnimal ? nullptr : ChooseFluteAnimal();
	if (!animal) co_return;

	// Must be read before CreateOrGetAnimal, after which an animal made just now could not be told
	// from one that was already about.
	const bool wasAbout = bool(animal->NpcAnimal());
	FluteAnimal = co_await animal->CreateOrGetAnimal();
	if (!FluteAnimal || !_chara) co_return;
	animal->SetState(AnimalData::AnimalState::RidingWait);
	// Both sides are squared, so the limit is 50: a mount 40 away (1600) stays where it is, one 60
	// away (3600) is moved. One that was not about is placed in either case.
	if (wasAbout && (FluteAnimal->Host().Position() - FlutePos).SqrLength() <= FluteRadius) co_return;
	FluteAnimal->SetPos(FindPlaceForCalledAnimal());
	FluteAnimal->TurnToNoAnim(_chara->Host().Position());
	gimmick::GimmickManager::SetupNavMeshAgent(FluteAnimal->Host(), animal->CharaId());
	FluteAnimal->Host().Get<NavMeshAgent>()->SetEnabled(true);
	FluteAnimal->Host().SetActive(true);
	animal->Container()->GoToField();
}

farm::Animal PlayerRideController::ChooseFluteAnimal() {
	const bool isStormy = EnvironmentManager::Instance()->Weather().CurrentWeather() == WEATHERID::BadWeather;
	const auto isFit = [](const farm::Animal& animal) { return animal && !animal->IsSickOrPregnant(); };
	const auto canCome = [&](const farm::Animal& animal) {
		// In a storm the test for bad weather replaces the one for the ride event. isFit comes
		// first, as the animal may be null.
		return isFit(animal) && (isStormy ? animal->CanRunInBadWeather() : animal->HaveRideEvent());
	};
	// A chosen animal that is healthy but cannot come ends the search with a dialog, and no other
	// takes its place. One that is unset, sick or pregnant is passed over for the last mount and
	// then a random one.
	if (const farm::Animal chosen = Houses().GetFluteAnimal(); isFit(chosen)) {
		return canCome(chosen) ? chosen : Nobody(BarnText::RIDING_NO_ANIMAL_CAN_COME);
	}
	if (const farm::Animal last = Houses().GetLastRideAnimal(); canCome(last)) return last;
	std::vector<farm::Animal> candidates = Houses().GetAnimalData(farm::HouseType::AnimalHouse);
	std::erase_if(candidates, std::not_fn(canCome));
	if (candidates.empty()) return Nobody(BarnText::RIDING_NO_CAN_RIDE_ANIMAL);
	const farm::Animal any = candidates[std::size_t(Random::Range(0, int(candidates.size())))];
	// Remembers the random pick as the last mount, so the next call prefers it while it can come.
	Houses().LastRideAnimalID = any->ID();
	return any;
}

// Twenty metres away and best behind the player; failing that, just inside the farthest wall.
Vector3 PlayerRideController::FindPlaceForCalledAnimal() const {
	constexpr float RANGE = 20;
	const SceneObject& player = _chara->Host();
	// The paths need an end on the navigation mesh. Without one within 10 of the player no place
	// can be tested, and the animal comes to the player's own position.
	const std::optional<Vector3> goal = Navigation::NearestPoint(player.Position(), 10);
	if (!goal) return player.Position();
	const Vector3 origin = player.Position() + Vector3::Up * 3;
	Vector3 farthestWall = origin;
	// Turns in steps of 10 degrees from straight behind, at 0, to straight ahead, at 180, and on
	// round; the first place that passes wins. An open direction without a standing place does not
	// count as a wall.
	for (int degrees = 0; degrees < 360; degrees += 10) {
		const Vector3 way = Quaternion::Euler({0, float(degrees), 0}) * -player.Forward();
		if (const std::optional<Hit> wall =
				Physics::Raycast(origin, way, RANGE, Layers::Mask({"Stage", "RoadClosed"}))) {
			if (wall->distance > Distance(farthestWall, origin)) farthestWall = wall->point;
		} else if (const std::optional<Vector3> place = StandingPlaceBelow(origin + way * RANGE, *goal)) {
			return *place;
		}
	}
	// Steps back 1.5 from the wall towards the player, so a wall 12 away gives a try at 10.5.
	return StandingPlaceBelow(farthestWall + (origin - farthestWall).Normalized() * 1.5f, *goal)
		.value_or(player.Position());
}

}
