#pragma once

#include "engine/picture/shapes/Mesh.h"

struct ContentValue;

// Builds meshes from simple shapes as content writes them:
//
//	Shapes {
//		Box { size = {2, 1, 1}, at = {0, 0.5, 0}, round = 0.1, color = c.Wood },
//		Sphere { radius = 0.4, at = {0, 1.3, 0}, color = c.Leaf },
//	}
//
// Every shape takes `at`, `turn` (Euler degrees), `scale` (a number or three), `color` and `topColor`
// (a gradient from bottom to top), `glow`, `shine`, `material`; and for irregular shapes, `stray` with
// `strayScale` (how far points are displaced, and the noise's scale), `puff` with `puffSize` (tufts of
// leaves, snow or dough) and `seed`. Sizes are metres.
//
// Instead of a colour, `slot = 'leaf'` takes one that may change in play (ColorSlots.h): from its dark end
// at the foot to its light end at the top, or as `tone` says (0 to 1, one number or {foot, top}). `shade`
// darkens. `outdoors = true`, which Shapes takes too, lets snow lie on a shape and rain wet it.
// `sway` lets the wind bend a shape or a group (`Group { sway = 0.5, trunk, crown }`): not at its origin, and most
// where it ends along its own y, up or down. With 1 that is half a metre in a storm. A leaf that sways on a branch
// that does is moved by both, and stays on it.
// `solid = true` makes it a part of the object's MeshCollider; with `hidden = true` it is nothing else.
//
//	Box       size, round, fineness (the longest edge of its triangles, for gradients and shade)
//	Sphere    radius or size, detail
//	Cylinder  radius, height, top (radius at the top), round, sides; stands on its origin
//	Cone      radius, height, round, sides
//	Capsule   radius, height; stands on its origin
//	Lathe     points = {{radius, height}, …} from bottom to top, sides, arc = {from, to} in degrees from +x to +z
//	Extrude   points = {{x, y}, …} counter-clockwise, depth (along z, about the origin), round
//	Tube      points = {{x, y, z}, …}, radius or radii, sides, smooth (steps from point to point)
//	Leaf      length, width, widest (0 to 1), bend (degrees towards +z), fold, segments; flat, grows along +y
//	Blade     the same, widest at its foot and unfolded: 6 triangles
//	Disc      radius, sides; flat, faces up
//	Ground    size = {x, z}, cell or heights = {{…}, …} row by row along x, patches (size of places in topColor)
//	Path      points = {{x, z}, …}, width, edgeColor, raggedness; lies on the Ground before it, or at its level
//	Group     shapes inside it share what it says
//	Blend     'Smile' { the shapes of its group again, as they are at weight 100 }
//
// A figure is one mesh whose shapes follow objects. Shapes lists them where they rest, `bones = { Head = {0, 1, 0} }`,
// and wears a material for bones. Each shape names its `bone`, or two that it passes between from left to right, and
// perhaps a `topBone` that it passes to from bottom to top.
//
// `floats = true` in Shapes: no ground below takes light away, as for the parts of a body.
// `coarse = 0.3` in Shapes: from 30 m on it is drawn without what is finer than 0.3 m.
// `coarse = Shapes { from = 28, … }`: from 28 m on those are drawn instead, which keep small forms that the other would
// melt together.
namespace Shapes {

// Fills an empty mesh. Throws, naming file and line.
void Build(Mesh& mesh, const ContentValue& shapes);

} // namespace Shapes
