#pragma once

#include "engine/animation/AnimationClip.h"
#include "engine/base/Object.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

// What a figure can do, and when it changes from one movement to another. Written as content:
//
//	Include 'animations/people/Working'    -- the clips that stand there are the graph's, too
//
//	Triggers { 'Plow', 'Finish' }          -- set by the game, gone once a transition has used them
//	Switches { Move = false }
//	Numbers { BlendTime = 0 }
//
//	Layer 'Body' {                         -- starts in its first state
//		State 'Wait' { clip = 'wait', To 'Move' { when = 'Move', fade = 0.15 } },
//		State 'Move' { clip = Blend 'BlendTime' { {0, 'walk'}, {1, 'run'} }, To 'Wait' { when = 'not Move' } },
//		State 'Plow' { clip = 'plow', speed = 1.2, To 'Wait' { exit = 1 } },
//		Any { To 'Plow' { when = 'Plow' } },
//	}
//	Layer 'Arms' { parts = { 'Spine' }, … }  -- covers those parts and all below them
//
// `when` is a trigger or switch, 'not Move', 'BlendTime > 0.5', or a list of which all must hold.
// `exit` is the normalized time of the clip after which a state may be left: 1 at its end, in a loop at the end of
// each pass. A state without a clip moves nothing: of a covering layer, it lets the ones below be seen.
// A state with `strides = true` is slowed by the animator's `stride`, so that large and small feet keep to the ground.
class AnimatorGraph : public Object {
public:
	explicit AnimatorGraph(const std::vector<ContentValue>& content, std::string name = {});
	~AnimatorGraph() override;

	const std::string& Name() const { return _name; }
	std::vector<const AnimationClip*> Clips() const;

	std::string Describe() const override { return "animator graph " + _name; }

private:
	friend class Animator;

	std::string _name;
	std::shared_ptr<struct AnimatorRules> _rules; // shared with the animators that play it
};
