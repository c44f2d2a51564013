/*
 * Sorts renderers into batches that share mesh, section and material, and finds for a view what is
 * to be drawn. Add, Remove and Refresh keep the batches up to date, Update takes over the poses of
 * the objects, and Find then tests them against a view and fills its lists. A Draw refers to a run
 * of the view's instances by `first` and `count`, so the instances of one draw must be added
 * without a gap. A renderer's slot is its index in both `_entries` and `_reaches`, which therefore
 * always change together.
 */
#include "engine/picture/RenderScene.h"

#include "engine/base/Time.h"
#include "engine/picture/Instances.h"
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/Particles.h"
#include "engine/picture/Pipeline.h"
#include "engine/picture/Standards.h"
#include "engine/picture/shapes/Mesh.h"
#include "engine/world/SceneObject.h"

#include <algorithm>
#include <cstring>
#include <tuple>

namespace {

const PropertyId color("_color");
const PropertyId alphaFade("_alphaFade");
const PropertyId scriptFade("_scriptFadeRate");
const PropertyId emission("_emissionRate");

// The material's values for the properties that an instance can override.
struct Standard {
	explicit Standard(const Material& material) {
		// The colons lead to the property's id above; without them the name means the member.
		if (material.Has(::color)) color = material.GetColor(::color);
		if (auto* value = material.Find(alphaFade)) values.x = value->vector.x;
		if (auto* value = material.Find(scriptFade)) values.y = value->vector.x;
		if (auto* value = material.Find(emission)) values.z = value->vector.x;
	}
	Color color = Color::White;
	// In the order alpha fade, script fade, emission. A material without them is fully visible and
	// has neither of the others.
	Vector4 values = {1, 0, 0, 0};
};

bool Fades(const RenderScene::Instance& instance) { return instance.values.x < 1 || instance.values.y < 0; }

// Tests a sphere. With radius 2 and its centre 3 behind a plane, it lies wholly outside. Near a
// corner it may pass although it is outside, which only costs a needless draw.
bool IsInside(const std::array<Plane, 6>& planes, Vector3 center, float radius) {
	for (const Plane& plane : planes) {
		if (plane.DistanceTo(center) < -radius) return false;
	}
	return true;
}

bool ThrowsShadowInto(const RenderScene::View& view, Vector3 center, float radius) {
	// Metres below an object at which its shadow may still fall, as from a bridge or a cliff.
	constexpr float deepest = 5;
	// Where the centre ends when the light has carried it down by its radius and `deepest`. With
	// radius 1 and sunlight.y at -0.5 that is 6 / 0.5 = 12 along the light. The minimum of 0.2
	// limits the way when the sun is low, here to 30.
	const Vector3 end = center + view.sunlight * ((radius + deepest) / Max(-view.sunlight.y, 0.2f));
	// Only when both ends lie outside the same plane is everything between them outside too. Ends
	// outside different planes may still cross the view.
	return std::ranges::none_of(view.receivers, [&](const Plane& plane) {
		return plane.DistanceTo(center) < -radius && plane.DistanceTo(end) < -radius;
	});
}

// Compares bits: operator== of vectors ignores small differences.
template <class T>
bool IsSame(const T& a, const T& b) {
	return std::memcmp(&a, &b, sizeof a) == 0;
}

}

RenderScene& RenderScene::Current() {
	static RenderScene& scene = *new RenderScene; // never destroyed, because renderers may outlive static objects
	return scene;
}

// Covers the parts that tell batches apart, including the renderer for those with a batch of their
// own.
std::size_t RenderScene::KeyHash::operator()(const Key& key) const {
	std::size_t hash = key.mesh.index;
	for (std::size_t part : {key.mesh.generation, key.material.index, key.material.generation, key.renderer.index,
							 std::uint32_t(key.section)}) {
		hash = hash * 0x9E3779B97F4A7C15u + part;
	}
	return hash;
}

void RenderScene::Add(MeshRenderer& renderer) {
	// A negative slot means that the renderer isn't in the scene, so adding it twice does no harm.
	if (renderer._slot >= 0) return;
	renderer._slot = int(_entries.size());
	_entries.push_back({.renderer = &renderer, .host = &renderer.Host()});
	_reaches.emplace_back();
	// Needs the slot and the entry, and does nothing without them.
	RefreshValues(renderer);
	PutInBatches(renderer._slot);
}

