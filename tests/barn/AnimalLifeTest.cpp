/*
 * Takes the houses through nights by calling OnDayFinished directly, without having the player do
 * the work, and reads the outcome from the animals, the barn and the lists of names the houses
 * gather. Animals come in through Keep. GoodDay gives full care before the night, while a bare
 * OnDayFinished is a night after neglect. Saved and Load turn the houses into bytes and back, and
 * after a Load the tests look an animal up again by name with Called. The last two tests spoil a
 * save or an animal's ID and expect the reading to throw.
 */
#include "engine/base/Binary.h"
#include "tests/PlayedGame.h"
#include "tests/barn/Keeper.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace keeper;
using chara::AnimalAction;
using Kind = CHARACTERPARAM;

namespace {

// The player stands in the village, and has a barn for five large and five small animals.
class AnimalLife : public testing::Test {
protected:
	// The game member is built before this body runs, so there is a bag to empty. Later counts are
	// of the whole bag.
	AnimalLife() { EmptyBag(); }

	// A day on which every animal is fed and stroked, and the barn mucked out.
	static void GoodDay() {
		for (const farm::Animal& animal : Houses().AllAnimals()) animal->DoAction(AnimalAction::Stroke);
		for (int i = 0; i < Barn().AnimalDatas.Count(); i++) Trough(i).SetFoodCount(1);
		// A negative number takes piles away: with 3 lying there, -3 leaves none.
		Barn().CreateDirt(-Barn().DirtNum());
		// The night comes last, after the care it is to find.
		Houses().OnDayFinished();
	}
	static Bytes Saved() {
		BinaryWriter writer;
		Houses().WriteData(writer);
		return writer.Data();
	}
	static void Load(const Bytes& saved) {
		// Emptied first, so that whatever the houses hold afterwards came from the bytes.
		Houses().Initialize();
		BinaryReader reader(saved);
		ASSERT_TRUE(Houses().ReadData(reader));
	}
	// The first of that name, so with four called Cow it is the one listed first. Null when nobody
	// has it; callers use the result at once, so the name must be one in the houses.
	static farm::Animal Called(std::string_view name) {
		for (const farm::Animal& animal : Houses().AllAnimals()) {
			if (animal->Name() == name) return animal;
		}
		return nullptr;
	}

	PlayedGame game{FieldStart::Parse("Ft_house_06,flag=324,flag=325")};
};

}

TEST_F(AnimalLife, AHenACowAndASheepGiveAndBreedThroughASeasonOfSavedDays) {
	Keep(Kind::Ckn_01, "Hen");
	Keep(Kind::Cow_01, "Cow");
	Keep(Kind::Sep_01, "Sheep");
	Give(ITEMPARAM::Milker_01);
	Give(ITEMPARAM::Scissors_01);
	int eggs = 0;
	std::vector<std::string> mothers;
	for (int day = 1; day <= 30; day++) {
		if (Called("Cow")->CanHarvest()) Called("Cow")->DoAction(AnimalAction::Milk);
		if (Called("Sheep")->CanHarvest()) {
			Called("Sheep")->DoAction(AnimalAction::Shear);
			Called("Sheep")->ChangeModel().Forget();
		}
		// The exchange empties the nest as it reads it, so an egg is counted once. The reference
		// is needed for that.
		for (int32_t& nest : Barn().SmallBedArgs) eggs += Barn().IsEgg(std::exchange(nest, 0));
		// The egg goes in before the fifth night and the potion before the tenth, which leaves 26
		// and 21 nights to be born and grow up in.
		if (day == 5) Houses().SetEggInfo(0, ITEMPARAM::Eg_01_01);
		if (day == 10) ASSERT_TRUE(Called("Cow")->GetItem(ITEMPARAM::MiraclePotion));
		GoodDay();
		const Bytes saved = Saved();
		Load(saved);
		// Writing again what was just read must give the same bytes; a field lost or altered on
		// the way would show here with its day.
		ASSERT_EQ(Saved(), saved) << "day " << day;
		// Taken out daily, so that a birth isn't counted again the next day. The chick comes from
		// an egg and adds no mother.
		for (const std::string& name : std::exchange(Houses().ParentName, {})) mothers.push_back(name);
		Houses().BirthInfo.clear();
	}
	EXPECT_EQ(mothers, std::vector<std::string>{"Cow"});
	std::vector<Kind::Defs> kinds;
	for (const farm::Animal& animal : Houses().AllAnimals()) kinds.push_back(animal->CharaId());
	EXPECT_EQ(std::ranges::count(kinds, Kind::Cow_01), 2) << "The calf has grown up.";
	EXPECT_EQ(std::ranges::count(kinds, Kind::Ckn_01), 2) << "So has the chick.";
	EXPECT_GE(eggs, 24);
	EXPECT_GE(Count(ITEMPARAM::Mk_01_01), 10);
	EXPECT_GE(Count(ITEMPARAM::WL_01_01), 4);
	EXPECT_GE(Called("Hen")->Love(), 55);
}

