/*
 * Fills in the debug windows for the village's results, achievements, saves and the title. Short
 * actions run straight from their callbacks, while showing a result and loading a save are
 * coroutines that guard against being started twice. The title page works on the real summary of a
 * save slot: Initialize keeps a copy, SetPlacement changes the slot so that the background
 * follows, and OnClose puts the copy back. Leaving the title closes that page, so the trial values
 * don't outlast it.
 */
#include "game/debug/pages/SystemPages.h"

#include "engine/base/Failure.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/picture/Camera.h"
#include "game/core/platform/AccountManager.h"
#include "game/core/platform/AchievementManager.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/DebugGameParam.h"
#include "game/debug/DebugSaveCreater.h"
#include "game/debug/pages/DebugPageUtil.h"
#include "game/items/box/DeliveryBoxInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/ui/DayResultDialog.h"
#include "game/ui/UIManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/FadeManager.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "game/ui/title/TitleBGController.h"
#include "game/ui/title/TitleUI.h"
#include "game/ui/title/options/OptionMenuManager.h"
#include "masterdata/AchievementParamKeys.h"
#include "masterdata/EffectFile.h"
#include "masterdata/ItemParam.h"
#include "masterdata/TitleBgCamEnvSettings.h"
#include "masterdata/TitlePlacementFlagType.h"
#include "masterdata/UIAssetPath.h"

using quest::HappinessData;
using SaveSlotData = SystemDataInfo::SaveSlotData;

namespace {

constexpr float FADE_TIME = 0.5f;
// 104,857,600 bytes, which is 100 MiB.
constexpr std::size_t BUFFER_SIZE = 100 * 1024 * 1024;
// Indexed by the level chosen on the village page, so there must be one effect for each of its
// three options.
constexpr EFFECTFILE::Defs STARS[] = {EFFECTFILE::EF_STARUP_UI_01, EFFECTFILE::EF_STARUP_UI_02,
									  EFFECTFILE::EF_STARUP_UI_03};

// The levels of buildings, by TITLEPLACEMENTFLAGTYPE. The later types are single flags.
constexpr int32_t SaveSlotData::* LEVELS[] = {
	&SaveSlotData::_houseLv,  &SaveSlotData::_animalHouseLv, &SaveSlotData::_fieldLv,     &SaveSlotData::_landDevLv,
	&SaveSlotData::_forestLv, &SaveSlotData::_goddesLakeLv,  &SaveSlotData::_restaurantLv};

bool animating = false; // A result is being shown. Its page has closed by then.

GameInfo& Game() { return *GameInfo::Instance(); }
SaveDataManager& Saves() { return *SaveDataManager::Instance(); }
SystemDataInfo& SystemData() { return *SystemDataInfo::Instance(); }

// Makes an entry's action out of one setter. The data are read when the entry is used, not when
// the window is built, so changing one value doesn't undo an earlier change to another. The type
// of the value follows from the setter.
template <class Value>
Delegate<void(Value)> SettingHappiness(void (HappinessData::*set)(Value)) {
	return [set](Value value) {
		HappinessData happiness = Game().QuestInfo().DEBUG_GetHappinessData();
		(happiness.*set)(value);
		Game().QuestInfo().DEBUG_OverrideHappinessData(happiness);
	};
}

void LogAchievementList() {
	int32_t index = 0;
	for (const ACHIEVEMENTPARAM& row : *TableAccessor::AchievementParam()) {
		// The manager is asked by the row's position, counted from 0, and not by the row's key.
		Log::Info(" Achievement_{} : {} : {}", index, row.id_android, AchievementManager::Instance()->IsUnlock(index));
		index++;
	}
}

void DebugSaveAndCreateFile(uint32_t index) {
	// The file is created only after both checks, so a refused save leaves none behind.
	if (debug::IsInPlay() && !Saves().IsSavingOrLoading()) Saves().DebugSave(DebugSaveCreater::CreateSaveFile(index));
}

// When the file is refused, the game goes on as it was.
Task<> DebugLoadImpl(std::string path) {
	ILoadingScreen& loading = AlwaysOnDisplayUIContainer::LoadingScreen();
	co_await loading.Open();
	Saves().DebugLoad(path);
	co_await Until([] { return !Saves().IsSavingOrLoading(); });
	// Only a failed load closes the loading screen here. After a successful one OptionMenuManager
	// takes over with the screen still open.
	if (Saves().HasFailed()) co_return co_await loading.Close();
	OptionMenuManager::Instance()->DebugLoadFinished();
}

void DebugLoad(uint32_t index) {
	// An open loading screen counts as busy too, since DebugLoadImpl opens it before the load
	// itself begins. An index without a file does nothing. Unlike saving, loading is also allowed
	// at the title.
	const bool isBusy = Saves().IsSavingOrLoading() || AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen();
	const auto path = DebugSaveCreater::GetFilePath(index);
	if (path && !isBusy && (debug::IsInPlay() || debug::IsAtTitle())) DebugLoadImpl(*path).Forget();
}

}

