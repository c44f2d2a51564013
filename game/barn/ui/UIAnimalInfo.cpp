/*
 * Keeps a panel with name, hearts and health face over an animal, while the player is within the
 * distance of the animal's event pattern or for a few seconds after Notify. Step settles whether
 * it shows and calls Refresh only if it does. Refresh compares the data with what was last shown,
 * so text and sprites are set only on a difference.
 */
#include "game/barn/ui/UIAnimalInfo.h"

#include "engine/base/Time.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/barn/AnimalData.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/ScreenPlacement.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/EventPattern.h"
#include "masterdata/UIAssetPath.h"

COMPONENT(UIAnimalInfo)
void UIAnimalInfo::Publish(Publisher& fields) {
	fields.Required("name", &UIAnimalInfo::_name);
	fields.Required("health", &UIAnimalInfo::_health);
	fields.Required("hearts", &UIAnimalInfo::_favoriteIcons);
	fields.Required("tweens", &UIAnimalInfo::_tweens);
	fields.Required("low", &UIAnimalInfo::_low);
	fields.Required("high", &UIAnimalInfo::_high);
}

void UIAnimalInfo::FillHearts(const std::vector<Ref<Image>>& hearts, int32_t love) {
	// Each heart takes love / 10 less its own index, clamped to 0 and 1: a love of 25 fills two
	// hearts, half of the third and none of the rest.
	for (std::size_t i = 0; i < hearts.size(); i++) hearts[i]->SetFillAmount(Clamp01(float(love) / 10 - float(i)));
}

// The tests go upwards and each bound belongs to the better face: 29 gets _03, 30 gets _02, 50
// gets _01 and 76 gets _00.
void UIAnimalInfo::ShowHealth(Image& icon, int32_t health) {
	icon.SetSprite(UIManager::Instance()->GetSprite(health < 30   ? UIASSETPATH::icon_animalstatus_001_03
													: health < 50 ? UIASSETPATH::icon_animalstatus_001_02
													: health < 76 ? UIASSETPATH::icon_animalstatus_001_01
																  : UIASSETPATH::icon_animalstatus_001_00));
}

void UIAnimalInfo::Initialize(Ref<chara::NpcCharacter> animal, std::shared_ptr<const chara::IAnimalData> data,
							  bool activeHealth) {
	_animal = animal;
	_animalData = std::move(data);
	_health->Host().SetActive(activeHealth);
	// Taking the present love as already shown keeps the first Refresh from playing the tween.
	// _shownHealth starts at -1 instead, so that the first Refresh sets the face.
	_shownLove = _animalData->Love();
	FillHearts(_favoriteIcons, _shownLove);
}

void UIAnimalInfo::SetIsActive(bool isActive) {
	_isActive = isActive;
	Host().SetActive(isActive);
	// Step may hide the panel again at once when the player is too far away. With isActive false
	// it returns at its first test, and the host stays off.
	Step();
}

void UIAnimalInfo::MakeRoomForBalloon(bool isOpen) {
	// Moves the tweens' object and not the host, because Refresh places the host anew in each
	// step.
	RectTransform::Of(_tweens->Host()).SetAnchoredPosition({0, isOpen ? _high : _low});
}

void UIAnimalInfo::Step() {
	if (!_isActive || !_animal || !PlayerManager::Instance()->PlayerObject()) return;
	const bool isBeside = IsPlayerBeside();
	// The notice runs down only while the player is not beside the animal, and stops at 0.
	if (!isBeside) _notifyTime = std::max(_notifyTime - Time::Delta(), 0.0f);
	Host().SetActive(isBeside || _notifyTime > 0);
	if (Host().IsActiveSelf()) Refresh();
}

bool UIAnimalInfo::IsPlayerBeside() const {
	const float reach = TableAccessor::EventPattern()->distance(_animal->Param().eventlist);
	const Vector3 player = PlayerManager::Instance()->PlayerObject()->Position();
	return _animal->RidedType == chara::RidedType::None && Distance(player, _animal->Host().Position()) < reach;
}

void UIAnimalInfo::Refresh() {
	ScreenPlacement::PlaceOverInView(Host(),
									 _animal->Host().Position() + Vector3::Up * _animal->Param().balloon_offset_y);
	if (_name->GetText() != _animalData->Name()) _name->SetText(_animalData->Name());
	// std::exchange stores the new value and returns the old one, so _shownHealth is already up to
	// date when ShowHealth reads it.
	if (std::exchange(_shownHealth, _animalData->Health()) != _animalData->Health()) ShowHealth(*_health, _shownHealth);
	if (std::exchange(_shownLove, _animalData->Love()) == _animalData->Love()) return;
	FillHearts(_favoriteIcons, _shownLove);
	_tweens->PlayAndOthersPause("On");
}
