#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

class BTweenGroup;
class Image;
class Sprite;

namespace production {

// Floats over a machine while that has something, and shows a check mark once it can be fetched. It rests while a
// menu pauses the game, and stays away from scenes.
class MachineBalloon : public Component {
public:
	enum class State { In, Wait, Out, Hide };

	State CurrentState() const { return _state; }
	bool ShowsCheck() const;

	void OnStart() override;
	void OnLateUpdate() override;
	static void Publish(Publisher& balloon);

protected:
	virtual bool ShouldOpen() const = 0;
	virtual bool IsReady() const { return false; }
	virtual void UpdateTransform(); // turns it to the camera

private:
	void ChangeState(State state);

	Ref<Image> _icon;
	Ref<BTweenGroup> _BTweenGroup;
	Ref<Sprite> _defaultSprite;
	Ref<Sprite> _checkSprite;
	State _state = State::Hide;
};

}

namespace cooking {

// It lies in the HUD, where a tap on it sends the player to the kitchen.
class CookingBalloon : public production::MachineBalloon {
public:
	void Initialize(Ref<SceneObject> owner);
	static void Publish(Publisher& balloon);

private:
	bool ShouldOpen() const override;
	bool IsReady() const override;
	void UpdateTransform() override;

	Ref<SceneObject> _base; // the touchable part
	Vector3 _offset{0, 1.5f, 0};
	Ref<SceneObject> _parent;
};

}

namespace feeding {

// It shows while feed waits that the store had no room for.
class FeedingMachineBalloon : public production::MachineBalloon {
	bool ShouldOpen() const override;
};

}

namespace craft {

class CraftBalloon : public production::MachineBalloon {
	bool ShouldOpen() const override;
	bool IsReady() const override;
};

}