// Fills the gap with the last entry, so that slots stay without holes. Of five entries, removing
// slot 1 moves slot 4 there.
void RenderScene::Remove(MeshRenderer& renderer) {
	int slot = renderer._slot;
	if (slot < 0) return;
	// Must come before the move, as the batches still know the entry by its old slot.
	TakeFromBatches(slot);
	int last = int(_entries.size()) - 1;
	if (slot != last) {
		// The batches of the moved entry, and its renderer below, have to learn the new slot.
		for (const BatchIndex& at : _entries[last].batches) _batches[at.batch].entries[at.index] = slot;
		_entries[last].renderer->_slot = slot;
		_entries[slot] = std::move(_entries[last]);
		_reaches[slot] = _reaches[last];
	}
	_entries.pop_back();
	_reaches.pop_back();
	renderer._slot = -1;
}

// For changes that may lead to other batches: mesh, materials, or which properties are set. If
// only values of the four instance properties change, RefreshValues is enough.
void RenderScene::Refresh(MeshRenderer& renderer) {
	if (renderer._slot < 0) return;
	// Uses what entry and batches have stored, so it finds the old batches even if the renderer
	// already has another mesh or material.
	TakeFromBatches(renderer._slot);
	RefreshValues(renderer);
	PutInBatches(renderer._slot);
}

// Where the renderer sets nothing, the instance keeps an outdated value. The flags tell
// FindInBatch to put the material's value there.
void RenderScene::RefreshValues(MeshRenderer& renderer) {
	if (renderer._slot < 0) return;
	Entry& entry = _entries[renderer._slot];
	const Properties& block = renderer._block;
	entry.hasColor = block.Has(::color);
	entry.hasFade = block.Has(alphaFade);
	entry.hasScriptFade = block.Has(scriptFade);
	entry.hasEmission = block.Has(emission);
	if (entry.hasColor) entry.instance.color = block.GetColor(::color);
	if (entry.hasFade) entry.instance.values.x = block.GetFloat(alphaFade);
	if (entry.hasScriptFade) entry.instance.values.y = block.GetFloat(scriptFade);
	if (entry.hasEmission) entry.instance.values.z = block.GetFloat(emission);
}

void RenderScene::PutInBatches(int slot) {
	Entry& entry = _entries[slot];
	MeshRenderer& renderer = *entry.renderer;
	Mesh* mesh = renderer._source.mesh.Get();
	// Without a mesh it belongs to no batch and isn't drawn until a Refresh finds one.
	if (!mesh) return;

	// A draw has a single property block. Renderers with bones, blend weights or a property that
	// an instance can't carry therefore get batches of their own, with the renderer as part of the
	// key.
	bool differs = !renderer._blendWeights.empty() || !mesh->bones.empty();
	for (const Properties::Value& value : renderer._block.Values()) {
		differs |= value.id != ::color && value.id != alphaFade && value.id != scriptFade && value.id != emission;
	}
	for (int section = 0; section < int(mesh->sections.size()); section++) {
		Ref<Material> material = renderer.SharedMaterial(section);
		Key key{mesh->GetLife(), material.GetLife(), differs ? renderer.GetLife() : Life(), section};
		// The number is right if a new batch is appended. If an abandoned one can be used again,
		// its number replaces this one below.
		auto [known, isNew] = _byKey.try_emplace(key, int(_batches.size()));
		if (isNew) {
			if (_freeBatches.empty()) {
				_batches.emplace_back();
			} else {
				known->second = _freeBatches.back();
				_freeBatches.pop_back();
			}
			_batches[known->second] = {mesh, material, differs ? &renderer : nullptr, section, {}};
		}
		Batch& batch = _batches[known->second];
		// Both sides know each other: the entry notes its place in the batch, and at that place
		// the batch holds the slot. TakeFromBatches relies on this to remove it without searching
		// the batch.
		entry.batches.push_back({known->second, int(batch.entries.size())});
		batch.entries.push_back(slot);
	}
	entry.scale = {NAN, NAN, NAN}; // forces Update to calculate the instance
}

