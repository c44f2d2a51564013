/*
 * Plays a graph: moves its layers through their states, raises the events of the clips passed on
 * the way, and poses the figure. An update first brings the layers forward in time, then mixes
 * their poses from the lowest upwards and hands the result to the figure. Events call operations
 * of the object in the middle of this, and these may switch the state of the layer being advanced.
 * A layer's change counter reveals that, and the loops compare it after raising events. Parameters
 * are floats in the order of the rules; for triggers they hold bits that tell which layers the
 * trigger is set for.
 */
#include "engine/animation/GraphPlayer.h"

#include "engine/animation/AnimationEvent.h"
#include "engine/base/Notice.h"
#include "engine/base/Text.h"
#include "engine/world/Callback.h"

#include <algorithm>
#include <utility>

using State = AnimatorRules::State;
using Transition = AnimatorRules::Transition;
using Voice = AnimatorRules::Voice;

namespace {

// Per update: a graph whose transitions form a circle continues in the next one.
constexpr int mostTransitions = 8;

// The event whose operation is being called.
const AnimationEvent* currentEvent = nullptr;

}

template <>
AnimationEvent publishing::ArgumentFrom<AnimationEvent>(const std::string& text) {
	// Compares the address of the text, not its content: an equal text from elsewhere isn't the
	// clip's event and gets full weight and no operation.
	bool isFromClip = currentEvent && currentEvent->text.data() == text.data();
	return isFromClip ? *currentEvent : AnimationEvent{{}, text, 1};
}

// The share of the present state in the mix: 0.03 s into a fade of 0.12 s, 0.75 is missing and 1 -
// 0.5625 = 0.4375 has arrived. Outside a transition it is 1.
float PlayedLayer::Arrived() const {
	// An ease-out, because the pose that is left behind is frozen.
	float missing = IsInTransition() ? 1 - fade / fadeLength : 0;
	return 1 - missing * missing;
}

GraphPlayer::GraphPlayer(std::shared_ptr<const AnimatorRules> rules, SceneObject& object,
						 std::vector<RestingPart>& rests, float stride)
	: _rules(std::move(rules)), _object(&object), _stride(stride) {
	for (const AnimatorRules::Parameter& parameter : _rules->parameters) _parameters.push_back(parameter.start);
	for (const AnimatorRules::Layer& layer : _rules->layers) {
		// Points into the rules, which this player keeps alive through its shared pointer.
		_layers.push_back({&layer, layer.weight});
		_layers.back().former.Reset(*_rules);
	}
	// Comes last because it fills in the cover of the layers made above.
	FindParts(object, rests);
}

void GraphPlayer::FindParts(SceneObject& object, std::vector<RestingPart>& rests) {
	_figure.Find(*_rules, object, rests);
	// What a layer covers depends on the objects found, so it is worked out again with them.
	for (PlayedLayer& layer : _layers) layer.cover = _figure.CoverOf(*_rules, *layer.rules);
}

void GraphPlayer::Update(float seconds) {
	for (PlayedLayer& layer : _layers) UpdateLayer(layer, seconds);
	PoseFigure();
}

void GraphPlayer::PoseFigure() {
	static Pose pose, upper;
	// The lowest layer is the base, so its own weight plays no part here.
	Show(_layers.front(), pose);
	for (std::size_t i = 1; i < _layers.size(); i++) {
		// A state without clips still has to be shown during a transition, while the pose it
		// replaces fades out.
		if (_layers[i].weight <= 0 || (_layers[i].State().voices.empty() && !_layers[i].IsInTransition())) continue;
		float cover = Show(_layers[i], upper) * Min(_layers[i].weight, 1.0f);
		if (cover > 0) pose.Mix(upper, cover, _layers[i].cover);
	}
	_figure.Take(pose);
}

float* GraphPlayer::FindParameter(std::string_view name) {
	int parameter = _rules->FindParameter(name);
	return parameter < 0 ? nullptr : &_parameters[parameter];
}

