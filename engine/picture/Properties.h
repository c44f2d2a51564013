#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <string_view>
#include <vector>

class Texture;

// The name of a value that shaders read, such as "_color", looked up once.
class PropertyId {
public:
	PropertyId(std::string_view name);
	PropertyId(const char* name) : PropertyId(std::string_view(name)) {}

	int Number() const { return _number; }
	const std::string& Name() const;

	friend bool operator==(PropertyId, PropertyId) = default;

private:
	int _number;
};

// Named values for shaders: those of a material, of a single renderer, or global ones. What was set
// reads back, with a picture or without; what never was reads as 0 or none.
class Properties {
public:
	void SetFloat(PropertyId id, float value);
	void SetInt(PropertyId id, int value);
	void SetColor(PropertyId id, Color value);
	void SetVector(PropertyId id, Vector4 value);
	void SetVectors(PropertyId id, const std::vector<Vector4>& values);
	void SetTexture(PropertyId id, Ref<Texture> texture);

	float GetFloat(PropertyId id) const;
	int GetInt(PropertyId id) const;
	Color GetColor(PropertyId id) const;
	Vector4 GetVector(PropertyId id) const;
	std::vector<Vector4> GetVectors(PropertyId id) const;
	Ref<Texture> GetTexture(PropertyId id) const;

	bool Has(PropertyId id) const { return Find(id) != nullptr; }
	bool IsEmpty() const { return _values.empty(); }
	void Clear();

	struct Value {
		PropertyId id;
		int whole = 0; // an integer keeps all its digits
		Vector4 vector;
		Ref<Texture> texture;
		std::vector<Vector4> vectors;
	};
	const std::vector<Value>& Values() const { return _values; }
	const Value* Find(PropertyId id) const;
	// Grows with every change.
	unsigned Version() const { return _version; }

private:
	Value& Change(PropertyId id);

	std::vector<Value> _values;
	unsigned _version = 0;
};

// The values that every shader can read: wind, season, time of day. A material or a renderer that has
// a value of the same name goes before them.
Properties& GlobalProperties();
