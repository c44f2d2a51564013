#pragma once

class Mesh;

// Private to engine/picture: finds how much of the sky each point of a mesh sees past the rest of it,
// and writes it into the colours of its vertices. Corners, eaves and the ground below get their soft shade.
// One that stands has ground at its height 0.
void FindOpenness(Mesh& mesh, bool stands);
