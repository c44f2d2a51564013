#pragma once

#include <cstdint>

namespace keys::DomesticAnimalParam {
enum Defs : int32_t;
}
namespace keys::EncyclopediaParam {
enum Defs : int32_t;
}
namespace keys::ItemParam {
enum Defs : int32_t;
}

// Which entries of the encyclopedia the player has found, and which of them are still unread. It keeps nothing itself:
// the answers come from the records of the items and from the barn.
class EncyclopediaUtil {
public:
	using Entry = keys::EncyclopediaParam::Defs;
	enum class Category { Crop, Flower, Collection, Cooking, Fishing, Ore, Animal };
	enum class NewState : int32_t { Unacquired, New, Acquired }; // for kinds of animals

	struct Discovery {
		bool isFound = false;
		bool isNew = false;
	};

	// Each category is a block of rows in EncyclopediaParam. The index counts from 0 within the block.
	static int Count(Category category);
	static Entry EntryAt(Category category, int index);

	// Each category has its own rule.
	static Discovery IsFound(Category category, Entry entry);
	static Discovery IsFoundItem(keys::ItemParam::Defs item);
	static Discovery IsFoundCrop(Entry entry);
	static Discovery IsFoundFish(keys::ItemParam::Defs item);
	static Discovery IsFoundAnimal(keys::DomesticAnimalParam::Defs kind);

	static bool IsExistNew(Category category);
	static bool IsFoundAll(Category category);   // Each has been in the bag or in the barn.
	static bool IsHarvestAll(Category category); // Each was had by the player's own work. Not for animals.
};
