#pragma once

#include "engine/world/Component.h"
#include "masterdata/HouseParam.h"

#include <vector>

class Material;
class ObjectCullingGroup;

namespace gimmick {

// Stands on a building's model. Its windows can glow only while somebody is inside and awake, and in the rain
// they glow by day too. It also tells the building's doors whose house they belong to.
class HouseController : public Component {
public:
	HOUSEPARAM::Defs HouseParam = HOUSEPARAM::None;
	bool DisableEmissiveControll = false;

	// True: somebody is inside and awake. The player's own buildings go by the weather alone.
	void SwitchTurnOffTheLight(bool enable);
	void SwitchTurnOnTheLight(bool enable);
	bool CheckWeather() const; // whether it rains or storms there
	bool IsPlayerHouse() const;
	int32_t GetHouseParamId() const { return HouseParam; }

	void OnCreate() override;
	static void Publish(Publisher& fields);

private:
	void CollectLightMaterials();
	void SetOnLights(const char* property, bool value);

	std::vector<Ref<Material>> _emissiveMaterial; // the renderers own them
	std::vector<Ref<ObjectCullingGroup>> _cullingGroup;
};

}
