#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/core/util/ValueAnimation.h"

#include <vector>

class BTweenGroup;
class SceneObject;

namespace farm {
enum class CropAction : int32_t;
}
namespace mine {
enum class MineAction : int32_t;
}

// Shows which work a held touch repeats, over the place where it comes next. It appears after a delay, so that
// a short tap never shows it.
class UIActionBalloon : public Component {
public:
	enum class State { Wait, Delay, Showing, Finishing, Finished };
	static constexpr float ANIM_TIME = 0.2f; // Seconds of the glide to the next place.

	void StartUp(Vector3 pos);
	void SetPos(Vector3 to);
	void End();
	State CurrentState() const { return _state; }

	void OnLateUpdate() override;
	static void Publish(Publisher& balloon);

protected:
	void Restart();

	std::vector<Ref<SceneObject>> _icons;

private:
	Ref<BTweenGroup> _btween; // It lies on what is seen of the balloon.
	float _showDelayTime = 0.5f;
	Vector2 _offset; // as shares of the screen

	State _state = State::Finished;
	float _elapsedTime = 0;
	util::anim::QVValueAnimFloat _animPosRate;
	Vector3 _fromPos;
	Vector3 _toPos;
};

class UICropActionBalloon : public UIActionBalloon {
public:
	enum class CropIcon { Hoe, Seed, Water, Fertilizer, Pick };

	void SetIcon(farm::CropAction action);
};

// All work in the mine has the same picture.
class UIMineActionBalloon : public UIActionBalloon {
public:
	void SetIcon(mine::MineAction action) { Restart(); }
};
