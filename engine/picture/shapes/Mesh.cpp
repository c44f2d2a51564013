/*
 * Keeps a mesh's geometry in memory and mirrors it to OpenGL buffers when asked. Whoever changes
 * the vertices or indices calls Update, which derives the bounds and flags, drops the collision
 * shape and marks the buffers as stale. The next OnDevice then uploads everything again; until an
 * Update, it keeps binding what it sent before.
 */
#include "engine/picture/shapes/Mesh.h"

#include "engine/picture/Gl.h"
#include "engine/picture/Picture.h"

#include <algorithm>
#include <limits>

namespace {

// The caller must have bound the mesh's vertex array, because the attribute pointers are recorded
// there, along with the buffer bound at that moment.
void SendInfluences(const std::vector<Mesh::Influence>& influences, GLuint& buffer) {
	constexpr GLuint bones = 10, weights = 11; // attribute locations in the vertex shader
	if (!buffer) glGenBuffers(1, &buffer);
	glBindBuffer(GL_ARRAY_BUFFER, buffer);
	glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(influences.size() * sizeof influences[0]), influences.data(),
				 GL_STATIC_DRAW);
	for (const GLuint location : {bones, weights}) {
		glEnableVertexAttribArray(location);
		// Only the weights are normalized: 255 arrives in the shader as 1, while bone 7 arrives as
		// 7.
		glVertexAttribPointer(location, 4, GL_UNSIGNED_BYTE, location == weights, sizeof influences[0],
							  reinterpret_cast<void*>(location == weights ? offsetof(Mesh::Influence, weight) : 0));
	}
}

}

Mesh::Mesh() = default;
Mesh::~Mesh() = default;

std::string Mesh::Describe() const { return "mesh " + name; }

int Mesh::FindBlendShape(std::string_view shape) const {
	for (std::size_t i = 0; i < blendShapes.size(); i++) {
		if (blendShapes[i].name == shape) return int(i);
	}
	return -1;
}

float Mesh::DistanceAlong(const Ray& ray) const {
	float nearest = std::numeric_limits<float>::infinity();
	for (std::size_t i = 0; i + 2 < indices.size(); i += 3) {
		const Vector3 corner = vertices[indices[i]].position;
		const Vector3 side = vertices[indices[i + 1]].position - corner;
		const Vector3 otherSide = vertices[indices[i + 2]].position - corner;
		const Vector3 across = Cross(ray.direction, otherSide);
		// This is the determinant of the two sides and the ray. Its sign isn't tested, so
		// triangles count from behind too. Distances are in lengths of ray.direction.
		const float volume = Dot(side, across);
		if (volume == 0) continue; // parallel to the ray
		const Vector3 from = ray.origin - corner, above = Cross(from, side);
		const float u = Dot(from, across) / volume, v = Dot(ray.direction, above) / volume;
		const float distance = Dot(otherSide, above) / volume;
		if (u >= 0 && v >= 0 && u + v <= 1 && distance >= 0) nearest = std::min(nearest, distance);
	}
	return nearest;
}

void Mesh::Update() {
	// Existing sections stay as they are, so whoever adds indices later must adjust the ranges
	// too.
	if (sections.empty()) sections.push_back({0, int(indices.size()), nullptr});
	// Starting at the first vertex keeps the origin out of the bounds of a mesh that lies
	// elsewhere.
	Vector3 min = vertices.empty() ? Vector3() : vertices[0].position, max = min;
	for (const Vertex& vertex : vertices) {
		const Vector3& p = vertex.position;
		min = {std::min(min.x, p.x), std::min(min.y, p.y), std::min(min.z, p.z)};
		max = {std::max(max.x, p.x), std::max(max.y, p.y), std::max(max.z, p.z)};
	}
	_bounds = Bounds::Between(min, max);
	hasSharedSlots = hasOwnSlots = sways = false;
	for (const Vertex& vertex : vertices) {
		// Takes off the 128 for outdoors: 133 is slot 5, a shared one; 20 is an own one; 0 is
		// none.
		const int slot = vertex.finish[3] % 128;
		hasSharedSlots |= slot > 0 && slot <= 16;
		hasOwnSlots |= slot > 16;
		sways |= vertex.finish[2] > 0;
	}
	forPhysics = nullptr;
	if (_device) _device->current = false;
}

Mesh::Device::~Device() {
	if (!Picture::IsDrawing()) return;
	glDeleteVertexArrays(1, &array);
	glDeleteBuffers(1, &vertices);
	glDeleteBuffers(1, &indices);
	glDeleteBuffers(1, &influences);
}

Mesh::Device& Mesh::OnDevice() const {
	if (!_device) {
		_device = std::make_unique<Device>();
		glGenVertexArrays(1, &_device->array);
		glGenBuffers(1, &_device->vertices);
		glGenBuffers(1, &_device->indices);
	}
	// Comes first, also for current buffers: the caller gets the array bound, and the index
	// buffer's binding below is stored in it.
	glBindVertexArray(_device->array);
	if (_device->current) return *_device;
	_device->current = true;
	glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, _device->indices);
	glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(indices.size() * sizeof indices[0]), indices.data(),
				 GL_STATIC_DRAW);
	glBindBuffer(GL_ARRAY_BUFFER, _device->vertices);
	glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(vertices.size() * sizeof(Vertex)), vertices.data(), GL_STATIC_DRAW);
	gl::DescribeVertices();
	if (!bones.empty()) SendInfluences(influences, _device->influences);
	return *_device;
}

void gl::DescribeVertices() {
	auto attribute = [](GLuint location, GLint size, GLenum type, bool normalized, std::size_t offset) {
		glEnableVertexAttribArray(location);
		glVertexAttribPointer(location, size, type, normalized, sizeof(Mesh::Vertex), reinterpret_cast<void*>(offset));
	};
	attribute(0, 3, GL_FLOAT, false, offsetof(Mesh::Vertex, position));
	attribute(1, 3, GL_FLOAT, false, offsetof(Mesh::Vertex, normal));
	attribute(2, 2, GL_FLOAT, false, offsetof(Mesh::Vertex, uv));
	// The bytes of color and finish arrive divided by 255.
	attribute(3, 4, GL_UNSIGNED_BYTE, true, offsetof(Mesh::Vertex, color));
	attribute(4, 4, GL_UNSIGNED_BYTE, true, offsetof(Mesh::Vertex, finish));
}
