#pragma once

#include "engine/world/Component.h"

#include <optional>

class BTweenGroup;
class Image;
class MeshTextEx;
class SceneObject;
namespace farm {
class Furrow;
}

// Names the crop that the player works on, and shows how far it has come in growth and in quality.
class UICropBalloon : public Component {
public:
	void SetFurrow(int row, int col) { _target = {row, col}; }
	void ResetFurrow() { _target.reset(); }
	void Hide();
	const farm::Furrow* TargetCrop() const; // null when there is nothing to name

	// A meter sparkles, because work has raised it.
	void OnAffectTP() { _growth.Sparkle(); }
	void OnAffectQP() { _quality.Sparkle(); }

	void OnLateUpdate() override;
	static void Publish(Publisher& balloon);

private:
	struct Meter {
		Ref<Image> icon;
		Ref<BTweenGroup> tweens;
		Ref<SceneObject> full;

		void Show(float share);
		void Sparkle();
		static void Publish(Publisher& meter);
	};
	struct Cell {
		int row, col;
	};

	Ref<SceneObject> _root;
	Ref<MeshTextEx> _name;
	Meter _growth;
	Meter _quality;
	std::optional<Cell> _target;
	int32_t _shownName = 0; // the message on the label
};
