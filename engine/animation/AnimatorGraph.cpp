/*
 * Turns the content of an animation file into the index-based rules that a player runs on. Reading
 * goes in two passes: the first collects clips and parameters, the second the layers, whose states
 * and transitions refer to both by index. In between, the parameters are sorted, which fixes their
 * indices. Within a layer, the states are likewise listed by name before their contents are read.
 * Mistakes in the content are reported through Fail at the value concerned, and the code after
 * such a call counts on it not returning.
 */
#include "engine/animation/AnimatorGraph.h"

#include "engine/animation/AnimatorRules.h"
#include "engine/animation/Skeleton.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentValue.h"
#include "engine/base/Text.h"

#include <algorithm>
#include <charconv>
#include <optional>

namespace {

constexpr float usualFade = 0.12f; // seconds
// As the outer end of a slope it gives a weight of 1 for ordinary values: from -1e30 up to 0, the
// value -5 lies so close to the top that the fraction rounds to 1.
constexpr float far = 1e30f;       // stands for infinity: higher than any parameter's value

// FNV-1a over the bytes, with unsigned arithmetic that may wrap. The result can be negative as an
// int.
int HashOf(std::string_view path) {
	std::uint32_t hash = 2166136261u;
	for (char c : path) hash = (hash ^ std::uint8_t(c)) * 16777619u;
	return int(hash);
}

// Finds the index of each thing in `all`, which gets those that it lacks.
template <class T>
std::vector<std::uint16_t> IndicesOf(const std::vector<T>& things, std::vector<T>& all) {
	std::vector<std::uint16_t> indices;
	for (const T& thing : things) {
		auto found = std::ranges::find(all, thing);
		// New things go to the end, so indices handed out for earlier clips stay right. The
		// iterator is taken anew because the insertion may move the list.
		if (found == all.end()) found = all.insert(found, thing);
		// Indices have 16 bits, so a list can hold up to 65536 entries.
		indices.push_back(std::uint16_t(found - all.begin()));
	}
	return indices;
}

// Does all its work in the constructor; the object is of no use afterwards.
class GraphReader {
public:
	GraphReader(const std::vector<ContentValue>& content, AnimatorRules& rules) : _rules(rules) {
		std::optional<Skeleton> skeleton;
		for (const ContentValue& call : content) {
			// A skeleton applies to the clips that follow it, until another one replaces it. Clips
			// before the first get none.
			if (call.IsCall("Skeleton"))
				skeleton.emplace(call);
			else if (call.IsCall("Clip"))
				ReadClip(call, skeleton ? &*skeleton : nullptr);
			else if (!call.IsCall("Layer"))
				ReadParameters(call);
		}
		// Must stand between the two passes: FindParameter searches by halves, and conditions and
		// slopes store positions in the sorted list. Plow, Finish and Move become Finish 0, Move
		// 1, Plow 2.
		std::ranges::sort(_rules.parameters, {}, &AnimatorRules::Parameter::name);
		for (const ContentValue& call : content) {
			if (call.IsCall("Layer")) ReadLayer(call);
		}
	}

private:
	using Parameter = AnimatorRules::Parameter;

	void ReadClip(const ContentValue& call, const Skeleton* skeleton) {
		if (_rules.FindClip(call.Label()) >= 0) call.Fail("a second clip '" + std::string(call.Label()) + "'");
		auto clip = std::make_unique<AnimationClip>(call, skeleton);
		// Stays valid below, since moving the pointer into the list doesn't move the clip itself.
		const Motion& motion = clip->GetMotion();
		_rules.clips.push_back({std::move(clip), IndicesOf(motion.turned, _rules.turned),
								IndicesOf(motion.moved, _rules.moved), IndicesOf(motion.scaled, _rules.scaled),
								IndicesOf(motion.numbers, _rules.numbers)});
	}

	void ReadParameters(const ContentValue& call) {
		if (call.IsCall("Triggers")) {
			for (const ContentValue& name : call.items) AddParameter(name, {Parameter::Trigger, name.Text(), 0});
		} else if (call.IsCall("Switches")) {
			for (const ContentValue& value : call.fields) {
				AddParameter(value, {Parameter::Switch, value.name, value.Boolean() ? 1.0f : 0.0f});
			}
		} else if (call.IsCall("Numbers")) {
			for (const ContentValue& value : call.fields) {
				AddParameter(value, {Parameter::Number, value.name, float(value.Number())});
			}
		} else {
			call.Fail("an animator's graph has no '" + call.text + "'");
		}
	}

