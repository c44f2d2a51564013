#include "game/core/save/SaveDataManager.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/picture/Camera.h"
#include "engine/world/Publish.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/looks/CharaCustomizeController.h"
#include "game/core/platform/AchievementManager.h"
#include "game/core/state/GameInfo.h"
#include "game/core/util/CalenderUtil.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/ui/title/SaveDataCompare.h"

#include "masterdata/TitleBackGroundSettings.h"
#include "masterdata/TitlePlacementFlagType.h"

#include <algorithm>

COMPONENT(SaveDataManager)

namespace {

// How far the story has been told: the last chapter in a row whose flag is set.
int32_t GetChapterProgress() {
	const GameInfo& game = *GameInfo::Instance();
	int32_t progress = 0;
	int32_t chapter = 0;
	for (const TITLEBACKGROUNDSETTINGS& settings : *TableAccessor::TitleBackGroundSettings()) {
		if (settings.flag != 0) {
			if (!game.GetEventFlag(settings.flag)) break;
			progress = chapter;
		}
		chapter++;
	}
	return progress;
}

int32_t GetPlacementValue(int32_t type) {
	int32_t level = 0;
	for (uint32_t flag : TableAccessor::TitlePlacementFlagType()->GetDataFromIndex(type).targetFlags) {
		if (flag == 0 || !GameInfo::Instance()->GetEventFlag(flag)) break;
		level++;
	}
	return level;
}

int32_t GetTitlePlacementFlag() {
	int32_t flags = SystemDataInfo::None;
	for (int32_t type = TITLEPLACEMENTFLAGTYPE::PublicBathOpen; type <= TITLEPLACEMENTFLAGTYPE::BusStop; type++) {
		if (GameInfo::Instance()->GetEventFlag(TableAccessor::TitlePlacementFlagType()->targetFlags(type, 0))) {
			flags |= SystemDataInfo::GetPlacementFlagFromFlagType(type);
		}
	}
	return flags;
}

}

// While one lives, an operation runs. Until told otherwise, it has failed.
class SaveDataManager::Running {
public:
	explicit Running(SaveDataManager& manager) : _manager(manager) {
		if (manager._isRunning) Fail("the game is being saved or loaded already");
		manager._isRunning = true;
		manager._hasFailed = true;
	}
	~Running() { _manager._isRunning = false; }
	Running(const Running&) = delete;

	void EndWith(bool isSuccess) { _manager._hasFailed = !isSuccess; }

private:
	SaveDataManager& _manager;
};

void SaveDataManager::OnCreate() {
	SingletonBehaviour::OnCreate();
	_impl = std::make_unique<SaveDataImplAndroid>();
}

void SaveDataManager::SetUpdatePriority() { InvalidAllUpdate(); }

void SaveDataManager::SetSaveDataIdx(int32_t slot) {
	if (slot < 0 || slot >= SystemDataInfo::S_SAVE_SLOT) Fail("there is no slot {} for saved games", slot);
	_saveDataIdx = slot;
}

void SaveDataManager::SaveGameData() {
	StorePlayerPose();
	CoSaveGameData().Forget();
}
void SaveDataManager::LoadGameData() { CoLoadGameData().Forget(); }
void SaveDataManager::SaveSystemData() { CoSaveSystemData().Forget(); }
void SaveDataManager::LoadSystemFile() { CoLoadSystemFile().Forget(); }

std::vector<SaveDataManager::Side> SaveDataManager::Sides() const {
	if (_impl->IsNetwork()) return {Side::Cloud, Side::Local};
	return {Side::Local};
}

Task<> SaveDataManager::CoSaveGameData() {
	Running running(*this);
	auto system = SystemDataInfo::Instance();
	const int32_t slot = _saveDataIdx;
	const Bytes image = Serialize(SaveType::PlayData);
	bool isInCloud = false;
	bool isSaved = false;
	for (Side side : Sides()) {
		if (!co_await Save(SaveType::PlayData, side, image, slot)) continue;
		if (side == Side::Cloud) {
			isInCloud = true;
			_isCloudOld[slot] = false;
		}
		if (side == Side::Cloud || !isInCloud) { // both sides get the same time stamp
			system->SetTimeStamp();
			system->SetSaveSlotData(slot, CreateSummary());
		}
		isSaved |= co_await SaveSystemDataTo(side);
	}
	if (isSaved) _isCloudOld[slot] = !isInCloud;
	running.EndWith(isSaved);
}

