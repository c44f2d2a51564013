/*
 * Checks rays, sweeps, overlaps, bodies, triggers and collisions in small scenes whose answers can
 * be worked out by hand. Queries may be asked right after something was built or moved, while
 * falling, walking and entering a trigger need Steps to run the engine. Tests that walk a body set
 * its velocity anew before each step and either keep the vertical part or switch gravity off, so
 * that it goes at a known speed. A Witness gathers what listeners are told as short texts, in the
 * order of arrival.
 */
#include "engine/physics/Physics.h"
#include "engine/Engine.h"
#include "engine/base/Time.h"
#include "engine/physics/MeshCollider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/picture/shapes/Mesh.h"
#include "engine/world/SceneObject.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

namespace {

// Hears of triggers and collisions.
class Witness : public Component {
public:
	void OnTriggerEnter(Ref<Collider> other) override { Note("in ", other); }
	void OnTriggerExit(Ref<Collider> other) override { Note("out ", other); }
	void OnCollisionEnter(Ref<Collider> other) override { Note("touch ", other); }
	void OnCollisionExit(Ref<Collider> other) override { Note("part ", other); }
	// The text names the other side, so an area that a guest enters notes "in guest" while the
	// guest notes "in area".
	void Note(const char* what, Ref<Collider> other) { heard.push_back(what + other->Host().Name()); }

	std::vector<std::string> heard;
};

class PhysicsTest : public testing::Test {
protected:
	static Ref<SceneObject> Make(const char* name, Vector3 position, const char* layer = "Default") {
		Ref<SceneObject> object = SceneObject::Create(name);
		object->SetLayer(Layers::Number(layer));
		object->SetPosition(position);
		return object;
	}
	static Ref<BoxCollider> MakeBox(const char* name, Vector3 position, Vector3 size = Vector3::One,
									const char* layer = "Default") {
		Ref<BoxCollider> box = Make(name, position, layer)->Add<BoxCollider>();
		box->SetSize(size);
		return box;
	}
	// A capsule of 2 m that stands on its origin.
	static Ref<Rigidbody> MakeWalker(const char* name, Vector3 position, const char* layer = "Chara") {
		Ref<SceneObject> object = Make(name, position, layer);
		Ref<CapsuleCollider> capsule = object->Add<CapsuleCollider>();
		// The height is left as it is; with the middle at 1 m, a capsule of 2 m has its foot at
		// the origin. Tests read the body's y as the height of its feet.
		capsule->SetCenter({0, 1, 0});
		capsule->SetRadius(0.3f);
		Ref<Rigidbody> body = object->Add<Rigidbody>();
		// Without this a push or a contact could tip the capsule over.
		body->SetFrozen(Rigidbody::Turn);
		return body;
	}
	// A level field of so many squares of 1 m a side, about its middle.
	static std::unique_ptr<Mesh> MakeField(int squares) {
		// The caller owns the mesh and gives the collider a bare pointer, so it has to be kept
		// while the collider is in use.
		auto mesh = std::make_unique<Mesh>();
		for (int z = 0; z <= squares; z++) {
			for (int x = 0; x <= squares; x++) {
				// Points go row by row, squares + 1 in a row. With 4 squares x and z run from -2
				// to 2.
				mesh->vertices.push_back({.position = {float(x) - squares / 2.0f, 0, float(z) - squares / 2.0f}});
			}
		}
		for (int z = 0; z < squares; z++) {
			for (int x = 0; x < squares; x++) {
				// The index of the square's near left point and of the one behind it in the next
				// row. With 4 squares, x = 1 and z = 2 give 2 * 5 + 1 = 11 and 16.
				auto corner = std::uint32_t(z * (squares + 1) + x), above = corner + std::uint32_t(squares) + 1;
				// Both triangles turn the same way, which makes the upper side the front. Rays
				// from below depend on this order.
				mesh->indices.insert(mesh->indices.end(), {corner, above, corner + 1, corner + 1, above, above + 1});
			}
		}
		return mesh;
	}
	// A frame is as long as a fixed step, so the count stands for physics steps of 0.02 s.
	void Steps(int count) {
		for (int i = 0; i < count; i++) engine.Frame(Time::FixedStep);
	}

