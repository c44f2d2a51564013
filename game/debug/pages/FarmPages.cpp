/*
 * Fills in the debug windows that change the farm and its stock: items, tools, crop fields,
 * animals and furniture. CreateWindow adds entries that show the present values, and their
 * callbacks mostly write to the records reached through Game(), after which the loaded scene is
 * told to follow. The planting functions share one path: a field is picked, PlantField rewrites
 * its tiles, and ShowField reloads it if it stands in a loaded scene. Entries that give or remove
 * one chosen item pass through IsGoods before they touch the bag or the storage.
 */
#include "game/debug/pages/FarmPages.h"

#include "engine/base/Text.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/barn/AnimalHouseManagerImpl.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/DebugRoot.h"
#include "game/debug/pages/DebugPageUtil.h"
#include "game/farm/CropFieldController.h"
#include "game/farm/CropFieldInfo.h"
#include "game/farm/FarmInfo.h"
#include "game/farm/FurrowInfo.h"
#include "game/gimmick/drop/DropIconItemManager.h"
#include "game/items/ItemInfo.h"
#include "game/player/PlayerInfo.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/hud/LogContainer.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/title/home/FurnitureInfo.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/CropFieldParam.h"
#include "masterdata/CropParam.h"
#include "masterdata/DebugCropFieldChangeKeys.h"
#include "masterdata/EventFlag.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParamKeys.h"
#include "masterdata/ToolParam.h"

#include <span>

using item::ItemInfo;

