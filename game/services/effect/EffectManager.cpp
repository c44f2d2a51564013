/*
 * Makes particle effects by copying loaded templates, and places the copies in the world, on
 * characters or over the screens. The shorter PlayEffect calls end in the longest one, which gets
 * a copy from CreateEffect and hands it to Place; PlayUIEffect does the same in front of a camera
 * whose picture an image shows. Two pools keep copies for reuse: in EffectPool one is free once
 * its particles have ended, in FaceEffectPool once it has been hidden.
 */
#include "game/services/effect/EffectManager.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/Particles.h"
#include "engine/world/Publish.h"
#include "game/chara/CharacterBase.h"
#include "game/core/util/AssetHolder.h"
#include "game/core/util/AssetLoadRequestCue.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/UIManager.h"
#include "masterdata/CharacterAsset.h"
#include "masterdata/EffectFile.h"

COMPONENT(EffectManager)

namespace {

constexpr float A_UNIT = 0.01f; // of the screens' canvases, in the world of the effects on them

// The effect needs at least one particle system, as front() of an empty list is undefined;
// CreateEffect refuses templates without any. The scale replaces the local scale of each system's
// own object.
Ref<ParticleSystem> Place(SceneObject& effect, Ref<SceneObject> parent, Vector3 pos, Quaternion rot, Vector3 scale) {
	effect.SetParent(parent, false);
	effect.SetLocalPosition(pos);
	effect.SetLocalRotation(rot);
	const auto systems = effect.GetAllBelow<ParticleSystem>();
	for (const auto& particles : systems) particles->Host().SetLocalScale(scale);
	return systems.front();
}

// Keeps the asset loaded as long as the effect exists.
template <class T>
Task<Ref<T>> LoadFor(SceneObject& effect, std::string_view key) {
	auto request =
		std::make_shared<util::AssetLoadRequestCue<T>>("", std::string(key), false, AssetLoadPriority::Default);
	effect.GetOrAdd<AssetHolder>()->HoldLoadRequestCue(request);
	return request->AwaitRequestFinished();
}

}

EffectManager::EffectManager() = default;
EffectManager::~EffectManager() = default;

void EffectManager::Publish(Publisher& fields) {
	fields.Required("effectRoot", &EffectManager::_effectRoot);
	fields.Required("effectCamera", &EffectManager::_effectCamera);
	fields.Required("effectParent", &EffectManager::_effectParent);
	fields.Required("effectImage", &EffectManager::_effectImage);
}

void EffectManager::OnCreate() {
	SingletonBehaviour::OnCreate();
	SetViewSettingsUIEffect(false);
}

// Loading

void EffectManager::Initialize(bool) { InitializeFromAssetBundleAsync().Forget(); }

Task<> EffectManager::InitializeFromAssetBundleAsync() {
	constexpr std::pair<EffectCategory, const char*> groups[] = {
		{EffectCategory::Action, "effect_action"}, {EffectCategory::Common, "effect_cmn"},
		{EffectCategory::Emotion, "effect_emo"},   {EffectCategory::Environment, "effect_env"},
		{EffectCategory::Event, "effect_event"},   {EffectCategory::Object, "effect_obj"},
		{EffectCategory::Stage, "effect_stage"},   {EffectCategory::Tool, "effect_tool"},
	};
	// The groups load one after the other, and _isInitialized turns true only after the last. None
	// has no group.
	for (const auto& [category, label] : groups) co_await _templates[std::size_t(category)].Load(label);
	_isInitialized = true;
}

Ref<SceneObject> EffectManager::GetEffectObject(Id<EFFECTFILE> effectFileId) const {
	const EFFECTFILE& row = TableAccessor::EffectFile()->Item(effectFileId);
	const auto category = std::size_t(row.category);
	// A negative category becomes a huge number as size_t, so one comparison rejects both ends:
	// with Max at 9, 0 to 8 are looked up, while -1 and 9 give none.
	return category < _templates.size() ? _templates[category].Find(row.file_name) : nullptr;
}

// Effects and their pool

Ref<SceneObject> EffectManager::GetEffectFromPool(Id<EFFECTFILE> effectFileId) {
	auto& pool = EffectPool[effectFileId];
	// Some are gone with what they were attached to, and some have had their particles destroyed.
	std::erase_if(pool, [](Ref<SceneObject> effect) { return !effect || !effect->GetBelow<ParticleSystem>(); });
	for (const auto& effect : pool) {
		// One that has been switched off is passed over, even if its particles have ended. When
		// nothing is free CreateEffect adds a copy, so the list grows with the number playing at
		// once.
		if (effect->IsActive() && !effect->GetBelow<ParticleSystem>()->IsAlive()) return effect;
	}
	return nullptr;
}

