#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

using Bytes = std::vector<std::uint8_t>;

// Reads little-endian values one after another. Reading past the end throws, and so does a text that
// isn't UTF-8.
class BinaryReader {
public:
	// The memory must outlive the reader.
	explicit BinaryReader(std::span<const std::uint8_t> data) : _data(data) {}

	std::int32_t ReadInt32();
	std::uint32_t ReadUInt32();
	std::uint16_t ReadUInt16();
	std::uint8_t ReadByte();
	float ReadFloat();
	// One byte, true only when it is 1.
	bool ReadBool();
	// A length in groups of 7 bits, then that many bytes.
	std::string ReadString();
	std::span<const std::uint8_t> ReadBytes(std::size_t count);

	std::size_t Position() const { return _position; }
	std::size_t Size() const { return _data.size(); }
	void Seek(std::size_t position);

private:
	std::span<const std::uint8_t> _data;
	std::size_t _position = 0;
};

// Writes what BinaryReader reads.
class BinaryWriter {
public:
	explicit BinaryWriter(std::size_t expectedSize = 0) { _data.reserve(expectedSize); }

	void WriteInt32(std::int32_t value);
	void WriteUInt32(std::uint32_t value);
	void WriteUInt16(std::uint16_t value);
	void WriteByte(std::uint8_t value);
	void WriteFloat(float value);
	void WriteBool(bool value);
	void WriteString(std::string_view text);
	void WriteBytes(std::span<const std::uint8_t> bytes);

	const Bytes& Data() const { return _data; }
	Bytes Take() { return std::move(_data); }

private:
	Bytes _data;
};
