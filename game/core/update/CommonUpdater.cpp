/*
 * Keeps the registered objects in a table and calls, in each phase, those whose flag for that
 * phase is set. All three phases pause while the main menu or the option menu is open or
 * PartMapManager is running. Unregistering clears an entry's flags at once, but its index becomes
 * free only at the end of a late phase that isn't paused, so no new object takes over an index in
 * the middle of a walk.
 */
#include "game/core/update/CommonUpdater.h"

#include "engine/world/Publish.h"
#include "game/field/PartMapManager.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/title/options/OptionMenuManager.h"

#include <algorithm>
#include <iterator>
#include <utility>

namespace util {

COMPONENT(CommonUpdater)

void CommonUpdater::OnCreate() {
	SingletonBehaviour::OnCreate();
	_behaviours.reserve(MAX_BEHAVIOUR_LIMIT);
	_unUsedIndex.reserve(MAX_BEHAVIOUR_LIMIT);
}

int CommonUpdater::Registerbehaviour(ICommonUpdateBehaviour& obj) {
	int index = int(_behaviours.size());
	if (_unUsedIndex.empty()) {
		_behaviours.emplace_back();
	} else {
		index = _unUsedIndex.back();
		_unUsedIndex.pop_back();
	}
	_behaviours[index] = {.behaviour = &obj, .used = true};
	return index;
}

void CommonUpdater::RegisterUpdateFlag(int index, UpdateType type) {
	if (type < UpdateType::Update || type > UpdateType::Late || !IsRegistered(index)) return;
	_behaviours[index].phases[int(type)] = true;
}

void CommonUpdater::UnRegisterbehaviour(int index) {
	if (!IsRegistered(index)) return;
	Entry& entry = _behaviours[index];
	std::fill(std::begin(entry.phases), std::end(entry.phases), false);
	// A second call before the late phase must not queue the index again, or two later objects
	// would be given the same one.
	if (!std::exchange(entry.leaving, true)) _removeIndexList.push_back(index);
}

bool CommonUpdater::DisAbleUpdate() {
	return (MainMenuManager::ExistsInstance() && MainMenuManager::Instance()->IsOpenMainMenu()) ||
		   (OptionMenuManager::ExistsInstance() && OptionMenuManager::Instance()->IsOpenOptionMenu()) ||
		   (PartMapManager::ExistsInstance() && PartMapManager::Instance()->IsRunning());
}

void CommonUpdater::Walk(UpdateType type, void (ICommonUpdateBehaviour::*call)()) {
	// Size and entries are read afresh by index, since registering can make the vector reallocate.
	// An object appended during the walk is still reached by it.
	for (std::size_t i = 0; i < _behaviours.size(); i++) { // an object may register others
		if (!_behaviours[i].phases[int(type)]) continue;
		try {
			if (ICommonUpdateBehaviour* behaviour = _behaviours[i].behaviour.Get()) (behaviour->*call)();
		} catch (...) {
			_failures.LogCaught(dynamic_cast<const Object*>(_behaviours[i].behaviour.Get()));
		}
	}
}

void CommonUpdater::ExternalUpdate(float) {
	if (!DisAbleUpdate()) Walk(UpdateType::Update, &ICommonUpdateBehaviour::ExternalUpdate);
}

void CommonUpdater::ExternalFixedUpdate(float) {
	if (!DisAbleUpdate()) Walk(UpdateType::Fixed, &ICommonUpdateBehaviour::ExternalFixedUpdate);
}

void CommonUpdater::ExternalLateUpdate(float) {
	if (DisAbleUpdate()) return;
	Walk(UpdateType::Late, &ICommonUpdateBehaviour::ExternalLateUpdate);
	for (int index : _removeIndexList) {
		_behaviours[index] = {};
		_unUsedIndex.push_back(index);
	}
	_removeIndexList.clear();
}

} // namespace util
