/*
 * Builds a pose as the rest pose plus weighted differences, and blends finished poses value by
 * value. Reset has to come first, since it sizes the lists by the rules and Add sums into them.
 * Where the weights add up to less than 1, the rest pose makes up the remainder.
 */
#include "engine/animation/Pose.h"

namespace {

// The result isn't normalized: Figure does that at last.
Quaternion LerpUnclamped(Quaternion a, Quaternion b, float ratio) {
	float rest = 1 - ratio;
	return {a.x * rest + b.x * ratio, a.y * rest + b.y * ratio, a.z * rest + b.z * ratio, a.w * rest + b.w * ratio};
}
using ::LerpUnclamped;

// The two samples of a clip around a normalized time.
struct Moment {
	// Expects a position from 0 to 1. With last = 60, 0.505 gives samples 30 and 31 at ratio 0.3;
	// position 1 gives 59 and 60 at ratio 1, so `second` stays in range. A motion of one sample
	// gives 0, 0 and ratio 0.
	Moment(const Motion& motion, float position) {
		float at = position * float(motion.last);
		first = Min(int(at), Max(motion.last - 1, 0));
		second = Min(first + 1, motion.last);
		ratio = at - float(first);
	}

	int first, second;
	float ratio;
};

template <class T>
void MixAll(std::vector<T>& values, const std::vector<T>& others, float weight,
			const std::vector<std::uint16_t>& indices) {
	for (std::uint16_t i : indices) values[i] = LerpUnclamped(values[i], others[i], weight);
}

template <class T>
void MixAll(std::vector<T>& values, const std::vector<T>& others, float weight) {
	// Both lists need the same length, as after a Reset with the same rules.
	for (std::size_t i = 0; i < values.size(); i++) values[i] = LerpUnclamped(values[i], others[i], weight);
}

} // namespace

void Pose::Reset(const AnimatorRules& rules) {
	turns.assign(rules.turned.size(), Quaternion::Identity);
	moves.assign(rules.moved.size(), Vector3::Zero);
	scales.assign(rules.scaled.size(), Vector3::One);
	numbers.assign(rules.numbers.size(), 0);
}

void Pose::Add(const AnimatorRules::Clip& clip, float position, float weight) {
	const Motion& motion = clip.clip->GetMotion();
	Moment moment(motion, position);

	std::size_t count = clip.turned.size();
	const Quaternion* a = motion.turns.data() + moment.first * count;
	const Quaternion* b = motion.turns.data() + moment.second * count;
	for (std::size_t i = 0; i < count; i++) {
		Quaternion turn = LerpUnclamped(a[i], b[i], moment.ratio);
		// A quaternion and its negation are the same rotation, so the one with positive w is
		// summed; opposite signs would cancel out.
		float share = turn.w < 0 ? -weight : weight;
		Quaternion& sum = turns[clip.turned[i]];
		// Subtracting the weight from w takes away the identity's share: from identity, a turn
		// with w 0.8 at weight 0.25 leaves w = 1 + 0.2 - 0.25 = 0.95.
		sum = {sum.x + turn.x * share, sum.y + turn.y * share, sum.z + turn.z * share, sum.w + turn.w * share - weight};
	}

	// Like the rotations above, other values are added as differences from the rest pose.
	auto add = [&](auto& sums, const auto& indices, const auto& samples, auto rest) {
		for (std::size_t i = 0; i < indices.size(); i++) {
			auto value = LerpUnclamped(samples[moment.first * indices.size() + i],
									   samples[moment.second * indices.size() + i], moment.ratio);
			sums[indices[i]] += (value - rest) * weight;
		}
	};
	add(moves, clip.moved, motion.moves, Vector3::Zero);
	add(scales, clip.scaled, motion.scales, Vector3::One);
	add(numbers, clip.numbers, motion.values, 0.0f);
}

void Pose::Mix(const Pose& other, float weight) {
	MixAll(turns, other.turns, weight);
	MixAll(moves, other.moves, weight);
	MixAll(scales, other.scales, weight);
	MixAll(numbers, other.numbers, weight);
}

// Values that `indices` doesn't list keep what they had.
void Pose::Mix(const Pose& other, float weight, const Indices& indices) {
	MixAll(turns, other.turns, weight, indices.turns);
	MixAll(moves, other.moves, weight, indices.moves);
	MixAll(scales, other.scales, weight, indices.scales);
	MixAll(numbers, other.numbers, weight, indices.numbers);
}
