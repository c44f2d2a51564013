/*
 * Fills the profile, harvest and contest categories of the records from the game's state. Open
 * shows the category's object and writes its texts once; of these, just the play time is refreshed
 * while the category stays open. A derived Open calls its base first, and a derived Close lets go
 * of its own parts before the base hides the object. Profile and harvests share the scrolling
 * layer in between, and counts are turned into text by Counted.
 */
#include "game/ui/menu/records/AssetsCategoryControllers.h"

#include "engine/base/Text.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/world/Publish.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/chara/family/ChildInfo.h"
#include "game/contests/TournamentInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/core/util/CalenderUtil.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/services/input/InputTouchTarget.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "masterdata/AssetsCropItemParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/ModelViewerParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/NpcNoteParam.h"

namespace ui {

namespace {

// Higher numbers are shown as these with a plus.
constexpr int MOST_YEARS = 999, MOST_WINS = 9999, MOST_HARVESTS = 999'999, NO_LIMIT = 0;

GameInfo& Game() { return *GameInfo::Instance(); }

// The limit belongs to the shared slot 0 and not to one message. It is therefore set before the
// number, and reset only after the text is made; left in place, it could limit the number of some
// later message. With a most of 999, a count of 1200 is shown as 999 and a plus, while 998 stays
// as it is.
std::string Counted(MsgId::Defs message, int count, int most) {
	Msg::MessageManager& messages = *Msg::MessageManager::Instance();
	messages.SetArgNumMax(most, 0);
	messages.SetArgNum(count, 0);
	std::string text = UIUtil::Message(message);
	messages.ResetArgNumMax(0);
	return text;
}

std::string AnimalsIn(farm::HouseType house) {
	return Counted(MsgId::UI_NUM_OF_ANIMALS, int(Game().AnimalHosueInfo().GetAnimalData(house).size()), NO_LIMIT);
}

}

void AssetsCategoryControllerBase::Open() { Host().SetActive(true); }
void AssetsCategoryControllerBase::Close() { Host().SetActive(false); }

// Scrolling

void AssetsScrollingController::Publish(Publisher& category) {
	category.Required("content", &AssetsScrollingController::_content);
	category.Required("scrollBar", &AssetsScrollingController::_scrollbar);
	category.Required("dragArea", &AssetsScrollingController::_dragArea);
}

void AssetsScrollingController::Open() {
	AssetsCategoryControllerBase::Open();
	// The base has already made the object active when the drag area's height is read. ResetScroll
	// comes after the setup, so a category does not reopen where it was last scrolled to.
	_scrollRect.Initialize(_content, _dragArea, _scrollbar, RectTransform::Of(_dragArea->Host()).Height());
	_scrollRect.SetControllType(KestleScrollRect::ControllType::RStick);
	_scrollRect.ResetScroll();
}

void AssetsScrollingController::Close() {
	// Touch is switched off before the object is hidden, so that a closed category takes no more
	// drags.
	_scrollRect.SetActiveTouch(false);
	AssetsCategoryControllerBase::Close();
}

// The profile

COMPONENT(AssetsProfileController)
void AssetsProfileController::Publish(Publisher& category) {
	AssetsScrollingController::Publish(category);
	category.Required("name", &AssetsProfileController::_playerName);
	category.Required("playTime", &AssetsProfileController::_playTime);
	category.Required("years", &AssetsProfileController::_years);
	category.Required("partner", &AssetsProfileController::_partner);
	category.Required("child", &AssetsProfileController::_child);
	category.Required("animals", &AssetsProfileController::_domestickAnimals);
	category.Required("pets", &AssetsProfileController::_pets);
	category.Required("shipped", &AssetsProfileController::_totalShipment);
	category.Required("mostMoney", &AssetsProfileController::_maxFund);
	category.Required("wins", &AssetsProfileController::_tournamentWin);
	category.Required("model", &AssetsProfileController::_playerModel);
}

void AssetsProfileController::Open() {
	AssetsScrollingController::Open();
	_playerName->SetText(Game().PlayerInfo().PlayerName);
	ShowPlayTime();
	_years->SetText(Counted(MsgId::ASSETS_YEARS_VALUE, CalenderUtil::GetCurrentYear(), MOST_YEARS));
	ShowFamily();
	_domestickAnimals->SetText(AnimalsIn(farm::HouseType::AnimalHouse));
	_pets->SetText(AnimalsIn(farm::HouseType::MyHouse));
	_totalShipment->SetText(item::MoneyWithUnit(Game().ItemInfo().GetTotalDeliveryMoney()));
	_maxFund->SetText(item::MoneyWithUnit(Game().ItemInfo().GetMaxMoney()));
	_tournamentWin->SetText(Counted(MsgId::UI_NUM_OF_TIMES, Game().TournamentInfo().GetTotalWinNum(), MOST_WINS));

	const bool isMale = Game().PlayerInfo().CharaType == CHARACTERPARAM::Player_Male;
	// Init precedes the other calls on the view. Close releases the figure, so it is created again
	// at each opening, after the texts are in place.
	_playerModel.Init();
	_playerModel.SetActiveTouch(true);
	_playerModel.CreatePlayerView(isMale ? MODELVIEWERPARAM::Player_Male : MODELVIEWERPARAM::Player_Female);
}

void AssetsProfileController::Close() {
	_playerModel.Release();
	AssetsScrollingController::Close();
}

void AssetsProfileController::OnUpdate() {
	ShowPlayTime();
	AssetsScrollingController::OnUpdate();
}

void AssetsProfileController::ShowPlayTime() {
	const int seconds = int(Game().PlayTime());
	// The exchange stores the new second and returns the one last shown, so the text is rebuilt
	// only when the second differs, though this runs at each update. The initial -1 lets the first
	// call through even at a play time of 0.
	if (std::exchange(_shownSeconds, seconds) == seconds) return;
	// Hours are not wrapped into days: 90061 seconds give 25:01:01.
	_playTime->SetText(Format("{}:{:02}:{:02}", seconds / 3600, seconds / 60 % 60, seconds % 60));
}

// Both lines stay empty until there is somebody to name.
void AssetsProfileController::ShowFamily() {
	// The name is found in two steps, from ParentType to a row of the notes and from there to its
	// message. No test for a missing partner is made here, so the empty line has to come out of
	// these lookups.
	const auto note = TableAccessor::CharacterParam()->npc_param(Game().PlayerInfo().ParentType);
	_partner->SetText(item::Message(TableAccessor::NpcNoteParam()->name_msg(note)));
	_child->SetText(Game().ChildInfo().IsDecideName() ? Game().ChildInfo().Name() : "");
}

// The harvests

COMPONENT(AssetsCropController)
void AssetsCropController::Publish(Publisher& category) {
	AssetsScrollingController::Publish(category);
	category.Required("harvests", &AssetsCropController::_harvestTexts);
	category.Required("specialties", &AssetsCropController::_specialtyTexts);
}

void AssetsCropController::Open() {
	AssetsScrollingController::Open();
	const item::ItemInfo& items = Game().ItemInfo();
	for (std::size_t type = 0; type < _harvestTexts.size(); type++) {
		// The place of a text is its HarvestItemType, so the order in which the texts are
		// published must follow that enum.
		const int count = items.GetHarvestDataCount(item::ItemInfo::HarvestItemType(type));
		_harvestTexts[type]->SetText(Counted(MsgId::UI_NUM_OF_TIMES, count, MOST_HARVESTS));
	}
	const auto specialties = items.GetSpecialyItemCounts();
	for (std::size_t i = 0; i < _specialtyTexts.size(); i++) {
		// Shifted by one because None has no text: text 0 shows specialty 1. The call to at also
		// demands an entry for each text, so four texts need the entries 1 to 4.
		_specialtyTexts[i]->SetText(Counted(MsgId::UI_NUM_OF_TIMES, specialties.at(i + 1), MOST_HARVESTS));
	}
}

COMPONENT(AssetsCropItem)
void AssetsCropItem::Publish(Publisher& row) {
	row.Required("icon", &AssetsCropItem::_icon);
	row.Required("text", &AssetsCropItem::_text);
}

void AssetsCropItem::Initialize(Id<ASSETSCROPITEMPARAM> idx) {
	const ASSETSCROPITEMPARAM& row = TableAccessor::AssetsCropItemParam()->Item(idx);
	_icon->SetSprite(UIManager::Instance()->GetSprite(row.icon_path));
	int count = 0;
	for (const auto item : row.item_param) {
		// The first None ends the row's items, so an item placed after it would not be counted.
		// Items gathered 5, 0 and 2 times before it give 7.
		if (item == ITEMPARAM::None) break;
		count += Game().ItemInfo().GetItemRecord(item)._getCount;
	}
	_text->SetText(Counted(MsgId::UI_NUM_OF_TIMES, count, NO_LIMIT));
}

// The contests

COMPONENT(AssetsTournamentItem)
void AssetsTournamentItem::Publish(Publisher& contest) {
	contest.Required("type", &AssetsTournamentItem::_type);
	contest.Required("medals", &AssetsTournamentItem::_medalImage);
}

void AssetsTournamentItem::ShowMedals() {
	int level = 0;
	// The level goes up by one with each medal, from 0, so the medals must be published in the
	// order of their levels. A medal whose level is not cleared is switched off.
	for (const auto& medal : _medalImage) medal->SetActive(Game().TournamentInfo().GetClearFlag(_type, level++));
}

COMPONENT(AssetsTournamentController)
void AssetsTournamentController::Publish(Publisher& category) {
	category.Required("contests", &AssetsTournamentController::_tournaments);
}

void AssetsTournamentController::Open() {
	AssetsCategoryControllerBase::Open();
	for (const auto& contest : _tournaments) contest->ShowMedals();
}

}
