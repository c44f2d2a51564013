#pragma once

#include "engine/world/Component.h"
#include "game/core/util/AssetLoadRequestCue.h"
#include "game/field/PartMapContext.h"
#include "game/masterdata/Id.h"

#include <unordered_map>

struct STAGEOBJECTMODEL;

enum class FieldEntityType : int32_t { None, CropField, ItemPoint, Fishing, Tree, Stone, Other };

// Base of the entities of a part map: a field, a group of trees, a fishing spot. The map's root finds its
// entities and calls them one after another, in the order of the scene; it awaits each task before it
// calls the next entity.
class PartMapFieldEntityBase : public Component {
public:
	FieldEntityType EntityType = FieldEntityType::None;

	// Called on all entities of the map before Initialize is called on any.
	virtual void InitializePre() {}
	virtual Task<> Initialize(PartMapContext context);
	// Called in each frame while the player is near, once all entities of the map are initialised.
	virtual void ExternalUpdate(float dt) = 0;

	virtual Task<> OnDayFinished();
	virtual void OnBecomeNight() {}
	virtual void OnBecomeMorning() {}
	virtual void OnTournament(bool isTournamentBusy) {}
	virtual Task<> RefreshPlacementCondition();
	virtual void OnDisplayInfo() {}

	// Called when the map is being unloaded.
	virtual void Terminate() { _objectCache.clear(); }
	// Cancels the tasks that were started with the entity's token.
	virtual void CancelTask() { _onDestroyCancelTokenSource.Cancel(); }

	// Creates a model below `parent`; none for model 0 and for one that can't be loaded.
	Task<Ref<SceneObject>> CreateStageObj(Id<STAGEOBJECTMODEL> modelId, CancellationToken cancelToken,
										  Ref<SceneObject> parent,
										  AssetLoadPriority priority = AssetLoadPriority::Default);

	CancellationToken DestroyToken() const { return _onDestroyCancelTokenSource.Token(); }

	void OnDestroy() override { _onDestroyCancelTokenSource.Cancel(); }
	static void Publish(Publisher& fields);

protected:
	CancellationTokenSource _onDestroyCancelTokenSource;
	std::unordered_map<int32_t, Ref<SceneObject>> _objectCache;
};
