#include "engine/animation/AnimationEvent.h"
#include "engine/animation/Animator.h"
#include "engine/animation/AnimatorGraph.h"
#include "engine/assets/Assets.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/core/util/ValueAnimation.h"
#include "game/event/EventManager.h"
#include "game/fishing/FishingController.h"
#include "game/gimmick/GimmickManager.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/actionstate/ActionStateBase.h"
#include "game/player/camera/CameraManager.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/SoundFile.h"

// Standing at the water with a rod. The figure, the rod and the float have graphs with the same states, which the
// same triggers lead through (content/animations/fishing).
namespace chara {

namespace {

using fishing::FishingState;
using util::anim::Easing;

const item::ItemInfo& Items() { return GameInfo::Instance()->ItemInfo(); }

// A model with an animator of its own. Whatever is asked of one that isn't there does nothing.
struct Prop {
	void Take(Ref<SceneObject> made, std::string_view graph) {
		object = made;
		if (!object) return;
		animator = object->Add<Animator>();
		animator->SetGraph(Assets::LoadNow<AnimatorGraph>(Format("Assets/animations/fishing/{}.lua", graph)));
	}
	void SetTrigger(std::string_view trigger) const {
		if (animator) animator->SetTrigger(trigger);
	}
	void Destroy() {
		if (object) object->Destroy();
		*this = {};
	}

	Ref<SceneObject> object;
	Ref<Animator> animator;
};

}

// What the states share: the rod in the right hand, and its line.
class ActionStateWithRod : public ActionStateBase {
public:
	void OnLateUpdate(float dt) override {
		if (!_line) return;
		const Vector3 way = LineEnd() - _line->Position();
		if (way == Vector3::Zero) return;
		_line->SetActive(true);
		_line->SetRotation(Quaternion::LookRotation(way));
		_line->SetLocalScale({1, 1, way.Length() / _rod.object->Scale().z});
	}

	void End() override {
		_visit++;
		SetTrigger("Finish");
		_owner->DetachItem(false);
		_rod.Destroy();
		_line = nullptr;
	}

protected:
	// False when the state was left while the rod loaded.
	Task<bool> TakeRod(ITEMPARAM::Defs rod) {
		const int visit = _visit;
		const auto model = TableAccessor::ItemParam()->Item(rod).model;
		const Ref<SceneObject> made = co_await _owner->AttachItem(model, {}, 1, false);
		if (!_owner || visit != _visit) co_return false;
		_rod.Take(made, "Rod");
		if (made) _line = made->Find("Line");
		co_return true;
	}

	// Without a float the line runs into the water, some metres ahead.
	virtual Vector3 LineEnd() const { return _owner->Host().ToWorld({0.1f, -1.1f, 3}); }

	virtual void Trigger(std::string_view trigger) {
		SetTrigger(trigger);
		_rod.SetTrigger(trigger);
	}

	Prop _rod;
	int _visit = 0; // counts how often the state was left, to know a late model by

private:
	Ref<SceneObject> _line; // a metre long, from the rod's tip along its own z axis
};

// The player's outing. It follows the spot's controller, and tells it when an animation has got where it waits for.
class ActionStateFishing : public ActionStateWithRod {
public:
	void Begin() override {
		_state = State::Loading;
		const Ref<SceneObject> target = evet::EventManager::Instance()->Target();
		_con = target ? target->Get<fishing::FishingController>() : nullptr;
		_fishCreated = false;
		StopEasings();
		StopBody();
		if (_con) Load().Forget();
	}

	void OnUpdate(float dt) override {
		if (!_con) {
			_state = State::Finish;
			return;
		}
		UpdateEasings(dt);
		if (!_con->UpdateLock()) UpdatePhase(dt);
	}

	void AnimationCallback(const AnimationEvent& evt) override {
		if (!_con) return;
		if (evt.text == "Throw") {
			_con->OnThrow();
		} else if (evt.text == "ShowStart") {
			_turnDeg = AngleTo(-CameraManager::Instance()->MainCameraTransform().Forward());
			TurnBy(_turnDeg, CharaRotateTime, Easing::Linear);
		} else if (evt.text == "ShowEnd") {
			TurnBy(-_turnDeg, CharaRotateTime, Easing::Linear);
			_fish.Destroy();
			_con->GetFish();
		}
	}

	// Any event that starts asks for this too, and so ends the outing.
	void Cancel() override {
		if (_con) _con->OnBreakDown();
		if (_state == State::Out || _state == State::Finish) return;
		StopEasings();
		_fish.Destroy();
		if (_bobber.object) _bobber.object->SetLocalPosition(Vector3::Zero);
		if (_state == State::Loading)
			Enter(State::Finish, "Finish");
		else
			Enter(State::Out, "FishingCancel");
	}

