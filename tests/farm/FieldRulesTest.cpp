/*
 * Checks field rules on the live field controller, with table values patched where the game's own
 * data has no such case. Tiles are changed either through the controller, which also updates the
 * model, or straight in the record, which is enough where only the rule counts. Model changes run
 * as tasks, so the tests let frames pass before they look at objects.
 */
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/Texture.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/chara/CharacterInputBase.h"
#include "game/environment/EnvironmentManager.h"
#include "game/farm/CropFieldController.h"
#include "game/farm/CropInfoUpdater.h"
#include "game/farm/FarmInfo.h"
#include "game/gimmick/FieldWork.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "masterdata/AnimalSkill.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/CropFieldParamKeys.h"
#include "masterdata/CropParam.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/FENCETYPE.h"
#include "masterdata/FarmItemParam.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ObstacleParam.h"
#include "masterdata/ToolParam.h"
#include "tests/Patched.h"
#include "tests/farm/Farmer.h"

#include <gtest/gtest.h>

// Rules for fields that today's farm hardly meets, or that only developers use.
namespace {

using farm::CropAction;
using farm::Furrow;
using farm::TilePos;

class FieldRules : public testing::Test {
protected:
	// Goes through the controller, so the obstacle's size is heeded and its model loaded. Writing
	// to Record() does neither by itself.
	void Put(TilePos pos, OBSTACLEPARAM::Defs obstacle) {
		FurrowInfo info;
		info.SetObstacle(obstacle);
		Await(field.UpdateFurrow(field.GetFurrowIndex(pos), info));
	}
	void Await(Task<> task) {
		game.WaitUntil("the tile is shown", [&] { return task.IsDone(); });
	}
	Furrow& At(TilePos pos) const { return *field.GetFurrowInfo(pos); }
	FurrowInfo& Record(TilePos pos) const { return At(pos).FurrowInfo(); }

	Farmer game{"9:00,at=52.5/5.5"};
	farm::CropFieldController& field = *PlayedGame::Find("CropField00_01/Field").Get<farm::CropFieldController>();
};

}

TEST_F(FieldRules, ABigStoneIsOneThingOnAllItsTilesAndTurnsIntoAWeedWhereItDoesntFit) {
	const OBSTACLEPARAM& stone = TableAccessor::ObstacleParam()->Item(OBSTACLEPARAM::Stone_01);
	// Two rows by three columns, so a stone put at {2, 3} reaches to {3, 5}. The size must be
	// patched before the stone is put down.
	const Patched rows(stone.size_x, 2), cols(stone.size_y, 3);
	constexpr TilePos FIRST{2, 3}, LAST{3, 5};
	Put(FIRST, OBSTACLEPARAM::Stone_01);
	EXPECT_EQ(field.GetFurrowSize(At(LAST)), (TilePos{2, 3}));
	EXPECT_EQ(field.GetFurrowCenterPos(At(FIRST)), (field.TileCenter(FIRST) + field.TileCenter(LAST)) / 2);
	ASSERT_TRUE(At(FIRST).Obj());
	EXPECT_EQ(At(FIRST).Obj(), At(LAST).Obj());

	// Division rounded up: a stone of 5 points under blows of 2 takes (5 - 1) / 2 + 1 = 3.
	const int32_t blows = (stone.hp - 1) / fieldwork::Tool(ITEMCATEGORY::Hammer).damage + 1;
	for (int32_t blow = 1; blow <= blows; blow++) {
		// The blows fall by turns on two tiles of the stone. They add up only if all its tiles
		// share one count, and only the last blow reports success.
		EXPECT_EQ(field.CrushStone(blow % 2 ? FIRST : TilePos{3, 3}), blow == blows) << blow;
	}
	// The area takes the far corner first and the near one second.
	for (const int32_t index : field.GetObstacleArea(field.GetFurrowIndex(LAST), field.GetFurrowIndex(FIRST))) {
		EXPECT_TRUE(field.GetFurrowInfo(index)->FurrowInfo().IsBare()) << index;
	}

	// From here the stone would need row 8 and column 11, which the field doesn't have.
	constexpr TilePos CORNER{7, 9};
	Put(CORNER, OBSTACLEPARAM::Stone_01);
	EXPECT_EQ(Record(CORNER).ObstacleInfo.ObstacleId, OBSTACLEPARAM::Grass_01);
	EXPECT_EQ(Record(CORNER).ObstacleInfo.Hp, 0);
}

