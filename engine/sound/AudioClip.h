#pragma once

#include "engine/base/Object.h"

#include <memory>
#include <string>
#include <vector>

// A sound of the content folder, played by any number of sources at once.
class AudioClip : public Object {
public:
	// Takes the bytes of an Ogg Vorbis file; throws when they are none.
	AudioClip(std::string name, std::vector<char> ogg);
	~AudioClip() override;

	// The file's name without folder and ending.
	const std::string& Name() const { return _name; }
	// In seconds.
	float Length() const { return _length; }

	std::string Describe() const override { return _name; }

private:
	friend class OggReader;
	friend class SpeakerVoice;

	std::string _name;
	std::vector<char> _ogg;
	float _length = 0;
	std::shared_ptr<const class SpeakerBuffer> _buffer; // decoded when a speaker first plays it
};
