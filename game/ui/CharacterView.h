#pragma once

#include "engine/base/Object.h"
#include "game/masterdata/Id.h"

#include <memory>

class InputTouchTarget;
class Publisher;
class RawImage;
class RenderTexture;
struct MODELVIEWERPARAM;

// The place on a screen where the model viewer shows a row, and where a finger turns the model. Templates fill it
// as a field of the screen: model = { image = 'Model', dragArea = 'Model' }.
class CharacterView {
public:
	void Init();
	void SetActiveTouch(bool active);
	void CreateModelView(Id<MODELVIEWERPARAM> modelViewIdx);  // row 0 shows nothing
	void CreatePlayerView(Id<MODELVIEWERPARAM> modelViewIdx); // row 0 too, which is the male player
	void StopModelView();                                     // the picture stays, for a screen that leaves
	void Release();

	static void Publish(Publisher& view);

private:
	Ref<InputTouchTarget> _modelDragArea;
	Ref<RawImage> _modelView;
	std::shared_ptr<RenderTexture> _renderTexture;
};