TEST_F(FieldRules, ATreeLeavesItsStump) {
	const int32_t damage = fieldwork::Tool(ITEMCATEGORY::Axe).damage;
	// One point more than a blow takes, so the tree stands after the first and falls at the
	// second. The stump goes at a single blow. CutTree() is true only when the tile has become
	// bare, not when the tree turns into its stump.
	const Patched tree(TableAccessor::ObstacleParam()->Item(OBSTACLEPARAM::Tree_01).hp, damage + 1);
	const Patched stump(TableAccessor::ObstacleParam()->Item(OBSTACLEPARAM::Stump_01).hp, damage);
	constexpr TilePos PLACE{3, 4};
	Record(PLACE).SetObstacle(OBSTACLEPARAM::Tree_01);
	EXPECT_FALSE(field.CutTree(PLACE));
	EXPECT_EQ(Record(PLACE).ObstacleInfo.ObstacleId, OBSTACLEPARAM::Tree_01);
	EXPECT_FALSE(field.CutTree(PLACE));
	EXPECT_EQ(Record(PLACE).ObstacleInfo.ObstacleId, OBSTACLEPARAM::Stump_01);
	EXPECT_TRUE(field.CutTree(PLACE));
	EXPECT_TRUE(Record(PLACE).IsBare());
}

TEST_F(FieldRules, WorkCanGoOnInTheDirectionOfTheStick) {
	constexpr TilePos HERE{3, 4};
	game.SetDevice(Playtester::Device::Pad);
	game.WalkTo(field.TileCenter(HERE), 0.2f);
	ASSERT_TRUE(field.IsMatchIndex(field.TileCenter(HERE), false));
	chara::CharacterInputBase& stick = *PlayerManager::Instance()->Player()->Input();
	// Minus Right points towards the higher columns, where the two tiles tilled below lie.
	stick.SetMoveVec(-field.Host().Right());
	EXPECT_TRUE(field.CheckNextFurrow(CropAction::Plow));
	for (const int col : {5, 6}) Record({HERE.row, col}).FurrowState = FurrowState::Plowed;
	stick.SetMoveVec(-field.Host().Right());
	EXPECT_FALSE(field.CheckNextFurrow(CropAction::Plow)) << "both tiles there are tilled";

	EXPECT_FALSE(field.IsCloseCross(HERE));
	// The four sides are enough to close a tile in; the corners stay open here.
	for (const TilePos side : {TilePos{2, 4}, TilePos{4, 4}, TilePos{3, 3}, TilePos{3, 5}}) {
		Record(side).SetObstacle(OBSTACLEPARAM::Stone_01);
	}
	EXPECT_TRUE(field.IsCloseCross(HERE));
}

TEST_F(FieldRules, AFenceOfThreeTilesIsNotForSettingUp) {
	constexpr TilePos PLACE{3, 4};
	PlayerManager::Instance()->Player()->HandItem = ITEMPARAM::Mtl_02_09;
	evet::EventUndone undone{};
	// This shows that hand and tile allow the work, so the refusal below can come only from the
	// fence's type.
	EXPECT_TRUE(At(PLACE).IsEnableAction(CropAction::SetFarmItem, undone));
	const Patched wide(TableAccessor::FarmItemParam()->Item(FARMITEMPARAM::Mtl_02_09).fence_type, FENCETYPE::Wide);
	EXPECT_FALSE(At(PLACE).IsEnableAction(CropAction::SetFarmItem, undone));
}

