#pragma once

#include "engine/base/Object.h"
#include "engine/world/SceneObject.h"

#include <string>
#include <vector>

struct ContentValue;

// What a template or scene file holds: objects that are there to be copied.
//
//	Object 'Door' {
//		position = {0, 0, 2}, rotation = {0, 90, 0}, layer = 'Stage',
//		Door { animator = 'Leaf', locks = 1 },        -- a component with its fields
//		Object 'Leaf' { Animator { graph = 'Assets/animations/Door.lua' } },
//		Copy 'Assets/models/Bell.lua' 'Bell' {        -- another template, here with changes
//			scale = 0.5,
//			At 'Rope/Knob' { Knob { soft = true } },
//		},
//		Copy 'Assets/models/Fence.lua' { with = { length = 3 } }, -- which that file receives: local with = ...
//	}
//	Scene { sun = 'Sun' }                              -- settings, in a scene file
//
// Objects know position, rotation, scale, layer, tag and active; components know
// enabled and what they publish.
class Template : public Object {
public:
	~Template() override;

	// Throws for a mistake, naming file, line, object, component and field.
	static Template* Read(const std::string& path);
	static Template* Parse(std::string_view text, const std::string& name);
	static Template* From(const std::vector<ContentValue>& values);

	// For a tool that only shows the game's models: components that it doesn't know are left out, and no mistake.
	static inline bool SkipsUnknownComponents = false;

	const std::vector<SceneObject*>& Roots() const { return _roots; }
	void CopyInto(Scene& scene) const;

	// Gives its only object to the caller, who then owns it.
	SceneObject* TakeRoot();

private:
	friend class TemplateReader;

	std::vector<SceneObject*> _roots;
	Ref<SceneObject> _sun;
};

// An empty template of a component class, for whoever writes content by hand: ./play --template Door
std::string DescribeForContent(const ComponentType& type);
