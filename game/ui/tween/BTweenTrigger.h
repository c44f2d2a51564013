#pragma once

#include "game/ui/tween/BTweenBase.h"

// Switches something on and off at given points of its duration: by default on at the start and off at
// the end. Before the first point it is as it was when the tween was played.
class BTweenBaseTriggerActive : public BTweenBase {
public:
	struct BTweenBaseTriggerDataActive {
		float TimeRate = 0; // the share of the duration that has passed by then
		bool Active = false;

		float Time(float duration) const { return TimeRate * duration; }
		static void Publish(Publisher& fields);
	};

	virtual bool Value() = 0;
	virtual void SetValue(bool value) = 0;

	std::vector<BTweenBaseTriggerDataActive>& TriggerList() { return _triggerList; }
	void SortData();

	void ResetToBeginning() override;
	static void Publish(Publisher& fields);

protected:
	void OnPlay() override;
	void OnValueUpdate() override;
	virtual void SetAwakeState() { SetValue(_startActive); }

private:
	static constexpr int START_INDEX = -2; // not looked at since the start; -1: before the first entry

	int GetNowTrigger() const;

	std::vector<BTweenBaseTriggerDataActive> _triggerList{{0, true}, {1, false}};
	int _index = START_INDEX;
	bool _startActive = false;
};
