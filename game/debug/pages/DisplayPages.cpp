/*
 * Builds pages for information on the screen, measurements, rendering, grass, effects, fades and
 * test objects. Most entries act at once on state that lives outside the pages, in the DebugRoot,
 * the Pipeline or a manager, so what was switched there does not depend on the window staying
 * open. Entries whose label or value comes from that state call RefreshWindow where the old text
 * would no longer fit. Handlers that hold something which may vanish, such as the camera or a
 * played effect, test it before use.
 */
#include "game/debug/pages/DisplayPages.h"

#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/Particles.h"
#include "engine/picture/Pipeline.h"
#include "engine/picture/Texture.h"
#include "engine/world/Layers.h"
#include "game/chara/looks/CharacterDitherController.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/DebugRoot.h"
#include "game/debug/DebugRootLogControl.h"
#include "game/debug/pages/DebugPageUtil.h"
#include "game/event/EventManager.h"
#include "game/field/grass/InstancedGrassManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/FadeManager.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "masterdata/EffectFileKeys.h"
#include "masterdata/EventList.h"

using chara::CharacterDitherController;
using DisplayInfo = DebugRoot::DisplayInfo;

namespace {

constexpr int GUIDE_TYPES = 4;

// Each row gives a label and the flag of DisplayInfo that it switches; the page makes one toggle
// of every row.
constexpr std::pair<std::string_view, bool DisplayInfo::*> SWITCHES[] = {
	{"ShowCropInfo", &DisplayInfo::_isDispCropInfo},
	{"ShowNpcInfo", &DisplayInfo::_isDispNpcInfo},
	{"ShowAnimalInfo", &DisplayInfo::_isDispAnimalInfo},
	{"ShowWeatherInfo", &DisplayInfo::_isDispWeatherInfo},
	{"ShowChildInfo", &DisplayInfo::_isDispChildInfo},
	{"ShowLoadingScreenLock", &DisplayInfo::_isDispLoadingScreenLock},
	{"ShowSoundLocalArea", &DisplayInfo::_isDispSoundLocalArea},
	{"ShowSceneLoadInfo", &DisplayInfo::_isDispSceneLoadInfo},
	{"ShowTournamentInfo", &DisplayInfo::_isDispTournamentInfo},
	{"ShowAccountInfo", &DisplayInfo::_isDispAccountInfo},
	{"ShowSystemInfo", &DisplayInfo::_isDispSystemInfo},
	{"ShowDeliveryNum", &DisplayInfo::_isDispDeliveryNum},
	{"PluralForm", &DisplayInfo::_isPlural},
	{"FixedWetherInfo", &DisplayInfo::_isDispFixedWeatherInfo},
	{"TestFlag2", &DisplayInfo::_testFlag2},
};

void LogMaterial(const Material& material) {
	Log::Error("TestObjectRenderer Material : {}", material.Name());
	int number = 0;
	for (const char* property : {"_texture", "_swatch"}) {
		// Counts even when a texture is absent, so Texture2 in the log means _swatch whether or
		// not _texture is set.
		number++;
		if (const auto texture = material.GetTexture(PropertyId(property)))
			Log::Error("TestObjectRenderer Texture{} : {}", number, texture->Name());
	}
}

// Tells what one model of the village is made of, as errors so that they show on the screen, and hides it.
void TestObjectRenderer() {
	const Ref<SceneObject> object = World::FindObject("HotSpring");
	if (!object) return;
	Log::Error("TestObjectRenderer Object : {}", object->Name());
	if (const auto renderer = object->GetBelow<MeshRenderer>()) {
		if (renderer->GetMesh()) Log::Error("TestObjectRenderer Mesh : {}", renderer->Host().Name());
		Log::Error("TestObjectRenderer Object : {}", renderer->Describe());
		for (int i = 0; i < renderer->MaterialCount(); i++) {
			// A slot may have no material and is then passed over.
			if (const auto material = renderer->SharedMaterial(i)) LogMaterial(*material);
		}
	}
	// Happens even if no renderer was found below the object.
	object->SetActive(false);
}

void OutputGameInfoLog() {
	const GameInfo& game = *GameInfo::Instance();
	std::string flags;
	// Lists only flags that are set, each with a space in front: flags 12 and 40 with values 1 and
	// 3 give "flags: 12=1 40=3".
	for (int32_t flag = 0; flag < EventFlags::S_FLAG_SIZE; flag++) {
		if (game.GetEventFlag(flag)) flags += Format(" {}={}", flag, game.GetEventFlagInt(flag));
	}
	Log::Info("{}, flags:{}", game.GameTime().ToString(), flags);
}

void ShowStarEffect() {
	const auto effects = EffectManager::Instance();
	// The effect may fail to appear, so it is tested before it is played. The view settings are
	// switched on either way.
	if (const auto stars = effects->PlayUIEffect(EFFECTFILE::EF_STARUP_UI_03, {}, true)) stars->Play();
	effects->SetViewSettingsUIEffect(true);
}

}

