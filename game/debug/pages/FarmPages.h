#pragma once

#include "game/debug/menu/DebugMenuWindowConstructorBase.h"

// Money, and any item into the bag or the storage.
class DebugMenuConstructorItem : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorItem() : DebugMenuWindowConstructorBase("Item") {}
	void CreateWindow() override;

private:
	void AddItemBlock(uint32_t firstRow, uint32_t rows);
	void Give(uint32_t row) const;

	bool _toStorage = false;
	bool _addsMany = false;
};

// The levels of the player's tools.
class DebugMenuConstructorTool : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorTool() : DebugMenuWindowConstructorBase("Tool") {}
	void CreateWindow() override;
};

// Lays out the fields anew.
class DebugMenuConstructorCrop : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorCrop() : DebugMenuWindowConstructorBase("Crop") {}
	void CreateWindow() override;

private:
	static constexpr int _exeTapCount = 3; // Filling the fields destroys what grows there, so it takes several taps.

	void FillCrop();

	int _curTapCount = 0;
};

// Small helps for work on the farm and in the notes.
class DebugMenuConstructorField : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorField() : DebugMenuWindowConstructorBase("Field") {}
	void CreateWindow() override;
};

// The animals of the barn and of the house.
class DebugMenuConstructorAnimal : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorAnimal() : DebugMenuWindowConstructorBase("") {}
	void CreateWindow() override;

private:
	int _animalHouseIdx = 0;
	int _animalIdx = 0;
};

// The model of each piece of furniture in the player's house.
class DebugMenuConstructorFurniture : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorFurniture() : DebugMenuWindowConstructorBase("Furniture") {}
	void CreateWindow() override;
};
