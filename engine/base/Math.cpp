/*
 * Computes scalar easing, vector geometry, rotations, simple shape tests and 4 by 4 matrices.
 * Nothing is stored between calls; the damping velocity, which must survive from one step to the
 * next, belongs to the caller. Templates in the unnamed namespace hold the arithmetic common to
 * Vector2 and Vector3, and the public overloads forward to them. Angles pass through the interface
 * in degrees and become radians around the trigonometric calls. Many degenerate inputs, such as a
 * zero vector to normalize, are caught before a division and give zero or the identity.
 */
#include "engine/base/Math.h"

#include <limits>

namespace {

// Matches the 1e-5 tolerance of vector equality, so a vector that compares equal to zero also
// normalizes to zero.
constexpr float Shortest = 1e-5f;

// A critically damped spring, its exponential replaced by a polynomial that never overshoots in one step.
struct Spring {
	float omega, decay, deltaTime;

	Spring(float smoothTime, float deltaTime) : deltaTime(deltaTime) {
		omega = 2.0f / Max(0.0001f, smoothTime);
		const float x = omega * deltaTime;
		// Stands in for exp(-x). With smoothTime 0.2 and deltaTime 0.1, omega is 10, x is 1 and
		// decay is 1 / 2.715 = 0.368.
		decay = 1.0f / (1.0f + x + 0.48f * x * x + 0.235f * x * x * x);
	}

	// The remaining distance after the step.
	template <class T>
	T Step(T distance, T& velocity) const {
		// Needs the old velocity, so it comes before the update. From rest at distance 1, with
		// omega 10 and deltaTime 0.1, pull is 1, velocity becomes -3.68 and 0.737 of the distance
		// remains.
		const T pull = (velocity + distance * omega) * deltaTime;
		velocity = (velocity - pull * omega) * decay;
		return (distance + pull) * decay;
	}
};

template <class T>
T SmoothDampVector(T current, T target, T& velocity, float smoothTime, float deltaTime, float maxSpeed) {
	// A paused frame leaves the velocity as it was, so the motion resumes unbroken.
	if (deltaTime <= 0.0f) return current;
	// Limits speed by shortening the distance the spring sees. The step then starts from current
	// minus that distance, which is the target itself unless the limit applied.
	const T distance = ClampLength(current - target, maxSpeed * Max(0.0001f, smoothTime));
	const T result = current - distance + Spring(smoothTime, deltaTime).Step(distance, velocity);
	// A positive product means the result lies beyond the target as seen from current. Then it
	// stops exactly there, and the velocity is dropped so that the next call doesn't carry on past
	// it.
	if (Dot(target - current, result - target) <= 0.0f) return result;
	velocity = T{};
	return target;
}

template <class T>
T Normalize(T v) {
	const float length = v.Length();
	return length > Shortest ? v / length : T{};
}

template <class T>
T Towards(T current, T target, float maxStep) {
	const T way = target - current;
	const float distance = way.Length();
	// The test for zero matters when maxStep is negative, which moves away from the target: with
	// no distance there is no direction to divide out.
	return distance <= maxStep || distance == 0.0f ? target : current + way * (maxStep / distance);
}

template <class T>
T Shorten(T v, float longest) {
	const float length = v.Length();
	return length > longest ? v * (longest / length) : v;
}

template <class T>
float AngleBetween(T from, T to) {
	const float lengths = std::sqrt(from.SqrLength() * to.SqrLength());
	if (lengths < 1e-15f) return 0.0f;
	// Rounding can push the quotient of parallel vectors just past 1, where the arccosine is NaN.
	return std::acos(Clamp(Dot(from, to) / lengths, -1.0f, 1.0f)) * RadiansToDegrees;
}

// Any unit vector perpendicular to `v`.
Vector3 Perpendicular(Vector3 v) {
	const Vector3 side = Cross(v, Vector3::Up);
	return side.SqrLength() > 1e-6f ? side.Normalized() : Vector3::Right;
}

// Reads the axes as the columns of a rotation matrix; they must be perpendicular, of length 1,
// with right = Cross(up, forward). Each branch solves first for a component that is surely not
// small, since s, four times that component, divides the others. For a yaw of 90 the trace is 1, s
// is 2.83, and y and w are both 0.707.
Quaternion FromAxes(Vector3 right, Vector3 up, Vector3 forward) {
	const float trace = right.x + up.y + forward.z;
	if (trace > 0.0f) {
		const float s = std::sqrt(trace + 1.0f) * 2.0f;
		return {(up.z - forward.y) / s, (forward.x - right.z) / s, (right.y - up.x) / s, s / 4.0f};
	}
	if (right.x >= up.y && right.x >= forward.z) {
		const float s = std::sqrt(1.0f + right.x - up.y - forward.z) * 2.0f;
		return {s / 4.0f, (right.y + up.x) / s, (right.z + forward.x) / s, (up.z - forward.y) / s};
	}
	if (up.y > forward.z) {
		const float s = std::sqrt(1.0f - right.x + up.y - forward.z) * 2.0f;
		return {(right.y + up.x) / s, s / 4.0f, (up.z + forward.y) / s, (forward.x - right.z) / s};
	}
	const float s = std::sqrt(1.0f - right.x - up.y + forward.z) * 2.0f;
	return {(forward.x + right.z) / s, (up.z + forward.y) / s, s / 4.0f, (right.y - up.x) / s};
}

} // namespace

