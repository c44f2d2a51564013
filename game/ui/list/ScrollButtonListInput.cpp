#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/input/InputActions.h"
#include "engine/world/SceneObject.h"
#include "game/services/input/InputTouch.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIUtil.h"
#include "game/ui/list/ScrollButtonList.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/ScrollButtonListParam.h"

#include <algorithm>
#include <cmath>

// How lists of buttons answer fingers and gamepads.

namespace {

// How far a finger moves before it drags, in units of the canvas.
constexpr float DRAG_DISTANCE = 20;
// How far a list can be pulled beyond its ends, in lines.
constexpr float OVERSCROLL = 0.49f;

// Each axis -1, 0 or 1.
Vector2 DirectionOf(Vector2 stick) {
	const auto sign = [](float value) { return value > 0.5f ? 1.0f : value < -0.5f ? -1.0f : 0.0f; };
	return {sign(stick.x), sign(stick.y)};
}

}

// Fingers.

bool AnyScrollButtonList::IsDragging() const { return _isDragging || _dragEndFrame == Time::FrameCount(); }

float AnyScrollButtonList::CanvasScale() const {
	const Ref<Canvas> canvas = RectTransform::Of(_dragArea->Host()).GetCanvas();
	return canvas ? canvas->Outermost().ScaleFactor() : 1;
}

void AnyScrollButtonList::OnDragAreaTap(InputTouch&, InputTouchTarget&) {
	_isTapDragArea = true;
	_scrollOffSet = Step() * float(_scrollDesIdx);
	_flickVector = Vector2::Zero;
}

void AnyScrollButtonList::OnDragAreaTapEnd(InputTouch&, InputTouchTarget&) {
	if (_isTapDragArea) EndDragFlick();
}

void AnyScrollButtonList::OnDrag(InputTouch& touch, InputTouchTarget& target) {
	if (!_isTapDragArea) return;
	const Vector2 distance = touch.GetCurrentMoveDistance() / CanvasScale();
	if (!_isDragging && distance.Length() < DRAG_DISTANCE) return;
	_isDragging = true;
	Scroll(touch.GetCurrentDeltaMove(), distance, false);
}

void AnyScrollButtonList::OnFlick(Vector2 flickVector) {
	if (!_isTapDragArea) return;
	_flickVector += flickVector / CanvasScale();
	Scroll(_flickVector.Normalized(), _flickVector, true);
}

// Pulled beyond an end, the list gives way less and less, and a flick ends there.
void AnyScrollButtonList::Scroll(Vector2 direction, Vector2 distance, bool isFlick) {
	if (_buttonList.empty()) return;
	// Counts from the start of the list towards its end, whichever way it grows.
	const float way = std::copysign(1.0f, Step());
	const auto along = [&](Vector2 v) { return way * (_mode == Mode::Vertical ? v.y : v.x); };
	const float position = way * GetPosScroll();
	const float band = Step() == 0 ? 0.0001f : OVERSCROLL * std::abs(Step());
	float grip = 1;
	if (along(direction) < 0 && position <= 0) {
		grip = Clamp01(1 + position / band);
		if (isFlick) _isTapDragArea = false;
	} else if (along(direction) > 0 && position > _scrollMax) {
		grip = Clamp01(1 - (position - _scrollMax) / band);
		if (isFlick) _isTapDragArea = false;
	}
	const float goal = way * _scrollDes;
	const float finger = along(distance) + way * _scrollOffSet;
	_scrollDes = way * std::clamp(goal + grip * grip * (finger - goal), -band, std::max(0.0f, _scrollMax) + band);
	(_mode == Mode::Vertical ? _scrollY : _scrollX) = _scrollDes;
	if (!isFlick) _flickVector = distance;
	UpdateAutoScroll(_playScrollAnimation);
	if (isFlick && !_isTapDragArea) EndDragFlick();
}

// Comes to rest at the nearest line.
void AnyScrollButtonList::EndDragFlick() {
	if (_isDragging) _dragEndFrame = Time::FrameCount();
	_isDragging = false;
	_isTapDragArea = false;
	RestAtLine(Step() == 0 ? 0 : int(std::floor(0.5f + GetPosScroll() / Step())));
}

