#pragma once

class Mesh;

// Private to engine/picture: bakes ambient occlusion, the share of the sky that each point of a mesh sees,
// into the colours of its vertices. Corners, eaves and the ground below get their soft shade.
// A mesh that stands is also shaded by a ground plane at y = 0.
void FindOpenness(Mesh& mesh, bool stands);
