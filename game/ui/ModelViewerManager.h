#pragma once

#include "engine/base/Notice.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/masterdata/Id.h"

#include <memory>

class Camera;
class RawImage;
class RenderTexture;
struct MODELVIEWERPARAM;
namespace chara {
class CharaCustomizeController;
}
namespace keys::CharacterParam {
enum Defs : int32_t;
}

// Gives a model of the player or a child, outside of the field, the looks that the profile names.
class ModelViewerCharaCustomize : public Component {
public:
	void Initialize(keys::CharacterParam::Defs paramId);
	void ChangeCustomize();
	bool IsChanging() const;

	void OnDestroy() override;

private:
	std::shared_ptr<chara::CharaCustomizeController> _customizeCtrl;
};

// Shows one model at a time that the player can turn, in an image of a menu: a person, an animal or a thing, as a row
// of ModelViewerParam says. Whatever its size, the model is fitted into the view. Screens use it through a
// CharacterView.
class ModelViewerManager : public SingletonBehaviour<ModelViewerManager> {
public:
	Notice<bool> OnChangeReflectionProbe; // true: the world is lit as usual again

	// The picture is empty while the model loads; a load that has been overtaken is dropped. The texture is made if
	// there is none.
	void CreateModelView(Id<MODELVIEWERPARAM> idx, RawImage& image, std::shared_ptr<RenderTexture>& renderTexture);
	void CreateModel(Id<MODELVIEWERPARAM> idx); // into the texture that shows the present one
	void StopModelView();                       // the texture keeps its last picture
	// Stops too, unless another texture has taken over.
	void ReleaseModelView(RawImage& image, std::shared_ptr<RenderTexture>& renderTexture);
	void DestroyModel(bool isChangeLight); // one that is loading too

	bool IsShownIn(const std::shared_ptr<RenderTexture>& renderTexture) const {
		return renderTexture && renderTexture == _renderTexture;
	}
	bool IsExistModel() const { return bool(_model); }
	bool IsCreating() const { return _isCreating > 0; }
	void ChangeCharacterCostomize();

	void SetDragValue(float pixels);
	void UserInputs(); // in each frame in which the right stick may turn it

	void SetUpdatePriority() override { InvalidAllUpdate(); }
	static void Publish(Publisher& viewer);

private:
	Task<> CreateModelImpl(int32_t idx);
	Task<> Customize(Ref<SceneObject> model, const MODELVIEWERPARAM& row, int32_t load);
	void Present(SceneObject& model, int32_t idx);
	void Turn(float degrees);

	Ref<Camera> _camera;
	Ref<SceneObject> _cameraParent;
	Ref<SceneObject> _ground;
	std::shared_ptr<RenderTexture> _renderTexture; // the camera's, also when its screen has gone without a word
	Ref<SceneObject> _model;                       // turns about the middle of what is shown
	Ref<ModelViewerCharaCustomize> _charaCustomize;
	float _rotSpeed = 1;
	float _rotSpeedController = 1;
	int32_t _isCreating = 0; // number of models that are being loaded
	int32_t _currentCreateTaskIndex = 0;
	bool _changesLight = false;
};
