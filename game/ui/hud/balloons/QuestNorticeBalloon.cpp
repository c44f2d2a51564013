/*
 * Shows a mark over its target with two records: _new is what is wanted, and _current is what the
 * window shows. SetNewTarget fills _new and closes the window if the target or offset differs.
 * OnLateUpdate drops stale marks, and copies _new to _current only when the window is closed, so a
 * closing balloon stays at its old place. It then turns and scales the balloon for the camera.
 */
#include "game/ui/hud/balloons/QuestNorticeBalloon.h"

#include "engine/picture/Camera.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventManager.h"
#include "game/items/quest/QuestGoods.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestType.h"

COMPONENT(QuestNorticeBalloon)
void QuestNorticeBalloon::Publish(Publisher& balloon) {
	balloon.Required("tweens", &QuestNorticeBalloon::_BTweenGroup);
	balloon.Optional("distance", &QuestNorticeBalloon::_dispDistance);
	balloon.Optional("baseScale", &QuestNorticeBalloon::_baseScale);
}

void QuestNorticeBalloon::OnCreate() {
	_window.Initialize(_BTweenGroup->Host(), _BTweenGroup);
	_window.Closed = [this] { _current = {}; };
	_window.Reset();
}

bool QuestNorticeBalloon::Mark::IsStale() const {
	const quest::QuestInfo& requests = GameInfo::Instance()->QuestInfo();
	return !requests.IsTodoQuestId(request) || requests.GetQuestStep(request) != step ||
		   (line != NEXT_STEP && !requests.GetQuestData(request).TodoViewState.at(std::size_t(line)));
}

Ref<QuestNorticeBalloon> QuestNorticeBalloon::For(Id<QUESTPARAM> request, int line) {
	const Ref<UIManager> screens = UIManager::Instance();
	if (!screens) return nullptr;
	const int32_t kind = TableAccessor::QuestParam()->quest_type(request);
	// The main request's balloons come first, then a block of ENTRIES for each further kind: kind
	// 1 starts at REQUEST_ITEM_TYPE_MAX, kind 2 at ENTRIES more. NEXT_STEP is -1 and becomes 0, so
	// it shares the balloon of the first line.
	const int32_t first =
		kind == QUESTTYPE::Main ? 0 : quest::QuestInfo::REQUEST_ITEM_TYPE_MAX + (kind - 1) * quest::ENTRIES;
	return screens->QuestNorticeBalloons.at(std::size_t(first + Max(line, 0)));
}

void QuestNorticeBalloon::SetNewTarget(Ref<SceneObject> target, Vector3 offset, Id<QUESTPARAM> request, int line) {
	_new = {target,  offset, !target && offset != Vector3::Zero,
			request, line,   GameInfo::Instance()->QuestInfo().GetQuestStep(request)};
	_forceHide = false;
	if (_current.target != target || _current.offset != offset) _window.Out();
}

void QuestNorticeBalloon::SetForceHide(bool isHide) {
	// Until a call with false or a new target lifts the flag, ShouldShow keeps the balloon away.
	if (isHide) _window.Out();
	_forceHide = isHide;
}

void QuestNorticeBalloon::OnLateUpdate() {
	if (_new.IsThere() && _new.IsStale()) _new = {};
	// A window that is still closing passes this test even without a new mark, so its animation
	// can finish.
	if (_window.IsClosed() && !_new.IsThere()) return;
	if (UIManager::Instance()->UIPauseUtil()->IsPause()) return;
	if (!ShouldShow()) {
		_window.Out();
	} else if (_window.IsClosed()) {
		_current = _new;
		_window.In();
	}
	UpdateTransform();
	_window.Update();
}

bool QuestNorticeBalloon::ShouldShow() const {
	return _new.IsThere() && !_forceHide && !evet::EventManager::Instance()->EventIsRunning() &&
		   GetDistanceSq() <= _dispDistance * _dispDistance;
}

float QuestNorticeBalloon::GetDistanceSq() const {
	const auto player = PlayerManager::Instance()->Player();
	// Without a player the distance counts as 0, so it doesn't hide the balloon.
	return player ? (player->Host().Position() - (_new.target ? _new.target->Position() : _new.offset)).SqrLength() : 0;
}

void QuestNorticeBalloon::UpdateTransform() {
	const auto camera = CameraManager::Instance()->MainCamera();
	if (!camera || !_current.IsThere()) return;
	const Vector3 position = _current.target ? _current.target->Position() + _current.offset : _current.offset;
	Host().SetPose(position, camera->Host().Rotation());
	// Scale grows with distance to cancel the perspective: with the default base, 10 metres give
	// 0.01 and 20 give 0.02.
	Host().SetLocalScale(Vector3::One * ((position - camera->Host().Position()).Length() * _baseScale));
}
