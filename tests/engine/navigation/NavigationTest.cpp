/*
 * Builds small grounds out of box colliders, turns them into navigation meshes and checks the
 * paths and nearest points that come back. A test fills a NavMeshData, hands it to Navigation::Add
 * and then asks through an agent or through Navigation itself. Obstacles change the mesh while
 * frames run, so some frames pass between changing one and asking again. Paths are mostly judged
 * by Measure, by length and nearest approach to a point, which leaves room for corners that lie a
 * little differently.
 */
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/base/Time.h"
#include "engine/navigation/NavMeshAgent.h"
#include "engine/navigation/NavMeshData.h"
#include "engine/navigation/NavMeshObstacle.h"
#include "engine/physics/Collider.h"
#include "engine/world/Layers.h"
#include "engine/world/SceneObject.h"
#include "tests/TestFolder.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>

namespace {

using Status = NavMeshPath::Status;

class NavigationTest : public testing::Test {
protected:
	// The position is the middle of the box: at y = -0.5 with a height of 1 its upper face lies at
	// y = 0, which is where the agents stand.
	static Ref<SceneObject> MakeBox(Vector3 position, Vector3 size, const char* layer = "Stage") {
		Ref<SceneObject> object = SceneObject::Create("ground");
		object->SetLayer(Layers::Number(layer));
		object->SetPosition(position);
		object->Add<BoxCollider>()->SetSize(size);
		return object;
	}
	static Ref<NavMeshAgent> MakeAgent(Vector3 position) {
		Ref<SceneObject> object = SceneObject::Create("agent");
		object->SetPosition(position);
		return object->Add<NavMeshAgent>();
	}
	void Frames(int count) {
		for (int i = 0; i < count; i++) engine.Frame(Time::FixedStep);
	}
	// The way of the path, and how near it comes to a point.
	static std::pair<float, float> Measure(const NavMeshPath& path, Vector3 point) {
		// With fewer than two corners the loop doesn't run, and the result is a length of 0 and an
		// infinite distance.
		float length = 0, nearest = INFINITY;
		for (std::size_t i = 1; i < path.corners.size(); i++) {
			Vector3 a = path.corners[i - 1], way = path.corners[i] - a;
			length += way.Length();
			// The nearest place on this stretch, as a share of its length. For a stretch from (0,
			// 0, 0) to (4, 0, 0) and the point (1, 0, 2) it is 4 / 16 = 0.25, so the distance is
			// 2. Two equal corners would divide by zero, so they count as their first point.
			float ratio = way.SqrLength() > 0 ? Clamp01(Dot(point - a, way) / way.SqrLength()) : 0;
			nearest = Min(nearest, (a + way * ratio - point).Flat().Length());
		}
		return {length, nearest};
	}

