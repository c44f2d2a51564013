#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/ui/dialog/UIWindow.h"

class Image;
class MeshTextEx;

namespace farm {

class CropFieldController;

// The small panel that floats over a field: a face for its soil's strength, and the compost at work with its days left.
class UICropFieldStatus : public Component {
public:
	enum class State { In, Wait, Out, Finished };
	enum class Condition { Bad, Normal, Good, Great };

	Vector3 Offset; // from the field's middle

	void SetUp(Ref<CropFieldController> cropField);
	void SetPossible(bool possible); // whether compost may be spread there
	// It shows the field as it is at that moment.
	void Open(bool isImmediately);
	void Close(bool isImmediately);
	Task<> CloseAndDestroy();

	void OnUpdate() override { _window.Update(); }
	void OnLateUpdate() override;
	static void Publish(Publisher& fields);

private:
	void SetCompost();
	Condition SoilCondition() const;

	Ref<Image> _icon;
	Ref<Image> _compost;
	Ref<SceneObject> _emptyCompost;
	Ref<MeshTextEx> _numText;
	Ref<SceneObject> _impossible;
	Ref<BTweenGroup> _btween;

	UIWindow<State, State::In, State::Wait, State::Out, State::Finished> _window;
	Ref<CropFieldController> _cropField;
};

} // namespace farm
