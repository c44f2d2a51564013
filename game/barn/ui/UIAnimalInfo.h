#pragma once

#include "engine/world/Component.h"

#include <memory>
#include <vector>

class BTweenGroup;
class Image;
class MeshTextEx;
namespace chara {
class IAnimalData;
class NpcCharacter;
}

// The panel above an animal that the player stands beside: its name, its love and its health.
class UIAnimalInfo : public Component {
public:
	static constexpr float NOTIFY_TIME = 3; // seconds

	void Initialize(Ref<chara::NpcCharacter> animal, std::shared_ptr<const chara::IAnimalData> data, bool activeHealth);
	void Step(); // once a frame, also while it is hidden
	void SetIsActive(bool isActive);
	void MakeRoomForBalloon(bool isOpen);        // It stands close above the animal, or above the animal's balloon.
	void Notify() { _notifyTime = NOTIFY_TIME; } // It shows for a while wherever the player is.

	// For the notebook too: each heart holds ten points, and the faces go from well to sick.
	static void FillHearts(const std::vector<Ref<Image>>& hearts, int32_t love);
	static void ShowHealth(Image& icon, int32_t health);

	static void Publish(Publisher& fields);

private:
	bool IsPlayerBeside() const;
	void Refresh();

	Ref<MeshTextEx> _name;
	Ref<Image> _health;
	std::vector<Ref<Image>> _favoriteIcons;
	Ref<BTweenGroup> _tweens;  // "On" plays when the love has changed
	float _low = 0, _high = 0; // the panel's two heights above the animal
	Ref<chara::NpcCharacter> _animal;
	std::shared_ptr<const chara::IAnimalData> _animalData;
	int32_t _shownLove = 0, _shownHealth = -1;
	float _notifyTime = 0; // seconds left
	bool _isActive = true;
};