bool Approximately(float a, float b) {
	constexpr float smallest = std::numeric_limits<float>::denorm_min();
	// The second bound lets 0 equal 0 under the strict comparison. It is so tiny that near zero
	// the test is practically exact: 0 and 1e-30 differ.
	return std::fabs(b - a) < Max(1e-6f * Max(std::fabs(a), std::fabs(b)), 8.0f * smallest);
}

float Repeat(float value, float length) {
	const float rest = value - std::floor(value / length) * length;
	// A tiny negative value can round up to length itself, which must become 0 to keep the range
	// half open. Ordinary negatives wrap: -1 with length 360 gives 359.
	return rest < 0.0f || rest >= length ? 0.0f : rest;
}

// With length 3, the value 4 repeats within 6 as 4, lies 1 from the peak and gives 2.
float PingPong(float value, float length) { return length - std::fabs(Repeat(value, length * 2.0f) - length); }

float MoveTowards(float current, float target, float maxStep) {
	if (std::fabs(target - current) <= maxStep) return target;
	return current + std::copysign(maxStep, target - current);
}

float SmoothDamp(float current, float target, float& velocity, float smoothTime, float deltaTime, float maxSpeed) {
	if (deltaTime <= 0.0f) return current;
	const float reach = maxSpeed * Max(0.0001f, smoothTime);
	const float distance = Clamp(current - target, -reach, reach);
	const float result = current - distance + Spring(smoothTime, deltaTime).Step(distance, velocity);
	// As in the vector version, stops at the target once the step would pass it.
	if ((target - current) * (result - target) <= 0.0f) return result;
	velocity = 0.0f;
	return target;
}

float DeltaAngle(float from, float to) {
	// From 350 to 10 the difference -340 wraps to 20; from 10 to 350 it wraps to 340 and then
	// becomes -20.
	const float turn = Repeat(to - from, 360.0f);
	return turn > 180.0f ? turn - 360.0f : turn;
}

float LerpAngle(float from, float to, float ratio) { return from + DeltaAngle(from, to) * Clamp01(ratio); }

float MoveTowardsAngle(float current, float target, float maxStep) {
	const float way = DeltaAngle(current, target);
	// The result isn't wrapped: from 350 towards 10, a step of 15 gives 365, while a step of 20
	// returns the target as given, 10.
	return std::fabs(way) <= maxStep ? target : MoveTowards(current, current + way, maxStep);
}

