#pragma once

#include "engine/world/Component.h"
#include "game/ui/dialog/UIWindow.h"

#include <memory>

class CanvasGroup;
class Image;
class UIAnimalInfo;
namespace chara {
class AnimalData;
class NpcCharacter;
}

// The balloon that tells what an animal needs or has to give. A tap on it counts as a tap on the animal.
class AnimalConditionBalloon : public Component {
public:
	enum class State { In, Wait, Out, Hide };
	enum class Type { None, Milk, Wool, Item, Hangry };

	void Initialize(Ref<chara::NpcCharacter> animal, std::shared_ptr<const chara::AnimalData> data,
					Ref<UIAnimalInfo> info);
	void Step(); // once a frame, also while it is hidden
	void SetIsActive(bool isActive);
	void Hide();

	static void Publish(Publisher& fields);

private:
	bool Holds(Type type) const;
	bool IsPlayerInRange() const;
	void OpenIfNeeded();
	void FadeBehindPanel();

	Ref<BTweenGroup> _BTweenGroup;
	Ref<CanvasGroup> _canvasGroup;
	Ref<Image> _icon, _base;
	float _enableDistance = 10; // metres
	float _backAlpha = 0.5f;    // alpha of the balloon while the panel is shown
	float _alphaTime = 0.2f;    // seconds from one alpha to the other

	Ref<chara::NpcCharacter> _animal;
	std::shared_ptr<const chara::AnimalData> _animalData;
	Ref<UIAnimalInfo> _info;
	UIWindow<State, State::In, State::Wait, State::Out, State::Hide> _window;
	Type _type = Type::None;
	float _front = 1; // 0 behind the panel, 1 in full view
	bool _isActive = true;
};
