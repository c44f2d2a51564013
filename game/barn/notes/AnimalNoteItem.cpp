/*
 * Fills a row of the notebook's list with the data of one animal. A holder first stores just the
 * id and the disabled flag; when its visible row is attached through SetItem, it passes both on.
 * Reload repeats that step after the animal's data has changed.
 */
#include "game/barn/notes/AnimalNoteItem.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/barn/ui/UIAnimalInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIManager.h"
#include "masterdata/DomesticAnimalParam.h"

namespace ui {

COMPONENT(AnimalNoteItem)
void AnimalNoteItem::Publish(Publisher& row) {
	// The button's own fields are published along with those of the row.
	UIButtonBase::Publish(row);
	row.Required("name", &AnimalNoteItem::_name);
	row.Required("icon", &AnimalNoteItem::_icon);
	row.Required("hearts", &AnimalNoteItem::_favorabilityImage);
	row.Required("disablePlates", &AnimalNoteItem::_disablePlates);
	row.Optional("colors", &AnimalNoteItem::_colorTarget);
}

void AnimalNoteItem::Initialize(int32_t animalID, bool isDisable) {
	const farm::Animal animal = GameInfo::Instance()->AnimalHosueInfo().GetAnimalData(animalID);
	SetId(animalID);
	_name->SetText(animal->Name());
	_icon->SetSprite(UIManager::Instance()->GetSprite(animal->Param().icon_path));
	UIAnimalInfo::FillHearts(_favorabilityImage, animal->Love());
	// A disabled row shows its plates and takes the other colour; both are set each time, so a row
	// can also change back.
	for (const Ref<SceneObject>& plate : _disablePlates) plate->SetActive(isDisable);
	_colorTarget.ChangeColor(!isDisable);
}

COMPONENT(AnimalNoteItemHolder)
void AnimalNoteItemHolder::Initialize(int32_t animalID, bool isDisable) {
	SetId(animalID);
	_isDisable = isDisable;
}

void AnimalNoteItemHolder::SetItem(Ref<AnimalNoteItem> item) {
	item->Init();
	// The colours are saved before Initialize, which may already change them for a disabled
	// animal.
	item->SaveColor();
	item->Initialize(GetId(), _isDisable);
	ItemHolderBase::SetItem(item);
}

void AnimalNoteItemHolder::Reload() {
	// A holder whose row has not been made yet needs nothing: SetItem will read the current data
	// later.
	if (Item()) Item()->Initialize(GetId(), _isDisable);
}

}