// The village

void DebugMenuConstructorVillageUtil::CreateWindow() {
	// Serves only for the values first shown in the inputs; the actions fetch the data afresh.
	const HappinessData happiness = Game().QuestInfo().DEBUG_GetHappinessData();
	AddButton("UpdateSpecialDemandItems", [] { Game().DeliveryBoxInfo().UpdateSpecialDemandItem(); });
	AddDropdown("ShowHappinessLevel", {"Level1", "Level2", "Level3"}, _level, [this](int level) { _level = level; });
	AddButton("PlayDeliveryResult", [this] { PlayResult(UIASSETPATH::DayResultDeliveryBox, true).Forget(); });
	AddButton("PlayHonestyResult", [this] { PlayResult(UIASSETPATH::DayResultHonestyBox, true).Forget(); });
	AddButton("PlaySpecialyResult", [this] { PlayResult(UIASSETPATH::DayResultSpecialItem, false).Forget(); });
	AddInput("HappinessValue", happiness.HapinessValue(), SettingHappiness(&HappinessData::DEBUG_OverrideHappiness));
	AddInput("HappinessValueTemp", happiness.HapinessValueTemp(),
			 SettingHappiness(&HappinessData::DEBUG_OverrideHappinessTemp));
	AddWholeInput("HappinessLevel", happiness.Level(), SettingHappiness(&HappinessData::DEBUG_OverrideHappinessLevel));
}

Task<> DebugMenuConstructorVillageUtil::PlayResult(Id<UIASSETPATH> dialog, bool isInTheDark) {
	if (!debug::IsInPlay()) co_return;
	CloseDebugMenu();
	// Sets the flag and tests its former value in one step. A second call leaves here, before the
	// guard below exists, and so can't clear the flag of the result that is still showing.
	if (std::exchange(animating, true)) co_return;
	const Finally done([] { animating = false; });

	IFadeManager& fade = AlwaysOnDisplayUIContainer::FadeManager();
	if (isInTheDark) co_await fade.PlayBlackFadeSimple(FADE_TIME, FadeType::Out);
	// The template stays untouched for the next time; the copy is what gets opened and destroyed.
	const Ref<SceneObject> window = UIManager::Instance()->GetTemplate(dialog)->Copy();
	const Ref<DayResultDialogBase> result = window->Get<DayResultDialogBase>();
	// The effect is set before Initialize, and the item before Open, so that each is in place when
	// the dialog goes on to its next step.
	result->DEBUG_SetTargetEffectID(STARS[_level]);
	result->Initialize();
	// Only the dialog for special items has this part; for the other two the lookup gives nothing.
	if (const auto speciality = window->Get<DayResultDialogSpecialItem>()) speciality->SetItemId(ITEMPARAM::Apl_01);
	result->Open();
	// The dialog may vanish without having been closed, for instance with its scene. Testing the
	// reference keeps this from waiting forever, and the window is tested for the same reason.
	co_await Until([&] { return !result || result->IsClose(); });
	if (window) window->Destroy();
	// Undoes the fade above under the same condition, even if the window has vanished, or the
	// screen would stay black.
	if (isInTheDark) co_await fade.PlayBlackFadeSimple(FADE_TIME, FadeType::In);
}

void DebugMenuConstructorAchievement::CreateWindow() {
	AddChoice("UnlockAchievement", debug::KeyNames<ACHIEVEMENTPARAM>(), 1, AchievementManager::Unlock);
	AddButton("ShowAchievementList", [] { AchievementManager::Instance()->ShowAchievementList(); });
	AddButton("LogAchievementList", LogAchievementList);
	AddButton("ResetAchievements", [] { AchievementManager::Instance()->ResetAchievements(); });
	AddButton("ResetSeasonQuestFlag", [] { Game().QuestInfo().ResetSeasonQuestFlag(); });
}

// Saves