void AnyScrollButtonList::OnWheel(float notches) {
	_wheelNotches -= notches;
	const int lines = RoundToInt(_wheelNotches);
	_wheelNotches -= float(lines);
	if (lines != 0 && !_isTapDragArea) RestAtLine(_scrollDesIdx + lines);
}

void AnyScrollButtonList::FollowScrollBar() {
	const std::optional<float> value = _scrollBar ? _scrollBar->TakeWantedValue() : std::nullopt;
	if (!value) return;
	// The bar may lie on the area that drags.
	_isDragging = false;
	_isTapDragArea = false;
	RestAtLine(RoundToInt((1 - *value) * float(ScrollingLineCount() - LinesInView())));
}

void AnyScrollButtonList::RestAtLine(int line) {
	const int last = std::max(0, ScrollingLineCount() - LinesInView());
	float correct = 0;
	if (line >= last) {
		line = last;
		correct = _scrollDesCorrect;
	}
	_scrollDesIdx = std::max(0, line);
	_scrollDes = correct + Step() * float(_scrollDesIdx);
	UpdateAutoScroll(_playScrollAnimation);
}

// The gamepad.

void AnyScrollButtonList::CopyHoldInfo(Vector2 holdVector, float holdTime, int holdTimeIdx) {
	_holdVector = holdVector;
	_holdTime = holdTime;
	_holdTimeIdx = holdTimeIdx;
}

void AnyScrollButtonList::UserInputs() {
	const Ref<UIButtonBase> current = At(_currentIdx);
	if (!current) return;
	if (UIUtil::IsPressedSubmitAction()) {
		current->Select();
		OnDecided();
		return;
	}
	const bool isPressed = _navigationAction->WasPressedThisFrame();
	if (!isPressed && !_navigationAction->IsPressed()) return;

	// x goes along a line, y from line to line, as in a vertical list.
	const Vector2 stick = _navigationAction->Value();
	const Vector2 input = _mode == Mode::Vertical ? stick : Vector2(-stick.y, -stick.x);
	if (isPressed) {
		_holdTimeIdx = 0;
		_holdVector = DirectionOf(input);
	} else if (_holdVector == Vector2::Zero) {
		return;
	} else if (_holdTime > 0) {
		if (DirectionOf(input) != _holdVector) {
			_holdVector = Vector2::Zero;
		} else {
			_holdTime -= Time::UnscaledDelta();
		}
		return;
	} else {
		_holdTimeIdx = std::min(_holdTimeIdx + 1, SCROLLBUTTONLISTPARAM_HOLD_TIME_NUMBER - 1);
	}
	_holdTime = Param().hold_time[_holdTimeIdx];
	if (_getRowMode == GetRowState::Division) {
		OnDivisionInput(input, isPressed);
	} else {
		OnNormalInput(input, isPressed);
	}
}

void AnyScrollButtonList::OnNormalInput(Vector2 input, bool isPressed) {
	const int place = PlaceInLine(_currentIdx);
	const int count = GetButtonListCount();
	if (std::abs(input.x) > 0.5f) {
		MoveAcross(input, isPressed, place, _currentIdx + 1 == count);
	} else if (input.y < -0.5f) {
		const int below = _currentIdx + ButtonsInLine();
		if (below < count) {
			MoveTo(below, input);
		} else if (isPressed && OnBottomMost()) {
			MoveTo(place, input);
		}
	} else if (input.y > 0.5f) {
		const int above = _currentIdx - ButtonsInLine();
		if (above >= 0) {
			MoveTo(above, input);
		} else if (isPressed && OnTopmost()) {
			MoveTo(LastInPlace(place, 0, count), input);
		}
	}
}