Task<> SaveDataManager::CoLoadGameData() {
	Running running(*this);
	const int32_t slot = _saveDataIdx;
	if (co_await LoadLatest(SaveType::PlayData, slot) != LoadResult::Done) {
		Log::Warning("the game in slot {} can't be loaded", slot);
		co_return;
	}
	AchievementManager::Instance()->CheckAllUnlockAchievement();
	running.EndWith(true);
}

Task<> SaveDataManager::CoSaveSystemData() {
	Running running(*this);
	bool isSaved = false;
	for (Side side : Sides()) isSaved |= co_await SaveSystemDataTo(side);
	running.EndWith(isSaved);
}

Task<> SaveDataManager::CoLoadSystemFile() {
	Running running(*this);
	const LoadResult result = co_await LoadLatest(SaveType::SystemData);
	OnLoadSystemFileFinished();
	running.EndWith(IsRead(result));
}

// The system data say which games there are, and when they were saved. The cloud mustn't say it of games
// that haven't got there: the next start would find both sides the same, and load the older ones.
Task<bool> SaveDataManager::SaveSystemDataTo(Side side) {
	if (side == Side::Cloud && IsCloudOld()) co_return false;
	co_return co_await Save(SaveType::SystemData, side, Serialize(SaveType::SystemData));
}

bool SaveDataManager::IsCloudOld() const { return std::ranges::count(_isCloudOld, true) > 0; }

Task<bool> SaveDataManager::Save(SaveType type, Side side, Bytes image, int32_t slot) {
	Task<bool> transfer = _impl->Save(type, slot, side, std::move(image));
	co_await NextFrame();
	co_return co_await std::move(transfer);
}

Task<SaveDataManager::LoadResult> SaveDataManager::Load(SaveType type, Side side, int32_t slot) {
	Task<std::optional<Bytes>> transfer = _impl->Load(type, slot, side);
	co_await NextFrame();
	std::optional<Bytes> image = co_await std::move(transfer);
	co_return image ? Deserialize(type, std::move(*image)) : LoadResult::Unreachable;
}

// From the cloud, unless this device has what is newer, or the cloud has nothing that can be read.
Task<SaveDataManager::LoadResult> SaveDataManager::LoadLatest(SaveType type, int32_t slot) {
	const bool isCloudOld = type == SaveType::PlayData ? _isCloudOld[slot] : IsCloudOld();
	if (_impl->IsNetwork() && !isCloudOld && co_await Load(type, Side::Cloud, slot) == LoadResult::Done) {
		co_return LoadResult::Done;
	}
	co_return co_await Load(type, Side::Local, slot);
}

Bytes SaveDataManager::Serialize(SaveType type) const {
	const std::size_t size = type == SaveType::PlayData ? PlayDataSize : SystemDataSize;
	BinaryWriter writer(size);
	if (type == SaveType::PlayData) {
		GameInfo::Instance()->WriteData(writer);
	} else {
		SystemDataInfo::Instance()->WriteData(writer);
	}
	Bytes image = writer.Take();
	if (image.size() > size) Fail("{} bytes don't fit into a saved game of {}", image.size(), size);
	image.resize(size);
	return image;
}

SaveDataManager::LoadResult SaveDataManager::Deserialize(SaveType type, Bytes image) {
	if (std::ranges::count(image, 0) == std::ptrdiff_t(image.size())) return LoadResult::Missing;
	const std::size_t size = type == SaveType::PlayData ? PlayDataSize : SystemDataSize;
	if (image.size() < size) image.resize(size);
	BinaryReader reader(image);
	if (type == SaveType::PlayData)
		return GameInfo::Instance()->ReadData(reader) ? LoadResult::Done : LoadResult::Refused;
	try {
		if (SystemDataInfo::Instance()->ReadData(reader)) return LoadResult::Done;
	} catch (const std::exception& error) {
		Log::Warning("the system data are damaged: {}", error.what());
	}
	KeepAside(image);
	return LoadResult::Refused;
}

