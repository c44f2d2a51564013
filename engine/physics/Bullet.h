/*
 * Converts vectors, quaternions and poses component by component between the engine's types and
 * Bullet's. No axis is flipped and no scale applied, so both use the same coordinates.
 */
#pragma once

// Private to physics: conversions between our types and Bullet's.

#include "engine/base/Math.h"

#include <btBulletDynamicsCommon.h>

inline btVector3 ToBullet(Vector3 v) { return {v.x, v.y, v.z}; }
inline btQuaternion ToBullet(Quaternion q) { return {q.x, q.y, q.z, q.w}; }
inline btTransform ToBullet(Vector3 position, Quaternion rotation) {
	return btTransform(ToBullet(rotation), ToBullet(position));
}
inline Vector3 FromBullet(const btVector3& v) { return {v.x(), v.y(), v.z()}; }
inline Quaternion FromBullet(const btQuaternion& q) { return {q.x(), q.y(), q.z(), q.w()}; }
