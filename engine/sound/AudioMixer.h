#pragma once

#include "engine/assets/DataAsset.h"

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

// A group of sources with a common volume.
class AudioMixerGroup : public Object {
public:
	explicit AudioMixerGroup(std::string name) : _name(std::move(name)) {}

	const std::string& Name() const { return _name; }
	float Decibels() const { return _decibels; }
	void SetDecibels(float decibels);    // -80 is silence
	float Gain() const { return _gain; } // the volume as a factor

	std::string Describe() const override { return _name; }

private:
	std::string _name;
	float _decibels = 0;
	float _gain = 1;
};

// The groups that sources play through, named by content:
//
//	AudioMixer { groups = { 'BGM', 'SE' } }
//
// The volume of the group BGM is the parameter VolumeBGM. It counts at once, also for
// what is playing.
class AudioMixer : public DataAsset {
public:
	static void Publish(Publisher& mixer);

	// None for an unknown name.
	Ref<AudioMixerGroup> FindGroup(std::string_view name) const;

	// In decibels. An unknown parameter throws.
	float GetFloat(std::string_view parameter) const;
	void SetFloat(std::string_view parameter, float decibels);

	// Volumes in decibels, by parameter. Blend sets those between two snapshots: 0 is the first, 1 the second.
	using Snapshot = std::map<std::string, float, std::less<>>;
	void Blend(const Snapshot& first, const Snapshot& second, float weight);

private:
	AudioMixerGroup& GroupOf(std::string_view parameter) const;

	std::vector<std::string> _names;
	mutable std::vector<std::unique_ptr<AudioMixerGroup>> _groups; // made on the first use
};