// Copies what can't be read, before something else is written in its place.
void SaveDataManager::KeepAside(const Bytes& image) {
	const int32_t version = SystemDataInfo::Instance()->Version();
	try {
		for (int number = 1;; number++) {
			const std::string path = SaveDataImplAndroid::PathOf(Format("SystemData.kept{}", number));
			const std::optional<Bytes> other = Files::ReadAt(path);
			if (other && *other != image) continue;
			if (!other) Files::WriteAt(path, image);
			Log::Warning("the system data of version {} can't be read; they are kept as {}", version, path);
			return;
		}
	} catch (const std::exception& error) { // the title must come all the same
		Log::Error("the system data of version {} can neither be read nor kept: {}", version, error.what());
	}
}

void SaveDataManager::LoadSystemFileWithCompare(Ref<SaveDataCompare> compareUi, Delegate<void(bool)> callback) {
	if (_isAlreadyCheckCompare) {
		callback(true);
	} else {
		CoLoadSystemFileWithCompare(compareUi, std::move(callback)).Forget();
	}
}

Task<> SaveDataManager::CoLoadSystemFileWithCompare(Ref<SaveDataCompare> compareUi, Delegate<void(bool)> callback) {
	Log::Info("[LoadSystemFileWithCompare] : start");
	bool isSame = true;
	{
		Running running(*this);
		auto system = SystemDataInfo::Instance();
		const LoadResult cloud = co_await Load(SaveType::SystemData, Side::Cloud);
		compareUi->SetCloudVersion(system->Version(), system->TimeStamp(), system->SawCloudSaveUi());
		compareUi->SetCloudInfo();
		bool isSuccess = true;
		if (cloud == LoadResult::Unreachable) {
			// Whatever is there stays as it is until a later start can ask the player.
			_isCloudOld.fill(true);
			isSuccess = IsRead(co_await Load(SaveType::SystemData, Side::Local));
		} else if (IsRead(cloud) && !system->IsExistSaveData()) {
			Log::Info("[LoadSystemFileWithCompare] : Not Found Cloud Data");
			isSuccess = co_await OverwriteSaveData(Side::Local, Side::Cloud, false);
		} else {
			Log::Info("[LoadSystemFileWithCompare] : Found Cloud Data");
			system->Initialize();
			const LoadResult local = co_await Load(SaveType::SystemData, Side::Local);
			compareUi->SetLocalVersion(system->Version(), system->TimeStamp(), system->SawCloudSaveUi());
			compareUi->SetLocalInfo();
			if (IsRead(local) && !system->IsExistSaveData()) {
				Log::Info("[LoadSystemFileWithCompare] : Not Found Local Data");
				isSuccess = co_await OverwriteSaveData(Side::Cloud, Side::Local, false);
			} else {
				isSame = !_impl->IsNetwork() || compareUi->IsSameData(); // without a cloud, both are one file
				isSuccess = IsRead(cloud) && IsRead(local);
			}
		}
		if (isSame) OnLoadSystemFileFinished();
		_isAlreadyCheckCompare = true;
		running.EndWith(isSuccess);
	}
	Log::Info("[LoadSystemFileWithCompare] skipCompare : {}", isSame);
	callback(isSame);
}

void SaveDataManager::OverwriteCloudLocal(bool isCloudToLocal, Delegate<void()> callback) {
	CoOverwriteCloudLocal(isCloudToLocal, std::move(callback)).Forget();
}

Task<> SaveDataManager::CoOverwriteCloudLocal(bool isCloudToLocal, Delegate<void()> callback) {
	{
		Running running(*this);
		const Side from = isCloudToLocal ? Side::Cloud : Side::Local;
		const Side to = isCloudToLocal ? Side::Local : Side::Cloud;
		const bool isCopied = co_await OverwriteSaveData(from, to, true);
		if (!isCopied) { // the play goes on with the games of this device, and the next start asks again
			_isCloudOld.fill(true);
			SystemDataInfo::Instance()->Initialize();
			co_await Load(SaveType::SystemData, Side::Local);
		}
		running.EndWith(isCopied);
		OnLoadSystemFileFinished();
	}
	callback();
}

