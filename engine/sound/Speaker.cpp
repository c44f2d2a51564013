#include "engine/sound/Speaker.h"

#include "engine/Engine.h"
#include "engine/base/Log.h"
#include "engine/sound/AudioClip.h"
#include "engine/sound/OggReader.h"

#define AL_ALEXT_PROTOTYPES
#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>
#include <algorithm>
#include <array>
#include <vector>

#include <fcntl.h>
#include <unistd.h>

// A short clip, decoded once for all voices.
struct SpeakerBuffer {
	ALuint id = 0;

	SpeakerBuffer() { alGenBuffers(1, &id); }
	SpeakerBuffer(const SpeakerBuffer&) = delete;
	~SpeakerBuffer() { alDeleteBuffers(1, &id); }
};

namespace {

ALenum FormatOf(const OggReader& reader) { return reader.Channels() == 1 ? AL_FORMAT_MONO16 : AL_FORMAT_STEREO16; }

// Plays a long clip, such as music, decoded piece by piece and some seconds ahead, so that a long
// frame can't interrupt it.
class Stream {
public:
	Stream(const AudioClip& clip, ALuint source, float time, bool loop) : _reader(clip.Ogg()), _source(source) {
		alGenBuffers(Pieces, _buffers.data());
		_free.assign(_buffers.begin(), _buffers.end());
		_start = std::size_t(time * float(_reader.Rate())) % std::max<std::size_t>(_reader.Length(), 1);
		_reader.Seek(_start);
		_samples.resize(PieceLength * std::size_t(_reader.Channels()));
		Fill(FirstPieces, loop);
	}
	Stream(const Stream&) = delete;
	~Stream() {
		alSourceStop(_source);
		alSourcei(_source, AL_BUFFER, 0);
		alDeleteBuffers(Pieces, _buffers.data());
	}

	// Decodes the next pieces; false when the clip has ended.
	bool Continue(bool loop) {
		ALint played = 0;
		alGetSourcei(_source, AL_BUFFERS_PROCESSED, &played);
		for (int piece = 0; piece < played; piece++) {
			ALuint buffer;
			alSourceUnqueueBuffers(_source, 1, &buffer);
			_start += PieceLength;
			_free.push_back(buffer);
		}
		Fill(played + 2, loop); // more than were played, so that the queue grows even if frames are slow
		ALint state, queued;
		alGetSourcei(_source, AL_SOURCE_STATE, &state);
		alGetSourcei(_source, AL_BUFFERS_QUEUED, &queued);
		if (state == AL_STOPPED && queued > 0) alSourcePlay(_source); // it stopped because the queue was empty
		return queued > 0;
	}

	float Time() const {
		float within;
		alGetSourcef(_source, AL_SEC_OFFSET, &within);
		return float(_start % _reader.Length()) / float(_reader.Rate()) + within;
	}

private:
	static constexpr std::size_t PieceLength = 4410;
	static constexpr int Pieces = 48;
	static constexpr int FirstPieces = 20; // two seconds: a first frame is long, as it compiles shaders

	void Fill(int most, bool loop) {
		for (; most > 0 && !_free.empty(); most--) {
			std::size_t length = _reader.Read(_samples.data(), PieceLength);
			while (loop && length < PieceLength) { // the loop continues without a gap
				_reader.Seek(0);
				std::size_t more =
					_reader.Read(&_samples[length * std::size_t(_reader.Channels())], PieceLength - length);
				if (more == 0) break; // a damaged file
				length += more;
			}
			if (length == 0) return;
			ALuint buffer = _free.back();
			_free.pop_back();
			alBufferData(buffer, FormatOf(_reader), _samples.data(),
						 ALsizei(length * std::size_t(_reader.Channels()) * sizeof _samples[0]), _reader.Rate());
			alSourceQueueBuffers(_source, 1, &buffer);
		}
	}

	OggReader _reader;
	ALuint _source;
	std::array<ALuint, Pieces> _buffers;
	std::vector<ALuint> _free;
	std::vector<std::int16_t> _samples;
	std::size_t _start; // first sample of the piece that is playing
};

class SpeakerVoice : public Voice {
public:
	explicit SpeakerVoice(ALuint source) : _source(source) {
		// Gain and pitch already include the distance and the Doppler effect; OpenAL only does the direction.
		alSourcei(_source, AL_SOURCE_RELATIVE, AL_TRUE);
		alSourcef(_source, AL_ROLLOFF_FACTOR, 0);
		alSourcei(_source, AL_DIRECT_CHANNELS_SOFT, AL_TRUE);
	}
	~SpeakerVoice() override {
		Stop();
		alDeleteSources(1, &_source);
	}

