/*
 * Turns a tree of shapes from content into one mesh. Build walks the tree with a Builder: each
 * shape inherits a Style, makes a Solid in its own space, and Append copies that to the end of the
 * mesh's vertices while its indices gather by material. Because vertices are only ever appended,
 * "everything from index first on" stands for a shape or group, which sway and blend shapes rely
 * on. Finish then joins the indices into sections, and only after that can openness and the coarse
 * mesh be worked out. ReadField builds meshes written in place, LoadMesh those in files.
 */
#include "engine/picture/shapes/Shapes.h"

#include "engine/assets/Assets.h"
#include "engine/assets/ContentValue.h"
#include "engine/assets/ContentVector.h"
#include "engine/base/Owned.h"
#include "engine/picture/ImageFile.h"
#include "engine/picture/Material.h"
#include "engine/picture/Picture.h"
#include "engine/picture/shapes/Bones.h"
#include "engine/picture/shapes/Coarse.h"
#include "engine/picture/shapes/ColorSlots.h"
#include "engine/picture/shapes/Openness.h"
#include "engine/picture/shapes/Solids.h"
#include "engine/world/Publish.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <map>
#include <span>

namespace {

using solids::Solid;

// The fields that all shapes have. The shapes in a group inherit them.
struct Style {
	// Leads from the shape's own space to the mesh's, through all the groups around it.
	Matrix4x4 space;
	Color color = Color::White;
	std::optional<Color> topColor;
	float glow = 0, shine = 0;
	float stray = 0, strayScale = 0.3f;
	float puff = 0, puffSize = 0.4f;
	float seed = 0;
	// 0 means that the colours above count. Otherwise the vertex colour carries the tone and shade
	// instead, see ColorAt.
	int slot = 0;
	Vector2 tone = {0, 1}; // position in the slot's gradient, at the foot and at the top
	float shade = 1;
	bool isOutdoors = false, isSolid = false, isHidden = false;
	Ref<Material> material;
	// These point into the content, which must outlive the building.
	const ContentValue *bone = nullptr, *topBone = nullptr;
};

// The heights of the latest Ground, for the paths on it.
struct Terrain {
	Vector2 size;
	int columns = 0, rows = 0;
	std::vector<float> heights;

	// Blends the four heights around a point. Outside the ground the nearest border counts, and
	// without a ground it is 0.
	float HeightAt(float x, float z) const {
		if (heights.empty()) return 0;
		float u = Clamp01(x / size.x + 0.5f) * float(columns - 1), v = Clamp01(z / size.y + 0.5f) * float(rows - 1);
		// At the far border the last cell is used with a fraction of 1. With 11 columns, u = 10
		// gives i = 9 and the rest 1, so i + 1 stays in the row.
		int i = std::min(int(u), columns - 2), j = std::min(int(v), rows - 2);
		auto at = [&](int a, int b) { return heights[std::size_t(b * columns + a)]; };
		u -= float(i);
		v -= float(j);
		return Lerp(Lerp(at(i, j), at(i + 1, j), u), Lerp(at(i, j + 1), at(i + 1, j + 1), u), v);
	}
};

class Builder {
public:
	explicit Builder(Mesh& mesh) : _mesh(mesh) {}

	// Blends wait for a second pass, wherever they are written, because each is compared with all
	// the vertices that this list has added. A Blend in a group or nested list therefore covers
	// just that group or list.
	void Add(const std::vector<ContentValue>& shapes, const Style& style) {
		const std::size_t first = _mesh.vertices.size();
		for (const ContentValue& shape : shapes) {
			if (shape.Is(ContentValue::Kind::Table)) {
				Add(shape.items, style); // a list that a function of the file has returned
			} else if (shape.IsCall("Group")) {
				const std::size_t start = _mesh.vertices.size();
				const Style inner = Read(shape, style);
				Add(shape.items, inner);
				// Comes after the parts, so that the group's sway is added to theirs.
				Sway(shape, inner, start);
			} else if (!shape.IsCall("Blend")) {
				AddShape(shape, style);
			}
		}
		for (const ContentValue& shape : shapes) {
			if (shape.IsCall("Blend")) AddBlend(shape, style, first);
		}
	}

