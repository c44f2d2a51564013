/*
 * Puts saved games to two trials. One kills a copy of the process at random moments while it
 * writes slot 1, then reads the slot back and demands the old game or the new one, whole, with the
 * neighbouring files unchanged. The other changes bytes in a saved image, offers it to the game's
 * reader and plays a day with what the reader accepts. Work that may die runs in copies; what they
 * have to tell comes back through shared memory, files and the result of Wait.
 */
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/OptionInfo.h"
#include "game/debug/play/ScreenReader.h"
#include "game/environment/EnvironmentManager.h"
#include "game/field/PartMapManager.h"
#include "game/items/ItemInfo.h"
#include "game/items/box/HonestyBoxInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/scene/SceneChanger.h"
#include "masterdata/FastTravelKeys.h"
#include "masterdata/TipsDialogParam.h"
#include "tests/FreshSaves.h"
#include "tests/story/StoryPlayer.h"
#include "tests/trials/Explorer.h"
#include "tests/trials/Trial.h"

#include <chrono>
#include <cstring>
#include <random>
#include <thread>

#include <gtest/gtest.h>
#include <sys/mman.h>

namespace {

GameInfo& Game() { return *GameInfo::Instance(); }
std::string PathOf(int slot) { return SaveDataImplAndroid().LocalPath(SaveType::PlayData, slot); }

Bytes ImageNow() {
	BinaryWriter writer;
	Game().WriteData(writer);
	return writer.Take();
}

// A value that copies of the process share with it.
template <class T>
T& Shared() {
	// Every call maps new pages and nothing unmaps them, so the caller keeps the reference. It
	// must exist before the copy is made, or the two would not see the same value.
	return *new (mmap(nullptr, sizeof(T), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0)) T();
}

// Kills

void MarkGame(int number) {
	// The number goes into two objects, so that a save mixed from two games shows as a name and a
	// purse that disagree. The money is set by adding the difference: with 500 in the purse, game
	// 7 adds -493.
	Game().PlayerInfo().PlayerName = std::to_string(number);
	Game().ItemInfo().AddMoney(number - Game().ItemInfo().Money());
}

// False when the save was over before the kill came.
bool KillDuringSave(PlayedGame& game, std::chrono::microseconds delay) {
	enum Stage { Starting, Saving, Done };
	static auto& stage = Shared<std::atomic<Stage>>();
	stage = Starting;
	const trial::Copy saving(10, [&] {
		// This frame runs before the stage is told, so that the delay counts from the save and not
		// from the copy's start.
		game.Frames(1);
		stage = Saving;
		trial::Save(game, 1);
		stage = Done;
	});
	while (stage == Starting) std::this_thread::sleep_for(std::chrono::microseconds(50));
	std::this_thread::sleep_for(delay);
	saving.Kill();
	// The stage is final once the copy is gone; read earlier, it could still turn to Done.
	saving.Wait();
	return stage != Done;
}

// The number of the game in the slot, as the next start would find it.
int ReadBack(PlayedGame& game, int slot) {
	const auto saves = SaveDataManager::Instance();
	// The memory of this process knows nothing of what the copy saved, so the list of games is
	// read from its file again.
	SystemDataInfo::Instance()->Initialize();
	saves->LoadSystemFile();
	game.WaitUntil("the list of games is read", [=] { return !saves->IsSavingOrLoading(); });
	game.Expect("the list of games can be read", !saves->HasFailed());
	// Saved games are numbered from 1, so a load that changes nothing shows up as game 0.
	MarkGame(0);
	trial::Load(game, slot);
	const int number = Game().ItemInfo().Money();
	game.Expect("the game is of one piece", Game().PlayerInfo().PlayerName == std::to_string(number));
	game.Expect("the list tells of this game",
				SystemDataInfo::Instance()->GetSaveSlotData(slot)._pName == std::to_string(number));
	return number;
}

TEST(DISABLED_Trial, KillsDuringASave) {
	const FreshSaves saves;
	PlayedGame game(FieldStart::Parse("late"));
	// The number of the game that slot 1 holds. The numbers of new games only rise, so old and new
	// can be told apart.
	int saved = 1;
	MarkGame(saved);
	for (int slot = 0; slot < SystemDataInfo::S_SAVE_SLOT; slot++) trial::Save(game, slot);
	const auto neighbours = std::pair(Files::ReadAt(PathOf(0)), Files::ReadAt(PathOf(2)));

	std::mt19937 chance(unsigned(trial::Setting("DELLBY_FIRST", 1)));
	double span = 20'000; // microseconds; it follows what a save takes on this machine
	int kills = 0, withNewGame = 0;
	for (int number = 2; kills < trial::Setting("DELLBY_COUNT", 1000); number++) {
		MarkGame(number);
		const bool isKilled = KillDuringSave(game, std::chrono::microseconds(chance() % int(span)));
		// A kill in time widens the span by 2 %, a late one narrows it by 8 %, which settles where
		// about four in five come in time. From 20,000 it goes to 20,400 or 18,400. The floor of
		// 100 keeps the divisor above from reaching zero.
		span = std::max(span * (isKilled ? 1.02 : 0.92), 100.0);
		const int found = ReadBack(game, 1);
		// A save that ran to its end must have left the new game; a killed one may have left
		// either.
		ASSERT_TRUE(found == number || (isKilled && found == saved)) << "save " << number << " left game " << found;
		ASSERT_TRUE(neighbours == std::pair(Files::ReadAt(PathOf(0)), Files::ReadAt(PathOf(2))));
		kills += isKilled;
		withNewGame += isKilled && found == number;
		saved = found;
	}
	fmt::print("{} kills: {} left the old game and {} the new one\n", kills, kills - withNewGame, withNewGame);
}

// Damage

constexpr const char* NOT_LOADED = "Nobody";

// Where the parts of the live game's image begin, and its end.
std::vector<std::size_t> Borders() {
	constexpr std::size_t TRAILING_BYTES = 12;
	const std::size_t size = ImageNow().size();
	// Built from the end backwards, since the parts can be measured and whatever lies before them
	// is the remainder. An image of 1000 bytes with parts of 300 and 500 gives 1000, 988, 488, 188
	// and 0, which makes four pieces.
	std::vector<std::size_t> borders = {size, size - TRAILING_BYTES};
	std::vector<ISaveDataInfo*> parts = Game().GetCommonSaveDataInfoes(GameInfo::S_VERSION);
	for (std::ranges::reverse(parts); const ISaveDataInfo* part : parts) {
		BinaryWriter writer;
		part->WriteData(writer);
		borders.push_back(borders.back() - writer.Data().size());
	}
	borders.push_back(0);
	std::ranges::reverse(borders);
	return borders;
}

// Every part is hit as often as any other, however small it is. Returns what was done.
std::string Damage(Bytes& image, const std::vector<std::size_t>& borders, unsigned number) {
	constexpr int32_t ODD_NUMBERS[] = {-1, 0, 1, 2, 7, 99, 1000, 65536, INT_MAX, INT_MIN, 0x7F7FFFFF, -0x800001};
	// The number is the seed, so with the same image a damage can be repeated by its number.
	std::mt19937 chance(number);
	const std::size_t part = chance() % (borders.size() - 1);
	const std::size_t at = borders[part] + chance() % (borders[part + 1] - borders[part]);
	const std::string where = Format("damage {}, in part {} at {}: ", number, part, at - borders[part]);
	const unsigned kind = chance() % 20;
	if (kind < 8) {
		image[at] ^= uint8_t(1 << chance() % 8);
	} else if (kind < 12) {
		// Adding 1 to 255 wraps round but never gives the same byte: 250 plus 10 makes 4.
		image[at] += uint8_t(1 + chance() % 255);
	} else if (kind < 18) {
		const int32_t value = ODD_NUMBERS[chance() % std::size(ODD_NUMBERS)];
		std::memcpy(&image[at], &value, sizeof value);
		return where + Format("the number {}", value);
	} else if (kind < 19) {
		std::generate_n(&image[at], 2 + chance() % 62, [&] { return uint8_t(chance()); });
		return where + "noise";
	} else {
		const bool toTheEnd = chance() % 2;
		std::fill_n(&image[at], toTheEnd ? image.size() - at : 512, 0);
		return where + (toTheEnd ? "cut off" : "an empty sector");
	}
	return where + Format("the byte {}", image[at]);
}

bool IsAccepted(const Bytes& image) {
	// A refused image must leave the live game byte for byte as it was. An accepted one has
	// replaced it, which callers have to reckon with. An error logged while reading fails in
	// either case.
	const Bytes before = ImageNow();
	const LogRecorder refusal;
	BinaryReader reader(image);
	const bool isAccepted = Game().ReadData(reader);
	if (refusal.ErrorCount() > 0) Fail("{}", refusal.Text());
	if (!isAccepted && ImageNow() != before) Fail("a refused image has changed the game");
	return isAccepted;
}

// Long frames make it quick.
void Pass(Playtester& game, float seconds) { game.Frames(int(seconds * 10), 0.1f); }

void GetFree(Playtester& game) {
	using Option = InputSystemManager::InputOptionType;
	const bool isReversed = Option(Game().OptionInfo().Data()._inputType) == Option::SubmitReversedPad;
	const PadButton submit = isReversed ? PadButton::B : PadButton::A;
	const PadButton cancel = isReversed ? PadButton::A : PadButton::B;
	for (int tries = 0; tries < 400 && !trial::IsPlayerFree(); tries++) {
		if (PlayedGame::Shows("InputFieldDialog")) game.Tap("OK");
		// Every third press submits, for what cancelling doesn't close, and a tips dialog is
		// always submitted. At half a second a try, 400 tries give 200 seconds.
		game.Press(tries % 3 == 2 || PlayedGame::Shows("TipsDialog") ? submit : cancel);
		Pass(game, 0.5f);
	}
	game.Expect("the controls are back", trial::IsPlayerFree());
}

void TapEach(Playtester& game, std::initializer_list<const char*> buttons) {
	for (const char* button : buttons) {
		if (ScreenReader::FindNamed(button)) game.Tap(button);
		Pass(game, 1.2f);
	}
}

void Visit(Playtester& game, FASTTRAVEL::Defs place) {
	PartMapManager::Instance()->RequestFastTravel(place);
	GetFree(game);
	Pass(game, 1);
	// Once more, for what begins only after the arrival.
	GetFree(game);
}

void Sleep(Playtester& game) {
	const DateInfo today = Game().Date();
	EnvironmentManager::Instance()->FinishToday();
	Pass(game, 2);
	GetFree(game);
	game.Expect("it is tomorrow", Game().Date() != today);
}

// Gives the late game what only living in it brings: muck, eggs, letters, requests, goods on the ground and on the
// stall.
void LiveInIt(Playtester& game) {
	for (const TIPSDIALOGPARAM& tip : *TableAccessor::TipsDialogParam()) { // They would cover the menus.
		if (tip.showFlag) Game().SetEventFlag(tip.showFlag, true);
	}
	for (int night = 0; night < 2; night++) {
		Visit(game, FASTTRAVEL::Ft_my_room_06);
		Sleep(game);
	}
	Visit(game, FASTTRAVEL::Ft_my_house_03);
	item::ItemInfo::AddItemToBagImpl(ITEMPARAM::Mtl_02_00, 2000);
	Game().HonestyBoxInfo().AddHonestyBoxData(ITEMPARAM::CropLv1_Tnp_01, 70);
	Game().HonestyBoxInfo().DecideProductsItems();
	Pass(game, 2);
}

// Whatever keeps something in the saved game is opened and played with. A machine first hands out what is ready.
void MakeTheRound(PlayedGame& game, unsigned seed) {
	const std::pair<FASTTRAVEL::Defs, std::vector<const char*>> ROUND[] = {
		{FASTTRAVEL::Ft_my_house_03, {"Mailbox", "Honestybox", "Deliverybox", "Well"}},
		{FASTTRAVEL::Ft_my_room_03,
		 {"Kitchen", "Kitchen", "FertilizerMachine", "FertilizerMachine", "Refrigerator", "Child", "Spouse"}},
		{FASTTRAVEL::Ft_my_room_06, {"FeedMachine", "AnimalBook", "Cow_01"}},
		{FASTTRAVEL::Ft_room_06, {"Dorrit"}},
	};
	Explorer explorer(game, seed);
	for (const auto& [place, things] : ROUND) {
		Visit(game, place);
		game.SetDevice(Playtester::Device::Touch);
		for (const char* thing : things) explorer.Try(thing);
	}
	if (trial::Setting("DELLBY_SEEN", 0)) {
		for (const std::string& name : explorer.Seen()) fmt::print("  met {}\n", name);
	}
}

void PlayADay(PlayedGame& game, unsigned seed) {
	scene::SceneChanger::Instance()->GoTitle();
	for (int tries = 0; tries < 30 && !ScreenReader::FindButton("Continue"); tries++) Pass(game, 1);
	Pass(game, 3);
	TapEach(game, {"Continue", "Slot1", "Yes"});
	GetFree(game);
	// The caller put this name into the live game beforehand, so finding it still there means that
	// nothing was loaded.
	game.Expect("the saved game has been loaded", Game().PlayerInfo().PlayerName != NOT_LOADED);

	TapEach(game, {"MenuButton", "MapTab", "QuestTab", "CalenderTab", "NpcNoteTab", "EncyclopediaTab", "AssetsTab",
				   "TipsTab", "OptionTab", "HappinessTab"});
	GetFree(game);
	game.Press(PadButton::X); // the bag
	Pass(game, 1);
	GetFree(game);
	if (trial::Setting("DELLBY_ROUND", 0)) MakeTheRound(game, seed);
	Visit(game, FASTTRAVEL::Ft_my_room_06);

	Sleep(game);
	Visit(game, FASTTRAVEL::Ft_my_house_03);
	// Slot 1, so that slot 0 keeps the image that was played.
	trial::Save(game, 1);
}

// With DELLBY_HEAP, that many damages are tried one after another, and a day is played with all that were accepted.
TEST(DISABLED_Trial, DamagedImages) {
	const FreshSaves saves;
	PlayedGame game(FieldStart::Parse("late"));
	LiveInIt(game);
	trial::Save(game, 0);
	const Bytes whole = *Files::ReadAt(PathOf(0));
	// Taken right after the save, while the live game still has the lengths of the written image.
	const std::vector<std::size_t> borders = Borders();

	// The copies count and the parent prints the sums. One copy ends before the next begins, so
	// plain integers will do.
	struct Counts {
		int accepted = 0, played = 0;
	}& counts = Shared<Counts>();
	const int first = trial::Setting("DELLBY_FIRST", 0), count = trial::Setting("DELLBY_COUNT", 10'000);
	const int heap = trial::Setting("DELLBY_HEAP", 1);
	const auto tryDamages = [&](int from) {
		Bytes image = whole;
		std::string story;
		for (int number = from; number < from + heap; number++) {
			// Damages pile up: each is tried on the image as accepted so far, and a refused one is
			// dropped. With a heap of 50, the default 10,000 damages take 200 copies of the
			// process.
			Bytes damaged = image;
			const std::string damage = Damage(damaged, borders, unsigned(number));
			if (!IsAccepted(damaged)) continue;
			counts.accepted++;
			// A damage may write what was there already, such as 0 over 0. That gets no line, and
			// without a line no day is played.
			if (std::exchange(image, damaged) != damaged) story += damage + "\n";
		}
		if (story.empty()) return;
		counts.played++;
		Files::WriteAt(PathOf(0), image);
		game.Expect("the whole image is accepted", IsAccepted(whole)); // The damage comes in by the title alone.
		Game().PlayerInfo().PlayerName = NOT_LOADED;
		const int errorsBefore = Log::ErrorCount();
		try {
			PlayADay(game, unsigned(from));
		} catch (const std::exception& error) {
			Log::Error("{}", error.what());
		}
		if (Log::ErrorCount() != errorsBefore) fmt::print("{}", story);
	};
	// A crash takes one copy with it; the next starts again from the game that the parent has
	// prepared.
	for (int from = first; from < first + count; from += heap)
		EXPECT_EQ(trial::Copy(30, [&] { tryDamages(from); }).Wait(), "") << "from damage " << from;
	fmt::print("{} damaged images: {} accepted, {} days played\n", count, counts.accepted, counts.played);
}

}
