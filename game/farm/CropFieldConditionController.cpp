/*
 * Keeps the panel, the effect and the sound of a composted field in step with its CompostId. The
 * panel and the effect are made on loading or composting, while the sound follows the player in
 * and out. The sound handle is shared by all fields, so each one remembers in _sounds whether it
 * started it.
 */
#include "game/farm/CropFieldConditionController.h"

#include "engine/picture/Particles.h"
#include "game/farm/CropFieldController.h"
#include "game/farm/compost/UICropFieldStatus.h"
#include "game/gimmick/FieldWork.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIWorldSpaceInfoContainer.h"
#include "masterdata/CompostParam.h"
#include "masterdata/SoilBuildParam.h"
#include "masterdata/SoundFile.h"
#include "masterdata/UIAssetPath.h"

namespace farm {

namespace {

constexpr float HEIGHT_OFFSET = 0.7f; // height of the panel above the field, in metres

// The one sound of compost. Its handle leaves the channel alone once that plays something else.
AudioHandle compostSound;

}

void CropFieldConditionController::Initialize(CropFieldController& cropField) {
	_cropField = &cropField;
	CreateConditionObject();
}

void CropFieldConditionController::CreateConditionObject() {
	const CropFieldInfo& field = _cropField->Info();
	if (!field.CompostId) return;
	if (!_status) {
		_status = fieldwork::Hud().WorldSpaceInfoContainer().SetUp<UICropFieldStatus>(UIASSETPATH::CropCompostStatus);
		_status->Offset = Vector3::Up * HEIGHT_OFFSET;
	}
	_status->SetUp(_cropField);
	_status->Open(false);

	// The old effect has to go before _compostEff is overwritten, or nothing could remove it
	// later.
	DeleteEffect();
	// Levels count from 1 and the array from 0, so level 1 takes effect[0].
	const auto effect = field.Soil().effect[TableAccessor::CompostParam()->lv(field.CompostId) - 1];
	_compostEff = EffectManager::Instance()->PlayEffect(effect, &_cropField->Host(), false);
}

void CropFieldConditionController::OnInArea() {
	const Ref<chara::Player> player = fieldwork::ThePlayer();
	if (!_cropField->Info().CompostId || !player) return;
	compostSound.Stop();
	compostSound = SoundManager::Instance()->FadeInSe(SOUNDFILE::SE_138, &player->Host(), player->Position());
	_sounds = true;
}

void CropFieldConditionController::OnOutArea() {
	// A field without compost never set _sounds, so leaving it doesn't touch the shared sound.
	if (std::exchange(_sounds, false)) compostSound.FadeOut().Forget();
}

void CropFieldConditionController::OnComposted() {
	CreateConditionObject();
	// A player already standing here entered before there was compost, so that entry started no
	// sound.
	if (_cropField->IsPlayerInArea()) OnInArea();
}

void CropFieldConditionController::OnRemovedCompost() {
	// OnDayFinished calls this every day for a field without compost, so each step must cope with
	// having nothing to remove.
	DeleteEffect();
	OnOutArea();
	// _status is emptied before the panel has finished closing, so new compost gets a new panel
	// and not the one on its way out.
	if (_status) std::exchange(_status, nullptr)->CloseAndDestroy().Forget();
}

// The panel counts the days down, and goes when the compost is spent.
void CropFieldConditionController::OnDayFinished() {
	if (!_cropField->Info().CompostId) return OnRemovedCompost();
	if (_status) _status->SetUp(_cropField);
}

void CropFieldConditionController::DeleteEffect() {
	if (_compostEff) std::exchange(_compostEff, nullptr)->Host().Destroy();
}

void CropFieldConditionController::OnDestroy() {
	// The field is going away, so nothing here waits for an animation or a fade.
	if (_status) _status->Host().Destroy();
	DeleteEffect();
	if (std::exchange(_sounds, false)) compostSound.Stop();
}

} // namespace farm
