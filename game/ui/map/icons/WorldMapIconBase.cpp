/*
 * Keeps the state that map icons share and turns it into what is drawn, where, and what takes a
 * tap. Visibility has several independent sources: the caller's wish, the unlock flag in the data,
 * the zoom level and the class's own CanShow. Changes to them end in RefreshLook, which does the
 * work on the large map, while OnMiniMapAction does it on the small one. Icons that can be chosen
 * add a target state and share one name label. The pin and the label are single objects that pass
 * from icon to icon, so each remembers who has it and ignores a release by anyone else.
 */
#include "game/ui/map/icons/WorldMapIconBase.h"

#include "engine/base/Failure.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/map/MapMotion.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/widget/OperateGuideUI.h"

using namespace worldmap;

// Every icon

void WorldMapIconBase::Init(std::shared_ptr<WorldMapIconData> data, float currentScale) {
	_data = std::move(data);
	_data->OnPositionUpdate.Subscribe({this, &WorldMapIconBase::OnAbsPositionUpdate});
	_canvasGroup = Host().GetOrAdd<CanvasGroup>();
	_currentScale = currentScale;
	// The type and the scale have to be known before the flag is set, since that refreshes the
	// look and uses both.
	ApplyIconType(_data->IconType);
	SetFlagActive(CheckActiveFlag());
}

std::string WorldMapIconBase::GetBreif() const { return UIUtil::Message(_data->BriefMsgId); }

void WorldMapIconBase::ApplyIconType(ICONTYPE::Defs iconType) {
	const ICONTYPE& row = TableAccessor::IconType()->Item(iconType);
	// Only a column value of 1 adds its level. With 0, 1, 1 the mask holds Region and Detail, and
	// ShowsAt refuses World because its bit is missing.
	const auto bit = [](uint32_t column, MapScaleLevel level) { return column == 1 ? int32_t(level) : 0; };
	_showScaleLevel = bit(row.ShowScale1, MapScaleLevel::World) | bit(row.ShowScale2, MapScaleLevel::Region) |
					  bit(row.ShowScale3, MapScaleLevel::Detail);
	_canPinned = row.CanPined == 1;
	_isPriorityDisplaty = row.MinimapPriority == 1;
}

void WorldMapIconBase::SetActive(bool active) {
	_isWanted = active;
	RefreshLook();
}

void WorldMapIconBase::SetFlagActive(bool active) {
	// The flag lives in the shared data, so whoever else holds the data sees the change.
	_data->ActiveFlag = active;
	RefreshLook();
}

bool WorldMapIconBase::AreFlagsSet() const {
	const GameInfo& game = *GameInfo::Instance();
	// An id of 0 asks for nothing, so an icon with neither flag is unlocked from the start.
	return (!_data->EFlag || game.GetEventFlag(_data->EFlag)) &&
		   (!_data->GFlag || game.IsEnableGroupFlag(_data->GFlag));
}

bool WorldMapIconBase::AreFlagsSet(int32_t GFlagNum) const {
	const GameInfo& game = *GameInfo::Instance();
	return (!_data->EFlag || game.GetEventFlag(_data->EFlag)) &&
		   (!_data->GFlag || game.IsEnableGroupFlag(_data->GFlag, GFlagNum));
}

// The small map looks after its icons in every frame.
void WorldMapIconBase::RefreshLook() {
	if (_isMinimapMode) return;
	// A fading icon stays switched on even if it no longer belongs to this zoom, or it would
	// vanish before the fade ends.
	Host().SetActive(_isFading || IsShown());
	Place(Host(), ScaledPosition());
}

void WorldMapIconBase::OnAbsPositionUpdate() { RefreshLook(); }

void WorldMapIconBase::SetNextScaleRatio(float scaleRatio) {
	// The ratio is that of the new scale to the old, so each zoom has to reach an icon exactly
	// once. Ratios of 2 and then 0.5 lead back to the first scale.
	_currentScale *= scaleRatio;
	RefreshLook();
}