	// Call it once, after the last Add. The sections follow the order in which their materials
	// were first used.
	void Finish() {
		for (auto& [material, indices] : _sections) {
			_mesh.sections.push_back({int(_mesh.indices.size()), int(indices.size()), material});
			_mesh.indices.insert(_mesh.indices.end(), indices.begin(), indices.end());
		}
		_mesh.Update();
	}

private:
	// Adds a blend shape for the vertices from the index `first` on.
	void AddBlend(const ContentValue& form, const Style& style, std::size_t first) {
		// The form is built in a mesh and Builder of its own, with the same style, so its points
		// are comparable. That mesh has no bones, and its terrain starts empty: a Path in the form
		// follows only a Ground in the form.
		Mesh target;
		target.vertices.reserve(_mesh.vertices.size() - first);
		Builder(target).Add(form.items, style);
		// Only the number of points is compared; they are paired by order. Default detail depends
		// on size: a Sphere of radius 0.25 gets 4, one of radius 1 gets 9. A blend that changes
		// the size may have to state the detail or sides.
		if (target.vertices.size() != _mesh.vertices.size() - first) {
			form.Fail("'" + std::string(form.Label()) + "' has other points than the shape that blends to it");
		}
		Mesh::BlendShape& blend = _mesh.blendShapes.emplace_back();
		blend.name = form.Label();
		for (std::size_t i = 0; i < target.vertices.size(); i++) {
			const Vector3 moved = target.vertices[i].position - _mesh.vertices[first + i].position;
			const Vector3 turned = target.vertices[i].normal - _mesh.vertices[first + i].normal;
			// Stores differences from the base shape, and only for vertices that change.
			if (moved != Vector3() || turned != Vector3())
				blend.changes.push_back({std::uint32_t(first + i), moved, turned});
		}
	}

	// Reads the fields that all shapes have. `others` are the names of this shape's own fields.
	static Style Read(const ContentValue& shape, const Style& outer, const std::vector<std::string_view>& others = {}) {
		// A further plain number in Style needs no more than an entry here to be read.
		static constexpr std::pair<std::string_view, float Style::*> numbers[] = {
			{"glow", &Style::glow}, {"shine", &Style::shine},       {"stray", &Style::stray},
			{"puff", &Style::puff}, {"puffSize", &Style::puffSize}, {"strayScale", &Style::strayScale},
			{"seed", &Style::seed}, {"shade", &Style::shade},
		};
		// What the shape doesn't mention stays as the group has it. Only the space is combined
		// rather than replaced.
		Style style = outer;
		Vector3 at, turn, scale = Vector3::One;
		for (const ContentValue& field : shape.fields) {
			const std::string& name = field.name;
			auto number =
				std::find_if(std::begin(numbers), std::end(numbers), [&](auto& one) { return one.first == name; });
			if (number != std::end(numbers)) {
				style.*number->second = float(field.Number());
			} else if (name == "sway") {
				continue; // Sway reads it once the shape is there.
			} else if (name == "at") {
				at = Vector(field);
			} else if (name == "turn") {
				turn = Vector(field);
			} else if (name == "scale") {
				scale = field.Is(ContentValue::Kind::Number) ? Vector3::One * float(field.number) : Vector(field);
			} else if (name == "color") {
				style.color = content::ReadColor(field);
				// An inherited top colour would otherwise blend into the new colour. The shape's
				// own is kept, whichever of the two fields comes first.
				if (!shape.Find("topColor")) style.topColor.reset();
				// A colour also ends an inherited slot. If a shape has both fields, the later one
				// counts.
				style.slot = 0;
			} else if (name == "slot") {
				style.slot = ColorSlots::Number(field.Text());
				if (style.slot == 0) field.Fail("no colour slot '" + field.text + "'");
			} else if (name == "tone") {
				// A single number gives the same tone at the foot and at the top.
				const Vector3 ends =
					field.Is(ContentValue::Kind::Number) ? Vector3::One * float(field.number) : Vector(field);
				style.tone = {ends.x, ends.y};
			} else if (name == "outdoors") {
				style.isOutdoors = field.Boolean();
			} else if (name == "solid") {
				style.isSolid = field.Boolean();
			} else if (name == "hidden") {
				style.isHidden = field.Boolean();
			} else if (name == "bone") {
				style.bone = &field;
				// A new bone drops the inherited top bone, so that a shape isn't stretched between
				// bones of different groups.
				style.topBone = shape.Find("topBone");
			} else if (name == "topBone") {
				style.topBone = &field;
			} else if (name == "topColor") {
				style.topColor = content::ReadColor(field);
			} else if (name == "material") {
				style.material = Assets::LoadNow<Material>(field.Text());
				if (!style.material) field.Fail("no material '" + field.text + "'");
			} else if (std::find(others.begin(), others.end(), name) == others.end()) {
				// Reports misspelt fields. A kind's own fields pass here because AddShape hands
				// over their names; a Group has none.
				field.Fail(shape.text + " has no '" + name + "'");
			}
		}
		// The shape's own pose applies first, then the group's. In a group at x = 2 with scale 2,
		// a shape at x = 1 lands at 2 + 2 * 1 = 4.
		style.space = outer.space * Matrix4x4::Pose(at, Quaternion::Euler(turn), scale);
		return style;
	}

