#pragma once

#include "engine/base/Notice.h"
#include "game/core/save/SavedState.h"
#include "masterdata/FurnitureParam.h"

#include <array>
#include <span>

class SaveFields;

// The kinds of furniture that the player can change. The refrigerator goes with the shelving and the floor with the
// wall, each as the second piece of its kind.
enum class FurnitureCustomType {
	Bed,
	ShelvingRefrigerator,
	Refrigerator_Temp,
	AnimalFoodPlate,
	Sofa,
	TableChair,
	WallFloor,
	Floor_Temp,
	Carpet
};

// Which model the player has chosen for each piece of furniture: its place in that piece's list of
// FurnitureCustomizeParam. Part of a saved game.
class FurnitureInfo : public SavedState {
public:
	// In the order of the saved game. A piece that is the first of its kind has that kind's number.
	enum class Piece { Bed, Shelving, Refrigerator, AnimalFoodPlate, Sofa, TableChair, Wall, Floor, Carpet };
	static constexpr int PIECE_COUNT = 9;
	static constexpr int32_t S_VERSION = 1;

	void Initialize() { _types = {}; }

	int32_t Type(Piece piece) const { return _types[std::size_t(piece)]; }
	void SetType(Piece piece, int32_t type); // notifies the house, also if nothing changes
	// The rows of FurnitureParam that the player can choose from.
	static std::span<const FURNITUREPARAM::Defs> Choices(Piece piece);

	Notice<FurnitureCustomType, bool> FurnitureChangeEvent; // True for the second piece of the kind.
	Notice<> BedChangeEvent;                                // raised when the family needs another bed
	Notice<> FashionDollChangeEvent;
	void InvokeFurnitureChangeEvent(FurnitureCustomType type) { FurnitureChangeEvent(type, false); }
	void InvokeBedChangeEvent() { BedChangeEvent(); }
	void InvokeFashionDollChangeEvent() { FashionDollChangeEvent(); }

private:
	void Fields(SaveFields& fields) override;

	std::array<int32_t, PIECE_COUNT> _types{};
};
