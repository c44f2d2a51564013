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
namespace keys::CharacterID {
enum Defs : int32_t;
}
namespace keys::DomesticAnimalParam {
enum Defs : int32_t;
}
namespace keys::FieldPopItemColonyParam {
enum Defs : int32_t;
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

// Something that a search for an item or an animal lights up.
struct WorldMapSearchableIconData : WorldMapIconData {
	using Item = keys::ItemParam::Defs;
	using Animal = keys::DomesticAnimalParam::Defs;

	// A search begins: true if it is found here.
	virtual bool IsReactActiveByItemId(Item) { return false; }
	virtual bool IsReactActiveByAnimalId(Animal) { return false; }
	// A search ends: true if it was the last that found something here.
	virtual bool IsReactDisActiveByItemId(Item) { return false; }
	virtual bool IsReactDisActiveByAnimalId(Animal) { return false; }
	virtual bool ActivateBySearch() const = 0;
	virtual void EndSearches() = 0;
};

// A colony of finds, in which something else comes up in each season.
struct WorldMapFieldItemIconData : WorldMapSearchableIconData {
	bool IsReactActiveByItemId(Item itemId) override;
	bool IsReactDisActiveByItemId(Item itemId) override;
	bool ActivateBySearch() const override { return ActivateKeyItem != Item{}; }
	void EndSearches() override { ActivateKeyItem = {}; }

	keys::FieldPopItemColonyParam::Defs ColonyID{};
	Item ActivateKeyItem{}; // what is searched for, or none
};

// A wild animal.
struct WorldMapAnimalIconData : WorldMapSearchableIconData {
	bool IsReactActiveByAnimalId(Animal animalId) override { return SetSearched(animalId, true); }
	bool IsReactDisActiveByAnimalId(Animal animalId) override { return SetSearched(animalId, false); }
	bool ActivateBySearch() const override { return _isSearched; }
	void EndSearches() override { _isSearched = false; }

	keys::CharacterID::Defs CharacterID{};
	Animal DomesticAnimalID{};

private:
	bool SetSearched(Animal animalId, bool isSearched);

	bool _isSearched = false;
};

// A fishing spot. It is on the map anyway, and shows which of its fish are searched for.
struct WorldMapFishSpotIconData : WorldMapSearchableIconData {
	void SetFishingSpotData(std::shared_ptr<fishing::FishingSpotData> spot);

	bool IsReactActiveByItemId(Item itemId) override { return SetSearched(itemId, true); }
	bool IsReactDisActiveByItemId(Item itemId) override { return SetSearched(itemId, false) && !ActivateBySearch(); }
	bool ActivateBySearch() const override;
	void EndSearches() override;

	std::shared_ptr<fishing::FishingSpotData> Spot;
	OrderedMap<Item, bool> ActiveItemParams; // What is caught here, and whether it is searched for.
	Notice<> OnItemActiveChanged;

private:
	bool SetSearched(Item itemId, bool isSearched);
};