TEST_F(FieldRules, ADeveloperChangesATileAndLetsANightPassForIt) {
	constexpr TilePos PLACE{3, 4}, TILLED{3, 6};
	const int32_t index = field.GetFurrowIndex(PLACE);
	field.ChangeFurrowState(TILLED, FurrowState::Plowed);
	Record(PLACE).ChangeFurrowType(index, &field, FurrowType::Crop);
	game.Seconds(1);
	ASSERT_TRUE(At(PLACE).Obj());
	EXPECT_EQ(Record(PLACE).CropInfo.CropId, CROPPARAM::Ags_01);
	EXPECT_EQ(Record(TILLED).FurrowState, FurrowState::None);

	// The reference turns false when its object is destroyed, which tells a new model from the old
	// one.
	const Ref<SceneObject> seedling = At(PLACE).Obj();
	for (int night = 0; night < 4; night++) {
		// Watered before each night, since a crop left dry would wither instead of growing.
		Record(PLACE).TryWatering();
		FurrowInfo::DebugAdvanceOneDay(index, field.CropFieldId(), &field);
	}
	game.Seconds(1);
	EXPECT_EQ(Record(PLACE).CropInfo.Days, 4);
	EXPECT_FALSE(seedling) << "it has grown";

	Record(PLACE).ChangeFurrowType(index, &field, FurrowType::Obstacle);
	game.Seconds(1);
	EXPECT_TRUE(Record(PLACE).IsWeed());
	Record(PLACE).ChangeFurrowType(index, &field, FurrowType::None);
	game.Seconds(1);
	EXPECT_FALSE(At(PLACE).Obj());
}

TEST_F(FieldRules, HappyAnimalsFavourTheCropsOfTheirSkill) {
	const farm::Animal cow = Farmer::Game().AnimalHosueInfo().AddAnimal(CHARACTERPARAM::Cow_01);
	const Patched skill(cow->Param().skill, ANIMALSKILL::CROP_SU);
	const Patched percent(cow->Param().skill_param0, 30);
	const Patched favoured(TableAccessor::CropParam()->Item(CROPPARAM::Tmt_01).animal_skill[0], ANIMALSKILL::CROP_SU);
	const auto bonus = [&](CROPPARAM::Defs crop) {
		// The bonus is read from the field's stored effect, so that must be renewed after each
		// change of love.
		field.Info().UpdateAnimalEffect();
		return CropInfoUpdater::GetAnimalSkillBonus(crop, field.Info().AnimalEffect);
	};
	cow->SetLove(99);
	EXPECT_EQ(bonus(CROPPARAM::Tmt_01), 0);
	// The skill counts from a love of 100 on, and its 30 percent become 0.3.
	cow->SetLove(100);
	EXPECT_FLOAT_EQ(bonus(CROPPARAM::Tmt_01), 0.3f);
	EXPECT_EQ(bonus(CROPPARAM::Tnp_01), 0);
}

TEST_F(FieldRules, TheSoilIsDressedForTheSeasonInItsFirstNight) {
	const PropertyId litter("_litter");
	SeasonController& season = EnvironmentManager::Instance()->Season();
	for (const char* ground : {"CropField00_01/Field/Soil", "FurlongField"}) {
		const SceneObject& soil = PlayedGame::Find(ground);
		// The material is fetched once and read after both nights, so the dressing must change
		// this shared one and not put another in its place.
		const Ref<Material> material = soil.Get<MeshRenderer>()->SharedMaterial();
		const Ref<PartMapFieldEntityBase> entity = soil.GetAbove<PartMapFieldEntityBase>();
		season.ChangeSeason(SeasonController::Spring);
		// The change of season alone isn't what is checked: the ground is dressed by the night
		// that follows it.
		Await(entity->OnDayFinished());
		const Ref<Texture> petals = material->GetTexture(litter);
		ASSERT_TRUE(petals) << ground;
		season.ChangeSeason(SeasonController::Autumn);
		Await(entity->OnDayFinished());
		EXPECT_NE(material->GetTexture(litter), petals) << ground;
	}
}
