// What the player's child does before it has grown, and how villagers lie asleep.

#include "engine/base/Random.h"
#include "game/chara/CharacterBase.h"
#include "game/chara/family/ChildInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventManager.h"
#include "game/event/talk/BustUp.h"
#include "game/player/actionstate/ActionPatterns.h"
#include "game/ui/hud/UIIngame.h"

namespace chara {

namespace {

ChildInfo& Child() { return GameInfo::Instance()->ChildInfo(); }
bool IsChildOffTheFloor() { return Child().InBed || Child().Hugged; }

}

// "CryType" is 0 in bed and in somebody's arms, and 1 on the floor and in a portrait.
class ActionStateChildCry : public ActionStateBase {
	void Begin() override {
		if (Child().InBed) _owner->SetOnItsFeet(false);
		_bustUpGenerate = UIIngame::Instance() && UIIngame::Instance()->BustUp().IsRunning();
		_nextWail = 0;
		OnUpdate(0);
		Play("ChildCry");
		_owner->ChangeFace(FACEPARAM::Sad);
	}

	void OnUpdate(float dt) override {
		SetFloat("CryType", _bustUpGenerate || !IsChildOffTheFloor() ? 1 : 0);
		_nextWail -= dt;
		if (_nextWail > 0) return;
		_nextWail = Random::Range(4.0f, 7.0f);
		if (!evet::EventManager::Instance()->EventIsRunning()) PlaySeHere(SOUNDFILE::SE_096);
	}

	void End() override {
		FinishOnWait();
		_owner->ChangeFace(FACEPARAM::Normal);
	}

	bool _bustUpGenerate = false;
	float _nextWail = 0; // seconds
};
ACTION_STATE(ChildCry)

class ActionStateChildFall : public ActionStateBase {
	void Begin() override { Play("Slip"); }

	void OnUpdate(float) override {
		if (!IsFinishedAnimation()) return;
		_owner->ChangeState(ACTIONSTATEID::ChildCry);
		Child().FallDown();
	}
};
ACTION_STATE(ChildFall)

class ActionStateChildSit : public ActionStateBase {
	void Begin() override { Play("Sit"); }

	void OnUpdate(float) override {
		if (IsFinishedAnimation()) _owner->ChangeState(ACTIONSTATEID::ChildCry);
	}
};
ACTION_STATE(ChildSit)

class ActionStateChildGetMilk : public ActionStateOneShot {
public:
	ActionStateChildGetMilk() : ActionStateOneShot("GetMilk") {}

	void End() override {
		if (!IsFinished()) Finish();
	}
};
ACTION_STATE(ChildGetMilk)

class ActionStateChildHugged : public ActionStateBase {
	void Begin() override { Play("Carry"); }
	void End() override { FinishOnWait(); }
};
ACTION_STATE(ChildHugged)

class ActionStateSleeping : public ActionStateBase {
	void Begin() override {
		Play("Sleeping");
		_owner->CloseClothsOneFrame();
		_owner->SetOnItsFeet(false);
		_owner->ChangeEye(FACEPARAM::Sleep);
	}

	void End() override {
		_owner->SetOnItsFeet(true);
		FinishOnWait();
		_owner->ChangeEye(FACEPARAM::Normal);
	}
};
ACTION_STATE(Sleeping)

// A child that wakes in the cradle or in somebody's arms stays there. A baby lies as it does when awake.
class ActionStateSleepingChild : public ActionStateBase {
	void Begin() override {
		if (Child().IsBaby())
			SetTrigger("Finish"); // it may have cried
		else
			Play("Sleeping");
		_owner->SetOnItsFeet(false);
		_owner->ChangeEye(FACEPARAM::Sleep);
	}

	void End() override {
		if (!IsChildOffTheFloor()) _owner->SetOnItsFeet(true);
		if (!Child().IsBaby()) FinishOnWait();
		_owner->ChangeEye(FACEPARAM::Normal);
	}
};
ACTION_STATE(SleepingChild)

} // namespace chara
