/*
 * Shows a harvested item as it jumps out of the soil, hangs in the air and shrinks into the
 * player's arms. Sound and effects start at once; the model is posed frame by frame once it has
 * been created.
 */
#include "game/farm/HarvestHop.h"

#include "engine/base/Random.h"
#include "engine/base/Time.h"
#include "engine/picture/Particles.h"
#include "game/gimmick/FieldWork.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "masterdata/EffectFile.h"
#include "masterdata/ItemParam.h"
#include "masterdata/SoundFile.h"

namespace farm {

namespace {

constexpr float RISE = 0.3f, HOVER = 0.35f, FLIGHT = 0.22f; // seconds
constexpr float HEIGHT = 1.25f;
constexpr float SIZE = 1.7f; // of the item's own size, to be seen from the camera
constexpr int SPARKLES_PER_STAR = 6;

}

Task<> HarvestHop(Id<ITEMPARAM> item, Vector3 from) {
	const ITEMPARAM& param = TableAccessor::ItemParam()->Item(item);
	const Vector3 top = from + Vector3{Random::Range(-0.25f, 0.25f), HEIGHT, 0};
	fieldwork::PlaySe(SOUNDFILE::SE_023, from);
	fieldwork::PlayEffect(EFFECTFILE::EF_PLOUGH_01, from);
	fieldwork::PlayEffect(EFFECTFILE::EF_GRASSMOWING_01, from);
	if (const auto sparkles = fieldwork::PlayEffect(EFFECTFILE::EF_ITEM_S_01, top)) {
		sparkles->Emit(param.quality * SPARKLES_PER_STAR);
		sparkles->Stop(); // The effect is one that would go on for ever.
	}

	const Ref<SceneObject> model = co_await gimmick::GimmickManager::Instance()->CreateStageObj(param.model, {});
	// Ends early if the model or the player disappears, for instance during a change of scene.
	for (float time = 0; model && fieldwork::ThePlayer() && time < RISE + HOVER + FLIGHT; time += Time::Delta()) {
		// Fast at first, then slower: after 0.15 of the 0.3 seconds, left is 0.5 and risen is
		// 0.875.
		const float left = 1 - Clamp01(time / RISE), risen = 1 - left * left * left;
		const float flown = SmoothStep(0, 1, (time - RISE - HOVER) / FLIGHT);
		// Read anew in each frame, so that the item follows a walking player.
		const Vector3 arms = fieldwork::ThePlayer()->Position() + Vector3::Up * 0.6f;
		model->SetPose(Lerp(Lerp(from, top, risen), arms, flown),
					   Quaternion::Euler(0, 360 * risen, 8 * std::sin(time * 14)));
		model->SetLocalScale(Vector3::One * (SIZE * Lerp(0.6f, 1, risen) * Lerp(1, 0.2f, flown)));
		co_await NextFrame();
	}
	if (model) model->Destroy();
}

} // namespace farm
