#pragma once

#include "game/services/sound/AudioHandle.h"

namespace ui {

class StarBottleRoomController;

// The star pours a day's gain into the bottle, frame by frame. Amounts are points of happiness.
class BottlePouring {
public:
	struct Day {
		float before, gain, limit;
		bool isLastLevel; // only the last bottle can overflow

		float LargestStar() const; // the gain that makes the largest star
		float RateAfter(float poured) const;
	};

	// Starts to pour.
	BottlePouring(StarBottleRoomController& room, const Day& day);
	~BottlePouring() { _sound.Stop(); }
	BottlePouring(const BottlePouring&) = delete;

	void Advance(float seconds);
	void Skip();
	bool IsDone() const { return _progress >= 1; }

private:
	void Show();
	void RunOver(float seconds);
	void DryUp();

	StarBottleRoomController& _room;
	const Day _day;
	AudioHandle _sound;
	float _dropPerSecond;
	float _duration;            // seconds
	float _startReductionTime;  // the progress at which the stream dries up
	float _stopFullTime;        // and at which the last bottle stops running over
	float _progress = 0;        // from 0 to 1
	float _overFlowCounter = 0; // seconds since the bottle has been full
	bool _overFlowed = false;
	bool _stopDust = false;
};

} // namespace ui
