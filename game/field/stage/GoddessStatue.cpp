/*
 * Shows the state of a fast-travel point from two event flags: its own and the general one for
 * fast travel. Start reads the flags once and then follows their changes. Its own flag turns on
 * the glow; the sparkle needs the general flag set and its own still unset.
 */
#include "game/field/stage/GoddessStatue.h"

#include "engine/picture/MeshRenderer.h"
#include "engine/picture/Particles.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/event/FastTravelNominator.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/effect/EffectManager.h"
#include "masterdata/EffectFile.h"
#include "masterdata/FastTravel.h"

namespace stage {

namespace {

constexpr int32_t FASTTRAVEL_OPEN_FLAG = 0;

}

COMPONENT(GoddessStatue)

void GoddessStatue::OnStart() {
	const auto nominator = Host().Get<evet::FastTravelNominator>();
	// Without a nominator _ftFlag stays -1 and no flag is followed.
	if (!nominator) return;
	_ftFlag = TableAccessor::FastTravel()->eventFlag(nominator->FastTravelID);
	Emission();
	GameInfo::Instance()->OnFlagChange.Subscribe({this, &GoddessStatue::OnFlagChange});
}

void GoddessStatue::OnDestroy() {
	if (GameInfo::ExistsInstance())
		GameInfo::Instance()->OnFlagChange.Unsubscribe({this, &GoddessStatue::OnFlagChange});
}

void GoddessStatue::OnFlagChange(int32_t flag) {
	if (flag == FASTTRAVEL_OPEN_FLAG || flag == _ftFlag) Emission();
}

void GoddessStatue::Emission() {
	if (_ftFlag < 0) return;
	const bool isLit = GameInfo::Instance()->GetEventFlag(_ftFlag);
	if (const auto renderer = Host().Get<MeshRenderer>(); renderer && isLit) {
		// Changes a copy of the current block, so the renderer's other properties are kept.
		Properties block = renderer->PropertyBlock();
		block.SetFloat("_emissionRate", 1);
		renderer->SetPropertyBlock(block);
	}
	const bool sparkles = !isLit && GameInfo::Instance()->GetEventFlag(FASTTRAVEL_OPEN_FLAG);
	if (_effect) {
		if (sparkles)
			_effect->Play();
		else
			_effect->Stop();
	} else if (sparkles) {
		// Created at the first need, then just played and stopped.
		_effect = EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_WARPACTIVE_02, &Host(), false);
	}
}

} // namespace stage
