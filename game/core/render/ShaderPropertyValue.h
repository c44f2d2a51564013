#pragma once

#include "engine/base/Math.h"
#include "engine/picture/Material.h"

// A shader property, bound to its name. Writes take effect at once, and the last value is cached.
// T is int, float, Color or Vector3.
template <class T>
class ShaderPropertyValue {
public:
	virtual ~ShaderPropertyValue() = default;

	void Set(const T& value) {
		_cachedValue = value;
		if (Properties* target = Target()) Write(*target, value);
	}
	// Reads the property's present value, which other code may have set.
	T Get() {
		UpdateCache();
		return _cachedValue;
	}
	void UpdateCache() {
		const Properties* target = Target();
		_cachedValue = Read(target ? *target : Properties());
	}
	// The value that was last set or read through this object.
	const T& CachedValue() const { return _cachedValue; }

	::PropertyId PropertyId() const { return _propertyId; }

protected:
	explicit ShaderPropertyValue(::PropertyId id) : _propertyId(id), _cachedValue(Read({})) {}
	// The properties that hold the value; null when there are none.
	virtual Properties* Target() const = 0;

private:
	void Write(Properties& target, const T& value) const;
	T Read(const Properties& target) const;

	::PropertyId _propertyId;
	T _cachedValue;
};

// A property of one material. Without a material, writes are only cached, and the value reads as zero.
template <class T>
class ShaderMaterialPropertyValue : public ShaderPropertyValue<T> {
public:
	explicit ShaderMaterialPropertyValue(PropertyId id) : ShaderPropertyValue<T>(id) {}

	// False, and nothing changes, when the material has no such property.
	bool SetMaterial(Ref<Material> mat) {
		if (!mat->HasProperty(this->PropertyId())) return false;
		_material = mat;
		this->UpdateCache();
		return true;
	}

protected:
	Properties* Target() const override { return _material.Get(); }

private:
	Ref<Material> _material;
};
using ShaderIntProperty = ShaderMaterialPropertyValue<int>;
using ShaderFloatProperty = ShaderMaterialPropertyValue<float>;
using ShaderColorProperty = ShaderMaterialPropertyValue<Color>;
using ShaderVectorProperty = ShaderMaterialPropertyValue<Vector3>;

// A global property, which all shaders share.
template <class T>
class ShaderGlobalPropertyValue : public ShaderPropertyValue<T> {
public:
	explicit ShaderGlobalPropertyValue(PropertyId id) : ShaderPropertyValue<T>(id) {}

protected:
	Properties* Target() const override { return &GlobalProperties(); }
};
using ShaderGlobalIntProperty = ShaderGlobalPropertyValue<int>;
using ShaderGlobalFloatProperty = ShaderGlobalPropertyValue<float>;
using ShaderGlobalColorProperty = ShaderGlobalPropertyValue<Color>;
using ShaderGlobalVectorProperty = ShaderGlobalPropertyValue<Vector3>;
