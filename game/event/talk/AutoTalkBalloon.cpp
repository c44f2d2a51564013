/*
 * Runs one talker's balloon: it picks a line from a table row, fits the background to it and
 * places it for the camera. After Initialize(), the manager's calls to Follow() drive it: finished
 * tweens complete the opening or closing, then the player's distance decides which of the two
 * comes next. ChangeState() starts the tweens and asks for the line again at each opening. A
 * closed balloon only has its canvas off and is still followed, which is how it can open again.
 */
#include "game/event/talk/AutoTalkBalloon.h"

#include "engine/base/Random.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "game/event/EventManager.h"
#include "game/event/talk/AutoTalkManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageAcquire.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/balloons/QuestNorticeBalloon.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/AUTOTALKTYPE.h"
#include "masterdata/AutoTalkParam.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/UIParam.h"

#include <algorithm>

namespace ui {

namespace {

constexpr float MARGIN = 10; // round the text, in units of the canvas

float Squared(float value) { return value * value; }

}

COMPONENT(AutoTalkBalloon)
void AutoTalkBalloon::Publish(Publisher& fields) {
	fields.Required("canvas", &AutoTalkBalloon::_canvas);
	fields.Required("background", &AutoTalkBalloon::_balloonBG);
	fields.Required("text", &AutoTalkBalloon::_text);
	fields.Required("tweens", &AutoTalkBalloon::_BTweenGroup);
}

void AutoTalkBalloon::OnDestroy() {
	// The manager may be gone first when the world is torn down. True tells it that this object is
	// already being destroyed, so that it only drops its entry.
	if (AutoTalkManager::ExistsInstance()) AutoTalkManager::Instance()->Delete(*this, true);
}

const AUTOTALKPARAM& AutoTalkBalloon::Row() const { return TableAccessor::AutoTalkParam()->Item(_tableIdx); }

void AutoTalkBalloon::Initialize(Ref<SceneObject> attachObj, Id<AUTOTALKPARAM> tableIdx,
								 Id<CHARACTERPARAM> characterParam) {
	// Set first, because GetAutoTalkMessage() draws a line for a Random row only in this state and
	// later keeps it.
	_state = State::Initialize;
	_attachObj = attachObj;
	_tableIdx = tableIdx;
	_characterParam = characterParam;
	_posOffsetY =
		characterParam != 0 ? TableAccessor::CharacterParam()->balloon_offset_y(characterParam) : Row().offset_y;
	Host().SetLocalPosition({0, _posOffsetY, 0});
	SetTextMessage(GetAutoTalkMessage());
	ChangeState(State::Closed);
}

void AutoTalkBalloon::ChangeParamIdx(Id<AUTOTALKPARAM> idx) {
	// Initialising again closes the balloon and may draw another line, so a check that finds the
	// same row must change nothing.
	if (idx != _tableIdx) Initialize(_attachObj, idx, _characterParam);
}

// The line.

int32_t AutoTalkBalloon::GetAutoTalkMessage() {
	const AUTOTALKPARAM& row = Row();
	int line = 0;
	if (row.auto_talk_type == AUTOTALKTYPE::Random && _state != State::Initialize) return _msgId;
	if (row.auto_talk_type == AUTOTALKTYPE::Random || row.auto_talk_type == AUTOTALKTYPE::AlwaysRandom) {
		// The lines in use stand first and a 0 ends them: for ids 12, 15, 0, 0 the search stops at
		// index 2, which is the end of the range to draw from.
		line = Random::Range(0, int(std::find(row.mes_id.begin(), row.mes_id.end(), 0) - row.mes_id.begin()));
	} else if (row.auto_talk_type == AUTOTALKTYPE::SwitchDistance) {
		line = GetDistanceSq() < Squared(row.switch_distance) ? 1 : 0;
	}
	// More than a query: the offset changes with the line, so that both stay a pair.
	_distOffset = row.offset_dist[line];
	return row.mes_id[line];
}

void AutoTalkBalloon::SetTextMessage(int32_t msgId) {
	_msgId = msgId;
	static std::string line; // static to reuse its memory
	// The balloons share this string; without clearing it, id 0 could show another one's words.
	line.clear();
	if (msgId != 0) Msg::MessageAcquire::GetMessage(msgId, line);
	_text->SetText(line);
	const UIPARAM& sizes = TableAccessor::UIParam()->Item(0);
	const float width = _text->PreferredWidth();
	// The height is measured at the text's own width, before the margin. With a minimum of 60, a
	// text 80 wide gives 90, and one 30 wide gives 60.
	_balloonBG->SetSize({Max(sizes.auto_talk_min_size_x, width + MARGIN),
						 Max(sizes.auto_talk_min_size_y, _text->PreferredHeight(width) + MARGIN)});
}

float AutoTalkBalloon::GetDistanceSq() const {
	const auto player = PlayerManager::Instance()->PlayerObject();
	return player && _attachObj ? (player->Position() - _attachObj->Position()).SqrLength() : 0;
}

// Opening and closing.

void AutoTalkBalloon::Open() {
	// UpdatePosition() calls this each time it finds the player near, so an open balloon must not
	// start its tween again. One that is closing may turn back.
	if (_tableIdx != 0 && _state != State::Opening && _state != State::Opened) ChangeState(State::Opening);
}

void AutoTalkBalloon::Close() {
	if (_state != State::Closed && _state != State::Closing) ChangeState(State::Closing);
}

void AutoTalkBalloon::ChangeState(State state) {
	// The canvas stays on so that the tween can be seen; Follow() sets Closed when it has ended.
	if (state == State::Closing) _BTweenGroup->PlayAndOthersPause(CommonTweenID::OUT);
	if (state == State::Closed) _canvas->SetEnabled(false);
	if (state == State::Opening) {
		_BTweenGroup->PlayAndOthersPause(CommonTweenID::IN);
		SetTextMessage(GetAutoTalkMessage());
		_canvas->SetEnabled(true);
	}
	_state = state;
}

// Its manager rests during a scene, in which an open balloon would hang in the picture at the wrong size.
void AutoTalkBalloon::OnUpdate() {
	if (_state != State::Closed && evet::EventManager::Instance()->IsHideUIEvent()) ChangeState(State::Closed);
}

void AutoTalkBalloon::Follow(const SceneObject& camera) {
	if (_state == State::Closing && !_BTweenGroup->IsPlaying()) ChangeState(State::Closed);
	if (_state == State::Opening && !_BTweenGroup->IsPlaying()) ChangeState(State::Opened);
	UpdatePosition(camera);
	// Hides the object without touching the state. The manager calls Follow() on hidden balloons
	// too, so this also brings them back.
	Host().SetActive(!IsUnderRequestMark());
}

bool AutoTalkBalloon::IsUnderRequestMark() const {
	return std::ranges::any_of(
		UIManager::Instance()->QuestNorticeBalloons,
		[this](const Ref<QuestNorticeBalloon>& mark) { return mark && mark->TargetObj() == _attachObj; });
}

// Its place.

void AutoTalkBalloon::UpdatePosition(const SceneObject& camera) {
	if (_state == State::Initialize || _tableIdx == 0) return;
	const AUTOTALKPARAM& row = Row();
	if (!AutoTalkManager::Instance()->IsActive() || GetDistanceSq() > Squared(row.disp_distance)) return Close();

	// Crossing the switch distance plays the opening again with the other line. Other types are
	// left out: AlwaysRandom could draw a new line at every call.
	if (row.auto_talk_type == AUTOTALKTYPE::SwitchDistance && _msgId != 0 && GetAutoTalkMessage() != _msgId) {
		ChangeState(State::Opening);
	}
	if (_distOffset != 0) PullTowards(camera);
	// Comes after the pull, since it measures from the final place. The scale grows with the
	// distance to keep the size on screen: at a size rate of 1, 5 metres give 0.005 and 10 give
	// 0.01.
	Host().SetLocalScale(Vector3::One *
						 (_baseScale * (camera.Position() - Host().Position()).Length() * row.size_rate));
	Host().SetRotation(camera.Rotation());
	Open();
}

// So that no roof or tree hides it; but it stays the row's padding away from the camera.
void AutoTalkBalloon::PullTowards(const SceneObject& camera) {
	const float padding = Row().dist_padding;
	const float distance = (_attachObj->Position() - camera.Position()).Length();
	// With offset 2 and padding 1: at distance 10 the share is 0.8, about 2 metres before the
	// talker; at 2 it is 0.5, about 1 metre from the camera; at 0.5 it is 1, at the talker. At
	// distance 3 the first two formulas both give a third, so the balloon doesn't jump.
	const float share = distance > _distOffset + padding ? 1 - _distOffset / distance
						: distance > padding             ? padding / distance
														 : 1;
	Host().SetPosition(Lerp(camera.Position(), _attachObj->Position() + Vector3::Up * _posOffsetY, share));
}

} // namespace ui
