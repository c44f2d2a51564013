#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <cstdint>
#include <string>
#include <vector>

class Material;

// Triangles in sections, one for each material, with blend shapes and bones.
// Models are simple shapes written in content; see Shapes.h.
class Mesh : public Object {
public:
	struct Vertex {
		Vector3 position;
		Vector3 normal;
		Vector2 uv;
		std::uint8_t color[4] = {255, 255, 255, 255}; // alpha: ambient occlusion, 255 under the open sky
		std::uint8_t finish[4] = {0, 0, 0, 0};        // glow, shine, sway in the wind; colour slot, + 128 if outdoors
	};
	// Triangles with the same material. Without one, they get the renderer's or the default material.
	struct Section {
		int first = 0, count = 0; // range of the indices
		Ref<Material> material;
	};
	// The positions and normals of some vertices at weight 100.
	struct BlendShape {
		std::string name;
		struct Change {
			std::uint32_t vertex;
			Vector3 position, normal;
		};
		std::vector<Change> changes;
	};

	// A scene object that vertices follow: its name, and its position in the rest pose, where it isn't rotated.
	struct Bone {
		std::string name;
		Vector3 rest;
	};
	// The bones that a vertex follows. Their weights add up to 255.
	struct Influence {
		std::uint8_t bone[4] = {}, weight[4] = {255};
	};
	static constexpr int MostBones = 32;

	Mesh();
	~Mesh() override;

	std::vector<Vertex> vertices;
	std::vector<std::uint32_t> indices; // clockwise, seen from outside
	std::vector<Section> sections;
	std::vector<BlendShape> blendShapes;
	std::vector<Bone> bones;           // none: the mesh is rigid
	std::vector<Influence> influences; // by vertex; empty without bones
	std::vector<Vector3>
		solidCorners; // three for each triangle: if there are any, colliders use these instead of the indices
	std::string name;

	const Bounds& LocalBounds() const { return _bounds; }
	int FindBlendShape(std::string_view name) const; // -1: none
	// How far along a ray in the mesh's own space its surface begins; infinity where the ray misses it.
	float DistanceAlong(const Ray& ray) const;
	// Call it after changing the public fields.
	void Update();

	std::string Describe() const override;

	// The simplified mesh, and the camera distance in metres from which it is drawn instead.
	std::shared_ptr<Mesh> coarse;
	float coarseFrom = 0;

	// What some vertex has. Update finds it out.
	bool hasSharedSlots = false, hasOwnSlots = false, sways = false;

	// The collision shape at scale 1, shared by all colliders until the mesh changes.
	mutable std::shared_ptr<struct MeshTriangles> forPhysics;

	struct Device;
	Device& OnDevice() const;

private:
	Bounds _bounds;
	mutable std::unique_ptr<Device> _device;
};

// A component's mesh in content: either its shapes, written in place, or an asset's key. A mesh of shapes is
// shared by the component's copies and lives as long as they do.
struct MeshSource {
	Ref<Mesh> mesh;
	std::shared_ptr<Mesh> shapes;
};

struct ContentValue;
class ContentReader;
void ReadField(const ContentValue& value, MeshSource& field, ContentReader& reader);

// Registers another content call that makes a mesh, which can then be used wherever Shapes can.
class MeshMaker {
public:
	using Make = void (*)(Mesh& mesh, const ContentValue& call);
	MeshMaker(const char* call, Make make);
};