// The games pass through the one that is being played. All are read once before the first is written.
Task<bool> SaveDataManager::OverwriteSaveData(Side from, Side to, bool fromCompareUi) {
	auto system = SystemDataInfo::Instance();
	system->Initialize();
	const LoadResult result = co_await Load(SaveType::SystemData, from);
	if (result == LoadResult::Refused || result == LoadResult::Unreachable) co_return false;
	for (bool isWriting : {false, true}) {
		for (int32_t slot = 0; slot < SystemDataInfo::S_SAVE_SLOT; slot++) {
			if (!system->IsExistSaveData(slot)) continue;
			_saveDataIdx = slot;
			if (co_await Load(SaveType::PlayData, from, slot) != LoadResult::Done) {
				Log::Warning("the game in slot {} can't be read: no game has been copied", slot);
				co_return false;
			}
			if (isWriting && !co_await Save(SaveType::PlayData, to, Serialize(SaveType::PlayData), slot))
				co_return false;
		}
	}
	_isCloudOld.fill(false);
	if (fromCompareUi) system->SetSawCloudSaveUi(true);
	system->SetTimeStamp();
	const bool isSaved = co_await SaveSystemDataTo(to);
	co_return co_await SaveSystemDataTo(from) && isSaved;
}

void SaveDataManager::DebugSave(std::string filePath) {
	StorePlayerPose();
	CoDebugSave(std::move(filePath)).Forget();
}
void SaveDataManager::DebugLoad(std::string filePath) { CoDebugLoad(std::move(filePath)).Forget(); }

Task<> SaveDataManager::CoDebugSave(std::string filePath) {
	Running running(*this);
	Files::Write(filePath, Serialize(SaveType::PlayData));
	co_await NextFrame();
	running.EndWith(true);
}

Task<> SaveDataManager::CoDebugLoad(std::string filePath) {
	Running running(*this);
	std::optional<Bytes> image = Files::Read(filePath);
	co_await NextFrame();
	running.EndWith(image && Deserialize(SaveType::PlayData, std::move(*image)) == LoadResult::Done);
}

void SaveDataManager::ShowSavedGameUI() { _impl->ShowSavedGameUI(); }

void SaveDataManager::StorePlayerPose() {
	PlayerInfo& info = GameInfo::Instance()->PlayerInfo();
	if (auto player = PlayerManager::Instance()->PlayerObject()) {
		info.CurPos = player->Position();
		info.CurRotY = player->EulerAngles().y;
		info.CurPartMap = PartMapManager::Instance()->CurrentPlayerPartMapId();
	}
	auto camera = CameraManager::Instance()->MainCamera();
	info.CameraPos = camera ? camera->Host().Position() : Vector3();
	info.CameraRot = camera ? camera->Host().EulerAngles() : Vector3();
}

SystemDataInfo::SaveSlotData SaveDataManager::CreateSummary() const {
	const GameInfo& game = *GameInfo::Instance();
	const PlayerInfo& player = game.PlayerInfo();
	const chara::ChildInfo& child = game.ChildInfo();
	return {
		._isExist = true,
		._isClear = game.IsScenarioClear(),
		._year = CalenderUtil::GetCurrentYear(),
		._month = game.Date()._month,
		._day = game.Date()._day,
		._pName = player.PlayerName,
		._playTime = int32_t(game.PlayTime()),
		._gameTime = game.Time()._hour * 60 + game.Time()._minute,
		._pType = player.CharaType,
		._pSkin = player.SkinType,
		._pHair = player.HairType,
		._pEye = player.EyeType,
		._partner = player.ParentType,
		._child = child.IsDecideName() ? child.CharaParam() : 0,
		._cSkin = chara::CharaCustomizeController::GetChildSkinIndex(),
		._cHair = chara::CharaCustomizeController::GetChildHairIndex(),
		._chapterProgress = GetChapterProgress(),
		._houseLv = GetPlacementValue(TITLEPLACEMENTFLAGTYPE::HouseLevel),
		._animalHouseLv = GetPlacementValue(TITLEPLACEMENTFLAGTYPE::AnimalHouseLevel),
		._fieldLv = GetPlacementValue(TITLEPLACEMENTFLAGTYPE::FieldLevel),
		._landDevLv = GetPlacementValue(TITLEPLACEMENTFLAGTYPE::LandDevelopmentLebel),
		._forestLv = GetPlacementValue(TITLEPLACEMENTFLAGTYPE::ForestLevel),
		._goddesLakeLv = GetPlacementValue(TITLEPLACEMENTFLAGTYPE::GoddessLakeLevel),
		._restaurantLv = GetPlacementValue(TITLEPLACEMENTFLAGTYPE::RestaurantLevel),
		._titleFlags = GetTitlePlacementFlag(),
	};
}