	static Vector3 Vector(const ContentValue& value) {
		Vector4 v = content::ReadNumbers(value, 2, 3);
		return {v.x, v.y, v.z};
	}
	static float Number(const ContentValue& shape, std::string_view name, float standard) {
		const ContentValue* value = shape.Find(name);
		return value ? float(value->Number()) : standard;
	}
	// Without a standard value the field is required.
	static float Number(const ContentValue& shape, std::string_view name) {
		const ContentValue* value = shape.Find(name);
		if (!value) shape.Fail(shape.text + " needs its " + std::string(name));
		return float(value->Number());
	}
	static std::vector<Vector3> Points(const ContentValue& shape, std::size_t least) {
		const ContentValue* list = shape.Find("points");
		if (!list || list->items.size() < least)
			shape.Fail(shape.text + " needs at least " + std::to_string(least) + " points");
		std::vector<Vector3> points;
		for (const ContentValue& point : list->items) points.push_back(Vector(point));
		return points;
	}
	static std::vector<Vector2> FlatPoints(const ContentValue& shape, std::size_t least) {
		std::vector<Vector2> points;
		for (Vector3 p : Points(shape, least)) points.push_back({p.x, p.y});
		return points;
	}

	// A kind of shape: its own fields, and the function that adds it.
	struct Kind {
		std::vector<std::string_view> fields;
		std::function<void(Builder&, const ContentValue&, const Style&)> add;
	};
	// Wraps a function that makes a Solid in the steps that such kinds share. Make is copied into
	// the lambda, which lives as long as the table of kinds.
	template <class Make>
	static Kind SolidKind(std::vector<std::string_view> fields, Make make) {
		return {std::move(fields), [make](Builder& builder, const ContentValue& shape, const Style& style) {
					Solid solid = make(shape);
					const bool isRound = !shape.IsCall("Box") && !shape.IsCall("Extrude") && !shape.IsCall("Tube");
					// The obstacle comes first: it measures the solid in its own space, before
					// AddSolid takes it over, roughens and moves it. A shape that is solid and
					// hidden gives an obstacle without any visible vertices.
					if (style.isSolid) builder.AddObstacle(solid, style, isRound);
					if (!style.isHidden) builder.AddSolid(std::move(solid), style);
				}};
	}

