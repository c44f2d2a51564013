#pragma once

#include <cmath>
#include <concepts>

// Numbers, vectors and rotations of the scene world. Left-handed: x right, y up, z forward; angles are in
// degrees, and a positive yaw turns from forward to the right. Everything is single precision.

inline constexpr float Pi = 3.14159265358979f;
inline constexpr float DegreesToRadians = Pi / 180.0f;
inline constexpr float RadiansToDegrees = 180.0f / Pi;

// Equal but for rounding errors, relative to the larger of the two.
bool Approximately(float a, float b);

template <class T>
constexpr T Min(T a, T b) {
	return b < a ? b : a;
}
template <class T>
constexpr T Max(T a, T b) {
	return a < b ? b : a;
}
template <class T>
constexpr T Clamp(T value, T lowest, T highest) {
	return value < lowest ? lowest : highest < value ? highest : value;
}
constexpr float Clamp01(float value) { return Clamp(value, 0.0f, 1.0f); }

// Halves go to the even neighbour: 0.5 gives 0, 1.5 gives 2.
inline float Round(float value) { return std::nearbyint(value); }
inline int RoundToInt(float value) { return static_cast<int>(std::nearbyint(value)); }
inline int FloorToInt(float value) { return static_cast<int>(std::floor(value)); }
inline int CeilToInt(float value) { return static_cast<int>(std::ceil(value)); }

// Lerp stays between its ends; LerpUnclamped goes on beyond them.
constexpr float LerpUnclamped(float from, float to, float ratio) { return from + (to - from) * ratio; }
constexpr float Lerp(float from, float to, float ratio) { return LerpUnclamped(from, to, Clamp01(ratio)); }
// The ratio for which Lerp gives the value, clamped to 0 to 1; 0 when both ends are equal.
constexpr float InverseLerp(float from, float to, float value) {
	return from == to ? 0.0f : Clamp01((value - from) / (to - from));
}
constexpr float SmoothStep(float from, float to, float ratio) {
	const float t = Clamp01(ratio);
	return LerpUnclamped(from, to, t * t * (3.0f - 2.0f * t));
}

// Repeat wraps a value into [0, length); PingPong folds it back and forth between 0 and length.
float Repeat(float value, float length);
float PingPong(float value, float length);

float MoveTowards(float current, float target, float maxStep);
// Moves towards a target like a damped spring. The caller keeps the velocity between calls.
float SmoothDamp(float current, float target, float& velocity, float smoothTime, float deltaTime,
				 float maxSpeed = INFINITY);

// The difference or blend of two angles takes the shorter direction.
float DeltaAngle(float from, float to); // above -180, up to 180
float LerpAngle(float from, float to, float ratio);
float MoveTowardsAngle(float current, float target, float maxStep);
float SmoothDampAngle(float current, float target, float& velocity, float smoothTime, float deltaTime,
					  float maxSpeed = INFINITY);

// Vectors are equal when they lie within 1e-5 of each other; the direction of anything shorter is zero.

struct Vector2 {
	float x = 0, y = 0;

	static const Vector2 Zero, One, Up, Right;

	float Length() const { return std::sqrt(x * x + y * y); }
	constexpr float SqrLength() const { return x * x + y * y; }
	Vector2 Normalized() const;

	constexpr Vector2 operator-() const { return {-x, -y}; }
	constexpr Vector2& operator+=(Vector2 v) { return *this = {x + v.x, y + v.y}; }
	constexpr Vector2& operator-=(Vector2 v) { return *this = {x - v.x, y - v.y}; }
	constexpr Vector2& operator*=(float factor) { return *this = {x * factor, y * factor}; }
	constexpr Vector2& operator/=(float divisor) { return *this = {x / divisor, y / divisor}; }
	friend constexpr Vector2 operator+(Vector2 a, Vector2 b) { return a += b; }
	friend constexpr Vector2 operator-(Vector2 a, Vector2 b) { return a -= b; }
	friend constexpr Vector2 operator*(Vector2 v, float factor) { return v *= factor; }
	friend constexpr Vector2 operator*(float factor, Vector2 v) { return v *= factor; }
	friend constexpr Vector2 operator/(Vector2 v, float divisor) { return v /= divisor; }
};
inline constexpr Vector2 Vector2::Zero{0, 0}, Vector2::One{1, 1}, Vector2::Up{0, 1}, Vector2::Right{1, 0};

