#pragma once

#include "game/core/state/GameTime.h"
#include "game/event/IEventTouchObject.h"
#include "game/field/PartMapFieldEntityBase.h"
#include "game/fishing/FishingCamera.h"
#include "masterdata/FishParam.h"
#include "masterdata/FishingSpot.h"
#include "masterdata/ItemParam.h"
#include "masterdata/ToolParam.h"

#include <memory>
#include <optional>

struct BAITPARAM;
struct MsgId;
class InputAction;
class InputTouch;
class ParticleSystem;

namespace chara {
class NpcCharacter;
class Player;
}
namespace ui {
class UIFishingLongTap;
}

namespace fishing {

class FishingSpotData;

enum class FishingState : int {
	Wait,          // not in use
	Ready,         // the player takes the rod
	TipsWait,      // The camera glides, before the tip of the first outing.
	Tips,          // a tip is open
	SelectBait,    // The carousel is open.
	SelectPos,     // the player is aiming
	BaitAnim,      // the line is being cast
	WaitHit,       // waiting for a bite
	Hit,           // A fish holds it, and the player has to strike.
	CancelCasting, // The line is pulled in without a bite.
	MissHit,       // the fish has let go
	Fighting,      // The player reels while the fish rests, and lets go while it runs.
	Success,       // the fish is being landed
	SuccessLp,     // the fish is being shown
	SuccessOut,    // the fish is being put away
	Failure,       // the fish has escaped
	TryBackSelect, // On to the next cast, or to the outing's end.
};

// A place in the water at which the player fishes. Its object's children are its fish, and nothing else
// (content/fishing/Spot.lua makes one).
//
// An outing runs from SetUp to FinishFinshing, outside of any event, and three take part in it. This controller
// reads the input, keeps the state and hands out the catch. The player's action state follows that state with
// its animations and tells when they have ended (FishingStates.cpp). Each fish's behaviour tree decides on bites
// and on the end of a fight (FishNodes.cpp).
//
// The spot and its fish are in FishingController.cpp, the outing in FishingOuting.cpp, and all from the bite on
// in FishingFight.cpp.
class FishingController : public PartMapFieldEntityBase, public evet::IEventTouchObject {
public:
	// The spot.
	FISHINGSPOT::Defs FishingSpot() const { return _spot; }
	void OnlyMine_SetFishingSpot(FISHINGSPOT::Defs spotId) { _spot = spotId; } // before Initialize
	float FishMoveRadius() const { return _fishMoveRadius; }
	Vector3 EventPos() const; // where the player stands to fish
	bool IsTournamentSpot() const;

	// The outing.
	void SetUp();
	bool IsFishing() const { return _isFishing; }
	FishingState State() const { return _state; }
	TOOLPARAM::Defs RodToolId() const { return _rodToolId; }
	ITEMPARAM::Defs SelectedBait() const { return _selectedBait; }
	const BAITPARAM& BaitParam() const;
	// The cast: both points lie at the water's height, so many metres apart.
	Vector3 BaitPos() const { return _baitPos; }
	Vector3 PlayerPos() const { return _playerPos; }
	float Distance() const { return ::Distance(_playerPos, _baitPos); }

	// The fight.
	Ref<chara::NpcCharacter> HitFish() const { return _hitFish; }
	float CorrectRate() const { return _correctRate; }         // 1 while the player holds, else 0
	float PullUpDirection() const { return _pullUpDirection; } // the side to lean the rod to: -1, 0 or 1
	float FightTime() const { return _fightTime; }             // seconds
	ITEMPARAM::Defs HitFishItemId() const { return _hitFishItemId; }

	// For the player's action state, as its animations get there.
	void Ready() { ChangeState(FishingState::Ready); }
	void OnThrow();
	void SetWaitHit();
	void SetSelectBait() { _canBackSelectBait = true; }
	void SetSuccessLoop();
	bool TextEnd() const;
	bool IsShowNewItem() const; // the window for a new item is open
	void GetFish();             // Puts the catch into the bag, once.
	// The player's strength has run out with the line in the water: bait and fish are lost.
	void SetCancelCasting();
	// The player collapses, or is taken away: the outing gives back all that it holds.
	void OnBreakDown();

	// For the fish.
	void OnHit(Ref<chara::NpcCharacter> fish);
	bool OnMissHit(); // False when the player has struck in time.
	void SuccessFight() { ChangeState(FishingState::Success); }
	void FailureFight() { ChangeState(FishingState::Failure); }

	// For the contest, whose announcements interrupt an outing and whose end ends it.
	void OnTournamentAnnounce();
	void OnTournamentAnnounceEnd();
	bool UpdateLock() const { return _updateLock; }
	void CancelFishing();

