#include "engine/animation/Motion.h"

#include "engine/animation/Skeleton.h"
#include "engine/assets/ContentValue.h"
#include "engine/assets/ContentVector.h"
#include "engine/base/Curve.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <cmath>
#include <span>

namespace {

constexpr float samplesPerSecond = 60;

// A keyframe of a rotation, position or scale, or of a number, which is in x.
struct Key {
	float time;
	Vector3 value;
	bool hit; // arrives at full speed and stops at once
};
using Keys = std::vector<Key>;

struct Track {
	enum Kind { Turn, Move, Scale, Reach, Value } kind;
	std::string part;
	std::string number; // the number's name, for Value
	Keys keys = {};
	std::array<Curve, 3> curves = {};
	float late = 0;   // delay in seconds
	float length = 0; // the clip's length in seconds; 0: a loop

	Vector3 At(float time) const {
		// The delay fades to 0 at both ends of a clip, so that the next clip starts smoothly.
		float part = length > 0 ? time / length : 0.5f;
		time -= late * 4 * part * (1 - part);
		return {curves[0].Evaluate(time), curves[1].Evaluate(time), curves[2].Evaluate(time)};
	}
};

Vector3 ReadScale(const ContentValue& value) {
	return value.Is(ContentValue::Kind::Number) ? Vector3::One * float(value.Number()) : content::ReadVector(value);
}

// Sorts the keys of a clip, which are written by time, into a track for each part.
class TrackReader {
public:
	explicit TrackReader(const ContentValue& clip, float length) {
		for (const ContentValue& moment : clip.items) {
			if (!moment.IsCall("At")) continue;
			_time = TimeOf(moment, length);
			_hit = moment.labels.size() > 1;
			if (_hit && moment.labels[1] != "hit") moment.Fail("'hit' expected, not '" + moment.labels[1] + "'");
			if (!moment.items.empty()) moment.Fail("a part's name is missing");
			for (const ContentValue& part : moment.fields) ReadPart(part);
		}
		for (Track& track : _tracks) std::ranges::sort(track.keys, {}, &Key::time);
	}

	std::vector<Track>& Tracks() { return _tracks; }

private:
	void ReadPart(const ContentValue& part) {
		if (!part.Is(ContentValue::Kind::Table)) part.Fail("{ } expected");
		if (!part.items.empty()) return Add(part, Track::Turn, content::ReadVector(part));
		for (const ContentValue& field : part.fields) {
			if (field.name == "turn")
				Add(part, Track::Turn, content::ReadVector(field));
			else if (field.name == "move")
				Add(part, Track::Move, content::ReadVector(field));
			else if (field.name == "reach")
				Add(part, Track::Reach, content::ReadVector(field));
			else if (field.name == "scale")
				Add(part, Track::Scale, ReadScale(field));
			else
				Add(part, Track::Value, {float(field.Number()), 0, 0}, field.name);
		}
	}

	void Add(const ContentValue& part, Track::Kind kind, Vector3 value, const std::string& number = {}) {
		auto track = std::ranges::find_if(
			_tracks, [&](const Track& t) { return t.kind == kind && t.part == part.name && t.number == number; });
		if (track == _tracks.end()) track = _tracks.insert(track, Track{kind, part.name, number});
		for (const Key& key : track->keys) {
			if (key.time == _time) part.Fail("'" + part.name + "' has two keys at that time");
		}
		track->keys.push_back({_time, value, _hit});
	}

	float _time = 0;
	bool _hit = false;
	std::vector<Track> _tracks;
};

// A curve through one component of the keys. It is level at each turning point, so
// that it never overshoots a key.
Curve Through(const Keys& keys, float Vector3::* axis) {
	std::vector<Keyframe> frames;
	for (const Key& key : keys) frames.push_back({key.time, key.value.*axis});
	auto rise = [&](std::size_t i) {
		return (frames[i + 1].value - frames[i].value) / (frames[i + 1].time - frames[i].time);
	};
	for (std::size_t i = 0; i < frames.size(); i++) {
		float before = i > 0 ? rise(i - 1) : 0;
		float after = i + 1 < frames.size() ? rise(i) : 0;
		if (keys[i].hit) {
			frames[i].inTangent = 2 * before;
		} else if (before * after > 0) {
			frames[i].inTangent = frames[i].outTangent = 2 * before * after / (before + after);
		}
	}
	return Curve(std::move(frames));
}

// Repeats a loop's keys before and after it, so that it is smooth across its ends. If the last key differs
// from the first by a full turn, the rotation goes on.
void Unroll(Keys& keys, float length) {
	Vector3 gain;
	if (keys.back().time == length) {
		if (keys.front().time == 0) {
			gain = keys.back().value - keys.front().value;
			keys.pop_back();
		} else {
			keys.back().time = 0;
			std::ranges::rotate(keys, keys.end() - 1);
		}
	}
	Keys unrolled;
	for (float pass : {-1.0f, 0.0f, 1.0f, 2.0f}) {
		for (const Key& key : keys) unrolled.push_back({key.time + pass * length, key.value + gain * pass, key.hit});
	}
	keys = std::move(unrolled);
}

// The limbs of a clip that follow a `reach`.
class Limbs {
public:
	// Adds the bones of the limbs to `turned`.
	Limbs(const ContentValue& clip, const std::vector<Track>& tracks, const Skeleton* skeleton,
		  std::vector<std::string>& turned, const std::vector<std::string>& moved)
		: _skeleton(skeleton) {
		for (const Track& track : tracks) {
			if (track.kind != Track::Reach) continue;
			if (!skeleton) clip.Fail("to reach, a clip needs a Skeleton");
			Limb limb{&track, BoneOf(clip, track.part), -1};
			const ContentValue* holds = clip.Find("holds");
			const ContentValue* held = holds ? holds->Find(track.part) : nullptr;
			if (held) limb.seenFrom = BoneOf(*held, held->Text());
			// A limb that another is relative to is solved before it.
			_limbs.insert(held ? _limbs.end() : _limbs.begin(), limb);
			for (int bone = limb.end, i = 0; i < 3; i++, bone = skeleton->Bones()[bone].parent) {
				if (bone < 0) clip.Fail("'" + track.part + "' isn't the end of a limb of two bones");
				const std::string& name = skeleton->Bones()[bone].name;
				if (!std::ranges::count(turned, name)) turned.push_back(name);
			}
		}
		if (_limbs.empty()) return;
		for (const std::string& part : turned) _turned.push_back(skeleton->Find(part));
		for (const std::string& part : moved) _moved.push_back(skeleton->Find(part));
	}

