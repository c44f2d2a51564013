/*
 * Fills and clears the panel that describes one animal in the notebook. The owner calls Init once,
 * then UpdateDetails for a chosen animal or UpdateNone when there is none, and both write the same
 * widgets so that nothing of the previous animal remains. Presses on the two buttons are passed on
 * through delegates, and the owner decides what they do.
 */
#include "game/barn/notes/AnimalNoteDetail.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/barn/ui/UIAnimalInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/AnimalCategory.h"
#include "masterdata/DomesticAnimalParam.h"

namespace ui {

COMPONENT(AnimalNoteDetail)
void AnimalNoteDetail::Publish(Publisher& detail) {
	detail.Required("model", &AnimalNoteDetail::_characterView);
	detail.Required("name", &AnimalNoteDetail::_animalName);
	detail.Required("description", &AnimalNoteDetail::_animalDetail);
	detail.Required("condition", &AnimalNoteDetail::_animalConditionImage);
	detail.Required("hungry", &AnimalNoteDetail::_hangerIcon);
	detail.Required("pregnant", &AnimalNoteDetail::_pregnantIcon);
	detail.Required("favorites", &AnimalNoteDetail::_favoriteItemView);
	detail.Required("release", &AnimalNoteDetail::_releaseButton);
	detail.Required("rename", &AnimalNoteDetail::_nameEditButton);
}

void AnimalNoteDetail::Init() {
	_characterView.Init();
	// The lambda reads the delegate at the moment of the press, so the owner may assign it after
	// Init, as AnimalNoteManager does.
	_nameEditButton->Init([this](int) { OnNameEditCallback(); });
	_releaseButton->Init([this](int) { OnReleaseCallback(); });
}

void AnimalNoteDetail::CustomizeForHorseRiding() {
	// Hiding the rename button also closes the gamepad's way to both buttons, because
	// AnimalNoteManager checks that it is active before it moves the focus there from the list.
	_nameEditButton->SetSceneObjActive(false);
	_releaseButton->SetSceneObjActive(false);
}

void AnimalNoteDetail::UpdateDetails(int32_t animalID) {
	// The id must belong to an existing animal, since the record is used without a test.
	const farm::Animal animal = GameInfo::Instance()->AnimalHosueInfo().GetAnimalData(animalID);
	const DOMESTICANIMALPARAM& kind = animal->Param();
	_animalName->SetText(animal->Name());
	_animalDetail->SetText(item::Message(kind.desc_msg));
	// A sick animal is shown with health 0 whatever its stored value is.
	UIAnimalInfo::ShowHealth(*_animalConditionImage, animal->IsSick() ? 0 : animal->Health());
	_animalConditionImage->SetEnabled(true);
	_hangerIcon->SetActive(animal->Hungry());
	_pregnantIcon->SetActive(animal->IsPregnant());
	const auto& favorites = animal->LoveItem();
	// The loop runs over the slots and not over the favourites. With two favourites and four
	// slots, slots 2 and 3 get NO_ITEM, which wipes what the previous animal left there.
	for (int i = 0; i < _favoriteItemView.Count(); i++)
		_favoriteItemView.SetFavoriteItem(i < std::ssize(favorites) ? favorites[i] : item::NO_ITEM, animalID, i);
	_characterView.CreateModelView(kind.model_preview);
	// This undoes the Disable of UpdateNone, for instance when the selection returns to an animal.
	_nameEditButton->Enable();
	// A pet cannot be released: its button stays in view but is disabled.
	item::SetEnabled(*_releaseButton, !animal->IsPet());
}

void AnimalNoteDetail::UpdateNone() {
	// The panel itself stays open, so each part is emptied or switched off by itself.
	_characterView.CreateModelView(0);
	_animalName->SetText("");
	_animalDetail->SetText("");
	_animalConditionImage->SetEnabled(false);
	_hangerIcon->SetActive(false);
	_pregnantIcon->SetActive(false);
	for (int i = 0; i < _favoriteItemView.Count(); i++) _favoriteItemView.SetFavoriteItem(item::NO_ITEM, 0, i);
	_nameEditButton->Disable();
	_releaseButton->Disable();
}

void AnimalNoteDetail::SetActiveTouch(bool active) {
	// Touch is separate from enabling: a button blocked during a dialog keeps its enabled state
	// for afterwards.
	_characterView.SetActiveTouch(active);
	_nameEditButton->SetActiveTouch(active);
	_releaseButton->SetActiveTouch(active);
}

}
