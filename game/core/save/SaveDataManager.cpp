/*
 * Saves and loads the game and the system data on two sides, cloud and device, as coroutines of
 * which only one may run at a time. Images are made from the live GameInfo and SystemDataInfo and
 * read back into them, so a load replaces what is in memory. The system data list the slots with
 * summaries and a time stamp. OldSlots marks the games that a side lacks: LoadLatest then avoids
 * that side, and SaveSystemDataTo writes no list to it. At the title both sides are compared, and
 * one is copied over the other if need be.
 */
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
		// A row without a flag is passed over but still counts as a chapter. With the flags 0, 5,
		// 0, 7 and only 5 set, the result is 1.
		if (settings.flag != 0) {
			if (!game.GetEventFlag(settings.flag)) break;
			progress = chapter;
		}
		chapter++;
	}
	return progress;
}

// The level is the number of flags set in a row from the start; a zero ends the list. With the
// flags 11, 12, 0 it is 2 when both are set, and 0 when only 12 is.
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
	// Only the first target flag of each type decides. The loop relies on the types between these
	// two having consecutive values.
	for (int32_t type = TITLEPLACEMENTFLAGTYPE::PublicBathOpen; type <= TITLEPLACEMENTFLAGTYPE::BusStop; type++) {
		if (GameInfo::Instance()->GetEventFlag(TableAccessor::TitlePlacementFlagType()->targetFlags(type, 0))) {
			flags |= SystemDataInfo::GetPlacementFlagFromFlagType(type);
		}
	}
	return flags;
}

// Returns copies, so that CompareSides can still use the list after the other side's system data
// have replaced these.
std::array<SystemDataInfo::SaveSlotData, SystemDataInfo::S_SAVE_SLOT> ListedGames() {
	std::array<SystemDataInfo::SaveSlotData, SystemDataInfo::S_SAVE_SLOT> games;
	for (int32_t slot = 0; slot < SystemDataInfo::S_SAVE_SLOT; slot++)
		games[slot] = SystemDataInfo::Instance()->GetSaveSlotData(slot);
	return games;
}

// Puts the game that is being played back when it goes, after others were read in its place.
class LiveGame {
public:
	// Keeps the whole game in memory as an image; the destructor reads it back, also when an
	// exception ends the scope.
	LiveGame() {
		SaveFields::Trust trust;
		GameInfo::Instance()->WriteData(_image);
	}
	LiveGame(const LiveGame&) = delete;
	~LiveGame() {
		SaveFields::Trust trust;
		BinaryReader reader(_image.Data());
		GameInfo::Instance()->ReadData(reader);
	}

private:
	BinaryWriter _image;
};

}

