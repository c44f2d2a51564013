#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/ui/title/home/FurnitureInfo.h"

#include <array>
#include <string_view>
#include <vector>

class SceneObject;

// The beds of the family. It shows those that somebody sleeps in, and makes room when the child has grown.
class FurnitureBedActive : public Component {
public:
	Ref<SceneObject> PlayerBed() const { return _playerBed; }
	void SetAnotherBed();

	void OnStart() override;
	static void Publish(Publisher& beds);

private:
	Ref<SceneObject> _playerBed;
	Ref<SceneObject> _partnerBed;
	Ref<SceneObject> _childBed;
	Ref<SceneObject> _babyBed;
	// Local places and Euler degrees, from the day on which the child has grown.
	Vector3 _growedPlayerBedPos;
	Vector3 _growedPlayerBedRot;
	Vector3 _growedPartnerBedPos;
	Vector3 _growedPartnerBedRot;
};

// Furnishes a room of the player's house as the saved choices say, and follows them when they change. It stands in
// the middle of the room's doorway; each model knows its own place from there.
class FurnitureCustomize : public Component {
public:
	static int RoomVariant(); // which of a row's models fits the room that the player is in

	void ChangeFurniture(FurnitureCustomType type, bool isSubCategory);
	void ChangeKitchen();
	void ChangeFashionDoll();
	void SetAnotherBed();

	void OnStart() override;
	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& room);

private:
	void Build(FurnitureInfo::Piece piece);
	void Replace(Ref<SceneObject>& model, std::string_view key);

	std::array<Ref<SceneObject>, FurnitureInfo::PIECE_COUNT> _object;
	Ref<SceneObject> _kitchen;
	std::vector<Ref<SceneObject>> _fashionDollMale; // Each doll has a figure in both lists.
	std::vector<Ref<SceneObject>> _fashionDollFemale;
};
