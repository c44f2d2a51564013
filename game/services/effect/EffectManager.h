#pragma once

#include "engine/base/Math.h"
#include "engine/base/Owned.h"
#include "engine/picture/Texture.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/masterdata/Id.h"
#include "game/services/LabelledAssets.h"

#include <array>
#include <string>
#include <unordered_map>
#include <vector>

class Camera;
class ParticleSystem;
class RawImage;
namespace chara {
class CharacterBase;
}

// Plays particle effects by their id, an EFFECTFILE: in the world, on characters, and on screens. An effect
// that has ended is reused for the next one of its id; pass usePool = false to keep one for yourself.
//
//	EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_PLOUGH_01, tile);
class EffectManager : public SingletonBehaviour<EffectManager> {
public:
	EffectManager();
	~EffectManager() override;

	// Loads in the background; ready when IsInitialized says so.
	void Initialize(bool isAsync);
	bool IsInitialized() const { return _isInitialized; }

	// In the world, or below a parent. None when there is no such effect, or when it belongs on screens.
	Ref<ParticleSystem> PlayEffect(Id<EFFECTFILE> effectFileId);
	Ref<ParticleSystem> PlayEffect(Id<EFFECTFILE> effectFileId, Vector3 pos, Quaternion rot = Quaternion());
	Ref<ParticleSystem> PlayEffect(Id<EFFECTFILE> effectFileId, Ref<SceneObject> parent, bool usePool);
	Ref<ParticleSystem> PlayEffect(Id<EFFECTFILE> effectFileId, Ref<SceneObject> parent, Vector3 localPos,
								   bool usePool);
	Ref<ParticleSystem> PlayEffect(Id<EFFECTFILE> effectFileId, Ref<SceneObject> parent, Vector3 localPos,
								   Quaternion localRot, Vector3 localScale, bool usePool);
	// On the bone that the effect belongs to.
	Ref<ParticleSystem> PlayEffect(Id<EFFECTFILE> effectFileId, Ref<chara::CharacterBase> chara);

	// A new object of the caller's own, where this manager is.
	Ref<SceneObject> PlayObjectEffect(Id<EFFECTFILE> effectFileId, Ref<SceneObject> parent);
	Ref<SceneObject> PlayObjectEffect_SetParent(Id<EFFECTFILE> effectFileId, Ref<SceneObject> parent);

	// Plays it over the screens, at an offset from their centre. It shows while the view is switched on.
	Ref<ParticleSystem> PlayUIEffect(Id<EFFECTFILE> effectFileId, Vector3 localPos, bool usePool);
	void SetViewSettingsUIEffect(bool isView);

	// Something on a character's face that takes on its form: a blush, a shiver. Hide it to end it.
	Task<Ref<SceneObject>> PlayFaceEffect(Id<EFFECTFILE> effectFileId, Ref<chara::CharacterBase> chara, Vector3 scale);

	// For developers: draws effects on screens into a texture of another format from the next result screen on.
	void Debug_SetRenderTextureFormat(Texture::Format format);
	void Test_OnStartingResult();
	void Test_ChangeBloom(bool flag);

	void OnCreate() override;
	void OnLateUpdate() override;
	void SetUpdatePriority() override { InvalidAllUpdate(); }
	static void Publish(Publisher& fields);

private:
	enum class EffectCategory : int32_t { None, Common, Action, Environment, Emotion, Event, Object, Stage, Tool, Max };

	Task<> InitializeFromAssetBundleAsync();
	Ref<SceneObject> GetEffectObject(Id<EFFECTFILE> effectFileId) const; // the effect's template
	// A free one that was made before; none when all are at work.
	Ref<SceneObject> GetEffectFromPool(Id<EFFECTFILE> effectFileId);
	Ref<SceneObject> CreateEffect(Id<EFFECTFILE> effectFileId, bool usePool);
	Ref<SceneObject> CreateFaceEffect(Id<EFFECTFILE> effectFileId);
	void FitScreen();
	void ShowTexture(Ref<RenderTexture> texture);

	std::array<LabelledAssets<SceneObject>, std::size_t(EffectCategory::Max)> _templates;
	using Pool = std::unordered_map<int32_t, std::vector<Ref<SceneObject>>>; // free copies by effect
	Pool EffectPool;
	Pool FaceEffectPool;

	// The view of the effects on screens: a camera sees them, and an image shows what it sees.
	Ref<SceneObject> _effectRoot;
	Ref<Camera> _effectCamera;
	Ref<SceneObject> _effectParent;
	Ref<RawImage> _effectImage;

	Owned<RenderTexture> _testTexture;
	Texture::Format _testFormat = Texture::Format::Half;
	bool _forceCreateFlag = false;
	bool _isInitialized = false;
};
