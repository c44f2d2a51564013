// How the gimmick manager makes characters and models from their rows.

#include "engine/base/Notice.h"
#include "engine/navigation/NavMeshAgent.h"
#include "engine/physics/Rigidbody.h"
#include "engine/picture/Texture.h"
#include "game/chara/CharacterUtil.h"
#include "game/chara/ai/BehaviorTreeAsset.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/util/LoadAndCopy.h"
#include "game/event/EventController.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/BehaviorTreeAssetParam.h"
#include "masterdata/CustomizeTexturePath.h"
#include "masterdata/EventPattern.h"
#include "masterdata/NavMeshAgentParam.h"
#include "masterdata/SeasonalTexturePath.h"
#include "masterdata/StageObjectModel.h"

namespace gimmick {

namespace {

// What the load gives; one that fails is logged and gives none.
template <class T>
Task<Ref<T>> OrNone(Task<Ref<T>> load) {
	// Cancelled is passed on, so that a caller who gave up isn't taken for an asset that failed.
	// Its handler has to stand before the general one, which would catch it too.
	try {
		co_return co_await load;
	} catch (const Cancelled&) {
		throw;
	} catch (...) {
		LogCaughtError("the gimmick manager");
	}
	co_return nullptr;
}

// Loads an asset, which is never released.
template <class T>
Task<Ref<T>> Keep(std::string path, AssetLoadPriority priority = AssetLoadPriority::Default) {
	// The request is held by this coroutine until its load has finished.
	const auto request = std::make_shared<util::AssetLoadRequestCue<T>>("", std::move(path), false, priority);
	co_return co_await OrNone(request->AwaitRequestFinished());
}

std::string PathOf(Id<STAGEOBJECTMODEL> model) {
	const auto models = TableAccessor::StageObjectModel();
	// Id 0 and ids without a row give an empty path instead of a failed lookup.
	return model != 0 && models->HasRecord(model) ? std::string(models->Item(model).template_name) : "";
}

void AddTalk(SceneObject& object, const EVENTPATTERN& pattern) {
	// An object that has a controller already keeps it, and the pattern's events are added to it.
	const Ref<evet::EventController> controller = object.GetOrAdd<evet::EventController>();
	controller->Cursor = pattern.cursor;
	for (const auto& event : pattern.events) {
		// Ids below 1 are unused slots of the row. The distance is the same for the whole pattern,
		// the priority belongs to the event.
		if (event.id >= 1) controller->AddEvent(event.id, pattern.distance, event.priority);
	}
}

}

// Models

Task<Ref<SceneObject>> GimmickManager::CreateStageObj(Id<STAGEOBJECTMODEL> modelId, CancellationToken cancelToken,
													  Ref<SceneObject> parent, Priority priority) {
	// A reference to a destroyed object tests as none, just like a parent that was never given.
	// hasParent remembers which it was: without a parent the copy stands alone, but if the parent
	// has gone no copy is made.
	const auto copy = [parent, hasParent = bool(parent)](const SceneObject& original) {
		return hasParent && !parent ? nullptr : original.Copy(parent); // the parent may go while the model loads
	};
	return OrNone(util::LoadAndCopy(PathOf(modelId), copy, std::move(cancelToken), priority));
}

Task<Ref<SceneObject>> GimmickManager::CacheStageObj(Id<STAGEOBJECTMODEL> modelId, CancellationToken cancelToken,
													 Priority priority) {
	// Gives the loaded original and not a copy, so a change to it reaches everyone who uses it.
	// The token isn't passed to the load: a cancelled call still waits for the asset and throws
	// only then.
	const Ref<SceneObject> original = co_await Keep<SceneObject>(PathOf(modelId), priority);
	cancelToken.ThrowIfCancellationRequested();
	co_return original;
}

// Characters

Task<Ref<SceneObject>> GimmickManager::CreateCharacter(Id<CHARACTERPARAM> param, CancellationToken cancelToken,
													   Priority priority, Vector3 position, Quaternion quaternion) {
	// Position and rotation are captured by value, because this function returns before the load
	// has finished.
	const auto copy = [=](const SceneObject& original) { return original.Copy(position, quaternion); };
	const std::string path(CharacterUtil::GetTemplatePath(param));
	return OrNone(util::LoadAndCopy(path, copy, std::move(cancelToken), priority));
}

Task<Ref<SceneObject>> GimmickManager::CreateNpc(Id<CHARACTERPARAM> param, CancellationToken cancelToken,
												 Priority priority) {
	const CHARACTERPARAM& row = TableAccessor::CharacterParam()->Item(param);
	const std::string treePath(TableAccessor::BehaviorTreeAssetParam()->Item(row.ai_asset).asset_path);
	// The tree comes first and takes no token, so a cancellation shows only with the character. A
	// tree that fails to load is none, and the character is made all the same.
	const Ref<bt::BehaviorTreeAsset> tree = co_await CreateBehaviorTreeAsset(treePath, priority);
	const Ref<SceneObject> object = co_await CreateCharacter(param, std::move(cancelToken), priority);
	if (!object) co_return nullptr;

	// A template that brings its own NpcCharacter keeps the parameter and tree it has. Only one
	// added here gets them from the row.
	if (!object->Get<chara::NpcCharacter>()) {
		const Ref<chara::NpcCharacter> npc = object->Add<chara::NpcCharacter>();
		npc->_characterParam = param.Key();
		npc->_btAsset = tree;
	}
	if (const Ref<Rigidbody> body = object->Get<Rigidbody>()) {
		body->SetMass(row.Rigidbody.mass);
		body->SetDrag(0);
	}
	// An event list of 0 means that the character has nothing to say.
	if (row.eventlist > 0) AddTalk(*object, TableAccessor::EventPattern()->Item(row.eventlist));
	co_return object;
}

Task<Ref<SceneObject>> GimmickManager::CreateNpc(Id<CHARACTERPARAM> param, Vector3 pos, Quaternion rot) {
	// The other overload builds the character, here with its default token and priority. What
	// follows only places it.
	const Ref<SceneObject> object = co_await CreateNpc(param);
	if (!object) co_return nullptr;
	const Ref<chara::CharacterBase> character = object->Get<chara::CharacterBase>();
	character->SetPos(pos);
	character->SetRotate(rot);
	character->ClothDistanceDisable(true);
	// The pose is set on the object as well as on the character, and before the agent is added.
	object->SetPose(pos, rot);
	SetupNavMeshAgent(*object, param);
	co_return object;
}

Task<Ref<bt::BehaviorTreeAsset>> GimmickManager::CreateBehaviorTreeAsset(std::string filePath, Priority priority) {
	return Keep<bt::BehaviorTreeAsset>(std::move(filePath), priority);
}

void GimmickManager::SetupNavMeshAgent(SceneObject& charaObj, Id<CHARACTERPARAM> param) {
	const NAVMESHAGENTPARAM::Defs walker = TableAccessor::CharacterParam()->Item(param).nav_mesh_agent_param;
	// Characters without a row for walking get no agent, and one on the template is left as it is.
	if (walker < 1) return;
	const NAVMESHAGENTPARAM& row = TableAccessor::NavMeshAgentParam()->Item(walker);
	NavMeshAgent& agent = *charaObj.GetOrAdd<NavMeshAgent>();
	agent.speed = row.speed;
	agent.angularSpeed = row.angular_speed;
	agent.acceleration = row.acceleration;
	agent.autoBraking = row.auto_braking != 0;
	agent.baseOffset = row.base_offset;
	agent.radius = row.radius;
	agent.height = row.height;
	// The agent is left switched off, so it doesn't move the character until something enables it.
	agent.SetEnabled(false);
}

// Textures

Task<Ref<Texture>> GimmickManager::GetCustomizeTexture(Id<CUSTOMIZETEXTUREPATH> textureId,
													   CancellationToken cancelToken) {
	if (textureId == 0) co_return nullptr;
	// Tests for the key and not for the texture, so an entry that holds none counts as found.
	if (!_charaTextureCache.contains(textureId)) {
		const Ref<Texture> texture =
			co_await Keep<Texture>(std::string(TableAccessor::CustomizeTexturePath()->Item(textureId).path));
		// Throws before the cache is written, so a cancelled call leaves no entry and the next one
		// asks again.
		cancelToken.ThrowIfCancellationRequested();
		_charaTextureCache[textureId] = texture; // also none: it isn't looked for again
	}
	co_return _charaTextureCache[textureId];
}

Task<Ref<Texture>> GimmickManager::GetSeasonalTexture(Id<SEASONALTEXTUREPATH> label) {
	Ref<Texture>& texture = _seasonalTextureCache[label];
	// Tests the texture and not the key: unlike a customize texture, one that failed to load is
	// tried again at the next call.
	if (!texture) texture = co_await Keep<Texture>(std::string(TableAccessor::SeasonalTexturePath()->Item(label).path));
	co_return texture;
}

} // namespace gimmick