	// The engine is declared first, so it is there before the data and outlives it.
	Engine engine{{}};
	NavMeshData data;
};

TEST_F(NavigationTest, PathLeadsThroughTheGap) {
	data.AddGround(*MakeBox({0, -0.5f, 0}, {40, 1, 40}));
	// This wall reaches from x = -20 to 10 on a ground that ends at 20, so the way from one side
	// to the other leads round its right end.
	data.AddGround(*MakeBox({-5, 1, 0}, {30, 2, 1}));
	data.AddGround(*MakeBox({5, 1, 10}, {1, 2, 1}, "Chara"));
	Navigation::Mesh mesh = Navigation::Add(data);
	Ref<NavMeshAgent> agent = MakeAgent({-5, 0, -5});
	EXPECT_EQ(agent->Path().status, Status::Complete) << "a new agent has a valid path";
	EXPECT_TRUE(agent->IsOnNavMesh());

	ASSERT_TRUE(agent->SetDestination({-5, 0, 5}));
	const NavMeshPath& path = agent->Path();
	EXPECT_EQ(path.status, Status::Complete);
	ASSERT_GE(path.corners.size(), 4u);
	EXPECT_LT(Distance(path.corners.front(), {-5, 0, -5}), 0.2f);
	EXPECT_LT(Distance(path.corners.back(), {-5, 0, 5}), 0.2f);
	// Two slanted legs of 15.6 m across and 4.5 m along, about 16.2 m each, and 2 m for getting
	// round the end: some 34.5 m.
	EXPECT_NEAR(Measure(path, {10, 0, 0}).first, 2 * std::hypot(15.6f, 4.5f) + 2, 1);
	EXPECT_GT(Measure(path, {10, 0, 0}).second, 0.2f);
	// Whoever turns to the next corner half a metre early doesn't run into the wall's end.
	for (std::size_t i = 1; i + 1 < path.corners.size(); i++) {
		NavMeshPath turn;
		// A path of one stretch, from half a metre before corner i to the corner after it, so that
		// Measure gives the clearance of the shortcut alone. The last corner has no successor and
		// is left out.
		turn.corners = {MoveTowards(path.corners[i], path.corners[i - 1], 0.5f), path.corners[i + 1]};
		for (const float z : {-0.5f, 0.5f}) EXPECT_GT(Measure(turn, {10, 0, z}).second, 0.28f) << i;
	}

	Navigation::Remove(mesh);
	EXPECT_FALSE(mesh);
	EXPECT_FALSE(agent->IsOnNavMesh());
	EXPECT_FALSE(agent->SetDestination({-5, 0, 5}));
	// Switching the agent off and on gives it a valid path again, even though the failed
	// destination came before and no mesh is left.
	agent->SetEnabled(false);
	agent->SetEnabled(true);
	EXPECT_EQ(agent->Path().status, Status::Complete);
	// The first removal emptied the handle, so this one gets an empty handle and has to put up
	// with it.
	Navigation::Remove(mesh);
}

TEST_F(NavigationTest, GoalsOutOfReachGivePartialPathsOrNone) {
	// One island covers x from -10 to 10, the other from 20 to 40. Walkable ground stops near 9.6,
	// a little before the edge.
	data.AddGround(*MakeBox({0, -0.5f, 0}, {20, 1, 20}));
	data.AddGround(*MakeBox({30, -0.5f, 0}, {20, 1, 20}));
	Navigation::Add(data);
	struct {
		Vector3 from, to;
		Status status;
		// The x of the last corner; it isn't looked at for invalid paths, which have no corners.
		float endsAt;
	} cases[] = {
		{{0, 0, 0}, {8, 0, 0}, Status::Complete, 8},
		{{0, 0, 0}, {11, 0, 0}, Status::Partial, 9.6f}, // beside the ground
		{{0, 0, 0}, {25, 0, 0}, Status::Partial, 9.6f}, // on the other island
		{{0, 0, 0}, {15, 0, 0}, Status::Invalid, 0},
		{{0, 0, 0}, {8, 9, 0}, Status::Invalid, 0},
		{{15, 0, 0}, {0, 0, 0}, Status::Invalid, 0},
	};
	for (auto& one : cases) {
		NavMeshPath path;
		// A partial path counts as found: the result is false just for an invalid one.
		EXPECT_EQ(Navigation::FindPath(one.from, one.to, path), one.status != Status::Invalid);
		EXPECT_EQ(path.status, one.status) << one.to.x;
		EXPECT_EQ(path.corners.empty(), one.status == Status::Invalid);
		if (!path.corners.empty()) EXPECT_NEAR(path.corners.back().x, one.endsAt, 0.3f);
	}
	// At x = 15 both islands are 5 m away, beyond the reach of 3. From x = 11 the rim is near
	// enough, and the shortest way there leaves z as it was.
	EXPECT_FALSE(Navigation::NearestPoint({15, 0, 0}, 3));
	std::optional<Vector3> nearest = Navigation::NearestPoint({11, 0, 2}, 3);
	ASSERT_TRUE(nearest);
	EXPECT_NEAR(nearest->x, 9.6f, 0.2f);
	EXPECT_NEAR(nearest->z, 2, 0.01f);
}

TEST_F(NavigationTest, GroundEndsAtAWallThatNobodyGetsRound) {
	// The place lies on the large side of the wall. The wall crosses the whole ground, so the
	// strip beyond x = 15.25 can't be reached from there, nor can the roof, and neither may count
	// as ground.
	data.places = {{0, 0, 0}};
	data.AddGround(*MakeBox({0, -0.5f, 0}, {40, 1, 40}));
	data.AddGround(*MakeBox({15, 1, 0}, {0.5f, 2, 40}));
	data.AddGround(*MakeBox({0, 4, 0}, {6, 0.2f, 6})); // a flat roof
	Navigation::Add(data);
	for (const Vector3 place : {Vector3{17, 0, 0}, {0, 4.1f, 0}}) EXPECT_FALSE(Navigation::NearestPoint(place, 0.5f));
	NavMeshPath path;
	// The wall fills x from 14.75 to 15.25, so the start has to be moved to the ground beside it
	// first.
	ASSERT_TRUE(Navigation::FindPath({15.2f, 0, 0}, {-19, 0, 0}, path)) << "from within the wall";
	EXPECT_EQ(path.status, Status::Complete);
	EXPECT_EQ(path.corners.size(), 2u) << "straight on below the roof";
}

// Follows its agent's path corner by corner, planning anew now and then.
class Walker : public Component {
public:
	void OnUpdate() override {
		// Plans in frames 0, 10, 20 and so on. The walk then starts at corner 1, since corner 0 is
		// where the path begins.
		if (frame++ % 10 == 0) {
			agent->SetDestination(goal);
			corner = 1;
		}
		const std::vector<Vector3>& corners = agent->Path().corners;
		// Holds at the goal as well as for a path without corners, where corner 1 is already past
		// the end.
		if (corner >= corners.size()) return;
		Host().SetPosition(MoveTowards(Host().Position(), corners[corner], 3 * Time::Delta()));
		if (Distance(Host().Position(), corners[corner]) < 0.01f) corner++;
	}

