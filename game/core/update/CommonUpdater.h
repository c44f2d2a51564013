#pragma once

#include "game/core/update/FailureLog.h"
#include "game/core/update/ICommonUpdateBehaviour.h"
#include "game/core/update/SingletonBehaviour.h"

#include <vector>

namespace util {

// Drives ordinary objects that need to work each frame but rest while a menu covers the
// field or the player travels. An object registers, gets an index, and switches on its phases.
class CommonUpdater : public SingletonBehaviour<CommonUpdater> {
public:
	enum class UpdateType : int { Update = 0, Fixed = 1, Late = 2 };

	int Registerbehaviour(ICommonUpdateBehaviour& obj);
	void RegisterUpdateFlag(int index, UpdateType type);
	// The object is not called again, even in this frame; its index is free after the late phase.
	void UnRegisterbehaviour(int index);

	void OnCreate() override;
	void ExternalUpdate(float dt) override;
	void ExternalFixedUpdate(float dt) override;
	void ExternalLateUpdate(float dt) override;
	void SetUpdateType() override { SetValidUpdateType(ValidUpdateType::Event); }

private:
	static constexpr int MAX_BEHAVIOUR_LIMIT = 10000; // what there is room for at first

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

	std::vector<Entry> _behaviours; // by index
	std::vector<int> _removeIndexList;
	std::vector<int> _unUsedIndex; // the last one is used first
	FailureLog _failures;
};

} // namespace util