void DebugMenuConstructorDisplay::CreateWindow() {
	DebugRoot& root = *_context.Root;
	AddMeasures();
	// Shown as on only if the information is wanted and its display is enabled as well.
	AddToggle("ShowDebugInfo", root.IsDispInfo() && root.DebugInfoDisplay().IsEnable(),
			  {&root, &DebugRoot::SetIsDispInfo});
	// These toggles get the flag itself instead of a handler, so the DebugRoot must outlive them.
	for (const auto& [label, field] : SWITCHES) AddToggle(label, root.DispInfo.*field);
	AddToggle("ShowInputInfo", InputSystemManager::Instance()->DebugDispInfoInput);
	AddWholeInput("TestValue", root.TestValue(), {&root, &DebugRoot::SetTestValue});
	AddButton("TestObjectRenderer", TestObjectRenderer);
	AddButton("Output GameInfo Log", OutputGameInfoLog);
	AddButton(Format("GuideType:{}", root.GuideType()), [this, &root] {
		// Runs through 0 to 3 and then starts again: after 3, (3 + 1) % 4 gives 0. The type is
		// stored before the notice goes out, and the refresh renews the number in the label.
		root.SetGuideType((root.GuideType() + 1) % GUIDE_TYPES);
		root.OnDebugChangeGuideType();
		RefreshWindow();
	});
	const std::vector<int> levels{Pipeline::Low, Pipeline::Full};
	// The comparison serves as the index: Low gives 0, and any other level gives 1, the place of
	// Full. The handler has its own copy of the list, since the local one ends with this call.
	AddDropdown("QualityLv", levels, Pipeline::Current().qualityLevel != Pipeline::Low,
				[levels](int index) { Pipeline::Current().qualityLevel = levels.at(std::size_t(index)); });
}

void DebugMenuConstructorDisplay::AddMeasures() {
	DebugRoot& root = *_context.Root;
	// One button both starts and stops. Its label is fixed when the window is built, so each press
	// has to refresh it, which also brings the new average into the line below.
	AddButton(root.IsMeasureFps() ? "MeasureStop" : "MeasureStart", [this, &root] {
		if (root.IsMeasureFps())
			fps = root.StopMeasureFps();
		else
			root.StartMeasureFps();
		RefreshWindow();
	});
	// A button without an action serves as a line of text.
	AddButton(Format("AverageFps:{:.4}", fps), nullptr);
	// Has its own state in the DebugRoot, so it can run beside the measurement of the frame rate.
	AddButton(root.IsMeasureGpuFt() ? "MeasureStopGpu" : "MeasureStartGpu", [this, &root] {
		if (root.IsMeasureGpuFt())
			gpuft = root.StopMeasureGpuFt();
		else
			root.StartMeasureGpuFt();
		RefreshWindow();
	});
	AddButton(Format("AverageGpuFrameTime:{:.4}", gpuft), nullptr);
}

