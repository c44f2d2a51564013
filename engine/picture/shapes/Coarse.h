#pragma once

class Mesh;

// Private to engine/picture: fills an empty mesh with a simplified copy of another, to be drawn at a distance.
// Vertices within a cube of that size are merged, which removes the triangles between them. Sections are kept.
void Coarsen(Mesh& coarse, const Mesh& fine, float cube);