struct Vector3 {
	float x = 0, y = 0, z = 0;

	static const Vector3 Zero, One, Up, Down, Right, Left, Forward, Back;

	float Length() const { return std::sqrt(x * x + y * y + z * z); }
	constexpr float SqrLength() const { return x * x + y * y + z * z; }
	Vector3 Normalized() const;
	// The vector with y set to 0.
	constexpr Vector3 Flat() const { return {x, 0, z}; }

	constexpr Vector3 operator-() const { return {-x, -y, -z}; }
	constexpr Vector3& operator+=(Vector3 v) { return *this = {x + v.x, y + v.y, z + v.z}; }
	constexpr Vector3& operator-=(Vector3 v) { return *this = {x - v.x, y - v.y, z - v.z}; }
	constexpr Vector3& operator*=(float factor) { return *this = {x * factor, y * factor, z * factor}; }
	constexpr Vector3& operator/=(float divisor) { return *this = {x / divisor, y / divisor, z / divisor}; }
	friend constexpr Vector3 operator+(Vector3 a, Vector3 b) { return a += b; }
	friend constexpr Vector3 operator-(Vector3 a, Vector3 b) { return a -= b; }
	friend constexpr Vector3 operator*(Vector3 v, float factor) { return v *= factor; }
	friend constexpr Vector3 operator*(float factor, Vector3 v) { return v *= factor; }
	friend constexpr Vector3 operator/(Vector3 v, float divisor) { return v /= divisor; }
};
inline constexpr Vector3 Vector3::Zero{0, 0, 0}, Vector3::One{1, 1, 1}, Vector3::Up{0, 1, 0}, Vector3::Down{0, -1, 0},
	Vector3::Right{1, 0, 0}, Vector3::Left{-1, 0, 0}, Vector3::Forward{0, 0, 1}, Vector3::Back{0, 0, -1};

struct Vector4 {
	float x = 0, y = 0, z = 0, w = 0;

	constexpr Vector4 operator-() const { return {-x, -y, -z, -w}; }
	constexpr Vector4& operator+=(Vector4 v) { return *this = {x + v.x, y + v.y, z + v.z, w + v.w}; }
	constexpr Vector4& operator-=(Vector4 v) { return *this = {x - v.x, y - v.y, z - v.z, w - v.w}; }
	constexpr Vector4& operator*=(float factor) { return *this = {x * factor, y * factor, z * factor, w * factor}; }
	constexpr Vector4& operator/=(float factor) { return *this = {x / factor, y / factor, z / factor, w / factor}; }
	friend constexpr Vector4 operator+(Vector4 a, Vector4 b) { return a += b; }
	friend constexpr Vector4 operator-(Vector4 a, Vector4 b) { return a -= b; }
	friend constexpr Vector4 operator*(Vector4 v, float factor) { return v *= factor; }
	friend constexpr Vector4 operator*(float factor, Vector4 v) { return v *= factor; }
	friend constexpr Vector4 operator/(Vector4 v, float divisor) { return v /= divisor; }
};

// Red, green, blue and opacity, each 0 to 1. Brighter than 1 is light that glows.
struct Color {
	float r = 0, g = 0, b = 0, a = 1;

	static const Color White, Black, Clear;

	constexpr Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }

	constexpr Color& operator+=(Color c) { return *this = {r + c.r, g + c.g, b + c.b, a + c.a}; }
	constexpr Color& operator-=(Color c) { return *this = {r - c.r, g - c.g, b - c.b, a - c.a}; }
	constexpr Color& operator*=(Color c) { return *this = {r * c.r, g * c.g, b * c.b, a * c.a}; }
	constexpr Color& operator*=(float factor) { return *this = {r * factor, g * factor, b * factor, a * factor}; }
	constexpr Color& operator/=(float divisor) { return *this = {r / divisor, g / divisor, b / divisor, a / divisor}; }
	constexpr bool operator==(const Color&) const = default;
	friend constexpr Color operator+(Color a, Color b) { return a += b; }
	friend constexpr Color operator-(Color a, Color b) { return a -= b; }
	friend constexpr Color operator*(Color a, Color b) { return a *= b; }
	friend constexpr Color operator*(Color v, float factor) { return v *= factor; }
	friend constexpr Color operator*(float factor, Color v) { return v *= factor; }
	friend constexpr Color operator/(Color v, float divisor) { return v /= divisor; }
};
inline constexpr Color Color::White{1, 1, 1, 1}, Color::Black{0, 0, 0, 1}, Color::Clear{0, 0, 0, 0};

