#pragma once

#include "engine/base/Binary.h"

// A part of a saved game. Whatever it writes begins with a version number. Nothing in the file tells
// where a part ends: it must read exactly as much as it wrote, in every version there ever was.
class ISaveDataInfo {
public:
	virtual ~ISaveDataInfo() = default;

	// False when the version isn't known; then nothing else has been read.
	virtual bool ReadData(BinaryReader& reader) = 0;
	virtual void WriteData(BinaryWriter& writer) const = 0;
};
