/*
 * Runs the menu in which the player picks a field and spreads compost on it. Initialize collects
 * the fields, takes over input, camera and HUD, and shows the overview. From then on _state
 * decides who gets the input: Wait is for picking a field, Focus for the list of composts, and
 * Composting ignores it until the effect is over and the overview returns. Touch and gamepad both
 * set _selectedField and end in OnSelected. Close gives back the input only; the scene follows in
 * RequestDestroy.
 */
#include "game/farm/compost/CompostMenuController.h"

#include "engine/canvas/RectTransform.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Particles.h"
#include "engine/world/Publish.h"
#include "game/farm/CropFieldController.h"
#include "game/farm/compost/CompostSelectController.h"
#include "game/farm/compost/UICropFieldStatus.h"
#include "game/gimmick/FieldWork.h"
#include "game/gimmick/drop/DropIconItemManager.h"
#include "game/gimmick/stone/StoneContainer.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/camera/CameraManager.h"
#include "game/player/camera/IEventCameraController.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/GameHold.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIVirtualPad.h"
#include "game/ui/hud/UIWorldSpaceInfoContainer.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/FadeManager.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/CompostCameraParam.h"
#include "masterdata/CompostMenuParam.h"
#include "masterdata/CompostParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/SoilBuildParam.h"
#include "masterdata/SoundFile.h"
#include "masterdata/UIAssetPath.h"

#include <algorithm>

