#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/services/input/InputSystemManager.h"

#include <vector>

class Image;
class MeshTextEx;
class OperateGuideIcon;
class SceneObject;

// Tells a player with a gamepad or a keyboard what the button for work would do here. It stands beside the player,
// and is grey when that can't be done now.
class UIGuideAction : public Component {
public:
	// From this share of the screen's width on, the prompt stands to the player's left.
	static constexpr float THRESHOLD_VP = 0.75f;

	void Show(int eventId, bool enable);
	void Hide();
	// A second prompt, for the Y button.
	void ShowY(int eventId, bool enable);
	void HideY();
	void HideAll();
	// A third, for a button that has to be held.
	void ShowGauge(int eventId, bool enable);
	void SetGauge(float fill);
	void HideGauge();

	void ApplyOptionSetting();
	void OnChangeDevice(InputSystemManager::Device device);
	void ExternalLateUpdate();

	static void Publish(Publisher& guide);

private:
	struct Prompt {
		Ref<SceneObject> root;
		Ref<MeshTextEx> name;
		Ref<OperateGuideIcon> icon;
		std::vector<Ref<Image>> images; // these turn grey together with the name
		int event = 0;                  // the event whose name is shown

		static void Publish(Publisher& prompt);
	};

	void Show(Prompt& prompt, int eventId, bool enable);
	static void Hide(Prompt& prompt);

	Prompt _aGuide;
	Prompt _yGuide;
	Prompt _gauge;
	Ref<Image> _gaugeImg;
	Color _textDefColor;
};