constexpr float Dot(Vector2 a, Vector2 b) { return a.x * b.x + a.y * b.y; }
constexpr float Dot(Vector3 a, Vector3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
constexpr float Dot(Vector4 a, Vector4 b) { return a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w; }
constexpr Vector3 Cross(Vector3 a, Vector3 b) {
	return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x};
}
// Multiplies component by component.
constexpr Vector2 Scale(Vector2 a, Vector2 b) { return {a.x * b.x, a.y * b.y}; }
constexpr Vector3 Scale(Vector3 a, Vector3 b) { return {a.x * b.x, a.y * b.y, a.z * b.z}; }

template <class T>
concept Blendable =
	std::same_as<T, Vector2> || std::same_as<T, Vector3> || std::same_as<T, Vector4> || std::same_as<T, Color>;
template <Blendable T>
constexpr T LerpUnclamped(T from, T to, float ratio) {
	return from + (to - from) * ratio;
}
template <Blendable T>
constexpr T Lerp(T from, T to, float ratio) {
	return LerpUnclamped(from, to, Clamp01(ratio));
}

constexpr bool operator==(Vector2 a, Vector2 b) { return (a - b).SqrLength() < 1e-10f; }
constexpr bool operator==(Vector3 a, Vector3 b) { return (a - b).SqrLength() < 1e-10f; }
constexpr bool operator==(Vector4 a, Vector4 b) { return Dot(a - b, a - b) < 1e-10f; }

inline float Distance(Vector2 a, Vector2 b) { return (a - b).Length(); }
inline float Distance(Vector3 a, Vector3 b) { return (a - b).Length(); }
// 0 to 180; 0 when either vector is zero.
float Angle(Vector2 from, Vector2 to);
float Angle(Vector3 from, Vector3 to);
// -180 to 180: positive when the turn about the axis is; in the plane, counter-clockwise.
float SignedAngle(Vector2 from, Vector2 to);
float SignedAngle(Vector3 from, Vector3 to, Vector3 axis);

Vector2 MoveTowards(Vector2 current, Vector2 target, float maxStep);
Vector3 MoveTowards(Vector3 current, Vector3 target, float maxStep);
Vector2 SmoothDamp(Vector2 current, Vector2 target, Vector2& velocity, float smoothTime, float deltaTime,
				   float maxSpeed = INFINITY);
Vector3 SmoothDamp(Vector3 current, Vector3 target, Vector3& velocity, float smoothTime, float deltaTime,
				   float maxSpeed = INFINITY);
Vector2 ClampLength(Vector2 v, float longest);
Vector3 ClampLength(Vector3 v, float longest);
// Projection onto a direction, projection onto a plane, and reflection at a plane.
Vector3 Project(Vector3 v, Vector3 direction);
Vector3 ProjectOnPlane(Vector3 v, Vector3 normal);
Vector3 Reflect(Vector3 v, Vector3 normal);

// A rotation. `a * b` rotates by b first, then by a; `rotation * vector` rotates the vector.
struct Quaternion {
	float x = 0, y = 0, z = 0, w = 1;

	static const Quaternion Identity;

	// Degrees about the three axes, applied z, then x, then y.
	static Quaternion Euler(Vector3 degrees);
	static Quaternion Euler(float x, float y, float z) { return Euler(Vector3{x, y, z}); }
	static Quaternion AngleAxis(float degrees, Vector3 axis);
	// Rotates the z axis to `forward`, and the y axis as near to `up` as possible.
	static Quaternion LookRotation(Vector3 forward, Vector3 up = Vector3::Up);
	static Quaternion FromToRotation(Vector3 from, Vector3 to);

