/*
 * Drives the gimmick manager's asynchronous requests in a running test game: characters and stage
 * models are created, a seasonal material is cached and retextured, and the player's house is
 * raised. Gimmicks() fetches the singleton afresh, and Await() runs the game until a task is done,
 * so a PlayedGame has to exist before either is used. The last case counts pops on a plain struct
 * and needs no game.
 */
#include "game/gimmick/GimmickManager.h"
#include "engine/picture/Material.h"
#include "engine/picture/Texture.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickData.h"
#include "game/gimmick/GimmickUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/SeasonalTextureVariation.h"
#include "masterdata/StageObjectModel.h"
#include "tests/ExpectedLog.h"
#include "tests/Patched.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

using gimmick::GimmickManager;

namespace {

GimmickManager& Gimmicks() { return *GimmickManager::Instance(); }

// The game is run first because the result may only be taken from a finished task. The task is
// taken by value, so a named one has to be moved in. A cancelled task's exception passes through
// here to the caller.
template <class T>
T Await(PlayedGame& game, Task<T> task) {
	game.WaitUntil("the task is done", [&] { return task.IsDone(); });
	return task.await_resume();
}

}

TEST(GimmickManager, ACharacterThatFailsDoesntHoldUpTheQueueAndOnlyNearOnesAreUpdated) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,4:00,flag=12"));
	const ExpectedLog log({"a character's initialisation"});
	const Ref<SceneObject> failing = SceneObject::Create("No character");
	// Registered before the guest is asked for, so that the failing object stands ahead of it. The
	// guest can only become updatable if the failure lets the queue go on.
	Gimmicks().RegisterNpc(failing);
	const Ref<SceneObject> guest = Await(game, Gimmicks().CreateNpc(CHARACTERPARAM::Unq_01_01, {50, 2, 0}, {}));
	guest->SetName("Guest");
	game.Frames(5);
	EXPECT_FALSE(failing);
	const Ref<chara::CharacterBase> updated = Gimmicks().GetUpdatableNpc("Guest");
	ASSERT_TRUE(updated);
	EXPECT_EQ(updated->SceneId, SCENE::Area_001);

	// From x 50 to x 71 is far enough to take the guest out of the updated ones. The frames give
	// the manager time to notice.
	updated->SetPos({71, 2, 0});
	game.Frames(2);
	EXPECT_FALSE(Gimmicks().GetUpdatableNpc("Guest"));
	// Same x as a moment ago, when the guest was too far off, but now in an event and at a height
	// of -31. Two frames later it has to be updatable again and above 0.
	updated->InEvent = true;
	updated->SetPos({71, -31, 0});
	game.Frames(2);
	EXPECT_TRUE(Gimmicks().GetUpdatableNpc("Guest"));
	EXPECT_GT(guest->Position().y, 0); // it has fallen out of the world and is put back
}

TEST(GimmickManager, AModelThatIsNoLongerWantedIsntMade) {
	PlayedGame game;
	constexpr auto model = STAGEOBJECTMODEL::Item_Tnp_01;
	const Ref<SceneObject> parent = SceneObject::Create("Parent");
	// An id of 0 is no error: the task finishes and gives an empty reference.
	EXPECT_FALSE(Await(game, Gimmicks().CreateStageObj(0)));
	EXPECT_EQ(Await(game, Gimmicks().CreateStageObj(model, {}, parent))->Parent(), parent);

	CancellationTokenSource source;
	// Both requests are started and not awaited, so that the cancelling and the parent's end reach
	// them while they are under way.
	Task<Ref<SceneObject>> cancelled = Gimmicks().CreateStageObj(STAGEOBJECTMODEL::Item_Weed, source.Token());
	Task<Ref<SceneObject>> orphan = Gimmicks().CreateStageObj(STAGEOBJECTMODEL::Item_Weed, {}, parent);
	source.Cancel();
	parent->DestroyNow();
	// The two endings differ: a cancelled request throws, while one whose parent is gone finishes
	// with an empty reference.
	EXPECT_THROW(Await(game, std::move(cancelled)), Cancelled);
	EXPECT_FALSE(Await(game, std::move(orphan)));
	// The first model hung below the parent and went with it, so any root still here would be left
	// over from the two abandoned requests.
	EXPECT_TRUE(Scene::Active()->Roots().empty());
}

