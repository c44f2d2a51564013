/*
 * Shows one figure of character creation by filming a model on a stand into a texture that the
 * screen displays. CreateView makes the texture and CreateModel loads and dresses the model; the
 * manager then places the camera, turns the stand and updates the face each frame. ReleaseView
 * undoes both, after which CreateView and CreateModel are needed again. Calls that need a model do
 * nothing while there is none.
 */
#include "game/ui/title/creation/CharaMakePreview.h"

#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/base/Failure.h"
#include "engine/base/Time.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/physics/Rigidbody.h"
#include "engine/picture/Camera.h"
#include "engine/world/Layers.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/chara/CharacterBase.h"
#include "game/chara/CharacterUtil.h"
#include "game/core/util/AssetHolder.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/FaceParam.h"

static constexpr float LONGEST_JOY = 5; // Seconds. A figure without the motion must not keep the game from starting.

COMPONENT(CharaMakePreview)
void CharaMakePreview::Publish(Publisher& preview) {
	preview.Required("isFemale", &CharaMakePreview::_isFemale);
	preview.Required("camera", &CharaMakePreview::_camera);
	preview.Required("stand", &CharaMakePreview::_stand);
	preview.Required("picture", &CharaMakePreview::_modelView);
}

CharaMakePreview::CharaMakePreview() = default;
CharaMakePreview::~CharaMakePreview() = default;

void CharaMakePreview::CreateView() {
	const Vector2 size = _modelView->Rectangle().Size();
	// The texture takes the size of the picture on screen, cut to whole pixels, so the image is
	// not stretched.
	_renderTexture.reset(new RenderTexture(int(size.x), int(size.y)));
	_renderTexture->SetName(_isFemale ? "CharaMakeFemale" : "CharaMakeMale");
	_modelView->SetTexture(_renderTexture.get());
	_camera->SetTarget(_renderTexture.get());
}

void CharaMakePreview::ReleaseView() {
	// Camera and picture are switched off before the texture they use is freed.
	SetShown(false);
	DestroyModel();
	_renderTexture.reset();
}

void CharaMakePreview::SetShown(bool isShown) {
	_modelView->Host().Parent()->SetActive(isShown);
	_camera->Host().SetActive(isShown);
}

void CharaMakePreview::DestroyModel() {
	// The customizer works on the model, so it is shut down while the model still exists.
	if (_charaCustomize) _charaCustomize->OnDestroy();
	if (_model) _model->Destroy();
	_model = nullptr;
	_charaCustomize.reset();
	_modelFace.reset();
}

Task<> CharaMakePreview::CreateModel() {
	const auto character = _isFemale ? CHARACTERPARAM::Player_Female : CHARACTERPARAM::Player_Male;
	const auto figure = co_await Assets::Load<SceneObject>(CharacterUtil::GetTemplatePath(character));
	// The old figure stays visible during loading and goes only now. If loading failed, the stand
	// remains empty.
	DestroyModel();
	if (!figure) co_return;

	// The model stays switched off until it has lost what would make it the player.
	_stand->SetActive(false);
	_model = figure->Copy(_stand);
	// Ties the loaded asset to the copy, so that it stays in memory as long as the model uses it.
	_model->Add<AssetHolder>()->HoldAsset(figure);
	if (const auto person = _model->Get<chara::CharacterBase>()) person->DestroyNow();
	if (const auto body = _model->Get<Rigidbody>()) body->DestroyNow();
	_stand->SetActive(true);
	Prepare(*_model, character);
}

void CharaMakePreview::Prepare(SceneObject& model, CHARACTERPARAM::Defs character) {
	model.SetLayerBelow(Layers::Number("ModelViewer"));
	// The figure keeps moving even when game time is stopped.
	for (const auto& animator : model.GetAllBelow<Animator>()) animator->SetUnscaled(true);
	_charaCustomize = std::make_shared<chara::CharaCustomizeController>();
	_charaCustomize->Initialize(&model, character);
	_charaCustomize->ChangeAll();
	_modelFace = std::make_unique<chara::FaceController>();
	_modelFace->Initialize(&model, TableAccessor::CharacterParam()->face_type(character), character);
}

void CharaMakePreview::ChangeCustomize() {
	// A change made while the model loads is not lost, because Prepare applies all of it at the
	// end.
	if (_charaCustomize) _charaCustomize->ChangeAll();
}

void CharaMakePreview::PlaceCamera(Vector3 place) { _camera->Host().SetLocalPosition(place); }

void CharaMakePreview::TurnToward(float degrees, float share) {
	// Each call covers a share of the turn still left: with 0.5, a figure 90 degrees off is 45 off
	// after one call and 22.5 after two.
	_stand->SetLocalRotation(Slerp(_stand->LocalRotation(), Quaternion::Euler({0, degrees, 0}), share));
}

void CharaMakePreview::TurnBy(float degrees) {
	_stand->SetLocalRotation(Quaternion::Euler({0, degrees, 0}) * _stand->LocalRotation());
}

void CharaMakePreview::UpdateFace() {
	if (_modelFace) _modelFace->Update(Time::UnscaledDelta());
}

Task<> CharaMakePreview::Rejoice() {
	// With no model or animator there is nothing to wait for, and the caller goes on at once.
	const auto animator = _model ? _model->Get<Animator>() : nullptr;
	if (!animator) co_return;
	_modelFace->ChangeFace(FACEPARAM::Smile);
	animator->SetBool("Loop", false);
	animator->SetTrigger("Guts");

	// One limit covers both waits below, so together they last about LONGEST_JOY at most.
	const double limit = Time::UnscaledNow() + LONGEST_JOY;
	const auto isOver = [&] { return animator->NormalizedTime() >= 1 || Time::UnscaledNow() > limit; };
	co_await Until([&] {
		// Until the trigger is used up and the blend is over, NormalizedTime may still belong to
		// the motion before, which can already be past 1 and would end the second wait too early.
		return (!animator->IsTriggerSet("Guts") && !animator->IsInTransition()) || Time::UnscaledNow() > limit;
	});
	co_await Until(isOver);
	animator->SetBool("Loop", true);
}