	void Start(const AudioClip& clip, float time, const Sounding& sounding) override {
		constexpr float longest = 10;
		Stop();
		if (clip.Length() > longest) {
			_stream = std::make_unique<Stream>(clip, _source, time, sounding.loop);
		} else {
			_buffer = Speaker::Decode(clip);
			alSourcei(_source, AL_BUFFER, ALint(_buffer->id));
			alSourcef(_source, AL_SEC_OFFSET, time);
		}
		Apply(sounding);
		alSourcePlay(_source);
	}

	bool Continue(float, const Sounding& sounding) override {
		Apply(sounding);
		if (_stream) return _stream->Continue(sounding.loop);
		ALint state;
		alGetSourcei(_source, AL_SOURCE_STATE, &state);
		return state != AL_STOPPED;
	}

	void Stop() override {
		_stream = nullptr;
		alSourceStop(_source);
		alSourcei(_source, AL_BUFFER, 0);
		_buffer = nullptr;
	}

	bool IsCutOff() const override { return !Speaker::IsConnected(); }

	float Time() const override {
		if (_stream) return _stream->Time();
		float time;
		alGetSourcef(_source, AL_SEC_OFFSET, &time);
		return time;
	}

private:
	void Apply(const Sounding& sounding) {
		alSourcef(_source, AL_GAIN, sounding.gain);
		alSourcef(_source, AL_PITCH, sounding.pitch);
		alSourcei(_source, AL_LOOPING, sounding.loop && !_stream);
		// A sound from all around is placed at the listener. OpenAL's forward axis is -z.
		Vector3 way = sounding.width < 1 ? sounding.direction : Vector3();
		alSource3f(_source, AL_POSITION, way.x, way.y, -way.z);
		alSourcef(_source, AL_SOURCE_RADIUS, sounding.width);
	}

	ALuint _source;
	std::shared_ptr<const SpeakerBuffer> _buffer;
	std::unique_ptr<Stream> _stream;
};

// Where there is no sound card, the system's libraries say so in nine lines: they are dropped, for we say it in one.
ALCdevice* OpenCard() {
	const int errors = dup(STDERR_FILENO), nowhere = open("/dev/null", O_WRONLY);
	dup2(nowhere, STDERR_FILENO);
	ALCdevice* card = alcOpenDevice(nullptr);
	dup2(errors, STDERR_FILENO);
	close(errors);
	close(nowhere);
	return card;
}

}

Speaker::Speaker() : _device(OpenCard()) {
	// Clips are stored at a low volume, which this gain restores. The limiter catches the rare moment in which
	// everything peaks at once at the loudest setting.
	constexpr float outputGain = 4;
	constexpr ALCint attributes[] = {ALC_OUTPUT_LIMITER_SOFT, ALC_TRUE, 0};
	if (_device) _context = alcCreateContext(_device, attributes);
	if (!_context) {
		Log::Warning("There is no sound card: sounds play silently.");
		return;
	}
	alcMakeContextCurrent(_context);
	alListenerf(AL_GAIN, outputGain);
	Engine::PauseNotice().Subscribe([this](bool paused) {
		if (paused) {
			alcDevicePauseSOFT(_device);
		} else {
			alcDeviceResumeSOFT(_device);
		}
	});
}

Speaker::~Speaker() {
	alcMakeContextCurrent(nullptr);
	if (_context) alcDestroyContext(_context);
	if (_device) alcCloseDevice(_device);
}

std::unique_ptr<Voice> Speaker::MakeVoice() {
	static Speaker speaker;
	ALuint source = 0;
	if (!speaker._context || !IsConnected()) return nullptr;
	alGetError();
	alGenSources(1, &source);
	if (alGetError() != AL_NO_ERROR) return nullptr; // all of the card's voices are in use
	return std::make_unique<SpeakerVoice>(source);
}

bool Speaker::IsConnected() {
	ALCint connected = ALC_FALSE;
	alcGetIntegerv(alcGetContextsDevice(alcGetCurrentContext()), ALC_CONNECTED, 1, &connected);
	return connected == ALC_TRUE;
}

std::shared_ptr<const SpeakerBuffer> Speaker::Decode(const AudioClip& clip) {
	if (!clip._decoded) {
		OggReader reader(clip.Ogg());
		std::vector<std::int16_t> samples(reader.Length() * std::size_t(reader.Channels()));
		reader.Read(samples.data(), reader.Length());
		auto buffer = std::make_shared<SpeakerBuffer>();
		alBufferData(buffer->id, FormatOf(reader), samples.data(), ALsizei(samples.size() * sizeof samples[0]),
					 reader.Rate());
		clip._decoded = std::move(buffer);
	}
	return clip._decoded;
}
