/*
 * Moves each value between memory and the file in the order of the calls, which alone decides the
 * layout: nothing here stores a field's name. Refused values throw from Refuse, unless a Trust
 * exists.
 */
#include "game/core/save/SaveFields.h"

#include "engine/base/Math.h"

#include <cmath>

int32_t SaveFields::Version(int32_t newest, int32_t oldest) {
	const int32_t version = Carry(newest);
	// Throws even while a Trust exists, unlike Require.
	if (version < oldest || version > newest) throw UnknownVersion(Format("the version {} is unknown", version));
	return version;
}

void SaveFields::Float(float& value, Where where) {
	if (IsReading())
		value = _reader->ReadFloat();
	else
		_writer->WriteFloat(value);
	// Comes after the assignment, so a refused read leaves the bad value behind; the caller has to
	// restore the old state.
	Require(std::isfinite(value), 0, where);
}

void SaveFields::Vector(Vector3& value, Where where) {
	for (float* part : {&value.x, &value.y, &value.z}) Float(*part, where);
}

void SaveFields::Bool(bool& value) {
	if (IsReading())
		value = _reader->ReadBool();
	else
		_writer->WriteBool(value);
}
void SaveFields::Byte(uint8_t& value) {
	if (IsReading())
		value = _reader->ReadByte();
	else
		_writer->WriteByte(value);
}

void SaveFields::Short(uint16_t& value) {
	if (IsReading())
		value = _reader->ReadUInt16();
	else
		_writer->WriteUInt16(value);
}

void SaveFields::Text(std::string& value) {
	if (IsReading())
		value = _reader->ReadString();
	else
		_writer->WriteString(value);
}

int32_t SaveFields::Count(std::size_t count, int32_t most, Where where) {
	int32_t number = int32_t(count);
	Int(number, 0, most, where);
	// With 10 bytes left, a count of 11 is refused before the loop over the elements starts.
	if (IsReading()) Require(std::size_t(number) <= _reader->Size() - _reader->Position(), number, where);
	return number;
}

int32_t SaveFields::Carry(int32_t value) {
	if (IsReading()) return _reader->ReadInt32();
	_writer->WriteInt32(value);
	return value;
}

void SaveFields::Refuse(int64_t value, Where where) const {
	if (_trust > 0) return;
	Fail("the field of {}:{} can't be {}", where.file_name(), where.line(), value); // also ends a save, in time
}
