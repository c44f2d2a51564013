/*
 * Shows a village's name, icon and happiness, and animates the panel in and out. ChangeArea keeps
 * _areaCulture up to date and opens or closes the panel for it. TempOpen borrows the panel for
 * another village under _lock, and OpenDirect presents a gain, starting from the numbers that
 * SetTempLevelValue stored. A gain runs through UpdateValue_Impl: a copied star flies in along a
 * curve, leaves a trail, and the row of stars rises when it arrives.
 */
#include "game/ui/hud/village/UIIngameCultureInfo.h"

#include "engine/base/Random.h"
#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventManager.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/village/UIIngameCultureStar.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/LocalAreaParam.h"

#include <utility>

namespace {

// Area ids from here on leave the panel as it is: ChangeArea returns before it touches the
// village.
constexpr uint32_t FIRST_ROOM_AREA = 10000;
constexpr int32_t MAX_LEVEL = 5;
constexpr int DIRECT_ORDER = 910;

const quest::QuestInfo& Happiness() { return GameInfo::Instance()->QuestInfo(); }
bool IsEventRunning() { return evet::EventManager::Instance()->EventIsRunning(); }
auto Pause(int32_t milliseconds) { return Seconds(float(milliseconds) / 1000); }
void Put(SceneObject& effect, Vector2 position) { effect.Get<RectTransform>()->SetAnchoredPosition(position); }

// The copy is placed before it is switched on, so it doesn't appear at the original's position
// first. The caller has to destroy its Host.
Ref<BTweenGroup> Launch(BTweenGroup& original, SceneObject& root, Vector2 position) {
	const auto effect = original.Host().Copy(&root);
	Put(*effect, position);
	effect->SetActive(true);
	const auto tweens = effect->Get<BTweenGroup>();
	tweens->Play(CommonTweenID::IN);
	return tweens;
}

}

COMPONENT(UIIngameCultureInfo)
void UIIngameCultureInfo::Publish(Publisher& panel) {
	panel.Required("canvas", &UIIngameCultureInfo::_canvas);
	panel.Required("tweens", &UIIngameCultureInfo::_BTweenGroup);
	panel.Required("canvasGroup", &UIIngameCultureInfo::_canvasGroup);
	panel.Required("name", &UIIngameCultureInfo::_text);
	panel.Required("icon", &UIIngameCultureInfo::_icon);
	panel.Required("stars", &UIIngameCultureInfo::_stars);
	panel.Required("flyingStar", &UIIngameCultureInfo::_effStarBTweenGroup);
	panel.Required("trailPiece", &UIIngameCultureInfo::_effectBTweenGroup);
	panel.Required("starRoot", &UIIngameCultureInfo::_effectStarRoot);
	panel.Required("trailRoot", &UIIngameCultureInfo::_effectTrailRoot);
	panel.Optional("flightMiddle", &UIIngameCultureInfo::_effMidPos);
	panel.Optional("flightEnd", &UIIngameCultureInfo::_effEndPos);
}

void UIIngameCultureInfo::OnCreate() {
	_canvasGroup->SetAlpha(0);
	_canvas->SetOverrideSorting(false);
}

void UIIngameCultureInfo::ChangeArea(uint32_t areaId) {
	if (areaId >= FIRST_ROOM_AREA) return;
	_areaCulture = TableAccessor::LocalAreaParam()->culture(areaId);
	if (_areaCulture > 0)
		Open(_areaCulture);
	else
		Close();
}

void UIIngameCultureInfo::Open(Village culture) {
	if (_lock) return;
	Draw(culture);
	_active = true;
	_BTweenGroup->PlayAndOthersPause(CommonTweenID::IN);
}

void UIIngameCultureInfo::Close() {
	// While TempOpen holds the panel only the flag changes; TempOpen reads it at its end and then
	// doesn't bring the area's village back.
	if (std::exchange(_active, false) && !_lock) _BTweenGroup->PlayAndOthersPause(CommonTweenID::OUT);
}

void UIIngameCultureInfo::SetActive(bool active) { _canvasGroup->SetAlpha(active && _active ? 1 : 0); }

Task<> UIIngameCultureInfo::TempOpen(Village culture) {
	if (culture < 1) co_return;
	co_await Until([] { return !IsEventRunning(); });
	if (Shows(culture)) co_return;
	_lock = true;
	if (_active) co_await Play(CommonTweenID::OUT);

	const bool wasOn = Host().IsActiveSelf();
	Host().SetActive(true);
	Draw(culture);
	co_await Play(CommonTweenID::IN);
	co_await Pause(_pointUpWaitMillisecond);

	// ChangeArea goes on storing the village while the panel is locked. If the player has
	// meanwhile come from one village to the one shown here, the panel simply stays open.
	const bool stays = Shows(culture);
	if (!stays) co_await Play(CommonTweenID::OUT);
	// The lock has to go before Open is called, which returns at once while it is set.
	_lock = false;
	if (!stays && _active) Open(_areaCulture);
	if (IsEventRunning()) Host().SetActive(wasOn);
}

void UIIngameCultureInfo::SetTempLevelValue(Village culture) {
	_tempLevel = Happiness().GetHappinessLevel(culture);
	_tempValue = Happiness().GetHappinessValue(culture);
}