float SmoothDampAngle(float current, float target, float& velocity, float smoothTime, float deltaTime, float maxSpeed) {
	// Aims at the equivalent of the target nearest to current, so the result may leave 0 to 360.
	return SmoothDamp(current, current + DeltaAngle(current, target), velocity, smoothTime, deltaTime, maxSpeed);
}

Vector2 Vector2::Normalized() const { return Normalize(*this); }
Vector3 Vector3::Normalized() const { return Normalize(*this); }

float Angle(Vector2 from, Vector2 to) { return AngleBetween(from, to); }
float Angle(Vector3 from, Vector3 to) { return AngleBetween(from, to); }
float SignedAngle(Vector2 from, Vector2 to) {
	return from.x * to.y < from.y * to.x ? -Angle(from, to) : Angle(from, to);
}
float SignedAngle(Vector3 from, Vector3 to, Vector3 axis) {
	// The axis decides only the sign; the size is the full angle between the vectors, not the
	// angle as seen along the axis.
	return Dot(axis, Cross(from, to)) < 0.0f ? -Angle(from, to) : Angle(from, to);
}

Vector2 MoveTowards(Vector2 current, Vector2 target, float maxStep) { return Towards(current, target, maxStep); }
Vector3 MoveTowards(Vector3 current, Vector3 target, float maxStep) { return Towards(current, target, maxStep); }

Vector2 SmoothDamp(Vector2 current, Vector2 target, Vector2& velocity, float smoothTime, float deltaTime,
				   float maxSpeed) {
	return SmoothDampVector(current, target, velocity, smoothTime, deltaTime, maxSpeed);
}
Vector3 SmoothDamp(Vector3 current, Vector3 target, Vector3& velocity, float smoothTime, float deltaTime,
				   float maxSpeed) {
	return SmoothDampVector(current, target, velocity, smoothTime, deltaTime, maxSpeed);
}

Vector2 ClampLength(Vector2 v, float longest) { return Shorten(v, longest); }
Vector3 ClampLength(Vector3 v, float longest) { return Shorten(v, longest); }

Vector3 Project(Vector3 v, Vector3 direction) {
	const float square = direction.SqrLength();
	// Dividing by the squared length lets the direction have any length except zero.
	return square > 0.0f ? direction * (Dot(v, direction) / square) : Vector3::Zero;
}
Vector3 ProjectOnPlane(Vector3 v, Vector3 normal) { return v - Project(v, normal); }
// Unlike Project, this needs a normal of length 1.
Vector3 Reflect(Vector3 v, Vector3 normal) { return v - normal * (2.0f * Dot(v, normal)); }

Quaternion Quaternion::Euler(Vector3 degrees) {
	const Vector3 half = degrees * (DegreesToRadians * 0.5f);
	const Quaternion aboutX{std::sin(half.x), 0, 0, std::cos(half.x)};
	const Quaternion aboutY{0, std::sin(half.y), 0, std::cos(half.y)};
	const Quaternion aboutZ{0, 0, std::sin(half.z), std::cos(half.z)};
	return aboutY * aboutX * aboutZ;
}

Quaternion Quaternion::AngleAxis(float degrees, Vector3 axis) {
	const float half = degrees * (DegreesToRadians * 0.5f);
	const Vector3 v = axis.Normalized() * std::sin(half);
	// Without an axis the sine part vanishes and the cosine alone would not be a unit quaternion.
	return axis.Normalized() == Vector3::Zero ? Identity : Quaternion{v.x, v.y, v.z, std::cos(half)};
}

Quaternion Quaternion::LookRotation(Vector3 forward, Vector3 up) {
	const Vector3 ahead = forward.Normalized();
	if (ahead == Vector3::Zero) return Identity;
	Vector3 right = Cross(up, ahead).Normalized();
	// With up parallel to forward no right axis can be found, so it takes the shortest turn from
	// +z and ignores up.
	if (right == Vector3::Zero) return FromToRotation(Vector3::Forward, ahead);
	return FromAxes(right, Cross(ahead, right), ahead);
}