	void AddParameter(const ContentValue& call, Parameter parameter) {
		// Counts through the whole list because it isn't sorted yet, so FindParameter can't be
		// used here.
		if (std::ranges::count(_rules.parameters, parameter.name, &Parameter::name)) {
			call.Fail("a second parameter '" + parameter.name + "'");
		}
		_rules.parameters.push_back(std::move(parameter));
	}

	void ReadLayer(const ContentValue& call) {
		AnimatorRules::Layer& layer = _rules.layers.emplace_back();
		layer.name = call.Label();
		layer.weight = 1;
		for (const ContentValue& field : call.fields) {
			if (field.name == "weight") {
				layer.weight = float(field.Number());
			} else if (field.name == "parts") {
				for (const ContentValue& part : field.items) layer.parts.push_back(part.Text());
			} else {
				field.Fail("a layer has no '" + field.name + "'");
			}
		}
		// Lists the states by name first, so that a transition may lead to a state that stands
		// further down, or back to its own.
		for (const ContentValue& item : call.items) {
			if (item.IsCall("State")) {
				if (layer.FindState(item.Label()) >= 0) item.Fail("a second state '" + std::string(item.Label()) + "'");
				// The hash covers layer and state, as in 'Body.Wait', so equal state names in two
				// layers differ. Speed is 1 unless the state sets it.
				layer.states.push_back(
					{std::string(item.Label()), HashOf(Format("{}.{}", layer.name, item.Label())), 1, {}, {}});
			} else if (!item.IsCall("Any")) {
				item.Fail("State or Any expected");
			}
		}
		if (layer.states.empty()) call.Fail("a layer needs a state");

		// Counts states alone, since an Any between them has no entry in the list. The list no
		// longer grows here, so references to its states hold.
		std::size_t next = 0;
		for (const ContentValue& item : call.items) {
			if (item.IsCall("State")) {
				ReadState(item, layer, layer.states[next++]);
			} else {
				for (const ContentValue& transition : item.items) {
					layer.fromAny.push_back(ReadTransition(transition, layer, true));
				}
			}
		}
	}

	void ReadState(const ContentValue& call, const AnimatorRules::Layer& layer, AnimatorRules::State& state) {
		for (const ContentValue& field : call.fields) {
			if (field.name == "clip")
				ReadClips(field, {}, state);
			else if (field.name == "speed")
				state.speed = float(field.Number());
			else if (field.name == "strides")
				state.strides = field.Boolean();
			else
				field.Fail("a state has no '" + field.name + "'");
		}
		for (const ContentValue& transition : call.items) {
			state.transitions.push_back(ReadTransition(transition, layer, false));
		}
	}

	// Reads a clip's name, or a Blend of several, each of which may be a Blend again.
	void ReadClips(const ContentValue& value, const std::vector<AnimatorRules::Slope>& slopes,
				   AnimatorRules::State& state) {
		if (!value.IsCall("Blend")) {
			int clip = _rules.FindClip(value.Text());
			if (clip < 0) value.Fail("no clip '" + value.text + "'");
			// The slopes gathered on the way down belong to this clip, and its weight is their
			// product. A clip outside a Blend has none and keeps weight 1.
			state.voices.push_back({clip, slopes});
			return;
		}
		int parameter = FindParameter(value, value.Label());
		auto top = [&](std::size_t i) {
			const ContentValue& entry = value.items[i];
			if (entry.items.size() != 2) entry.Fail("a number and a clip expected");
			return float(entry.items[0].Number());
		};
		for (std::size_t i = 0; i < value.items.size(); i++) {
			// A slope reaches from the number before to the number after. With walk at 0 and run
			// at 1, the value 0.25 gives walk 0.75 and run 0.25; below 0 walk plays alone, above 1
			// run does.
			AnimatorRules::Slope slope{parameter, -far, top(i), far};
			if (i > 0) slope.begin = top(i - 1);
			if (i + 1 < value.items.size()) slope.end = top(i + 1);
			// Comparing with the number before checks the whole row. Equal numbers are refused
			// too, as a slope without width has no fraction to calculate.
			if (slope.begin >= slope.top) value.items[i].Fail("the numbers of a Blend rise");
			// A copy for this entry, so that the slopes of its neighbours don't weigh on it.
			std::vector<AnimatorRules::Slope> inner = slopes;
			inner.push_back(slope);
			ReadClips(value.items[i].items[1], inner, state);
		}
	}