	// Built at the first use. Each kind lists its own fields, as Read rejects the others.
	static const std::map<std::string_view, Kind>& Kinds() {
		static const std::map<std::string_view, Kind> kinds = {
			{"Box", SolidKind({"size", "round", "fineness"},
							  [](const ContentValue& shape) {
								  const ContentValue* size = shape.Find("size");
								  if (!size) shape.Fail("Box needs its size");
								  Vector3 edges = Vector(*size);
								  // A quarter of the thinnest edge, at most 0.04: a board 0.1
								  // thick gets 0.025.
								  float round = std::min(0.04f, std::min({edges.x, edges.y, edges.z}) * 0.25f);
								  return solids::Box(edges, Number(shape, "round", round),
													 Number(shape, "fineness", 0.7f));
							  })},
			{"Sphere", SolidKind({"size", "radius", "detail"},
								 [](const ContentValue& shape) {
									 // The size is the full width on each axis, hence the half. It
									 // takes precedence over a radius, which is required only
									 // without it.
									 const ContentValue* size = shape.Find("size");
									 Vector3 radii =
										 size ? Vector(*size) * 0.5f : Vector3::One * Number(shape, "radius");
									 float largest = std::max({radii.x, radii.y, radii.z});
									 int detail =
										 int(Number(shape, "detail", Clamp(std::sqrt(largest) * 9, 2.0f, 12.0f)));
									 return solids::Sphere(radii, detail);
								 })},
			{"Cylinder", SolidKind({"radius", "height", "top", "round", "sides"},
								   [](const ContentValue& shape) {
									   float radius = Number(shape, "radius"), height = Number(shape, "height");
									   float round =
										   Number(shape, "round", std::min(0.03f, std::min(radius, height) * 0.3f));
									   return solids::Cylinder(radius, Number(shape, "top", radius), height, round,
															   Sides(shape, radius));
								   })},
			{"Cone", SolidKind({"radius", "height", "round", "sides"},
							   [](const ContentValue& shape) {
								   float radius = Number(shape, "radius"), height = Number(shape, "height");
								   float round = Number(shape, "round", radius * 0.12f);
								   // A cone is a cylinder whose top is as wide as its rounding:
								   // radius 0.5 gives a tip of radius 0.06.
								   return solids::Cylinder(radius, round, height, round, Sides(shape, radius));
							   })},
			{"Capsule", SolidKind({"radius", "height", "top", "sides"},
								  [](const ContentValue& shape) {
									  float radius = Number(shape, "radius");
									  return solids::Capsule(radius, Number(shape, "top", radius),
															 Number(shape, "height"), Sides(shape, radius));
								  })},
			{"Lathe", SolidKind({"points", "sides", "arc"},
								[](const ContentValue& shape) {
									std::vector<Vector2> outline = FlatPoints(shape, 2);
									float widest = 0;
									// The widest point decides the number of sides, since the
									// corners show most there.
									for (Vector2 p : outline) widest = std::max(widest, p.x);
									const ContentValue* arc = shape.Find("arc");
									Vector3 ends = arc ? Vector(*arc) : Vector3{0, 360, 0};
									return solids::Lathe(outline, Sides(shape, widest), ends.x, ends.y);
								})},
			{"Extrude", SolidKind({"points", "depth", "round"},
								  [](const ContentValue& shape) {
									  float depth = Number(shape, "depth");
									  return solids::Extrude(FlatPoints(shape, 3), depth,
															 Number(shape, "round", std::min(0.03f, depth * 0.25f)));
								  })},
			{"Tube", SolidKind({"points", "radius", "radii", "sides", "smooth"},
							   [](const ContentValue& shape) {
								   std::vector<float> radii;
								   if (const ContentValue* list = shape.Find("radii")) {
									   for (const ContentValue& radius : list->items)
										   radii.push_back(float(radius.Number()));
								   } else {
									   radii.push_back(Number(shape, "radius"));
								   }
								   return solids::Tube(
									   solids::Smooth(Points(shape, 2), int(Number(shape, "smooth", 4))), radii,
									   Sides(shape, radii[0]));
							   })},
			{"Leaf", SolidKind({"length", "width", "widest", "bend", "fold", "segments"},
							   [](const ContentValue& shape) { return Leaf(shape, {0, 0, 0.45f, 40, 0.3f, 4}); })},
			{"Blade", SolidKind({"length", "width", "widest", "bend", "fold", "segments"},
								[](const ContentValue& shape) { return Leaf(shape, {0, 0, 0, 30, 0, 2}); })},
			{"Disc", SolidKind({"radius", "sides"},
							   [](const ContentValue& shape) {
								   const float radius = Number(shape, "radius");
								   return solids::Disc(radius, Sides(shape, radius));
							   })},
			{"Ground", {{"size", "cell", "heights", "patches"}, &Builder::AddGround}},
			{"Path", {{"points", "width", "height", "edgeColor", "raggedness", "level"}, &Builder::AddPath}},
		};
		return kinds;
	}

	// Length and width must be in the content, so the zeros for them in `usual` are never used.
	// The clamp and the minimum of one segment also hold for values from content.
	static Solid Leaf(const ContentValue& shape, const solids::LeafForm& usual) {
		return solids::Leaf({Number(shape, "length"), Number(shape, "width"),
							 Clamp(Number(shape, "widest", usual.widest), 0.0f, 0.9f),
							 Number(shape, "bend", usual.bend), Number(shape, "fold", usual.fold),
							 std::max(1, int(Number(shape, "segments", float(usual.segments))))});
	}

	// Sides grow with the root of the radius: 0.25 gives 13, 0.05 the least of 8 and 2 the most of
	// 32. A number in the content is taken without these limits.
	static int Sides(const ContentValue& shape, float radius) {
		return int(Number(shape, "sides", Clamp(Round(std::sqrt(radius) * 26), 8.0f, 32.0f)));
	}

