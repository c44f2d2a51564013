/*
 * Turns property names into numbers and keeps values in a short list that is searched from front
 * to back. Setters go through Change, which creates a missing value and raises the version;
 * getters go through Find and return zero or none if it finds nothing.
 */
#include "engine/picture/Properties.h"

#include "engine/picture/Texture.h"

#include <deque>
#include <unordered_map>

namespace {

// The keys are views into `names`. A deque doesn't move its elements as it grows, so they stay
// valid.
struct Names {
	std::unordered_map<std::string_view, int> numbers;
	std::deque<std::string> names;
};
// Created at first use, because other files have constants of type PropertyId that are built
// before main.
Names& AllNames() {
	static Names names;
	return names;
}

}

PropertyId::PropertyId(std::string_view name) {
	Names& all = AllNames();
	auto found = all.numbers.find(name);
	if (found == all.numbers.end()) {
		// Stored first, so that the key refers to this copy and not to the caller's text. The
		// first name gets number 0.
		all.names.emplace_back(name);
		found = all.numbers.emplace(all.names.back(), int(all.names.size()) - 1).first;
	}
	_number = found->second;
}

const std::string& PropertyId::Name() const { return AllNames().names[_number]; }

const Properties::Value* Properties::Find(PropertyId id) const {
	for (const Value& value : _values) {
		if (value.id == id) return &value;
	}
	return nullptr;
}

// The reference holds until another value is added or the list is cleared.
Properties::Value& Properties::Change(PropertyId id) {
	_version++;
	if (const Value* value = Find(id)) return const_cast<Value&>(*value);
	return _values.emplace_back(Value{.id = id});
}

void Properties::SetFloat(PropertyId id, float number) { SetVector(id, {number, 0, 0, 0}); }

void Properties::SetInt(PropertyId id, int number) {
	Value& value = Change(id);
	// Kept apart from the float, which would turn 16777217 into 16777216.
	value.whole = number;
	value.vector = {float(number), 0, 0, 0};
}

void Properties::SetColor(PropertyId id, Color color) { SetVector(id, {color.r, color.g, color.b, color.a}); }

void Properties::SetVector(PropertyId id, Vector4 vector) {
	Value& value = Change(id);
	value.vector = vector;
	// Converting a float beyond the range of int is undefined, so 3e9 is stored as 2100000000.
	value.whole = int(Clamp(vector.x, -2.1e9f, 2.1e9f));
}

void Properties::SetVectors(PropertyId id, const std::vector<Vector4>& vectors) { Change(id).vectors = vectors; }

void Properties::SetTexture(PropertyId id, Ref<Texture> texture) { Change(id).texture = texture; }

float Properties::GetFloat(PropertyId id) const { return GetVector(id).x; }

int Properties::GetInt(PropertyId id) const {
	const Value* value = Find(id);
	return value ? value->whole : 0;
}

Color Properties::GetColor(PropertyId id) const {
	Vector4 v = GetVector(id);
	return {v.x, v.y, v.z, v.w};
}

Vector4 Properties::GetVector(PropertyId id) const {
	const Value* value = Find(id);
	return value ? value->vector : Vector4();
}

std::vector<Vector4> Properties::GetVectors(PropertyId id) const {
	const Value* value = Find(id);
	return value ? value->vectors : std::vector<Vector4>();
}

Ref<Texture> Properties::GetTexture(PropertyId id) const {
	const Value* value = Find(id);
	return value ? value->texture : nullptr;
}

void Properties::Clear() {
	_values.clear();
	// Counts on instead of restarting, so that clearing is noticed as a change.
	_version++;
}

Properties& GlobalProperties() {
	static Properties globals;
	return globals;
}
