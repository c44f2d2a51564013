#pragma once

#include "engine/animation/AnimationClip.h"
#include "engine/animation/Motion.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

// What a graph's content says, made ready to be followed: names have become indices.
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
		int to; // state
		std::vector<Condition> conditions;
		float exit; // part of the clip after which it may go; negative: at any time
		float fade; // seconds
		bool fromAny;
		bool needsTrigger;
	};

	// A clip of a state and its blend weight: each slope gives it weight 1 at its top and 0 from
	// both ends on.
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
		std::vector<Voice> voices; // none: the state moves nothing
		std::vector<Transition> transitions;
		bool strides = false; // it plays more slowly for a figure with longer steps
	};
	struct Layer {
		std::string name;
		float weight;
		std::vector<std::string> parts; // empty: all
		std::vector<State> states;
		std::vector<Transition> fromAny;

		int FindState(std::string_view name) const; // -1: none
	};

	std::vector<Parameter> parameters; // by name
	std::vector<Layer> layers;

	int FindParameter(std::string_view name) const; // -1: none

	// All that any of the clips moves.
	std::vector<std::string> turned, moved, scaled;
	std::vector<Motion::Number> numbers;

	// A clip, and where the things that it moves stand in these lists.
	struct Clip {
		std::unique_ptr<AnimationClip> clip;
		std::vector<std::uint16_t> turned, moved, scaled, numbers;
	};
	std::vector<Clip> clips;

	int FindClip(std::string_view name) const; // -1: none
};
