/*
 * Groups instances into square cells on the ground, each with its bounds and its instances in the
 * form that the shader takes. A new mesh or new instances only set _changed; Sort then rebuilds
 * all cells from _instances. Change writes straight into a cell where it can, and ShowOnly goes
 * round the sorting with a single cell.
 */
#include "engine/picture/Instances.h"

#include "engine/picture/Material.h"
#include "engine/picture/RenderScene.h"
#include "engine/picture/shapes/Mesh.h"
#include "engine/world/Publish.h"

#include <cmath>
#include <map>

COMPONENT(InstanceRenderer)

namespace {

constexpr float cellSize = 6;

// An invisible instance keeps its index in the cell, and is scaled to a point.
RenderScene::Instance ForShader(const Matrix4x4& space, const InstanceRenderer::Instance& one) {
	const Matrix4x4 pose = space * Matrix4x4::Pose(one.position, Quaternion::AngleAxis(one.yaw, Vector3::Up),
												   Vector3::One * (one.visible ? one.scale : 0));
	const Vector4* c = pose.columns;
	// The matrix is stored by columns, the shader gets its rows. The fourth is left out, as it is
	// 0, 0, 0, 1 for such a pose.
	return {.x = {c[0].x, c[1].x, c[2].x, c[3].x},
			.y = {c[0].y, c[1].y, c[2].y, c[3].y},
			.z = {c[0].z, c[1].z, c[2].z, c[3].z},
			.color = one.color};
}

}

// Defined here, where Cell is a complete type, as the vector of cells requires.
InstanceRenderer::InstanceRenderer() = default;
InstanceRenderer::~InstanceRenderer() = default;

void InstanceRenderer::Instance::Publish(Publisher& fields) {
	fields.Required("at", &Instance::position);
	fields.Optional("yaw", &Instance::yaw);
	fields.Optional("scale", &Instance::scale);
	fields.Optional("color", &Instance::color);
}

void InstanceRenderer::Publish(Publisher& fields) {
	fields.Optional("mesh", &InstanceRenderer::_source);
	fields.Optional("material", &InstanceRenderer::_material);
	fields.Optional("instances", &InstanceRenderer::_instances);
	fields.Optional("farthest", &InstanceRenderer::farthest);
	fields.Optional("castsShadow", &InstanceRenderer::castsShadow);
}

void InstanceRenderer::OnEnable() {
	RenderScene::Current().fields.push_back(this);
	_changed = true;
}
void InstanceRenderer::OnDisable() { std::erase(RenderScene::Current().fields, this); }

void InstanceRenderer::SetMesh(Ref<Mesh> mesh, Ref<Material> material) {
	_source = {mesh, nullptr};
	_material = material;
	_changed = true;
}

void InstanceRenderer::SetInstances(std::vector<Instance> instances) {
	_instances = std::move(instances);
	_changed = true;
}

void InstanceRenderer::Change(int index, const Instance& instance) {
	Instance& old = _instances.at(index);
	// Moving or growing could leave the cell's bounds; turning, shrinking, colour and visibility
	// can't. An earlier change stays pending.
	_changed |= instance.position != old.position || instance.scale > old.scale;
	old = instance;
	// Until the next Sort, _indices may be out of date, and Sort takes the new values from
	// _instances anyway.
	if (_changed) return;
	const CellIndex at = _indices[index];
	_cells[at.cell].instances[at.index] = ForShader(Host().LocalToWorld(), instance);
}

void InstanceRenderer::ShowOnly(std::span<const Instance> instances) {
	_changed = false;
	_instances.clear();
	_cells.resize(1);
	Cell& all = _cells[0];
	// Large enough that the cell counts as visible practically anywhere, since the caller has
	// culled already.
	all.bounds = {{}, Vector3::One * 1e6f};
	all.instances.clear();
	for (const Instance& one : instances) all.instances.push_back(ForShader(Matrix4x4(), one));
}

void InstanceRenderer::Sort() {
	_changed = false;
	_cells.clear();
	_indices.clear();
	std::map<std::pair<int, int>, int> numbers;
	const Matrix4x4 space = Host().LocalToWorld();
	const Bounds& bounds = _source.mesh->LocalBounds();
	// The farthest that the mesh can reach from its origin, whichever way it is turned. With
	// lengths of 0.5 and 1, an instance of scale 2 gets 3 to each side.
	const float reach = bounds.center.Length() + bounds.extents.Length();
	for (const Instance& one : _instances) {
		const Vector3 at = space.Point(one.position);
		const Bounds here = {at, Vector3::One * (reach * one.scale)};
		// Rounding down keeps cells equal in size on both sides of zero: x = 13 and z = -1 fall
		// into cell (2, -1). A new cell gets the next free number.
		const auto [number, isNew] =
			numbers.try_emplace({FloorToInt(at.x / cellSize), FloorToInt(at.z / cellSize)}, int(_cells.size()));
		if (isNew) _cells.push_back({here, {}});
		Cell& cell = _cells[number->second];
		cell.bounds.Encapsulate(here);
		_indices.push_back({number->second, int(cell.instances.size())});
		cell.instances.push_back(ForShader(space, one));
	}
}