	AnimatorRules::Transition ReadTransition(const ContentValue& call, const AnimatorRules::Layer& layer,
											 bool fromAny) {
		if (!call.IsCall("To")) call.Fail("To expected");
		// Starts with no exit time, which -1 stands for, and the usual fade. The fields below may
		// replace both.
		AnimatorRules::Transition transition{layer.FindState(call.Label()), {}, -1, usualFade, fromAny, false};
		if (transition.to < 0) call.Fail("no state '" + std::string(call.Label()) + "'");
		for (const ContentValue& field : call.fields) {
			if (field.name == "fade") {
				transition.fade = float(field.Number());
			} else if (field.name == "exit" && !fromAny) {
				transition.exit = float(field.Number());
				if (transition.exit < 0 || transition.exit > 1) field.Fail("a part of the clip expected, 0 to 1");
			} else if (field.name == "when") {
				// A single text is one condition; a list adds one for each of its items, and all
				// of them must hold.
				if (field.Is(ContentValue::Kind::Text)) transition.conditions.push_back(ReadCondition(field));
				for (const ContentValue& item : field.items) transition.conditions.push_back(ReadCondition(item));
			} else {
				field.Fail("a transition has no '" + field.name + "' here");
			}
		}
		if (transition.conditions.empty() && transition.exit < 0)
			call.Fail("it would go at once: 'when' or 'exit' expected");
		for (const AnimatorRules::Condition& condition : transition.conditions) {
			// The player needs this to decide whether an Any transition may enter the state that
			// is already playing.
			if (_rules.parameters[condition.parameter].kind == Parameter::Trigger) transition.needsTrigger = true;
		}
		return transition;
	}

	AnimatorRules::Condition ReadCondition(const ContentValue& value) {
		using Condition = AnimatorRules::Condition;
		// Splitting at spaces means that a parameter with a space in its name can't be tested.
		// 'BlendTime > 0.5' becomes Above with the limit 0.5.
		std::vector<std::string_view> words = Text::Split(value.Text(), ' ');
		if (words.size() == 1) return {Condition::Set, FindParameter(value, words[0]), 0};
		if (words.size() == 2 && words[0] == "not") return {Condition::NotSet, FindParameter(value, words[1]), 0};
		float limit = 0;
		// The number must use up the whole word: '1x' stops at the x and is refused.
		if (words.size() != 3 || (words[1] != ">" && words[1] != "<") ||
			std::from_chars(words[2].begin(), words[2].end(), limit).ptr != words[2].end()) {
			value.Fail("'Name', 'not Name', 'Name > 1' or 'Name < 1' expected");
		}
		return {words[1] == ">" ? Condition::Above : Condition::Below, FindParameter(value, words[0]), limit};
	}

	// For callers that use the result as an index without a check of their own.
	int FindParameter(const ContentValue& call, std::string_view name) {
		int parameter = _rules.FindParameter(name);
		if (parameter < 0) call.Fail("no parameter '" + std::string(name) + "'");
		return parameter;
	}

	AnimatorRules& _rules;
};

// Content without a Layer, such as a file of clips to be included elsewhere, yields no graph. A
// graph is newly allocated and passes to the caller.
Object* LoadGraph(const std::string& path, std::string_view key) {
	std::vector<ContentValue> content = ContentFile::Read(path);
	bool isGraph = std::ranges::any_of(content, [](const ContentValue& call) { return call.IsCall("Layer"); });
	return isGraph ? new AnimatorGraph(content, std::string(key)) : nullptr;
}
ASSET_LOADER(AnimatorGraph, LoadGraph)

} // namespace

int AnimatorRules::Layer::FindState(std::string_view state) const {
	auto found = std::ranges::find(states, state, &State::name);
	return found == states.end() ? -1 : int(found - states.begin());
}

// Works only once the parameters are sorted. The search finds the first name that isn't smaller,
// so it still has to be compared.
int AnimatorRules::FindParameter(std::string_view name) const {
	auto found = std::ranges::lower_bound(parameters, name, {}, &Parameter::name);
	return found == parameters.end() || found->name != name ? -1 : int(found - parameters.begin());
}

int AnimatorRules::FindClip(std::string_view name) const {
	auto found = std::ranges::find(clips, name, [](const Clip& clip) -> std::string_view { return clip.clip->Name(); });
	return found == clips.end() ? -1 : int(found - clips.begin());
}

AnimatorGraph::AnimatorGraph(const std::vector<ContentValue>& content, std::string name)
	: _name(std::move(name)), _rules(std::make_shared<AnimatorRules>()) {
	GraphReader(content, *_rules);
}

AnimatorGraph::~AnimatorGraph() = default;

// The pointers belong to the rules and last only as long as those do.
std::vector<const AnimationClip*> AnimatorGraph::Clips() const {
	std::vector<const AnimationClip*> clips;
	for (const AnimatorRules::Clip& clip : _rules->clips) clips.push_back(clip.clip.get());
	return clips;
}
