/*
 * Ties each of the four value types to its getter and setter of Properties; Set, UpdateCache and
 * the constructor of the template go through these specialisations. A further type needs its own
 * pair here, or it won't link.
 */
#include "game/core/render/ShaderPropertyValue.h"

template <>
void ShaderPropertyValue<int>::Write(Properties& target, const int& value) const {
	target.SetInt(_propertyId, value);
}
template <>
void ShaderPropertyValue<float>::Write(Properties& target, const float& value) const {
	target.SetFloat(_propertyId, value);
}
template <>
void ShaderPropertyValue<Color>::Write(Properties& target, const Color& value) const {
	target.SetColor(_propertyId, value);
}
template <>
void ShaderPropertyValue<Vector3>::Write(Properties& target, const Vector3& value) const {
	// Properties take vectors of four parts, so the fourth is written as 0, and Read drops it.
	target.SetVector(_propertyId, {value.x, value.y, value.z, 0});
}

template <>
int ShaderPropertyValue<int>::Read(const Properties& target) const {
	return target.GetInt(_propertyId);
}
template <>
float ShaderPropertyValue<float>::Read(const Properties& target) const {
	return target.GetFloat(_propertyId);
}
template <>
Color ShaderPropertyValue<Color>::Read(const Properties& target) const {
	return target.GetColor(_propertyId);
}
template <>
Vector3 ShaderPropertyValue<Vector3>::Read(const Properties& target) const {
	Vector4 value = target.GetVector(_propertyId);
	return {value.x, value.y, value.z};
}
