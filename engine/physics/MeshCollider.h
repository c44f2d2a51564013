#pragma once

#include "engine/physics/Collider.h"
#include "engine/picture/shapes/Mesh.h"

// The surface of a mesh. It is one-sided: rays from behind go through it unless they ask for back
// faces. Use it for ground, walls and kinematic bodies; a free body needs simpler shapes.
class MeshCollider : public Collider {
public:
	// By default, the mesh of its object's MeshRenderer. If a mesh has shapes marked as solid, only those count.
	Ref<Mesh> GetMesh() const { return _source.mesh; }
	void SetMesh(Ref<Mesh> mesh);

	static void Publish(Publisher&);

private:
	std::unique_ptr<btCollisionShape> MakeShape(Vector3 scale) const override;
	Vector3 Middle() const override { return Vector3::Zero; }

	MeshSource _source;
};
