/*
 * Keeps the chosen model for each piece, tells listeners about a new choice, and reads or writes
 * the choices with the saved game.
 */
#include "game/ui/title/home/FurnitureInfo.h"

#include "game/core/save/SaveFields.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/FurnitureCustomizeParam.h"

void FurnitureInfo::SetType(Piece piece, int32_t type) {
	// Stored before the notice, since listeners read the new choice through Type.
	_types[std::size_t(piece)] = type;
	const bool isSubCategory = piece == Piece::Refrigerator || piece == Piece::Floor;
	// Turns a piece back into its kind: Floor is 7, so listeners get WallFloor, 6, and true.
	FurnitureChangeEvent(FurnitureCustomType(int(piece) - isSubCategory), isSubCategory);
}

std::span<const FURNITUREPARAM::Defs> FurnitureInfo::Choices(Piece piece) {
	const FURNITURECUSTOMIZEPARAM& lists =
		TableAccessor::FurnitureCustomizeParam()->Item(FURNITURECUSTOMIZEPARAM::Furniture);
	// Indexed by Piece, so the order must be the same as in that enum.
	const std::span<const FURNITUREPARAM::Defs> byPiece[] = {
		lists.bed_type.elements,        lists.shelving_type.elements, lists.refrigerator_type.elements,
		lists.animalfood_type.elements, lists.sofa_type.elements,     lists.table_type.elements,
		lists.wall_type.elements,       lists.floor_type.elements,    lists.carpet_type.elements};
	return byPiece[int(piece)];
}

void FurnitureInfo::Fields(SaveFields& fields) {
	fields.Version(S_VERSION);
	// Each choice has the range of its own list: with four models, 0 to 3.
	for (int piece = 0; piece < PIECE_COUNT; piece++)
		fields.Int(_types[piece], 0, int32_t(Choices(Piece(piece)).size()) - 1);
}
