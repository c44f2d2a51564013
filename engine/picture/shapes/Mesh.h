#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <cstdint>
#include <string>
#include <vector>

class Material;

// A surface of triangles, perhaps in several materials, with the shapes that it can blend towards.
// Models are simple shapes written in content; see Shapes.h.
class Mesh : public Object {
public:
	struct Vertex {
		Vector3 position;
		Vector3 normal;
		Vector2 uv;
		std::uint8_t color[4] = {255, 255, 255, 255}; // the fourth: how open it lies to the sky
		std::uint8_t finish[4] = {0, 0, 0, 0};        // glow, shine, sway in the wind; its colour slot, + 128 outdoors
	};
	// Triangles that wear one material; none: the default one, or the renderer's.
	struct Section {
		int first = 0, count = 0; // of indices
		Ref<Material> material;
	};
	// Where vertices go at weight 100.
	struct BlendShape {
		std::string name;
		struct Change {
			std::uint32_t vertex;
			Vector3 position, normal;
		};
		std::vector<Change> changes;
	};

	// An object that vertices follow, by its name, and where it stands, unturned, in the mesh as it is built.
	struct Bone {
		std::string name;
		Vector3 rest;
	};
	// The bones that one vertex follows. The weights add up to 255.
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
	std::vector<Influence> influences; // one a vertex, if it has bones
	std::vector<Vector3> solidCorners; // three a triangle: what a collider takes in place of all the rest
	std::string name;

	const Bounds& LocalBounds() const { return _bounds; }
	int FindBlendShape(std::string_view name) const; // -1: none
	// Call it after changing the public fields.
	void Update();

	std::string Describe() const override;

	// Drawn in its place when the camera is farther away than so many metres.
	std::shared_ptr<Mesh> coarse;
	float coarseFrom = 0;

	// The collision shape at scale 1, shared by all colliders until the mesh changes.
	mutable std::shared_ptr<struct MeshTriangles> forPhysics;

	struct Device;
	Device& OnDevice() const;

private:
	Bounds _bounds;
	mutable std::unique_ptr<Device> _device;
};

// A mesh as content gives it: shapes that stand right there and live as long as anyone
// who shows them, or an asset's key.
struct MeshSource {
	Ref<Mesh> mesh;
	std::shared_ptr<Mesh> shapes;
};

struct ContentValue;
class ContentReader;
void ReadField(const ContentValue& value, MeshSource& field, ContentReader& reader);

// Registers another content call that makes a mesh, usable wherever Shapes is.
class MeshMaker {
public:
	using Make = void (*)(Mesh& mesh, const ContentValue& call);
	MeshMaker(const char* call, Make make);
};
