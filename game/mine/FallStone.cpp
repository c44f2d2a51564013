/*
 * Runs a falling stone in the mine from its warning shadow to its landing. FallStoneController
 * adds up time in ExUpdate and moves through its phases in order, creating the effects on the way.
 * The stone effect carries a FallStoneBehaviour, whose collider the controller switches on only
 * for the hit phase and which reports a touched character to the shared listener. StopByButton
 * marks the stone as dodged, which suppresses the hit check and lets the reward drop.
 */
#include "game/mine/FallStone.h"

#include "engine/animation/Animator.h"
#include "engine/base/Random.h"
#include "engine/physics/Collider.h"
#include "engine/world/Publish.h"
#include "game/gimmick/FieldWork.h"
#include "game/gimmick/drop/DropIconItemManager.h"
#include "game/mine/MineActionGauge.h"
#include "game/player/Player.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/sound/SoundManager.h"
#include "masterdata/EffectFile.h"
#include "masterdata/ItemParam.h"
#include "masterdata/SoundFile.h"

namespace {

constexpr EFFECTFILE::Defs STONE = EFFECTFILE::EF_FALLENROCKS_01, BUMP = EFFECTFILE::EF_FALLENROCKS_02,
						   SMOKE = EFFECTFILE::EF_FALLENROCKS_03, SHADOW = EFFECTFILE::EF_FALLENROCKS_04,
						   GLOW = EFFECTFILE::EF_FALLENROCKS_04_VOLCANO;
constexpr SOUNDFILE::Defs COMES_LOOSE = SOUNDFILE::SE_045, LANDS = SOUNDFILE::SE_046, HITS = SOUNDFILE::SE_047;
constexpr float ShadowAnimLength = 0.967f; // seconds
constexpr float HitOffest = 0.3f;          // metres above the head

}

COMPONENT(FallStoneBehaviour)
void FallStoneBehaviour::Publish(Publisher& stone) { stone.Required("collider", &FallStoneBehaviour::_collider); }

void FallStoneBehaviour::Init(IStoneHitListener& listener) {
	_listener = &listener;
	DisableCollider();
}

void FallStoneBehaviour::StartHitCheck() { _collider->SetEnabled(true); }
void FallStoneBehaviour::DisableCollider() { _collider->SetEnabled(false); }

void FallStoneBehaviour::OnTriggerEnter(Ref<Collider> other) {
	// Contacts count only between StartHitCheck and DisableCollider. Switching the collider off
	// first, below, makes one check report at most one hit.
	if (!_listener || !_collider->IsEnabled() || other->Host().Layer() != Layers::Number("Chara")) return;
	DisableCollider();
	_listener->StoneHit();
	SoundManager::Instance()->PlaySe(HITS);
	if (const Ref<SceneObject> head = fieldwork::ThePlayer()->HeadTrans())
		fieldwork::PlayEffect(BUMP, head->Position() + Vector3::Up * HitOffest);
}

float FallStoneController::Init(IStoneHitListener& listener, float randomStartIntervalMax, SceneObject& root,
								Vector3 pos, bool isEnvVolcano, bool isdebug) {
	_listener = &listener;
	_root = &root;
	_pos = pos;
	_isEnvVolcano = isEnvVolcano;
	_shadowStartInterval = isdebug ? randomStartIntervalMax : Random::Range(0.0f, randomStartIntervalMax);
	// All times count from the same start. HitTime and FallTime are both added to the fall time,
	// not to each other: a start of 2 lands at 2 + StoneTime + FallTime.
	_fallInterval = _shadowStartInterval + StoneTime;
	_hitInterval = _fallInterval + HitTime;
	_smokeInterval = _fallInterval + FallTime;
	return _shadowStartInterval;
}

void FallStoneController::SetDropItem(ITEMPARAM::Defs itemid, int32_t num) {
	_dropItem = itemid;
	_dropNum = num;
}

