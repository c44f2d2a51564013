#pragma once

#include "engine/base/Math.h"
#include "engine/base/Owned.h"
#include "engine/world/Component.h"
#include "game/event/EventData.h"
#include "masterdata/AutoTalkGroup.h"
#include "masterdata/BehaviorTreeAssetParam.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/PlacementParam.h"
#include "masterdata/Scene.h"
#include "masterdata/ScheduleInfo.h"

#include <memory>
#include <string>

class QuestNortice;

namespace bt {
class BehaviorTreeAsset;
}
namespace chara {
class CharacterBase;
}

namespace gimmick {

class CharacterGateContainer;
class ScheduleControllerImpl;

// A place where a character may stand. The character exists only while the player is near: the gate makes it
// within 20 metres, fades it in and out as its conditions come and go, and destroys it beyond 30. Gates inside
// a part map's root act in rooms, all others in the field. One below a CharaScheduleController is driven by that.
//
//	Object 'Hen' { CharacterGate { character = 'Chicken_01', tree = 'Wander' } }
class CharacterGate : public Component, public evet::IEventDataGetter {
public:
	enum class State { None, Creating, Dithering, Created };
	enum class GateType { None, PlayerChild, PlayerParent };

	CharacterGate();
	~CharacterGate() override;

	CHARACTERPARAM::Defs CharacterParamId() const { return _characterParamId; }
	SCHEDULEINFO::Defs GetScheduleID() const { return _scheduleInfoId; }
	const std::vector<evet::EventData>& GetEventDatas() const override { return EventDatas; }
	// Makes it the gate of the spouse or the child, before its object becomes active.
	void SetupExternal(GateType type);
	void SetupChildCharacterParam();
	const std::string& ObjectName() const { return _objectName; }
	void SetPos(Vector3 pos);
	void SetRotate(Quaternion rot);

	// Called by CharacterGateUpdater.
	void Initialize();
	bool IsInitialized() const { return _container != nullptr; }
	bool IsScheduleCtrlChild() const { return _isScheduleCtrlChild; }
	void ExternalUpdate();
	// Shows the gate's object as its placement row says, and makes or destroys the character.
	Task<> RefreshPlacementConditionImpl();
	void RefreshPlacementCondition() { RefreshPlacementConditionImpl().Forget(); }
	void OnBecomeNight();
	void OnStartFastTravel();
	Task<> OnFinishedFastTravel();
	int ManagedIndex = -1; // the gate's bucket in the updater

	// The character.
	Ref<SceneObject> Target() const { return _target; }
	Ref<chara::CharacterBase> Chara() const { return _chara; }
	bool IsInActiveRange() const;
	// Not during a contest, nor after a creation has failed, until the next journey.
	bool CanCreate() const;
	bool IsCreating() const { return _state == State::Creating; }
	// Without the appear process the character stays unseen until FadeIn.
	Task<> CreateNpc(std::shared_ptr<ScheduleControllerImpl> pathMoveCtrl, bool enableAppearProcess);
	Task<> FadeIn();
	void ActivateNpc();
	void DeactivateNpcImmediate();
	void DestroyNpc();
	// The running event wants the character out of sight until its end.
	bool IsHiddenByEvent() const;
	void HideCharaInEvent();

	void SetActiveMapIconUpdate(bool active) { _iconUpdateActive = active; }
	void UpdateMapIcon() const;

	void OnCreate() override;
	void OnEnable() override;
	void OnDisable() override;
	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	bool IsFestivalGuest() const;
	bool IsWanted() const;
	void UpdateVisitorIcon();
	Task<> MakeCharacter(int serial, std::shared_ptr<ScheduleControllerImpl> pathMoveCtrl);
	void SetUpCharacter(Ref<bt::BehaviorTreeAsset> tree, std::shared_ptr<ScheduleControllerImpl> pathMoveCtrl);
	Vector3 GroundBelow() const;
	Task<> DeactivateNpc();
	Task<bool> Fade(Task<> fade);
	void EnableEvents(bool enable);

	CHARACTERPARAM::Defs _characterParamId = CHARACTERPARAM::None;
	SCHEDULEINFO::Defs _scheduleInfoId = SCHEDULEINFO::None;
	BEHAVIORTREEASSETPARAM::Defs _bt{}; // replaces the character's own behaviour tree
	AUTOTALKGROUP::Defs _autoTalkGroupId{};
	PLACEMENTPARAM::Defs _placement{};
	std::string _objectName;
	std::vector<evet::EventData> EventDatas; // in addition to those of the character's row
	bool _tournamentCreate = false;          // the character also exists during contests
	bool _receiptNPC = false;                // it stands behind a counter, and can't be pushed away
	bool _forceReplaceWhenStarbloom = false; // it is there on the festival night, whatever its hours

	State _state = State::None;
	Ref<SceneObject> _target;
	Ref<chara::CharacterBase> _chara;
	int _serial = 0; // counts what has been begun: a creation or a fade that finds another number has been overtaken
	bool _hasFailed = false;

	std::unique_ptr<CharacterGateContainer> _container;
	Owned<QuestNortice> _questNortice;
	SCENE::Defs _sceneId{};
	int32_t _mapIconUid = 0;
	bool _iconUpdateActive = false;
	bool _isVisitorOnMap = false;
	bool _isActivate = false; // false during a travel
	bool _isBackGround = false;
	bool _isScheduleCtrlChild = false;
};

}