// Bit 0 means set for all layers, bit layer + 1 for that layer alone. Both are cleared before the
// layer's own is set: 6 stands for layers 0 and 1, and without layer 0 it becomes 4. A float holds
// 24 such bits exactly, which is enough for layers 0 to 22.
float GraphPlayer::WithLayer(float trigger, int layer, bool isSet) {
	const int others = int(trigger) & ~(1 | 2 << layer);
	return float(isSet ? others | 2 << layer : others);
}

// Clears the bit for all layers as well, so a trigger set without naming a layer is gone for the
// others too.
void GraphPlayer::ResetTriggers(int layer) {
	for (std::size_t i = 0; i < _parameters.size(); i++) {
		const bool isTrigger = _rules->parameters[i].kind == AnimatorRules::Parameter::Trigger;
		if (isTrigger) _parameters[i] = WithLayer(_parameters[i], layer, false);
	}
}

// States.

void GraphPlayer::Enter(PlayedLayer& layer, int state, float normalizedTime, float fade, bool fromAny) {
	if (fade > 0) {
		static Pose pose;
		// Freezes what is visible now, even halfway through another transition, so it must happen
		// before the state changes. The separate pose is needed because Show reads the layer's
		// former pose while it writes.
		layer.formerCover = Show(layer, pose);
		layer.former = pose;
	}
	layer.fade = 0;
	layer.fadeLength = fade;
	layer.fromAny = fromAny;
	layer.state = state;
	// Counts even when the same state is entered again, so that callers notice a restart.
	layer.changes++;
	// 2.25 becomes two full passes and the position 0.25. Entering at 1 gives one pass and
	// position 0, which a clip that doesn't loop shows as its end.
	layer.passes = int(normalizedTime);
	layer.position = normalizedTime - float(layer.passes);
	// Lets an event that lies exactly at the entry position fire.
	layer.atStart = true;
}

// Multiplies the slopes of nested Blends: 0.75 in the outer and 0.5 in the inner one give 0.375.
float GraphPlayer::WeightOf(const Voice& voice) const {
	float weight = 1;
	for (const AnimatorRules::Slope& slope : voice.slopes) {
		float value = _parameters[slope.parameter];
		weight *=
			value < slope.top ? InverseLerp(slope.begin, slope.top, value) : InverseLerp(slope.end, slope.top, value);
	}
	return weight;
}

// Null when no clip has any weight. Among equal weights the first clip wins.
const AnimationClip* GraphPlayer::HeaviestClip(const State& state) const {
	const AnimationClip* heaviest = nullptr;
	float most = 0;
	for (const Voice& voice : state.voices) {
		float weight = WeightOf(voice);
		if (weight <= most) continue;
		heaviest = &ClipOf(voice);
		most = weight;
	}
	return heaviest;
}

// The weighted mean of the clips: 1.2 s at 0.75 and 0.8 s at 0.25 make 1.1 s. Blended clips share
// one normalized position, so they stay in step whatever their own lengths.
float GraphPlayer::LengthOf(const State& state) const {
	float length = 0;
	for (const Voice& voice : state.voices) length += WeightOf(voice) * ClipOf(voice).Length();
	return length > 0 ? length : 1; // without a clip, a state lasts one second
}

bool GraphPlayer::IsLoop(const State& state) const {
	const AnimationClip* clip = HeaviestClip(state);
	return clip && clip->IsLoop();
}

// Transitions.

bool GraphPlayer::Holds(const Transition& transition, const PlayedLayer& layer) const {
	using Condition = AnimatorRules::Condition;
	// Without conditions this is true, and the exit time alone decides.
	return std::ranges::all_of(transition.conditions, [&](const Condition& condition) {
		float value = _parameters[condition.parameter];
		switch (condition.test) {
		case Condition::Set:
			if (value == 0) return false;
			// A trigger counts here if it is set for all layers or for this one; one set for
			// another layer alone doesn't.
			return _rules->parameters[condition.parameter].kind != AnimatorRules::Parameter::Trigger ||
				   (int(value) & (1 | 2 << IndexOf(layer))) != 0;
		case Condition::NotSet:
			return value == 0;
		case Condition::Above:
			return value > condition.limit;
		case Condition::Below:
			return value < condition.limit;
		}
		return false;
	});
}

