#pragma once

#include "engine/physics/Collider.h"
#include "engine/picture/shapes/Mesh.h"

// The surface of a mesh. It is thin and has a front: rays from behind go through it unless they ask
// for back faces. It serves for ground and walls and for kinematic bodies; a free body needs simpler forms.
class MeshCollider : public Collider {
public:
	// When none is given, the mesh that its object shows. Of a mesh with solid shapes, only those count.
	Ref<Mesh> GetMesh() const { return _source.mesh; }
	void SetMesh(Ref<Mesh> mesh);

	static void Publish(Publisher&);

private:
	std::unique_ptr<btCollisionShape> MakeShape(Vector3 scale) const override;
	Vector3 Middle() const override { return Vector3::Zero; }

	MeshSource _source;
};
