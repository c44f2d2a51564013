#pragma once

#include "game/core/update/SingletonBehaviour.h"
#include "game/masterdata/Id.h"

struct AUTOTALKGROUP;
struct AUTOTALKPARAM;
struct CHARACTERPARAM;

namespace ui {

class AutoTalkBalloon;

// Keeps the balloons in which villagers talk to themselves, and lets each say the first entry of its group whose
// conditions hold.
class AutoTalkManager : public SingletonBehaviour<AutoTalkManager> {
public:
	// Group 0 gets no balloon. With a character, the balloon floats at that character's height.
	void RegisterTalkerObject(Ref<SceneObject> talker, Id<AUTOTALKGROUP> tableIdx, Id<CHARACTERPARAM> characterParam);
	static Id<AUTOTALKPARAM> GetMatchParamIdx(Id<AUTOTALKGROUP> tableIdx); // 0: the conditions of no row hold
	// Something has changed that the talk may depend on.
	void UpdateAutoTalkCondition();

	void Delete(const AutoTalkBalloon& balloon, bool isBeingDestroyed);
	void DeleteAll();
	void GoTitle() {
		DeleteAll();
		Active(); // for the next game, whatever went on in this one
	}

	// Balloons only open while the manager is active.
	void Active() { _isActive = true; }
	void Deactive() { _isActive = false; }
	bool IsActive() const { return _isActive; }

	void ExternalLateUpdate(float dt) override;
	void SetUpdatePriority() override;

private:
	struct Talker {
		Ref<AutoTalkBalloon> balloon;
		Id<AUTOTALKGROUP> group;
	};

	std::vector<Talker> _autoTalkBalloons;
	bool _isActive = true;
};

namespace AutoTalkUtil {
bool IsEnableConditions(Id<AUTOTALKPARAM> idx);
}

} // namespace ui