TEST_F(AnimalLife, ANeglectedAnimalSickensAndDiesUnlessItGetsMedicine) {
	const farm::Animal cured = Keep(Kind::Cow_01, "Cured"), left = Keep(Kind::Sep_01, "Left");
	// Stops at the first night of sickness, so the medicine is given before neglect goes further.
	for (int day = 0; day < 6 && !cured->IsSick(); day++) Houses().OnDayFinished();
	ASSERT_TRUE(cured->IsSick());
	EXPECT_EQ(Houses().SickName, (std::vector<std::string>{"Cured", "Left"}));

	// Hunger takes it below health again in the night, and the medicine brings it just back.
	ASSERT_TRUE(cured->GetItem(ITEMPARAM::AnimalMedicine));
	Houses().OnDayFinished();
	EXPECT_FALSE(cured->IsSick());
	EXPECT_EQ(cured->Health(), chara::AnimalData::HEALTHY);

	// Once this one is gone, the list of the dead and the empty houses tell of the other alone.
	cured->Free();
	for (int day = 0; day < 8; day++) Houses().OnDayFinished();
	EXPECT_EQ(Houses().DeadName, std::vector<std::string>{"Left"});
	EXPECT_FALSE(Houses().HasAnimal());
}

TEST_F(AnimalLife, ALoadGrowsNoWool) {
	const farm::Animal sheep = Keep(Kind::Sep_01, "Sheep");
	Give(ITEMPARAM::Scissors_01);
	sheep->DoAction(AnimalAction::Shear);
	for (int day = 0; day < 6 && !sheep->IsSick(); day++) Houses().OnDayFinished();
	ASSERT_TRUE(sheep->IsSick());
	// Makes sure that it has no wool before the save, or the check after the load would prove
	// nothing.
	ASSERT_FALSE(sheep->CanHarvest());
	const Bytes saved = Saved();
	Load(saved);
	EXPECT_FALSE(Called("Sheep")->CanHarvest());
}

TEST_F(AnimalLife, AYoungOneOnItsWayTakesItsPlaceAlready) {
	using Size = farm::AnimalCategory;
	for (int i = 0; i < 4; i++) {
		Keep(Kind::Cow_01, "Cow");
		Keep(Kind::Ckn_01, "Hen");
	}
	ASSERT_TRUE(Houses().HasEmptySlot(farm::HouseType::AnimalHouse, Size::AnimalL));
	ASSERT_TRUE(Called("Cow")->GetItem(ITEMPARAM::MiraclePotion));
	// Four of each size are there and one of each is on its way, which makes 5 from the first day,
	// before either is born. The count must stay 5 when they arrive, and the barn then holds 10.
	Houses().SetEggInfo(0, ITEMPARAM::Eg_01_02);
	for (int day = 0; day < 8; day++) {
		for (const Size size : {Size::AnimalL, Size::AnimalS})
			EXPECT_EQ(Houses().GetSlotCount(farm::HouseType::AnimalHouse, size), 5);
		GoodDay();
	}
	EXPECT_EQ(Barn().AnimalDatas.Count(), 10);
}

TEST_F(AnimalLife, ASaveWithSomebodyWhoIsNoAnimalIsRefused) {
	Keep(Kind::Cow_01, "Cow");
	Bytes saved = Saved();
	BinaryWriter kind;
	kind.WriteInt32(Kind::Cow_01);
	const auto place = std::ranges::search(saved, kind.Data());
	ASSERT_FALSE(place.empty());
	// Overwrites the kind in place. The length and the other fields stay as they were, so the
	// refusal is due to the kind.
	std::ranges::fill(place, 0);
	BinaryReader reader(saved);
	EXPECT_ANY_THROW(Houses().ReadData(reader));
}

TEST_F(AnimalLife, ASaveWithTheSameAnimalInTwoHousesIsRefused) {
	Keep(Kind::Cow_01, "Cow");
	Keep(Kind::Dog_01, "Dog");
	// Writing the doubled ID raises no objection; it is the reading that has to notice it.
	Called("Dog")->SetID(Called("Cow")->ID());
	const Bytes saved = Saved();
	BinaryReader reader(saved);
	EXPECT_ANY_THROW(Houses().ReadData(reader));
}
