#pragma once

#include "engine/base/Object.h"

class ParticleSystem;

namespace farm {

class CropFieldController;
class UICropFieldStatus;

// Shows that a field is under compost: a glimmer over the soil, a panel with the remaining days, and a soft
// sound while the player is there.
class CropFieldConditionController {
public:
	void Initialize(CropFieldController& cropField);
	void OnInArea();
	void OnOutArea();
	void OnComposted();
	void OnRemovedCompost();
	void OnDayFinished();
	void OnDestroy();

private:
	void CreateConditionObject();
	void DeleteEffect();

	Ref<CropFieldController> _cropField;
	Ref<UICropFieldStatus> _status;
	Ref<ParticleSystem> _compostEff;
	bool _sounds = false; // this field has started the sound, which all fields share
};

} // namespace farm