void DebugMenuConstructorRendering::CreateWindow() {
	AddButton("ShowStarEffect", ShowStarEffect);
	// The names begin at the enumeration's 0, so an option's index is also its value.
	AddChoice("RenderTextureFormat", debug::EnumNames(Texture::Format::Half), 0,
			  [](int format) { EffectManager::Instance()->Debug_SetRenderTextureFormat(Texture::Format(format)); });
	AddDropdown("GraphicsFormat", {"not supported"}, 0, nullptr);

	// The camera goes with its scene, and the page may stay.
	const Ref<Camera> camera = CameraManager::Instance()->MainCamera();
	// Without a camera the page ends here, but the entries above remain usable.
	if (!camera) return;
	AddToggle("Bloom", camera->bloom.enabled, [camera](bool isOn) {
		if (camera) camera->bloom.enabled = isOn;
		// The effect manager is told even if the camera has gone.
		EffectManager::Instance()->Test_ChangeBloom(isOn);
	});
	AddToggle("DepthOfField", camera->depthOfField.enabled, [camera](bool isOn) {
		if (camera) camera->depthOfField.enabled = isOn;
	});
	AddButton("SRPBatching: not supported", nullptr);
	AddLayerSwitches(camera);
}

// The camera must exist here, because its mask is read while the toggles are built. Only the
// handlers allow for its loss.
void DebugMenuConstructorRendering::AddLayerSwitches(Ref<Camera> camera) {
	AddDropdown("RenderingType", debug::EnumNames(RenderingType::Pipeline_Transparent), int(_selectedRenderingType),
				[this](int type) {
					_selectedRenderingType = RenderingType(type);
					// The toggles below show the bits of the selected mask, so another type needs
					// them built anew.
					RefreshWindow();
				});
	for (int layer = 0; layer < Layers::Count; layer++) {
		if (Layers::Name(layer).empty()) continue;
		// Layer 5 has bit 32: switching it on turns a mask of 1 into 33, and switching it off
		// gives 1 again.
		const uint32_t bit = 1u << layer;
		AddToggle(Layers::Name(layer), (GetMask(*camera) & bit) != 0, [=](bool isOn) {
			// Reads the mask again at each use, so that changes made by the other toggles are not
			// undone.
			if (camera) SetMask(*camera, isOn ? GetMask(*camera) | bit : GetMask(*camera) & ~bit);
		});
	}
}

// Must choose the same place as SetMask for each type. The two Pipeline masks are not tied to the
// camera passed in.
uint32_t DebugMenuConstructorRendering::GetMask(const Camera& camera) {
	if (_selectedRenderingType == RenderingType::Pipeline_Opaque) return Pipeline::Current().opaqueLayers;
	if (_selectedRenderingType == RenderingType::Pipeline_Transparent) return Pipeline::Current().transparentLayers;
	return camera.Layers();
}

void DebugMenuConstructorRendering::SetMask(Camera& camera, uint32_t layers) {
	if (_selectedRenderingType == RenderingType::Camera) camera.SetLayers(layers);
	if (_selectedRenderingType == RenderingType::Pipeline_Opaque) Pipeline::Current().opaqueLayers = layers;
	if (_selectedRenderingType == RenderingType::Pipeline_Transparent) Pipeline::Current().transparentLayers = layers;
}

void DebugMenuConstructorGrass::CreateWindow() {
	constexpr std::pair<std::string_view, std::string_view> properties[] = {
		{"AnimationWidth_MAX", "_MaxWindAnimationWidth"},
		{"AnimationWidth_MIN", "_MinWindAnimationWidth"},
		{"RandomWindCycleMagnitude", "_RandomWindCycleMag"}};
	grass::InstancedGrassManager& meadows = *grass::InstancedGrassManager::Instance();
	AddButton("ChangeMesh/current:" + meadows.Debug_CurrentMeshName(), [&meadows] { meadows.Debug_ItrMeshData(); });
	AddToggle("Switch Cull", meadows.Debug_CullOff);
	// The stored flag says the opposite of the label, so it is inverted both when read and when
	// written.
	AddToggle("GrassActivate", !meadows.Debug_DisActive, [&meadows](bool isOn) { meadows.Debug_DisActive = !isOn; });
	for (const auto& [label, property] : properties) {
		// Captures the property by value; the text it refers to is a literal and outlasts the
		// local table.
		const auto set = [&meadows, property](float value) { meadows.Debug_SetFloatKeyWord(property, value); };
		AddSlider(label, meadows.Debug_GetFloatKeyWord(property), 10, 0, set, 0.1f);
	}
	AddChoice("GrassRandomSeed", debug::EnumNames(grass::NoiseSeedType::Mixed), int(meadows.Debug_DirWindType),
			  [&meadows](int type) { meadows.Debug_EnableDirWindType(grass::NoiseSeedType(type)); });
}

