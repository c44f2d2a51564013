/*
 * Connects an image and an optional drag area on a screen with the one ModelViewerManager that the
 * views share. Init comes first and leaves the image hidden and touch off; creating a view shows
 * the image and hands it to the viewer together with this view's render texture, by which the
 * viewer is later asked whose model it shows.
 */
#include "game/ui/CharacterView.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/services/input/InputTouch.h"
#include "game/services/input/InputTouchTarget.h"
#include "game/ui/ModelViewerManager.h"

void CharacterView::Publish(Publisher& view) {
	view.Required("image", &CharacterView::_modelView);
	view.Optional("dragArea", &CharacterView::_modelDragArea);
}

void CharacterView::Init() {
	_modelView->SetEnabled(false);
	if (!_modelDragArea) return;
	_modelDragArea->Init();
	_modelDragArea->OnDragCallback = [](InputTouch& touch, InputTouchTarget&) {
		// The sign is turned round: a move of 10 to positive x arrives as -10.
		ModelViewerManager::Instance()->SetDragValue(-touch.GetCurrentDeltaMove().x);
	};
	SetActiveTouch(false);
}

void CharacterView::SetActiveTouch(bool active) {
	if (_modelDragArea) _modelDragArea->SetActiveTouch(active);
}

void CharacterView::CreateModelView(Id<MODELVIEWERPARAM> modelViewIdx) {
	if (modelViewIdx != 0) return CreatePlayerView(modelViewIdx);
	_modelView->SetEnabled(false);
	ModelViewerManager::Instance()->DestroyModel(false);
}

void CharacterView::CreatePlayerView(Id<MODELVIEWERPARAM> modelViewIdx) {
	_modelView->SetEnabled(true);
	ModelViewerManager::Instance()->CreateModelView(modelViewIdx, *_modelView, _renderTexture);
}

void CharacterView::StopModelView() {
	const auto viewer = ModelViewerManager::Instance();
	// Another view may have taken over the viewer meanwhile, and its model must not be stopped
	// from here.
	if (viewer && viewer->IsShownIn(_renderTexture)) viewer->StopModelView();
}

void CharacterView::Release() {
	_modelView->SetEnabled(false);
	if (const auto viewer = ModelViewerManager::Instance()) viewer->ReleaseModelView(*_modelView, _renderTexture);
}