void RenderScene::TakeFromBatches(int slot) {
	for (const BatchIndex& at : _entries[slot].batches) {
		Batch& batch = _batches[at.batch];
		// The last slot of the batch takes the free place. If that was another entry, its note of
		// the place is corrected. Sections have separate batches, so an entry is in a batch once
		// and the batch number identifies the note.
		int moved = batch.entries.back();
		batch.entries[at.index] = moved;
		batch.entries.pop_back();
		if (moved != slot) {
			for (BatchIndex& other : _entries[moved].batches) {
				if (other.batch == at.batch) other.index = at.index;
			}
		}
		// The empty batch stays in the list, because removing it would change the numbers of the
		// others. Its key goes, and its number is free for a new one.
		if (batch.entries.empty()) {
			_byKey.erase({batch.mesh.GetLife(), batch.material.GetLife(), batch.own ? batch.own->GetLife() : Life(),
						  batch.section});
			_freeBatches.push_back(at.batch);
		}
	}
	_entries[slot].batches.clear();
}

// Has to run after objects have moved and before Find, which reads the stored poses and spheres.
// Objects at rest cost only the comparison.
void RenderScene::Update() {
	for (std::size_t i = 0; i < _entries.size(); i++) {
		Entry& entry = _entries[i];
		const SceneObject& host = *entry.host;
		Reach& reach = _reaches[i];
		// Layer and shadow are taken every time, as they can change while the pose stays. Layer 3
		// gives the bit 8.
		reach.layer = 1u << host.Layer();
		reach.castsShadow = entry.renderer->_castsShadow;
		const Vector3 position = host.Position(), scale = host.Scale();
		const Quaternion rotation = host.Rotation();
		if (IsSame(position, entry.position) && IsSame(rotation, entry.rotation) && IsSame(scale, entry.scale))
			continue;
		entry.position = position;
		entry.rotation = rotation;
		entry.scale = scale;
		Move(entry, reach);
	}
}

void RenderScene::Move(Entry& entry, Reach& reach) {
	Matrix4x4 pose = Matrix4x4::Pose(entry.position, entry.rotation, entry.scale);
	const Vector4* c = pose.columns;
	// Stores the matrix by rows, with the position in the fourth number. An unscaled, unrotated
	// object at x = 5 has {1, 0, 0, 5} here.
	entry.instance.x = {c[0].x, c[1].x, c[2].x, c[3].x};
	entry.instance.y = {c[0].y, c[1].y, c[2].y, c[3].y};
	entry.instance.z = {c[0].z, c[1].z, c[2].z, c[3].z};
	Bounds bounds = entry.renderer->WorldBounds();
	reach.center = bounds.center;
	// The sphere around the box, whose extents are half its size: (3, 4, 0) gives 5.
	reach.radius = bounds.extents.Length();
	const Ref<Mesh> mesh = entry.renderer->GetMesh();
	if (mesh && !mesh->bones.empty()) reach.radius *= 1.6f; // the bones may move vertices out of the rest pose's bounds
}

