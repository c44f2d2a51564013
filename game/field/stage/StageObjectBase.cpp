/*
 * Fades renderers through a shader property, with one channel for each entry in _renderers. A
 * request starts an animation from the current value and enables the component; OnUpdate advances
 * it, writes the values and disables the component when all is still.
 */
#include "game/field/stage/StageObjectBase.h"

#include "engine/base/Time.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/world/Publish.h"
#include "game/environment/scenery/ObjectDitherManager.h"

namespace stage {

COMPONENT(StageObjectBase)
void StageObjectBase::Publish(Publisher& object) {
	object.Optional("renderers", &StageObjectBase::_renderers);
	object.Optional("additionalCameraDitherTargetRenderers", &StageObjectBase::_additionalCameraDitherTargetRenderers);
}

void StageObjectBase::Init() { _ditherChannels.resize(_renderers.size()); }

StageObjectBase::DitherChannel* StageObjectBase::Channel(int32_t index) {
	Init();
	// Null for an index out of range or a renderer that is gone; callers then do nothing.
	return index >= 0 && index < std::ssize(_ditherChannels) && _renderers[index] ? &_ditherChannels[index] : nullptr;
}

void StageObjectBase::ApplyDithering(int32_t index, float alpha, float time) {
	DitherChannel* channel = Channel(index);
	alpha = Clamp01(alpha);
	// Compares with the target, not the current value, so repeating a request each frame doesn't
	// restart the fade.
	if (!channel || !channel->IsActiveDither || Approximately(alpha, channel->TargetDitherValue)) return;
	channel->TargetDitherValue = alpha;
	channel->DitherAnim.Stop();
	// Starts at the current value: a fade turned back at 0.4 goes on from 0.4 without a jump.
	channel->DitherAnim.Start(channel->CurrentDitherValue, alpha, time, channel->CurrentDitherValue,
							  util::anim::Easing::Linear);
	Show(std::size_t(index));
	SetEnabled(true);
}

void StageObjectBase::SetActiveDither(int32_t index, bool active) {
	constexpr float BACK_IN = 0.3f; // seconds
	DitherChannel* channel = Channel(index);
	if (!channel) return;
	// Must come before the flag is cleared, since ApplyDithering ignores inactive channels.
	if (!active) ApplyDithering(index, 1, BACK_IN);
	channel->IsActiveDither = active;
}

void StageObjectBase::AddCameraDitherTarget(Ref<MeshRenderer> renderer) {
	std::erase_if(_additionalCameraDitherTargetRenderers, [](const Ref<MeshRenderer>& gone) { return !gone; });
	_additionalCameraDitherTargetRenderers.push_back(renderer);
	// The new renderer takes on the current value at once, even if nothing is fading.
	if (Channel(CAMERA_DITHER_CHANNEL)) Show(CAMERA_DITHER_CHANNEL);
}

// It takes turns only while something fades.
void StageObjectBase::OnUpdate() {
	bool fades = false;
	for (std::size_t i = 0; i < _ditherChannels.size(); i++) {
		DitherChannel& channel = _ditherChannels[i];
		if (!channel.DitherAnim.IsActive()) continue; // an idle one would write its last target, at first 0
		channel.DitherAnim.Update(Time::Delta(), channel.CurrentDitherValue);
		Show(i);
		// The frame that ends a fade still counts, so its last value is shown and the component is
		// disabled one update later.
		fades = true;
	}
	SetEnabled(fades);
}

void StageObjectBase::Show(std::size_t channel) const {
	static const PropertyId fade(DITHER_PROPERTY);
	static Properties block; // It keeps its memory from frame to frame.
	const auto show = [&](Ref<MeshRenderer> renderer) {
		if (!renderer) return;
		block = renderer->PropertyBlock();
		block.SetFloat(fade, _ditherChannels[channel].CurrentDitherValue);
		renderer->SetPropertyBlock(block);
	};
	show(_renderers[channel]);
	if (channel != CAMERA_DITHER_CHANNEL) return;
	for (const Ref<MeshRenderer>& renderer : _additionalCameraDitherTargetRenderers) show(renderer);
}

void StageObjectBase::OnDestroy() {
	if (const auto dithering = ObjectDitherManager::Instance()) dithering->RemoveDitherTarget(&Host());
}

} // namespace stage