void DebugMenuConstructorSaveData::CreateWindow() {
	AddButton("SaveDebugParam", DebugGameParam::SaveDebugParam);
	AddButton("LoadDebugParam", DebugGameParam::LoadDebugParam);
	AddButton("Authentication", [] { account::AccountManager::Instance()->Authenticate(); });
	AddButton("ManuallyAuthenticate", [] { account::AccountManager::Instance()->ManuallyAuthenticate(); });
	AddButton("ShowSavedGameUI", [] { Saves().ShowSavedGameUI(); });
	// Negative numbers become 0, because the later cast to an unsigned type would turn -1 into
	// 4,294,967,295.
	AddWholeInput("DebugSave index", _saveIdx, [this](int32_t index) { _saveIdx = Max(index, 0); });
	AddButton("DebugData Save", [this] { DebugSaveAndCreateFile(uint32_t(_saveIdx)); });
	AddButton("DebugData Load", [this] { DebugLoad(uint32_t(_saveIdx)); });
	AddButton("Crash Test", [] { Fail("Test Crash"); });
	// Memory that was never written to wouldn't count as used.
	AddButton("CreateBuffer", [this] { _byteList.emplace_back(BUFFER_SIZE, uint8_t(1)); });
	AddToggle("SawCloudSaveUi", SystemData().SawCloudSaveUi(), [](bool saw) { SystemData().SetSawCloudSaveUi(saw); });
	AddButton("StorageiCloud", [] { Saves().StorageiCloud(); });
	AddButton("PopiCloud", [] { Saves().PopiCloud(); });
}

// The title

void DebugMenuConstructorTitle::Initialize(DebugMenuWindow& target, const DebugMenuContext& context) {
	DebugMenuWindowConstructorBase::Initialize(target, context);
	// The last slot may be reported as negative, and slot 0 is taken then. The copy of its summary
	// has to be made before any entry can change it, as OnClose restores from it.
	_slotIdx = Max(SystemData().Debug_GetLastSaveSlot(), 0);
	_oldSlotData = SystemData().GetSaveSlotData(_slotIdx);
	// The title may be played on behind the menu, and whatever it leads to may write the system file.
	AddUpdateMethod([this] {
		if (!debug::IsAtTitle()) CloseThisWindow();
	});
}

void DebugMenuConstructorTitle::OnClose() {
	// Writes only if something differs, so closing an unused page leaves the system data alone.
	if (SystemData().GetSaveSlotData(_slotIdx) != _oldSlotData) SystemData().SetSaveSlotData(_slotIdx, _oldSlotData);
}

void DebugMenuConstructorTitle::CreateWindow() {
	const Ref<TitleBGController> background = TitleUI::TitleBGController();
	// Without a background, or away from the title, the window stays empty, since the entries
	// below use the background directly.
	if (!background || !debug::IsAtTitle()) return;
	const auto name = [](const auto& row) { return row.name; };
	const Options placements = debug::NamesOf(*TableAccessor::TitlePlacementFlagType(), name);

	AddChoice("Season", debug::EnumNames(SeasonController::Winter), _seasonID, [=, this](int season) {
		// The assignment inside the call also remembers the choice, so a rebuilt window shows it
		// again.
		background->DebugSeasonChangeImple(SeasonController::SeasonId(_seasonID = season)).Forget();
	});
	AddChoice("カメラ位置・設定", debug::NamesOf(*TableAccessor::TitleBgCamEnvSettings(), name), _settingsIdx,
			  [=, this](int row) { background->DebugCameraChangeImpl(_settingsIdx = row); });
	AddDropdown("タイトル用Placement", placements, _placementId, [this](int row) {
		_placementId = row;
		// The label and the value of the next input depend on the chosen type, so both have to be
		// built anew.
		RefreshWindow();
	});
	AddWholeInput(placements[_placementId], SystemData().GetTitlePlacementFlagValue(_placementId),
				  [this](int32_t value) { SetPlacement(value); });
	AddToggle("VolumeActive", background->TitleCamera()->postProcessing,
			  [=](bool isOn) { background->TitleCamera()->postProcessing = isOn; });
}

void DebugMenuConstructorTitle::SetPlacement(int32_t value) {
	SaveSlotData summary = SystemData().GetSaveSlotData(_slotIdx);
	// Types 0 to 6 pick a level through the array, so type 2 writes _fieldLv. Later types switch
	// one bit: with flags 0101 and bit 0100, a value of 0 leaves 0001, and any value from 1 up
	// sets the bit.
	if (_placementId < int(std::size(LEVELS))) {
		summary.*LEVELS[_placementId] = value;
	} else {
		const int32_t bit = SystemDataInfo::GetPlacementFlagFromFlagType(_placementId);
		summary._titleFlags = value < 1 ? summary._titleFlags & ~bit : summary._titleFlags | bit;
	}
	// The slot is written before the refresh, so that the background is rebuilt from the new
	// summary.
	SystemData().SetSaveSlotData(_slotIdx, summary);
	TitleUI::TitleBGController()->Debug_RefreshPlacementObject().Forget();
}
