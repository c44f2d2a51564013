#pragma once

class Mesh;

// Private to engine/picture: fills an empty mesh with a likeness of another for the distance. Vertices that lie
// in one cube of that size become one place, and the triangles between them go. Sections stay as they are.
void Coarsen(Mesh& coarse, const Mesh& fine, float cube);
