#include "engine/animation/Limb.h"

#include "engine/world/SceneObject.h"

Vector3 Limb::Bend(Vector3& way, float upperLength, float lowerLength, Vector3 side) {
	constexpr float stretched = 0.9995f; // share of the full length: a completely straight joint has no side to bend to
	float a = upperLength, b = lowerLength;
	float distance = Clamp(way.Length(), std::fabs(a - b) + 0.001f, (a + b) * stretched);
	Vector3 ahead = way.Normalized();
	way = ahead * distance;
	// The law of cosines, in the triangle of root, joint and end.
	float cosine = Clamp((a * a + distance * distance - b * b) / (2 * a * distance), -1.0f, 1.0f);
	return ahead * (a * cosine) + ProjectOnPlane(side, ahead).Normalized() * (a * std::sqrt(1 - cosine * cosine));
}

void Limb::Reach(SceneObject& end, Vector3 position, Quaternion rotation) {
	SceneObject& lower = *end.Parent();
	SceneObject& upper = *lower.Parent();
	Vector3 root = upper.Position(), middle = lower.Position(), tip = end.Position();

	// The joint bends in the direction in which the clip bends it, or forward when it is straight.
	Vector3 side = ProjectOnPlane(middle - root, (tip - root).Normalized());
	if (side.Length() < 0.01f * Distance(root, middle)) side = upper.Forward();
	Vector3 way = position - root;
	Vector3 joint = Bend(way, Distance(root, middle), Distance(middle, tip), side);

	upper.SetRotation(Quaternion::FromToRotation(middle - root, joint) * upper.Rotation());
	lower.SetRotation(Quaternion::FromToRotation(end.Position() - lower.Position(), way - joint) * lower.Rotation());
	end.SetRotation(rotation);
}
