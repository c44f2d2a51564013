#pragma once

#include "engine/world/Component.h"
#include "game/masterdata/Id.h"
#include "game/ui/CharacterView.h"
#include "game/ui/widget/KestleScrollRect.h"
#include "masterdata/TournamentType.h"

#include <vector>

class Image;
class InputTouchTarget;
class MeshTextEx;
class RectTransform;
class ScrollBar;
struct ASSETSCROPITEMPARAM;

namespace ui {

// What stands behind one tab of the records. It reads the game each time that it opens.
class AssetsCategoryControllerBase : public Component {
public:
	virtual void Open();
	virtual void Close();
	virtual void SetActiveTouch(bool active) {}

	// A category with a list of its own takes the gamepad from the tabs when its tab is decided.
	virtual bool IsEnableUserInputs() const { return false; }
	virtual void SetFocused(bool isFocused) {}
	virtual void UserInputs() {}
};

// A category that may be longer than the page. A finger or the right stick scrolls it.
class AssetsScrollingController : public AssetsCategoryControllerBase {
public:
	void Open() override;
	void Close() override;
	void OnUpdate() override { _scrollRect.OnUpdate(); }

	static void Publish(Publisher& category);

private:
	Ref<RectTransform> _content;
	Ref<ScrollBar> _scrollbar;
	Ref<InputTouchTarget> _dragArea;
	KestleScrollRect _scrollRect;
};

// Who the player is and what they have come to, beside their figure.
class AssetsProfileController : public AssetsScrollingController {
public:
	void Open() override;
	void Close() override;
	void OnUpdate() override;
	void SetActiveTouch(bool active) override { _playerModel.SetActiveTouch(active); }
	void StopModelView() { _playerModel.StopModelView(); }

	static void Publish(Publisher& category);

private:
	void ShowPlayTime();
	void ShowFamily();

	Ref<MeshTextEx> _playerName, _playTime, _years, _partner, _child, _domestickAnimals, _pets;
	Ref<MeshTextEx> _totalShipment, _maxFund, _tournamentWin;
	CharacterView _playerModel;
	int _shownSeconds = -1;
};

// How often the player has gathered each kind of thing, and how many specialities the village has of each.
class AssetsCropController : public AssetsScrollingController {
public:
	void Open() override;

	static void Publish(Publisher& category);

private:
	std::vector<Ref<MeshTextEx>> _harvestTexts;   // By HarvestItemType.
	std::vector<Ref<MeshTextEx>> _specialtyTexts; // By SpecialtyType, without None.
};

// How many the player has had of one kind of produce. The harvests show no such rows so far.
class AssetsCropItem : public Component {
public:
	void Initialize(Id<ASSETSCROPITEMPARAM> idx);

	static void Publish(Publisher& row);

private:
	Ref<Image> _icon;
	Ref<MeshTextEx> _text;
};

// A contest, with a medal for each level that the player has won.
class AssetsTournamentItem : public Component {
public:
	void ShowMedals();

	static void Publish(Publisher& contest);

private:
	TOURNAMENTTYPE::Defs _type = TOURNAMENTTYPE::None;
	std::vector<Ref<SceneObject>> _medalImage;
};

class AssetsTournamentController : public AssetsCategoryControllerBase {
public:
	void Open() override;

	static void Publish(Publisher& category);

private:
	std::vector<Ref<AssetsTournamentItem>> _tournaments;
};

}