	void Follow(float time, std::span<Quaternion> turns, std::span<const Vector3> moves) const {
		if (_limbs.empty()) return;
		Stance stance(*_skeleton);
		for (std::size_t i = 0; i < _turned.size(); i++) {
			if (_turned[i] >= 0) stance.turns[_turned[i]] = turns[i];
		}
		for (std::size_t i = 0; i < _moved.size(); i++) {
			if (_moved[i] >= 0) stance.moves[_moved[i]] = moves[i];
		}
		for (const Limb& limb : _limbs)
			stance.Reach(limb.end, limb.track->At(time), stance.turns[limb.end], limb.seenFrom);
		for (std::size_t i = 0; i < _turned.size(); i++) {
			if (_turned[i] >= 0) turns[i] = stance.turns[_turned[i]];
		}
	}

private:
	struct Limb {
		const Track* track;
		int end;
		int seenFrom;
	};

	int BoneOf(const ContentValue& call, const std::string& part) const {
		int bone = _skeleton->Find(part);
		if (bone < 0) call.Fail("no bone '" + part + "'");
		return bone;
	}

	const Skeleton* _skeleton;
	std::vector<Limb> _limbs;
	std::vector<int> _turned, _moved; // bone indices; negative: the part isn't in the skeleton
};

} // namespace

float TimeOf(const ContentValue& call, float length) {
	float time = -1;
	std::string_view text = call.Label();
	auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), time);
	if (text.empty() || error != std::errc() || end != text.data() + text.size()) {
		call.Fail("a time expected, as in " + call.text + "(0.5)");
	}
	if (time < 0 || time > length) call.Fail("that time lies outside of the clip");
	return time;
}

Motion::Motion(const ContentValue& clip, float length, bool loop, const Skeleton* skeleton) {
	std::vector<Track> tracks = std::move(TrackReader(clip, length).Tracks());
	bool moving = std::ranges::any_of(tracks, [](const Track& track) { return track.keys.size() > 1; });
	last = moving ? Max(1, CeilToInt(length * samplesPerSecond)) : 0;

	const ContentValue* late = clip.Find("late");
	for (const ContentValue* list : {late, clip.Find("holds")}) {
		for (std::size_t i = 0; list && i < list->fields.size(); i++) {
			const ContentValue& part = list->fields[i];
			if (!std::ranges::count(tracks, part.name, &Track::part))
				part.Fail("the clip doesn't move '" + part.name + "'");
		}
	}
	for (Track& track : tracks) {
		if (loop) Unroll(track.keys, length);
		if (const ContentValue* behind = late ? late->Find(track.part) : nullptr) track.late = float(behind->Number());
		track.length = loop ? 0 : length;
		track.curves = {Through(track.keys, &Vector3::x), Through(track.keys, &Vector3::y),
						Through(track.keys, &Vector3::z)};
		if (track.kind == Track::Turn) turned.push_back(track.part);
		if (track.kind == Track::Move) moved.push_back(track.part);
		if (track.kind == Track::Scale) scaled.push_back(track.part);
		if (track.kind == Track::Value) numbers.push_back({track.part, track.number});
	}
	Limbs limbs(clip, tracks, skeleton, turned, moved);

	for (int sample = 0; sample <= last; sample++) {
		float time = last > 0 ? length * float(sample) / float(last) : 0;
		std::size_t begin = turns.size();
		for (const Track& track : tracks) {
			if (track.kind == Track::Turn) turns.push_back(Quaternion::Euler(track.At(time)));
			if (track.kind == Track::Move) moves.push_back(track.At(time));
			if (track.kind == Track::Scale) scales.push_back(track.At(time));
			if (track.kind == Track::Value) values.push_back(track.At(time).x);
		}
		turns.resize(begin + turned.size());
		limbs.Follow(time, std::span(turns).last(turned.size()), std::span(moves).last(moved.size()));
		// Of a quaternion and its negation, takes the one nearer to the previous sample, for blending.
		for (std::size_t i = begin; sample > 0 && i < turns.size(); i++) {
			Quaternion& turn = turns[i];
			if (Dot(turn, turns[i - turned.size()]) < 0) turn = {-turn.x, -turn.y, -turn.z, -turn.w};
		}
	}
}
