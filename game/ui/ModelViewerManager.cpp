/*
 * Loads a model named by a table row, dresses it if it is a customizable character, scales it to a
 * common size and draws it into a texture for a menu image. Loads run as unawaited tasks and may
 * overlap; a shared running number tells each one after every wait whether it is still wanted. The
 * model on show is replaced only when its successor is ready, with the camera moved away in the
 * meantime. Pause lighting is changed with the first model and restored when the view is emptied.
 */
#include "game/ui/ModelViewerManager.h"

#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/base/Owned.h"
#include "engine/base/Time.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/input/InputActions.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/Texture.h"
#include "engine/world/Layers.h"
#include "engine/world/Publish.h"
#include "game/chara/CharacterUtil.h"
#include "game/chara/looks/CharaCustomizeController.h"
#include "game/core/util/AssetHolder.h"
#include "game/environment/lighting/EnvironmentPauseLighting.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/UIUtil.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/ModelViewerParam.h"
#include "masterdata/SeasonalTexturePath.h"
#include "masterdata/StageObjectModel.h"

#include <array>
#include <cmath>

namespace {

// Covers people and animals alike; Present separates them by Animal_Start.
bool IsCharacter(int32_t idx) { return idx < MODELVIEWERPARAM::Item_Start; }

// By season.
constexpr std::array TEX_PATH = {SEASONALTEXTUREPATH::MV_tx_spring_01_c, SEASONALTEXTUREPATH::MV_tx_summer_01_c,
								 SEASONALTEXTUREPATH::MV_tx_automn_01_c, SEASONALTEXTUREPATH::MV_tx_winter_01_c};

constexpr Vector3 AWAY = {0, 100, 0}; // where the camera sees nothing

std::string TemplateOf(int32_t idx) {
	const MODELVIEWERPARAM& row = TableAccessor::ModelViewerParam()->Item(idx);
	if (IsCharacter(idx)) return CharacterUtil::GetTemplatePath(row.model_param);
	return std::string(TableAccessor::StageObjectModel()->template_name(row.model_param));
}

// The address is taken by value because the task outlives the caller's temporary string.
Task<Ref<SceneObject>> Make(std::string address) {
	const Ref<SceneObject> source = co_await Assets::Load<SceneObject>(address);
	const Ref<SceneObject> thing = source->Copy();
	// Ties the loaded source to the copy, which still depends on its assets.
	thing->GetOrAdd<AssetHolder>()->HoldAsset(source);
	co_return thing;
}

// It only stands there and breathes, also while the game is paused.
void PutOnShow(SceneObject& model) {
	// Without this the model could fall or be pushed around while on show.
	for (const auto& body : model.GetAllBelow<Rigidbody>()) body->SetEnabled(false);
	for (const auto& collider : model.GetAllBelow<Collider>()) collider->SetEnabled(false);
	for (const auto& animator : model.GetAllBelow<Animator>()) animator->SetUnscaled(true);
	model.SetLayerBelow(Layers::Number("ModelViewer"));
}

Bounds BoundsOf(const SceneObject& model) {
	// Starts empty, not with a zero box, which would wrongly draw the origin into the result.
	std::optional<Bounds> all;
	for (const auto& renderer : model.GetAllBelow<MeshRenderer>()) {
		if (!renderer->IsActiveAndEnabled()) continue;
		if (all)
			all->Encapsulate(renderer->WorldBounds());
		else
			all = renderer->WorldBounds();
	}
	// Something without visible renderers still gets a box with a size, because Present divides by
	// it.
	return all.value_or(Bounds{model.Position(), Vector3::One});
}

}

COMPONENT(ModelViewerCharaCustomize)

void ModelViewerCharaCustomize::Initialize(CHARACTERPARAM::Defs paramId) {
	_customizeCtrl = std::make_shared<chara::CharaCustomizeController>();
	_customizeCtrl->Initialize(&Host(), paramId);
	if (const auto secondHead = Host().Find("head_OP_mdl")) secondHead->SetActive(false);
}

void ModelViewerCharaCustomize::ChangeCustomize() { _customizeCtrl->ChangeAll(); }
bool ModelViewerCharaCustomize::IsChanging() const { return _customizeCtrl && _customizeCtrl->IsChanging(); }

void ModelViewerCharaCustomize::OnDestroy() {
	if (_customizeCtrl) _customizeCtrl->OnDestroy();
}

COMPONENT(ModelViewerManager)
void ModelViewerManager::Publish(Publisher& viewer) {
	viewer.Required("camera", &ModelViewerManager::_camera);
	viewer.Required("cameraParent", &ModelViewerManager::_cameraParent);
	viewer.Required("ground", &ModelViewerManager::_ground);
}

