#pragma once

#include "engine/world/Component.h"

#include <string>
#include <vector>

// Components that a developer puts into a scene to try something. The first two are also switched on in the
// developers' menu, and the others stand in Scenes/samples/TesterSample.lua.

class Animator;
class Label;
namespace cooking {
class CookingController;
}
namespace keys::GrassDataSet {
enum Defs : int32_t;
}

// Writes the smoothed length of a frame into a label.
class FPSDisplay : public Component {
public:
	static inline float Fps = 0;

	void OnUpdate() override;
	static void Publish(Publisher& display);

private:
	Ref<Label> _label;
	float deltaTime = 0;
};

// Lists the controls of the gamepad in a label, and shakes the pad while its upper button is held.
class VibrationTester : public Component {
public:
	void OnUpdate() override;
	static void Publish(Publisher& tester);

private:
	Ref<Label> _label;
};

// Its operation Switch, for which tools.GrassDebug makes a button, hides and shows the objects tagged "FarGrass".
class GrassDebug : public Component {
public:
	void Switch();
	void OnStart() override;
	static void Publish(Publisher& debug);

private:
	void Collect(SceneObject& object);

	std::vector<Ref<SceneObject>> grass;
	bool isFarGrassOn = true;
};

// Shows a meadow in a scene that is no map.
class ActivaterTestGrass : public Component {
public:
	void OnStart() override;
	static void Publish(Publisher& activater);

private:
	keys::GrassDataSet::Defs Defs{};
};

// Opens the kitchen's menu when the action button is pressed.
class TestCooking : public Component {
public:
	void OnStart() override;
	void OnUpdate() override;

private:
	Ref<cooking::CookingController> menu; // While it is open.
};

// Its operation Play lets a figure show one of a list of states, once the figure has had time to come.
// A state such as "Wave_facial" takes the body's "Wave" along; each plays on the layer that has it.
class MotionViewer : public Component {
public:
	static constexpr float WAIT_TIME = 0.2f;

	void Play(int index);
	void OnUpdate() override;
	static void Publish(Publisher& viewer);

private:
	void PlayClip(const std::string& clip);

	Ref<Animator> _target;
	std::vector<std::string> _clips;
	int _selectedIdx = 0;
	bool _startRequest = false;
	float _time = WAIT_TIME;
};
