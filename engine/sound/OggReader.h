#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

// Private to the sound folder.
#include <vorbis/vorbisfile.h>

// Decodes an Ogg Vorbis file that lies in memory, which has to stay there.
class OggReader {
public:
	explicit OggReader(const std::vector<char>& file);
	OggReader(const OggReader&) = delete;
	~OggReader();

	int Channels() const { return _channels; }
	int Rate() const { return _rate; }
	std::size_t Length() const { return _length; } // in samples of one channel

	void Seek(std::size_t sample);
	// Fills the buffer, with the channels side by side; less only at the end. Returns the samples read of one channel.
	std::size_t Read(std::int16_t* buffer, std::size_t length);

private:
	const std::vector<char>& _file;
	std::size_t _place = 0;
	OggVorbis_File _vorbis;
	int _channels, _rate;
	std::size_t _length;
};
