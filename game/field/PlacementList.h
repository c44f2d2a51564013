#pragma once

#include "engine/world/Component.h"
#include "game/field/ObjectPlacementInfo.h"

#include <vector>

// Marks its object as one that comes and goes with a row of the placement table. With `instantiate`, the row's
// template comes and goes in its place. The nearest owner of placements above it takes care of it.
//
//	Object 'Planks' { Placement { id = 'GodLake_Switch_01' }, … }
class Placement : public Component {
public:
	ObjectPlacementInfo Entry() const;

	static void Publish(Publisher& fields);

private:
	PLACEMENTPARAM::Defs _id = PLACEMENTPARAM::None;
	bool _isInstantiate = false;
};

// The placements of a part map, of the background or of a template, kept in step with their conditions. One
// that fails is logged and left out until the next refresh.
class PlacementList {
public:
	// Who owns the list decides what becomes of the objects that it makes.
	enum class Form {
		Root,         // they hang below their row's attach target, and have their own placements refreshed
		Background,   // they hang below their row's attach target
		PlacementRoot // they have their own placements refreshed
	};

	explicit PlacementList(Form form) : _form(form) {}

	// Takes in the marks below the owner. What is made hangs below the default parent, or else the owner.
	void Collect(SceneObject& owner, Ref<SceneObject> defaultParent = nullptr);
	Task<> Refresh();
	Task<> Create(int index);
	// The object of the first entry with that row, if it has one now.
	Ref<SceneObject> Find(PLACEMENTPARAM::Defs id) const;

private:
	void CollectBelow(const SceneObject& object);
	Task<> Refresh(int index);
	Ref<SceneObject> ParentFor(const PLACEMENTPARAM& row) const;

	Form _form;
	Ref<SceneObject> _owner;
	Ref<SceneObject> _defaultParent;
	std::vector<ObjectPlacementInfo> _entries;
};