Ref<SceneObject> EffectManager::CreateEffect(Id<EFFECTFILE> effectFileId, bool usePool) {
	if (usePool) {
		if (auto effect = GetEffectFromPool(effectFileId)) {
			effect->GetBelow<ParticleSystem>()->Play();
			return effect;
		}
	}
	const Ref<SceneObject> original = GetEffectObject(effectFileId);
	if (!original || !original->GetBelow<ParticleSystem>()) return nullptr;
	const Ref<SceneObject> effect = original->Copy();
	effect->GetBelow<ParticleSystem>()->playOnAwake = false; // it has begun; showing it again shall not restart it
	// It is listed while it still plays, so nobody has to give it back: GetEffectFromPool finds it
	// once it has ended.
	if (usePool) EffectPool[effectFileId].push_back(effect);
	return effect;
}

Ref<ParticleSystem> EffectManager::PlayEffect(Id<EFFECTFILE> effectFileId) {
	return PlayEffect(effectFileId, nullptr, true);
}

Ref<ParticleSystem> EffectManager::PlayEffect(Id<EFFECTFILE> effectFileId, Vector3 pos, Quaternion rot) {
	// Without a parent the effect goes below this manager, so pos and rot count from its object
	// and equal world values only while that is at the origin, unrotated and unscaled.
	return PlayEffect(effectFileId, nullptr, pos, rot, Vector3::One, true);
}

Ref<ParticleSystem> EffectManager::PlayEffect(Id<EFFECTFILE> effectFileId, Ref<SceneObject> parent, bool usePool) {
	return PlayEffect(effectFileId, parent, Vector3::Zero, usePool);
}

Ref<ParticleSystem> EffectManager::PlayEffect(Id<EFFECTFILE> effectFileId, Ref<SceneObject> parent, Vector3 localPos,
											  bool usePool) {
	return PlayEffect(effectFileId, parent, localPos, Quaternion(), Vector3::One, usePool);
}

Ref<ParticleSystem> EffectManager::PlayEffect(Id<EFFECTFILE> effectFileId, Ref<chara::CharacterBase> chara) {
	const std::string bone(TableAccessor::EffectFile()->Item(effectFileId).pos_name);
	const Ref<SceneObject> found = chara->GetBone(bone);
	// A character without that bone gets the effect on its own object. The chosen place also lends
	// its local scale to the particle systems.
	SceneObject& place = found ? *found : chara->Host();
	return PlayEffect(effectFileId, &place, Vector3::Zero, Quaternion(), place.LocalScale(), true);
}

Ref<ParticleSystem> EffectManager::PlayEffect(Id<EFFECTFILE> effectFileId, Ref<SceneObject> parent, Vector3 localPos,
											  Quaternion localRot, Vector3 localScale, bool usePool) {
	if (effectFileId == EFFECTFILE::NONE || TableAccessor::EffectFile()->Item(effectFileId).is_ui_effect)
		return nullptr;
	const Ref<SceneObject> effect = CreateEffect(effectFileId, usePool);
	return effect ? Place(*effect, parent ? parent : &Host(), localPos, localRot, localScale) : nullptr;
}

Ref<SceneObject> EffectManager::PlayObjectEffect(Id<EFFECTFILE> effectFileId, Ref<SceneObject> parent) {
	// The parent is only a condition here: without one nothing is made, with one the copy still
	// stands at this manager's place. These copies enter no pool and may lack particles.
	const Ref<SceneObject> original =
		effectFileId != EFFECTFILE::NONE && parent ? GetEffectObject(effectFileId) : nullptr;
	return original ? original->Copy(Host().Position(), Host().Rotation()) : nullptr;
}

Ref<SceneObject> EffectManager::PlayObjectEffect_SetParent(Id<EFFECTFILE> effectFileId, Ref<SceneObject> parent) {
	const Ref<SceneObject> effect = PlayObjectEffect(effectFileId, parent);
	if (effect) effect->SetParent(parent);
	return effect;
}

// On screens

Ref<ParticleSystem> EffectManager::PlayUIEffect(Id<EFFECTFILE> effectFileId, Vector3 localPos, bool usePool) {
	if (effectFileId == EFFECTFILE::NONE || !TableAccessor::EffectFile()->Item(effectFileId).is_ui_effect)
		return nullptr;
	const Ref<SceneObject> effect = CreateEffect(effectFileId, usePool);
	if (!effect) return nullptr;
	// localPos is in canvas units and its z is ignored. {200, -50} becomes {2, -0.5} in the
	// camera's space, one unit in front of it. Place sets the result below _effectParent, so that
	// object must not shift it.
	const Vector3 place = _effectCamera->Host().ToWorld({localPos.x * A_UNIT, localPos.y * A_UNIT, 1});
	return Place(*effect, _effectParent, place, Quaternion(), Vector3::One);
}

