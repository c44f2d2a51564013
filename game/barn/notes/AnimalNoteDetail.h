#pragma once

#include "engine/base/Delegate.h"
#include "engine/world/Component.h"
#include "game/ui/CharacterView.h"
#include "game/ui/menu/notes/FavoriteItemView.h"

class UIButtonBase;

namespace ui {

// An animal makes no secret of what it likes.
using AnimalFavoriteItemView = FavoriteItemView;

// The right half of the notebook: one animal, and the buttons that rename and release it.
class AnimalNoteDetail : public Component {
public:
	Delegate<void()> OnNameEditCallback, OnReleaseCallback;

	void Init();
	void CustomizeForHorseRiding(); // Hides both buttons.
	void Release() { _characterView.Release(); }

	void UpdateDetails(int32_t animalID);
	void UpdateNone();
	void SetActiveTouch(bool active);

	UIButtonBase& NameEditButton() const { return *_nameEditButton; }
	UIButtonBase& ReleaseButton() const { return *_releaseButton; }

	static void Publish(Publisher& detail);

private:
	CharacterView _characterView;
	Ref<MeshTextEx> _animalName, _animalDetail;
	Ref<Image> _animalConditionImage;
	Ref<SceneObject> _hangerIcon, _pregnantIcon;
	AnimalFavoriteItemView _favoriteItemView;
	Ref<UIButtonBase> _releaseButton, _nameEditButton;
};

}