void FallStoneController::ExUpdate(float dt) {
	_intervalCount += dt;
	// The gauge covers the wait too and reaches 1 just when the hit phase is due.
	if (_gauge) _gauge->SetGaugeValue(_intervalCount / _hitInterval);
	// These two checks aren't exclusive, so one long step can show the shadow and drop the stone
	// in the same update.
	if (_phase == Phase::Waiting && _intervalCount >= _shadowStartInterval) ShowShadow();
	if (_phase == Phase::Shadow && _intervalCount > _fallInterval) Drop();

	// This chain advances one phase per update. The hit check therefore starts an update after the
	// gauge closes, and stays on until a later update even if a long step has already passed the
	// landing time.
	if (_phase == Phase::Dropping && _intervalCount >= _hitInterval) {
		_phase = Phase::Closing;
		if (_gauge) _gauge->Close();
	} else if (_phase == Phase::Closing) {
		_phase = Phase::Hitting;
		if (_stone && !_isDodged) _stone->StartHitCheck();
	} else if (_phase == Phase::Hitting && _intervalCount >= _smokeInterval) {
		Land();
	}
}

Ref<SceneObject> FallStoneController::Show(Id<EFFECTFILE> effect) const {
	const Ref<SceneObject> shown = EffectManager::Instance()->PlayObjectEffect_SetParent(effect, _root);
	if (!shown) return nullptr;
	shown->SetLocalPosition(_pos);
	shown->SetActive(true);
	return shown;
}

// The shadow grows until the stone has landed.
void FallStoneController::ShowShadow() {
	_phase = Phase::Shadow;
	_efShadow = Show(SHADOW);
	if (_isEnvVolcano) _efShadow_v = Show(GLOW);
	for (const Ref<SceneObject> shadow : {_efShadow, _efShadow_v}) {
		const Ref<Animator> animator = shadow ? shadow->GetBelow<Animator>() : nullptr;
		if (!animator) continue;
		animator->SetTrigger("Start");
		// Fits the clip to the time from shadow to landing; if that were 1.934 seconds, the speed
		// would be 0.5.
		animator->SetSpeed(ShadowAnimLength / (StoneTime + FallTime));
	}
}

void FallStoneController::Drop() {
	_phase = Phase::Dropping;
	_efStone = Show(STONE);
	// Without an effect or its behaviour _stone stays null; the phases still run on by time, but
	// nothing can be hit.
	_stone = _efStone ? _efStone->GetBelow<FallStoneBehaviour>() : nullptr;
	if (_stone) _stone->Init(*_listener);
	SoundManager::Instance()->PlaySe(COMES_LOOSE);
}

void FallStoneController::Land() {
	constexpr float NEAREST = 1, FARTHEST = 2.5f, ABOVE_GROUND = 2.5f; // metres, for the reward
	_phase = Phase::Landed;
	// The collider and the falling effects go before the smoke and the reward appear; the listener
	// hears of the end last.
	Release();
	// _pos is local to _root, while the smoke has no parent here and needs a world position.
	fieldwork::PlayEffect(SMOKE, _root->ToWorld(_pos));
	SoundManager::Instance()->PlaySe(LANDS);
	if (_isDodged && _dropItem != ITEMPARAM::None)
		DropIconItemManager::Instance()->DropItem(_dropItem, _dropNum, _pos, NEAREST, FARTHEST, true, ABOVE_GROUND,
												  false);
	_listener->EndStoneAnim();
}

void FallStoneController::StopByButton() {
	// A press at or after the hit time changes nothing; an earlier one holds until landing.
	if (_intervalCount < _hitInterval) _isDodged = true;
}

void FallStoneController::Release() {
	if (_stone) _stone->DisableCollider();
	// Effects that were not shown are null and skipped, so this also works before the stone has
	// dropped.
	for (const Ref<SceneObject> effect : {_efShadow, _efShadow_v, _efStone}) {
		if (effect) effect->Destroy();
	}
}