void EffectManager::SetViewSettingsUIEffect(bool isView) {
	_effectCamera->SetEnabled(isView);
	_effectRoot->SetActive(isView);
	// Comes after SetActive, because FitScreen does nothing while the root is inactive. OnCreate
	// therefore asks for no texture yet.
	FitScreen();
}

void EffectManager::OnLateUpdate() { FitScreen(); }

// The player may resize the window at any time, also while an effect plays.
void EffectManager::FitScreen() {
	if (!_effectRoot->IsActiveSelf()) return;
	if (!_testTexture) ShowTexture(UIManager::Instance()->CreateStarRenderTexture());
	// Pixels become canvas units, then half the view's height in world units. A screen 1080 high
	// with a scale factor of 1.5 has 720 units, so the size is 3.6; PlayUIEffect puts a localPos.y
	// of 360 at 3.6 too, on the upper edge.
	const float height = Canvas::ScreenSize().y / _effectImage->Rectangle().GetCanvas()->ScaleFactor();
	_effectCamera->orthographicSize = height * A_UNIT / 2;
}

void EffectManager::ShowTexture(Ref<RenderTexture> texture) {
	_effectCamera->SetTarget(texture);
	_effectImage->SetTexture(texture);
}

// On faces

Ref<SceneObject> EffectManager::CreateFaceEffect(Id<EFFECTFILE> effectFileId) {
	auto& pool = FaceEffectPool[effectFileId];
	std::erase(pool, nullptr);
	for (const auto& effect : pool) {
		if (effect->IsActive()) continue;
		effect->SetActive(true);
		return effect;
	}
	return pool.emplace_back(GetEffectObject(effectFileId)->Copy());
}

Task<Ref<SceneObject>> EffectManager::PlayFaceEffect(Id<EFFECTFILE> effectFileId, Ref<chara::CharacterBase> chara,
													 Vector3 scale) {
	const Ref<SceneObject> bone = chara->GetBone(std::string(TableAccessor::EffectFile()->Item(effectFileId).pos_name));
	if (!bone) co_return nullptr;
	const Ref<SceneObject> effect = CreateFaceEffect(effectFileId);
	// A reused copy still has the parent and transform of its last use, so all of them are set
	// anew.
	effect->SetParent(bone);
	effect->SetLocalPosition(Vector3::Zero);
	effect->SetLocalRotation(Quaternion());
	effect->SetLocalScale(Vector3::One); // a portrait is smaller than the figure in the field

	constexpr float hotSize = 0.6666667f;
	for (const auto& particles : effect->GetAllBelow<ParticleSystem>()) {
		// For this one effect the systems below the root take two thirds of scale: 1.5 gives 1.
		// One on the root itself stays at 1, or its factor would act on those below it as well.
		// Other effects ignore scale.
		const bool isSized = effectFileId == EFFECTFILE::EF_FACE_HOT_01 && effect != &particles->Host();
		particles->Host().SetLocalScale(isSized ? scale * hotSize : Vector3::One);
	}
	const auto renderers = effect->GetAllBelow<MeshRenderer>();
	for (const auto& renderer : renderers) renderer->Host().SetLocalScale(Vector3::One);

	// The character is read before the first wait. Afterwards only the effect is used, and it is
	// tested after each wait.
	const int32_t asset = TableAccessor::CharacterParam()->character_asset(chara->_characterParam);
	const CHARACTERASSET& files = TableAccessor::CharacterAsset()->Item(asset);
	const Ref<Mesh> mesh = co_await LoadFor<Mesh>(*effect, files.mesh_name);
	if (!effect) co_return nullptr; // it was destroyed together with its character
	const Ref<Texture> texture = co_await LoadFor<Texture>(*effect, files.texture_name);
	if (!effect) co_return nullptr;
	for (const auto& renderer : renderers) {
		if (mesh) renderer->SetMesh(mesh);
		for (int i = 0; texture && i < renderer->MaterialCount(); i++) {
			renderer->OwnMaterial(i)->SetTexture("_texture", texture);
		}
	}
	co_return effect;
}

// For developers

void EffectManager::Debug_SetRenderTextureFormat(Texture::Format format) {
	_testFormat = format;
	_forceCreateFlag = true;
}

void EffectManager::Test_OnStartingResult() {
	if (!_forceCreateFlag) return;
	const Vector2 size = Canvas::ScreenSize();
	_testTexture.reset(new RenderTexture(int(size.x), int(size.y), true, _testFormat));
	_testTexture->SetFilter(Texture::Filter::Point);
	// The old texture has just been replaced, so camera and image must get the new one right away.
	// FitScreen then leaves it in place.
	ShowTexture(_testTexture.get());
}

void EffectManager::Test_ChangeBloom(bool flag) { _effectCamera->bloom.enabled = flag; }
