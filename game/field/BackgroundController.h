#pragma once

#include "game/field/PlacementList.h"
#include "game/field/SeasonTextureController.h"
#include "game/field/Staging.h"

#include <vector>

struct CHARACTERGATEPLACEMENTPARAM;

// The root of the background scene, which is loaded with the first travel and stays until the title. The
// scene has everything that belongs to no single map: far scenery, event objects, staged effects and the villagers'
// gates.
class BackgroundController : public Component {
public:
	// Called at the end of each travel: refreshes the placements, and the first time creates the gates.
	Task<> StartAsync();
	bool IsInitialized() const { return _isInitialized; }

	SeasonTextureController& SeasonTexCtrl() { return _seasonTexCtrl; }
	void SetActiveViewRoots(bool active);
	void SetEventRoot(bool active);

	Ref<SceneObject> GetPlacementObj(PLACEMENTPARAM::Defs id) const { return _objPlacementList.Find(id); }
	Task<> RefreshPlacementCondition();
	Task<> CreatePlacementObject(int index) { co_await _objPlacementList.Create(index); }
	Task<> OnDayFinished() { return RefreshPlacementCondition(); }

	void PlayStaging(Staging staging);
	void EndStaging(Staging staging);
	void SetStagingSE(Staging staging, bool enable);

	void OnStart() override;
	static void Publish(Publisher& fields);

private:
	Task<> InitializeCharacterGate();
	Task<> CreateGate(const CHARACTERGATEPLACEMENTPARAM& row);
	std::vector<Ref<StagingBase>> StagingsOf(Staging staging) const;

	std::vector<Ref<SceneObject>> _objRoots; // groups of scenery
	SeasonTextureController _seasonTexCtrl;
	PlacementList _objPlacementList{PlacementList::Form::Background};
	Ref<SceneObject> _placementRoot;
	Ref<SceneObject> _eventRoot;
	bool _isInitialized = false;
};