	// Must be set before the first frame, as OnUpdate uses it unasked.
	Ref<NavMeshAgent> agent;
	Vector3 goal;
	std::size_t corner = 1;
	int frame = 0;
};

TEST_F(NavigationTest, WalkerGoesRoundAnObstacleThatAppears) {
	data.AddGround(*MakeBox({0, -0.5f, 0}, {40, 1, 40}));
	Navigation::Add(data);
	Ref<NavMeshAgent> agent = MakeAgent({-10, 0, 0});
	Ref<Walker> walker = agent->Host().Add<Walker>();
	walker->agent = agent;
	walker->goal = {10, 0, 0};
	// At 3 m a second and 0.02 s a step this is about 6 m, so the walker is still well before x =
	// 2 when the rock appears there.
	Frames(100);
	EXPECT_NEAR(walker->Host().Position().z, 0, 0.05f) << "straight on while nothing is in the way";

	Ref<SceneObject> rock = SceneObject::Create("rock");
	rock->SetPosition({2, 0, 0});
	rock->Add<NavMeshObstacle>()->radius = 2;
	float nearest = INFINITY;
	// One frame at a time, to catch the closest moment and not just the end.
	for (int i = 0; i < 400; i++) {
		Frames(1);
		nearest = Min(nearest, Distance(walker->Host().Position(), rock->Position()));
	}
	EXPECT_GT(nearest, 2.0f);
	EXPECT_NEAR(walker->Host().Position().x, 10, 0.2f);
}

TEST_F(NavigationTest, ObstaclesComeAndGo) {
	data.AddGround(*MakeBox({0, -0.5f, 0}, {40, 1, 40}));
	Navigation::Add(data);
	Ref<SceneObject> fence = SceneObject::Create("fence");
	fence->SetEulerAngles(
		{0, 45, 0}); // its long side runs from the left front to the right back… or so its forward says
	Ref<NavMeshObstacle> obstacle = fence->Add<NavMeshObstacle>();
	obstacle->form = NavMeshObstacle::Form::Box;
	obstacle->size = {0.4f, 2, 8};

	NavMeshPath path;
	auto lengthAcross = [&](Vector3 from, Vector3 to) {
		// Gives the mesh time to take in what was changed on the obstacle just before.
		Frames(3);
		EXPECT_TRUE(Navigation::FindPath(from, to, path));
		EXPECT_EQ(path.status, Status::Complete);
		return Measure(path, {}).first;
	};
	// From -side to side is 4 m straight through the fence. Round its end, 4 m from the middle, it
	// is twice hypot(2, 4), about 8.9 m. The end lies at 6 m, where the fence no longer reaches.
	// Both are plain values and stay the same when the fence moves.
	const Vector3 side = fence->Right() * 2, end = fence->Forward() * 6;
	EXPECT_GT(lengthAcross(-side, side), 8);
	EXPECT_NEAR(lengthAcross(end - side, end + side), 4, 0.1f) << "free beyond its end";
	obstacle->SetCarving(false);
	EXPECT_NEAR(lengthAcross(-side, side), 4, 0.1f);
	obstacle->SetCarving(true);
	EXPECT_GT(lengthAcross(-side, side), 8);
	fence->SetPosition({10, 0, 10});
	EXPECT_NEAR(lengthAcross(-side, side), 4, 0.1f);
	EXPECT_GT(lengthAcross(fence->Position() - side, fence->Position() + side), 8);
	fence->Destroy();
	// The fence can't be asked for its position any more, so its last place is written out.
	EXPECT_NEAR(lengthAcross(Vector3{10, 0, 10} - side, Vector3{10, 0, 10} + side), 4, 0.1f);
}

// Ground that comes later finds the obstacles that are there, on every floor a path of its own.
TEST_F(NavigationTest, MeshesStandBesideEachOther) {
	data.AddGround(*MakeBox({0, -0.5f, 0}, {20, 1, 20}));
	NavMeshData upstairs;
	upstairs.AddGround(*MakeBox({0, 9.5f, 0}, {20, 1, 20}));
	Ref<SceneObject> table = SceneObject::Create("table");
	table->SetPosition({0, 10, 0});
	table->Add<NavMeshObstacle>()->radius = 1;
	// The table is known before there is a mesh for it to cut.
	Frames(2);
	Navigation::Add(data);
	Navigation::Add(upstairs);
	Frames(2);
	NavMeshPath path;
	ASSERT_TRUE(Navigation::FindPath({-5, 0, 0}, {5, 0, 0}, path));
	// The table stands 10 m higher, so the path on the lower floor runs straight beneath it.
	EXPECT_LT(Measure(path, {}).second, 0.1f);
	ASSERT_TRUE(Navigation::FindPath({-5, 10, 0}, {5, 10, 0}, path));
	EXPECT_GT(Measure(path, {}).second, 1);
	EXPECT_NEAR(path.corners[1].y, 10, 0.2f);
}

TEST(NavMeshDataTest, ContentNamesTheGround) {
	namespace fs = std::filesystem;
	const fs::path folder = fs::path(TestFolder()) / "navigation-content";
	fs::create_directories(folder);
	// The room uses layer names, which this folder has to define too. The source path is relative,
	// so the tests must run from the folder that holds content.
	fs::copy_file("content/layers.lua", folder / "layers.lua", fs::copy_options::overwrite_existing);
	std::ofstream(folder / "Room.lua") << R"(
		Object 'Floor' { position = {0, -0.5, 0}, layer = 'Stage', BoxCollider { size = {10, 1, 10} } }
		Object 'House' {
			position = {100, 0, 0},
			Object 'Floor' { position = {0, -0.5, 0}, layer = 'Stage', BoxCollider { size = {10, 1, 10} } },
			Object 'Cat' { layer = 'Animal', BoxCollider {} },
		})";
	std::ofstream(folder / "Walk.lua") << "NavMeshData { ground = { 'Assets/Room.lua' }, radius = 0.5 }";

	// The fixture's engine wouldn't read this folder, so the test makes its own. The streams above
	// were temporaries and have closed their files by now.
	Engine engine{{.contentFolder = folder.string()}};
	Ref<NavMeshData> data = Assets::LoadNow<NavMeshData>("Assets/Walk");
	ASSERT_TRUE(data);
	Navigation::Add(*data);
	// The mesh has to go on working after its data is let go.
	Assets::Release(data);
	NavMeshPath path;
	EXPECT_TRUE(Navigation::FindPath({-4, 0, 0}, {4, 0, 0}, path));
	EXPECT_TRUE(Navigation::FindPath({96, 0, 0}, {104, 0, 0}, path));
	EXPECT_EQ(path.corners.size(), 2u);
	// The floor ends at x = 5 and the radius is 0.5, so ground ends near 4.5, which is more than
	// 0.1 from 4.8.
	EXPECT_FALSE(Navigation::NearestPoint({4.8f, 0, 0}, 0.1f)) << "keeps its distance from the edge";
}

}
