#include "engine/picture/Instances.h"

#include "engine/picture/Material.h"
#include "engine/picture/Mesh.h"
#include "engine/picture/RenderScene.h"
#include "engine/world/Publish.h"

#include <cmath>
#include <map>

COMPONENT(InstanceRenderer)

namespace {

constexpr float cellSize = 8;

}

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
	_instances.at(index) = instance;
	_changed = true;
}

void InstanceRenderer::Sort() {
	_changed = false;
	_cells.clear();
	if (!_source.mesh) return;
	std::map<std::pair<int, int>, std::size_t> places;
	const Matrix4x4 space = Host().LocalToWorld();
	const Bounds& bounds = _source.mesh->LocalBounds();
	const float reach = bounds.center.Length() + bounds.extents.Length();
	for (const Instance& one : _instances) {
		if (!one.visible) continue;
		Matrix4x4 pose = space * Matrix4x4::Pose(one.position, Quaternion::AngleAxis(one.yaw, Vector3::Up),
												 Vector3::One * one.scale);
		const Vector4* c = pose.columns;
		Vector3 at = {c[3].x, c[3].y, c[3].z};
		Bounds here = {at, Vector3::One * (reach * one.scale)};
		auto [place, isNew] =
			places.try_emplace({FloorToInt(at.x / cellSize), FloorToInt(at.z / cellSize)}, _cells.size());
		if (isNew) _cells.push_back({here, {}});
		Cell& cell = _cells[place->second];
		cell.bounds.Encapsulate(here);
		cell.instances.push_back({.x = {c[0].x, c[1].x, c[2].x, c[3].x},
								  .y = {c[0].y, c[1].y, c[2].y, c[3].y},
								  .z = {c[0].z, c[1].z, c[2].z, c[3].z},
								  .color = one.color});
	}
}