void ModelViewerManager::CreateModelView(Id<MODELVIEWERPARAM> idx, RawImage& image,
										 std::shared_ptr<RenderTexture>& renderTexture) {
	if (!renderTexture) {
		// At least one pixel each way: an image not laid out yet, 0 by 300, gives a texture of 1
		// by 300.
		const Vector2 size = RectTransform::Of(image.Host()).Size();
		renderTexture.reset(new RenderTexture(Max(int(size.x), 1), Max(int(size.y), 1)), ObjectDeleter());
		renderTexture->SetName("ModelViewer");
		renderTexture->Fill(Color::Clear);
		image.SetTexture(renderTexture.get());
	}
	// Shares ownership, so that the camera's target survives a screen that drops its own pointer.
	_renderTexture = renderTexture;
	_camera->SetTarget(renderTexture.get());
	_camera->SetEnabled(true);
	CreateModel(idx);
}

void ModelViewerManager::CreateModel(Id<MODELVIEWERPARAM> idx) { CreateModelImpl(idx).Forget(); }

Task<> ModelViewerManager::CreateModelImpl(int32_t idx) {
	// However this load ends, it leaves no model that isn't on show, and only the latest may empty the view.
	struct Load {
		ModelViewerManager& viewer;
		// Taking a number overtakes every earlier load. If the cursor passes two rows in one
		// frame, loads 1 and 2 start; load 1 wakes, sees 2 and ends.
		int32_t number = ++viewer._currentCreateTaskIndex;
		Ref<SceneObject> model;
		bool isShown = false;
		bool IsLatest() const { return !viewer.IsGone() && number == viewer._currentCreateTaskIndex; }
		// Runs on each way out, early returns and exceptions included, and so balances the
		// counter.
		~Load() {
			viewer._isCreating--;
			if (!isShown && model) model->Destroy();
			if (!isShown && IsLatest()) viewer.DestroyModel(true);
		}
	} load{*this};
	_isCreating++;
	// Hides the old model without destroying it; Present brings the camera back.
	_camera->Host().SetLocalPosition(AWAY);

	const MODELVIEWERPARAM& row = TableAccessor::ModelViewerParam()->Item(idx);
	co_await NextFrame(); // so that a cursor that only passes by loads nothing
	if (!load.IsLatest() || TemplateOf(idx).empty()) co_return;
	load.model = co_await Make(TemplateOf(idx));
	// Repeated after each wait, since another load or DestroyModel may have come in between.
	// Leaving here destroys the copy through the destructor above.
	if (!load.IsLatest()) co_return;
	load.model->SetParent(&Host(), false);
	PutOnShow(*load.model);
	if (IsCharacter(idx)) co_await Customize(load.model, row, load.number);
	if (!load.IsLatest()) co_return;
	const Ref<Texture> lawn = co_await gimmick::GimmickManager::Instance()->GetSeasonalTexture(TEX_PATH.at(row.season));
	if (!load.IsLatest()) co_return;
	_ground->Get<MeshRenderer>()->OwnMaterial()->SetTexture("Bace_Color_Main", lawn);
	DestroyModel(false);
	// DestroyModel has just raised the number, overtaking this load as well. With number 3 the
	// index is now 4, so the load takes 4 and can still empty the view if Present throws.
	load.number = _currentCreateTaskIndex;
	Present(*load.model, idx);
	load.isShown = true;
}

Task<> ModelViewerManager::Customize(Ref<SceneObject> model, const MODELVIEWERPARAM& row, int32_t load) {
	const CHARACTERPARAM& character = TableAccessor::CharacterParam()->Item(row.model_param);
	if (!character.customize) co_return;
	const auto looks = model->Add<ModelViewerCharaCustomize>();
	_charaCustomize = looks;
	looks->Initialize(character.uid);
	looks->ChangeCustomize();
	// Keeps the half-dressed figure out of sight until all parts are there.
	model->SetActive(false);
	// Also ends when the component is destroyed or the load is overtaken, or the task could wait
	// for looks nobody needs.
	co_await Until([=, this] { return !looks || !looks->IsChanging() || load != _currentCreateTaskIndex; });
	if (model) model->SetActive(true);
}