namespace {

constexpr int32_t MANY = 99;
// Rows in one list of the item page. A table of 250 rows would give lists of 100, 100 and 50.
constexpr uint32_t BLOCK_ROWS = 100;
constexpr CROPPARAM::Defs TEST_CROP = CROPPARAM::Cly_01;

GameInfo& Game() { return *GameInfo::Instance(); }
ItemInfo& Items() { return Game().ItemInfo(); }

// Some rows, such as money, belong to no group of the bag.
bool IsGoods(int32_t id) {
	// The id may be typed by hand, so the table is asked for the row before its category is looked
	// up.
	return id > 0 && TableAccessor::ItemParam()->HasUIDRecord(id) && ItemInfo::GetCategoryGroupByItemID(id) > 0;
}

// One slider of the tool page: its label, the category by which the held tool is found, and the
// range of items that it can swap in.
struct ToolInfo {
	std::string_view _text;
	ITEMCATEGORY::Defs _category;
	ITEMPARAM::Defs _baseItemId; // Of level 1; the higher levels follow it.
	// The slider's upper end. The ids from the base item up to this level must all belong to the
	// same tool, because the level is simply added to the base id.
	int32_t _maxLv;
};

// The callbacks of the tool page keep references to these elements, so the array has to live as
// long as the program, not just as long as CreateWindow.
constexpr ToolInfo TOOLS[] = {
	{"HoeLevel", ITEMCATEGORY::Hoe, ITEMPARAM::Hoe_01, 5},
	{"JorroLevel", ITEMCATEGORY::Jorro, ITEMPARAM::Jorro_01, 5},
	{"AxeLevel", ITEMCATEGORY::Axe, ITEMPARAM::Axe_01, 5},
	{"HammerLevel", ITEMCATEGORY::Hammer, ITEMPARAM::Hammer_01, 5},
	{"SickleLevel", ITEMCATEGORY::Sickle, ITEMPARAM::Sickle_01, 5},
	{"FishingRodLevel", ITEMCATEGORY::FishingRod, ITEMPARAM::FishingRod_01, 5},
	{"Brush", ITEMCATEGORY::Brush, ITEMPARAM::Brush_01, 2},
	{"Milker", ITEMCATEGORY::Milker, ITEMPARAM::Milker_01, 2},
	{"Scissors", ITEMCATEGORY::Scissors, ITEMPARAM::Scissors_01, 2},
	{"Forks", ITEMCATEGORY::Fork, ITEMPARAM::Fork_01, 2},
};

const TOOLPARAM& HeldTool(ITEMCATEGORY::Defs category) {
	return TableAccessor::ToolParam()->Item(Items().GetToolParamId(category));
}

// Level 0 takes the tool away.
void ChangeToolLv(int32_t lv, const ToolInfo& tool) {
	// The held tool goes first, so the new level replaces it instead of lying beside it. An id of
	// 0 means that there is nothing to remove. Level 3 of the hoe is then Hoe_01 + 3 - 1, two ids
	// after the base.
	if (const ITEMPARAM::Defs held = Items().GetToolItemId(tool._category)) Items().RemoveItem(held, 1);
	int32_t overflow = 0;
	if (lv != 0) Items().AddHaveItem(tool._baseItemId + lv - 1, 1, overflow);
}

// A field that isn't in the loaded scenes shows its records when it comes.
void ShowField(CROPFIELDPARAM::Defs id) {
	for (const auto& field : World::FindAll<farm::CropFieldController>()) {
		// The reload is started and not waited for, so the records must be complete before this is
		// called.
		if (field->CropFieldId() == id && field->IsLoaded()) field->Reload().Forget();
	}
}

// Writes a prepared layout from the table into one field. A field without a record is left alone,
// and the scene is refreshed only after the record has been written.
void OverwriteCropField(int preset) {
	const DEBUGCROPFIELDCHANGE& row = TableAccessor::DebugCropFieldChange()->Item(preset);
	const auto* field = Game().FarmInfo().CropFieldInfoes().Find(row.crop_field);
	if (!field) return;
	FarmInfo::WriteInitialzeSetting(**field, row.start, row.end);
	ShowField(row.crop_field);
}

// Nothing is planted on a field's outline.
template <class Plant>
void PlantField(CropFieldInfo& field, Plant plant) {
	for (int32_t index = 0; index < field.TileCount(); index++) {
		FurrowInfo& tile = field.Tile(index);
		if (!field.IsInsideOutline(field.PosOf(index))) continue;
		// Clearing comes first, so that nothing of the former crop stays in the record. The state
		// set next is only a default: plant runs last and may replace it, as ChangeCropField does.
		tile.Clear();
		tile.FurrowState = FurrowState::Planted;
		// Both corners are the tile itself, so each tile is a plot of its own and no longer part
		// of a larger one.
		tile.LeftDown = tile.RightUp = index;
		plant(tile);
	}
	ShowField(field.Id);
}

// The crops follow each other as in their table, whose first row is empty.
void PlantAllCrops() {
	const auto crops = TableAccessor::CropParam();
	uint32_t row = 0;
	for (const auto& [id, field] : Game().FarmInfo().CropFieldInfoes()) {
		PlantField(*field, [&](FurrowInfo& tile) {
			// Steps through rows 1 to size - 1 and round again: with 5 rows it gives 1, 2, 3, 4,
			// 1. The counter lives outside the loop over the fields, so the next field goes on
			// where the last one stopped. The table needs at least two rows, or this divides by
			// zero.
			row = row % (crops->GetSize() - 1) + 1;
			const CROPPARAM& crop = crops->GetDataFromIndex(row);
			tile.SetCrop(crop.uid);
			tile.CropInfo.Days = 1;
			// The phase is capped, since a crop's first growth figure may be larger than the last
			// phase there is.
			tile.CropInfo.CurrentGrowPhase = Min(crop.grow_day[0], CropInfo::LAST_GROW_PHASE);
		});
	}
}

// The record is dereferenced unchecked, so this field must exist in every game state in which the
// page is used.
CropFieldInfo& FirstField() { return *Game().FarmInfo().GetCropFieldInfo(CROPFIELDPARAM::CropField00_01); }

// The field that the player stands on, or else the farm's first.
CropFieldInfo& PlayersField() {
	// Only loaded fields are asked about the player. The reference that is returned belongs to the
	// game's records, so changes made through it last.
	for (const auto& field : World::FindAll<farm::CropFieldController>()) {
		if (field->IsLoaded() && field->IsPlayerInArea()) return field->Info();
	}
	return FirstField();
}

// Crops begin as if they had just been sown, and so outlive the night.
void ChangeCropField(int index) {
	// The index counts the states in the order of the enum, and the comparison below relies on
	// that order too: states before Planted leave the tile bare, while Planted and those after it
	// get a crop.
	const auto state = FurrowState(index);
	CropFieldInfo& field = PlayersField();
	const CROPPARAM& crop = TableAccessor::CropParam()->Item(CROPPARAM::Ags_01);
	PlantField(field, [&](FurrowInfo& tile) {
		if (state >= FurrowState::Planted) {
			tile.SetCrop(crop.uid);
			// The starting quality depends on the field's soil, so the same crop may begin with
			// different points on different fields.
			tile.CropInfo.QualityPoint = crop.first_qp[field.GetSoilLevelIndex()];
		}
		// Replaces the Planted state that PlantField has just set.
		tile.FurrowState = state;
	});
}

// One crop in every state of its quality and of its change of form, to compare their looks.
void PlantShaderCheck() {
	// The pattern repeats every 16 tiles: 8 steps of quality without transform points, then the
	// same 8 with them. Tile 11 has 11 % 8 = 3, so 3/7 of the good quality, and 11 / 8 % 2 = 1, so
	// full transform points. Dividing by steps - 1 lets the eighth tile reach the good quality
	// exactly, and multiplying before dividing keeps whole numbers from being cut to 0.
	constexpr int32_t steps = 8;
	int32_t count = 0;
	PlantField(FirstField(), [&](FurrowInfo& tile) {
		tile.SetCrop(TEST_CROP);
		tile.CropInfo.CurrentGrowPhase = CropInfo::LAST_GROW_PHASE - 1;
		tile.CropInfo.QualityPoint = count % steps * CropInfo::QP_GOOD_POINT / (steps - 1);
		tile.CropInfo.TransformPoint[0] = count / steps % 2 * CropInfo::TP_GOOD_POINT;
		count++;
	});
}

void AddSheep() {
	constexpr CHARACTERPARAM::Defs sheep = CHARACTERPARAM::Lam_02;
	farm::AnimalHouseInfo& animals = Game().AnimalHosueInfo();
	// Room is checked beforehand, because the result of AddAnimal is used at once to set the name.
	if (!animals.HasEmptySlot(animals.GetHouseType(sheep), animals.GetCategory(sheep))) return;
	animals.AddAnimal(sheep)->SetName("Sheep");
	const auto house = AnimalHouseManager::InstanceImpl();
	// Without a house manager only the record changes. A load that is already running is not
	// disturbed by a second one.
	if (house && !house->LoadingAnimal()) house->ReloadAnimal();
}

}

