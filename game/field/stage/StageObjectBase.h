#pragma once

#include "engine/world/Component.h"
#include "game/core/util/ValueAnimation.h"

class MeshRenderer;

namespace stage {

// Fades parts of a tree, rock or building: each of its renderers is a channel. Channel 0 is for the camera, which
// fades objects in front of the player. The alpha is a property of the renderer, so materials stay shared.
//
//	StageObjectBase { renderers = { 'Walls' }, additionalCameraDitherTargetRenderers = { 'Roof' } }
class StageObjectBase : public Component {
public:
	static constexpr int32_t CAMERA_DITHER_CHANNEL = 0;
	static constexpr const char* DITHER_PROPERTY = "_alphaFade";

	// Fades linearly to an alpha, 0 to 1, in `time` seconds. Repeating a request changes nothing.
	void ApplyDithering(int32_t channel, float alpha, float time);
	// A channel that is switched off fades back in, and ignores requests.
	void SetActiveDither(int32_t channel, bool active);
	// What is hung onto the object in play fades with it, on the camera's channel.
	void AddCameraDitherTarget(Ref<MeshRenderer> renderer);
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
	DitherChannel* Channel(int32_t index); // null for an unknown index
	void Show(std::size_t channel) const;

	std::vector<Ref<MeshRenderer>> _renderers;
	std::vector<Ref<MeshRenderer>> _additionalCameraDitherTargetRenderers; // these fade with channel 0
	std::vector<DitherChannel> _ditherChannels;
};

} // namespace stage
