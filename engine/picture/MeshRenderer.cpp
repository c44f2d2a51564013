/*
 * Keeps what is needed to draw one mesh: its materials, property block, blend weights and bones.
 * Setters that change more than values have the current RenderScene refresh its entry, while a
 * block with the same names has just its values refreshed. Bones are looked up on demand and kept
 * until the mesh changes.
 */
#include "engine/picture/MeshRenderer.h"

#include "engine/base/Text.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Material.h"
#include "engine/picture/RenderScene.h"
#include "engine/world/Publish.h"

#include <algorithm>
#include <cmath>

COMPONENT(MeshRenderer)

void MeshRenderer::Publish(Publisher& fields) {
	fields.Optional("mesh", &MeshRenderer::_source);
	fields.Optional("materials", &MeshRenderer::_materials);
	fields.Optional("castsShadow", &MeshRenderer::_castsShadow);
}

MeshRenderer::MeshRenderer() = default;
MeshRenderer::~MeshRenderer() = default;

void MeshRenderer::OnEnable() { RenderScene::Current().Add(*this); }
void MeshRenderer::OnDisable() { RenderScene::Current().Remove(*this); }

// Weights and bones are indexed by the old mesh's shapes and bones, so they are dropped.
// Materials, the property block and fixed bounds stay.
void MeshRenderer::SetMesh(Ref<Mesh> mesh) {
	_source = {mesh, nullptr};
	_blendWeights.clear();
	_blendVersion++;
	_bones.clear();
	RenderScene::Current().Refresh(*this);
}

int MeshRenderer::MaterialCount() const {
	return _source.mesh ? int(_source.mesh->sections.size()) : int(_materials.size());
}

// The renderer's own choice comes first, then the section's material, then the default. With the
// list {null, wood}, index 0 falls through to section 0. A negative index makes at() throw.
Ref<Material> MeshRenderer::SharedMaterial(int index) const {
	if (index < int(_materials.size()) && _materials.at(index)) return _materials[index];
	if (_source.mesh && index < int(_source.mesh->sections.size())) {
		if (Ref<Material> material = _source.mesh->sections[index].material) return material;
	}
	return Material::Default();
}

Ref<Material> MeshRenderer::OwnMaterial(int index) {
	Ref<Material> worn = SharedMaterial(index);
	for (const Owned<Material>& own : _ownMaterials) {
		if (worn == own.get()) return worn;
	}
	// The copy must be in _ownMaterials before SetMaterial runs. That call puts it among the worn
	// ones before it deletes unworn copies, so the new copy survives and is still the last.
	_ownMaterials.emplace_back(worn->Copy());
	SetMaterial(index, _ownMaterials.back().get());
	return _ownMaterials.back().get();
}

void MeshRenderer::SetMaterial(int index, Ref<Material> material) {
	// Setting index 2 of an empty list leaves null at 0 and 1, which SharedMaterial reads as "take
	// the section's".
	if (index >= int(_materials.size())) _materials.resize(index + 1);
	_materials.at(index) = material;
	// A copy worn by several sections lives until the last of them gets another material.
	std::erase_if(_ownMaterials, [&](const Owned<Material>& own) {
		return std::none_of(_materials.begin(), _materials.end(), [&](auto& worn) { return worn == own.get(); });
	});
	RenderScene::Current().Refresh(*this);
}

void MeshRenderer::SetPropertyBlock(const Properties& block) {
	// Usually only the values have changed, which is quicker to update.
	bool sameNames = block.Values().size() == _block.Values().size();
	// The names are compared in order, so the same names in another order count as different.
	for (std::size_t i = 0; sameNames && i < block.Values().size(); i++) {
		sameNames = block.Values()[i].id == _block.Values()[i].id;
	}
	// PropertyBlock() returns a reference to _block, so a caller may pass the very same object
	// back.
	if (&block != &_block) _block = block;
	if (sameNames) {
		RenderScene::Current().RefreshValues(*this);
	} else {
		RenderScene::Current().Refresh(*this);
	}
}