// Each block has lines of its own. Whoever leaves one comes into the next that is wide enough.
void AnyScrollButtonList::OnDivisionInput(Vector2 input, bool isPressed) {
	int block;
	const int start = GetDivisionIndex(_currentIdx, block);
	const int end = DivisionEnd(block);
	const int place = PlaceInLine(_currentIdx - start);
	if (std::abs(input.x) > 0.5f) {
		MoveAcross(input, isPressed, place, _currentIdx + 1 == end);
		return;
	}
	if (std::abs(input.y) <= 0.5f) return;
	const bool isDown = input.y < 0;
	const int target = _currentIdx + (isDown ? ButtonsInLine() : -ButtonsInLine());
	if (target >= start && target < end) {
		MoveTo(target, input);
		return;
	}
	const int home = block;
	const int blocks = std::max(1, int(_divisions.size()));
	bool isRound = false;
	int from, to;
	do {
		block += isDown ? 1 : -1;
		isRound |= block < 0 || block == blocks;
		block = (block + blocks) % blocks;
		from = _divisions.empty() ? 0 : _divisions[std::size_t(block)].start;
		to = DivisionEnd(block);
	} while (to - from <= place && block != home);
	if (isRound && !(isPressed && (isDown ? OnBottomMost() : OnTopmost()))) return;
	MoveTo(isDown ? from + place : LastInPlace(place, from, to), input);
}

void AnyScrollButtonList::MoveAcross(Vector2 input, bool isPressed, int place, bool isLast) {
	const bool isLeft = input.x < 0;
	const int width = ButtonsInLine();
	if (width > 1 && (isLeft ? place > 0 : place + 1 < width && !isLast)) {
		MoveTo(_currentIdx + (isLeft ? -1 : 1), input);
	} else if (isPressed || EnableLeftRightHold) {
		if (isLeft) {
			OnLeftmost(GetCurrentRow());
		} else {
			OnRightmost(GetCurrentRow());
		}
	}
}

// The last button in that place of a line, among those from start to end.
int AnyScrollButtonList::LastInPlace(int place, int start, int end) const {
	const int last = end - start - 1;
	const int line = Line(last) - (PlaceInLine(last) < place ? 1 : 0);
	return start + place + line * ButtonsInLine();
}

void AnyScrollButtonList::MoveTo(int idx, Vector2 input) {
	idx = InputLoop_FindEnableButton(idx, input);
	if (idx == _currentIdx || !At(idx)) return;
	// The view follows no further than it has to.
	const int line = (_mode == Mode::Vertical ? GetRow(idx) : Line(idx)) - _visibleRowMinCorrect;
	_visibleRowMin = std::max(0, std::clamp(_visibleRowMin, line - std::max(1, LinesInView()) + 1, line));
	SetCurrentForScroll(idx);
	OnChanged();
	if (_cursorBTween) _cursorBTween->Play(CommonTweenID::SELECT_CURSOR_WAIT);
}

void AnyScrollButtonList::SetCurrentForScroll(int idx) {
	SetCurrent(idx);
	_scrollDesIdx = std::max(0, _visibleRowMin);
	_scrollDes = (_visibleRowMin < 1 ? 0 : _scrollDesCorrect) + Step() * float(_scrollDesIdx);
}

// The button itself or, if it is disabled, the next one that isn't. Along a line the search ends with the
// line. Otherwise it first takes the others of that line, then goes on line by line and round the end, until
// it comes home.
int AnyScrollButtonList::InputLoop_FindEnableButton(int candidate, Vector2 input) const {
	const int count = GetButtonListCount();
	const int home = Line(_currentIdx);
	const auto isEnabled = [&](int idx) { return At(idx) && At(idx)->IsEnabled(); };
	if (isEnabled(candidate)) return candidate;

	const int line = Line(candidate);
	if (std::abs(input.x) > 0.5f) {
		const int way = input.x < 0 ? -1 : 1;
		for (int i = candidate + way; At(i) && Line(i) == line && i != _currentIdx; i += way) {
			if (isEnabled(i)) return i;
		}
		return _currentIdx;
	}
	const int way = input.y < 0 ? 1 : -1;
	for (int i = candidate - way; At(i) && Line(i) == line && line != home; i -= way) {
		if (isEnabled(i)) return i;
	}
	for (int steps = 0, i = candidate; steps < 100; steps++) {
		i = (i + way + count) % count;
		if (Line(i) == home) return _currentIdx;
		if (isEnabled(i)) return i;
	}
	return candidate;
}