void GraphPlayer::UpdateLayer(PlayedLayer& layer, float seconds) {
	// First the transitions that were due within the passed time, each at its time, then those that are due now.
	for (int i = 0; i < mostTransitions && seconds >= 0; i++) {
		// Takes off the time it used: if an exit comes after 0.04 s of 0.1 s, the next state plays
		// for the remaining 0.06 s.
		const Transition* next = NextInTime(layer, seconds);
		if (!next) break;
		Follow(layer, *next);
	}
	for (int i = 0; i < mostTransitions; i++) {
		const Transition* next = NextNow(layer);
		if (!next) break;
		Follow(layer, *next);
	}
}

// Advances the layer up to the next transition with an exit time, and subtracts the time that this took.
const Transition* GraphPlayer::NextInTime(PlayedLayer& layer, float& seconds) {
	const State& state = layer.State();
	// Passes per second: speed 1.2 and a length of 0.6 s make 2, and a stride of 1.25 slows a
	// striding state to 1.6.
	float partsPerSecond = state.speed / LengthOf(state) / (state.strides ? _stride : 1);
	float part = seconds * partsPerSecond;
	const Transition* next = nullptr;
	for (const Transition& transition : state.transitions) {
		if (transition.exit < 0) continue;
		float wait = PartUntil(layer, transition.exit);
		// Finds the earliest exit within the time. Of two at the same moment the first listed
		// wins, since later ones must be strictly earlier.
		if ((next ? wait < part : wait <= part) && Holds(transition, layer)) {
			next = &transition;
			part = wait;
		}
	}
	float passed = !next ? seconds : part > 0 ? part / partsPerSecond : 0; // part is 0 for a state at speed 0
	seconds -= passed;
	// The fade moves on before the events are raised, so their weights already count the new time.
	layer.fade += passed;
	int changes = layer.changes;
	Advance(layer, part);
	return changes == layer.changes ? next : nullptr; // else an event's operation has changed the state
}

const Transition* GraphPlayer::NextNow(const PlayedLayer& layer) const {
	// Transitions from any state go before the state's own.
	for (const Transition& transition : layer.rules->fromAny) {
		// A trigger is used up by the transition, but a switch would still hold afterwards and
		// start the state again.
		bool wouldRestartForever = transition.to == layer.state && !transition.needsTrigger;
		if (!wouldRestartForever && Holds(transition, layer)) return &transition;
	}
	for (const Transition& transition : layer.State().transitions) {
		// In a loop the wait is always above 0, so its exit transitions are taken only in
		// NextInTime, at the moment the exit is reached.
		bool isDue = transition.exit < 0 || PartUntil(layer, transition.exit) == 0;
		if (isDue && Holds(transition, layer)) return &transition;
	}
	return nullptr;
}

// The normalized time until the clip reaches `exit`, which a loop does again in each pass.
float GraphPlayer::PartUntil(const PlayedLayer& layer, float exit) const {
	bool isLoop = IsLoop(layer.State());
	if (layer.passes > 0 && !isLoop) return 0;
	if (exit > layer.position) return exit - layer.position;
	// At position 0.8 with exit 0.5, a loop waits 0.7 for its next pass, while a clip that holds
	// its end may be left at any time from the exit on.
	return isLoop ? 1 - layer.position + exit : 0;
}

void GraphPlayer::Follow(PlayedLayer& layer, const Transition& transition) {
	for (const AnimatorRules::Condition& condition : transition.conditions) {
		bool isTrigger = _rules->parameters[condition.parameter].kind == AnimatorRules::Parameter::Trigger;
		float& value = _parameters[condition.parameter];
		// Uses up the trigger for this layer, along with the bit for all layers. Bits that belong
		// to other layers alone stay.
		if (isTrigger) value = WithLayer(value, IndexOf(layer), false);
	}
	Enter(layer, transition.to, 0, transition.fade, transition.fromAny);
}

