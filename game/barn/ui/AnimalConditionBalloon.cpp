/*
 * Shows one icon in a balloon over an animal while the animal has that thing to give or that need,
 * and the player is near. Step drives it: with the window closed it looks for a reason to open,
 * and with the window up it checks that the same reason still holds and otherwise closes it. The
 * reason is picked once, at opening, so a more urgent one has to wait until the balloon has
 * closed. Initialize comes first, because Step does nothing without an animal.
 */
#include "game/barn/ui/AnimalConditionBalloon.h"

#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/physics/Collider.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/barn/AnimalData.h"
#include "game/barn/ui/UIAnimalInfo.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/event/EventController.h"
#include "game/event/EventTouchObject.h"
#include "game/player/PlayerManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/hud/ScreenPlacement.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/AnimalProduct.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/UIAssetPath.h"

namespace {

using Type = AnimalConditionBalloon::Type;

// The most urgent first.
constexpr std::pair<Type, UIASSETPATH::Defs> ICONS[] = {
	{Type::Item, UIASSETPATH::ui_common_icon_popup_item_001_00},
	{Type::Milk, UIASSETPATH::ui_common_icon_popup_milk_001_00},
	{Type::Wool, UIASSETPATH::ui_common_icon_popup_wool_001_00},
	{Type::Hangry, UIASSETPATH::ui_common_icon_popup_animalfood_001_00},
};

}

COMPONENT(AnimalConditionBalloon)
void AnimalConditionBalloon::Publish(Publisher& fields) {
	fields.Required("tweens", &AnimalConditionBalloon::_BTweenGroup);
	fields.Required("canvasGroup", &AnimalConditionBalloon::_canvasGroup);
	fields.Required("icon", &AnimalConditionBalloon::_icon);
	fields.Required("base", &AnimalConditionBalloon::_base);
}

void AnimalConditionBalloon::Initialize(Ref<chara::NpcCharacter> animal, std::shared_ptr<const chara::AnimalData> data,
										Ref<UIAnimalInfo> info) {
	_animal = animal;
	_animalData = std::move(data);
	_info = info;
	_window.Initialize(Host(), _BTweenGroup);
	const Ref<evet::UIEventTouchObject> touch = _base->Host().Add<evet::UIEventTouchObject>();
	touch->SetEventOwner(animal->Host().Get<evet::EventController>());
	touch->SetOwnCollider(animal->Host().Get<Collider>());
}

void AnimalConditionBalloon::SetIsActive(bool isActive) {
	_isActive = isActive;
	if (isActive)
		Step();
	else
		Hide();
}

// Leaves _isActive alone, so after a bare Hide the next Step may open the balloon again; only
// SetIsActive(false) keeps it shut.
void AnimalConditionBalloon::Hide() {
	_window.Reset();
	Host().SetActive(false);
}

void AnimalConditionBalloon::Step() {
	// IsPlayerInRange uses the player object untested, so this check has to come before it.
	if (!_isActive || !_animal || !PlayerManager::Instance()->PlayerObject()) return;
	if (UIManager::Instance()->UIPauseUtil()->IsPause()) return;
	if (_window.IsClosed()) {
		OpenIfNeeded();
	} else if (_window.Update()) {
		if (Holds(_type) && IsPlayerInRange())
			FadeBehindPanel();
		else
			_window.Out();
	}
	// Told after the window was updated, so the panel moves in the same step in which the balloon
	// opens or closes.
	_info->MakeRoomForBalloon(!_window.IsClosed());
	if (_window.IsClosed()) return;
	ScreenPlacement::PlaceOverInView(Host(),
									 _animal->Host().Position() + Vector3::Up * _animal->Param().balloon_offset_y);
}

// Milk and wool are known by the product's id lying between two ids, both included, so the ids
// from Cow_03 to Cow_05 must stay together in the table. The last branch takes whatever type is
// left as hunger.
bool AnimalConditionBalloon::Holds(Type type) const {
	const auto gives = [&](ANIMALPRODUCT::Defs first, ANIMALPRODUCT::Defs last) {
		return _animalData->CanHarvest() && _animalData->Param().product >= first &&
			   _animalData->Param().product <= last;
	};
	return type == Type::Item   ? _animalData->GetPickItem() > 0
		   : type == Type::Milk ? gives(ANIMALPRODUCT::Cow_03, ANIMALPRODUCT::Cow_05)
		   : type == Type::Wool ? gives(ANIMALPRODUCT::Sheep_03, ANIMALPRODUCT::Sheep_04)
								: _animalData->Hungry();
}

bool AnimalConditionBalloon::IsPlayerInRange() const {
	return Distance(PlayerManager::Instance()->PlayerObject()->Position(), _animal->Host().Position()) <
		   _enableDistance;
}

void AnimalConditionBalloon::OpenIfNeeded() {
	if (!IsPlayerInRange()) return;
	// The first condition that holds wins: a hungry animal with an item to pick shows the item. If
	// none holds, the window stays closed.
	for (const auto& [type, icon] : ICONS) {
		if (!Holds(type)) continue;
		// Has to live until In has been called; as a local it is destroyed only after the return
		// expression has run.
		const auto opening = _window.Begin();
		_type = type;
		_icon->SetSprite(UIManager::Instance()->GetSprite(icon));
		return _window.In();
	}
}

void AnimalConditionBalloon::FadeBehindPanel() {
	// With the default 0.2 seconds, a frame of 0.02 seconds moves _front by 0.1, so the first
	// frame behind the panel takes the alpha from 1 to 0.95, and it ends at 0.5.
	_front = MoveTowards(_front, _info->Host().IsActiveSelf() ? 0 : 1, Time::Delta() / _alphaTime);
	_canvasGroup->SetAlpha(Lerp(_backAlpha, 1, _front));
}