// `isSeen` and `distance` are kept with the scene and overwritten by each view, so the searches
// below must finish before the next view starts.
void RenderScene::Find(View& view) {
	view.instances.clear();
	view.opaque.clear();
	view.transparent.clear();
	for (Reach& reach : _reaches) {
		reach.isSeen = (reach.layer & view.layers) && (!view.shadows || reach.castsShadow) &&
					   IsInside(view.planes, reach.center, reach.radius) &&
					   (!view.shadows || ThrowsShadowInto(view, reach.center, reach.radius));
		// Calculated only for what is seen; for the rest it keeps an old value that isn't read.
		if (reach.isSeen) reach.distance = Distance(reach.center, view.eye);
	}
	for (const Batch& batch : _batches) {
		const Mesh* mesh = batch.entries.empty() ? nullptr : batch.mesh.Get();
		if (!mesh) continue;
		// What has a batch of its own stays fine at every distance, as does everything in an
		// orthographic view.
		const bool hasCoarse = mesh->coarse && !batch.own && !view.orthographic;
		// A view that wants only coarse meshes skips the first search. Otherwise both run, and
		// each instance lands in one of them or, while it fades, in both.
		if (!hasCoarse || !view.coarse) FindInBatch(view, batch, hasCoarse ? Detail::Fine : Detail::Only);
		if (hasCoarse) FindInBatch(view, batch, Detail::Coarse);
	}
	FindFields(view);
	if (!view.shadows) FindParticles(view);
	if (view.blots) FindBlots(view);

	// After the order of the material, equal materials and meshes come together, which saves
	// changes between draws.
	std::sort(view.opaque.begin(), view.opaque.end(), [](const Draw& a, const Draw& b) {
		if (a.material->Order() != b.material->Order()) return a.material->Order() < b.material->Order();
		return std::tie(a.material, a.mesh, a.first) < std::tie(b.material, b.mesh, b.first);
	});
	// Blending needs what is behind to be there first, so within the same order the farthest comes
	// first.
	std::sort(view.transparent.begin(), view.transparent.end(), [](const Draw& a, const Draw& b) {
		return a.material->Order() != b.material->Order() ? a.material->Order() < b.material->Order()
														  : a.distance > b.distance;
	});
}

// How much of its detail something shows: 1 near, 0 far away.
float RenderScene::Entry::DetailAt(float distance, float coarseFrom) {
	const double now = Time::Now();
	// True once at each crossing of the border, in either direction.
	if ((distance >= coarseFrom) != isFar) {
		isFar = !isFar;
		// What has just come into view has nothing to fade from: drawn twice, it would only cost.
		changedAt = Time::FrameCount() - seenIn <= 1 ? now : -INFINITY;
	}
	// Noted after the comparison above, which needs the frame in which it was last seen.
	seenIn = Time::FrameCount();
	const float fade = Pipeline::Current().detailFade;
	// With a fade of 2 seconds, half a second after moving away `changed` is 0.25 and the detail
	// 0.75. A start at minus infinity gives 1, a finished change.
	const float changed = fade > 0 ? Clamp01(float(now - changedAt) / fade) : 1;
	return isFar ? 1 - changed : changed;
}

// Adds the visible instances of a batch that are drawn with that mesh. While the fine one fades, the coarse one stands
// behind it.
void RenderScene::FindInBatch(View& view, const Batch& batch, Detail detail) {
	const Mesh& mesh = detail == Detail::Coarse ? *batch.mesh->coarse : *batch.mesh;
	const Material* material = batch.material ? batch.material.Get() : Material::Default().Get();
	const bool opaque = material->Blending() == Material::Blend::Opaque;
	// Transparent things throw no shadow.
	if ((view.shadows && !opaque) || mesh.sections[batch.section].count == 0) return;

	const Standard standard(*material);
	Draw draw{.mesh = &mesh,
			  .section = batch.section,
			  .material = material,
			  .block = batch.own ? &batch.own->PropertyBlock() : nullptr,
			  .blended = batch.own,
			  .first = int(view.instances.size())};
	// Transparent materials with a negative order lie flat on the ground, and needn't be sorted by distance.
	const bool isSorted = !opaque && material->Order() >= 0;
	const std::uint32_t layers = opaque ? Pipeline::Current().opaqueLayers : Pipeline::Current().transparentLayers;
	for (int slot : batch.entries) {
		const Reach& reach = _reaches[slot];
		if (!reach.isSeen || !(reach.layer & layers)) continue;
		Entry& entry = _entries[slot];
		// Both searches of a frame get the detail from the same entry, so they agree on who draws
		// it.
		const float fineness = detail == Detail::Only ? 1
							   : view.coarse          ? 0
													  : entry.DetailAt(reach.distance, batch.mesh->coarseFrom);
		// Leaves out what this mesh doesn't show: the coarse one at full detail, the fine one at
		// none. At 0.75 both are added.
		if (fineness == (detail == Detail::Coarse ? 1 : 0)) continue;
		Instance& instance = view.instances.emplace_back(entry.instance);
		// From here the material fills in what the renderer hasn't set itself.
		if (!entry.hasColor) instance.color = standard.color;
		if (!entry.hasFade) instance.values.x = standard.values.x;
		// Only the fine mesh becomes transparent. The coarse one keeps its value, so that no hole
		// appears between them.
		if (detail == Detail::Fine) instance.values.x *= fineness;
		if (!entry.hasScriptFade) instance.values.y = standard.values.y;
		if (!entry.hasEmission) instance.values.z = standard.values.z;
		// A single fading instance marks the whole draw.
		draw.fades |= Fades(instance);
		draw.distance = reach.distance;
		draw.count++;
		// Sorted things get one draw for each instance, since a draw can only be put in order as a
		// whole. The next one starts behind it.
		if (!isSorted) continue;
		view.transparent.push_back(draw);
		draw.first++;
		draw.count = 0;
		draw.fades = false;
	}
	// The common draw of all others. After a sorted batch its count is 0 and nothing is added.
	if (draw.count > 0) (opaque ? view.opaque : view.transparent).push_back(draw);
}

