#pragma once

#include "engine/base/OrderedMap.h"
#include "engine/base/Owned.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/core/util/AssetLoadRequestCue.h"
#include "game/masterdata/Id.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/MyHomeLevel.h"
#include "masterdata/PartMapSettings.h"
#include "masterdata/Scene.h"

#include <map>
#include <memory>
#include <vector>

class GrazingController;
class Material;
class Texture;
struct CUSTOMIZETEXTUREPATH;
struct SEASONALTEXTUREPATH;
struct SEASONALTEXTUREVARIATION;
struct STAGEOBJECTMODEL;
namespace bt {
class BehaviorTreeAsset;
}
namespace chara {
class CharacterBase;
class NpcCharacter;
}
namespace fishing {
class FishingData;
}

namespace gimmick {

class CharaScheduleControllerManager;
class CharacterGateUpdater;
class CharacterPopParamData;
class NpcGenerator;
class NpcQuestStartEventListData;
class PlayerAnimalHouse;

// The hub of what lives and stands in the field. It makes characters and models from their rows
// (GimmickCreation.cpp), updates the characters near the player, keeps the season's materials and builds the
// player's home (GimmickHome.cpp), and passes on the day's end and travels to gates, schedules and generators.
class GimmickManager : public SingletonBehaviour<GimmickManager> {
public:
	enum ActiveLevel : int { Lv_1, Lv_2 };
	enum HomeLv : int { Lv0, Lv1, Lv2, Lv3 };

	static constexpr int ASYNC_LOAD_CHARA_CATEGORY = 1; // those who are there before the screen opens: people
	static constexpr float ACTIVE_RANGE_1 = 20;
	static constexpr float ACTIVE_RANGE_2 = 30;
	static constexpr float ACTIVE_RANGE_SQ[] = {400, 900};

	GimmickManager();
	~GimmickManager() override;

	// Making things. Each gives none for row 0 or an empty path, and logs one that can't be loaded. A copy keeps
	// its template loaded.
	using Priority = AssetLoadPriority;
	Task<Ref<SceneObject>> CreateStageObj(Id<STAGEOBJECTMODEL> modelId, CancellationToken cancelToken = {},
										  Ref<SceneObject> parent = nullptr, Priority priority = Priority::Default);
	// Loads a model ahead of its use, for good, and gives its template.
	Task<Ref<SceneObject>> CacheStageObj(Id<STAGEOBJECTMODEL> modelId, CancellationToken cancelToken = {},
										 Priority priority = Priority::Default);
	// A copy of the character's template, without AI and events.
	Task<Ref<SceneObject>> CreateCharacter(Id<CHARACTERPARAM> param, CancellationToken cancelToken = {},
										   Priority priority = Priority::Default, Vector3 position = {},
										   Quaternion quaternion = {});
	// A figure with its AI and its events; the second overload also places it and gives it a navigation agent.
	Task<Ref<SceneObject>> CreateNpc(Id<CHARACTERPARAM> param, CancellationToken cancelToken = {},
									 Priority priority = Priority::Default);
	Task<Ref<SceneObject>> CreateNpc(Id<CHARACTERPARAM> param, Vector3 pos, Quaternion rot);
	Task<Ref<bt::BehaviorTreeAsset>> CreateBehaviorTreeAsset(std::string filePath,
															 Priority priority = Priority::Default);
	static void SetupNavMeshAgent(SceneObject& charaObj, Id<CHARACTERPARAM> param);
	Task<Ref<Texture>> GetCustomizeTexture(Id<CUSTOMIZETEXTUREPATH> textureId, CancellationToken cancelToken = {});

	// Objects enter themselves when they are made. A character is initialised within the next frames.
	void RegisterGate(Ref<SceneObject> obj);
	void UnregisterGate(Ref<SceneObject> obj);
	void RegisterNpc(Ref<SceneObject> obj) { _initList.push_back(obj); }
	void UnregisterNpc(Ref<SceneObject> obj);
	void ChangeBelongScene(chara::NpcCharacter& npc, SCENE::Defs sceneId);
	void RegisterNpcGenerator(Ref<NpcGenerator> npcGen) { _npcGenerator.push_back(npcGen); }
	void RegisterGimmick(Ref<SceneObject> obj) { _gimmickList.push_back(obj); }
	void UnregisterGimmick(Ref<SceneObject> obj) { std::erase(_gimmickList, obj); }
	void DeleteCharacter();

	using Characters = std::vector<Ref<chara::CharacterBase>>;
	const Characters& GetNpcList() const { return _npcList; }
	// Among those that are updated in this frame, by the name of its object.
	Ref<chara::CharacterBase> GetUpdatableNpc(std::string_view name) const;
	const std::vector<Ref<SceneObject>>& GetGimmickList() const { return _gimmickList; }
	static bool IsInActiveRange(const SceneObject& obj, ActiveLevel lv);

