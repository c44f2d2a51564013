#pragma once

#include "engine/animation/AnimatorGraph.h"
#include "engine/world/Component.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

class GraphPlayer;
struct PlayedLayer;
struct RestingPart;

// Brings a figure to life: plays the movements of a graph on the parts below its
// object, and calls the components of its object at the moments that the clips name.
//
// Animation is logic here: a hoe tills when its clip says so. So everything goes on in
// the same way when the figure isn't drawn.
class Animator : public Component {
public:
	Animator();
	~Animator() override;

	// Any graph starts from its first states. Without one, the animator stands still, has
	// no parameters and reads as a state without name and time.
	Ref<AnimatorGraph> Graph() const { return _graph; }
	void SetGraph(Ref<AnimatorGraph> graph);

	// The parameters that transitions test. Setting one that the graph doesn't have does nothing.
	bool Has(std::string_view parameter) const { return FindParameter(parameter) != nullptr; }
	void SetTrigger(std::string_view trigger) { SetFloat(trigger, 1); }
	void ResetTrigger(std::string_view trigger) { SetFloat(trigger, 0); }
	// The same for one layer alone, where several layers listen to the same name.
	void SetTrigger(std::string_view trigger, int layer);
	void ResetTrigger(std::string_view trigger, int layer);
	void ResetTriggers(int layer);
	bool IsTriggerSet(std::string_view trigger) const { return GetFloat(trigger) != 0; } // until a transition uses it
	void SetBool(std::string_view name, bool value) { SetFloat(name, value ? 1.0f : 0.0f); }
	void SetFloat(std::string_view name, float value);
	float GetFloat(std::string_view name) const;

	// What a layer is doing. The state that a transition leads to is the present one from its start.
	int LayerCount() const;
	const std::string& StateName(int layer = 0) const;
	int StateHash(int layer = 0) const; // of its full path, such as "Body.Wait"
	// How often the clip has been played. It goes on counting above 1, whether the clip is a loop or
	// holds its end.
	float NormalizedTime(int layer = 0) const;
	bool IsInTransition(int layer = 0) const;
	bool IsInTransitionFromAny(int layer = 0) const;
	const std::string& ClipName(int layer = 0) const; // In a blend, the clip with the highest weight.
	float ClipLength(int layer = 0) const;            // seconds at speed 1; 0 without a clip

	// Enters a state at once, at that normalized time of its clip. Does nothing when there is no such state.
	void Play(std::string_view state, int layer = 0, float normalizedTime = 0);

	void SetLayerWeight(int layer, float weight);

	float Speed() const { return _speed; }
	void SetSpeed(float speed) { _speed = speed; }
	// Unscaled: ignores the time scale, and so goes on in a pause.
	void SetUnscaled(bool unscaled) { _unscaled = unscaled; }

	// Poses the figure now, without letting time pass.
	void Pose();

	// Call it after parts below the object were added or replaced.
	void FindParts();

	void OnEnable() override;
	void OnDisable() override;

	static void Publish(Publisher& fields);

private:
	friend class AnimationSystem;

	std::shared_ptr<GraphPlayer> Player() const;
	float* FindParameter(std::string_view name) const;
	PlayedLayer* FindLayer(int index) const;
	void Trigger(std::string name) { SetTrigger(name); }

	Ref<AnimatorGraph> _graph;
	float _speed = 1;
	std::string _start; // the state that the first layer starts in; empty: its first
	float _startAt = 0; // normalized time of that state's clip
	float _stride = 1;  // the length of the figure's steps, compared with those of its clips
	bool _unscaled = false;
	mutable std::vector<RestingPart> _rests;      // The rest pose, which a copy made during an animation needs too.
	mutable std::shared_ptr<GraphPlayer> _player; // made when it is first needed
};
