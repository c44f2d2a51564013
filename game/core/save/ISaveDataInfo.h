#pragma once

#include "engine/base/Binary.h"

// A part of a saved game. Its data begin with a version number. The file doesn't store the length of a
// part, so each must read exactly as many bytes as it wrote, in every version there ever was.
class ISaveDataInfo {
public:
	virtual ~ISaveDataInfo() = default;

	// False for an unknown version; then nothing else has been read.
	virtual bool ReadData(BinaryReader& reader) = 0;
	virtual void WriteData(BinaryWriter& writer) const = 0;
};
