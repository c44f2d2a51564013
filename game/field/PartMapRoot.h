#pragma once

#include "engine/world/SceneObject.h"
#include "game/field/PartMapFieldEntityBase.h"
#include "game/field/PlacementList.h"
#include "game/field/SeasonTextureController.h"
#include "game/field/Staging.h"

#include <vector>

class GrazingController;
class SoundTriggerArea;

// The root of a part map, on the first root object of its scene. It registers with the part-map manager,
// initialises its entities, and forwards the world's events to them. Errors of a step or an entity are logged, and
// don't affect the others.
//
//	Object 'Area_001' { PartMapRoot { partMap = 'Area_001' }, … }
class PartMapRoot : public Component {
public:
	PARTMAP::Defs PartMapID() const { return _partMapID; }
	Vector3 PartMapCenterPosition() const { return _centerPosition; }
	Ref<SceneObject> RootSceneObject() const { return &Host(); }
	SeasonTextureController& SeasonTexCtrl() { return _seasonTexCtrl; }
	Ref<GrazingController> GrazeController() const { return _grazeController; } // the pasture, if there is one
	Ref<SceneObject> GetStagingObj(Staging staging) const;

	// The component of type T on the object of the first entity that has one, or of all entities.
	template <class T>
	Ref<T> GetFieldEntity() const {
		for (const Ref<PartMapFieldEntityBase>& entity : _fieldEntities) {
			if (const Ref<T> found = entity ? entity->Host().Get<T>() : nullptr) return found;
		}
		return nullptr;
	}
	template <class T>
	void GetFieldEntities(std::vector<Ref<T>>& res) const {
		res.clear();
		for (const Ref<PartMapFieldEntityBase>& entity : _fieldEntities) {
			if (const Ref<T> found = entity ? entity->Host().Get<T>() : nullptr) res.push_back(found);
		}
	}

	// Called by the manager, in this order, after the root has registered.
	void InitializePre();
	Task<> InitializeAfter();
	bool IsInitialized() const { return _initialized; }
	void ExternalUpdate(float dt);

	Task<> OnDayFinished();
	void OnBecomeNight();
	void OnBecomeMorning();
	void OnTournament(bool isTournament);
	void OnWeatherChanged();
	void AddSoundTriggerArea(Ref<SoundTriggerArea> soundTrigger) { _soundTriggerAreaList.push_back(soundTrigger); }

	Task<> RefreshPlacementCondition();
	Task<> CreatePlacementObject(int index) { co_await _objPlacementList.Create(index); }
	// Creates the player's house and barn at their present levels, if this is their map.
	Task<> SetupMyHome();

	bool UnloadFlag = false; // a travel is about to unload the map
	void ActivateUnloadFlag() { UnloadFlag = true; }

	void OnDisplayInfo();

	void OnStart() override;
	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	Task<> Initialize();
	Task<> CreateColonies();
	template <class Call>
	void TellEntities(Call call);
	Task<> AwaitEntities(Task<> (PartMapFieldEntityBase::*operation)());

	PARTMAP::Defs _partMapID = PARTMAP::Default;
	std::vector<Ref<PartMapFieldEntityBase>> _fieldEntities; // all entities below the root, unless the scene lists them
	SeasonTextureController _seasonTexCtrl;
	PlacementList _objPlacementList{PlacementList::Form::Root};
	std::vector<StagingInfo> _objStagingList;
	Ref<GrazingController> _grazeController;
	std::vector<Ref<SoundTriggerArea>> _soundTriggerAreaList;
	PartMapContext _context;
	Vector3 _centerPosition;
	bool _initialized = false;
};
