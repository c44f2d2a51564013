#pragma once

#include "engine/base/Owned.h"
#include "engine/picture/Properties.h"
#include "engine/picture/shapes/Mesh.h"
#include "engine/world/Component.h"

class Material;

// Draws a mesh at its object's pose.
class MeshRenderer : public Component {
public:
	MeshRenderer();
	~MeshRenderer() override;

	Ref<Mesh> GetMesh() const { return _source.mesh; }
	void SetMesh(Ref<Mesh> mesh);

	// One material for each section of the mesh. Those of an asset are shared; OwnMaterial gives a copy
	// that only this renderer uses and that is deleted with it.
	int MaterialCount() const;
	Ref<Material> SharedMaterial(int index = 0) const;
	Ref<Material> OwnMaterial(int index = 0);
	void SetMaterial(int index, Ref<Material> material);

	// Shader values for this renderer alone, without a material of its own. To change them, set a changed copy.
	const Properties& PropertyBlock() const { return _block; }
	void SetPropertyBlock(const Properties& block);

	// Weights of the mesh's blend shapes, 0 to 100.
	float BlendWeight(int shape) const;
	void SetBlendWeight(int shape, float weight);
	void SetBlendWeight(std::string_view shape, float weight);
	unsigned BlendVersion() const { return _blendVersion; } // changes with every weight

	// For a mesh with bones: the three rows of each bone's matrix, from the mesh into the world. The bones are the
	// objects of their names below this object's parent.
	void GetBoneRows(std::vector<Vector4>& rows) const;

	bool CastsShadow() const { return _castsShadow; }
	void SetCastsShadow(bool casts) { _castsShadow = casts; }

	// The bounding box in the world. One that was set doesn't move with the object.
	Bounds WorldBounds() const;
	void SetWorldBounds(Bounds bounds);

	// Whether it is in the view of an enabled camera, also when nothing is drawn.
	bool IsSeen() const;

	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

private:
	friend class RenderScene;

	MeshSource _source;
	std::vector<Ref<Material>> _materials;
	std::vector<Owned<Material>> _ownMaterials;
	Properties _block;
	std::vector<float> _blendWeights;
	mutable std::vector<Ref<SceneObject>> _bones; // found when they are first drawn
	unsigned _blendVersion = 0;
	Bounds _fixedBounds;
	bool _hasFixedBounds = false;
	bool _castsShadow = true;
	int _slot = -1; // index in the RenderScene's entries
};
