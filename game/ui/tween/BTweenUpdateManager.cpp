/*
 * Holds the list of running tweens and steps them from a single component, on an object that Add
 * creates on demand. Add enters a tween at once, while Remove only notes it until the end of
 * OnUpdate.
 */
#include "game/ui/tween/BTweenUpdateManager.h"

#include "engine/world/Publish.h"
#include "game/ui/tween/BTweenBase.h"

#include <algorithm>

COMPONENT(BTweenUpdateManager)

Ref<BTweenUpdateManager> BTweenUpdateManager::_instance;

void BTweenUpdateManager::Add(Ref<BTweenBase> btween) {
	if (!btween) return;
	if (!_instance) {
		Ref<SceneObject> keeper = SceneObject::Create("BTween Time Keeper");
		keeper->KeepAcrossScenes();
		_instance = keeper->Add<BTweenUpdateManager>();
	}
	auto& tweens = _instance->_btweensList;
	if (std::find(tweens.begin(), tweens.end(), btween) == tweens.end()) tweens.push_back(btween);
	// Cancels a pending removal, or a tween stopped and started again in one frame would drop out
	// of the list.
	std::erase(_instance->_removeList, btween);
}

void BTweenUpdateManager::Remove(Ref<BTweenBase> btween) {
	if (btween && _instance) _instance->_removeList.push_back(btween);
}

const std::vector<Ref<BTweenBase>>* BTweenUpdateManager::List() {
	return _instance ? &_instance->_btweensList : nullptr;
}

void BTweenUpdateManager::OnUpdate() {
	// By index: tweens that begin meanwhile take their first step in this frame.
	for (std::size_t i = 0; i < _btweensList.size();) {
		// A copy, because a tween that begins during the call can make the vector reallocate.
		Ref<BTweenBase> tween = _btweensList[i];
		if (!tween) {
			_btweensList.erase(_btweensList.begin() + std::ptrdiff_t(i));
			continue;
		}
		i++;
		try {
			tween->OnTimeKeeperUpdate();
		} catch (...) {
			LogCaughtError(tween ? tween->Describe().c_str() : "a tween that is gone");
			if (tween) tween->StopInternal(false); // ends tasks that wait for the tween
		}
	}
	// Erasing only now keeps the loop's index valid.
	for (const Ref<BTweenBase>& tween : _removeList) std::erase(_btweensList, tween);
	_removeList.clear();
}
