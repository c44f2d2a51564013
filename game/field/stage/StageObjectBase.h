#pragma once

#include "engine/world/Component.h"
#include "game/core/util/ValueAnimation.h"

class MeshRenderer;

namespace stage {

// Lets the parts of a tree, rock or building fade: each of its renderers is a channel. Channel 0 belongs to the camera,
// which fades what hides the player. The fade is a value of the renderer, so faded objects keep their shared materials.
//
//	StageObjectBase { renderers = { 'Walls' }, additionalCameraDitherTargetRenderers = { 'Roof' } }
class StageObjectBase : public Component {
public:
	static constexpr int32_t CAMERA_DITHER_CHANNEL = 0;
	static constexpr const char* DITHER_PROPERTY = "_alphaFade";

	// Fades evenly to an alpha, 0 to 1, in so many seconds. Asking for the same alpha again changes nothing.
	void ApplyDithering(int32_t channel, float alpha, float time);
	// A channel that is switched off fades back in, and refuses requests.
	void SetActiveDither(int32_t channel, bool active);
	float DitherValue(int32_t channel) const { return _ditherChannels.at(std::size_t(channel)).CurrentDitherValue; }

	void OnCreate() override { Init(); }
	void OnUpdate() override;
	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	struct DitherChannel {
		bool IsActiveDither = true;
		float CurrentDitherValue = 1;
		float TargetDitherValue = 1;
		util::anim::QVValueEasingFloat DitherAnim;
	};

	void Init();
	DitherChannel* Channel(int32_t index); // null for an index that it doesn't have
	void Show(std::size_t channel) const;

	std::vector<Ref<MeshRenderer>> _renderers;
	std::vector<Ref<MeshRenderer>> _additionalCameraDitherTargetRenderers; // fade with channel 0
	std::vector<DitherChannel> _ditherChannels;
};

} // namespace stage
