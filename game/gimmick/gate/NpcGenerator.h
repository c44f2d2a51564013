#pragma once

#include "engine/world/Component.h"
#include "masterdata/NpcGeneratorParam.h"

#include <vector>

namespace gimmick {

class CharacterGate;

// Moves a gate to the first of its spawn points whose conditions, chance and hours hold, so that somebody turns
// up at different places at different times. It stands on the gate's parent.
//
//	NpcGenerator { spawnPoints = { { id = 'ShopHours', at = 'Counter' }, { id = 'Awake', at = 'Stove' } } }
class NpcGenerator : public Component {
public:
	void SetCharacterGate(Ref<CharacterGate> gate) { _gate = gate; }
	// A spawn point is in use.
	bool IsEnableInfo() const { return _currentActiveInfo != nullptr; }
	// Asks the conditions, and draws the chances anew.
	void RefreshNpcPlacementCondition();
	void ExternalUpdate();

	void OnCreate() override;
	static void Publish(Publisher& fields);

private:
	struct GenetatorInfo {
		NPCGENERATORPARAM::Defs _id{};
		Ref<SceneObject> _position;
		bool _isEnable = false;

		bool IsActiveTime() const;
		void CheckEnable();
		static void Publish(Publisher& fields);
	};

	std::vector<GenetatorInfo> _generatorInfos;
	const GenetatorInfo* _currentActiveInfo = nullptr;
	Ref<CharacterGate> _gate;
};

}
