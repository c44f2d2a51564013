/*
 * Switches a building's window materials and interior groups between lit and dark. On creation it
 * gathers the materials, hands itself to the building's HouseData and copies the present state
 * from there. After that HouseData calls SwitchTurnOffTheLight when someone enters, leaves, sleeps
 * or wakes, and that call also settles the second property, which depends on the weather.
 */
#include "game/gimmick/schedule/HouseController.h"

#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/world/Publish.h"
#include "game/environment/EnvironmentUtil.h"
#include "game/environment/scenery/ObjectCullingGroup.h"
#include "game/event/EventController.h"
#include "game/event/FastTravelNominator.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/gimmick/schedule/HouseData.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/HouseParamKeys.h"
#include "masterdata/WeatherParam.h"
#include "masterdata/WeatherSchedule.h"

namespace gimmick {

namespace {
constexpr const char *turnOff = "_turnOffTheLight", *turnOn = "_turnOnTheLight";
constexpr int32_t rainIcon = 1, stormIcon = 3;
}

COMPONENT(HouseController)

void HouseController::Publish(Publisher& fields) {
	fields.Required("houseParam", &HouseController::HouseParam);
	fields.Optional("disableEmissiveControll", &HouseController::DisableEmissiveControll);
}

void HouseController::OnCreate() {
	if (!DisableEmissiveControll) CollectLightMaterials();
	_cullingGroup = Host().GetAllBelow<ObjectCullingGroup>();
	HouseData* house = GimmickManager::ExistsInstance()
						   ? GimmickManager::Instance()->CharaSchedule().GetHouseData(HouseParam)
						   : nullptr;
	// A scene without the gimmick manager, or a building without a record, keeps its materials as
	// they were loaded.
	if (!house) return;
	house->SetHouseController(this);
	house->SetFastTravelNominator(Host().GetBelow<evet::FastTravelNominator>());
	for (const auto& events : Host().GetAllBelow<evet::EventController>()) {
		events->ParamGetter = {this, &HouseController::GetHouseParamId};
	}
	// HouseData can only pass changes to a controller that exists, so whatever happened before
	// this building loaded is caught up here.
	SwitchTurnOffTheLight(house->IsExistResident() && !house->IsSleeping());
}

void HouseController::CollectLightMaterials() {
	for (const auto& renderer : Host().GetAllBelow<MeshRenderer>()) {
		for (int slot = 0; slot < renderer->MaterialCount(); slot++) {
			// The shared material is only tested; OwnMaterial is asked for just those slots that
			// have the property.
			const Ref<Material> shared = renderer->SharedMaterial(slot);
			if (shared && shared->HasProperty(turnOff)) _emissiveMaterial.push_back(renderer->OwnMaterial(slot));
		}
	}
}

bool HouseController::IsPlayerHouse() const {
	// This relies on the order of the table keys: whatever is numbered between these two counts as
	// the player's.
	return HouseParam >= HOUSEPARAM::PCRoom_Lv1 && HouseParam <= HOUSEPARAM::PCRanch_Lv3;
}

void HouseController::SwitchTurnOffTheLight(bool enable) {
	// Here the argument is ignored, and neither the turnOff property nor the interior is touched.
	if (IsPlayerHouse()) return SwitchTurnOnTheLight(CheckWeather());
	SetOnLights(turnOff, !enable);
	for (const auto& interior : _cullingGroup) {
		if (enable)
			interior->Enable();
		else
			interior->Disable();
	}
	// With an awake resident in the rain, turnOff is 0 and turnOn is 1. Once they sleep, turnOff
	// is 1 and turnOn is 0 whatever the weather.
	SwitchTurnOnTheLight(enable && CheckWeather());
}

void HouseController::SwitchTurnOnTheLight(bool enable) { SetOnLights(turnOn, enable); }

void HouseController::SetOnLights(const char* property, bool value) {
	for (const Ref<Material>& material : _emissiveMaterial) {
		if (material) material->SetFloat(property, value ? 1 : 0);
	}
}

bool HouseController::CheckWeather() const {
	const auto course = EnvironmentUtil::GetWeatherSchedule(TableAccessor::HouseParam()->sub_area_type(HouseParam), 0);
	const auto weather =
		TableAccessor::WeatherSchedule()->Item(course).Schedule[EnvironmentUtil::GetWeatherTimeZone()].weather;
	const int32_t icon = TableAccessor::WeatherParam()->icon(weather);
	return icon == rainIcon || icon == stormIcon;
}

}
