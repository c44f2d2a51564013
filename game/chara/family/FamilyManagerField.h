#pragma once

#include "engine/world/Component.h"

namespace gimmick {
class CharaScheduleController;
}

namespace chara {

// Lets the player's child out into the village once it has grown.
class FamilyManagerField : public Component {
public:
	void CheckChildPhase();

	void OnStart() override;
	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	Ref<gimmick::CharaScheduleController> ScheduleCtrl; // its object is inactive until then
};

}
