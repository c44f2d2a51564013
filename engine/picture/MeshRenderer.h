#pragma once

#include "engine/picture/Mesh.h"
#include "engine/picture/Properties.h"
#include "engine/world/Component.h"

class Material;

// The mesh of a renderer as content gives it: shapes that stand right there and live as long as anyone
// who shows them, or an asset's key.
struct MeshSource {
	Ref<Mesh> mesh;
	std::shared_ptr<Mesh> shapes;
};

// Shows a mesh where its object stands.
class MeshRenderer : public Component {
public:
	Ref<Mesh> GetMesh() const { return _source.mesh; }
	void SetMesh(Ref<Mesh> mesh);

	// One a section of the mesh. Those of an asset are shared: who asks for OwnMaterial gets a copy
	// that only this renderer wears, and that ends with it.
	int MaterialCount() const;
	Ref<Material> SharedMaterial(int index = 0) const;
	Ref<Material> OwnMaterial(int index = 0);
	void SetMaterial(int index, Ref<Material> material);

	// Values for this renderer alone, without a material of its own. Read the block, change it, set it.
	const Properties& PropertyBlock() const { return _block; }
	void SetPropertyBlock(const Properties& block);

	// Weights go from 0 to 100.
	float BlendWeight(int shape) const;
	void SetBlendWeight(int shape, float weight);
	void SetBlendWeight(std::string_view shape, float weight);

	bool CastsShadow() const { return _castsShadow; }
	void SetCastsShadow(bool casts) { _castsShadow = casts; }

	// In the world. A set box stays where it is.
	Bounds WorldBounds() const;
	void SetWorldBounds(Bounds bounds);

	// Whether a camera saw it in the last frame.
	bool IsSeen() const;

	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

private:
	friend class Renderer;

	MeshSource _source;
	std::vector<Ref<Material>> _materials;
	std::vector<std::unique_ptr<Material, void (*)(Object*)>> _ownMaterials;
	Properties _block;
	std::vector<float> _blendWeights;
	Bounds _fixedBounds;
	bool _hasFixedBounds = false;
	bool _castsShadow = true;
	int _slot = -1; // in the renderer's list
	int _seenInFrame = -1;
};