float MeshRenderer::BlendWeight(int shape) const {
	return shape >= 0 && shape < int(_blendWeights.size()) ? _blendWeights[shape] : 0;
}

void MeshRenderer::SetBlendWeight(int shape, float weight) {
	if (!_source.mesh || shape < 0 || shape >= int(_source.mesh->blendShapes.size())) {
		Fail("{} has no blend shape {}", Describe(), shape);
	}
	// Setting 0 on a renderer without weights ends here too, and so doesn't cost it its shared
	// batch.
	if (BlendWeight(shape) == weight) return;
	const bool isFirst = _blendWeights.empty(); // now it needs a batch of its own
	_blendWeights.resize(_source.mesh->blendShapes.size());
	_blendWeights[shape] = weight;
	_blendVersion++;
	if (isFirst) RenderScene::Current().Refresh(*this);
}

void MeshRenderer::SetBlendWeight(std::string_view shape, float weight) {
	SetBlendWeight(_source.mesh ? _source.mesh->FindBlendShape(shape) : -1, weight);
}

// Needs a mesh. A bone that wasn't found is remembered as null and isn't searched for again until
// SetMesh.
void MeshRenderer::GetBoneRows(std::vector<Vector4>& rows) const {
	const std::vector<Mesh::Bone>& bones = _source.mesh->bones;
	const SceneObject& figure = Host().Parent() ? *Host().Parent() : Host();
	while (_bones.size() < bones.size()) _bones.push_back(figure.Find(bones[_bones.size()].name));
	rows.clear();
	for (std::size_t i = 0; i < bones.size(); i++) {
		Matrix4x4 pose = _bones[i] ? _bones[i]->LocalToWorld() : Host().LocalToWorld();
		// Moves the bone's rest position to the origin before the pose applies: with rest (0, 1,
		// 0), a vertex at height 1.2 lies 0.2 above the bone. A missing bone uses this object's
		// pose unshifted, so its vertices move rigidly with the object.
		const Vector3 origin = pose.Point(_bones[i] ? -bones[i].rest : Vector3::Zero);
		pose.columns[3] = {origin.x, origin.y, origin.z, 1};
		// Once transposed, the columns hold the rows. The fourth would be 0, 0, 0, 1 and is left
		// out.
		const Matrix4x4 byRows = pose.Transposed();
		rows.insert(rows.end(), byRows.columns, byRows.columns + 3);
	}
}

Bounds MeshRenderer::WorldBounds() const {
	if (_hasFixedBounds) return _fixedBounds;
	Matrix4x4 pose = Host().LocalToWorld();
	if (!_source.mesh) return {pose.Point({}), {}};
	const Bounds& local = _source.mesh->LocalBounds();
	const Vector4* c = pose.columns;
	Vector3 e = local.extents;
	// Absolute values give the box around the turned box. After a quarter turn about the y axis,
	// extents (2, 1, 0.5) become (0.5, 1, 2).
	auto reach = [&](float x, float y, float z) { return std::abs(x) * e.x + std::abs(y) * e.y + std::abs(z) * e.z; };
	return {pose.Point(local.center),
			{reach(c[0].x, c[1].x, c[2].x), reach(c[0].y, c[1].y, c[2].y), reach(c[0].z, c[1].z, c[2].z)}};
}

void MeshRenderer::SetWorldBounds(Bounds bounds) {
	_fixedBounds = bounds;
	_hasFixedBounds = true;
	RenderScene::Current().Refresh(*this);
}

bool MeshRenderer::IsSeen() const {
	if (!IsActiveAndEnabled()) return false;
	Bounds bounds = WorldBounds();
	for (const Camera* camera : Camera::All()) {
		// The shift binds before the &, so layer 3 tests the bit of value 8.
		if ((camera->Layers() & 1u << Host().Layer()) && camera->Sees(bounds)) return true;
	}
	return false;
}