Quaternion Quaternion::FromToRotation(Vector3 from, Vector3 to) {
	const Vector3 a = from.Normalized(), b = to.Normalized();
	if (a == Vector3::Zero || b == Vector3::Zero) return Identity;
	const float cosine = Dot(a, b);
	// For opposite directions both the cross product and 1 + cosine vanish, so a half turn about
	// any perpendicular is used.
	if (cosine < -1.0f + 1e-6f) return AngleAxis(180.0f, Perpendicular(a));
	const Vector3 axis = Cross(a, b);
	// The sine and 1 + cosine of the full angle stand in the same ratio as the sine and cosine of
	// half of it, so normalizing suffices. Forward to Right gives (0, 1, 0, 1), a yaw of 90.
	return Quaternion{axis.x, axis.y, axis.z, 1.0f + cosine}.Normalized();
}

Vector3 Quaternion::EulerAngles() const {
	const Quaternion q = Normalized();
	const float sine = Clamp(2.0f * (q.w * q.x - q.y * q.z), -1.0f, 1.0f);
	Vector3 degrees{std::asin(sine), 0, 0};
	if (std::fabs(sine) > 0.999999f) {
		// Looking straight up or down, yaw and roll are the same turn: call it yaw.
		degrees.y = 2.0f * std::atan2(q.y, q.w);
	} else {
		degrees.y = std::atan2(2.0f * (q.x * q.z + q.w * q.y), 1.0f - 2.0f * (q.x * q.x + q.y * q.y));
		degrees.z = std::atan2(2.0f * (q.x * q.y + q.w * q.z), 1.0f - 2.0f * (q.x * q.x + q.z * q.z));
	}
	degrees *= RadiansToDegrees;
	// A pitch of -30 comes out as 330.
	return {Repeat(degrees.x, 360.0f), Repeat(degrees.y, 360.0f), Repeat(degrees.z, 360.0f)};
}

Quaternion Quaternion::Normalized() const {
	const float length = std::sqrt(Dot(*this, *this));
	return length > 0.0f ? Quaternion{x / length, y / length, z / length, w / length} : Identity;
}

Quaternion operator*(Quaternion a, Quaternion b) {
	return {a.w * b.x + a.x * b.w + a.y * b.z - a.z * b.y, a.w * b.y + a.y * b.w + a.z * b.x - a.x * b.z,
			a.w * b.z + a.z * b.w + a.x * b.y - a.y * b.x, a.w * b.w - a.x * b.x - a.y * b.y - a.z * b.z};
}

Vector3 operator*(Quaternion turn, Vector3 v) {
	const Vector3 axis{turn.x, turn.y, turn.z};
	// Equals turn * v * inverse with fewer multiplications, but only for a unit quaternion.
	const Vector3 side = Cross(axis, v) * 2.0f;
	return v + side * turn.w + Cross(axis, side);
}

float Angle(Quaternion from, Quaternion to) {
	// The arctangent of the half angle is exact also for small angles, unlike the arccosine.
	const Quaternion turn = from.Inverse() * to;
	const float sine = Vector3{turn.x, turn.y, turn.z}.Length();
	// The absolute value picks the shorter way: a turn of 270 has w = -0.707 and gives 90.
	return 2.0f * std::atan2(sine, std::fabs(turn.w)) * RadiansToDegrees;
}

Quaternion Slerp(Quaternion from, Quaternion to, float ratio) {
	const float t = Clamp01(ratio);
	float cosine = Dot(from, to);
	if (cosine < 0.0f) {
		// The negated quaternion is the same rotation, reached by the shorter arc.
		to = {-to.x, -to.y, -to.z, -to.w};
		cosine = -cosine;
	}
	float a = 1.0f - t, b = t;
	// Nearly equal rotations would divide by a sine close to 0, and rounding above 1 would break
	// the arccosine. They blend linearly, and the final normalizing restores the length.
	if (cosine < 0.9995f) {
		const float angle = std::acos(cosine), sine = std::sin(angle);
		a = std::sin(a * angle) / sine;
		b = std::sin(b * angle) / sine;
	}
	return Quaternion{from.x * a + to.x * b, from.y * a + to.y * b, from.z * a + to.z * b, from.w * a + to.w * b}
		.Normalized();
}