// Items

void DebugMenuConstructorItem::CreateWindow() {
	// The slider yields a total but AddMoney takes a difference: with 500 held, 800 adds 300 and
	// 200 adds -300.
	AddWholeSlider("Money", Items().Money(), ItemInfo::MONEY_MAX + 1, 0,
				   [](int32_t money) { Items().AddMoney(money - Items().Money()); });
	AddButton("ItemRecordAll", [] {
		Items().ItemRecordAll(true);
		Game().AnimalHosueInfo().ChangeAllAnimalState(EncyclopediaUtil::NewState::New);
	});
	AddWholeInput("RemoveItem", 0, [](int32_t id) {
		if (IsGoods(id)) Items().RemoveItem(id, 1);
	});
	AddToggle("AddStorage", _toStorage);
	AddToggle("AddItem+99", _addsMany);
	// Heeds the +99 toggle but not the storage toggle, as it calls the function for the bag
	// directly.
	AddWholeInput("ItemId", 0, [this](int32_t id) {
		if (debug::IsInPlay() && IsGoods(id)) ItemInfo::AddItemToBagImpl(id, _addsMany ? MANY : 1, true, true, false);
	});
	const uint32_t rows = TableAccessor::ItemParam()->GetSize();
	for (uint32_t first = 0; first < rows; first += BLOCK_ROWS) AddItemBlock(first, Min(BLOCK_ROWS, rows - first));
	AddButton("HarvestCountAll", [] { Items().ItemHarvestCountAll(); });
	AddButton("HarvestCountTest", [] { Items().ItemHarvestCountTest(); });
}

// Grades of one product share their name, so each option tells its key as well.
void DebugMenuConstructorItem::AddItemBlock(uint32_t firstRow, uint32_t rows) {
	// The span relies on the table's rows lying side by side in memory. The caller passes at least
	// one row and none beyond the end, which front and back need.
	const std::span block(&TableAccessor::ItemParam()->GetDataFromIndex(firstRow), rows);
	const auto name = [](const ITEMPARAM& item) {
		return Format("{} ({})", Msg::MessageManager::Instance()->GetMessage(item.name), KeyName<ITEMPARAM>(item.uid));
	};
	AddChoice(Format("ItemId:{} ～ {}", int32_t(block.front().uid), int32_t(block.back().uid)),
			  debug::NamesOf(block, name), 0, [=, this](int index) { Give(firstRow + uint32_t(index)); });
}

void DebugMenuConstructorItem::Give(uint32_t row) const {
	const ITEMPARAM::Defs id = TableAccessor::ItemParam()->GetDataFromIndex(row).uid;
	if (!IsGoods(id) || !debug::IsInPlay()) return;
	// Has to be asked before the item is added, since adding it may end its being new.
	const bool isNew = ItemInfo::IsUnacquired(id);
	const int32_t count = _addsMany ? MANY : 1;
	int32_t overflow = 0;
	// The overflow is the part that found no room. If 60 of 99 fit, 39 are dropped on the ground
	// and 60 are logged; if none fit, nothing is logged. The storage neither drops nor logs.
	const bool fits = Items().AddHaveItem(id, count, overflow, _toStorage ? ItemInfo::Storage : ItemInfo::Itembag);
	if (_toStorage) return;
	if (!fits) DropIconItemManager::Instance()->DropItem(id, overflow, 1, 2.5f, true);
	if (overflow != count) UIIngame::Instance()->LogContainer().AddItemLog(id, count - overflow, isNew);
}

