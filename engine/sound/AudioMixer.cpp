/*
 * Finds a group's volume by parameter name: GetFloat, SetFloat and Blend go through GroupOf, which
 * strips the prefix, and FindGroup, whose first search builds the groups from the published names.
 */
#include "engine/sound/AudioMixer.h"

#include <cmath>
#include <stdexcept>

DATA_ASSET(AudioMixer)

void AudioMixerGroup::SetDecibels(float decibels) {
	_decibels = decibels;
	// Every 20 decibels are a factor of 10, so -20 gives 0.1; from -80 down the gain is exactly 0,
	// not 0.0001.
	_gain = decibels <= -80 ? 0 : std::pow(10.f, decibels / 20);
}

void AudioMixer::Publish(Publisher& mixer) { mixer.Required("groups", &AudioMixer::_names); }

Ref<AudioMixerGroup> AudioMixer::FindGroup(std::string_view name) const {
	if (_groups.empty()) {
		for (const std::string& each : _names) _groups.push_back(std::make_unique<AudioMixerGroup>(each));
	}
	for (const auto& group : _groups) {
		if (group->Name() == name) return group.get();
	}
	return nullptr;
}

AudioMixerGroup& AudioMixer::GroupOf(std::string_view parameter) const {
	constexpr std::string_view prefix = "Volume";
	Ref<AudioMixerGroup> group = parameter.starts_with(prefix) ? FindGroup(parameter.substr(prefix.size())) : nullptr;
	if (!group) throw std::out_of_range("the mixer has no parameter " + std::string(parameter));
	return *group;
}

float AudioMixer::GetFloat(std::string_view parameter) const { return GroupOf(parameter).Decibels(); }

void AudioMixer::SetFloat(std::string_view parameter, float decibels) { GroupOf(parameter).SetDecibels(decibels); }

void AudioMixer::Blend(const Snapshot& first, const Snapshot& second, float weight) {
	for (const auto& [parameter, decibels] : first) {
		auto other = second.find(parameter);
		// A parameter that only one snapshot has keeps its present volume. From -20 to 0, a weight
		// of 0.25 sets -15.
		if (other != second.end()) SetFloat(parameter, decibels + (other->second - decibels) * weight);
	}
}