Quaternion RotateTowards(Quaternion current, Quaternion target, float maxDegrees) {
	const float angle = Angle(current, target);
	return angle <= maxDegrees ? target : Slerp(current, target, maxDegrees / angle);
}

bool Plane::Raycast(const Ray& ray, float& hitDistance) const {
	const float approach = Dot(ray.direction, normal);
	// Written even when the result is false: 0 for a parallel ray, negative for a plane behind.
	// From height 5 straight down to the ground, -5 / -1 gives 5.
	hitDistance = Approximately(approach, 0.0f) ? 0.0f : -DistanceTo(ray.origin) / approach;
	return hitDistance > 0.0f;
}

bool Bounds::Contains(Vector3 point) const {
	const Vector3 d = point - center;
	return std::fabs(d.x) <= extents.x && std::fabs(d.y) <= extents.y && std::fabs(d.z) <= extents.z;
}

bool Bounds::Intersects(const Bounds& other) const {
	// Growing this box by the other's extents reduces the other to its centre. Boxes that merely
	// touch count as intersecting.
	return Bounds{center, extents + other.extents}.Contains(other.center);
}

Vector3 Bounds::ClosestPoint(Vector3 point) const {
	const Vector3 min = Min(), max = Max();
	return {Clamp(point.x, min.x, max.x), Clamp(point.y, min.y, max.y), Clamp(point.z, min.z, max.z)};
}

void Bounds::Encapsulate(Vector3 point) { Encapsulate(Bounds{point, {}}); }

void Bounds::Encapsulate(const Bounds& other) {
	// A default Bounds is a point at the origin, so growing one keeps the origin inside; start
	// from the first point instead.
	const Vector3 a = Min(), b = other.Min(), c = Max(), d = other.Max();
	*this = Between({::Min(a.x, b.x), ::Min(a.y, b.y), ::Min(a.z, b.z)},
					{::Max(c.x, d.x), ::Max(c.y, d.y), ::Max(c.z, d.z)});
}

Matrix4x4 Matrix4x4::Pose(Vector3 position, Quaternion rotation, Vector3 scale) {
	// The columns are the scaled, then rotated axes, so a point is scaled, rotated and moved, in
	// that order.
	const Vector3 x = rotation * Vector3{scale.x, 0, 0}, y = rotation * Vector3{0, scale.y, 0},
				  z = rotation * Vector3{0, 0, scale.z};
	return {{{x.x, x.y, x.z, 0}, {y.x, y.y, y.z, 0}, {z.x, z.y, z.z, 0}, {position.x, position.y, position.z, 1}}};
}

Matrix4x4 Matrix4x4::Perspective(float verticalDegrees, float aspect, float near, float far) {
	const float focus = 1.0f / std::tan(verticalDegrees * DegreesToRadians * 0.5f);
	const float depth = far - near;
	// The 1 copies z into w for the later division. With near 1 and far 3, depth is (2z - 3) / z:
	// -1 at z = 1 and 1 at z = 3.
	return {{{focus / aspect, 0, 0, 0},
			 {0, focus, 0, 0},
			 {0, 0, (far + near) / depth, 1},
			 {0, 0, -2 * far * near / depth, 0}}};
}

Matrix4x4 Matrix4x4::Orthographic(float left, float right, float bottom, float top, float near, float far) {
	const float width = right - left, height = top - bottom, depth = far - near;
	return {{{2 / width, 0, 0, 0},
			 {0, 2 / height, 0, 0},
			 {0, 0, 2 / depth, 0},
			 {-(right + left) / width, -(top + bottom) / height, -(far + near) / depth, 1}}};
}