void DebugMenuConstructorTool::CreateWindow() {
	for (const ToolInfo& tool : TOOLS) {
		AddWholeSlider(tool._text, HeldTool(tool._category).level, tool._maxLv, 0,
					   [&tool](int32_t lv) { ChangeToolLv(lv, tool); });
	}
	// The upper end comes from the Jorro held while the window is being built.
	AddWholeSlider("Water Capacity", Game().PlayerInfo().WateringNum, HeldTool(ITEMCATEGORY::Jorro).maxwater, 0,
				   [](int32_t water) { Game().PlayerInfo().WateringNum = water; });
	AddButton("釣り持ちフラグ", [] { Game().SetEventFlag(EVENTFLAG::Flag_1302, true); });
}

// Fields

void DebugMenuConstructorCrop::CreateWindow() {
	AddToggle("ShowCropInfo", _context.Root->DispInfo._isDispCropInfo);
	AddChoice("Crop Overwrite", debug::KeyNames<DEBUGCROPFIELDCHANGE>(), 0, OverwriteCropField);
	std::string marks;
	// Draws the taps made so far: after one of three the label ends in ○――.
	for (int tap = 1; tap <= _exeTapCount; tap++) marks += _curTapCount < tap ? "―" : "○";
	AddButton(Format("すべてを作物で埋める(三回タップ)[{}]", marks), [this] { FillCrop(); });
}

void DebugMenuConstructorCrop::FillCrop() {
	// The count isn't set back, so one page object fills the fields once at most, and further taps
	// do nothing. Each counted tap rebuilds the window to redraw the marks.
	if (_curTapCount == _exeTapCount) return;
	if (++_curTapCount == _exeTapCount) PlantAllCrops();
	RefreshWindow();
}

void DebugMenuConstructorField::CreateWindow() {
	using farm::CropFieldController;
	AddButton("ShaderCheck", PlantShaderCheck);
	AddChoice("ChangeCropField", debug::EnumNames(FurrowState::Watered), 0, ChangeCropField);
	// The distance is static and so shared by all fields. It runs from 0.7 to 2 in steps of 0.1.
	AddSlider(
		"CropActionDis", CropFieldController::ActionDis, 2, 0.7f,
		[](float metres) { CropFieldController::ActionDis = metres; }, 0.1f);
	AddButton("AddSheep", AddSheep);
	AddButton("OpenAllNPCNote", [] { Game().NpcInfo().ChangeAllNpcState(npc::NpcInfo::NpcNoteNewState::New); });
}

// Barn and house

void DebugMenuConstructorAnimal::CreateWindow() {
	const auto animals = Game().AnimalHosueInfo().GetAnimalData(farm::HouseType(_animalHouseIdx));
	AddDropdown("Animal House Type", debug::EnumNames(farm::HouseType::MyHouse), _animalHouseIdx, [this](int index) {
		_animalHouseIdx = index;
		// The other house may have fewer animals, so the old index could lie beyond its list. The
		// rebuild then fetches the names of the chosen house.
		_animalIdx = 0;
		RefreshWindow();
	});
	AddDropdown("Animal Name", debug::NamesOf(animals, [](const farm::Animal& animal) { return animal->Name(); }),
				_animalIdx, [this](int index) { _animalIdx = index; });
}

void DebugMenuConstructorFurniture::CreateWindow() {
	// The labels must stand in the order of FurnitureInfo::Piece, because the loop uses one index
	// for both.
	constexpr std::string_view labels[FurnitureInfo::PIECE_COUNT] = {
		"Bed", "Shelving", "Refrigerator", "AnimalFoodPlate", "Sofa", "Table", "Wall", "Floor", "Carpet"};
	for (int i = 0; i < FurnitureInfo::PIECE_COUNT; i++) {
		const auto piece = FurnitureInfo::Piece(i);
		// Types count from 0, so a piece with 4 choices has a slider from 0 to 3.
		AddWholeSlider(labels[i], Game().FurnitureInfo().Type(piece), int32_t(FurnitureInfo::Choices(piece).size()) - 1,
					   0, [piece](int32_t type) { Game().FurnitureInfo().SetType(piece, type); });
	}
}