	void AddShape(const ContentValue& shape, const Style& outer) {
		auto kind = Kinds().find(shape.text);
		if (!shape.Is(ContentValue::Kind::Call) || kind == Kinds().end()) shape.Fail("no such shape: " + shape.text);
		// Noted before anything is added, so that Sway finds just this shape's vertices.
		const std::size_t first = _mesh.vertices.size();
		const Style style = Read(shape, outer, kind->second.fields);
		kind->second.add(*this, shape, style);
		Sway(shape, style, first);
	}

	// Lets the wind bend the shape or group whose vertices begin at the index `first`, on top of what bends its parts.
	void Sway(const ContentValue& shape, const Style& style, std::size_t first) {
		const ContentValue* sway = shape.Find("sway");
		if (!sway) return;
		// Distance is measured from the shape's own origin along its own up axis, so a tilted
		// shape still bends from its root.
		const Vector3 root = style.space.Point({}), axis = style.space.Direction(Vector3::Up);
		auto distance = [&](const Mesh::Vertex& vertex) { return std::abs(Dot(vertex.position - root, axis)); };
		const std::span vertices = std::span(_mesh.vertices).subspan(first);
		// Not zero, so that a flat shape doesn't divide by zero.
		float reach = 0.001f;
		for (const Mesh::Vertex& vertex : vertices) reach = std::max(reach, distance(vertex));
		for (Mesh::Vertex& vertex : vertices) {
			const float along = distance(vertex) / reach;
			// The square keeps the foot stiff: with a sway of 0.4, the middle gets 0.1 and the tip
			// 0.4. It adds to the sway of the parts, and Byte stops the sum at 1.
			vertex.finish[2] = Byte(float(vertex.finish[2]) / 255 + float(sway->Number()) * along * along);
		}
	}

	// Rounds to the nearest step and limits values outside 0 to 1, which would wrap around in a
	// byte.
	static std::uint8_t Byte(float value) { return std::uint8_t(Clamp01(value) * 255 + 0.5f); }

	// Adds an upright prism or a box around the shape for colliders, because characters would get caught on curves and
	// dents.
	void AddObstacle(const Solid& solid, const Style& style, bool isRound) {
		// Starts at a point of the solid, so that the bounds don't reach to the origin. An empty
		// solid throws here.
		Bounds bounds = {solid.points.at(0).position, {}};
		for (const solids::Point& point : solid.points) bounds.Encapsulate(point.position);
		// Both hulls are 2 wide on each axis, so that scaling them by the extents, which are half
		// sizes, fits them to the bounds.
		Solid hull = isRound ? solids::Cylinder(1, 1, 2, 0, 8) : solids::Box(Vector3::One * 2, 0, 2);
		const Matrix4x4 turned = style.space.Inverse().Transposed();
		for (solids::Point& point : hull.points) {
			// The cylinder stands on its foot, from 0 to 2; this centres it like the box.
			if (isRound) point.position.y -= 1;
			point.position = style.space.Point(bounds.center + Scale(point.position, bounds.extents));
			point.normal = turned.Direction(point.normal);
		}
		// A flat shape has an extent of 0, which collapses some of the hull's triangles.
		hull.DropSlivers();
		hull.FaceOutwards();
		// Written out as three corners for each triangle, without indices, as solidCorners
		// expects.
		for (std::uint32_t index : hull.indices) _mesh.solidCorners.push_back(hull.points[index].position);
	}

	static Color ColorAt(const Style& style, float height) {
		// For a slot, red is the position in the gradient and green the shade. Tones of 0.2 and
		// 0.8 give a red of 0.5 at half height.
		if (style.slot != 0) return {Lerp(style.tone.x, style.tone.y, height), style.shade, 0};
		return (style.topColor ? Lerp(style.color, *style.topColor, height) : style.color) * style.shade;
	}

	void AddSolid(Solid solid, const Style& style) {
		if (style.stray != 0 || style.puff != 0) {
			// Done before the shape is placed, so the roughness turns and scales with it.
			solids::Roughen(solid, style.stray, style.strayScale, style.puff, style.puffSize, style.seed);
		}
		float lowest = INFINITY, highest = -INFINITY;
		// Normals need the inverse transposed matrix to stay upright on their surface under uneven
		// scale: with x doubled, (1, 1, 0) becomes (0.5, 1, 0) before it is normalized.
		const Matrix4x4 turned = style.space.Inverse().Transposed();
		for (solids::Point& point : solid.points) {
			point.position = style.space.Point(point.position);
			point.normal = turned.Direction(point.normal).Normalized();
			// The height range is taken after placing, so the gradient runs upwards in the mesh
			// even on a turned shape. Each solid has its own range, also within a group.
			lowest = std::min(lowest, point.position.y);
			highest = std::max(highest, point.position.y);
		}
		// After placing, because a mirroring scale turns the triangles over.
		solid.FaceOutwards();
		std::vector<Color> colors;
		for (const solids::Point& point : solid.points) {
			colors.push_back(ColorAt(style, InverseLerp(lowest, highest, point.position.y)));
		}
		Append(solid, colors, style);
	}

