#pragma once

class Mesh;
struct ContentValue;

// Private to engine/picture: binds the shapes of a figure to its bones. Shapes.h tells how content writes them.
namespace Bones {

void Read(Mesh& mesh, const ContentValue& bones);

// Sets the bone influences of the vertices that have none yet, which are those of the latest shape. Without a
// bone, they follow the mesh's first.
void Attach(Mesh& mesh, const ContentValue* bone, const ContentValue* topBone);

}
