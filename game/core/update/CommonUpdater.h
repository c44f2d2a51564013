#pragma once

#include "game/core/update/FailureLog.h"
#include "game/core/update/ICommonUpdateBehaviour.h"
#include "game/core/update/SingletonBehaviour.h"

#include <vector>

namespace util {

// Updates ordinary objects every frame, except while a menu covers the field or the player travels.
// An object registers, gets an index, and switches on the phases that it needs.
class CommonUpdater : public SingletonBehaviour<CommonUpdater> {
public:
	enum class UpdateType : int { Update = 0, Fixed = 1, Late = 2 };

	int Registerbehaviour(ICommonUpdateBehaviour& obj);
	void RegisterUpdateFlag(int index, UpdateType type);
	// The object isn't called any more, even in this frame. Its index can be reused after the late phase.
	void UnRegisterbehaviour(int index);

	void OnCreate() override;
	void ExternalUpdate(float dt) override;
	void ExternalFixedUpdate(float dt) override;
	void ExternalLateUpdate(float dt) override;
	void SetUpdateType() override { SetValidUpdateType(ValidUpdateType::Event); }

private:
	static constexpr int MAX_BEHAVIOUR_LIMIT = 10000; // initial capacity

	struct Entry {
		Ref<ICommonUpdateBehaviour> behaviour;
		bool phases[3] = {};
		bool used = false;
		bool leaving = false;
	};

	static bool DisAbleUpdate();
	bool IsRegistered(int index) const {
		return index >= 0 && index < int(_behaviours.size()) && _behaviours[index].used;
	}
	void Walk(UpdateType type, void (ICommonUpdateBehaviour::*call)());

	std::vector<Entry> _behaviours; // indexed by registration
	std::vector<int> _removeIndexList;
	std::vector<int> _unUsedIndex; // free indices; the last one is reused first
	FailureLog _failures;
};

} // namespace util
