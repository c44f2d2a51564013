#pragma once

#include "engine/world/Component.h"
#include "game/field/ObjectPlacementInfo.h"

#include <vector>

// Shows its object only while the conditions of a row of the placement table hold. With `instantiate`, the row's
// template is created instead. The nearest object above it that has a PlacementList updates it.
//
//	Object 'Planks' { Placement { id = 'GodLake_Switch_01' }, … }
class Placement : public Component {
public:
	// Behind the title, where only the summary of a saved game is known, the row `Title_…` of that name decides, if
	// there is one.
	ObjectPlacementInfo Entry(bool isBehindTitle) const;

	static void Publish(Publisher& fields);

private:
	PLACEMENTPARAM::Defs _id = PLACEMENTPARAM::None;
	bool _isInstantiate = false;
};

// The placements of a part map, of the background or of a template, which follow their conditions. One
// that fails is logged and skipped until the next refresh.
class PlacementList {
public:
	// The kind of owner, which decides about the parent of created objects, and about placements inside them.
	enum class Form {
		Root,          // the row's attach target is the parent; inner placements are refreshed
		PlacementRoot, // inner placements are refreshed
		Background,    // the row's attach target is the parent
		Title          // likewise, and rows of the title's own decide
	};

	explicit PlacementList(Form form) : _form(form) {}

	// Finds the Placements below `owner`. Created objects become children of `defaultParent`, or else of the owner.
	void Collect(SceneObject& owner, Ref<SceneObject> defaultParent = nullptr);
	Task<> Refresh();
	Task<> Create(int index);
	// The object of the first entry with that row; none while its conditions don't hold.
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
