/*
 * Looks up the skin, hair and eyes chosen in the profile and writes their tones into the materials
 * of a figure's body and face. Initialize has to come first: it finds the row of choices, sorts
 * the figure into player, child or neither, and collects the materials. Each change then picks an
 * entry by its index and hands two swatches to ChangeTexture, which loads them and colours one
 * slot. The counters tell waiting code what is still under way, and the generation discards loads
 * that a newer change has overtaken.
 */
#include "game/chara/looks/CharaCustomizeController.h"

#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/shapes/Swatch.h"
#include "engine/world/SceneObject.h"
#include "game/chara/CharacterBase.h"
#include "game/core/state/GameInfo.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"

namespace chara {

namespace {

// The rows whose hair the female player wears, by her outfit.
constexpr CHARACTERCUSTOMIZE::Defs FEMALE_HAIR_VARIATIONS[] = {
	CHARACTERCUSTOMIZE::Player_Female,   CHARACTERCUSTOMIZE::Player_Female02, CHARACTERCUSTOMIZE::Player_Female03,
	CHARACTERCUSTOMIZE::Player_Female04, CHARACTERCUSTOMIZE::Player_Female05, CHARACTERCUSTOMIZE::Player_Female06,
	CHARACTERCUSTOMIZE::Player_Female07, CHARACTERCUSTOMIZE::Player_Female08, CHARACTERCUSTOMIZE::Player_Female09,
	CHARACTERCUSTOMIZE::Player_Female10};
constexpr int32_t maleOutfitWithOwnHair = 3;

const PlayerInfo& Profile() { return GameInfo::Instance()->PlayerInfo(); }
const CHARACTERCUSTOMIZE& Choices(CHARACTERCUSTOMIZE::Defs row) {
	return TableAccessor::CharacterCustomize()->Item(row);
}
// With a count of 3, an index of 2 stays 2, while 3 and -1 both become 0. This keeps a stray
// number in the profile from reading past a table.
int32_t Checked(int32_t index, int32_t count) { return index >= 0 && index < count ? index : 0; }

// Counts a piece of work for as long as it lasts, however it ends.
class Counted {
public:
	// The prefix increment gives back the caller's own counter, so the reference binds to that and
	// not to a copy.
	explicit Counted(int& count) : _count(++count) {}
	~Counted() { _count--; }
	Counted(const Counted&) = delete;

private:
	int& _count;
};

}

void CharaCustomizeController::Initialize(Ref<SceneObject> owner) {
	Initialize(owner, owner->Get<CharacterBase>()->_characterParam);
}

void CharaCustomizeController::Initialize(Ref<SceneObject> owner, CHARACTERPARAM::Defs characterParam) {
	_characterParam = characterParam;
	_customId = TableAccessor::CharacterParam()->customize(characterParam);
	// Both this test and the next rely on the order of the rows: the players come first, then the
	// children. A figure outside the range stays MobNpc without materials, and the change methods
	// leave it alone.
	if (_customId < CHARACTERCUSTOMIZE::Player_Male || _customId > CHARACTERCUSTOMIZE::Player_Child_W_3) return;
	_type = _customId <= CHARACTERCUSTOMIZE::Player_Female ? CustomizeType::Player : CustomizeType::Child;
	for (const char* name : {"body_mdl", "face_mdl"}) {
		const Ref<SceneObject> part = owner->Find(name);
		if (const Ref<MeshRenderer> renderer = part ? part->Get<MeshRenderer>() : nullptr)
			_material.push_back(renderer->OwnMaterial());
	}
}

void CharaCustomizeController::OnDestroy() {
	// Loads under way are cancelled, and with the list empty a later ChangeTexture returns at
	// once.
	_cancelTokenSource.Cancel();
	_material.clear();
}

void CharaCustomizeController::ChangeAll() {
	if (_type == CustomizeType::MobNpc) return;
	// Raised before the loads begin, because ChangeTexture notes the number at its start. If a
	// second call raises it from 1 to 2, swatches requested under 1 are dropped when they arrive.
	_generation++;
	ChangeSkin().Forget();
	ChangeHair().Forget();
	ChangeEye().Forget();
}

Task<> CharaCustomizeController::ChangeAllAsync() {
	if (_type == CustomizeType::MobNpc) co_return;
	_generation++;
	co_await ChangeSkin();
	co_await ChangeHair();
	co_await ChangeEye();
}

Task<> CharaCustomizeController::ChangeSkin() {
	const Counted change(_changeCount);
	const CHARACTERCUSTOMIZE_SKIN& skin = Choices(_customId).Skin[GetSkinIndex()];
	ChangeTexture("skin", skin.body_s, skin.body).Forget();
	// Waits a single frame, not for the swatches. In ChangeAllAsync the hair then waits for them
	// too, since _changeSubCount is shared by all slots.
	co_await NextFrame();
}

Task<> CharaCustomizeController::ChangeHair() {
	const Counted change(_changeCount);
	const CHARACTERCUSTOMIZE_HAIR& hair = Choices(GetHairCustomId()).Hair[GetHairIndex()];
	ChangeTexture("hair", hair.hair_s, hair.hair).Forget();
	co_await Until([this] { return _changeSubCount < 1; });
}

Task<> CharaCustomizeController::ChangeEye() {
	const Counted change(_changeCount);
	const CUSTOMIZETEXTUREPATH::Defs eye = Choices(_customId).Eye[GetEyeIndex()].eye;
	// One swatch serves for both tones: its dark one for the shade and its light one for the lit
	// side.
	ChangeTexture("eyes", eye, eye).Forget();
	co_await Until([this] { return _changeSubCount < 1; });
}

Task<> CharaCustomizeController::ChangeTexture(const char* slot, CUSTOMIZETEXTUREPATH::Defs shade,
											   CUSTOMIZETEXTUREPATH::Defs lit) {
	// Comes before the counting, so a figure without materials keeps nobody waiting.
	if (_material.empty()) co_return;
	const Counted load(_changeSubCount);
	const int generation = _generation;
	gimmick::GimmickManager& gimmicks = *gimmick::GimmickManager::Instance();
	const Ref<Swatch> dark = Cast<Swatch>(co_await gimmicks.GetCustomizeTexture(shade, _cancelTokenSource.Token()));
	const Ref<Swatch> light = Cast<Swatch>(co_await gimmicks.GetCustomizeTexture(lit, _cancelTokenSource.Token()));
	// Tested after both waits, since a newer change may have begun during either. Without the lit
	// swatch the slot keeps its colours; without the shade, the lit swatch supplies the dark tone
	// as well.
	if (!light || generation != _generation) co_return;
	const Tones tones{(dark ? dark : light)->Main().dark, light->Main().light};
	for (const Ref<Material>& material : _material) {
		if (material) ColorSlots::SetOwn(*material, slot, tones);
	}
}

int32_t CharaCustomizeController::ByType(int32_t (*player)(), int32_t (*child)()) const {
	return _type == CustomizeType::Player ? player() : _type == CustomizeType::Child ? child() : 0;
}

int32_t CharaCustomizeController::GetSkinIndex() const { return ByType(GetPlayerSkinIndex, GetChildSkinIndex); }
int32_t CharaCustomizeController::GetHairIndex() const { return ByType(GetPlayerHairIndex, GetChildHairIndex); }
int32_t CharaCustomizeController::GetEyeIndex() const { return ByType(GetPlayerEyeIndex, GetChildEyeIndex); }

CHARACTERCUSTOMIZE::Defs CharaCustomizeController::GetHairCustomId() const {
	// The index is checked against CHARACTERCUSTOMIZE_BODY_NUMBER, so the table needs at least
	// that many rows. Outfit 3 gives Player_Female04 here and Player_Male04 for the male player.
	if (_characterParam == CHARACTERPARAM::Player_Female) return FEMALE_HAIR_VARIATIONS[GetPlayerFashionIndex()];
	if (_characterParam != CHARACTERPARAM::Player_Male) return _customId;
	return GetPlayerFashionIndex() == maleOutfitWithOwnHair ? CHARACTERCUSTOMIZE::Player_Male04
															: CHARACTERCUSTOMIZE::Player_Male;
}

int32_t CharaCustomizeController::GetPlayerSkinIndex() {
	return Checked(Profile().SkinType, CHARACTERCUSTOMIZE_SKIN_NUMBER);
}

int32_t CharaCustomizeController::GetPlayerHairIndex() {
	return Checked(Profile().HairType, CHARACTERCUSTOMIZE_HAIR_NUMBER);
}

int32_t CharaCustomizeController::GetPlayerEyeIndex() {
	return Checked(Profile().EyeType, CHARACTERCUSTOMIZE_EYE_NUMBER);
}

int32_t CharaCustomizeController::GetPlayerFashionIndex() {
	return Checked(Profile().FashionType, CHARACTERCUSTOMIZE_BODY_NUMBER);
}

int32_t CharaCustomizeController::GetChildSkinIndex() {
	return Checked(Profile().ChildSkinType, CHARACTERCUSTOMIZE_SKIN_NUMBER);
}

int32_t CharaCustomizeController::GetChildHairIndex() {
	return Checked(Profile().ChildHairType, CHARACTERCUSTOMIZE_HAIR_NUMBER);
}

int32_t CharaCustomizeController::GetChildEyeIndex() {
	// The eyes follow from the row of ParentType in the character table, not from a choice of the
	// child's own.
	return Checked(TableAccessor::CharacterParam()->Item(Profile().ParentType).child_eye_type,
				   CHARACTERCUSTOMIZE_EYE_NUMBER);
}

} // namespace chara