Matrix4x4 Matrix4x4::Inverse() const {
	// Runs through the columns: m[4] is the x of the second one.
	const float* m = Data();
	// The twelve 2 by 2 minors of the upper and the lower half.
	const float a0 = m[0] * m[5] - m[1] * m[4], a1 = m[0] * m[6] - m[2] * m[4], a2 = m[0] * m[7] - m[3] * m[4];
	const float a3 = m[1] * m[6] - m[2] * m[5], a4 = m[1] * m[7] - m[3] * m[5], a5 = m[2] * m[7] - m[3] * m[6];
	const float b0 = m[8] * m[13] - m[9] * m[12], b1 = m[8] * m[14] - m[10] * m[12], b2 = m[8] * m[15] - m[11] * m[12];
	const float b3 = m[9] * m[14] - m[10] * m[13], b4 = m[9] * m[15] - m[11] * m[13],
				b5 = m[10] * m[15] - m[11] * m[14];
	const float determinant = a0 * b5 - a1 * b4 + a2 * b3 + a3 * b2 - a4 * b1 + a5 * b0;
	// The empty braces are needed for zeros, since a default matrix is the identity.
	if (determinant == 0.0f) return {{{}, {}, {}, {}}};
	const float d = 1.0f / determinant;
	return {{{(m[5] * b5 - m[6] * b4 + m[7] * b3) * d, (-m[1] * b5 + m[2] * b4 - m[3] * b3) * d,
			  (m[13] * a5 - m[14] * a4 + m[15] * a3) * d, (-m[9] * a5 + m[10] * a4 - m[11] * a3) * d},
			 {(-m[4] * b5 + m[6] * b2 - m[7] * b1) * d, (m[0] * b5 - m[2] * b2 + m[3] * b1) * d,
			  (-m[12] * a5 + m[14] * a2 - m[15] * a1) * d, (m[8] * a5 - m[10] * a2 + m[11] * a1) * d},
			 {(m[4] * b4 - m[5] * b2 + m[7] * b0) * d, (-m[0] * b4 + m[1] * b2 - m[3] * b0) * d,
			  (m[12] * a4 - m[13] * a2 + m[15] * a0) * d, (-m[8] * a4 + m[9] * a2 - m[11] * a0) * d},
			 {(-m[4] * b3 + m[5] * b1 - m[6] * b0) * d, (m[0] * b3 - m[1] * b1 + m[2] * b0) * d,
			  (-m[12] * a3 + m[13] * a1 - m[14] * a0) * d, (m[8] * a3 - m[9] * a1 + m[10] * a0) * d}}};
}

Matrix4x4 Matrix4x4::Transposed() const {
	const float* m = Data();
	return {
		{{m[0], m[4], m[8], m[12]}, {m[1], m[5], m[9], m[13]}, {m[2], m[6], m[10], m[14]}, {m[3], m[7], m[11], m[15]}}};
}

Vector3 Matrix4x4::Point(Vector3 p) const {
	// w = 1 lets the translation count; the resulting w is dropped, so projections need Projected.
	const Vector4 v = *this * Vector4{p.x, p.y, p.z, 1};
	return {v.x, v.y, v.z};
}

Vector3 Matrix4x4::Direction(Vector3 d) const {
	const Vector4 v = *this * Vector4{d.x, d.y, d.z, 0};
	return {v.x, v.y, v.z};
}

Vector3 Matrix4x4::Projected(Vector3 p) const {
	// After Perspective, w is the distance along z, so points in the camera's own plane would
	// divide by 0.
	const Vector4 v = *this * Vector4{p.x, p.y, p.z, 1};
	return {v.x / v.w, v.y / v.w, v.z / v.w};
}

Matrix4x4 operator*(const Matrix4x4& a, const Matrix4x4& b) {
	return {{a * b.columns[0], a * b.columns[1], a * b.columns[2], a * b.columns[3]}};
}

Vector4 operator*(const Matrix4x4& m, Vector4 v) {
	return m.columns[0] * v.x + m.columns[1] * v.y + m.columns[2] * v.z + m.columns[3] * v.w;
}