void RenderScene::FindFields(View& view) {
	const std::uint32_t layers = view.layers & Pipeline::Current().opaqueLayers;
	for (InstanceRenderer* field : fields) {
		const Mesh* mesh = field->_source.mesh.Get();
		if (!mesh || !(layers & 1u << field->Host().Layer()) || (view.shadows && !field->castsShadow)) continue;
		// Done only when a view needs the field, however often it changed before.
		if (field->_changed) field->Sort();
		const Mesh* coarse = view.orthographic ? nullptr : mesh->coarse.get();
		// A cell is fine up to the border and coarse beyond it, without a fade. If the field ends
		// before the coarse mesh would begin, the coarse part is empty.
		const float border = coarse ? std::min(mesh->coarseFrom, field->farthest) : field->farthest;
		FindInField(view, *field, *mesh, -INFINITY, border);
		if (coarse) FindInField(view, *field, *coarse, border, field->farthest);
	}
}

// Adds the cells that are farther than `from`, up to `to`, and are drawn with that mesh.
void RenderScene::FindInField(View& view, const InstanceRenderer& field, const Mesh& mesh, float from, float to) {
	const int first = int(view.instances.size());
	for (const InstanceRenderer::Cell& cell : field._cells) {
		// Measured to the nearest point of the cell, so it is 0 with the eye inside. That is why
		// the fine part starts at minus infinity.
		const float distance = Distance(cell.bounds.ClosestPoint(view.eye), view.eye);
		if (distance <= from || distance > to || !Touches(view.planes, cell.bounds)) continue;
		view.instances.insert(view.instances.end(), cell.instances.begin(), cell.instances.end());
	}
	const int count = int(view.instances.size()) - first;
	// All sections are drawn with the same run of instances. The field's material has priority
	// over that of the mesh.
	for (int section = 0; count > 0 && section < int(mesh.sections.size()); section++) {
		const Material* material = field._material.Get();
		if (!material) material = mesh.sections[section].material.Get();
		if (!material) material = Material::Default().Get();
		view.opaque.push_back({&mesh, section, material, nullptr, nullptr, first, count, false, 0});
	}
}

