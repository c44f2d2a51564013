/*
 * Uncovers parts of the map once their group flag is set. SetUp records whether an area is already
 * open, so a flag that is set after it makes the cover due for its animation. The control does
 * this for the covers below it and for the effects under an optional root. Call
 * GetNeedShowAnimation before PlayOpenAnimation, since playing marks the due covers as open and
 * they no longer count afterwards.
 */
#include "game/ui/map/menus/WorldMapCover.h"

#include "engine/canvas/Canvas.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/GroupFlagKeys.h"
#include "masterdata/MapSettings.h"

COMPONENT(WorldMapCoverBase)
void WorldMapCoverBase::Publish(Publisher& piece) { piece.Required("flag", &WorldMapCoverBase::_flag); }

bool WorldMapCoverBase::IsUnlocked() const { return GameInfo::Instance()->IsEnableGroupFlag(_flag, 1); }

void WorldMapCoverBase::SetUp() {
	_isOff = IsUnlocked();
	Host().Get<CanvasGroup>()->SetAlpha(_isOff ? 0 : 1);
	// Effects stay hidden even while the area is covered; WorldMapCover overrides this for the
	// cover itself.
	Host().SetActive(false);
}

Task<> WorldMapCoverBase::PlayOnOff() {
	constexpr std::string_view TWEEN_GROUP = "CoverOut";
	// Tested before _isOff is set, because the test reads it; a second call therefore ends here.
	if (!GetNeedShowAnimation()) co_return;
	_isOff = true;
	Host().SetActive(true);
	const auto tweens = Host().Get<BTweenGroup>();
	tweens->Play(TWEEN_GROUP);
	co_await Until([&] { return !tweens->IsPlaying(); });
	Host().SetActive(false);
}

COMPONENT(WorldMapCover)

void WorldMapCover::SetUp() {
	WorldMapCoverBase::SetUp();
	Host().SetActive(!_isOff);
}

COMPONENT(WorldMapCoverControl)
void WorldMapCoverControl::Publish(Publisher& control) {
	control.Optional("effects", &WorldMapCoverControl::_effectRoot);
}

void WorldMapCoverControl::Init() {
	_coverElements = Host().GetAllBelow<WorldMapCover>();
	if (_effectRoot) _coverEffects = _effectRoot->GetAllBelow<WorldMapCoverBase>();
}

void WorldMapCoverControl::ApplyFlags() {
	for (const auto& cover : _coverElements) cover->SetUp();
	for (const auto& effect : _coverEffects) effect->SetUp();
}

bool WorldMapCoverControl::GetNeedShowAnimation() {
	bool isDue = false;
	for (const auto& cover : _coverElements) {
		if (!cover->GetNeedShowAnimation()) continue;
		_focusPosition = cover->Host().LocalPosition();
		isDue = true;
	}
	return isDue;
}

Task<> WorldMapCoverControl::PlayOpenAnimation() {
	constexpr float PAUSE = 0.5f; // seconds before and after
	if (_effectRoot) _effectRoot->SetPosition(Host().Position());
	co_await UnscaledSeconds(PAUSE);
	std::vector<Task<>> openings;
	for (const auto& cover : _coverElements) openings.push_back(cover->PlayOnOff());
	for (const auto& effect : _coverEffects) openings.push_back(effect->PlayOnOff());
	SoundManager::Instance()->PlaySe(TableAccessor::MapSettings()->Item(0).map_cover_open_se);
	// Covers that are not due end at once, so the wait lasts as long as the slowest opening.
	co_await All(std::move(openings));
	co_await UnscaledSeconds(PAUSE);
}