	CharaScheduleControllerManager& CharaSchedule() const { return *_charaScheduleManager; }
	fishing::FishingData& FishingData() const { return *_fishingData; }
	Ref<NpcQuestStartEventListData> NpcStartQuestEventData() const { return _npcStartQuestEventContainer; }
	Ref<CharacterPopParamData> CharaPopParam() const { return _charaPopParam; }
	Ref<GrazingController> ActiveGrazingController; // set by the pasture itself

	// Lets villagers find their places anew; the second also lets the maps' objects and the map's icons.
	void RefreshNpcPlacementCondition();
	static void RefreshPlacementConditionImpl();

	// The day. The first half of its end changes saved records, the second what stands in the world.
	void OnDayFinishedPre();
	void OnDayFinishedLater();
	void OnBecomeNight();
	void OnBecomeMorning() {}

	// A travel, in this order. Nothing is updated from the request until the arrival.
	void SetRequestedfastTravelFlag() { _isRequestedFastTravel = true; }
	void RequestFastTravel();
	Task<> OnFinishedFastTravelPreFadeFinish(PARTMAPSETTINGS::Defs partmapSettingsId);
	Task<> OnFinishedFastTravelAfterFadeFinish();
	bool IsRequestedFastTravel() const { return _isRequestedFastTravel; }

	// The one copy of a material that wears the season's textures; none when its name is no row of their table.
	Task<Ref<Material>> GetCachedMaterial(Ref<Material> material);
	Task<Ref<Texture>> GetSeasonalTexture(Id<SEASONALTEXTUREPATH> label);
	// The row that a material is named after; -1: none.
	static int32_t VariationOf(const Material& material);
	Task<> ChangeSeasonalTextureImpl(Id<SEASONALTEXTUREVARIATION> label, Ref<Material> m);
	Task<> ChangeSeasonalTextureOnDayFinished();
	Task<> ChangeSeasonalTextureOnTitle();
	void ClearMaterialCache();

	// The levels, 0 to 3, of house, barn, kitchen, storage and bag. They are event flags.
	static int32_t CalcMyHomeLevel(Id<MYHOMELEVEL> id);
	static void RiseMyHomeLevel(Id<MYHOMELEVEL> id);
	static MYHOMELEVEL::Defs CalcMyKitchenId();
	// Builds house and barn below their marks, in place of those that stood there.
	Task<> SetupMyHome(Ref<SceneObject> housePos, Ref<SceneObject> animalHousePos);

	void OnLoadFinished();
	void GoTitle();
	void OnDisplayInfo() const;
	void DispCachedMaterial() const;

	void OnCreate() override;
	void ExternalUpdate(float dt) override;
	void ExternalFixedUpdate(float dt) override;
	void ExternalLateUpdate(float dt) override;
	void SetUpdateType() override;
	static void Publish(Publisher& fields);

private:
	CharacterGateUpdater& GateUpdaterOf(int category);
	bool IsResting() const;
	void InitializeWaitingNpcs();
	void InitializeNpc(chara::NpcCharacter& npc);
	void UpdateGates();
	void ForgetDestroyedNpcs();
	void ChooseUpdatableNpcs();
	void UpdateNpcs(void (chara::CharacterBase::*update)());
	void TellGenerators(void (NpcGenerator::*operation)());
	Task<> RefreshGatesOnDayFinish();

	Task<> TrySetSeasonalTexture(Ref<Material> m, std::string_view name, Id<SEASONALTEXTUREPATH> textureId);
	Task<Ref<SceneObject>> SetupMyHomeImpl(MYHOMELEVEL::Defs id, Ref<SceneObject> houseObj);

	std::vector<Ref<SceneObject>> _initList; // characters that wait to be initialised, oldest first
	Characters _npcList;
	std::map<int32_t, Characters> _npcDic; // by scene
	Characters _updatableList;
	std::vector<Ref<SceneObject>> _gimmickList;
	OrderedMap<int, std::unique_ptr<CharacterGateUpdater>> _characterGateList; // by the characters' category
	std::vector<Ref<NpcGenerator>> _npcGenerator;
	std::unique_ptr<CharaScheduleControllerManager> _charaScheduleManager;
	std::unique_ptr<fishing::FishingData> _fishingData;
	Ref<CharacterPopParamData> _charaPopParam;
	Ref<NpcQuestStartEventListData> _npcStartQuestEventContainer;
	Ref<PlayerAnimalHouse> _animalHouse;

	OrderedMap<int32_t, Ref<Material>> _sharedMaterialCache; // by SEASONALTEXTUREVARIATION
	std::map<int32_t, Owned<Material>>
		_seasonalMaterials; // likewise; whoever wears one keeps it when the cache is cleared
	std::map<int32_t, Ref<Texture>> _seasonalTextureCache;
	std::map<int32_t, Ref<Texture>> _charaTextureCache;

	bool _isRequestedFastTravel = false;
	bool _isProcessingPlacementCondition = false;
	bool _isProcessingTextureChange = false;
};

} // namespace gimmick
