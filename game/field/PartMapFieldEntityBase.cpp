/*
 * Supplies the defaults for entities that override nothing, and passes the creation of models on
 * to the GimmickManager.
 */
#include "game/field/PartMapFieldEntityBase.h"

#include "engine/world/Publish.h"
#include "game/gimmick/GimmickManager.h"

void PartMapFieldEntityBase::Publish(Publisher& fields) {
	fields.Optional("entityType", &PartMapFieldEntityBase::EntityType);
}

// Takes a frame even with nothing to do, so a root that awaits its entities in turn spreads them
// over several frames.
Task<> PartMapFieldEntityBase::Initialize(PartMapContext) { co_await NextFrame(); }
Task<> PartMapFieldEntityBase::OnDayFinished() { co_return; }
Task<> PartMapFieldEntityBase::RefreshPlacementCondition() { co_return; }

Task<Ref<SceneObject>> PartMapFieldEntityBase::CreateStageObj(Id<STAGEOBJECTMODEL> modelId,
															  CancellationToken cancelToken, Ref<SceneObject> parent,
															  AssetLoadPriority priority) {
	return gimmick::GimmickManager::Instance()->CreateStageObj(modelId, std::move(cancelToken), parent, priority);
}