void RenderScene::FindParticles(View& view) {
	// The camera's own axes, on which the particles are spread out so that they face it.
	const Vector4* camera = view.camera.columns;
	const Vector3 right = {camera[0].x, camera[0].y, camera[0].z}, up = {camera[1].x, camera[1].y, camera[1].z};
	const std::uint32_t layers = view.layers & Pipeline::Current().transparentLayers;
	for (ParticleSystem* system : particles) {
		if (!system->_draws || system->_particles.empty() || !(layers & 1u << system->Host().Layer())) continue;
		// Particles in the world have their final positions already; the others still follow the
		// object.
		const Matrix4x4 space = system->inWorld ? Matrix4x4() : system->Host().LocalToWorld();
		int first = int(view.instances.size());
		for (const ParticleSystem::Particle& particle : system->_particles) {
			ParticleSystem::Appearance seen = system->AppearanceOf(particle);
			if (seen.size <= 0 || seen.color.a <= 0) continue;
			Vector3 at = space.Point(particle.position);
			Vector3 x = right, y = up;
			if (system->stretch > 0) {
				// The drift isn't part of the stored velocity, but does belong to the visible
				// movement.
				Vector3 way = space.Direction(particle.velocity + system->drift);
				// The movement as it appears in the picture becomes the long side. With a stretch
				// of 0.1 and a speed of 10, it is twice as long as wide. Such particles ignore
				// their rotation.
				y = (right * Dot(way, right) + up * Dot(way, up)).Normalized();
				x = Cross(y, Vector3{camera[2].x, camera[2].y, camera[2].z});
				y *= 1 + system->stretch * way.Length();
			} else if (particle.rotation != 0) {
				float angle = particle.rotation * DegreesToRadians, c = std::cos(angle), s = std::sin(angle);
				// Turns both axes within the picture: at 90 degrees x points up and y to the left.
				x = right * c + up * s;
				y = up * c - right * s;
			}
			if (!view.orthographic) {
				// Moves the particle towards the camera and shrinks it accordingly: it looks the same, but isn't cut
				// off where it touches the ground.
				const float nearer = std::max(1 - 1.5f * seen.size / Distance(at, view.eye), 0.5f);
				// With size 0.4 at distance 6 the factor is 1 - 0.6 / 6 = 0.9, so it is drawn at
				// distance 5.4 with size 0.36. It never comes nearer than half the way.
				at = LerpUnclamped(view.eye, at, nearer);
				seen.size *= nearer;
			}
			x *= seen.size;
			y *= seen.size;
			Instance& instance = view.instances.emplace_back();
			// The third column is 0 because the picture is flat.
			instance.x = {x.x, y.x, 0, at.x};
			instance.y = {x.y, y.y, 0, at.y};
			instance.z = {x.z, y.z, 0, at.z};
			instance.color = seen.color;
		}
		const Material* material = system->_material ? system->_material.Get() : Standards::Get().particle.get();
		// The whole system is one draw, placed among the transparent things by the distance of its
		// object. Its particles aren't sorted among themselves.
		view.transparent.push_back({Standards::Get().quad.get(), 0, material, nullptr, nullptr, first,
									int(view.instances.size()) - first, false,
									Distance(system->Host().Position(), view.eye)});
	}
}

// Lays a flat spot under each visible thing with bones that casts a shadow.
void RenderScene::FindBlots(View& view) {
	const Material* material = Standards::Get().blot.get();
	const int first = int(view.instances.size());
	for (const Batch& batch : _batches) {
		// Meshes with bones have their own batches with a single entry. Looking at section 0 alone
		// gives one blot for each renderer.
		if (batch.entries.empty() || !batch.own || batch.section != 0) continue;
		const Mesh* mesh = batch.mesh.Get();
		if (!mesh || mesh->bones.empty()) continue;
		const Entry& entry = _entries[batch.entries[0]];
		const Reach& reach = _reaches[batch.entries[0]];
		if (!reach.isSeen || !reach.castsShadow) continue;
		const Vector3 half = mesh->LocalBounds().extents;
		// The mean of width and depth as a product: half sizes 0.5 and 0.18 give 0.3, and at scale
		// 1 a radius of 0.51.
		const float radius = std::sqrt(half.x * half.z) * entry.scale.x * 1.7f;
		// A little nearer to the camera, so that it isn't lost in uneven ground.
		const Vector3 at = MoveTowards(entry.position + Vector3::Up * 0.03f, view.eye, 0.1f);
		Instance& blot = view.instances.emplace_back();
		// Lays the upright picture down: its width runs along x and its height along z.
		blot.x = {radius * 2, 0, 0, at.x};
		blot.y = {0, 0, -1, at.y};
		blot.z = {0, radius * 2, 0, at.z};
		blot.color = material->GetColor(::color);
		// The blot disappears together with what stands on it.
		if (entry.hasFade) blot.color.a *= Clamp01(entry.instance.values.x);
	}
	const int count = int(view.instances.size()) - first;
	if (count > 0) {
		// Distance 0 puts the blots behind farther draws of the same order, so they are drawn
		// after them.
		view.transparent.push_back(
			{Standards::Get().quad.get(), 0, material, nullptr, nullptr, first, count, false, 0});
	}
}
