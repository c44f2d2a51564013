#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

// Private to the sound folder.
#include <vorbis/vorbisfile.h>

// Decodes an Ogg Vorbis file from memory, which has to outlive the reader.
class OggReader {
public:
	explicit OggReader(const std::vector<char>& file);
	OggReader(const OggReader&) = delete;
	~OggReader();

	int Channels() const { return _channels; }
	int Rate() const { return _rate; }
	std::size_t Length() const { return _length; } // samples per channel

	void Seek(std::size_t sample);
	// Reads up to `length` samples per channel, interleaved, and returns their number. It is lower only at the end.
	std::size_t Read(std::int16_t* buffer, std::size_t length);

private:
	const std::vector<char>& _file;
	std::size_t _position = 0;
	OggVorbis_File _vorbis;
	int _channels, _rate;
	std::size_t _length;
};
