/*
 * Renders the scenery behind the title. OnStart makes the texture and registers with TitleUI,
 * whose opening then calls Initialize to dress the scene for the season and SetView to pick a
 * view. A view comes from the master data, with one set of values for wide screens and one for
 * narrower ones, and sets the camera together with the sun. OnLateUpdate keeps the texture at the
 * screen's size and the sunlight up to date.
 */
#include "game/ui/title/TitleBGController.h"

#include "engine/base/Failure.h"
#include "engine/base/Random.h"
#include "engine/canvas/Canvas.h"
#include "engine/picture/Camera.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/lighting/EnvironmentLightingBehaviour.h"
#include "game/environment/lighting/SunLightControl.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/camera/CameraManager.h"
#include "game/ui/title/TitleUI.h"
#include "masterdata/GameParameter.h"
#include "masterdata/TitleBackGroundSettings.h"
#include "masterdata/TitleBgCamEnvSettings.h"

#include <utility>

namespace {

Ref<SunLightControl> Sun() {
	const auto lighting = EnvironmentLightingBehaviour::Instance();
	return lighting ? lighting->SunLightCtrl() : nullptr;
}

// Maps an hour to the sun's own cycle. Hour 12 gives (12 + 18) mod 24 = 6, a quarter of TimeOfDay;
// hour 5 gives 23, almost its end. Adding 24 keeps hours before 6 from turning negative.
void SetSun(float hour) {
	constexpr float MORNING = 6; // The sun's timer counts from this hour.
	if (const auto sun = Sun()) sun->SetCurrentTime(std::fmod(hour + 24 - MORNING, 24.0f) * sun->TimeOfDay() / 24);
}

}

COMPONENT(TitleBGController)
void TitleBGController::Publish(Publisher& background) {
	background.Required("camera", &TitleBGController::_camera);
	background.Optional("objects", &TitleBGController::_objs);
	background.Optional("hour", &TitleBGController::_initHour);
	background.Optional("scale", &TitleBGController::_scale);
}

TitleBGController::TitleBGController() = default;
TitleBGController::~TitleBGController() = default;

Ref<RenderTexture> TitleBGController::Texture() const { return _renderTexture.get(); }

void TitleBGController::OnStart() {
	if (!TitleUI::Instance) return; // the scene is shown without a game
	FitTexture();
	SetSun(_initHour);
	TitleUI::SetRegisterTitleBGController(this);
}

void TitleBGController::OnLateUpdate() {
	if (_renderTexture) FitTexture();
	if (const auto sun = Sun()) sun->UpdateLightTransform();
}

void TitleBGController::OnDestroy() {
	if (gimmick::GimmickManager::ExistsInstance()) gimmick::GimmickManager::Instance()->ClearMaterialCache();
}

void TitleBGController::FitTexture() {
	const Vector2 size = Canvas::ScreenSize() * _scale;
	if (_renderTexture && _renderTexture->Width() == int(size.x) && _renderTexture->Height() == int(size.y)) return;
	_renderTexture.reset(new RenderTexture(int(size.x), int(size.y)));
	_renderTexture->SetName("TitleBG");
	_camera->SetTarget(_renderTexture.get());
	// The new aspect may lie on the other side of BoarderAspect, where the view has other values.
	if (_isInitialized) ViewSettings();
}

Task<> TitleBGController::Initialize() {
	// The exchange sets the flag and tells whether a run was already under way. A second caller
	// returns at once, without waiting for the first; IsInitialized tells when the scene is ready.
	if (_isInitialized || std::exchange(_isInitializing, true)) co_return;
	co_await Until([] { return !SaveDataManager::Instance()->IsSavingOrLoading(); });
	_objPlacementList.Collect(Host());
	co_await FailAlone("the title's background", Dress(SystemDataInfo::Instance()->GetSeasonId()));
	// Reached even if the dressing fails, so the title is not held up and no second attempt is
	// made.
	_isInitializing = false;
	_isInitialized = true;
	CameraManager::Instance()->InitializeCameraFromTitle();
}

// The game's own season stands aside meanwhile.
Task<> TitleBGController::Dress(SeasonController::SeasonId season) {
	const auto before = EnvironmentManager::Instance()->Season().Season();
	// The guard lives in the coroutine's frame: the old season returns after the last step, and
	// also if a step throws or the task is dropped halfway. The manager may be gone by then, hence
	// the check.
	const Finally restore([before] {
		if (EnvironmentManager::ExistsInstance()) EnvironmentManager::Instance()->Season().ChangeSeasonOnTitle(before);
	});
	EnvironmentManager::Instance()->Season().ChangeSeasonOnTitle(season);
	co_await _objPlacementList.Refresh();
	co_await _seasonTexCtrl.Initialize(Host());
	co_await gimmick::GimmickManager::Instance()->ChangeSeasonalTextureOnTitle();
}

// A call with true draws a view afresh, so the title may look different after character creation.
void TitleBGController::SetView(bool active) {
	_camera->SetEnabled(active);
	for (const auto& object : _objs) object->SetActive(active);
	if (!active) return;
	const auto& views = TableAccessor::TitleBackGroundSettings()
							->Item(SystemDataInfo::Instance()->ChapterProgressState())
							.useSettings.elements;
	DebugCameraChangeImpl(views[Random::Range(0, int(std::size(views)))]);
}

void TitleBGController::ViewSettings() {
	const TITLEBGCAMENVSETTINGS& view = TableAccessor::TitleBgCamEnvSettings()->Item(_currentEnvSettings);
	const bool isWide = _camera->Aspect() > TableAccessor::GameParameter()->float_param(GAMEPARAMETER::BoarderAspect);
	const auto& position = isWide ? view.cameraPosition : view.cameraPosition_4_3;
	const auto& rotation = isWide ? view.cameraRotation : view.cameraRotation_4_3;
	_camera->Host().SetPose({position[0], position[1], position[2]},
							Quaternion::Euler({rotation[0], rotation[1], rotation[2]}));
	_camera->fieldOfView = float(isWide ? view.fov : view.fov_4_3);
	_camera->near = isWide ? view.near : view.near_4_3;
	_camera->far = isWide ? view.far : view.far_4_3;
	_camera->depthOfField.focalLength = float(isWide ? view.focal_length : view.focal_length_4_3);
	_camera->depthOfField.focusDistance = isWide ? view.focus_distance : view.focus_distance_4_3;
	_camera->bloom.intensity = isWide ? view.intensity : view.intensity_4_3;
	_camera->bloom.threshold = isWide ? view.threshold : view.threshold_4_3;
	// Moves the sun but leaves _initHour alone, so Hour still returns the value from the scene or
	// from SetHour.
	SetSun(float(isWide ? view.time : view.time_4_3));
}

void TitleBGController::SetHour(float hour) { SetSun(_initHour = hour); }

void TitleBGController::DebugCameraChangeImpl(Id<TITLEBGCAMENVSETTINGS> settings) {
	_currentEnvSettings = settings;
	ViewSettings();
}

Task<> TitleBGController::DebugSeasonChangeImple(SeasonController::SeasonId nextSeason) { return Dress(nextSeason); }