namespace farm {

namespace {

constexpr float DURATION = 0.5f;         // seconds of a camera's flight
constexpr float AFTER_PROCESS_SPACE = 1; // seconds in which the compost is spread
constexpr float NEAR = 100, FAR = 250;   // metres between which the menu's camera sees
constexpr float LENS = 10;               // degrees; the rows of CompostCameraParam count on it
constexpr float MARGIN = 0.5f;           // metres by which a frame is larger than the tiles in it
constexpr float PIXELS_PER_METRE = 100;  // resolution of a frame
constexpr int32_t ABOVE_MENU = 1001;     // the canvas order of a pop-up

Ref<SceneObject> Make(UIASSETPATH::Defs asset, Ref<SceneObject> parent) {
	return UIManager::Instance()->GetTemplate(asset)->Copy(parent);
}
Camera& MainCamera() { return *CameraManager::Instance()->MainCamera(); }
bool IsScreenBlack() { return AlwaysOnDisplayUIContainer::FadeManager().IsBlackout(); }

// TakeScene hides with this what GiveSceneBack shows again, so both directions have to cover the
// same things.
void ShowFieldClutter(bool shown) {
	fieldwork::Hud().WorldSpaceInfoContainer().SetActive(shown);
	fieldwork::Hud().VirtualPad().SetActive(shown, UIUtil::ControlFlag::Player);
	DropIconItemManager::Instance()->SetShow(shown);
	for (const auto& group : World::FindAll<StoneGroupController>(World::Search::Hidden)) {
		for (SceneObject* rock : group->Host().Children()) rock->SetActive(shown);
	}
}

}

CompostCropFieldNotice::CompostCropFieldNotice(Ref<CropFieldController> crop, COMPOSTCAMERAPARAM::Defs closeUp,
											   Ref<SceneObject> panels)
	: _cropField(crop), _camera(closeUp), _status(Make(UIASSETPATH::CropStatus, panels)->Get<UICropFieldStatus>()) {
	_status->SetUp(crop);
	_status->SetPossible(IsPossible());
	if (IsPossible()) return;
	crop->SetWarning(true);
	// Made without a parent; OnCursor hangs it on the field and gives it its size.
	_area = Make(UIASSETPATH::DisableArea, nullptr);
	OnCursor(*_area);
}

bool CompostCropFieldNotice::IsPossible() const { return !_cropField->IsExistCropOrObstacle(); }

bool CompostCropFieldNotice::IsInRectangle(Vector2 screenPos) const {
	const TilePos range = _cropField->PlantableRange();
	const Vector3 middle = _cropField->Host().Position();
	// The box encloses the middle and the four corners as they appear on the screen. A field of 8
	// columns and 6 rows has its corners 4 metres to the sides and 3 metres up and down from the
	// middle.
	Bounds onScreen{MainCamera().WorldToScreen(middle)};
	for (const float x : {-0.5f, 0.5f}) {
		for (const float z : {-0.5f, 0.5f})
			onScreen.Encapsulate(
				MainCamera().WorldToScreen(middle + Vector3{x * float(range.col), 0, z * float(range.row)}));
	}
	// The depth is taken from the box itself, so that only x and y decide.
	return onScreen.Contains({screenPos.x, screenPos.y, onScreen.center.z});
}

void CompostCropFieldNotice::OnCursor(SceneObject& frame) const {
	const TilePos range = _cropField->PlantableRange();
	frame.SetParent(&_cropField->Host(), false);
	frame.SetLocalPosition(Vector3::Zero);
	// A field of 8 by 6 tiles gets a frame of 850 by 650 pixels.
	frame.GetBelow<RectTransform>()->SetSize(Vector2{float(range.col) + MARGIN, float(range.row) + MARGIN} *
											 PIXELS_PER_METRE);
}

// Called by hand instead of from a destructor, because notices are moved within their vector while
// CollectFields fills it, and a destructor would run then too.
void CompostCropFieldNotice::OnDestroy() {
	if (_cropField) _cropField->SetWarning(false);
	if (_area) _area->Destroy();
}

COMPONENT(CompostMenuController)
void CompostMenuController::Publish(Publisher& menu) {
	menu.Required("back", &CompostMenuController::_backButton);
	menu.Required("statuses", &CompostMenuController::_cropStatusesParent);
	menu.Required("focusedStatus", &CompostMenuController::_focusedStatus);
	menu.Required("select", &CompostMenuController::_selectCtrl);
}

// Opening and closing.

void CompostMenuController::Initialize() {
	// Needed before the fields are counted, as Close uses it even when there are none.
	_hold = Host().GetOrAdd<GameHold>();
	CollectFields();
	if (_fieldNotices.empty()) return Close();
	_selectCtrl->OnExecute = {this, &CompostMenuController::OnExecuteCompost};
	_focusedStatus->SetUp(_fieldNotices.front()._cropField);
	_focusedStatus->Close(true);
	_area = Make(UIASSETPATH::CropFieldArea, nullptr);
	_area->SetActive(false);
	TakeInput();
	TakeScene();
	ShowOverview(0);
}

// Fields open in the order of their rows: the menu shows all up to the last open one, in that one's overview.
void CompostMenuController::CollectFields() {
	const auto fields = World::FindAll<CropFieldController>();
	const auto rows = TableAccessor::CompostMenuParam();
	// Goes backwards, so the first open field found is the last open one. With four rows of which
	// the third is the last open one, the fourth is skipped, the third gives the panorama, and the
	// first two are added even if one isn't open.
	for (int32_t i = int32_t(rows->GetSize()) - 1; i >= 0; i--) {
		const COMPOSTMENUPARAM& row = rows->Item(i);
		const auto field = std::ranges::find_if(
			fields, [&](const auto& crop) { return crop->IsLoaded() && crop->CropFieldId() == row.field; });
		if (field == fields.end() || (_fieldNotices.empty() && !(*field)->Info().IsOpen())) continue;
		if (_fieldNotices.empty()) _cameraPanoramaId = row.panorama;
		// Inserted at the front to restore the order of the rows. The vector mustn't change after
		// Initialize, since _selectedField points into it.
		_fieldNotices.emplace(_fieldNotices.begin(), *field, row.camera, _cropStatusesParent);
	}
}

void CompostMenuController::TakeInput() {
	InputTouch& touch = InputSystemManager::Instance()->PlayerTouch();
	_backButton->Init({this, &CompostMenuController::OnBackButton});
	_pointer.Initialize(Host());
	_hold->TakeInput();
	_hold->FollowDevice({this, &CompostMenuController::OnChangeDevice});
	touch.Started().Subscribe({this, &CompostMenuController::OnTouchStarted});
	touch.Ended().Subscribe({this, &CompostMenuController::OnTouchEnded});
	// Keeps the undoing beside the subscriptions. The input manager may be gone by the time this
	// runs, hence the test.
	_hold->Take(GameHold::Other, [this] {
		if (!InputSystemManager::ExistsInstance()) return;
		InputSystemManager::Instance()->PlayerTouch().Started().Unsubscribe(
			{this, &CompostMenuController::OnTouchStarted});
		InputSystemManager::Instance()->PlayerTouch().Ended().Unsubscribe({this, &CompostMenuController::OnTouchEnded});
	});
}

void CompostMenuController::TakeScene() {
	ShowFieldClutter(false);
	CameraManager::Instance()->ChangeSwtichMode(cam::CameraMode::Fixed);
	_near = std::exchange(MainCamera().near, NEAR);
	_far = std::exchange(MainCamera().far, FAR);
	// The saved value also marks the scene as taken, because it isn't 0.
	_fieldOfView = std::exchange(MainCamera().fieldOfView, LENS);
}

void CompostMenuController::GiveSceneBack() {
	// A field of view of 0 means that the scene was never taken, as in a menu without fields, or
	// has been given back. A second call therefore does nothing.
	if (_fieldOfView == 0 || !CameraManager::Instance()->MainCamera()) return;
	MainCamera().near = _near;
	MainCamera().far = _far;
	MainCamera().fieldOfView = std::exchange(_fieldOfView, 0);
	CameraManager::Instance()->ChangeSwtichMode(cam::CameraMode::OverrHead);
	ShowFieldClutter(true);
}

void CompostMenuController::Close() {
	_hold->GiveBack();
	_isClose = true;
}

void CompostMenuController::RequestDestroy() {
	GiveSceneBack();
	// The frames are children of the fields or have no parent, so they wouldn't go with the menu's
	// own object.
	for (CompostCropFieldNotice& notice : _fieldNotices) notice.OnDestroy();
	if (_area) _area->Destroy();
	Host().Destroy();
}

// The overview.

void CompostMenuController::ShowOverview(float duration) {
	// Has to be set before OnChangeDevice, which does nothing in other states.
	_state = State::Wait;
	_selectedField = nullptr;
	for (const CompostCropFieldNotice& notice : _fieldNotices) notice._status->Open(false);
	SetCamera(_cameraPanoramaId, duration);
	// Called directly to bring the pointer in line with the device in use, since no change of
	// device may come.
	OnChangeDevice(InputSystemManager::Instance()->CurrentDevice(), {});
}

void CompostMenuController::SetCamera(COMPOSTCAMERAPARAM::Defs view, float duration) const {
	const COMPOSTCAMERAPARAM& row = TableAccessor::CompostCameraParam()->Item(view);
	CameraManager::Instance()->EventCameraController().AnimPositionRotate(
		{row.Position.x, row.Position.y, row.Position.z}, {row.Rotation.x, row.Rotation.y, row.Rotation.z}, duration,
		util::anim::ValueAnimMode::ModeDown1);
}

void CompostMenuController::OnUpdate() {
	if (_isClose) return;
	if (_state == State::Wait) {
		UserInput();
	} else if (_state == State::Focus && _selectCtrl->IsClosed()) {
		ShowOverview(DURATION);
	} else if (_state == State::Focus && !_selectCtrl->UserInput() && UIUtil::IsPressedCancelAction()) {
		OnBackButton(0);
	}
}

void CompostMenuController::UserInput() {
	if (UIUtil::IsPressedCancelAction()) return OnBackButton(0);
	// Touches arrive through their events, so only the gamepad is polled from here on.
	if (!UIUtil::IsOnGamepad()) return;
	_pointer.UserinputPointer();
	_selectedField = SelectCropField(_pointer.GetScreenPosition());
	_area->SetActive(_selectedField != nullptr);
	if (!_selectedField) return;
	_selectedField->OnCursor(*_area);
	if (UIUtil::IsPressedSubmitAction()) OnSelected();
}

void CompostMenuController::OnChangeDevice(InputSystemManager::Device device, InputSystemManager::GamepadType) {
	if (_state != State::Wait) return;
	if (device == InputSystemManager::Device::Gamepad)
		_pointer.Show();
	else
		_pointer.Hide();
	_area->SetActive(false);
}

CompostCropFieldNotice* CompostMenuController::SelectCropField(Vector2 screenPos) {
	// Where the boxes of two fields overlap on the screen, the one that was unlocked first wins.
	const auto found =
		std::ranges::find_if(_fieldNotices, [&](const auto& notice) { return notice.IsInRectangle(screenPos); });
	return found == _fieldNotices.end() ? nullptr : &*found;
}

// A touch chooses the field on which it both begins and ends.
void CompostMenuController::OnTouchStarted(InputTouch& touch) {
	Vector2 position;
	if (_state != State::Wait || IsScreenBlack() || !touch.GetCurrentPosition(position)) return;
	_tapIndex = touch.GetCurrentIndex();
	_selectedField = SelectCropField(position);
}

void CompostMenuController::OnTouchEnded(InputTouch& touch) {
	// Without a remembered touch there is nothing to end, and while that finger is still down, the
	// end of another one doesn't count.
	if (_state != State::Wait || _tapIndex < 0 || touch.IsInProgressTouch(_tapIndex)) return;
	Vector2 position;
	// The index is cleared at once, so that a later end can't choose the field again.
	const bool isKnown = touch.GetPosition(std::exchange(_tapIndex, -1), position);
	// The test of _selectedField is needed: a touch that begins and ends beside the fields would
	// compare null with null and pass.
	if (isKnown && _selectedField && SelectCropField(position) == _selectedField) OnSelected();
}

void CompostMenuController::OnBackButton(int) {
	if (IsScreenBlack() || _isClose) return;
	if (_state == State::Wait) {
		UIUtil::PlaySeUICancel();
		// Starts the closing only; OnUpdate moves the camera back when it is done. During
		// Composting neither branch applies, so the button has no effect.
		Close();
	} else if (_state == State::Focus && _selectCtrl->Close()) {
		UIUtil::PlaySeUICancel();
		_focusedStatus->Close(false);
	}
}

// One field.

void CompostMenuController::OnSelected() {
	// Callers make sure that _selectedField isn't null.
	constexpr float POP_UP_TIME = 0.5f;
	const Ref<CropFieldController> field = _selectedField->_cropField;
	UIManager::Instance()->ClosePopUpWindow();
	// A refused field leaves the state at Wait, so the player can pick another at once. With both
	// a crop and obstacles on it, the crop is named.
	if (!_selectedField->IsPossible()) {
		return UIManager::Instance()->OpenPopUpWindow(
			field->IsExistCrop() ? MsgId::COMPOST_POP_CROP : MsgId::COMPOST_POP_OBSTACLE, POP_UP_TIME, ABOVE_MENU);
	}
	_state = State::Focus;
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_072);
	_area->SetActive(false);
	_pointer.Hide();
	for (const CompostCropFieldNotice& notice : _fieldNotices) notice._status->Close(false);
	_focusedStatus->SetUp(field);
	_focusedStatus->Open(false);
	_selectCtrl->Open(field->Info());
	SetCamera(_selectedField->_camera, DURATION);
}

void CompostMenuController::OnExecuteCompost(COMPOSTPARAM::Defs compostId) {
	// Set before the list is closed; in Focus, OnUpdate would take the closed list for a step back
	// and show the overview during the effect.
	_state = State::Composting;
	// The field is changed at once. What follows is only shown, and nothing is lost if the routine
	// is cut short.
	_selectedField->_cropField->CompostField(TableAccessor::CompostParam()->item(compostId));
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_022);
	_focusedStatus->Close(false);
	_selectCtrl->Close();
	StartRoutine(ExecuteCompost(_selectedField->_cropField));
}

Task<> CompostMenuController::ExecuteCompost(Ref<CropFieldController> field) {
	// Runs after CompostField, so the effect is that of the soil as it is now.
	const auto effect = EffectManager::Instance()->PlayEffect(field->Info().Soil().exe_effect, &field->Host(), true);
	co_await Seconds(AFTER_PROCESS_SPACE);
	if (effect) effect->Stop();
	// Also sets the state back to Wait, which lets the player treat another field.
	ShowOverview(DURATION);
}

} // namespace farm