	// With the line out, the cast is lost first; the collapse follows when the line is in.
	bool CanBreakDown() override {
		if (_state == State::Start || _state == State::Select || _state == State::Bait || _state == State::Success_out)
			return true;
		const FishingState spot = _con ? _con->State() : FishingState::Wait;
		if (spot == FishingState::WaitHit || spot == FishingState::Hit || spot == FishingState::Fighting)
			_con->SetCancelCasting();
		return false;
	}

	bool IsFinished() const override { return _state == State::Finish; }

	// Whatever takes the player away from the water ends the outing too.
	void End() override {
		ActionStateWithRod::End();
		_bobber.Destroy();
		_fish.Destroy();
		if (_con) _con->OnBreakDown();
	}

private:
	enum class State {
		Loading,
		Start,
		Select,
		Bait,
		WaitPull,
		FailureHit,
		Pull,
		Success,
		Success_lp,
		Success_out,
		Failure,
		Out,
		Finish
	};

	// Where the clips of a cast and a landing have the float and the fish at their far end, seen from the player.
	// The models' own objects glide by the difference to where they really are.
	static constexpr Vector3 BobberOffset{0.013575f, -0.78728f, 4.0083f};
	static constexpr Vector3 FishOffest{0.0051575f, -0.81568f, 4.0237f};
	// Seconds.
	static constexpr float BaitAnimTime = 0.533f, FailureTime = 1, SuccessTime = 1.5f, FishAnimTime = 1.5f;
	static constexpr float BobberSinkTime = 0.1f, CharaRotateTime = 0.2f, CharaTurnBackTime = 1;
	static constexpr float BobberSinkDis = 0.1f; // metres
	static constexpr float _blendSpeed = 10;     // change per second of the rod's blend value

	// Models

	Task<> Load() {
		if (!co_await TakeRod(Items().GetToolItemId(ITEMCATEGORY::FishingRod))) co_return;
		const int visit = _visit;
		const Ref<SceneObject> bobber = co_await Create(TableAccessor::ToolParam()->Item(_con->RodToolId()).bobber);
		if (!_owner || !_con || visit != _visit || _state != State::Loading) {
			if (bobber) bobber->Destroy();
			co_return;
		}
		_bobber.Take(bobber, "Bobber");
		_con->Bobber = bobber;
		TurnToSpot();
		_con->Ready();
		Play("Fishing");
		_state = State::Start;
	}

	Task<> CreateFish() {
		_isLoadingFish = true;
		const int visit = _visit;
		const ITEMPARAM& item = TableAccessor::ItemParam()->Item(_con->HitFishItemId());
		const Ref<SceneObject> fish = co_await Create(item.model);
		_isLoadingFish = false;
		if (!fish) co_return;
		if (visit != _visit || _state != State::Pull) co_return fish->Destroy();
		if (const Ref<SceneObject> root = fish->Find("Root")) root->SetLocalScale(root->LocalScale() * item.scale);
		fish->SetActive(false);
		_fish.Take(fish, "Catch");
	}

	Task<Ref<SceneObject>> Create(STAGEOBJECTMODEL::Defs model) {
		return gimmick::GimmickManager::Instance()->CreateStageObj(model, {}, &_owner->Host(), AssetLoadPriority::High);
	}

	Vector3 LineEnd() const override {
		const bool isHeld = _state == State::Success && _fish.object;
		const Prop& end = isHeld ? _fish : _bobber;
		return end.object && end.object->ChildCount() > 0 ? end.object->Child(0).Position() : Position();
	}

	void Trigger(std::string_view trigger) override {
		ActionStateWithRod::Trigger(trigger);
		_bobber.SetTrigger(trigger);
		_fish.SetTrigger(trigger);
	}

	// Phases

	void Enter(State state, std::string_view trigger) {
		Trigger(trigger);
		_state = state;
	}

	void UpdatePhase(float dt) {
		const bool casts = _con->State() == FishingState::BaitAnim;
		switch (_state) {
		case State::Start:
			if (IsFinishedAnimation()) return Enter(State::Select, "Loop");
			if (casts) Cast("Exe");
			return;
		case State::Select:
			if (casts) Cast("Out");
			return;
		case State::Bait:
			return UpdateFlight();
		case State::WaitPull:
			return UpdateWaiting();
		case State::Pull:
			return UpdateFight(dt);
		case State::Success:
			if (!IsFinishedAnimation()) return;
			Enter(State::Success_lp, "Loop");
			return _con->SetSuccessLoop();
		case State::Success_lp:
			if (_con->TextEnd() && !_con->IsShowNewItem()) Enter(State::Success_out, "Out");
			return;
		case State::FailureHit:
		case State::Failure:
		case State::Success_out:
			if (IsFinishedAnimation()) BackToSelect();
			return;
		case State::Out:
			if (IsFinishedAnimation()) Enter(State::Finish, "Finish");
			return;
		default:
			return;
		}
	}

