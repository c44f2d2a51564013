// The gimmick manager's materials of the season, and the player's home.

#include "engine/base/Failure.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/picture/Material.h"
#include "game/core/state/GameInfo.h"
#include "game/core/util/LoadAndCopy.h"
#include "game/environment/EnvironmentManager.h"
#include "game/field/PlacementObjectRoot.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/PlayerAnimalHouse.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/SeasonalTextureVariationKeys.h"

#include <charconv>

namespace gimmick {

namespace {

constexpr int32_t NO_ROW = -1;

const auto& LevelsOf(Id<MYHOMELEVEL> id) { return TableAccessor::MyHomeLevel()->Item(id).Level; }

}

// The season's materials

// By the row's name or its number.
int32_t GimmickManager::VariationOf(const Material& material) {
	// Without a suffix find gives npos and substr keeps the whole name. "12 (Instance)" becomes
	// "12" and is read as row 12.
	const std::string_view name = std::string_view(material.Name()).substr(0, material.Name().find(" (Instance)"));
	int32_t number = NO_ROW;
	// Only a name that is a number to its last character counts as a row number: "12" does, while
	// "12_a" stops at the underscore and is looked up as a key. An empty name, or digits too large
	// for int32_t, leave number at NO_ROW, and the result is NO_ROW too.
	if (std::from_chars(name.begin(), name.end(), number).ptr != name.end()) {
		return int32_t(FindKey<SEASONALTEXTUREVARIATION>(name, NO_ROW));
	}
	return KeyName<SEASONALTEXTUREVARIATION>(number).empty() ? NO_ROW : number;
}

Task<Ref<Material>> GimmickManager::GetCachedMaterial(Ref<Material> material) {
	const int32_t row = VariationOf(*material);
	if (row == NO_ROW) co_return nullptr;
	if (const Ref<Material>* cached = _sharedMaterialCache.Find(row)) co_return *cached;
	// The copy belongs to _seasonalMaterials and the cache only refers to it. After
	// ClearMaterialCache the next request for the row puts the same copy back, so objects that
	// still wear it change with the season as well.
	Owned<Material>& copy = _seasonalMaterials[row];
	if (!copy) copy.reset(material->Copy());
	// The copy enters the cache before its textures are loaded, so a second request during the
	// load shares it instead of starting another.
	const Ref<Material> shared = _sharedMaterialCache.Add(row, copy.get());
	co_await ChangeSeasonalTextureImpl(row, shared);
	co_return shared;
}

Task<> GimmickManager::ChangeSeasonalTextureImpl(Id<SEASONALTEXTUREVARIATION> label, Ref<Material> m) {
	const SeasonController::SeasonId season = EnvironmentManager::Instance()->Season().Season();
	co_await Until([&] { return !_isProcessingTextureChange; });
	_isProcessingTextureChange = true;
	// Gives the turn back however the coroutine ends. If the flag stayed set, later changes would
	// wait for ever in Until.
	const Finally done([&] { _isProcessingTextureChange = false; });
	for (const auto& entry : TableAccessor::SeasonalTextureVariation()->Item(label).TextureAssign) {
		// The season's number is the index, so the order of the four must match SeasonId. A number
		// above 3 makes at() throw.
		const std::array bySeason = {entry.color_spring, entry.color_summer, entry.color_autumn, entry.color_winter};
		co_await TrySetSeasonalTexture(m, entry.ref_name, bySeason.at(season));
	}
}

Task<> GimmickManager::TrySetSeasonalTexture(Ref<Material> m, std::string_view name,
											 Id<SEASONALTEXTUREPATH> textureId) {
	// Id 0 or an empty slot name leaves the slot with the texture that it has.
	if (textureId == 0 || name.empty()) co_return;
	const Ref<Texture> texture = co_await GetSeasonalTexture(textureId);
	m->SetTexture(name, texture);
}

Task<> GimmickManager::ChangeSeasonalTextureOnDayFinished() {
	if (EnvironmentManager::Instance()->Season().ChangeSeasonFlag) co_await ChangeSeasonalTextureOnTitle();
}

Task<> GimmickManager::ChangeSeasonalTextureOnTitle() {
	const auto materials = _sharedMaterialCache; // a copy: maps that load meanwhile add theirs, and the title clears it
	for (const auto& [row, material] : materials) co_await ChangeSeasonalTextureImpl(row, material);
}

void GimmickManager::ClearMaterialCache() { _sharedMaterialCache.Clear(); }

void GimmickManager::DispCachedMaterial() const {
	for (const auto& [row, material] : _sharedMaterialCache) Log::Print(material->Name());
}

// The home

int32_t GimmickManager::CalcMyHomeLevel(Id<MYHOMELEVEL> id) {
	// The highest level whose flag is set wins, even when one below it isn't: with the flags of 1
	// and 3 set, the result is 3. A condition of 0 ends the search.
	const auto& levels = LevelsOf(id);
	int32_t reached = Lv0;
	for (int32_t level = Lv1; level <= Lv3 && levels[level].condition != 0; level++) {
		if (GameInfo::Instance()->GetEventFlag(levels[level].condition)) reached = level;
	}
	return reached;
}

// Sets one flag at most, the lowest that is still unset: with level 1 reached it sets that of
// level 2. When none is left, nothing happens.
void GimmickManager::RiseMyHomeLevel(Id<MYHOMELEVEL> id) {
	GameInfo& game = *GameInfo::Instance();
	for (int32_t level = Lv1; level <= Lv3; level++) {
		const auto flag = LevelsOf(id)[level].condition;
		if (flag != 0 && !game.GetEventFlag(flag)) return game.SetEventFlag(flag, true);
	}
}

MYHOMELEVEL::Defs GimmickManager::CalcMyKitchenId() {
	// Indexed by the level of the house, 0 to 3; levels 0 and 1 share the first kitchen.
	constexpr MYHOMELEVEL::Defs kitchens[] = {MYHOMELEVEL::MyKitchenHouseLevel1, MYHOMELEVEL::MyKitchenHouseLevel1,
											  MYHOMELEVEL::MyKitchenHouseLevel2, MYHOMELEVEL::MyKitchenHouseLevel3};
	return kitchens[CalcMyHomeLevel(MYHOMELEVEL::MyHomeLevel)];
}

// Both marks must exist at the call. The barn is begun when the house is done, and its
// PlayerAnimalHouse is kept for RefreshNpcPlacementCondition.
Task<> GimmickManager::SetupMyHome(Ref<SceneObject> housePos, Ref<SceneObject> animalHousePos) {
	housePos->SetActive(true);
	animalHousePos->SetActive(true);
	co_await SetupMyHomeImpl(MYHOMELEVEL::MyHomeLevel, housePos);
	const Ref<SceneObject> barn = co_await SetupMyHomeImpl(MYHOMELEVEL::MyAnimalHouseLevel, animalHousePos);
	if (!barn) co_return;
	_animalHouse = barn->GetBelow<PlayerAnimalHouse>();
	if (_animalHouse) _animalHouse->Initialize();
}

// The template carries its own place in the world; the mark only holds it.
Task<Ref<SceneObject>> GimmickManager::SetupMyHomeImpl(MYHOMELEVEL::Defs id, Ref<SceneObject> houseObj) {
	const std::string key =
		Format("Assets/Prefab/3D/Stage/Area_all/Event/{}.prefab", LevelsOf(id)[CalcMyHomeLevel(id)].obj_name);
	// The old building goes before the new one is looked for, so a missing model leaves the mark
	// empty.
	if (houseObj) houseObj->DestroyChildren();
	if (!Assets::Exists(key)) {
		Log::Error("the player's home has no model {}", key);
		co_return nullptr;
	}
	const Ref<SceneObject> model =
		co_await util::LoadAndCopy(key, [&](const SceneObject& original) -> Ref<SceneObject> {
			// The mark may have been destroyed while the template was loading; then no copy is
			// made and the result is null.
			if (!houseObj) return nullptr;
			houseObj->DestroyChildren(); // those of a set-up that ran beside this one
			const Ref<SceneObject> copy = original.Copy();
			copy->SetParent(houseObj);
			return copy;
		});
	if (const auto placements = model ? model->Get<PlacementObjectRoot>() : nullptr) co_await placements->Initialize();
	co_return model;
}

} // namespace gimmick
