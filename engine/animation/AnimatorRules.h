#pragma once

#include "engine/animation/AnimationClip.h"
#include "engine/animation/Motion.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

// A graph's content, compiled for playing: names have become indices into these lists.
struct AnimatorRules {
	struct Parameter {
		enum Kind { Trigger, Switch, Number } kind;
		std::string name;
		float start;
	};

	struct Condition {
		enum Test { Set, NotSet, Above, Below } test;
		int parameter;
		float limit;
	};
	struct Transition {
		int to; // index of the next state
		std::vector<Condition> conditions;
		float exit; // normalized time of the clip after which it may start; negative: at any time
		float fade; // seconds
		bool fromAny;
		bool needsTrigger;
	};

	// A clip's blend weight as a function of a parameter: 1 at the top, falling to 0 at both ends.
	struct Slope {
		int parameter;
		float begin, top, end;
	};
	struct Voice {
		int clip;
		std::vector<Slope> slopes;
	};

	struct State {
		std::string name;
		int hash;
		float speed;
		std::vector<Voice> voices; // the clips that it blends; none: it moves nothing
		std::vector<Transition> transitions;
		bool strides = false; // plays more slowly for a figure with longer steps
	};
	struct Layer {
		std::string name;
		float weight;
		std::vector<std::string> parts; // names of the parts that it covers; empty: all
		std::vector<State> states;
		std::vector<Transition> fromAny;

		int FindState(std::string_view name) const; // -1: none
	};

	std::vector<Parameter> parameters; // sorted by name
	std::vector<Layer> layers;

	int FindParameter(std::string_view name) const; // -1: none

	// Names of the parts that any clip rotates, moves or scales, and the numbers that any clip sets.
	std::vector<std::string> turned, moved, scaled;
	std::vector<Motion::Number> numbers;

	// A clip, and the indices of its parts and numbers in the lists above.
	struct Clip {
		std::unique_ptr<AnimationClip> clip;
		std::vector<std::uint16_t> turned, moved, scaled, numbers;
	};
	std::vector<Clip> clips;

	int FindClip(std::string_view name) const; // -1: none
};