TEST(GimmickManager, OneMaterialFollowsTheSeasonsThoughTheCacheIsClearedMeanwhile) {
	PlayedGame game;
	// The first name leads to its table row in spite of the " (Instance)" ending; the second leads
	// to none and gets an empty reference.
	const Owned<Material> own(new Material("Lit", "mt_sv_centerground_01 (Instance)")),
		stranger(new Material("Lit", "mt_sv_no"));
	const Ref<Material> shared = Await(game, Gimmicks().GetCachedMaterial(own.get()));
	EXPECT_EQ(Await(game, Gimmicks().GetCachedMaterial(own.get())), shared);
	EXPECT_FALSE(Await(game, Gimmicks().GetCachedMaterial(stranger.get())));

	// The slot's name is read from the table row, so the test looks at the same texture that the
	// row assigns.
	const PropertyId slot(TableAccessor::SeasonalTextureVariation()
							  ->Item(SEASONALTEXTUREVARIATION::mt_sv_centerground_01)
							  .TextureAssign[0]
							  .ref_name);
	const Ref<Texture> spring = shared->GetTexture(slot);
	ASSERT_TRUE(spring);
	EnvironmentManager::Instance()->Season().ChangeSeasonOnTitle(SeasonController::Winter);
	Await(game, Gimmicks().ChangeSeasonalTextureOnDayFinished()); // no day end has changed it
	EXPECT_EQ(shared->GetTexture(slot), spring);
	// The cache is cleared after the change has begun and before it is awaited. The material
	// handed out earlier must still get its winter texture, so a running change can't rely on the
	// cache's entries.
	Task<> change = Gimmicks().ChangeSeasonalTextureOnTitle();
	Gimmicks().ClearMaterialCache();
	Await(game, std::move(change));
	EXPECT_NE(shared->GetTexture(slot), spring);
}

TEST(GimmickManager, TheHouseGrowsWithItsFlags) {
	PlayedGame game(FieldStart::Parse("Ft_testmode"));
	const auto house = [] { return World::FindObject("MyHousePos"); };
	const int level = GimmickManager::CalcMyHomeLevel(MYHOMELEVEL::MyHomeLevel);
	ASSERT_LT(level, 2);
	const Ref<SceneObject> first = &house()->Child(0);
	// From level 1, say, the loop runs for steps 1, 2 and 3: two rises reach level 3, and the
	// third must change nothing.
	for (int step = level; step < 4; step++)
		GimmickManager::RiseMyHomeLevel(MYHOMELEVEL::MyHomeLevel); // once too often
	EXPECT_EQ(GimmickManager::CalcMyKitchenId(), MYHOMELEVEL::MyKitchenHouseLevel3);
	EXPECT_EQ(gimmick::GimmickUtil::GetIntoHomeFastTravelIDFromBed(), FASTTRAVEL::Ft_my_room_03_bed);

	// Two calls in a row, with no frame between them: the old house must go, and the second call
	// must not leave a second new one beside the first.
	PartMapManager::Instance()->SetupMyHome();
	PartMapManager::Instance()->SetupMyHome();
	game.Frames(20);
	EXPECT_FALSE(first);
	EXPECT_EQ(house()->ChildCount(), 1);
}

TEST(CharacterPopParamData, LimitsEachSourceEachMapAndAll) {
	using From = gimmick::CharacterPopParamData::From;
	gimmick::CharacterPopParamData limits;
	limits.AllLimit = 7;
	// Asks before each count, as a popping source would, and returns how many were let through. It
	// ends only because a limit is reached.
	const auto popAll = [&](From from, PARTMAP::Defs map) {
		int popped = 0;
		for (; limits.IsEnablePop(from, map); popped++) limits.AddCount(from, map);
		return popped;
	};
	// The first map lets 2 + 2 + 1 = 5 through. Trees get 2 again on the second map, since they
	// are counted for each map, and that makes 7, the limit for all, so the stones there get none.
	EXPECT_EQ(popAll(From::Tree, PARTMAP::Area_001), 2);
	EXPECT_EQ(popAll(From::Stone, PARTMAP::Area_001), 2);
	EXPECT_EQ(popAll(From::Grass, PARTMAP::Area_001), 1);
	EXPECT_EQ(popAll(From::Tree, PARTMAP::MineRoot), 2);
	EXPECT_EQ(popAll(From::Stone, PARTMAP::MineRoot), 0);
}
