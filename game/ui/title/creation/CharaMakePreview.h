#pragma once

#include "engine/base/Math.h"
#include "engine/base/Owned.h"
#include "engine/picture/Texture.h"
#include "engine/world/Component.h"
#include "game/chara/looks/CharaCustomizeController.h"
#include "game/chara/looks/FaceController.h"
#include "masterdata/CharacterParam.h"

#include <memory>

class Camera;
class RawImage;
class SceneObject;

// One of the two figures of character creation: its model on a small stage, and the picture of it on the screen.
class CharaMakePreview : public Component {
public:
	CharaMakePreview();
	~CharaMakePreview() override;

	void CreateView();
	void ReleaseView();
	// Replaces the model with one in the profile's clothes. One that can't be made is logged, and the picture stays
	// empty.
	Task<> CreateModel();
	void ChangeCustomize(); // Gives the model the profile's skin, hair and eyes.
	void SetShown(bool isShown);

	// The place is seen from the stage; the turn is in degrees about the vertical.
	void PlaceCamera(Vector3 place);
	void TurnToward(float degrees, float share);
	void TurnBy(float degrees);
	void UpdateFace();

	// The figure's joy at the end. The task is done when that has played once.
	Task<> Rejoice();

	static void Publish(Publisher& preview);

private:
	void Prepare(SceneObject& model, CHARACTERPARAM::Defs character);
	void DestroyModel();

	bool _isFemale = false;
	Ref<Camera> _camera;
	Ref<SceneObject> _stand; // The model stands on it, and turns with it.
	Ref<RawImage> _modelView;

	Owned<RenderTexture> _renderTexture;
	Ref<SceneObject> _model;
	std::shared_ptr<chara::CharaCustomizeController> _charaCustomize;
	std::unique_ptr<chara::FaceController> _modelFace;
};
