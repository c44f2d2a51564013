/*
 * Draws the strength left to a fishing line as one of several bars, picked by the level of the
 * rod. Initialize measures the bars and has to run before Show, which picks the bar, fills it and
 * places the gauge. GetDamage then lowers the shared _currentHP, sets the fill and starts the
 * flashing. Hide and ReShow interrupt the display but keep the level and the strength.
 */
#include "game/fishing/UIRodGauge.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "game/core/util/ScriptUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/hud/ScreenPlacement.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/ToolParam.h"

namespace ui {

namespace {

// In shares of the screen: from the player to the gauge, and the margin that it keeps free.
constexpr Vector2 PLAYER_OFFSET{0.1f, 0};
constexpr float OUTLINE_RATE = 0.1f;

constexpr float DANGER_RATE = 0.3f; // share below which the bar flashes
constexpr std::string_view TweenGroupName[] = {"HPbar_danger_01", "HPbar_danger_02", "HPbar_danger_03",
											   "HPbar_danger_04", "HPbar_danger_05"};

void SetHeight(Image& image, float height) {
	RectTransform& rect = RectTransform::Of(image.Host());
	rect.SetSizeDelta({rect.Width(), height});
}

}

COMPONENT(UIRodGauge)

void UIRodGauge::Publish(Publisher& gauge) {
	gauge.Required("plate", &UIRodGauge::_bg);
	gauge.Required("frame", &UIRodGauge::_frame);
	gauge.Required("bars", &UIRodGauge::_images);
}

void UIRodGauge::Initialize() {
	_heights.clear();
	for (const Ref<Image>& bar : _images) _heights.push_back(RectTransform::Of(bar->Host()).Height());
	_BTweenGroup = Host().Get<BTweenGroup>();
	_defaultColor = _images.at(0)->GetColor();
}

void UIRodGauge::Show(Id<TOOLPARAM> rodToolId, Vector3 playerPos, bool showRight) {
	// Levels count from 1, the bars and tween names from 0: a rod of level 3 uses index 2.
	_level = TableAccessor::ToolParam()->Item(rodToolId).level - 1;
	_maxHP = _currentHP = _heights.at(_level);
	SetHeight(*_frame, _maxHP + 2);
	SetHeight(*_bg, _maxHP + 8);
	_images[_level]->Host().SetActive(true);
	Host().SetActive(true);
	// The flashing of an earlier fight stops before the colour is put back, or it could tint the
	// bar again.
	_BTweenGroup->Pause();
	_images[_level]->SetColor(_defaultColor);
	// Takes nothing away, but sets the fill to the full bar.
	GetDamage(0);
	SetPosition(playerPos, showRight);
}

bool UIRodGauge::GetDamage(float damage) {
	// With bars of 100 and 150 units, a damage of 0.3 takes 30 from either: 0.7 of the first is
	// left, but 0.8 of the second.
	_currentHP = Max(_currentHP - _heights[0] * damage, 0.0f);
	_images[_level]->SetFillAmount(Remaining());
	if (_currentHP <= 0) return true;
	if (Remaining() < DANGER_RATE && !_BTweenGroup->IsPlaying()) {
		_BTweenGroup->ResetBeginning(TweenGroupName[_level]);
		_BTweenGroup->Play(TweenGroupName[_level]);
	}
	return false;
}

void UIRodGauge::SetPosition(Vector3 playerPos, bool showRight) {
	ScreenPlacement::PlaceOver(Host(), playerPos, showRight ? PLAYER_OFFSET : -PLAYER_OFFSET);
	const Vector2 screen = Canvas::ScreenSize();
	// Half the frame is added to the margin, so that its edge stays clear too. On a screen 1920
	// wide, a frame of 40 keeps x between 192 + 20 = 212 and 1708.
	const Vector2 least =
		screen * OUTLINE_RATE + util::ScriptUtil::GetScreenSize(RectTransform::Of(_frame->Host())) / 2;
	const Vector3 place = Host().Position();
	Host().SetPosition({Clamp(place.x, least.x, screen.x - least.x), Clamp(place.y, least.y, screen.y - least.y), 0});
}

void UIRodGauge::Hide() {
	if (!Host().IsActiveSelf()) return;
	_BTweenGroup->Pause();
	_images[_level]->Host().SetActive(false);
	Host().SetActive(false);
}

void UIRodGauge::ReShow() {
	_images[_level]->Host().SetActive(true);
	Host().SetActive(true);
	if (Remaining() < DANGER_RATE) _BTweenGroup->Resume(TweenGroupName[_level]);
}

}
