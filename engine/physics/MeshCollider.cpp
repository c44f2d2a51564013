#include "engine/physics/MeshCollider.h"

#include "engine/physics/Bullet.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/world/Publish.h"

#include <BulletCollision/CollisionDispatch/btInternalEdgeUtility.h>
#include <BulletCollision/CollisionShapes/btTriangleInfoMap.h>

COMPONENT(MeshCollider)

namespace {

// Bullet's shape of a mesh together with what it refers to.
struct Triangles {
	std::vector<btVector3> points;
	std::vector<int> corners;
	btTriangleIndexVertexArray array;
	btTriangleInfoMap edges;
};
class MeshShape : Triangles, public btBvhTriangleMeshShape {
public:
	MeshShape(const Mesh& mesh, Vector3 scale) : Triangles(Take(mesh, scale)), btBvhTriangleMeshShape(Refer(), true) {
		setMargin(0);
		btGenerateInternalEdgeInfo(this, &edges);
		setTriangleInfoMap(&edges);
	}

private:
	static Triangles Take(const Mesh& mesh, Vector3 scale) {
		Triangles triangles;
		triangles.points.reserve(mesh.vertices.size());
		for (const Mesh::Vertex& vertex : mesh.vertices)
			triangles.points.push_back(ToBullet(Scale(vertex.position, scale)));
		triangles.corners.assign(mesh.indices.begin(), mesh.indices.end());
		return triangles;
	}
	btTriangleIndexVertexArray* Refer() {
		btIndexedMesh part;
		part.m_numTriangles = int(corners.size() / 3);
		part.m_triangleIndexBase = reinterpret_cast<const unsigned char*>(corners.data());
		part.m_triangleIndexStride = 3 * sizeof(int);
		part.m_numVertices = int(points.size());
		part.m_vertexBase = reinterpret_cast<const unsigned char*>(points.data());
		part.m_vertexStride = sizeof(btVector3);
		array.addIndexedMesh(part);
		return &array;
	}
};

}

void MeshCollider::SetMesh(Ref<Mesh> mesh) {
	_mesh = mesh;
	Reshape();
}

void MeshCollider::Publish(Publisher& collider) {
	Collider::Publish(collider);
	collider.Optional("mesh", &MeshCollider::_mesh);
}

std::unique_ptr<btCollisionShape> MeshCollider::MakeShape(Vector3 scale) const {
	Ref<Mesh> mesh = _mesh;
	if (!mesh) {
		Ref<MeshRenderer> renderer = Host().Get<MeshRenderer>();
		if (renderer) mesh = renderer->GetMesh();
	}
	if (!mesh || mesh->indices.size() < 3) return nullptr;
	return std::make_unique<MeshShape>(*mesh, scale);
}