	// Needs one colour for each point. The solid's indices count from its own first point, so they
	// are shifted by the vertices already there.
	void Append(const Solid& solid, const std::vector<Color>& colors, const Style& style) {
		const std::uint32_t first = std::uint32_t(_mesh.vertices.size());
		// Slot and outdoors share a byte: slot 5 outdoors is 133. Slots must stay below 128 for
		// Update to separate them again.
		const auto marks = std::uint8_t(style.slot + (style.isOutdoors ? 128 : 0));
		const std::uint8_t glow = Byte(style.glow), shine = Byte(style.shine);
		_mesh.vertices.resize(first + solid.points.size());
		for (std::size_t i = 0; i < solid.points.size(); i++) {
			const solids::Point& point = solid.points[i];
			const Color& color = colors[i];
			// Alpha starts as fully open until FindOpenness sets it, and sway as 0 until Sway
			// does.
			_mesh.vertices[first + i] = {point.position,
										 point.normal,
										 point.uv,
										 {Byte(color.r), Byte(color.g), Byte(color.b), 255},
										 {glow, shine, 0, marks}};
		}
		// Called after each solid, once its vertices are in place and while the style with its
		// bones is at hand.
		if (!_mesh.bones.empty()) Bones::Attach(_mesh, style.bone, style.topBone);
		auto section =
			std::find_if(_sections.begin(), _sections.end(), [&](auto& one) { return one.first == style.material; });
		// Inserting may move the vector's contents, so the iterator is replaced by the new one.
		if (section == _sections.end()) section = _sections.insert(section, {style.material, {}});
		for (std::uint32_t index : solid.indices) section->second.push_back(first + index);
	}

	static void AddGround(Builder& builder, const ContentValue& shape, const Style& style) {
		const ContentValue* size = shape.Find("size");
		if (!size) shape.Fail("Ground needs its size");
		// Replaces the heights of an earlier Ground. A Path reads them when it is added, so it
		// must come after its Ground, and as they are in the Ground's own space, both need the
		// same pose.
		Terrain& land = builder._terrain;
		Vector4 edges = content::ReadNumbers(*size, 2, 2);
		land.size = {edges.x, edges.y};
		const ContentValue* heights = shape.Find("heights");
		const float cell = Number(shape, "cell", 1);
		// With heights, their table sets the grid and the cell size has no effect. Otherwise an
		// edge of 10 with cells of 1 has 11 columns. Two are the least, since uv divides by the
		// columns less one.
		land.columns = heights ? int(heights->items.at(0).items.size()) : std::max(2, RoundToInt(edges.x / cell) + 1);
		land.rows = heights ? int(heights->items.size()) : std::max(2, RoundToInt(edges.y / cell) + 1);
		land.heights.clear();
		for (int row = 0; row < land.rows; row++) {
			// The heights are stored row after row in one list, so HeightAt would read the wrong
			// ones if rows differed.
			if (heights && int(heights->items[row].items.size()) != land.columns)
				heights->items[row].Fail("a row of another length");
			for (int column = 0; column < land.columns; column++) {
				land.heights.push_back(heights ? float(heights->items[row].items[column].Number()) : 0);
			}
		}
		const float patches = Number(shape, "patches", 6); // metres; size of the darker and lighter patches
		Solid solid;
		std::vector<Color> colors;
		for (int row = 0; row < land.rows; row++) {
			for (int column = 0; column < land.columns; column++) {
				Vector2 uv = {float(column) / float(land.columns - 1), float(row) / float(land.rows - 1)};
				float x = (uv.x - 0.5f) * edges.x, z = (uv.y - 0.5f) * edges.y, step = 0.2f;
				// Compares the heights 0.2 to either side, with the distance between them as the
				// upward part. A slope of 1 along x gives (-0.4, 0.4, 0), leaning 45 degrees. All
				// heights must be in the list by now.
				Vector3 normal = {land.HeightAt(x - step, z) - land.HeightAt(x + step, z), step * 2,
								  land.HeightAt(x, z - step) - land.HeightAt(x, z + step)};
				solid.points.push_back({style.space.Point({x, land.HeightAt(x, z), z}), normal.Normalized(), uv});
				float patch = solids::Noise({x / patches, 0, z / patches}) * 0.7f +
							  solids::Noise({x / patches * 3, 5, z / patches * 3}) * 0.3f;
				// Stretches the contrast around the middle: a patch of 0.5 stays 0.5, while below
				// 0.1875 it is purely the base colour and above 0.8125 purely the top colour.
				colors.push_back(style.topColor
									 ? Lerp(style.color, *style.topColor, SmoothStep(0, 1, patch * 1.6f - 0.3f))
									 : style.color);
			}
		}
		solid.AddGrid(land.columns, land.rows, 0);
		solid.FaceOutwards();
		builder.Append(solid, colors, style);
	}

