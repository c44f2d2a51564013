/*
 * Plays an AnimatorGraph on the object it belongs to. Enabled animators stand in one shared list,
 * which AnimationSystem::Update walks once a frame. The GraphPlayer that does the work is made on
 * first use, by an update or by a question from the game, and dropped when the graph changes.
 * Without a graph there is no player: setters then do nothing, and getters return 0, false or an
 * empty name.
 */
#include "engine/animation/Animator.h"

#include "engine/animation/AnimationSystem.h"
#include "engine/animation/GraphPlayer.h"
#include "engine/base/Time.h"
#include "engine/world/Publish.h"

#include <algorithm>

COMPONENT(Animator)
void Animator::Publish(Publisher& animator) {
	animator.Optional("graph", &Animator::_graph);
	animator.Optional("speed", &Animator::_speed);
	animator.Optional("start", &Animator::_start);
	animator.Optional("startAt", &Animator::_startAt);
	animator.Optional("stride", &Animator::_stride);
	animator.Optional("unscaled", &Animator::_unscaled);
	animator.Optional("rests", &Animator::_rests);
	animator.Operation("SetTrigger", &Animator::Trigger);
}

namespace {

// Lets the name getters return a reference even when there is no state or clip.
const std::string nothing;
constexpr float longestStep = 60; // seconds; a speed that was calculated by a division may be infinite

// The enabled animators, in the order in which they were enabled. One that is disabled during an update leaves a null.
std::vector<Animator*>& Playing() {
	static std::vector<Animator*> animators;
	return animators;
}

}

void AnimationSystem::Update() {
	std::vector<Animator*>& animators = Playing();
	// The count is taken beforehand, so an animator that is enabled by an event during the update
	// first moves in the next frame. Indices are used because such an addition may reallocate the
	// list.
	for (std::size_t i = 0, count = animators.size(); i < count; i++) {
		Animator* animator = animators[i];
		if (!animator) continue;
		float seconds = (animator->_unscaled ? Time::UnscaledDelta() : Time::Delta()) * animator->_speed;
		// The copy of the pointer keeps the player alive should an event of its clip call
		// SetGraph. The clamp turns a negative speed into a standstill and an infinite one into 60
		// seconds.
		if (std::shared_ptr<GraphPlayer> player = animator->Player()) player->Update(Clamp(seconds, 0.0f, longestStep));
	}
	// Only now, as erasing within the loop would shift the animators that are still to come.
	std::erase(animators, nullptr);
}

Animator::Animator() = default;
Animator::~Animator() = default;

void Animator::OnEnable() { Playing().push_back(this); }
// Leaves a null in place of the animator, so the list keeps its length while an update may be
// walking it.
void Animator::OnDisable() { std::ranges::replace(Playing(), this, nullptr); }

// Makes the player when it is first asked for, and again after SetGraph. The start state is
// entered on layer 0; a name that the graph doesn't have is passed over.
std::shared_ptr<GraphPlayer> Animator::Player() const {
	if (_player || !_graph) return _player;
	_player = std::make_shared<GraphPlayer>(_graph->_rules, Host(), _rests, _stride);
	PlayedLayer& first = *_player->FindLayer(0);
	if (const int state = first.rules->FindState(_start); state >= 0) _player->Enter(first, state, _startAt, 0, false);
	return _player;
}

void Animator::SetGraph(Ref<AnimatorGraph> graph) {
	_graph = graph;
	// The next call of Player() builds one for the new graph. The rest poses are kept, and the new
	// player is given them.
	_player = nullptr;
	// Parts that only the old graph animated return to their rest pose.
	for (const RestingPart& rest : _rests) {
		// A part may be gone by now, while its rest pose is still listed.
		if (!rest.part) continue;
		rest.part->SetLocalPosition(rest.position);
		rest.part->SetLocalRotation(rest.rotation);
		rest.part->SetLocalScale(rest.scale);
	}
}

void Animator::FindParts() {
	// Without a player there is nothing to renew: one that is made later gets the object and the
	// rest poses at its construction.
	if (_player) _player->FindParts(Host(), _rests);
}

float* Animator::FindParameter(std::string_view name) const {
	// Calling Player() first makes sure that _player is set. The pointer leads into the player, so
	// it shouldn't be kept beyond a change of graph.
	return Player() ? _player->FindParameter(name) : nullptr;
}

void Animator::SetFloat(std::string_view name, float value) {
	if (float* parameter = FindParameter(name)) *parameter = value;
}

float Animator::GetFloat(std::string_view name) const {
	const float* parameter = FindParameter(name);
	return parameter ? *parameter : 0;
}

void Animator::SetTrigger(std::string_view trigger, int layer) {
	// A trigger is a float like the other parameters. WithLayer works out its new value from the
	// old one and the layer; ResetTrigger differs only in the flag.
	if (float* parameter = FindParameter(trigger)) *parameter = GraphPlayer::WithLayer(*parameter, layer, true);
}

void Animator::ResetTrigger(std::string_view trigger, int layer) {
	if (float* parameter = FindParameter(trigger)) *parameter = GraphPlayer::WithLayer(*parameter, layer, false);
}

void Animator::ResetTriggers(int layer) {
	if (Player()) _player->ResetTriggers(layer);
}

void Animator::Pose() {
	if (Player()) _player->PoseFigure();
}

int Animator::LayerCount() const { return Player() ? _player->LayerCount() : 0; }

PlayedLayer* Animator::FindLayer(int index) const { return Player() ? _player->FindLayer(index) : nullptr; }

const std::string& Animator::StateName(int layer) const {
	const PlayedLayer* played = FindLayer(layer);
	return played ? played->State().name : nothing;
}

int Animator::StateHash(int layer) const {
	const PlayedLayer* played = FindLayer(layer);
	return played ? played->State().hash : 0;
}

float Animator::NormalizedTime(int layer) const {
	const PlayedLayer* played = FindLayer(layer);
	// Counts on over the loops: after 2 passes and a quarter of the third, it is 2.25.
	return played ? float(played->passes) + played->position : 0;
}

bool Animator::IsInTransition(int layer) const {
	const PlayedLayer* played = FindLayer(layer);
	return played && played->IsInTransition();
}

bool Animator::IsInTransitionFromAny(int layer) const {
	const PlayedLayer* played = FindLayer(layer);
	// The flag is read only during a transition, so a value left from an earlier one doesn't
	// count.
	return played && played->IsInTransition() && played->fromAny;
}

const std::string& Animator::ClipName(int layer) const {
	const PlayedLayer* played = FindLayer(layer);
	const AnimationClip* clip = played ? _player->HeaviestClip(played->State()) : nullptr;
	return clip ? clip->Name() : nothing;
}

float Animator::ClipLength(int layer) const {
	const PlayedLayer* played = FindLayer(layer);
	// A state without voices has no clip to measure and gives 0.
	return played && !played->State().voices.empty() ? _player->LengthOf(played->State()) : 0;
}

void Animator::Play(std::string_view state, int layer, float normalizedTime) {
	PlayedLayer* played = FindLayer(layer);
	// An unknown layer and an unknown state both end up below 0, and what is playing goes on.
	int index = played ? played->rules->FindState(state) : -1;
	if (index >= 0) _player->Enter(*played, index, normalizedTime, 0, false);
}

void Animator::SetLayerWeight(int layer, float weight) {
	// Taken as it is, without a limit to 0 and 1.
	if (PlayedLayer* played = FindLayer(layer)) played->weight = weight;
}
