#pragma once

#include "game/core/save/ISaveDataInfo.h"
#include "game/core/save/SaveFields.h"

// A part of the saved game that lists its fields once, for reading and for writing. The list begins with
// the version and says what each value may be:
//
//	void HiveInfo::Fields(SaveFields& fields) {
//		const int32_t version = fields.Version(S_VERSION);
//		fields.Int(_bees, 0, MOST_BEES);
//		fields.List(_combs, [&](Comb& comb) { fields.Row(comb.honey, TableAccessor::ItemParam()); });
//		if (version >= 2) fields.Text(_name);
//	}
class SavedState : public ISaveDataInfo {
public:
	// False for an unknown version. Throws for an invalid value.
	bool ReadData(BinaryReader& reader) final;
	void WriteData(BinaryWriter& writer) const final;

private:
	// Changes the state only while `fields.IsReading()`.
	virtual void Fields(SaveFields& fields) = 0;
};
