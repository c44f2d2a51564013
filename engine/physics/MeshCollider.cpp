/*
 * Turns a mesh into a Bullet triangle shape. The costly part, the scaled points with their search
 * tree and edge data, is built as MeshTriangles; a light MeshShape then points into it and shares
 * its ownership. At scale one the triangles are kept in the mesh, so its colliders share them,
 * while another scale gets triangles of its own with each new shape.
 */
#include "engine/physics/MeshCollider.h"

#include "engine/physics/Bullet.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/world/Publish.h"

#include <BulletCollision/CollisionDispatch/btInternalEdgeUtility.h>
#include <BulletCollision/CollisionShapes/btTriangleInfoMap.h>

COMPONENT(MeshCollider)

// The triangles of a mesh, with Bullet's search tree and data on inner edges.
struct MeshTriangles {
	MeshTriangles(const Mesh& mesh, Vector3 scale) {
		if (mesh.solidCorners.empty()) {
			for (const Mesh::Vertex& vertex : mesh.vertices) points.push_back(ToBullet(Scale(vertex.position, scale)));
			corners.assign(mesh.indices.begin(), mesh.indices.end());
		}
		// Solid corners have no indices, so they are numbered in order: 6 corners give the indices
		// 0 to 5, which are 2 triangles.
		for (Vector3 corner : mesh.solidCorners) {
			corners.push_back(int(points.size()));
			points.push_back(ToBullet(Scale(corner, scale)));
		}
		// Bullet keeps pointers into both vectors and doesn't copy them, so they mustn't change
		// from here on.
		btIndexedMesh part;
		part.m_numTriangles = int(corners.size() / 3);
		part.m_triangleIndexBase = reinterpret_cast<const unsigned char*>(corners.data());
		part.m_triangleIndexStride = 3 * sizeof(int);
		part.m_numVertices = int(points.size());
		part.m_vertexBase = reinterpret_cast<const unsigned char*>(points.data());
		part.m_vertexStride = sizeof(btVector3);
		array.addIndexedMesh(part);

		treeOwner = std::make_unique<btBvhTriangleMeshShape>(&array, true);
		treeOwner->setMargin(0);
		btGenerateInternalEdgeInfo(treeOwner.get(), &edges);
		// Spares each MeshShape a pass over the points to find its bounds.
		array.setPremadeAabb(treeOwner->getLocalAabbMin(), treeOwner->getLocalAabbMax());
	}

	std::vector<btVector3> points;
	std::vector<int> corners;
	btTriangleIndexVertexArray array;
	btTriangleInfoMap edges;
	std::unique_ptr<btBvhTriangleMeshShape> treeOwner;
};

namespace {

class MeshShape : public btBvhTriangleMeshShape {
public:
	explicit MeshShape(std::shared_ptr<MeshTriangles> triangles)
		: btBvhTriangleMeshShape(&triangles->array, true, false), _triangles(std::move(triangles)) {
		setMargin(0);
		setOptimizedBvh(_triangles->treeOwner->getOptimizedBvh());
		setTriangleInfoMap(&_triangles->edges);
	}

private:
	std::shared_ptr<MeshTriangles> _triangles;
};

}

void MeshCollider::SetMesh(Ref<Mesh> mesh) {
	_source = {mesh, nullptr};
	Reshape();
}

void MeshCollider::Publish(Publisher& collider) {
	Collider::Publish(collider);
	collider.Optional("mesh", &MeshCollider::_source);
}

std::unique_ptr<btCollisionShape> MeshCollider::MakeShape(Vector3 scale) const {
	Ref<Mesh> mesh = _source.mesh;
	if (!mesh) {
		Ref<MeshRenderer> renderer = Host().Get<MeshRenderer>();
		if (renderer) mesh = renderer->GetMesh();
	}
	// Without a single triangle there is no shape, and Simulation::Place leaves the collider out.
	if (!mesh || (mesh->indices.size() < 3 && mesh->solidCorners.empty())) return nullptr;
	if (scale != Vector3::One) return std::make_unique<MeshShape>(std::make_shared<MeshTriangles>(*mesh, scale));
	if (!mesh->forPhysics) mesh->forPhysics = std::make_shared<MeshTriangles>(*mesh, scale);
	return std::make_unique<MeshShape>(mesh->forPhysics);
}
