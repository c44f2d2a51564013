#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/ui/dialog/UIWindow.h"

class Image;
class MeshTextEx;

namespace farm {

class CropFieldController;

// The small panel over a field: a face for the strength of its soil, and its compost with the remaining days.
class UICropFieldStatus : public Component {
public:
	enum class State { In, Wait, Out, Finished };
	enum class Condition { Bad, Normal, Good, Great };

	Vector3 Offset; // from the field's centre, in metres

	void SetUp(Ref<CropFieldController> cropField);
	void SetPossible(bool possible); // whether compost may be spread there
	// Opens the panel with the field's present data.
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
