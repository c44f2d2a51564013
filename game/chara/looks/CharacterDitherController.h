#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Task.h"
#include "game/core/util/ValueAnimation.h"

#include <memory>
#include <vector>

class Material;
class MeshRenderer;
class SceneObject;

namespace chara {

// Lets a character dissolve and appear, through materials of its own. A character that has vanished is still
// there; whoever wants it gone hides its object. Times are in seconds.
class CharacterDitherController : public std::enable_shared_from_this<CharacterDitherController> {
public:
	static constexpr float DITHER_END_RATE = -1.5f; // the fade value of a vanished character; 0 shows it fully
	static inline float SHADOW_END_RATE = -1.1f;    // from here down it throws no shadow; developers may tune it

	void SetOwner(Ref<SceneObject> owner) { _owner = owner; }
	// A character whose looks can be chosen is ready only when they have been applied.
	void Initialize();
	void DestroyMaterials() { _materialList.clear(); }

	bool IsInitialized() const { return _isInitialized; }
	bool IsFinished() const { return _isFinished; }
	bool IsHide() const { return _isHide; }
	bool IsVanished() const { return _ditherRate <= DITHER_END_RATE; }

	// The tasks end when the fade has ended.
	Task<> StartDitherAppear(float ditherTime);
	Task<> StartDitherVanish(float ditherTime);
	void DitherAppearNoAnim();
	void DitherVanishNoAnim();
	// Stops any fade and shows the character fully.
	void Reset();

	Delegate<void()> DitherCanceledCallback; // Reset calls it

private:
	Task<> DelaySetupMaterials();
	void SetupMaterials();
	Task<> StartDitherImpl(float ditherTime, float startRate, float finishRate, Delegate<void()> callback);
	std::vector<Ref<MeshRenderer>> FindRenderers();
	void Show(const std::vector<Ref<MeshRenderer>>& renderers, float rate);

	Ref<SceneObject> _owner;
	std::vector<Ref<Material>> _materialList; // the renderers own them
	util::anim::QVValueEasingFloat _ditherAnim;
	float _ditherRate = 0;
	bool _isFinished = true;
	bool _isHide = false;
	bool _useShadowModel = false;
	bool _isInitialized = false;
};

} // namespace chara