	void Cast(std::string_view trigger) {
		_charaRotAnim.Stop();
		_owner->SetRotate(TowardsBait());
		_isAnimatedBobberCast = false;
		Enter(State::Bait, trigger);
	}

	// The float swings back in one state of its graph, and flies in the next.
	void UpdateFlight() {
		if (!_bobber.animator) return StartWaiting();
		const std::string& state = _bobber.animator->StateName();
		const bool hasEnded = _bobber.animator->NormalizedTime() >= 1;
		if (state == "tl_buy_fishing_bait" && hasEnded) {
			_bobber.SetTrigger("Out");
		} else if (state == "tl_buy_fishing_bait_scl" && hasEnded) {
			StartWaiting();
		} else if (state == "tl_buy_fishing_bait_scl" && !std::exchange(_isAnimatedBobberCast, true)) {
			MoveBobber(Position(), _con->BaitPos() - TowardsBait() * BobberOffset, BaitAnimTime, Easing::EaseOutExpo);
		}
	}

	void StartWaiting() {
		_bobberPosAnim.Stop();
		_sinked = false;
		Enter(State::WaitPull, "Loop");
		_con->SetWaitHit();
	}

	void UpdateWaiting() {
		const FishingState spot = _con->State();
		if (spot == FishingState::Hit && !std::exchange(_sinked, true)) {
			PlaySeHere(SOUNDFILE::SE_052);
			MoveBobber(BobberPos(), BobberPos() + Vector3::Down * BobberSinkDis, BobberSinkTime, Easing::Linear);
		} else if (spot == FishingState::Fighting) {
			Enter(State::Pull, "Loop");
		} else if (spot == FishingState::CancelCasting || spot == FishingState::MissHit) {
			Fail(State::FailureHit);
		}
	}

	void UpdateFight(float dt) {
		if (const Ref<NpcCharacter> fish = _con->HitFish()) {
			const Vector3 way = (fish->Host().Position() - Position()).Flat();
			if (way != Vector3::Zero) _owner->SetRotate(Quaternion::LookRotation(way));
		}
		Strain("Fs_HitBlend", MoveTowards(GetFloat("Fs_HitBlend"), _con->PullUpDirection(), _blendSpeed * dt));
		Strain("Fs_PullUp", _con->RunAwayDir == Vector3::Zero ? _con->CorrectRate() : 0);

		const FishingState spot = _con->State();
		if (spot == FishingState::Failure || spot == FishingState::CancelCasting) return Fail(State::Failure);
		if (spot != FishingState::Success) return;
		if (!std::exchange(_fishCreated, true)) CreateFish().Forget();
		if (!_isLoadingFish) Land();
	}

	void Strain(std::string_view name, float value) {
		SetFloat(name, value);
		if (_rod.animator) _rod.animator->SetFloat(name, value);
	}

	void Land() {
		_fishCreated = false;
		if (_fish.object) {
			Vector3 place = _owner->Host().ToLocal(BobberPos()) - FishOffest;
			_fish.object->SetLocalPosition(place);
			_fish.object->SetActive(true);
			_fishPosAnim.Start(place, Vector3::Zero, FishAnimTime, place, Easing::EaseInOutQuart);
		}
		ReelIn(SuccessTime);
		Enter(State::Success, "Fs_Success");
	}

	void Fail(State state) {
		ReelIn(FailureTime);
		TurnToSpot();
		Enter(state, "Fs_Failure");
	}

	// A player without strength stays bent over, and collapses from there.
	void BackToSelect() {
		if (!IsExhausted()) Trigger("Loop");
		_state = State::Select;
		_bobberPosAnim.Stop();
		if (_bobber.object) _bobber.object->SetLocalPosition(Vector3::Zero);
		_con->SetSelectBait();
	}

	// Easings

	void UpdateEasings(float dt) {
		float yaw = 0;
		if (_charaRotAnim.Update(dt, yaw)) _owner->SetRotate(Quaternion::Euler(0, yaw, 0));
		Vector3 place;
		if (_bobberPosAnim.Update(dt, place) && _bobber.object) _bobber.object->SetPosition(place);
		if (_fishPosAnim.Update(dt, place) && _fish.object) _fish.object->SetLocalPosition(place);
	}

	void StopEasings() {
		_charaRotAnim.Stop();
		_bobberPosAnim.Stop();
		_fishPosAnim.Stop();
	}

	Vector3 BobberPos() const { return _bobber.object ? _bobber.object->Position() : _con->BaitPos(); }
	Quaternion TowardsBait() const { return Quaternion::LookRotation((_con->BaitPos() - Position()).Flat()); }
	float AngleTo(Vector3 way) const { return SignedAngle(_owner->Host().Forward().Flat(), way.Flat(), Vector3::Up); }

