/*
 * Sets up the world that the save tests play in and takes its files away at the end. The
 * constructor first clears the folder, then creates the managers in turn, on scene objects of
 * their own or as copies of prefabs; the tables and messages are loaded before the game is made.
 */
#include "tests/core/SavedWorld.h"

#include "engine/assets/Assets.h"
#include "engine/base/Files.h"
#include "game/core/platform/AchievementManager.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/update/SingletonUpdateRoot.h"
#include "game/debug/DebugRoot.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/talk/AutoTalkManager.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/message/MessageGroup.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"

SavedWorld::SavedWorld() {
	// A run that was killed never reached the destructor, and its files would be taken for saved
	// games here.
	std::filesystem::remove_all(folder);
	Make<Kestle::SingletonUpdateRoot>("root")->Init();
	Make<TableAccessor>("tables")->Load(TableAccessor::LoadType::AssetAddress);
	Make<DebugRoot>("debug");
	Make<SystemDataInfo>("system data");
	Make<Msg::MessageManager>("messages")->SetLanguage(int(Msg::MsgLanguage::English));
	Msg::MsgGroupLoader::LoadAllMessageGroup();
	game = Make<GameInfo>("game");
	Make<SaveDataManager>("saves");
	Make<AchievementManager>("achievements")->Initialize();
	Make<EnvironmentManager>("environment");
	Make<ui::AutoTalkManager>("talk");
	Make<PartMapManager>("field");
	Assets::LoadNow<SceneObject>("Prefab/Util/GimmickManager")->Copy();
	Make<PlayerManager>("player");
	Make<CameraManager>("camera");
	Assets::LoadNow<SceneObject>("Prefab/Util/SoundManager")->Copy();
	Make<UIManager>("screens");
}

SavedWorld::~SavedWorld() { std::filesystem::remove_all(folder); }

// A missing file and an empty one look the same to the caller.
Bytes SavedWorld::FileOf(const std::string& name) const { return Files::ReadAt(folder + "/" + name).value_or(Bytes()); }