	// Adds a strip slightly above the ground, with soft edges.
	static void AddPath(Builder& builder, const ContentValue& shape, const Style& style) {
		std::vector<Vector3> points;
		// The content draws paths flat, so its second number becomes z.
		for (Vector3 p : Points(shape, 2)) points.push_back({p.x, 0, p.y});
		const std::vector<Vector3> rough = solids::Smooth(points, 8);
		// Points at equal distances, so that the edge is equally ragged everywhere.
		std::vector<Vector3> way = {rough[0]};
		for (Vector3 p : rough) {
			while (Distance(way.back(), p) > 0.45f) way.push_back(MoveTowards(way.back(), p, 0.45f));
		}
		// The walk stops up to 0.45 short of the end, so the end is added: a straight path 1 long
		// gets points at 0, 0.45, 0.9 and 1.
		way.push_back(rough.back());
		const float half = Number(shape, "width") / 2, height = Number(shape, "height", 0.035f);
		const float ragged = Number(shape, "raggedness", 0.18f);
		const ContentValue* level = shape.Find("level"); // height for water, which doesn't follow the ground
		const ContentValue* edge = shape.Find("edgeColor");
		const Color edgeColor = edge ? content::ReadColor(*edge) : style.color;
		struct Column {
			float across, up;
			bool isEdge;
		};
		// The cross section, in halves of the width and in multiples of the height. At the usual
		// 0.035 the middle rises 0.042 and the rims sink 0.0525 into the ground, which hides the
		// strip's border.
		const Column columns[] = {{-1.12f, -1.5f, true}, {-1, 0.3f, true}, {-0.9f, 0.7f, true},
								  {-0.6f, 1, false},     {0, 1.2f, false}, {0.6f, 1, false},
								  {0.9f, 0.7f, true},    {1, 0.3f, true},  {1.12f, -1.5f, true}};
		Solid solid;
		std::vector<Color> colors;
		const int count = int(way.size());
		float length = 0;
		for (int i = 0; i < count; i++) {
			// The direction runs from the previous to the next point, which smooths bends; the two
			// ends have one neighbour only.
			Vector3 along = (way[std::min(i + 1, count - 1)] - way[std::max(i - 1, 0)]).Normalized(),
					side = {along.z, 0, -along.x};
			if (i > 0) length += Distance(way[i], way[i - 1]);
			for (const Column& column : columns) {
				Vector3 p = way[i];
				// Each side reads another layer of the noise, so that the left and right edges
				// don't wander in step.
				float stray = solids::Noise({p.x * 0.9f, column.across > 0 ? 7.0f : 0.0f, p.z * 0.9f}) - 0.5f;
				// The stray grows with the distance from the middle, which itself stays in place.
				// The sign makes a positive stray widen the path on both sides.
				p += side * (column.across * half +
							 (column.across > 0 ? 1 : -1) * stray * 2 * ragged * std::abs(column.across));
				// The height is looked up after the sideways move, so the strip also follows a
				// slope across the path.
				p.y = level ? float(level->Number()) : builder._terrain.HeightAt(p.x, p.z) + height * column.up;
				Vector3 normal = (Vector3::Up + side * (column.isEdge ? column.across * 0.5f : 0)).Normalized();
				// The second texture coordinate is the length walked so far, so a texture isn't
				// stretched on long paths.
				solid.points.push_back(
					{style.space.Point(p), level ? Vector3::Up : normal, {column.across * 0.5f + 0.5f, length}});
				float worn = solids::Noise({p.x * 0.7f, 3, p.z * 0.7f});
				colors.push_back(column.isEdge ? edgeColor
											   : Lerp(style.color, style.topColor.value_or(style.color), worn));
			}
		}
		// Points were added across the path first, then along it, so the columns are the grid's
		// rows of neighbours.
		solid.AddGrid(int(std::size(columns)), count, 0);
		solid.FaceOutwards();
		builder.Append(solid, colors, style);
	}