void WorldMapIconBase::OnChangeScaleLevel(MapScaleLevel level) {
	_currentScaleLevel = level;
	RefreshLook();
}

Task<> WorldMapIconBase::OnChangeScaleLevel(MapScaleLevel level, float time, Easing easing, float from, float to) {
	const bool wasShown = IsShown();
	OnChangeScaleLevel(level);
	// The level has already changed here. An icon on its way out therefore no longer takes taps,
	// and one that looks the same at both levels needs no fade.
	if (IsShown() == wasShown) co_return;

	const auto look = [this](float alpha, float size) {
		_canvasGroup->SetAlpha(alpha);
		Resize(Host(), size);
		RefreshLook();
	};
	_isFading = true;
	// The size follows the map. When it goes from scale 1 to 2, an icon that comes grows from 0.5
	// to 1, and one that leaves grows from 1 to 2. Both scales serve as divisors and must not be
	// 0.
	const float firstSize = wasShown ? 1 : from / to, lastSize = wasShown ? to / from : 1;
	// Progress runs evenly because opacity and size each apply a curve of their own to it.
	co_await Animate(time, Easing::Linear, [&](float progress) {
		const float alpha =
			wasShown ? 1 - CurveOf(Easing::EaseOutExpo, progress) : CurveOf(Easing::EaseInExpo, progress);
		look(alpha, LerpUnclamped(firstSize, lastSize, CurveOf(easing, progress)));
	});
	// Cleared before the last look, so that its refresh switches off an icon that has left. Size
	// and opacity go back to 1 for its next appearance.
	_isFading = false;
	look(1, 1);
}

void WorldMapIconBase::OnMiniMapSettings(bool isMiniMap) {
	_isMinimapMode = isMiniMap;
	// Gives up the label and the larger size. The refresh after it only has an effect on the way
	// back to the large map.
	OnTarget(false);
	RefreshLook();
}

void WorldMapIconBase::OnMiniMapAction(Vector2 playerPosition) {
	const Vector2 away = ScaledPosition() - playerPosition;
	// Comparing squares saves the root; an icon at exactly 150 is still in view.
	const bool isInView = _isPriorityDisplaty || away.SqrLength() <= VIEW_CUT_RADIUS * VIEW_CUT_RADIUS;
	const bool shows = isInView && IsShown();
	if (shows != Host().IsActiveSelf()) Host().SetActive(shows);
	// A priority icon 300 away is drawn 120 from the player in the same direction, while an
	// ordinary one at that distance is hidden.
	if (shows) Place(Host(), playerPosition + (_isPriorityDisplaty ? ClampLength(away, PRIORITY_VIEW_RADIUS) : away));
}

// An icon moves with the map, so a drag that began on it also ends on it.
void WorldMapIconBase::OnRelease(InputTouch& touch, bool isMostFrontLayer) {
	WorldMapManager& map = *WorldMapManager::Instance();
	// IsActive is asked and not IsShown, so icons that are drawn but cannot be chosen ignore the
	// tap.
	if (!IsActive() || !Accept(isMostFrontLayer) || !map.IsTouchATap()) return;
	map.OnTapMapIcon(*this);
	OnSubmit(true);
}

// Icons that can be chosen

void WorldMapInteractiveIcon::Publish(Publisher& icon) {
	icon.Required("look", &WorldMapInteractiveIcon::_look);
	icon.Optional("image", &WorldMapInteractiveIcon::_iconImage);
}

void WorldMapInteractiveIcon::Init(std::shared_ptr<WorldMapIconData> data, float currentScale) {
	WorldMapIconBase::Init(std::move(data), currentScale);
	SetSprite(Data().Sprite);
}

void WorldMapInteractiveIcon::SetSprite(int32_t sprite) {
	// Sprite 0 keeps the picture of the template, and a template without an image can be used as
	// long as no sprite is set.
	if (sprite != 0) _iconImage->SetSprite(UIManager::Instance()->GetSprite(sprite));
}

