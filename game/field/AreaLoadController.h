#pragma once

#include "game/field/PartMapFieldEntityBase.h"

#include <string>
#include <vector>

// Keeps one of two sets of objects loaded, by the side of the map that the player is on. It stands beside
// the map's root. Between the two borders, the set that is there stays.
class AreaLoadController : public PartMapFieldEntityBase {
public:
	enum class Position : int32_t { Left, Right, None };

	// One set. Its objects have no parent, so they don't go with the scene.
	struct LoadObjectInfo {
		float _borderX = 0;
		std::vector<std::string> _pathList;
		std::vector<Ref<SceneObject>> _objects;

		// A template that fails is logged and left out.
		Task<> CreateAll();
		void DestroyAll();
		Task<> RefreshPlacementCondition() const;

		static void Publish(Publisher& fields);

	private:
		Task<> Create(std::string path);
	};

	// Done when the set of the player's side stands.
	Task<> Initialize();
	using PartMapFieldEntityBase::Initialize;
	// Lets a switch end, then destroys both sets.
	Task<> TerminateAsync();

	void ExternalUpdate(float dt) override;
	Task<> RefreshPlacementCondition() override;
	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	LoadObjectInfo& Set(Position side) { return side == Position::Left ? _loadObjInfoL : _loadObjInfoR; }
	Task<> SwitchArea(Position from, Position to);
	void DestroyBothSets();

	LoadObjectInfo _loadObjInfoL; // for x above its border
	LoadObjectInfo _loadObjInfoR; // for x below its border
	Position _state = Position::None;
	bool _isProcessing = false;
	bool _isInitialized = false;
};
