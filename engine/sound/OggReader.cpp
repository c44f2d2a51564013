/*
 * Decodes an Ogg Vorbis file held in memory to 16-bit samples, through vorbisfile callbacks that
 * receive the reader itself and move its _position, so the reader must keep its address while it
 * is open.
 */
#include "engine/sound/OggReader.h"

#include <algorithm>
#include <cstring>
#include <stdexcept>

OggReader::OggReader(const std::vector<char>& file) : _file(file) {
	ov_callbacks memory{};
	memory.read_func = [](void* buffer, std::size_t size, std::size_t count, void* self) {
		auto& reader = *static_cast<OggReader*>(self);
		std::size_t bytes = std::min(size * count, reader._file.size() - reader._position);
		std::memcpy(buffer, reader._file.data() + reader._position, bytes);
		reader._position += bytes;
		return bytes / size;
	};
	memory.seek_func = [](void* self, ogg_int64_t offset, int from) {
		auto& reader = *static_cast<OggReader*>(self);
		auto size = ogg_int64_t(reader._file.size());
		ogg_int64_t position = offset + (from == SEEK_SET   ? 0
										 : from == SEEK_CUR ? ogg_int64_t(reader._position)
															: size);
		// The end itself is a valid position, as vorbisfile seeks there to find the file's size.
		if (position < 0 || position > size) return -1;
		reader._position = std::size_t(position);
		return 0;
	};
	memory.tell_func = [](void* self) { return long(static_cast<OggReader*>(self)->_position); };
	if (ov_open_callbacks(this, &_vorbis, nullptr, 0, memory)) throw std::runtime_error("no Ogg Vorbis file");
	const vorbis_info* info = ov_info(&_vorbis, -1);
	_channels = info->channels;
	_rate = int(info->rate);
	// A negative total is an error code and counts as length 0.
	_length = std::size_t(std::max<ogg_int64_t>(ov_pcm_total(&_vorbis, -1), 0));
}

OggReader::~OggReader() { ov_clear(&_vorbis); }

void OggReader::Seek(std::size_t sample) { ov_pcm_seek(&_vorbis, ogg_int64_t(std::min(sample, _length))); }

std::size_t OggReader::Read(std::int16_t* buffer, std::size_t length) {
	const std::size_t width = std::size_t(_channels) * sizeof(std::int16_t);
	std::size_t done = 0;
	while (done < length) {
		char* target = reinterpret_cast<char*>(buffer) + done * width;
		// One call may return far less than was asked for, hence the loop. The samples come as
		// signed 16-bit values, low byte first.
		long bytes = ov_read(&_vorbis, target, int((length - done) * width), 0, 2, 1, nullptr);
		// A hole is an interruption in the data, after which decoding can go on; the end and other
		// errors finish the loop.
		if (bytes == OV_HOLE) continue;
		if (bytes <= 0) break;
		done += std::size_t(bytes) / width;
	}
	return done;
}
