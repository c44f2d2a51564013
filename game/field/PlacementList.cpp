/*
 * Shows, hides, creates and destroys objects as the conditions of their rows change. Collect makes
 * one entry per mark, and Refresh then compares each entry with its condition. The entry's _obj
 * carries the state between refreshes: if the object is to be instantiated, it is null until
 * Create fills it, and null again once the object is destroyed. Collect has to come first, since
 * without an owner Refresh does nothing.
 */
#include "game/field/PlacementList.h"

#include "engine/base/Failure.h"
#include "engine/base/Text.h"
#include "engine/world/Publish.h"
#include "game/core/util/LoadAndCopy.h"
#include "game/field/PlacementObjectRoot.h"
#include "game/gimmick/PlacementController.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/PlacementParamKeys.h"

#include <algorithm>

using gimmick::PlacementController::CheckPlacementCondition;

void ObjectPlacementInfo::Publish(Publisher& fields) {
	fields.Optional("id", &ObjectPlacementInfo::_id);
	fields.Optional("obj", &ObjectPlacementInfo::_obj);
	fields.Optional("instantiate", &ObjectPlacementInfo::_isInstantiate);
}

COMPONENT(Placement)

void Placement::Publish(Publisher& fields) {
	fields.Required("id", &Placement::_id);
	fields.Optional("instantiate", &Placement::_isInstantiate);
}

ObjectPlacementInfo Placement::Entry(bool isBehindTitle) const {
	auto row = _id;
	if (isBehindTitle) {
		// For GodLake_Switch_01 this looks for Title_GodLake_Switch_01, and keeps the original row
		// if there is none.
		const std::string name = Format("Title_{}", KeyName<PLACEMENTPARAM>(_id));
		row = PLACEMENTPARAM::Defs(FindKey<PLACEMENTPARAM>(name, _id));
	}
	// An instantiated entry starts without an object, which is how Refresh knows that it must
	// create one.
	return {row, _isInstantiate ? nullptr : &Host(), _isInstantiate};
}

void PlacementList::Collect(SceneObject& owner, Ref<SceneObject> defaultParent) {
	// A second call would list every mark twice.
	if (_owner) return;
	_owner = &owner;
	_defaultParent = defaultParent ? defaultParent : _owner;
	CollectBelow(owner);
}

// A template that stands in the scene from the start is a part of the scene, with all its marks.
void PlacementList::CollectBelow(const SceneObject& object) {
	// A mark comes before those below it, and one on the owner itself isn't taken.
	for (const SceneObject* child : object.Children()) {
		if (const Ref<Placement> mark = child->Get<Placement>()) _entries.push_back(mark->Entry(_form == Form::Title));
		CollectBelow(*child);
	}
}

Ref<SceneObject> PlacementList::Find(PLACEMENTPARAM::Defs id) const {
	const auto found = std::ranges::find(_entries, id, &ObjectPlacementInfo::_id);
	return found == _entries.end() ? nullptr : found->_obj;
}

Task<> PlacementList::Refresh() {
	// The owner is tested on each pass, because it can go while a placement is being created.
	for (int i = 0; i < int(_entries.size()) && _owner; i++) co_await FailAlone("a placement", Refresh(i));
}

Task<> PlacementList::Refresh(int index) {
	ObjectPlacementInfo& entry = _entries[index];
	const bool isWanted = CheckPlacementCondition(entry._id, entry._obj);
	if (!entry._isInstantiate) {
		if (entry._obj) entry._obj->SetActive(isWanted);
	} else if (!entry._obj) {
		if (isWanted) co_await Create(index);
	} else if (!isWanted) {
		if (_form != Form::Root) entry._obj->SetActive(false);
		// Clears the entry as well, so that a later refresh can create the object anew.
		std::exchange(entry._obj, nullptr)->Destroy();
	} else if (const auto nested = entry._obj->Get<PlacementObjectRoot>(); nested && _form < Form::Background) {
		// The comparison relies on the order of Form: only Root and PlacementRoot come before
		// Background.
		co_await nested->RefreshPlacementCondition();
	}
}

Task<> PlacementList::Create(int index) {
	// Callers outside this class pass an index, too; at() throws if it is out of range.
	ObjectPlacementInfo& entry = _entries.at(index);
	const PLACEMENTPARAM& row = TableAccessor::PlacementParam()->Item(entry._id);
	const Ref<SceneObject> made =
		co_await util::LoadAndCopy(std::string(row.asset_path), [&](const SceneObject& original) -> Ref<SceneObject> {
			if (!_owner || entry._obj) return nullptr; // the map has gone, or another refresh was faster
			// Stored before anything else waits, so that a refresh in the meantime finds the
			// object and doesn't make a second one.
			entry._obj = original.Copy();
			entry._obj->SetParent(ParentFor(row));
			return entry._obj;
		});
	if (!made || _form == Form::Background) co_return;
	// Does the first pass over the template's own placements.
	if (const auto nested = made->Get<PlacementObjectRoot>()) co_await nested->Initialize();
}

Ref<SceneObject> PlacementList::ParentFor(const PLACEMENTPARAM& row) const {
	// A template's own list ignores the attach target. An empty name, or one that isn't found,
	// leads to the default parent.
	const bool hasTarget = _form != Form::PlacementRoot && !row.attach_target_name.empty();
	const Ref<SceneObject> target = hasTarget ? _owner->Find(row.attach_target_name) : nullptr;
	return target ? target : _defaultParent;
}
