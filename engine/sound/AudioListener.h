#pragma once

#include "engine/world/Component.h"

// The position from which sounds are heard, usually the camera's. Of several, the one enabled last counts.
class AudioListener : public Component {
public:
	// None when no listener is enabled.
	static Ref<AudioListener> Current();

	void OnEnable() override;
	void OnDisable() override;
};