void DebugMenuConstructorEffect::CreateWindow() {
	AddChoice("エフェクト一覧", debug::KeyNames<EFFECTFILE>(), 0, [this](int index) {
		// Index 0 plays nothing, and neither does any option outside play, when there is no player
		// to give a position.
		if (const auto player = debug::Player(); player && index != 0)
			_handles.push_back(
				EffectManager::Instance()->PlayEffect(debug::KeyAt<EFFECTFILE>(index), player->Host().Position()));
	});
	AddButton("リセット", [this] {
		for (const Ref<ParticleSystem>& effect : std::exchange(_handles, {})) {
			// An effect may already be gone by itself, so each reference is tested before its
			// object is destroyed.
			if (effect) effect->Host().Destroy();
		}
	});
	constexpr float vanished = CharacterDitherController::DITHER_END_RATE;
	// Shown and typed as a share of DITHER_END_RATE. If that were 0.8, entering 0.5 would store
	// 0.4. The stored rate is static, so it is not limited to one character.
	AddInput("Shadow", CharacterDitherController::SHADOW_END_RATE / vanished,
			 [](float share) { CharacterDitherController::SHADOW_END_RATE = share * vanished; });
}

void DebugMenuConstructorFade::CreateWindow() {
	constexpr float seconds = 0.5f;
	IFadeManager& fade = AlwaysOnDisplayUIContainer::FadeManager();
	// Forget lets the fade run on its own, and the handler returns without waiting for it.
	AddButton("単調：白フェードアウト", [&fade] { fade.PlayWhiteFadeSimple(seconds, FadeType::Out).Forget(); });
	AddButton("単調：白フェードイン", [&fade] { fade.PlayWhiteFadeSimple(seconds, FadeType::In).Forget(); });
	AddButton("単調：黒フェードアウト", [&fade] { fade.PlayBlackFadeSimple(seconds, FadeType::Out).Forget(); });
	AddButton("単調：黒フェードイン", [&fade] { fade.PlayBlackFadeSimple(seconds, FadeType::In).Forget(); });
	AddToggle("LoadingFadeLock", _lockFlag, [this](bool isLocked) {
		// The choice is also kept in _lockFlag, from which the toggle takes its state when the
		// page is built again.
		AlwaysOnDisplayUIContainer::LoadingScreen().SetLoadingFadeLock(_lockFlag = isLocked);
	});
}

void DebugMenuConstructorTesters::CreateWindow() {
	for (const std::string_view name : {"FPSDisplay", "VibrationTester"}) {
		// Both objects must exist below the root's own object, as the result is used without a
		// test. The toggle then keeps a plain pointer to it.
		const Ref<SceneObject> tester = _context.Root->Host().Find(name);
		AddToggle(name, tester->IsActiveSelf(), {tester.Get(), &SceneObject::SetActive});
	}
	DebugRootLogControl& errors = _context.Root->LogView();
	AddToggle("ShowErrors", errors.IsShown(), {&errors, &DebugRootLogControl::SetShown});
	AddButton("ClearErrors", {&errors, &DebugRootLogControl::Close});
	AddButton("TestModel", [this] {
		if (!debug::IsInPlay()) return;
		// The menu is closed before the event is added, and neither happens outside play.
		CloseDebugMenu();
		evet::EventManager::Instance()->AddNextEvent(EVENTLIST::TestModel, nullptr);
	});
	AddButton("Cloth: not supported", nullptr); // Clips move the figures' cloth, so it has no rate or mode of updates.
}
