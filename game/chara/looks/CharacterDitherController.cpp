/*
 * Fades a character by moving one rate between 0 and DITHER_END_RATE and writing it to its
 * materials frame by frame. It needs its owner set and then Initialize, which collects the
 * materials at once or, for customizable characters, after their looks have been applied.
 * Appearing and vanishing share StartDitherImpl, which waits for the materials if need be, runs
 * the animation and passes each rate to Show. Callers can await the task or poll IsFinished; Reset
 * breaks a fade off.
 */
#include "game/chara/looks/CharacterDitherController.h"

#include "engine/base/Time.h"
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/world/SceneObject.h"
#include "game/chara/CharacterBase.h"
#include "game/chara/looks/CharaCustomizeController.h"

#include <algorithm>

namespace chara {

namespace {

bool IsNamed(const MeshRenderer& renderer, std::string_view part) {
	return renderer.Host().Name().find(part) != std::string::npos;
}

bool IsCustomized(CHARACTERPARAM::Defs who) {
	using enum CHARACTERPARAM::Defs;
	constexpr CHARACTERPARAM::Defs customized[] = {Player_Male, Player_Female, Kid_M_01_01, Kid_M_02_01,
												   Kid_M_03_01, Kid_W_01_01,   Kid_W_02_01, Kid_W_03_01};
	return std::ranges::count(customized, who) > 0;
}

// The renderers of an object and its active children, whether the object itself is hidden or not.
void CollectRenderers(const SceneObject& object, std::vector<Ref<MeshRenderer>>& renderers) {
	if (Ref<MeshRenderer> renderer = object.Get<MeshRenderer>()) renderers.push_back(renderer);
	for (const SceneObject* child : object.Children()) {
		if (child->IsActiveSelf()) CollectRenderers(*child, renderers);
	}
}

}

void CharacterDitherController::Initialize() {
	const Ref<CharacterBase> chara = _owner->Get<CharacterBase>();
	if (chara && chara->CustomizeCtrl() && IsCustomized(chara->_characterParam)) {
		DelaySetupMaterials().Forget();
	} else {
		SetupMaterials();
	}
}

Task<> CharacterDitherController::DelaySetupMaterials() {
	const Ref<CharacterBase> chara = _owner->Get<CharacterBase>();
	// IsChangingAll is still false before a change has begun, so without this frame a change about
	// to start could be missed.
	co_await NextFrame();
	co_await Until([&] { return !chara || !chara->CustomizeCtrl()->IsChangingAll(); });
	SetupMaterials();
}

void CharacterDitherController::SetupMaterials() {
	// The owner may have gone while DelaySetupMaterials was waiting.
	if (!_owner) return;
	const std::vector<Ref<MeshRenderer>> renderers = FindRenderers();
	if (_materialList.empty()) {
		for (const Ref<MeshRenderer>& renderer : renderers) {
			if (IsNamed(*renderer, "ef_")) continue;
			for (int i = 0; i < renderer->MaterialCount(); i++) _materialList.push_back(renderer->OwnMaterial(i));
		}
	}
	_isInitialized = true;
}

std::vector<Ref<MeshRenderer>> CharacterDitherController::FindRenderers() {
	std::vector<Ref<MeshRenderer>> renderers;
	CollectRenderers(*_owner, renderers);
	// Once a shadow model has been seen this stays true, even if a later search doesn't find it.
	_useShadowModel |= std::ranges::any_of(renderers, [](const auto& one) { return IsNamed(*one, "shadow"); });
	return renderers;
}

Task<> CharacterDitherController::StartDitherAppear(float ditherTime) {
	_isHide = false;
	return StartDitherImpl(ditherTime, DITHER_END_RATE, 0, nullptr);
}

Task<> CharacterDitherController::StartDitherVanish(float ditherTime) {
	return StartDitherImpl(ditherTime, 0, DITHER_END_RATE, [this] { _isHide = true; });
}

void CharacterDitherController::DitherAppearNoAnim() { StartDitherAppear(0).Forget(); }

void CharacterDitherController::DitherVanishNoAnim() {
	// Set here as well, because the callback that sets it has to wait until the materials are
	// ready.
	_isHide = true;
	StartDitherVanish(0).Forget();
}

Task<> CharacterDitherController::StartDitherImpl(float ditherTime, float startRate, float finishRate,
												  Delegate<void()> callback) {
	// Cleared before the first wait, so that code polling IsFinished doesn't take a fade still
	// waiting for materials as done.
	_isFinished = false;
	if (!_isInitialized && _owner) {
		// Without its materials the character can't fade: it stays as it was, and then changes at once.
		const bool isVanish = startRate >= 0;
		_owner->SetActive(isVanish);
		co_await Until([this] { return _isInitialized || !_owner; });
		if (_owner) _owner->SetActive(!isVanish);
	}
	if (_owner) {
		const std::vector<Ref<MeshRenderer>> renderers = FindRenderers();
		_ditherAnim.Stop(); // else an older fade would go on over one that takes no time
		_ditherAnim.Start(startRate, finishRate, ditherTime, _ditherRate, util::anim::Easing::Linear, callback);
		while (_owner && !_isFinished) {
			if (_ditherAnim.IsActive()) _ditherAnim.Update(Time::Delta(), _ditherRate);
			// Comes before the test that leaves the loop, so the final rate reaches the materials
			// too, even in a fade of no length.
			Show(renderers, _ditherRate);
			if (!_ditherAnim.IsActive()) break;
			co_await NextFrame();
		}
	}
	_isFinished = true;
}

void CharacterDitherController::Show(const std::vector<Ref<MeshRenderer>>& renderers, float rate) {
	static const PropertyId fadeRate("_scriptFadeRate");
	// Fading out over 1 second, the rate is -1.5 times the elapsed time, so the shadow goes after
	// about 0.73 seconds, before the figure has quite vanished.
	const bool hasShadow = rate > SHADOW_END_RATE;
	for (const Ref<MeshRenderer>& renderer : renderers) {
		if (!renderer) continue;
		if (IsNamed(*renderer, "shadow")) {
			renderer->SetEnabled(hasShadow);
		} else if (!_useShadowModel && renderer->Host().Name() != "face_mdl") { // a face never throws one
			renderer->SetCastsShadow(hasShadow);
		}
	}
	for (const Ref<Material>& material : _materialList) {
		if (material) material->SetFloat(fadeRate, rate);
	}
}

void CharacterDitherController::Reset() {
	_ditherAnim.Stop();
	// Ends the loop in StartDitherImpl when it resumes, before it can write its old rate over the
	// 0 shown here.
	_isFinished = true;
	if (!_owner) return;
	Show(FindRenderers(), 0);
	if (DitherCanceledCallback) DitherCanceledCallback();
}

} // namespace chara
