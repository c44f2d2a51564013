/*
 * Builds the game's long-lived managers by copying one template for each and keeping the copy
 * across scenes. The caller runs InitializeSingletonUtil, then InitializeInputSystem, then
 * InitializeApplication, which ends by remembering the life of the update root. IsInitialized
 * reads that life, so it answers true only after the whole sequence is through. With isAsync the
 * heavy loading of sounds, effects and screens is left to the caller, as
 * BootSceneController::StartManagers does.
 */
#include "game/core/boot/RuntimeInitializer.h"

#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "engine/picture/Pipeline.h"
#include "engine/picture/SpriteAtlas.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/chara/family/FamilyManager.h"
#include "game/contests/TournamentManager.h"
#include "game/core/platform/AccountManager.h"
#include "game/core/platform/AchievementManager.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/core/update/CommonUpdater.h"
#include "game/core/update/SingletonUpdateRoot.h"
#include "game/core/util/LoadManager.h"
#include "game/debug/DebugRoot.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/scenery/ObjectDitherManager.h"
#include "game/event/EventManager.h"
#include "game/event/lua/LuaManager.h"
#include "game/event/talk/AutoTalkManager.h"
#include "game/event/talk/BustupObjectManager.h"
#include "game/field/PartMapManager.h"
#include "game/field/grass/GrassCutActionController.h"
#include "game/field/grass/InstancedGrassManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/drop/DropIconItemManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineManager.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/message/MessageGroup.h"
#include "game/services/message/MessageManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/menu/happiness/StarBottleRoomManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"

namespace {

// Follows a real object instead of being a plain flag: once the update root is gone, IsInitialized
// is false again and the managers can be created anew.
Life lastUpdateRoot; // of the run that was initialised

// A new object from a built-in template that stays when scenes change.
template <class T>
Ref<T> Create(const std::string& templateName) {
	// The name is the last part of the asset's path, so "GameInfo" loads "Prefab/Util/GameInfo".
	// LoadNow gives the template at once, which lets the caller use the new manager on its next
	// line.
	Ref<SceneObject> object = Assets::LoadNow<SceneObject>("Prefab/Util/" + templateName)->Copy();
	object->KeepAcrossScenes();
	return object->Get<T>();
}

}

// Has to run before InitializeApplication, whose last step asks for the update root created here.
void RuntimeInitializer::InitializeSingletonUtil() {
	Create<Kestle::SingletonUpdateRoot>("SingletonUpdater")->Init();
	Create<util::CommonUpdater>("CommonUpdater");
	Create<scene::SceneChanger>("SceneChanger");
	Create<GrassCutActionController>("GrassCutActionController");
	Create<ObjectDitherManager>("ObjectDitherManager");
}

void RuntimeInitializer::InitializeInputSystem() { Create<InputSystemManager>("InputSystemManager"); }

void RuntimeInitializer::InitializeApplication(bool isAsync) {
	Log::Trace("[InitializeApplication] 186");

	// The position in QualitySettingsId is the level itself, here 7, so reordering the enum would
	// choose another quality.
	Pipeline::Current().qualityLevel = int(QualitySettingsId::Android);
	// Takes a function that needs no UIManager object, so it can be set before the first template
	// is copied.
	SpriteAtlas::SetProvider(&UIManager::OnAtlasRequested);
	// Initialize only prepares the sign-in. The request itself is made by
	// AccountManager::Authenticate.
	Create<account::AccountManager>("AccountManager")->Initialize();
	Create<LoadManager>("LoadManager");
	// The tables come early because later managers read them while they start, such as
	// AchievementManager::Initialize.
	Create<TableAccessor>("TableAccessor")->Load(TableAccessor::LoadType::AssetAddress);
	Create<SystemDataInfo>("SystemDataInfo");

	auto messages = Create<Msg::MessageManager>("MessageManager");
	// GetLastLanguage is called without an instance, so the language is known although
	// SaveDataManager is created further down. It is set before the messages and the font are
	// prepared.
	messages->SetLanguage(Msg::MessageManager::GetAppLanguageCode(SaveDataManager::GetLastLanguage()));
	Msg::MsgGroupLoader::LoadAllMessageGroup();
	messages->InitializeFont();
	messages->InitializeKeyAction();
	messages->InitializeQuestElapsed();

	Create<GameInfo>("GameInfo");
	Create<SaveDataManager>("SaveDataManager");
	Create<CameraManager>("CameraManager");
	Create<PlayerManager>("PlayerManager");
	auto sound = Create<SoundManager>("SoundManager");
	// Without isAsync the sounds are initialised here, before the next manager is created.
	// Otherwise the caller must call Initialize(true) after this function.
	if (!isAsync) sound->Initialize(false);
	Create<AlwaysOnDisplayUIContainer>("AlwaysOnDisplayUI")->Initialize();
	Create<DebugRoot>("DebugRoot");
	Create<evet::EventManager>("EventManager");
	Create<Kestle::Lua::LuaManager>("LuaManager");
	auto effects = Create<EffectManager>("EffectManager");
	if (!isAsync) effects->Initialize(false);
	Create<EnvironmentManager>("EnvironmentManager");
	Create<PartMapManager>("PartMapManager");
	Create<gimmick::GimmickManager>("GimmickManager");
	auto screens = Create<UIManager>("UIManager");
	if (!isAsync) screens->LoadUI(false);
	// Runs in both modes, so with isAsync the canvas is created before the caller starts LoadUI.
	screens->InstantiateUICanvas_DontDestroy();
	Create<BustupObjectManager>("BustupObjectManager");
	Create<ui::AutoTalkManager>("AutoTalkManager");
	// Reads ACHIEVEMENTPARAM and subscribes to GameInfo, so TableAccessor and GameInfo must exist
	// by now.
	Create<AchievementManager>("AchievementManager")->Initialize();
	Create<grass::InstancedGrassManager>("InstancedGrassManager");
	Create<DropIconItemManager>("DropIconItemManager")->Initialize();
	Create<MineManager>("MineManager");
	Create<tournament::TournamentManager>("TournamentManager");
	Create<AnimalHouseManager>("AnimalHouseManager");
	Create<chara::FamilyManager>("FamilyManager");
	Create<ui::StarBottleRoomManager>("StarBottleRoomManager")->Load(isAsync);

	// Kept for the end, so that IsInitialized doesn't report true while managers are still being
	// created.
	lastUpdateRoot = Kestle::SingletonUpdateRoot::Instance().GetLife();
}

bool RuntimeInitializer::IsInitialized() { return !lastUpdateRoot.IsOver(); }
