/*
 * Turns numbers and texts into little-endian bytes and back. Reads all end up in ReadBytes, which
 * checks the bounds and moves the position on, while the writer builds its wider values from
 * WriteByte and appends them to one buffer. Nothing in the data tells which type comes next, so
 * values must be read in the order in which they were written.
 */
#include "engine/base/Binary.h"

#include "engine/base/Text.h"

#include <bit>

std::span<const std::uint8_t> BinaryReader::ReadBytes(std::size_t count) {
	// The position never exceeds the size, which Seek keeps true as well, so this subtraction
	// can't wrap. Adding a huge count to the position could.
	if (count > _data.size() - _position) {
		Fail("reading {} bytes at {} goes past the end at {}", count, _position, _data.size());
	}
	_position += count;
	return _data.subspan(_position - count, count);
}

std::uint8_t BinaryReader::ReadByte() { return ReadBytes(1)[0]; }

std::uint16_t BinaryReader::ReadUInt16() {
	const auto b = ReadBytes(2);
	return static_cast<std::uint16_t>(b[0] | b[1] << 8);
}

std::uint32_t BinaryReader::ReadUInt32() {
	const auto b = ReadBytes(4);
	// The top byte is widened to unsigned first: as an int, a value from 0x80 up would be shifted
	// into the sign bit.
	return b[0] | b[1] << 8 | b[2] << 16 | std::uint32_t{b[3]} << 24;
}

std::int32_t BinaryReader::ReadInt32() { return static_cast<std::int32_t>(ReadUInt32()); }
float BinaryReader::ReadFloat() { return std::bit_cast<float>(ReadUInt32()); }
bool BinaryReader::ReadBool() { return ReadByte() == 1; }

std::string BinaryReader::ReadString() {
	std::uint64_t length = 0;
	// Each byte carries 7 bits of the length, lowest first, and a set top bit says that another
	// follows: 0xAC 0x02 is 0x2C + (2 << 7) = 300.
	for (int shift = 0;; shift += 7) {
		const std::uint8_t group = ReadByte();
		length |= std::uint64_t{group & 0x7Fu} << shift;
		if (group < 0x80) break;
		// A fifth byte that still announces another one ends the attempt, so damaged data can't
		// push the shift beyond the 64 bits of the length.
		if (shift == 28) Fail("the length of the text at {} never ends", _position);
	}
	const auto bytes = ReadBytes(length);
	std::string text(bytes.begin(), bytes.end());
	if (!Text::IsUtf8(text)) Fail("the text before {} is not UTF-8", _position);
	return text;
}

void BinaryReader::Seek(std::size_t position) {
	if (position > _data.size()) Fail("position {} lies past the end at {}", position, _data.size());
	_position = position;
}

void BinaryWriter::WriteByte(std::uint8_t value) { _data.push_back(value); }

void BinaryWriter::WriteUInt16(std::uint16_t value) {
	WriteByte(static_cast<std::uint8_t>(value));
	WriteByte(static_cast<std::uint8_t>(value >> 8));
}

void BinaryWriter::WriteUInt32(std::uint32_t value) {
	WriteUInt16(static_cast<std::uint16_t>(value));
	WriteUInt16(static_cast<std::uint16_t>(value >> 16));
}

void BinaryWriter::WriteInt32(std::int32_t value) { WriteUInt32(static_cast<std::uint32_t>(value)); }
void BinaryWriter::WriteFloat(float value) { WriteUInt32(std::bit_cast<std::uint32_t>(value)); }
void BinaryWriter::WriteBool(bool value) { WriteByte(value); }

void BinaryWriter::WriteString(std::string_view text) {
	if (!Text::IsUtf8(text)) Fail("a text to be written is not UTF-8");
	std::size_t length = text.size();
	// The cast keeps the low 7 bits and the mark for "more": 300 becomes 0xAC, then 2 is left for
	// the last byte. An empty text is a single 0.
	for (; length >= 0x80; length >>= 7) WriteByte(static_cast<std::uint8_t>(length | 0x80));
	WriteByte(static_cast<std::uint8_t>(length));
	_data.insert(_data.end(), text.begin(), text.end());
}

void BinaryWriter::WriteBytes(std::span<const std::uint8_t> bytes) {
	_data.insert(_data.end(), bytes.begin(), bytes.end());
}