Task<> UIIngameCultureInfo::OpenDirect(Village culture, Vector2 posScreen) {
	const bool wasOn = Host().IsActiveSelf();
	Host().SetActive(true);
	// Starts from the remembered numbers, so that the gain can be seen. With 180 remembered and
	// 220 now, the second star goes from 80 to 120 points and the third from -20 to 20.
	Draw(culture, _tempValue, _tempLevel);
	_canvas->SetOverrideSorting(true);
	_canvas->SetSortingOrder(DIRECT_ORDER);
	co_await Play(CommonTweenID::IN);
	co_await Pause(_beforeDirectMillisecond);

	if (const float value = Happiness().GetHappinessValue(culture); _tempValue < value) {
		// Forced, since the village presented need not be the one that the player is in. The level
		// follows once the points have arrived, so that a star fills before it is confirmed.
		co_await UpdateValue_Impl(culture, value, posScreen, true);
		UpdateLevel(culture, Happiness().GetHappinessLevel(culture), true);
	}

	co_await Pause(_afterDirectMillisecond);
	co_await Play(CommonTweenID::OUT);
	_canvas->SetOverrideSorting(false);
	if (_active) Open(_areaCulture);
	if (IsEventRunning()) Host().SetActive(wasOn);
}

void UIIngameCultureInfo::UpdateValue(Village culture, float value, Vector2 startPos, bool isForce) {
	UpdateValue_Impl(culture, value, startPos, isForce).Forget();
}

void UIIngameCultureInfo::UpdateCultureValue(Village culture, float value) {
	if (culture == _areaCulture) RaiseStars(value);
}

void UIIngameCultureInfo::UpdateLevel(Village culture, int32_t level, bool isForce) {
	if (!isForce && culture != _areaCulture) return;
	for (int32_t i = 0; const auto& star : _stars) star->UpdateCultureLevel(i++ < level);
}

void UIIngameCultureInfo::Draw(Village culture) {
	Draw(culture, Happiness().GetHappinessValue(culture), Happiness().GetHappinessLevel(culture));
}

// Each star gets the value less a hundred for every star before it: 250 gives 250, 150, 50, -50
// and so on, and the star limits its own fill. As many stars as the level says count as confirmed.
void UIIngameCultureInfo::Draw(Village culture, float value, int32_t level) {
	const HAPPINESSPARAM& village = TableAccessor::HappinessParam()->Item(culture);
	_text->SetText(UIUtil::Message(village.village_name));
	_icon->SetSprite(UIManager::Instance()->GetSprite(village.village_icon));
	for (int32_t i = 0; i < std::ssize(_stars); i++) {
		_stars[i]->SetCulture(int32_t(value) - i * UIIngameCultureStar::POINTS, i < level);
		// Comes after SetCulture, which switches the effects off or plays another animation.
		if (level >= MAX_LEVEL) _stars[i]->CultureLevelMax();
	}
}

void UIIngameCultureInfo::RaiseStars(float value) {
	for (int32_t i = 0; const auto& star : _stars)
		star->UpdateCultureValue(int32_t(value) - i++ * UIIngameCultureStar::POINTS);
}

Task<> UIIngameCultureInfo::Play(std::string_view animation) {
	_BTweenGroup->PlayAndOthersPause(animation);
	co_await Until([&] { return !_BTweenGroup->IsPlaying(); });
}

Task<> UIIngameCultureInfo::UpdateValue_Impl(Village culture, float value, Vector2 startPos, bool isForce) {
	if (!isForce && culture != _areaCulture) co_return;
	const auto star = Launch(*_effStarBTweenGroup, *_effectStarRoot, startPos);
	co_await Until([&] { return !star->IsPlaying(); });
	star->Play("move");
	// Fly fills this list by reference. It is kept here because the pieces can outlast the flight;
	// each is destroyed when its own animation has ended.
	std::vector<Ref<BTweenGroup>> trail;
	co_await Fly(star, startPos, trail);
	if (!star) co_return; // it went with the screen
	star->Host().Destroy();

	RaiseStars(value);
	for (const auto& piece : trail) {
		co_await Until([&] { return !piece->IsPlaying(); });
		piece->Host().Destroy();
	}
}

Task<> UIIngameCultureInfo::Fly(Ref<BTweenGroup> star, Vector2 startPos, std::vector<Ref<BTweenGroup>>& trail) {
	for (float time = 0; star && time <= _effTime; time += Time::Delta()) {
		const float share = time / _effTime;
		// The nested blends make a quadratic curve from startPos to _effEndPos that is pulled
		// towards _effMidPos; at a share of 0.5 the three points weigh 1/4, 1/2 and 1/4.
		const Vector2 position = Lerp(Lerp(startPos, _effMidPos, share), Lerp(_effMidPos, _effEndPos, share), share);
		Put(star->Host(), position);
		// The number of pieces serves as the timer. With a spacing of 0.2 and a flight of 1
		// second, pieces are due just after 0, 0.2, 0.4, 0.6 and 0.8 seconds, at most one in a
		// frame.
		if (time > _effStartTime * float(trail.size())) {
			trail.push_back(Launch(*_effectBTweenGroup, *_effectTrailRoot, position));
			trail.back()->Host().SetLocalScale(Vector3::One * Random::Range(_trailScaleMin, _trailScaleMax));
		}
		co_await NextFrame();
	}
}
