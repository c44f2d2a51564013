#pragma once

#include "engine/base/Math.h"
#include "engine/base/Notice.h"
#include "engine/base/OrderedMap.h"
#include "game/masterdata/Id.h"
#include "masterdata/IconType.h"

#include <memory>

namespace fishing {
class FishingSpotData;
}
namespace keys::ItemParam {
enum Defs : int32_t;
}

// What an icon of the map stands for. Its places are those of the map at scale 1.
struct WorldMapIconData {
	virtual ~WorldMapIconData() = default;

	void SetPosition(Vector2 position) {
		Position = position;
		OnPositionUpdate();
	}
	// Where the player walks to when the icon is chosen.
	Vector2 PinPosition() const { return IsInFacility ? ExternalPinPosition : Position; }

	int32_t ID = 0; // A key of one of the tables of icons; no two of them share a number.
	Vector2 Position;
	int32_t Sprite = 0;     // A key of UIAssetPath; 0 keeps the template's picture.
	int32_t BriefMsgId = 0; // message of the name
	ICONTYPE::Defs IconType = ICONTYPE::Default;
	int32_t GFlag = 0, EFlag = 0; // The group and the event flag that unlock it; 0: none.
	bool ActiveFlag = true;       // whether it is unlocked
	bool IsInFacility = false;
	Vector2 ExternalPinPosition; // The door of its building, or the bank of its water.
	Notice<> OnPositionUpdate;
};

// A fishing spot, which a search for one of its fish lights up.
struct WorldMapFishSpotIconData : WorldMapIconData {
	using Item = keys::ItemParam::Defs;

	void SetFishingSpotData(std::shared_ptr<fishing::FishingSpotData> spot);

	// True if the item can be caught here.
	bool IsReactActiveByItemId(Item itemId) { return SetSearched(itemId, true); }
	// True when this ends the last search that the spot answered.
	bool IsReactDisActiveByItemId(Item itemId) { return SetSearched(itemId, false) && !ActivateBySearch(); }
	bool ActivateBySearch() const;
	void EndSearches();

	std::shared_ptr<fishing::FishingSpotData> Spot;
	OrderedMap<Item, bool> ActiveItemParams; // What is caught here, and whether it is searched for.
	Notice<> OnItemActiveChanged;

private:
	bool SetSearched(Item itemId, bool isSearched);
};
