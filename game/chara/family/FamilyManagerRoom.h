#pragma once

#include "engine/world/Component.h"

namespace gimmick {
class CharacterGate;
}
namespace keys::ScheduleInfo {
enum Defs : int32_t;
}

namespace chara {

class NpcCharacter;

// Puts the family into the player's house. It makes the baby or the toddler itself; the spouse and the grown child
// come through gates, like other villagers. It also knows where everybody sleeps.
class FamilyManagerRoom : public Component {
public:
	Ref<gimmick::CharacterGate> ChildGate, PartnerGate; // their objects are inactive until somebody moves in

	// Where they lie, which changes when the child has grown, and where one stands at the cradle. Each may be none.
	Ref<SceneObject> ChildBedPos() const;
	Ref<SceneObject> PartnerBedPos() const;
	Ref<SceneObject> ChildBedFrontPos() const { return ChildBedFrontPosition; }
	bool IsSleepTime(keys::ScheduleInfo::Defs scheduleId) const;

	// The cradle. Without a baby, the house's own child is meant.
	void TakeBaby();
	void PutToBabyBed(Ref<SceneObject> baby);
	static void RotateChildByBabyBed(SceneObject& child, bool cry);
	void OnDayFinished();

	// For developers: the child fades out, and in.
	void DevDitherChild();
	void DevDitherChild2();

	void OnCreate() override;
	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	void SetupPartner();
	void OnGoToNextPhase() { LoadChild().Forget(); }
	Task<> LoadChild();
	Task<> PreLoadChildCustomizeAsset();
	Task<> MakeSmallChild(int load);

	Ref<SceneObject> BabyPosition;  // in the cradle
	Ref<SceneObject> ChildPosition; // on the floor, where a toddler begins its day
	Ref<SceneObject> ChildBedPosition1, ChildBedPosition2;
	Ref<SceneObject> PartnerBedPosition1, PartnerBedPosition2;
	Ref<SceneObject> ChildBedFrontPosition;
	int _latestLoad = 0; // a load that finds another number has been overtaken
};

}
