#pragma once

#include "game/field/PartMapFieldEntityBase.h"

#include <string>
#include <vector>

// Keeps one of two sets of objects loaded, depending on which side of the map the player is. Between the two
// borders, the present set stays loaded. The component is on the object of the map's root.
class AreaLoadController : public PartMapFieldEntityBase {
public:
	enum class Position : int32_t { Left, Right, None };

	// One set. Its objects have no parent, so they aren't unloaded with the scene.
	struct LoadObjectInfo {
		float _borderX = 0;
		std::vector<std::string> _pathList;
		std::vector<Ref<SceneObject>> _objects;

		// Logs and skips templates that fail.
		Task<> CreateAll();
		void DestroyAll();
		Task<> RefreshPlacementCondition() const;

		static void Publish(Publisher& fields);

	private:
		Task<> Create(std::string path);
	};

	// Ends when the set for the player's side is loaded.
	Task<> Initialize();
	using PartMapFieldEntityBase::Initialize;
	// Waits for a change of sets to end, then destroys both.
	Task<> TerminateAsync();

	void ExternalUpdate(float dt) override;
	Task<> RefreshPlacementCondition() override;
	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	LoadObjectInfo& Set(Position side) { return side == Position::Left ? _loadObjInfoL : _loadObjInfoR; }
	Task<> SwitchArea(Position from, Position to);
	void DestroyBothSets();

	LoadObjectInfo _loadObjInfoL; // loaded where x is above its border
	LoadObjectInfo _loadObjInfoR; // loaded where x is below its border
	Position _state = Position::None;
	bool _isProcessing = false;
	bool _isInitialized = false;
};