	Ref<SceneObject> Bobber; // The action state makes it, and a hooked fish drags it along.
	Vector3 RunAwayDir;      // The hooked fish writes where it runs; zero while it rests.

	Task<> Initialize(PartMapContext context) override;
	void ExternalUpdate(float dt) override;
	Task<> OnDayFinished() override;
	void OnBecomeNight() override;
	void OnTournament(bool isTournamentBusy) override;

	Ref<evet::EventController> EventOwner() const override;
	void SetEventOwner(Ref<evet::EventController>) override {}
	Ref<Collider> OwnCollider() const override;
	void SetOwnCollider(Ref<Collider>) override {}
	bool CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos, bool& updateCursor) override;
	bool OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) override;
	bool JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
							  bool& updatedCursor) override;
	bool CheckExecuteTapEvent(bool& cancel) override;
	bool OnNearbyPlayerGamepad(Ref<UIGuideAction> guide, bool changedEvent, bool& operatedGuide,
							   bool& forceMove) override;
	bool GetEventPosition(Vector3& target) override;
	void OnRelease() override {}

	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	static constexpr int NO_FINGER = -1;

	// The spot and its fish.
	void SnapToWater();
	bool IsEnable() const;
	Task<> LoadFish(std::size_t first = 0); // those of the population from that one on
	Task<> LoadOneFish(FISHPARAM::Defs id);
	void RequestCallbackTimeChange(bool active);
	void OnTimeChange(TimeInfo);
	void ShowOtherFish(bool areShown);

	// The outing.
	void ChangeState(FishingState state);
	void UpdateFinishToday();
	void UpdateState(float dt);
	void OpenTip();
	void OpenBaits();
	void TakeBait();
	void StartAiming();
	void Cast();
	void StartWaiting();
	void PullLineIn();
	void TryBackSelect();
	bool CheckFinish();
	void FinishFinshing();
	void Release();
	void ShowPlayerControls(bool areShown);
	void StopBobberLoop();
	void ShowTextBox(Id<MsgId> message);
	void CloseTextBox();

	// Input and aiming.
	void ListenToTouches(bool listens);
	void UserInput(float dt);
	void Aim(float dt);
	void OnStartedTouch(InputTouch& touch);
	void OnEndedTouch(InputTouch& touch);
	void OnBackButton();
	void StopAiming();
	void UpdateSelectPos(Vector3 pos);
	std::optional<Vector3> CalcWorldTouchPos() const;

	// The fight with a fish.
	void Bite();
	void Miss();
	void StartFight();
	void UpdateFighting(float dt);
	void WarnOfHolding(bool isWarned, float dt);
	void EndFight();
	void Land();
	void ShowCatch();
	void LoseFish();
	void UseUpBait();
	const FISHPARAM& HitFishParam() const;

	FISHINGSPOT::Defs _spot = FISHINGSPOT::None;
	float _fishMoveRadius = 3;     // metres around the spot in which fish live
	float _bobberEnableRadius = 3; // metres within which the player can aim
	Ref<SceneObject> _eventPos;
	std::shared_ptr<FishingSpotData> _data;
	bool _isEnableToday = false;
	bool _activeTimeChangeCB = false;
	int _draw = 0; // counts the populations, to know a fish that loads too late for its own

	bool _isFishing = false;
	FishingState _state = FishingState::Wait;
	bool _updateLock = false;
	Ref<chara::Player> _player;
	FishingCamera _camera;
	TOOLPARAM::Defs _rodToolId{};
	ITEMPARAM::Defs _selectedBait = ITEMPARAM::Bait_00;
	Vector3 _cursorPos, _baitPos, _playerPos;
	Ref<SceneObject> FishCursor;
	Ref<ui::UIFishingLongTap> _tapEff;
	Ref<ParticleSystem> _bobberLoopEffect;
	bool _payHpCost = false;         // A fight has ended, and is paid for before the next cast.
	bool _canBackSelectBait = false; // the player's animation has ended
	bool _isClockStopped = false;
	bool _isDayOver = false; // The clock says so only in the frame in which it passes 6:00.

	Ref<InputAction> _selectAction, _confirmAction, _cancelAction;
	int _touchIdx = NO_FINGER;       // the finger that aims or holds
	bool _onceNeutralConfirm = true; // The button has been let go since it chose the bait or struck.

	Ref<chara::NpcCharacter> _hitFish;
	FISHPARAM::Defs _hitFishId = FISHPARAM::None; // kept when the fish has escaped or been landed
	int _hitFishLevel = 0;                        // index of its size, 0 to 3
	float _correctRate = 0, _pullUpDirection = 0, _fightTime = 0;
	float _effectTimer = 0; // seconds until the player sweats again
	ITEMPARAM::Defs _hitFishItemId = ITEMPARAM::None;
	float _fishSize = 0; // centimetres
	bool _holdsCatch = false;
};

}