void WorldMapInteractiveIcon::OnTarget(bool targeted) {
	// Stores the new state and stops if it was already so, which keeps repeated calls from
	// touching the label.
	if (std::exchange(_targeted, targeted) == targeted) return;
	SetIconImageScale(_imageScale);
	WorldMapIconNameText& label = WorldMapManager::Instance()->Icon_name_Text();
	if (targeted)
		label.SetTextAndParentFromIcon(*this);
	else
		label.SetUnView(*this);
}

void WorldMapInteractiveIcon::SetIconImageScale(float scale) {
	constexpr float TARGET_SCALE = 1.1f;
	// The scale is kept without the enlargement, so that it does not build up: scale 2 is drawn at
	// 2.2 while targeted and at 2 again afterwards.
	_imageScale = scale;
	Resize(*_look, _targeted ? scale * TARGET_SCALE : scale);
}

// Icons with a pin

void WorldmapCanPinnedIcon::Publish(Publisher& icon) {
	WorldMapInteractiveIcon::Publish(icon);
	icon.Optional("pinned", &WorldmapCanPinnedIcon::_isPinned);
}

void WorldmapCanPinnedIcon::Init(std::shared_ptr<WorldMapIconData> data, float currentScale) {
	WorldMapInteractiveIcon::Init(std::move(data), currentScale);
	// The pin is handed over under this icon's ID, and if several templates are pinned, the last
	// to start has it.
	if (_isPinned) WorldMapManager::Instance()->t_CommonPin().SetParent(Host(), ID());
}

COMPONENT(WorldMapCommonPart)

void WorldMapCommonPart::SetParent(SceneObject& newParent, int32_t id) {
	// Remembered only the first time; later the parent may be an icon, which is not where the pin
	// belongs.
	if (!_home) _home = Host().Parent();
	_currentUID = id;
	Host().SetParent(&newParent, false);
}

void WorldMapCommonPart::InitParent(int32_t id) {
	if (id != _currentUID) return;
	_currentUID = 0;
	Host().SetParent(_home, false);
}

// Their name

COMPONENT(WorldMapIconNameText)
void WorldMapIconNameText::Publish(Publisher& label) { label.Required("text", &WorldMapIconNameText::_brief_1); }

void WorldMapIconNameText::SetTextAndParentFromIcon(WorldMapIconBase& icon) {
	_icon = &icon;
	_brief_1->SetText(icon.GetBreif());
	FollowIcon();
}

void WorldMapIconNameText::SetUnView(const WorldMapIconBase& icon) {
	// When another icon became the target first, the late release of the old one must not clear
	// the new name.
	if (_icon.Get() != &icon) return;
	_icon = nullptr;
	FollowIcon();
}

void WorldMapIconNameText::FollowIcon() {
	// An icon without a name gets no label. The position is copied and not linked, so this has to
	// be called again when the icon moves or changes.
	Host().SetActive(_icon && _icon->IsActive() && !_brief_1->GetText().empty());
	if (_icon) Place(Host(), _icon->ScaledPosition());
}

// Their prompt

COMPONENT(WorldMapOperateGuide)
void WorldMapOperateGuide::Publish(Publisher& guide) {
	guide.Required("image", &WorldMapOperateGuide::_iconImage);
	guide.Required("text", &WorldMapOperateGuide::_brief_1);
}

void WorldMapOperateGuide::Init() {
	const int32_t button = OperateGuideUI::GetOperateButtonAssetPath(OPERATEGUIDEBUTTONPARAM::A, 0);
	// Without a picture for the button the image is hidden, and the text can still be shown.
	_iconImage->Host().SetActive(button != 0);
	if (button != 0) _iconImage->SetSprite(UIManager::Instance()->GetSprite(button));
	SetUnView();
}

void WorldMapOperateGuide::SetUnView() { Host().SetActive(false); }

void WorldMapOperateGuide::SetTextAndParentFromIcon(const std::string& msg, const SceneObject& parent) {
	_brief_1->SetText(msg);
	// Takes the position once and does not become a child, so the prompt stays put if the icon
	// moves later.
	Host().SetPosition(parent.Position());
	Host().SetActive(true);
}
