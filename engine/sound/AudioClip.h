#pragma once

#include "engine/base/Object.h"

#include <memory>
#include <string>
#include <vector>

// A sound of the content folder, played by any number of sources at once.
class AudioClip : public Object {
public:
	// `ogg` is the content of an Ogg Vorbis file; throws for anything else.
	AudioClip(std::string name, std::vector<char> ogg);

	// The file's name without folder and ending.
	const std::string& Name() const { return _name; }
	// Seconds.
	float Length() const { return _length; }

	const std::vector<char>& Ogg() const { return _ogg; }
	std::string Describe() const override { return _name; }

private:
	friend class Speaker;

	std::string _name;
	std::vector<char> _ogg;
	float _length;
	mutable std::shared_ptr<const struct SpeakerBuffer> _decoded; // decoded when a sound card first plays it
};
