/*
 * Encodes sound with libvorbis and writes it into an Ogg file. Samples go into the analysis state,
 * come out as blocks, become packets, and the stream gathers these into pages for the file. The
 * constructor writes the headers; Write may follow only once, because it ends the stream and
 * closes the file.
 */
#include "OggFile.h"

#include <algorithm>
#include <fstream>
#include <stdexcept>
#include <vorbis/vorbisenc.h>

namespace {

class OggWriter {
public:
	OggWriter(const std::string& path, int channels) : _file(path, std::ios::binary) {
		vorbis_info_init(&_info);
		if (vorbis_encode_init_vbr(&_info, channels, SampleRate, 0.4f)) throw std::runtime_error("no such encoding");
		vorbis_comment_init(&_comment);
		vorbis_analysis_init(&_analysis, &_info);
		vorbis_block_init(&_analysis, &_block);
		ogg_stream_init(&_stream, 1); // a fixed serial number keeps the bytes the same

		ogg_packet header, comment, code;
		vorbis_analysis_headerout(&_analysis, &_comment, &header, &comment, &code);
		for (ogg_packet* packet : {&header, &comment, &code}) ogg_stream_packetin(&_stream, packet);
		// Flushing ends the page after the headers, as the format wants the sound to begin on a
		// fresh one.
		WritePages(ogg_stream_flush);
	}
	OggWriter(const OggWriter&) = delete;
	OggWriter& operator=(const OggWriter&) = delete;
	// Backwards from the setup, since the block and the analysis still point to what was set up
	// before them.
	~OggWriter() {
		ogg_stream_clear(&_stream);
		vorbis_block_clear(&_block);
		vorbis_dsp_clear(&_analysis);
		vorbis_comment_clear(&_comment);
		vorbis_info_clear(&_info);
	}

	// Every channel must be as long as the first, and there must be as many as the constructor was
	// told.
	void Write(const std::vector<Signal>& channels) {
		constexpr std::size_t part = 4096;
		std::size_t length = channels[0].size();
		for (std::size_t start = 0; start < length; start += part) {
			std::size_t count = std::min(part, length - start);
			float** buffers = vorbis_analysis_buffer(&_analysis, int(count));
			for (std::size_t c = 0; c < channels.size(); c++) std::copy_n(&channels[c][start], count, buffers[c]);
			vorbis_analysis_wrote(&_analysis, int(count));
			Encode();
		}
		// No samples means the end: the encoder gives out what it still holds and marks the last
		// packet, which makes pageout release the last page as well.
		vorbis_analysis_wrote(&_analysis, 0);
		Encode();
		// Closing writes out what is still buffered, so the check after it also catches a full
		// disk, and a file that never opened.
		_file.close();
		if (!_file) throw std::runtime_error("the file can't be written");
	}

private:
	void Encode() {
		while (vorbis_analysis_blockout(&_analysis, &_block) == 1) {
			vorbis_analysis(&_block, nullptr);
			vorbis_bitrate_addblock(&_block);
			for (ogg_packet packet; vorbis_bitrate_flushpacket(&_analysis, &packet);) {
				ogg_stream_packetin(&_stream, &packet);
				WritePages(ogg_stream_pageout);
			}
		}
	}

	void WritePages(int (*next)(ogg_stream_state*, ogg_page*)) {
		for (ogg_page page; next(&_stream, &page);) {
			_file.write(reinterpret_cast<const char*>(page.header), page.header_len);
			_file.write(reinterpret_cast<const char*>(page.body), page.body_len);
		}
	}

	std::ofstream _file;
	vorbis_info _info;
	vorbis_comment _comment;
	vorbis_dsp_state _analysis;
	vorbis_block _block;
	ogg_stream_state _stream;
};

}

void WriteOgg(const std::string& path, const std::vector<Signal>& channels) {
	OggWriter(path, int(channels.size())).Write(channels);
}