// Time and events.

void GraphPlayer::Advance(PlayedLayer& layer, float part) {
	int changes = layer.changes;
	// Goes pass by pass, so that events fire once in each pass of a loop: from 0.8 by 0.5, it
	// first goes to 1 and starts a new pass, then goes on to 0.3.
	while (part > 0) {
		float missing = 1 - layer.position;
		bool isPassOver = part >= missing;
		RaiseEvents(layer, isPassOver ? 1 : layer.position + part);
		// The position now belongs to a newly entered state and mustn't be overwritten.
		if (changes != layer.changes) return;
		layer.passes += isPassOver;
		layer.position = isPassOver ? 0 : layer.position + part;
		layer.atStart = isPassOver;
		part -= missing;
	}
}

void GraphPlayer::RaiseEvents(const PlayedLayer& layer, float until) {
	int changes = layer.changes;
	for (const Voice& voice : layer.State().voices) {
		const AnimationClip& clip = ClipOf(voice);
		// A clip that holds its end raises its events in the first pass only, though the passes go
		// on counting.
		if (clip.Events().empty() || (layer.passes > 0 && !clip.IsLoop())) continue;
		float weight = WeightOf(voice);
		if (weight <= 0) continue;
		weight *= layer.Arrived() * layer.weight; // low at the start of a transition, but the event still fires
		for (const AnimationClip::Event& event : clip.Events()) {
			float time = event.time / clip.Length();
			// Relies on the clip's events being in order of time.
			if (time > until) break;
			// An event at the present position was raised in the step before, unless the position
			// has just been entered.
			if (layer.atStart ? time < layer.position : time <= layer.position) continue;
			Raise(event, weight);
			// The remaining events belong to a state that has been left.
			if (changes != layer.changes) return;
		}
	}
}

void GraphPlayer::Raise(const AnimationClip::Event& event, float weight) {
	if (!_object) return;
	AnimationEvent record{event.operation, event.text, weight};
	// Puts the outer event back even after an exception, because an operation may itself lead to
	// another event.
	struct Raising {
		explicit Raising(const AnimationEvent& event) : outer(std::exchange(currentEvent, &event)) {}
		~Raising() { currentEvent = outer; }
		const AnimationEvent* outer;
	} raising(record);
	try {
		CallByName(*_object, event.operation, event.text);
	} catch (...) {
		// A failing operation is logged and the update goes on. The object is tested again, as the
		// operation may have destroyed it.
		LogCaughtError(
			Format("'{}' called by a clip of {}", event.operation, _object ? _object->Path() : "a lost object")
				.c_str());
	}
}

// Calculates the pose of a layer, and returns its weight over the layers below.
float GraphPlayer::Show(const PlayedLayer& layer, Pose& pose) const {
	const State& state = layer.State();
	pose.Reset(*_rules);
	for (const Voice& voice : state.voices) {
		float weight = WeightOf(voice);
		if (weight <= 0) continue;
		const AnimatorRules::Clip& clip = _rules->clips[voice.clip];
		// Past its first pass, a clip that doesn't loop is held at 1, since the position itself
		// starts again at 0.
		pose.Add(clip, layer.passes > 0 && !clip.clip->IsLoop() ? 1 : layer.position, weight);
	}
	bool isLowest = &layer == &_layers.front();
	// The lowest layer covers fully even without a clip; a higher one without clips covers
	// nothing.
	float cover = isLowest || !state.voices.empty() ? 1 : 0;
	if (!layer.IsInTransition()) return cover;

	float arrived = layer.Arrived();
	// If a higher layer goes to a state without clips, at 0.4375 arrived only 0.5625 of the old
	// pose is left and the layers below show through. With clips in both states the two shares add
	// up to 1.
	float left = layer.formerCover * (1 - arrived);
	float both = left + cover * arrived;
	// The shares are taken relative to their sum, as the caller applies that sum as weight. At 0
	// there is nothing to divide by.
	if (both > 0) pose.Mix(layer.former, left / both);
	return both;
}