	Mesh& _mesh;
	Terrain _terrain;
	// A list instead of a map, to keep the order of first use.
	std::vector<std::pair<Ref<Material>, std::vector<std::uint32_t>>> _sections;
};

}

void Shapes::Build(Mesh& mesh, const ContentValue& shapes) {
	Builder builder(mesh);
	// Before any shape, because Append attaches vertices only if the mesh has bones by then.
	if (const ContentValue* bones = shapes.Find("bones")) Bones::Read(mesh, *bones);
	const ContentValue* outdoors = shapes.Find("outdoors");
	// Outdoors is the starting style, which each group or shape can override.
	builder.Add(shapes.items, {.isOutdoors = outdoors && outdoors->Boolean()});
	builder.Finish();
	const ContentValue* floats = shapes.Find("floats");
	// After Finish, whose Update sets the bounds for the grid. Without drawing, the work is spared
	// and the alpha stays 255.
	if (Picture::IsDrawing()) FindOpenness(mesh, !floats || !floats->Boolean());
	const ContentValue* coarse = shapes.Find("coarse");
	if (!coarse) return;
	mesh.coarse.reset(new Mesh, ObjectDeleter());
	if (coarse->IsCall("Shapes")) {
		mesh.coarseFrom = coarse->NumberOr("from", 30);
		// The coarse shapes go through the same steps, openness included.
		Build(*mesh.coarse, *coarse);
		// Sections are drawn one by one, each with its own material.
		if (mesh.coarse->sections.size() != mesh.sections.size()) coarse->Fail("coarse shapes need the same materials");
		return;
	}
	constexpr float metresACube = 100; // distance per size of a cube, at which it is some ten pixels wide
	const float cube = float(coarse->Number());
	// Cubes of 0.2 are drawn from 20 metres on.
	mesh.coarseFrom = cube * metresACube;
	Coarsen(*mesh.coarse, mesh, cube);
}

// The map is made at the first call, so that MeshMaker objects in static storage can register in
// whatever order they are constructed.
static std::map<std::string_view, MeshMaker::Make>& MeshMakers() {
	static std::map<std::string_view, MeshMaker::Make> makers = {{"Shapes", Shapes::Build}};
	return makers;
}

// The map keeps a view of the name, so pass a literal. If the name is taken, the earlier maker
// stays.
MeshMaker::MeshMaker(const char* call, Make make) { MeshMakers().emplace(call, make); }

void ReadField(const ContentValue& value, MeshSource& field, ContentReader& reader) {
	if (value.Is(ContentValue::Kind::Call)) {
		const auto maker = MeshMakers().find(value.text);
		if (maker == MeshMakers().end()) value.Fail(value.text + " makes no mesh");
		field.shapes = std::shared_ptr<Mesh>(new Mesh, ObjectDeleter());
		maker->second(*field.shapes, value);
		// The reference points to the mesh that `shapes` owns, so users can read `mesh` in both
		// cases.
		field.mesh = field.shapes.get();
	} else {
		field.shapes = nullptr;
		// An asset of another type gives null here.
		field.mesh = dynamic_cast<Mesh*>(reader.LoadAsset(value, typeid(Mesh)));
	}
}

// Loads a mesh from a file that returns Shapes, for instances without objects: grass, pebbles.
static Object* LoadMesh(const std::string& path, std::string_view key) {
	if (!ContentFile::IsOne(path)) return nullptr;
	for (const ContentValue& value : ContentFile::Read(path)) {
		// The first Shapes call in the file counts; what other calls it holds before that is
		// skipped.
		if (!value.IsCall("Shapes")) continue;
		// Owns the mesh while it is being built, in case Build throws; release then hands it to
		// the caller.
		Owned<Mesh> mesh(new Mesh);
		Shapes::Build(*mesh, value);
		mesh->name = ImageFile::NameOf(key);
		return mesh.release();
	}
	return nullptr;
}
ASSET_LOADER(Mesh, LoadMesh)
