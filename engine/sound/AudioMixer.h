#pragma once

#include "engine/base/Object.h"

#include <initializer_list>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

// Sources that are turned up and down together.
class AudioMixerGroup : public Object {
public:
	explicit AudioMixerGroup(std::string name) : _name(std::move(name)) {}

	const std::string& Name() const { return _name; }
	float Volume() const { return _decibels; }
	// The same as a factor of the amplitude.
	float Gain() const { return _gain; }

	std::string Describe() const override { return _name; }

private:
	friend class AudioMixer;

	std::string _name;
	float _decibels = 0;
	float _gain = 1;
};

// The groups that sources play through. Each has a volume in decibels that is set
// by the name "Volume" + group, also while its sources play; -80 is silence.
class AudioMixer : public Object {
public:
	// Volumes by parameter name.
	using Snapshot = std::map<std::string, float, std::less<>>;

	explicit AudioMixer(std::initializer_list<std::string_view> groups);
	explicit AudioMixer(const std::vector<std::string>& groups);

	// None for an unknown name.
	Ref<AudioMixerGroup> FindGroup(std::string_view name) const;

	// Throws for an unknown parameter.
	void SetFloat(std::string_view parameter, float decibels);
	float GetFloat(std::string_view parameter) const;

	// Sets what both snapshots name to a value between them: 0 is from, 1 is to.
	void Blend(const Snapshot& from, const Snapshot& to, float weight);

private:
	AudioMixerGroup& GroupOf(std::string_view parameter) const;

	std::vector<std::unique_ptr<AudioMixerGroup>> _groups;
};