// While one lives, an operation runs. Until told otherwise, it has failed.
class SaveDataManager::Running {
public:
	// Since failure is the starting value, an operation that ends early or by an exception needs
	// no code to report it.
	explicit Running(SaveDataManager& manager) : _manager(manager) {
		// Checked before the flags are touched, so a refused start doesn't disturb the operation
		// that runs.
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
	// Saving, loading and the questions about slots use _impl without a check, so it has to exist
	// before them.
	_impl = std::make_unique<SaveDataImplAndroid>();
}

void SaveDataManager::SetUpdatePriority() { InvalidAllUpdate(); }

void SaveDataManager::SetSaveDataIdx(int32_t slot) {
	// The slot later serves as an index into the marks and the known times, which is why it is
	// checked here.
	if (slot < 0 || slot >= SystemDataInfo::S_SAVE_SLOT) Fail("there is no slot {} for saved games", slot);
	_saveDataIdx = slot;
}

// A game counts even if only its file exists, because the system data may not list it yet.
bool SaveDataManager::IsSlotTaken(int32_t slot) const {
	return SystemDataInfo::Instance()->IsExistSaveData(slot) || WriteTime(slot);
}

// Compares the file's time with the one noted at this object's last load or save. A difference
// means that something else has written the file since; without a file the answer is no.
bool SaveDataManager::IsSlotOfAnotherCopy(int32_t slot) const {
	const std::optional<DateTime> time = WriteTime(slot);
	return time && time != _knownTimes.at(uint32_t(slot));
}

// None where there is no game, and where nobody may look: then the save will fail, and say so.
std::optional<DateTime> SaveDataManager::WriteTime(int32_t slot) const {
	if (!Files::HasDataFolder()) return std::nullopt;
	return Files::WriteTimeAt(_impl->LocalPath(SaveType::PlayData, slot));
}

void SaveDataManager::SaveGameData() {
	// The pose has to be in GameInfo before CoSaveGameData serialises it.
	StorePlayerPose();
	CoSaveGameData().Forget();
}
void SaveDataManager::LoadGameData() { CoLoadGameData().Forget(); }
void SaveDataManager::SaveSystemData() { CoSaveSystemData().Forget(); }
void SaveDataManager::LoadSystemFile() { CoLoadSystemFile().Forget(); }

SystemLanguage SaveDataManager::GetLastLanguage() {
	const auto system = SystemDataInfo::Instance();
	SystemLanguage language = system->GetLanguage();
	try {
		// Uses its own storage object instead of _impl, so it doesn't depend on OnCreate having
		// run.
		const std::string path = SaveDataImplAndroid().LocalPath(SaveType::SystemData, 0);
		if (const std::optional<Bytes> image = Files::ReadAt(path)) {
			BinaryReader reader(*image);
			if (system->ReadData(reader)) language = system->GetLanguage();
		}
	} catch (const std::exception& error) {
		// The title deals with it, and keeps a damaged file aside.
		Log::Debug("the language of the last run can't be read: {}", error.what());
	}
	// Drops everything that was read except the language, so that the real load at the title
	// starts from fresh system data.
	system->Initialize();
	return language;
}

std::vector<SaveDataManager::Side> SaveDataManager::Sides() const {
	// The order counts: saving goes through the sides as listed, so the cloud comes first.
	if (_impl->IsNetwork()) return {Side::Cloud, Side::Local};
	return {Side::Local};
}

Task<> SaveDataManager::CoSaveGameData() {
	Running running(*this);
	auto system = SystemDataInfo::Instance();
	// Slot, image and summary are taken before the first wait. Play may go on during the transfer,
	// and all three must belong to the same moment.
	const int32_t slot = _saveDataIdx;
	const Bytes image = Serialize(SaveType::PlayData);
	const SystemDataInfo::SaveSlotData summary = CreateSummary();
	std::vector<Side> missed;
	bool isStamped = false;
	bool isSaved = false;
	for (Side side : Sides()) {
		if (!co_await Save(SaveType::PlayData, side, image, slot)) {
			missed.push_back(side);
			continue;
		}
		// Must come before SaveSystemDataTo, which refuses a side as long as one of its slots is
		// marked.
		OldSlots(side)[slot] = false;
		if (!std::exchange(isStamped, true)) { // Both sides get the same time stamp.
			system->SetTimeStamp();
			system->SetSaveSlotData(slot, summary);
		}
		// A game on this device is found again even if the system file doesn't list it.
		isSaved |= co_await SaveSystemDataTo(side) || side == Side::Local;
	}
	// A side lacks this game only if the other side got it. If the cloud fails and the device
	// succeeds, the cloud's slot is marked and LoadLatest reads from the device. If both fail,
	// they still hold what they held, and the marks stay as they were.
	if (isStamped) {
		for (Side side : missed) OldSlots(side)[slot] = true;
	}
	running.EndWith(isSaved);
}

Task<> SaveDataManager::CoLoadGameData() {
	Running running(*this);
	const int32_t slot = _saveDataIdx;
	if (co_await LoadLatest(SaveType::PlayData, slot) != LoadResult::Done) {
		Log::Warning("the game in slot {} can't be loaded", slot);
		co_return;
	}
	// Works on the game that has just been loaded, so it can't come earlier.
	AchievementManager::Instance()->CheckAllUnlockAchievement();
	running.EndWith(true);
}

Task<> SaveDataManager::CoSaveSystemData() {
	Running running(*this);
	bool isSaved = false;
	// The second side is tried whatever became of the first; one success is enough.
	for (Side side : Sides()) isSaved |= co_await SaveSystemDataTo(side);
	running.EndWith(isSaved);
}

Task<> SaveDataManager::CoLoadSystemFile() {
	Running running(*this);
	const LoadResult result = co_await LoadLatest(SaveType::SystemData);
	OnLoadSystemFileFinished();
	running.EndWith(IsRead(result));
}

// The system data say which games there are, and when they were saved. A side mustn't say it of games
// that haven't got there: the next start would find both sides the same, and load the older ones.
Task<bool> SaveDataManager::SaveSystemDataTo(Side side) {
	if (IsOld(side)) co_return false;
	co_return co_await Save(SaveType::SystemData, side, Serialize(SaveType::SystemData));
}

// The system data list all slots together, so one marked slot holds back the list for the whole
// side.
bool SaveDataManager::IsOld(Side side) { return std::ranges::count(OldSlots(side), true) > 0; }

Task<bool> SaveDataManager::Save(SaveType type, Side side, Bytes image, int32_t slot) {
	Task<bool> transfer = _impl->Save(type, slot, side, std::move(image));
	// Waits for a frame even if the storage answers at once, so the result never comes within the
	// same frame.
	co_await NextFrame();
	const bool isSaved = co_await std::move(transfer);
	// Notes the time of our own write. Otherwise IsSlotOfAnotherCopy would take it for someone
	// else's.
	if (isSaved && type == SaveType::PlayData && side == Side::Local) _knownTimes[slot] = WriteTime(slot);
	co_return isSaved;
}

Task<SaveDataManager::LoadResult> SaveDataManager::Load(SaveType type, Side side, int32_t slot) {
	// The time is noted before the content is read. If the file is written in between, the noted
	// time is the older one, and the change is still noticed later.
	if (type == SaveType::PlayData && side == Side::Local) _knownTimes[slot] = WriteTime(slot);
	Task<std::optional<Bytes>> transfer = _impl->Load(type, slot, side);
	co_await NextFrame();
	std::optional<Bytes> image = co_await std::move(transfer);
	const LoadResult result = image ? Deserialize(type, std::move(*image)) : LoadResult::Unreachable;
	// Done whatever the result was, so that games on this device are listed even when the system
	// file is missing or damaged. Without a cloud, the cloud's side is this device too.
	if (type == SaveType::SystemData && (side == Side::Local || !_impl->IsNetwork())) co_await RenewSummaries();
	co_return result;
}

// The games hold all that their summaries say, and a crash can come between writing the two. A slot without a
// game is empty; a game that can't be read keeps its summary.
Task<> SaveDataManager::RenewSummaries() {
	const auto system = SystemDataInfo::Instance();
	std::array<std::optional<Bytes>, SystemDataInfo::S_SAVE_SLOT> images;
	for (int32_t slot = 0; slot < SystemDataInfo::S_SAVE_SLOT; slot++) {
		_knownTimes[slot] = WriteTime(slot);
		images[slot] = co_await _impl->Load(SaveType::PlayData, slot, Side::Local);
	}

	// All files have been read by now. From here to the end nothing waits, so no frame runs while
	// a different game sits in GameInfo.
	const LiveGame live;
	std::array<SystemDataInfo::SaveSlotData, SystemDataInfo::S_SAVE_SLOT> summaries;
	int32_t newestSlot = -1;
	DateTime newest;
	for (int32_t slot = 0; slot < SystemDataInfo::S_SAVE_SLOT; slot++) {
		const LoadResult result =
			images[slot] ? Deserialize(SaveType::PlayData, *images[slot]) : LoadResult::Unreachable;
		if (result == LoadResult::Missing) continue;
		summaries[slot] = result == LoadResult::Done ? CreateSummary() : system->GetSaveSlotData(slot);
		// A time without a value compares as less than any other, so such a slot is skipped and
		// the access below is valid. Of two equal times the later slot wins; newestSlot stays -1
		// if no slot qualifies.
		if (!summaries[slot]._isExist || _knownTimes[slot] < newest) continue;
		newest = *_knownTimes[slot];
		newestSlot = slot;
	}
	system->MendSummaries(summaries, newestSlot, newest);
}

// From the cloud, unless this device has what is newer, or the cloud has nothing that can be read.
Task<SaveDataManager::LoadResult> SaveDataManager::LoadLatest(SaveType type, int32_t slot) {
	// For a game only its own slot matters, for the system data any marked slot does.
	const auto isOld = [&](Side side) { return type == SaveType::PlayData ? OldSlots(side)[slot] : IsOld(side); };
	if (_impl->IsNetwork() && !isOld(Side::Cloud)) {
		const LoadResult result = co_await Load(type, Side::Cloud, slot);
		// A failed load from the cloud falls through to the device, unless the device is known to
		// hold an older state. Then the cloud's result stands, so that the player isn't given an
		// outdated game unawares.
		if (result == LoadResult::Done || isOld(Side::Local)) co_return result;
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
	// Too much data can't be cut without losing some, so this fails. Less is filled up with zeros,
	// which gives every image of a type the same size.
	if (image.size() > size) Fail("{} bytes don't fit into a saved game of {}", image.size(), size);
	image.resize(size);
	return image;
}

SaveDataManager::LoadResult SaveDataManager::Deserialize(SaveType type, Bytes image) {
	// An empty image counts as missing too, as zero bytes out of zero are 0.
	if (std::ranges::count(image, 0) == std::ptrdiff_t(image.size())) return LoadResult::Missing;
	const std::size_t size = type == SaveType::PlayData ? PlayDataSize : SystemDataSize;
	// Restores the zeros that a store may have cut off the end.
	if (image.size() < size) image.resize(size);
	BinaryReader reader(image);
	if (type == SaveType::PlayData)
		return GameInfo::Instance()->ReadData(reader) ? LoadResult::Done : LoadResult::Refused;
	// Only the system data are caught here; an exception from reading a game goes on to the
	// caller.
	try {
		if (SystemDataInfo::Instance()->ReadData(reader)) return LoadResult::Done;
	} catch (const std::exception& error) {
		Log::Warning("the system data are damaged: {}", error.what());
	}
	// Reached both after an exception and when ReadData refuses the version. The copy lies beside
	// this device's file even if the image came from the cloud.
	KeepAside(_impl->LocalPath(SaveType::SystemData, 0), image);
	return LoadResult::Refused;
}

// Copies what is about to be lost beside the file of that path. The title must come even when that fails.
bool SaveDataManager::KeepAside(const std::string& path, const Bytes& image) {
	try {
		for (int number = 1;; number++) {
			const std::string aside = Format("{}.kept{}", path, number);
			const std::optional<Bytes> other = Files::ReadAt(aside);
			// Goes on to the next number only if this one holds something else. If kept1 differs
			// and kept2 is free, the image becomes kept2; the next start finds it there unchanged
			// and writes nothing, so copies don't pile up.
			if (other && *other != image) continue;
			if (!other) Files::WriteAt(aside, image);
			Log::Warning("{} can't be used; it is kept as {}", path, aside);
			return true;
		}
	} catch (const std::exception& error) {
		Log::Error("{} can neither be used nor kept: {}", path, error.what());
		return false;
	}
}

void SaveDataManager::LoadSystemFileWithCompare(Ref<SaveDataCompare> compareUi, Delegate<void(bool)> callback) {
	// The comparison runs once; later calls go straight on, whatever its outcome was.
	if (_isAlreadyCheckCompare) {
		callback(true);
	} else {
		CoLoadSystemFileWithCompare(compareUi, std::move(callback)).Forget();
	}
}

Task<> SaveDataManager::CoLoadSystemFileWithCompare(Ref<SaveDataCompare> compareUi, Delegate<void(bool)> callback) {
	Log::Info("[LoadSystemFileWithCompare] : start");
	// True: go on. False: the player has to choose. No value: the comparison broke off with an
	// exception.
	std::optional<bool> isSame;
	{
		Running running(*this);
		// The callback has to be called, whatever fails: the title waits for it.
		try {
			isSame = co_await CompareSides(compareUi, running);
		} catch (const std::exception& error) {
			Log::Error("the saved games can't be compared: {}", error.what());
		}
		try {
			// Stands outside the handler above because C++ allows no co_await in one. It has its
			// own try because it can fail as well.
			if (!isSame) co_await FallBackToDevice();
		} catch (const std::exception& error) {
			Log::Error("there are no saved games: {}", error.what());
		}
		// When the player has to choose, this waits until CoOverwriteCloudLocal has carried out
		// the choice.
		if (isSame != false) OnLoadSystemFileFinished();
		_isAlreadyCheckCompare = true;
	}
	Log::Info("[LoadSystemFileWithCompare] skipCompare : {}", isSame != false);
	// Called after Running has gone, so the callback may start the next operation, such as
	// OverwriteCloudLocal, at once.
	callback(isSame != false);
}

// False when the player has to choose.
Task<bool> SaveDataManager::CompareSides(Ref<SaveDataCompare> compareUi, Running& running) {
	auto system = SystemDataInfo::Instance();
	const LoadResult cloud = co_await Load(SaveType::SystemData, Side::Cloud);
	// The compare screen has to take its values now, since the load of the other side replaces
	// them.
	compareUi->SetCloudVersion(system->Version(), system->TimeStamp(), system->SawCloudSaveUi());
	compareUi->SetCloudInfo();
	// With all its slots marked, the cloud isn't read. Saving one game there clears only that
	// slot's mark, so the remaining marks still hold back the system data.
	if (cloud == LoadResult::Unreachable) {
		// Whatever is there stays as it is until a later start can ask the player.
		OldSlots(Side::Cloud).fill(true);
		running.EndWith(IsRead(co_await Load(SaveType::SystemData, Side::Local)));
		co_return true;
	}
	// The cloud lists no games, so this device's are copied there without a question. The reverse
	// case follows below.
	if (IsRead(cloud) && !system->IsExistSaveData()) {
		Log::Info("[LoadSystemFileWithCompare] : Not Found Cloud Data");
		running.EndWith(co_await OverwriteSaveData(Side::Local, Side::Cloud, false));
		co_return true;
	}
	Log::Info("[LoadSystemFileWithCompare] : Found Cloud Data");
	const auto gamesInCloud = ListedGames();
	// A missing file leaves the system data untouched, so without this the cloud's list would pass
	// for the device's.
	system->Initialize();
	const LoadResult local = co_await Load(SaveType::SystemData, Side::Local);
	compareUi->SetLocalVersion(system->Version(), system->TimeStamp(), system->SawCloudSaveUi());
	compareUi->SetLocalInfo();
	if (IsRead(local) && !system->IsExistSaveData()) {
		Log::Info("[LoadSystemFileWithCompare] : Not Found Local Data");
		running.EndWith(co_await OverwriteSaveData(Side::Cloud, Side::Local, false));
		co_return true;
	}
	running.EndWith(IsRead(cloud) && IsRead(local));
	if (!_impl->IsNetwork()) co_return true; // Without a cloud, both sides are one file.
	// A mended list is stamped with a file's time, which can be the very millisecond of the cloud's stamp.
	co_return compareUi->IsSameData() && ListedGames() == gamesInCloud;
}

// The play goes on with the games of this device, and the next start asks again.
Task<> SaveDataManager::FallBackToDevice() {
	OldSlots(Side::Cloud).fill(true);
	// A copy that broke off may have marked the device as old, which would hold back its system
	// data.
	OldSlots(Side::Local).fill(false);
	SystemDataInfo::Instance()->Initialize();
	co_await Load(SaveType::SystemData, Side::Local);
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
		// After a failed copy, memory may hold the other side's list, so the device's is loaded
		// again.
		if (!isCopied) co_await FallBackToDevice();
		running.EndWith(isCopied);
		OnLoadSystemFileFinished();
	}
	// As with the comparison, the operation must be over before the callback can start another.
	callback();
}

Task<bool> SaveDataManager::OverwriteSaveData(Side from, Side to, bool fromCompareUi) {
	auto system = SystemDataInfo::Instance();
	system->Initialize();
	// If the copy breaks off, these marks remain and keep the target from getting a list of games
	// that it lacks.
	OldSlots(to).fill(true); // cleared when all games have been copied
	const LoadResult result = co_await Load(SaveType::SystemData, from);
	// The summaries of this device come from its games, whatever became of its system file.
	if (!IsRead(result) && from == Side::Cloud) co_return false;
	if (!co_await CopyGames(from, to)) co_return false;
	if (to == Side::Local && _impl->IsNetwork()) KeepUnlistedGamesAside();
	// Has to come before the two saves below, which would otherwise be refused.
	_oldSlots = {};
	if (fromCompareUi) system->SetSawCloudSaveUi(true);
	// Stamped once for both sides, so that the next start finds the same time on each.
	system->SetTimeStamp();
	const bool isSaved = co_await SaveSystemDataTo(to);
	// The source is saved even if the target has failed, because the await stands before the test.
	co_return co_await SaveSystemDataTo(from) && isSaved;
}

// The games pass through the one that is being played. All are read once before the first is written.
Task<bool> SaveDataManager::CopyGames(Side from, Side to) {
	// The first pass only reads. If slot 2 turns out unreadable, this shows before slots 0 and 1
	// of the target are overwritten.
	for (bool isWriting : {false, true}) {
		for (int32_t slot = 0; slot < SystemDataInfo::S_SAVE_SLOT; slot++) {
			if (!SystemDataInfo::Instance()->IsExistSaveData(slot)) continue;
			// Afterwards the selected slot and GameInfo are those of the last game that was
			// copied, not what they were before.
			_saveDataIdx = slot;
			if (co_await Load(SaveType::PlayData, from, slot) != LoadResult::Done) {
				Log::Warning("the game in slot {} can't be read: no game has been copied", slot);
				co_return false;
			}
			if (isWriting && !co_await Save(SaveType::PlayData, to, Serialize(SaveType::PlayData), slot))
				co_return false;
		}
	}
	co_return true;
}

// Games that the player has given up would be found and listed again at the next start.
void SaveDataManager::KeepUnlistedGamesAside() {
	for (int32_t slot = 0; slot < SystemDataInfo::S_SAVE_SLOT; slot++) {
		if (SystemDataInfo::Instance()->IsExistSaveData(slot)) continue;
		const std::string path = _impl->LocalPath(SaveType::PlayData, slot);
		const std::optional<Bytes> image = Files::ReadAt(path);
		// The file goes only once its content is kept; if keeping fails, it stays where it is.
		if (image && KeepAside(path, *image)) Files::RemoveAt(path);
	}
}

void SaveDataManager::DebugSave(std::string filePath) {
	StorePlayerPose();
	CoDebugSave(std::move(filePath)).Forget();
}
void SaveDataManager::DebugLoad(std::string filePath) { CoDebugLoad(std::move(filePath)).Forget(); }

Task<> SaveDataManager::CoDebugSave(std::string filePath) {
	Running running(*this);
	// Writes to the given path only. Slots, marks, known times and system data aren't involved.
	Files::Write(filePath, Serialize(SaveType::PlayData));
	co_await NextFrame();
	running.EndWith(true);
}

Task<> SaveDataManager::CoDebugLoad(std::string filePath) {
	Running running(*this);
	std::optional<Bytes> image = Files::Read(filePath);
	co_await NextFrame();
	// Without a file, nothing is deserialised and the present game stays as it is.
	running.EndWith(image && Deserialize(SaveType::PlayData, std::move(*image)) == LoadResult::Done);
}

void SaveDataManager::ShowSavedGameUI() { _impl->ShowSavedGameUI(); }

// SaveDataImplAndroid doesn't override these two, so with it both do nothing.
void SaveDataManager::StorageiCloud() { ForEachFile(&SaveDataImplBase::DebugStorageiCloud); }
void SaveDataManager::PopiCloud() { ForEachFile(&SaveDataImplBase::DebugPopiCloud); }

void SaveDataManager::ForEachFile(void (SaveDataImplBase::*act)(SaveType, int32_t)) {
	// Does nothing during an operation, whereas Running would fail.
	if (_isRunning) return;
	((*_impl).*act)(SaveType::SystemData, 0);
	for (int32_t slot = 0; slot < SystemDataInfo::S_SAVE_SLOT; slot++) ((*_impl).*act)(SaveType::PlayData, slot);
}

void SaveDataManager::StorePlayerPose() {
	PlayerInfo& info = GameInfo::Instance()->PlayerInfo();
	// Without a player object the last stored pose remains. The camera's pose below is set to zero
	// instead when there is no camera.
	if (auto player = PlayerManager::Instance()->PlayerObject()) {
		info.CurPos = player->Position();
		info.CurRotY = player->EulerAngles().y;
		info.CurPartMap = PartMapManager::Instance()->CurrentPlayerPartMapId();
	}
	auto camera = CameraManager::Instance()->MainCamera();
	info.CameraPos = camera ? camera->Host().Position() : Vector3();
	info.CameraRot = camera ? camera->Host().EulerAngles() : Vector3();
}

// Describes whichever game is in GameInfo. RenewSummaries therefore calls it right after reading
// each slot's game, and CoSaveGameData before its first wait. The game time counts minutes of the
// day: 13:45 gives 13 * 60 + 45 = 825. The child stays 0 until its name has been decided.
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
