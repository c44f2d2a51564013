/*
 * Stores a figure's bones in its mesh and gives each vertex weights for a left, a right and a top
 * bone. Read must come before Attach, which finds bones by name. Attach must follow each shape,
 * because it takes all vertices beyond the end of the influences as one shape and measures their
 * common bounds.
 */
#include "engine/picture/shapes/Bones.h"

#include "engine/assets/ContentValue.h"
#include "engine/assets/ContentVector.h"
#include "engine/picture/shapes/Mesh.h"

#include <algorithm>
#include <span>

namespace {

// Reads the index of a bone, or of a pair of bones from left to right.
std::pair<std::uint8_t, std::uint8_t> Find(const Mesh& mesh, const ContentValue& value) {
	const auto number = [&](const ContentValue& name) {
		const auto bone = std::ranges::find(mesh.bones, name.Text(), &Mesh::Bone::name);
		if (bone == mesh.bones.end()) name.Fail("no bone '" + name.text + "'");
		return std::uint8_t(bone - mesh.bones.begin());
	};
	if (value.items.size() == 2) return {number(value.items[0]), number(value.items[1])};
	return {number(value), number(value)};
}

}

void Bones::Read(Mesh& mesh, const ContentValue& bones) {
	if (bones.fields.size() > Mesh::MostBones) bones.Fail("too many bones");
	for (const ContentValue& bone : bones.fields) mesh.bones.push_back({bone.name, content::ReadVector(bone)});
}

void Bones::Attach(Mesh& mesh, const ContentValue* bone, const ContentValue* topBone) {
	const auto vertices = std::span(mesh.vertices).subspan(mesh.influences.size());
	if (!bone || vertices.empty()) return mesh.influences.resize(mesh.vertices.size());
	const auto [left, right] = Find(mesh, *bone);
	const std::uint8_t top = topBone ? Find(mesh, *topBone).first : left;

	Bounds bounds = {vertices[0].position, {}};
	for (const Mesh::Vertex& vertex : vertices) bounds.Encapsulate(vertex.position);
	// Left and right blend only around the middle: with a middle of 0 and an extent of 1, from x =
	// -0.6 to 0.6.
	const float middle = bounds.center.x, seam = bounds.extents.x * 0.6f;
	for (const Mesh::Vertex& vertex : vertices) {
		const float height = topBone ? InverseLerp(bounds.Min().y, bounds.Max().y, vertex.position.y) : 0;
		const float across = InverseLerp(middle - seam, middle + seam, vertex.position.x);
		// Squaring keeps the top bone weak near the foot: at half height it gets 63 of 255. The
		// other 192 are split between right and left, so that the weights add up to 255.
		const auto ofTop = std::uint8_t(height * height * 255);
		const auto ofRight = std::uint8_t(across * float(255 - ofTop));
		mesh.influences.push_back({{left, right, top}, {std::uint8_t(255 - ofTop - ofRight), ofRight, ofTop}});
	}
}
