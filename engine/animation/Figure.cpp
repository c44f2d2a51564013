/*
 * Connects the names in a graph's rules with the objects of one figure, and writes finished poses
 * to them. Find fills lists that run parallel to those of the rules, so one index means the same
 * part in rules, pose and figure. CoverOf and Take rely on these lists, so Find has to come first,
 * with the same rules. Rest poses are kept in a list that the caller owns, and turns, moves and
 * scales are applied relative to them.
 */
#include "engine/animation/Figure.h"

#include "engine/picture/MeshRenderer.h"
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
	if (name == "..") return object.Parent();
	return name == "." ? &object : object.Find(name);
}

// Records a part's pose only when it is first met. Finding parts again in the middle of an
// animation thus doesn't mistake the animated pose for the rest. The reference holds until the
// next insertion.
const RestingPart& RestOf(SceneObject& part, std::vector<RestingPart>& rests) {
	auto rest = std::ranges::find(rests, &part, [](const RestingPart& r) { return r.part.Get(); });
	if (rest == rests.end()) {
		rest = rests.insert(rest, {&part, part.LocalPosition(), part.LocalRotation(), part.LocalScale()});
	}
	return *rest;
}

// Brings the product back to length 1: a length of 0.5 gives the square 0.25 and the factor 2.
// Below a length of 0.001 no direction can be relied on, and the rest pose is used.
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

	_numbers.clear();
	for (const Motion::Number& number : rules.numbers) {
		Number found{PartOf(object, number.part), nullptr, -1, PropertyId(number.name)};
		if (found.object) {
			for (Ref<MeshRenderer> renderer : found.object->GetAllBelow<MeshRenderer>()) {
				int shape = renderer->GetMesh() ? renderer->GetMesh()->FindBlendShape(number.name) : -1;
				// The first renderer is the fallback for setting a property; one whose mesh has
				// the blend shape replaces it and ends the search. If none has it, blendShape
				// stays -1.
				if (!found.renderer || shape >= 0) found.renderer = renderer;
				found.blendShape = shape;
				if (shape >= 0) break;
			}
		}
		_numbers.push_back(found);
	}
}

Pose::Indices Figure::CoverOf(const AnimatorRules& rules, const AnimatorRules::Layer& layer) const {
	auto isBelow = [&](Ref<SceneObject> part) {
		if (layer.parts.empty()) return true;
		// Climbs from the part through its parents. A missing part is below nothing, so only a
		// layer that names no parts covers it.
		for (; part; part = part->Parent()) {
			if (std::ranges::count(layer.parts, part->Name())) return true;
		}
		return false;
	};
	auto add = [&](const std::vector<std::uint16_t>& indices, const auto& parts, std::vector<std::uint16_t>& covered) {
		for (std::uint16_t index : indices) {
			// Several clips may animate the same part, but its index is listed once.
			if (!std::ranges::count(covered, index) && isBelow(parts[index].object)) covered.push_back(index);
		}
	};
	Pose::Indices covered;
	for (const AnimatorRules::State& state : layer.states) {
		for (const AnimatorRules::Voice& voice : state.voices) {
			const AnimatorRules::Clip& clip = rules.clips[voice.clip];
			add(clip.turned, _turned, covered.turns);
			add(clip.moved, _moved, covered.moves);
			add(clip.scaled, _scaled, covered.scales);
			add(clip.numbers, _numbers, covered.numbers);
		}
	}
	return covered;
}

// The pose must have been sized by the same rules. Lost parts are skipped. A rest height of 1 with
// a move of 0.2 gives 1.2, while numbers are set as they are, without a rest value.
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
	for (std::size_t i = 0; i < _numbers.size(); i++) {
		const Number& number = _numbers[i];
		if (!number.renderer) continue;
		if (number.blendShape >= 0) {
			// Compared first, so that an unchanged value costs no new block.
			number.renderer->SetBlendWeight(number.blendShape, pose.numbers[i]);
		} else if (number.renderer->PropertyBlock().GetFloat(number.property) != pose.numbers[i]) {
			static Properties block;
			// Starts from the renderer's present block, so that its other properties are kept. The
			// static block is shared by all figures.
			block = number.renderer->PropertyBlock();
			block.SetFloat(number.property, pose.numbers[i]);
			number.renderer->SetPropertyBlock(block);
		}
	}
}
