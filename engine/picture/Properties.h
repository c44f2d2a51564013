#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <string_view>
#include <vector>

class Texture;

// The name of a shader property, such as "_color", as a number that is quick to compare.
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

// Values of shader properties: those of a material, of a single renderer, or global ones. They can be read
// back, also when nothing is drawn; a property that was never set reads as 0 or none.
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
		int whole = 0; // an integer, which a float couldn't hold exactly
		Vector4 vector;
		Ref<Texture> texture;
		std::vector<Vector4> vectors;
	};
	const std::vector<Value>& Values() const { return _values; }
	const Value* Find(PropertyId id) const;
	// Changes with every value that is set.
	unsigned Version() const { return _version; }

private:
	Value& Change(PropertyId id);

	std::vector<Value> _values;
	unsigned _version = 0;
};

// Values for all shaders: wind, season, time of day. A material's or renderer's value of the same name
// overrides them.
Properties& GlobalProperties();