	Engine engine{{}};
};

TEST_F(PhysicsTest, RayGivesTheNearestHit) {
	// The farther box is made first, so the order of making can't give the right answer by chance.
	MakeBox("far", {0, 0, 8});
	Ref<BoxCollider> near = MakeBox("near", {0, 0, 5}, {2, 2, 2});
	// The direction is 3 long, yet the distance comes back in metres: the near box begins at z = 5
	// - 1 = 4. A ray of 3.9 m ends just before it.
	std::optional<Hit> hit = Physics::Raycast(Vector3::Zero, {0, 0, 3}, 10);
	ASSERT_TRUE(hit);
	EXPECT_EQ(hit->collider, near);
	EXPECT_EQ(hit->object, &near->Host());
	EXPECT_EQ(hit->point, Vector3(0, 0, 4));
	EXPECT_EQ(hit->normal, Vector3::Back);
	EXPECT_FLOAT_EQ(hit->distance, 4);
	EXPECT_FALSE(Physics::Raycast(Vector3::Zero, Vector3::Forward, 3.9f));
}

TEST_F(PhysicsTest, RayMeetsEveryForm) {
	Ref<SceneObject> turned = Make("capsule", {10, 0, 4});
	turned->SetEulerAngles({0, 90, 0});
	// The width of 2 doubles the radius to 1, while the length along z stays. The rays therefore
	// meet the capsule 1 m from its middle: after 3 m from z = 0, 4 m from x = 5 and 299 m from y
	// = 300.
	turned->SetLocalScale({2, 1, 1});
	Ref<CapsuleCollider> capsule = turned->Add<CapsuleCollider>();
	capsule->SetDirection(CapsuleCollider::Axis::Z); // now along x, and as thick as its object is wide
	Make("sphere", {20, 0, 4})->Add<SphereCollider>()->SetRadius(1.5f);
	// Turned by 45 degrees the box shows the ray an edge, half a diagonal or about 0.71 m before
	// its middle.
	MakeBox("box", {30, 0, 4})->Host().SetEulerAngles({0, 45, 0});

	struct {
		Vector3 origin, direction;
		float distance;
	} rays[] = {
		{{10, 0, 0}, Vector3::Forward, 3},
		{{5, 0, 4}, Vector3::Right, 4},
		{{10, 300, 4}, Vector3::Down, 299},
		{{20, 0, 0}, Vector3::Forward, 2.5f},
		{{30, 0, 0}, Vector3::Forward, 4 - std::sqrt(0.5f)},
	};
	for (auto& ray : rays) {
		std::optional<Hit> hit = Physics::Raycast(ray.origin, ray.direction);
		ASSERT_TRUE(hit) << ray.distance;
		EXPECT_NEAR(hit->distance, ray.distance, 1e-3f);
	}
	// Just above the capsule's radius of 1, so the ray passes over it.
	EXPECT_FALSE(Physics::Raycast({10, 1.1f, 0}, Vector3::Forward, 8));
}

TEST_F(PhysicsTest, RaysPassWhatTheyDontAskFor) {
	// The rays start inside this box, and it is not among the hits.
	MakeBox("around", Vector3::Zero, {4, 4, 4});
	MakeBox("area", {0, 0, 4})->SetTrigger(true);
	MakeBox("ignored", {0, 0, 6}, Vector3::One, "IgnoreRaycast");
	MakeBox("water", {0, 0, 8}, Vector3::One, "Water");
	MakeBox("hidden", {0, 0, 9})->Host().SetActive(false);
	MakeBox("off", {0, 0, 10})->SetEnabled(false);
	MakeBox("wall", {0, 0, 12});

	auto names = [](std::uint32_t layers, Physics::Options options) {
		std::vector<Hit> hits;
		// The hits are expected from near to far, which the ordered comparisons below rely on.
		Physics::RaycastAll(hits, Vector3::Zero, Vector3::Forward, 50, layers, options);
		std::vector<std::string> found;
		for (const Hit& hit : hits) found.push_back(hit.object->Name());
		return found;
	};
	EXPECT_THAT(names(Physics::DefaultLayers, Physics::None), ElementsAre("water", "wall"));
	EXPECT_THAT(names(Physics::DefaultLayers, Physics::Triggers), ElementsAre("area", "water", "wall"));
	EXPECT_THAT(names(Layers::Mask({"IgnoreRaycast"}), Physics::None), ElementsAre("ignored"));
	// The mask replaces the default layers: the wall is on neither of these two and drops out.
	EXPECT_THAT(names(Layers::Mask({"Water", "Stage"}), Physics::None), ElementsAre("water"));
}

TEST_F(PhysicsTest, QueriesSeePosesOfThisMoment) {
	Ref<SceneObject> cart = Make("cart", Vector3::Zero);
	Ref<SceneObject> load = SceneObject::Create("load", cart);
	Ref<BoxCollider> box = load->Add<BoxCollider>();
	for (float x : {5.0f, -7.0f, 20.0f}) {
		// No frame runs between moving the cart and asking, so ray and bounds must take the new
		// pose from the parent at once.
		cart->SetPosition({x, 0, 0});
		EXPECT_TRUE(Physics::Raycast({x, 5, 0}, Vector3::Down));
		EXPECT_FALSE(Physics::Raycast({x + 2, 5, 0}, Vector3::Down));
		EXPECT_EQ(box->GetBounds().center, Vector3(x, 0, 0));
	}
	// The cart stands at x = 20 from the last round. Half of the sixfold width is 3, which puts
	// the box's far corner at 23.
	cart->SetLocalScale({6, 2, 1});
	EXPECT_EQ(box->GetBounds().Max(), Vector3(23, 1, 0.5f));
	// With false the load keeps its local pose instead of its place in the world, so it lands at
	// the origin in its own size.
	load->SetParent(nullptr, false);
	EXPECT_EQ(box->GetBounds().Max(), Vector3(0.5f, 0.5f, 0.5f));
	// Takes effect without a frame, unlike Destroy; the ray goes right through where the load was.
	load->DestroyNow();
	EXPECT_FALSE(Physics::Raycast({0, 5, 0}, Vector3::Down));
}

TEST_F(PhysicsTest, SweepsStopWhereTheyTouch) {
	MakeBox("floor", {0, -0.5f, 0}, {20, 1, 20});
	// The sphere's middle stops one radius above the floor: 4 - 0.5 = 3.5.
	std::optional<Hit> hit = Physics::SphereCast({3, 4, 1}, 0.5f, Vector3::Down);
	ASSERT_TRUE(hit);
	EXPECT_NEAR(hit->distance, 3.5f, 1e-3f);
	EXPECT_NEAR(hit->point.y, 0, 1e-3f);
	EXPECT_NEAR(hit->normal.y, 1, 1e-3f);

	MakeBox("wall", {0, 1, 5}, {4, 2, 1});
	// The wall's face is at z = 4.5, so the capsule stops at 4.5 - 0.3 = 4.2, and a cast of 4.1
	// falls short. Its lower end hangs 0.2 above the floor and doesn't touch it.
	hit = Physics::CapsuleCast({0, 0.5f, 0}, {0, 1.5f, 0}, 0.3f, Vector3::Forward, 10);
	ASSERT_TRUE(hit);
	EXPECT_EQ(hit->object->Name(), "wall");
	EXPECT_NEAR(hit->distance, 4.2f, 1e-3f);
	EXPECT_FALSE(Physics::CapsuleCast({0, 0.5f, 0}, {0, 1.5f, 0}, 0.3f, Vector3::Forward, 4.1f));
	// The wall ends at x = 2 and the sphere's side is at 2.1.
	EXPECT_FALSE(Physics::SphereCast({2.4f, 1, 0}, 0.3f, Vector3::Forward, 10)) << "passes beside the wall";
}

TEST_F(PhysicsTest, CastWithoutLengthGivesWhatIsTouched) {
	MakeWalker("self", {0, 0, 0});
	MakeWalker("near", {0.5f, 0, 0});
	MakeWalker("far", {0.7f, 0, 0});
	std::vector<Hit> hits;
	// Two radii of 0.3 touch up to a distance of 0.6, so the walker at 0.5 counts and the one at
	// 0.7 doesn't.
	Physics::CapsuleCastAll(hits, {0, 0, 0}, {0, 2, 0}, 0.3f, Vector3::Up, 0, Layers::Mask({"Chara"}));
	std::vector<std::string> names;
	for (const Hit& hit : hits) names.push_back(hit.object->Name());
	EXPECT_THAT(names, UnorderedElementsAre("self", "near"));
	// The single cast passes over what it touches from the start, so whoever wants that has to ask
	// the form that gives all, or an overlap.
	EXPECT_FALSE(Physics::CapsuleCast({0, 0, 0}, {0, 2, 0}, 0.3f, Vector3::Up, 0));

	std::vector<Ref<Collider>> found;
	// The sphere reaches down to x = 0.9. The far walker's side is at 1.0, the near one's at 0.8.
	EXPECT_EQ(Physics::OverlapSphere(found, {1.3f, 1, 0}, 0.4f), 1);
	EXPECT_EQ(Physics::OverlapBox(found, {0, 1, 0}, {0.1f, 0.1f, 0.1f}), 1);
	EXPECT_EQ(Physics::OverlapCapsule(found, {-2, 1, 0}, {2, 1, 0}, 0.1f), 3);
}

TEST_F(PhysicsTest, MeshesAreMetFromTheirFront) {
	std::unique_ptr<Mesh> surface = MakeField(4);
	Ref<SceneObject> water = Make("water", {0, 2, 0}, "Water");
	water->Add<MeshCollider>()->SetMesh(surface.get());
	std::optional<Hit> hit = Physics::Raycast({0.3f, 5, 0.4f}, Vector3::Down);
	ASSERT_TRUE(hit);
	EXPECT_EQ(hit->point, Vector3(0.3f, 2, 0.4f));
	EXPECT_EQ(hit->normal, Vector3::Up);
	// From below the ray meets the backs of the triangles, which don't count unless BackFaces is
	// asked for. The normal then points against the ray, downwards.
	EXPECT_FALSE(Physics::Raycast({0.3f, 0, 0.4f}, Vector3::Up));
	hit = Physics::Raycast({0.3f, 0, 0.4f}, Vector3::Up, 3, Layers::Mask({"Water"}), Physics::BackFaces);
	ASSERT_TRUE(hit);
	EXPECT_EQ(hit->normal, Vector3::Down);

	hit = Physics::SphereCast({0.3f, 5, 0.4f}, 0.5f, Vector3::Down);
	ASSERT_TRUE(hit);
	// From y = 5 to the surface at 2, less the radius of 0.5.
	EXPECT_NEAR(hit->distance, 2.5f, 1e-3f);
	EXPECT_FALSE(Physics::SphereCast({0.3f, 0, 0.4f}, 0.5f, Vector3::Up));
	// The surface now reaches only from -0.2 to 0.2 in x, and the ray at 0.3 misses it.
	water->SetLocalScale({0.1f, 1, 1});
	EXPECT_FALSE(Physics::Raycast({0.3f, 5, 0.4f}, Vector3::Down));
}

TEST_F(PhysicsTest, WalkersDontStumbleOverTheEdgesOfAMesh) {
	std::unique_ptr<Mesh> field = MakeField(30);
	Make("field", Vector3::Zero, "Stage")->Add<MeshCollider>()->SetMesh(field.get());
	// A z of 0.37 lies between the rows, so the way leads across the sides and diagonals of many
	// triangles.
	Ref<Rigidbody> walker = MakeWalker("walker", {-13, 0.01f, 0.37f});
	Ref<Witness> witness = walker->Host().Add<Witness>();
	for (int i = 0; i < 250; i++) {
		// Keeping the vertical speed leaves falling to physics.
		walker->SetVelocity({5, walker->Velocity().y, 0});
		Steps(1);
		// Asked after each step, as a short hop over an edge wouldn't show at the end.
		EXPECT_NEAR(walker->Position().y, 0, 0.02f);
	}
	EXPECT_NEAR(walker->Position().x, 12, 0.5f) << "friction takes a little";
	// A single touch and no parting: passing from triangle to triangle is no new contact.
	EXPECT_THAT(witness->heard, ElementsAre("touch field"));
}

TEST_F(PhysicsTest, BodiesFallAndAreStopped) {
	MakeBox("floor", {0, -0.05f, 0}, {50, 0.1f, 50}, "Stage");
	MakeBox("wall", {0, 1, 3}, {10, 2, 0.2f}, "Stage");
	Ref<Rigidbody> walker = MakeWalker("walker", {0, 2, 0});
	Ref<Rigidbody> floating = MakeWalker("floating", {5, 2, 0});
	floating->SetGravity(false);
	// In a step of 0.02 s it covers far more than the floor's 0.1 m, so comparing places step by
	// step would miss the floor.
	Ref<Rigidbody> fast = MakeWalker("fast", {10, 400, 0}); // 90 m a second at the floor
	Steps(100);
	EXPECT_NEAR(walker->Position().y, 0, 0.02f);
	EXPECT_EQ(walker->Host().Position(), walker->Position());
	EXPECT_EQ(floating->Position(), Vector3(5, 2, 0));

	// Two seconds at 4 m a second would lead to z = 8. The wall's face at 2.9 stops the capsule at
	// 2.6.
	for (int i = 0; i < 100; i++) {
		walker->SetVelocity({0, walker->Velocity().y, 4});
		Steps(1);
	}
	EXPECT_NEAR(walker->Position().z, 2.6f, 0.05f);
	EXPECT_NEAR(walker->Position().y, 0, 0.05f);
	EXPECT_EQ(walker->Rotation(), Quaternion::Identity);

	// With the 200 steps before, this makes 12 seconds; a fall of 400 m takes about 9.
	Steps(400);
	EXPECT_NEAR(fast->Position().y, 0, 0.05f);
}

TEST_F(PhysicsTest, WhoIsHeldStaysUntilFreed) {
	Ref<Rigidbody> body = MakeWalker("body", {0, 10, 0});
	Steps(10);
	EXPECT_LT(body->Position().y, 9.9f);
	// A kinematic body doesn't fall and stays where its object is put.
	body->SetKinematic(true);
	body->Host().SetPosition({1, 10, 0});
	Steps(10);
	EXPECT_EQ(body->Position(), Vector3(1, 10, 0));
	body->SetKinematic(false);
	// The speed of the first fall is gone, so the body starts again from rest.
	EXPECT_EQ(body->Velocity(), Vector3::Zero);
	Steps(10);
	EXPECT_LT(body->Position().y, 9.9f);
}

TEST_F(PhysicsTest, LayersDecideWhoIsStopped) {
	struct {
		const char *wall, *walker;
		// Layers that the walker's own collider passes through, on top of what the layers
		// themselves decide.
		std::uint32_t excluded;
		bool stops;
	} cases[] = {
		{"RoadClosed", "Chara", 0, true},
		{"PlayerOnly", "Animal", 0, false},
		{"AnimalOnly", "Animal", 0, true},
		{"Chara", "Chara", 0, true},
		{"Chara", "Chara", Layers::Mask({"Chara"}), false},
		{"SoundCollision", "Chara", 0, false},
	};
	std::vector<Ref<Rigidbody>> walkers;
	for (float x = 0; auto& one : cases) {
		MakeBox("wall", {x, 1, 2}, {2, 2, 0.5f}, one.wall);
		walkers.push_back(MakeWalker("walker", {x, 0, 0}, one.walker));
		walkers.back()->SetGravity(false);
		walkers.back()->Host().Get<Collider>()->SetExcludedLayers(one.excluded);
		// Lanes of 5 m keep the walls, 2 m wide, and the walkers from meeting their neighbours.
		x += 5;
	}
	for (int i = 0; i < 100; i++) {
		// In these 2 seconds a free walker gets to about z = 4, and one that is stopped stays
		// before the wall's face at 1.75.
		for (const Ref<Rigidbody>& walker : walkers) walker->SetVelocity({0, 0, 2});
		Steps(1);
	}
	for (std::size_t i = 0; i < walkers.size(); i++) {
		EXPECT_EQ(walkers[i]->Position().z < 2, cases[i].stops) << cases[i].wall << " and " << cases[i].walker;
	}
}

TEST_F(PhysicsTest, ExclusionFreesThoseWhoTouchAlready) {
	Ref<Rigidbody> villager = MakeWalker("villager", {0, 0, 1});
	// Kinematic, so that the player can't push it away and the distances stay known.
	villager->SetKinematic(true);
	Ref<Rigidbody> player = MakeWalker("player", {0, 0, 0});
	player->SetGravity(false);
	auto walk = [&] {
		for (int i = 0; i < 50; i++) {
			player->SetVelocity({0, 0, 2});
			Steps(1);
		}
	};
	walk();
	// Two radii of 0.3 keep the player 0.6 m from z = 1, so it stands near 0.4.
	EXPECT_LT(player->Position().z, 0.6f);
	// Set while the two touch: the contact that exists has to be given up too, not just later
	// ones.
	player->Host().Get<Collider>()->SetExcludedLayers(Layers::Mask({"Chara"}));
	walk();
	EXPECT_GT(player->Position().z, 1.5f);
}

// Shown smoothly, a body still stands where physics has it, and turning its object doesn't hold it back.
TEST_F(PhysicsTest, InterpolationOnlyShows) {
	Ref<Rigidbody> body = MakeWalker("body", Vector3::Zero);
	body->SetGravity(false);
	body->SetInterpolate(true);
	body->SetVelocity({0, 0, 5});
	float before = 0;
	for (int i = 0; i < 60; i++) {
		// Shorter than a physics step, so some frames bring no new step and the shown place has to
		// move on between two known ones.
		engine.Frame(1 / 60.0f);
		float now = body->Host().Position().z;
		// The first frames are left out, until there are steps to move between. After that each
		// frame brings 5 / 60, about 0.083 m.
		if (i > 2) EXPECT_NEAR(now - before, 5 / 60.0f, 1e-3f);
		before = now;
		// Turning the shown object must not write its smoothed position back into the body.
		body->Host().SetEulerAngles({0, float(i), 0});
	}
	EXPECT_NEAR(body->Position().z, 5, 1e-3f);
	// A position that is set from outside counts at once for the body too, without a glide towards
	// it.
	body->Host().SetPosition({0, 0, 50});
	EXPECT_EQ(body->Position(), Vector3(0, 0, 50));
}

TEST_F(PhysicsTest, TriggersTellBothSidesWhoComesAndGoes) {
	Ref<BoxCollider> area = MakeBox("area", Vector3::Zero, {4, 4, 4});
	area->SetTrigger(true);
	Ref<Rigidbody> guest = MakeWalker("guest", {10, 0, 0});
	guest->SetKinematic(true);
	Ref<Witness> host = area->Host().Add<Witness>(), visitor = guest->Host().Add<Witness>();
	// Compares and then forgets, so that each call sees just the news since the last one. The
	// visitor's reference becomes empty once the guest is destroyed, and its side is then skipped.
	auto expect = [&](std::vector<std::string> atArea, std::vector<std::string> atGuest) {
		EXPECT_EQ(host->heard, atArea);
		if (visitor) EXPECT_EQ(visitor->heard, atGuest);
		host->heard.clear();
		if (visitor) visitor->heard.clear();
	};
	auto enter = [&] {
		guest->Host().SetPosition(Vector3::Zero);
		Steps(2);
		expect({"in guest"}, {"in area"});
	};

	Steps(2);
	expect({}, {});
	enter();
	guest->Host().SetPosition({10, 0, 0});
	Steps(2);
	expect({"out guest"}, {"out area"});

	enter();
	// No step follows before the news is expected: switching a collider off tells both sides right
	// away.
	guest->Host().Get<Collider>()->SetEnabled(false);
	expect({"out guest"}, {"out area"});
	// The guest still stands inside, so the next enter counts as a new arrival though its position
	// stays the same.
	guest->Host().Get<Collider>()->SetEnabled(true);

	enter();
	area->Host().SetActive(false);
	expect({"out guest"}, {"out area"});
	area->Host().SetActive(true);

	enter();
	guest->Host().Destroy();
	// Destroy waits for a frame, and by then only the area is left to hear of it.
	Steps(2);
	expect({"out guest"}, {});
}

TEST_F(PhysicsTest, CollisionsAreToldOnce) {
	MakeBox("floor", {0, -0.5f, 0}, {50, 1, 50}, "Stage");
	Ref<Rigidbody> walker = MakeWalker("walker", {0, 0.5f, 0});
	Ref<Witness> witness = walker->Host().Add<Witness>();
	// The walker lands from half a metre up and slides on for the rest; staying in touch is not
	// told again.
	for (int i = 0; i < 100; i++) {
		walker->SetVelocity({3, walker->Velocity().y, 0});
		Steps(1);
	}
	EXPECT_THAT(witness->heard, ElementsAre("touch floor"));
	// Lifts the body off the floor, and the next step has to notice the parting.
	walker->SetPosition({0, 5, 0});
	Steps(1);
	EXPECT_THAT(witness->heard, ElementsAre("touch floor", "part floor"));
}

// A listener may do away with those it hears of.
class Trap : public Component {
public:
	void OnTriggerEnter(Ref<Collider> other) override {
		caught++;
		// The other object is gone while the news of its arrival is still being given out, and the
		// remaining arrivals must still come.
		other->Host().DestroyNow();
	}
	void OnTriggerExit(Ref<Collider>) override { escaped++; }
	int caught = 0, escaped = 0;
};

TEST_F(PhysicsTest, ListenersMayDestroyWhatTheyHearOf) {
	Ref<BoxCollider> area = MakeBox("area", Vector3::Zero, {4, 4, 4});
	area->SetTrigger(true);
	Ref<Trap> trap = area->Host().Add<Trap>();
	for (float x : {-1.0f, 0.0f, 1.0f}) MakeWalker("mouse", {x, 0, 0})->SetKinematic(true);
	Steps(2);
	EXPECT_EQ(trap->caught, 3);
	// Being destroyed inside the area counts as leaving it, once for each mouse.
	EXPECT_EQ(trap->escaped, 3);
	EXPECT_FALSE(Physics::Raycast({0, 5, 0}, Vector3::Down));
}

// Colliders join the body above them, and are ground without one.
TEST_F(PhysicsTest, CollidersFollowTheirBody) {
	Ref<SceneObject> cart = Make("cart", {0, 5, 0});
	Ref<SceneObject> load = SceneObject::Create("load", cart);
	load->SetLocalPosition({0, 1, 0});
	Ref<BoxCollider> box = load->Add<BoxCollider>();
	// There is no body on the load or above it yet. Adding one to the cart takes the collider in
	// at once, without a frame.
	EXPECT_FALSE(box->Body());
	Ref<Rigidbody> body = cart->Add<Rigidbody>();
	EXPECT_EQ(box->Body(), body);
	std::optional<Hit> hit = Physics::Raycast({0, 20, 0}, Vector3::Down);
	ASSERT_TRUE(hit);
	// The ray meets the load's collider, but the hit names the object that carries the body.
	EXPECT_EQ(hit->object, cart);
	MakeBox("floor", {0, -0.5f, 0}, {50, 1, 50});
	Steps(100);
	// The box's underside is 0.5 above the cart's origin, so the cart comes to rest at y = -0.5.
	EXPECT_NEAR(cart->Position().y, -0.5f, 0.02f);
	// Without its body the collider stays where it is as fixed ground. Its upper face is at -0.5 +
	// 1 + 0.5 = 1, where the walker lands.
	body->DestroyNow();
	EXPECT_FALSE(box->Body());
	Ref<Rigidbody> walker = MakeWalker("walker", {0, 3, 0}, "Default");
	Steps(100);
	EXPECT_NEAR(walker->Position().y, 1, 0.03f);
}

}
