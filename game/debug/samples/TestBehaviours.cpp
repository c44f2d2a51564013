/*
 * Holds small components for trying out one part of the game at a time, each in a scene of its own
 * or beside other things. They don't call one another. Those that need the game's managers get
 * them from KitSample::MakeManagers, and some offer operations that can be called from outside.
 */
#include "game/debug/samples/TestBehaviours.h"

#include "engine/animation/Animator.h"
#include "engine/base/Text.h"
#include "engine/base/Time.h"
#include "engine/canvas/Label.h"
#include "engine/input/Gamepad.h"
#include "engine/input/InputActions.h"
#include "engine/world/Publish.h"
#include "engine/world/Scene.h"
#include "game/debug/samples/KitSample.h"
#include "game/field/grass/InstancedGrassManager.h"
#include "game/production/cooking/CookingController.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/UIManager.h"
#include "masterdata/GrassDataSetKeys.h"
#include "masterdata/UIAssetPath.h"

#include <algorithm>

COMPONENT(FPSDisplay)
void FPSDisplay::Publish(Publisher& display) { display.Required("label", &FPSDisplay::_label); }

void FPSDisplay::OnUpdate() {
	// Moves a tenth of the way to the newest frame time, which keeps the figures readable: after a
	// steady 16 ms, a single frame of 36 ms shows as 18 ms, about 56 fps.
	deltaTime += (Time::UnscaledDelta() - deltaTime) * 0.1f;
	Fps = 1 / deltaTime;
	_label->SetText(Format("{:.1f} ms ({:.0f} fps)", deltaTime * 1000, Fps));
}

COMPONENT(VibrationTester)
void VibrationTester::Publish(Publisher& tester) { tester.Required("label", &VibrationTester::_label); }

void VibrationTester::OnUpdate() {
	using enum PadButton;
	const Ref<Gamepad> pad = Gamepad::Current();
	// Clears the text, so that the last values don't stay when the pad is gone.
	if (!pad) return _label->SetText("");
	// Vibration starts and stops on the edges of the press, and so lasts as long as the button is
	// held.
	if (pad->WasPressedThisFrame(Y)) InputSystemManager::Instance()->PlayVibration();
	if (pad->WasReleasedThisFrame(Y)) InputSystemManager::Instance()->StopVibration();

	const Vector2 stick = pad->Value(PadStick::LeftStick);
	// The arguments must keep the order of the names: north, south, east and west are Y, A, B and
	// X. Shoulders and triggers are shown as values instead of pressed or not.
	_label->SetText(Format("leftStick: ({:.2f}, {:.2f})\nbuttonNorth: {}\nbuttonSouth: {}\nbuttonEast: {}\n"
						   "buttonWest: {}\nleftShoulder: {}\nleftTrigger: {}\nrightShoulder: {}\nrightTrigger: {}",
						   stick.x, stick.y, pad->IsPressed(Y), pad->IsPressed(A), pad->IsPressed(B), pad->IsPressed(X),
						   pad->Value(LeftShoulder), pad->Value(LeftTrigger), pad->Value(RightShoulder),
						   pad->Value(RightTrigger)));
}

COMPONENT(GrassDebug)
void GrassDebug::Publish(Publisher& debug) { debug.Operation("Switch", &GrassDebug::Switch); }

// Gathers the grass once. Scenes that load later aren't searched, and Switch works on this list
// alone.
void GrassDebug::OnStart() {
	for (const Ref<Scene>& scene : Scene::Loaded()) {
		for (SceneObject* root : scene->Roots()) Collect(*root);
	}
}

void GrassDebug::Collect(SceneObject& object) {
	// Leaves out the whole branch below an inactive object, so Switch won't turn on grass that was
	// off at the start. This is also why the search can't be repeated after switching off: it
	// would find none of it.
	if (!object.IsActive()) return;
	if (object.Tag() == "FarGrass") grass.push_back(&object);
	for (SceneObject* child : object.Children()) Collect(*child);
}

void GrassDebug::Switch() {
	isFarGrassOn = !isFarGrassOn;
	for (const Ref<SceneObject>& object : grass) {
		if (object) object->SetActive(isFarGrassOn);
	}
}

COMPONENT(ActivaterTestGrass)
void ActivaterTestGrass::Publish(Publisher& activater) { activater.Required("meadow", &ActivaterTestGrass::Defs); }

void ActivaterTestGrass::OnStart() {
	// Where a grass manager exists already, this is skipped, and with it the switch to the UI
	// actions that MakeManagers makes.
	if (!grass::InstancedGrassManager::ExistsInstance()) KitSample::MakeManagers();
	grass::InstancedGrassManager::Instance()->SetActiveCellGroup(Defs);
}

COMPONENT(TestCooking)

// In a scene that is no map, nothing else switches the player's actions on.
void TestCooking::OnStart() {
	// Must come before the next line, since it leaves the UI actions switched on.
	KitSample::MakeManagers();
	InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::Player);
}

// The menu destroys itself when it closes, so each opening takes a copy.
void TestCooking::OnUpdate() {
	const auto actions = InputSystemManager::Instance()->GetActionMap(InputSystemManager::ActionSetId::Player);
	// While a menu is there, another press opens no second one.
	if (menu || !actions->Find("East")->WasPressedThisFrame()) return;
	menu = UIManager::Instance()->GetTemplate(UIASSETPATH::CookSet)->Copy()->Get<cooking::CookingController>();
	menu->Initialize();
	menu->Open();
}

COMPONENT(MotionViewer)
void MotionViewer::Publish(Publisher& viewer) {
	viewer.Required("target", &MotionViewer::_target);
	viewer.Required("clips", &MotionViewer::_clips);
	viewer.Optional("selected", &MotionViewer::_selectedIdx);
	viewer.Optional("start", &MotionViewer::_startRequest);
	viewer.Operation("Play", &MotionViewer::Play);
}

// Only notes the wish; OnUpdate starts the clip. A second call before that replaces the first. The
// published "selected" and "start" values set the same two fields.
void MotionViewer::Play(int index) {
	_selectedIdx = index;
	_startRequest = true;
}

void MotionViewer::OnUpdate() {
	if (!_startRequest) return;
	// The delay runs down only while a request is waiting: with 0.5 left, the clip starts after
	// half a second of game time.
	_time -= Time::Delta();
	if (_time > 0) return;
	_startRequest = false;
	// The cast makes a negative index huge, so one comparison rejects both ends. The request is
	// already cleared, so a bad index isn't tried again in each frame.
	if (std::size_t(_selectedIdx) >= _clips.size()) return;

	constexpr std::string_view facial = "_facial";
	const std::string& clip = _clips[_selectedIdx];
	// A face clip is played along with its body clip if the list has one: "walk_facial" plays
	// "walk" first and then itself. The erasing is done on a copy, so the list keeps its names.
	if (const std::size_t at = clip.find(facial); at != clip.npos) {
		const std::string body = std::string(clip).erase(at, facial.size());
		if (std::ranges::count(_clips, body) > 0) PlayClip(body);
	}
	PlayClip(clip);
}

void MotionViewer::PlayClip(const std::string& clip) {
	// Nothing here tells which layer a clip belongs to, so it is asked for on each of them.
	for (int layer = 0; layer < _target->LayerCount(); layer++) _target->Play(clip, layer);
}
