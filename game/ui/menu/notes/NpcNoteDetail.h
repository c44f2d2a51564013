/*
 * Declares the panel for one row of the notes table: its texts, season icon, favorite items and
 * figure, with the figure's lifetime passed straight on to the character view.
 */
#pragma once

#include "engine/world/Component.h"
#include "game/ui/CharacterView.h"
#include "game/ui/menu/notes/FavoriteItemView.h"
#include "masterdata/NpcNoteParam.h"

namespace ui {

// What the notes say of one villager, beside their figure.
class NpcNoteDetail : public Component {
public:
	void UpdateDetails(NPCNOTEPARAM::Defs row);
	void SetFavoriteItem(NPCNOTEPARAM::Defs row);

	// NpcNoteManager calls this in Build before its first UpdateDetails, and Release when the page
	// is released.
	void Init() { _characterView.Init(); }
	void SetActiveTouch(bool active) { _characterView.SetActiveTouch(active); }
	void StopModelView() { _characterView.StopModelView(); }
	void Release() { _characterView.Release(); }

	static void Publish(Publisher& detail);

private:
	void ShowChild(const NPCNOTEPARAM& note);
	void ShowVillager(const NPCNOTEPARAM& note);
	void ShowBirthday(int season, int day);

	CharacterView _characterView;
	Ref<MeshTextEx> _npcName, _npcDetail, _npcBirthday;
	Ref<Image> _seasonIcon;
	Ref<SceneObject> _birthdayRoot;
	NpcFavoriteItemView _favoriteItemView;
};

}