	// The Euler degrees, each from 0 to below 360.
	Vector3 EulerAngles() const;
	constexpr Quaternion Inverse() const { return {-x, -y, -z, w}; }
	Quaternion Normalized() const;
};
inline constexpr Quaternion Quaternion::Identity{0, 0, 0, 1};

constexpr float Dot(Quaternion a, Quaternion b) { return a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w; }
// True for equal rotations, including a quaternion and its negation.
constexpr bool operator==(Quaternion a, Quaternion b) { return Dot(a, b) * Dot(a, b) > 1.0f - 2e-6f; }
Quaternion operator*(Quaternion a, Quaternion b);
Vector3 operator*(Quaternion turn, Vector3 v);
// Degrees between two rotations, 0 to 180.
float Angle(Quaternion from, Quaternion to);
Quaternion Slerp(Quaternion from, Quaternion to, float ratio);
Quaternion RotateTowards(Quaternion current, Quaternion target, float maxDegrees);

// A rectangle with y up. Points on its left and lower edges are inside, those on the others aren't.
struct Rect {
	float x = 0, y = 0, width = 0, height = 0;

	constexpr Vector2 Min() const { return {x, y}; }
	constexpr Vector2 Max() const { return {x + width, y + height}; }
	constexpr Vector2 Center() const { return {x + width / 2, y + height / 2}; }
	constexpr Vector2 Size() const { return {width, height}; }
	constexpr bool Contains(Vector2 p) const { return p.x >= x && p.y >= y && p.x < x + width && p.y < y + height; }
	constexpr bool Overlaps(const Rect& o) const {
		return o.x < x + width && x < o.x + o.width && o.y < y + height && y < o.y + o.height;
	}
	constexpr bool operator==(const Rect&) const = default;
};

struct Ray {
	Vector3 origin;
	Vector3 direction; // of length 1

	constexpr Vector3 At(float distance) const { return origin + direction * distance; }
};

// The points p for which Dot(normal, p) + distance is 0. It is positive on the normal's side.
struct Plane {
	Vector3 normal;
	float distance = 0;

	static constexpr Plane Through(Vector3 point, Vector3 normal) { return {normal, -Dot(normal, point)}; }
	constexpr float DistanceTo(Vector3 p) const { return Dot(normal, p) + distance; }
	// Whether the ray meets the plane ahead, and how far away.
	bool Raycast(const Ray& ray, float& hitDistance) const;
};

// An axis-aligned box.
struct Bounds {
	Vector3 center;
	Vector3 extents; // from the centre to a corner: half of the size

	static constexpr Bounds Between(Vector3 min, Vector3 max) { return {(min + max) * 0.5f, (max - min) * 0.5f}; }
	constexpr Vector3 Min() const { return center - extents; }
	constexpr Vector3 Max() const { return center + extents; }
	constexpr Vector3 Size() const { return extents * 2.0f; }
	bool Contains(Vector3 point) const;
	bool Intersects(const Bounds& other) const;
	Vector3 ClosestPoint(Vector3 point) const;
	// Grows to include the point or box.
	void Encapsulate(Vector3 point);
	void Encapsulate(const Bounds& other);
};

// Transforms points from one space to another. `a * b` applies b first. Column-major, as in OpenGL.
struct Matrix4x4 {
	Vector4 columns[4] = {{1, 0, 0, 0}, {0, 1, 0, 0}, {0, 0, 1, 0}, {0, 0, 0, 1}};

	static Matrix4x4 Pose(Vector3 position, Quaternion rotation, Vector3 scale = Vector3::One);
	// The projections of a camera that looks along +z: depth is -1 at the near plane and 1 at the far plane.
	static Matrix4x4 Perspective(float verticalDegrees, float aspect, float near, float far);
	static Matrix4x4 Orthographic(float left, float right, float bottom, float top, float near, float far);

	const float* Data() const { return &columns[0].x; }
	Matrix4x4 Inverse() const; // All zero for a singular matrix.
	Matrix4x4 Transposed() const;

	Vector3 Point(Vector3 p) const;
	Vector3 Direction(Vector3 d) const; // rotated and scaled, not translated
	Vector3 Projected(Vector3 p) const; // divided by w, for perspective
};
Matrix4x4 operator*(const Matrix4x4& a, const Matrix4x4& b);
Vector4 operator*(const Matrix4x4& m, Vector4 v);
