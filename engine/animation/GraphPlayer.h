#pragma once

#include "engine/animation/Figure.h"

#include <memory>

// The state that one layer is in, and its transition.
struct PlayedLayer {
	const AnimatorRules::Layer* rules;
	float weight;

	int state = 0;
	int changes = 0;     // how often the state has changed
	int passes = 0;      // how often the clip has been played to its end
	float position = 0;  // normalized time in the present pass, 0 to 1
	bool atStart = true; // the pass's events at position 0 haven't fired yet

	// The layer's pose when the present transition began, and its weight over the layers below, 0 to 1.
	Pose former;
	float formerCover = 0;
	float fade = 0, fadeLength = 0; // seconds of the transition: passed, and in all
	bool fromAny = false;

	Pose::Indices cover;

	const AnimatorRules::State& State() const { return rules->states[state]; }
	bool IsInTransition() const { return fade < fadeLength; }
	// The blend weight of the present state, 0 to 1.
	float Arrived() const;
};

// Plays a graph on one figure. Callers share its ownership during an update, because a component that a
// clip's event calls may give the animator another graph.
class GraphPlayer {
public:
	GraphPlayer(std::shared_ptr<const AnimatorRules> rules, SceneObject& object, std::vector<RestingPart>& rests,
				float stride);

	void FindParts(SceneObject& object, std::vector<RestingPart>& rests);

	// Advances all layers, fires the events of that time and poses the figure.
	void Update(float seconds);
	void PoseFigure();

	// A switch is 1 when it is set, and so is a trigger that any layer may use. A trigger for certain layers only
	// has the bit 2 << layer for each of them.
	float* FindParameter(std::string_view name);
	static float WithLayer(float trigger, int layer, bool isSet);
	void ResetTriggers(int layer);
	int LayerCount() const { return int(_layers.size()); }
	PlayedLayer* FindLayer(int index) { return index < 0 || index >= LayerCount() ? nullptr : &_layers[index]; }

	void Enter(PlayedLayer& layer, int state, float normalizedTime, float fade, bool fromAny);

	const AnimationClip* HeaviestClip(const AnimatorRules::State& state) const;
	float LengthOf(const AnimatorRules::State& state) const; // seconds at speed 1

private:
	const AnimationClip& ClipOf(const AnimatorRules::Voice& voice) const { return *_rules->clips[voice.clip].clip; }
	float WeightOf(const AnimatorRules::Voice& voice) const;
	bool IsLoop(const AnimatorRules::State& state) const;
	bool Holds(const AnimatorRules::Transition& transition, const PlayedLayer& layer) const;
	int IndexOf(const PlayedLayer& layer) const { return int(&layer - _layers.data()); }

	void UpdateLayer(PlayedLayer& layer, float seconds);
	const AnimatorRules::Transition* NextInTime(PlayedLayer& layer, float& seconds);
	const AnimatorRules::Transition* NextNow(const PlayedLayer& layer) const;
	float PartUntil(const PlayedLayer& layer, float exit) const;
	void Follow(PlayedLayer& layer, const AnimatorRules::Transition& transition);

	void Advance(PlayedLayer& layer, float part);
	void RaiseEvents(const PlayedLayer& layer, float until);
	void Raise(const AnimationClip::Event& event, float weight);

	float Show(const PlayedLayer& layer, Pose& pose) const;

	std::shared_ptr<const AnimatorRules> _rules;
	Ref<SceneObject> _object;
	std::vector<float> _parameters;
	std::vector<PlayedLayer> _layers;
	Figure _figure;
	float _stride;
};