// The model stands on the origin, people and animals with their feet and things with their middle, as high or as long
// as one metre times the row's scale.
void ModelViewerManager::Present(SceneObject& model, int32_t idx) {
	const MODELVIEWERPARAM& row = TableAccessor::ModelViewerParam()->Item(idx);
	_model = SceneObject::Create("Model", &Host());
	model.SetParent(_model, false);
	// The model is measured unturned and before scaling, so that the row's own position, rotation
	// and scale don't affect the box.
	model.SetLocalPosition(Vector3::Zero);
	model.SetLocalRotation(Quaternion());
	const Bounds box = BoundsOf(model);
	const Vector3 size = box.Size();
	// The box is in world space, while the positions set below are relative to this object.
	const Vector3 middle = box.center - Host().Position();
	// A box 2 high with its middle at 0.9 reaches down to -0.1; 2 / 2 - 0.9 lifts it by 0.1 onto
	// the ground. People and animals keep their own x and z, so an outstretched arm doesn't shift
	// them.
	model.SetLocalPosition({IsCharacter(idx) ? 0 : -middle.x, size.y / 2 - middle.y, IsCharacter(idx) ? 0 : -middle.z});
	// The larger of height and widened breadth decides. A thing 2 wide and 1 high with a row scale
	// of 1 gets 1 / 2.3, about 0.43.
	const float scale = row.model_scale / Max(size.y, Max(size.x, size.z) * 1.15f);
	_model->SetLocalScale(Vector3::One * scale);
	_model->SetLocalPosition({row.model_pos.x, row.model_pos.y, row.model_pos.z});
	_model->SetLocalEulerAngles({row.model_rot.x, row.model_rot.y, row.model_rot.z});

	_ground->SetActive(row.enable_ground != 0);
	_ground->SetLocalPosition({0, row.ground_offset_y, 0});
	// Somebody's hat may be broader than the ground.
	const float breadth = idx < MODELVIEWERPARAM::Animal_Start ? 0.6f : Max(size.x, size.z) * scale * 1.15f;
	_ground->SetLocalScale({breadth, 1, breadth});
	// Half the scaled height, so that the camera turns about the model's middle.
	_cameraParent->SetLocalPosition({0, size.y * scale / 2, 0});
	_cameraParent->SetLocalEulerAngles({row.camera_rot.x, row.camera_rot.y, row.camera_rot.z});
	// Halfway between the row's limits: -2 and -4 give -3.
	_camera->Host().SetLocalPosition({0, 0, (row.model_min_pos_z + row.model_max_pos_z) / 2});
	_rotSpeed = row.rotate_speed;
	_rotSpeedController = row.rotate_speed_controller;
	// Only the first model changes the light; later ones find the flag set.
	if (std::exchange(_changesLight, true)) return;
	if (const auto lighting = env::EnvironmentPauseLighting::Instance()) {
		lighting->SetPauseLighting(env::EnvironmentPauseLighting::Type::ModelView);
	}
	OnChangeReflectionProbe(false);
}

void ModelViewerManager::StopModelView() {
	_camera->SetTarget(nullptr);
	_camera->SetEnabled(false); // it would draw onto the screen
	_renderTexture.reset();
	DestroyModel(true);
}

void ModelViewerManager::ReleaseModelView(RawImage& image, std::shared_ptr<RenderTexture>& renderTexture) {
	// Another screen may have taken over the viewer with its own texture, and its picture must go
	// on.
	if (IsShownIn(renderTexture)) StopModelView();
	// The image was given a plain pointer, so it lets go before the texture may be freed.
	image.SetTexture(nullptr);
	renderTexture.reset();
}

void ModelViewerManager::DestroyModel(bool isChangeLight) {
	// Makes loads in progress give up at their next check, even if no model is shown yet.
	_currentCreateTaskIndex++;
	if (const auto model = std::exchange(_model, nullptr)) {
		model->SetActive(false);
		model->Destroy();
	}
	// A mere change of model passes false and keeps the pause lighting, so the light doesn't
	// switch back and forth.
	if (!isChangeLight || !std::exchange(_changesLight, false)) return;
	if (const auto lighting = env::EnvironmentPauseLighting::Instance()) lighting->ResetPauseLighting();
	OnChangeReflectionProbe(true);
}

void ModelViewerManager::ChangeCharacterCostomize() {
	if (_charaCustomize) _charaCustomize->ChangeCustomize();
}

// The figure keeps to the finger at any frame rate.
void ModelViewerManager::SetDragValue(float pixels) { Turn(_rotSpeed * pixels / 60); }

void ModelViewerManager::UserInputs() {
	const float x = UIUtil::GetAction(UIUtil::Actions_RightStrick)->Value().x;
	// Ignores a stick pushed less than halfway. At full tilt and a speed of 90, a frame of 0.02
	// seconds turns the model by 1.8 degrees.
	if (std::abs(x) >= 0.5f) Turn(x * _rotSpeedController * Time::UnscaledDelta());
}

void ModelViewerManager::Turn(float degrees) {
	// Multiplying from the left turns about the world's vertical axis, even if the row tilts the
	// model.
	if (_model) _model->SetRotation(Quaternion::Euler({0, degrees, 0}) * _model->Rotation());
}
