#include "engine/animation/Figure.h"

#include "engine/world/Publish.h"

#include <algorithm>

void RestingPart::Publish(Publisher& rest) {
	rest.Required("part", &RestingPart::part);
	rest.Required("position", &RestingPart::position);
	rest.Required("rotation", &RestingPart::rotation);
	rest.Required("scale", &RestingPart::scale);
}

namespace {

Ref<SceneObject> PartOf(SceneObject& object, const std::string& name) {
	return name == "." ? &object : object.Find(name);
}

const RestingPart& RestOf(SceneObject& part, std::vector<RestingPart>& rests) {
	auto rest = std::ranges::find(rests, &part, [](const RestingPart& r) { return r.part.Get(); });
	if (rest == rests.end()) {
		rest = rests.insert(rest, {&part, part.LocalPosition(), part.LocalRotation(), part.LocalScale()});
	}
	return *rest;
}

Quaternion Joined(Quaternion rest, Quaternion turn) {
	Quaternion joined = rest * turn;
	float sqrLength = Dot(joined, joined);
	if (sqrLength < 1e-6f) return rest;
	float factor = 1 / std::sqrt(sqrLength);
	return {joined.x * factor, joined.y * factor, joined.z * factor, joined.w * factor};
}

} // namespace

void Figure::Find(const AnimatorRules& rules, SceneObject& object, std::vector<RestingPart>& rests) {
	auto find = [&](const std::vector<std::string>& names, auto& parts, auto RestingPart::* rest) {
		parts.clear();
		for (const std::string& name : names) {
			Ref<SceneObject> part = PartOf(object, name);
			if (part)
				parts.push_back({part, RestOf(*part, rests).*rest});
			else
				parts.push_back({});
		}
	};
	find(rules.turned, _turned, &RestingPart::rotation);
	find(rules.moved, _moved, &RestingPart::position);
	find(rules.scaled, _scaled, &RestingPart::scale);
}

Pose::Places Figure::CoverOf(const AnimatorRules& rules, const AnimatorRules::Layer& layer) const {
	auto isBelow = [&](Ref<SceneObject> part) {
		if (layer.parts.empty()) return true;
		for (; part; part = part->Parent()) {
			if (std::ranges::count(layer.parts, part->Name())) return true;
		}
		return false;
	};
	auto add = [&](const std::vector<std::uint16_t>& places, const auto& parts, std::vector<std::uint16_t>& covered) {
		for (std::uint16_t place : places) {
			if (!std::ranges::count(covered, place) && isBelow(parts[place].object)) covered.push_back(place);
		}
	};
	Pose::Places covered;
	for (const AnimatorRules::State& state : layer.states) {
		for (const AnimatorRules::Voice& voice : state.voices) {
			const AnimatorRules::Clip& clip = rules.clips[voice.clip];
			add(clip.turned, _turned, covered.turns);
			add(clip.moved, _moved, covered.moves);
			add(clip.scaled, _scaled, covered.scales);
		}
	}
	return covered;
}

void Figure::Take(const Pose& pose) {
	for (std::size_t i = 0; i < _turned.size(); i++) {
		if (SceneObject* part = _turned[i].object.Get()) part->SetLocalRotation(Joined(_turned[i].rest, pose.turns[i]));
	}
	for (std::size_t i = 0; i < _moved.size(); i++) {
		if (SceneObject* part = _moved[i].object.Get()) part->SetLocalPosition(_moved[i].rest + pose.moves[i]);
	}
	for (std::size_t i = 0; i < _scaled.size(); i++) {
		if (SceneObject* part = _scaled[i].object.Get()) part->SetLocalScale(Scale(_scaled[i].rest, pose.scales[i]));
	}
}
