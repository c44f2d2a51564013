/*
 * Runs one field list in both directions; only an unknown version becomes false, other exceptions
 * pass through.
 */
#include "game/core/save/SavedState.h"

bool SavedState::ReadData(BinaryReader& reader) {
	try {
		SaveFields fields(reader);
		Fields(fields);
		return true;
	} catch (const SaveFields::UnknownVersion&) {
		return false;
	}
}

void SavedState::WriteData(BinaryWriter& writer) const {
	SaveFields fields(writer);
	const_cast<SavedState*>(this)->Fields(fields);
}