	void MoveBobber(Vector3 from, Vector3 to, float seconds, Easing easing) {
		Vector3 unused;
		_bobberPosAnim.Start(from, to, seconds, unused, easing);
		if (_bobber.object) _bobber.object->SetPosition(from);
	}

	void ReelIn(float seconds) {
		MoveBobber(BobberPos() - _owner->Host().Rotation() * BobberOffset, Position(), seconds, Easing::EaseInOutQuart);
	}

	void TurnBy(float degrees, float seconds, Easing easing) {
		float yaw = _owner->Host().EulerAngles().y;
		_charaRotAnim.Start(yaw, yaw + degrees, seconds, yaw, easing);
	}

	void TurnToSpot() { TurnBy(AngleTo(_con->Host().Position() - Position()), CharaTurnBackTime, Easing::EaseInCubic); }

	State _state = State::Loading;
	Ref<fishing::FishingController> _con;
	Prop _bobber, _fish;
	util::anim::QVValueEasingFloat _charaRotAnim;                  // the player's yaw
	util::anim::QVValueEasingVector3 _bobberPosAnim, _fishPosAnim; // in the world, and seen from the player
	float _turnDeg = 0;                                            // by which the player has turned to show a catch
	bool _sinked = false;
	bool _isAnimatedBobberCast = false;
	bool _fishCreated = false, _isLoadingFish = false;
};
ACTION_STATE(Fishing)

// Somebody waits for a bite: for one clip, for LoopTime seconds, or with a LoopTime of 0 for ever.
class ActionStateFishingWait : public ActionStateWithRod {
public:
	void Begin() override {
		_state = State::Loading;
		LoopTime = -1;
		Load().Forget();
	}

	void OnUpdate(float dt) override {
		if (_state != State::Loop) return;
		if (LoopTime > 0) _timer += dt;
		if (LoopTime > 0 ? _timer > LoopTime : LoopTime < 0 && IsFinishedAnimation()) _state = State::Finish;
	}

	bool IsFinished() const override { return _state == State::Finish; }

private:
	enum class State { Loading, Loop, Finish };

	Task<> Load() {
		const bool holdsRod = TableAccessor::ItemParam()->Item(_owner->HandItem).category == ITEMCATEGORY::FishingRod;
		if (!co_await TakeRod(holdsRod ? _owner->HandItem : ITEMPARAM::FishingRod_01)) co_return;
		Play("FishingWait");
		_rod.SetTrigger("FishingWait");
		_timer = 0;
		_state = State::Loop;
	}

	State _state = State::Loading;
	float _timer = 0; // seconds
};
ACTION_STATE(FishingWait)

// Somebody casts and waits until a script decides: Resume lands a fish and shows it for good, Cancel loses it.
class ActionStateFishingDrama : public ActionStateWithRod {
public:
	void Begin() override {
		_state = State::Loading;
		Load().Forget();
	}

	void OnUpdate(float dt) override {
		static constexpr Step steps[] = {{State::In, "Exe", State::Bait},
										 {State::Bait, "Loop", State::Loop},
										 {State::Out, "Exe", State::Get},
										 {State::Get, "Loop", State::GetLoop},
										 {State::FailureOut, "Finish", State::Finish}};
		if (_state == State::Failure && HasGivenUp()) return Take({State::Failure, "Exe", State::FailureOut});
		for (const Step& step : steps) {
			if (step.from == _state && IsFinishedAnimation()) return Take(step);
		}
	}

	void Resume() override { Take({State::Loop, "Out", State::Out}); }
	void Cancel() override { Take({State::Loop, "Fs_Failure", State::Failure}); }
	bool IsFinished() const override { return _state == State::Finish; }

private:
	enum class State { Loading, In, Bait, Loop, Out, Failure, FailureOut, Get, GetLoop, Finish };
	struct Step {
		State from;
		std::string_view trigger;
		State to;
	};
	static constexpr float GIVING_UP = 0.625f; // normalized time in the clip of a miss

	Task<> Load() {
		const ITEMPARAM::Defs own = _ownerIsPlayer ? Items().GetToolItemId(ITEMCATEGORY::FishingRod) : ITEMPARAM::None;
		if (!co_await TakeRod(own != ITEMPARAM::None ? own : ITEMPARAM::FishingRod_01)) co_return;
		Play("FishingDrama");
		_state = State::In;
	}

	// The trigger is used up once the clip of the miss has begun.
	bool HasGivenUp() const {
		return !_animator || (!_animator->IsTriggerSet("Fs_Failure") && _animator->NormalizedTime() >= GIVING_UP);
	}

	void Take(const Step& step) {
		if (_state != step.from) return;
		Trigger(step.trigger);
		_state = step.to;
	}

	State _state = State::Loading;
};
ACTION_STATE(FishingDrama)

}
