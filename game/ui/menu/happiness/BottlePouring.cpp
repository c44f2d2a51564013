/*
 * Plays the pouring of a day's happiness into the bottle. The constructor works out all times from
 * the gain and starts the stream and its sound; Advance then moves a progress from 0 to 1, from
 * which the fill, the star's size and the moments of overflow and drying up follow. Skip jumps to
 * the final state instead.
 */
#include "game/ui/menu/happiness/BottlePouring.h"

#include "game/services/sound/SoundManager.h"
#include "game/ui/menu/happiness/StarBottleRoomController.h"
#include "masterdata/SoundFile.h"

#include <utility>

namespace ui {

float BottlePouring::Day::LargestStar() const { return limit * StarBottleRoomController::StarScaleRate * 0.01f; }
// With 150 before, 100 poured and a limit of 200, the rate is 1.25 and is held at 1.
float BottlePouring::Day::RateAfter(float poured) const { return Clamp01((before + poured) / limit); }

BottlePouring::BottlePouring(StarBottleRoomController& room, const Day& day)
	: _room(room), _day(day), _dropPerSecond(room.Times().PercentPerSecond * day.limit) {
	constexpr float EARLIEST_DRYING = 0.8f;
	const auto& times = room.Times();
	const float atFullSpeed = day.gain / _dropPerSecond;
	// A small gain is stretched to the minimum time, so it pours more slowly. At 50 points a
	// second, a gain of 100 takes 2 seconds, but 3 if that is the minimum.
	_duration = Max(atFullSpeed, times.MinAnimationTime);
	_startReductionTime = Max(1 - times.StartDustStopTime / atFullSpeed, EARLIEST_DRYING);
	_stopFullTime = 1 - times.StartFullDustStopTime / atFullSpeed;

	room.SetFillPondSpeedRate((day.LargestStar() / _dropPerSecond - times.StartFillTableDelay) /
							  room.FillTableAnimationTime());
	room.PlayStarDust();
	_sound = SoundManager::Instance()->PlaySe(SOUNDFILE::SE_132);
	_sound.SetFadeTime(_startReductionTime);
}

void BottlePouring::Advance(float seconds) {
	_progress = Min(_progress + seconds / _duration, 1.0f);
	Show();
	if (_day.RateAfter(_progress * _day.gain) >= 1) RunOver(seconds);
	if (_progress >= _startReductionTime) DryUp();
	if (_progress >= _stopFullTime) _room.PlayStardustFull2(false);
}

void BottlePouring::Skip() {
	_progress = 1;
	_room.SetActiveDusts(false);
	// Seconds of spilling, less the delay before the table fills. With 50 points too many at 50 a
	// second and a delay of 0.5, half a second is left.
	const float spilt = (_day.before + _day.gain - _day.limit) / _dropPerSecond - _room.Times().StartFillTableDelay;
	if (_day.isLastLevel && spilt > 0) _room.SkipOverFlowDust(Clamp01(spilt / _room.FillTableAnimationTime()));
	Show();
}

void BottlePouring::Show() {
	_room.SetRate(_day.RateAfter(_progress * _day.gain));
	_room.SetStarScaleRate(_progress);
}

void BottlePouring::RunOver(float seconds) {
	// Advance calls this in each frame while the bottle is full, but the effect may start only
	// once.
	if (!std::exchange(_overFlowed, true)) {
		if (_day.isLastLevel)
			_room.PlayStardustFull2(true);
		else
			_room.PlayStardustFull(true);
	}
	if (!_day.isLastLevel) return;

	const auto& times = _room.Times();
	const float before = std::exchange(_overFlowCounter, _overFlowCounter + seconds);
	// True only in the frame that crosses the time: a step from 0.48 to 0.52 reaches 0.5, and the
	// next doesn't.
	const auto reaches = [&](float time) { return before < time && _overFlowCounter >= time; };
	if (reaches(times.StartFillTableDelay)) _room.PlayStarDustPond(true);
	const bool isPlenty = _day.before + _day.gain - _day.limit >= _day.LargestStar();
	if (isPlenty && reaches(times.StartFillTableDelay + _room.FillTableAnimationTime() - times.PreDelayOverFlow))
		_room.PlayStarDustOverFLow(true);
}

void BottlePouring::DryUp() {
	// Advance comes here in each frame after the stream's end, so the fade and the stops are kept
	// to the first.
	if (std::exchange(_stopDust, true)) return;
	SoundManager::Instance()->FadeOutSe(_sound);
	_room.StopStarDust();
	_room.PlayStarDustOverFLow(false);
}

} // namespace ui
