#pragma once

#include "engine/world/Component.h"

// The ears of the player, usually at the camera. Of several, the one enabled last hears.
class AudioListener : public Component {
public:
	// None when no listener is enabled.
	static Ref<AudioListener> Current();

	void OnEnable() override;
	void OnDisable() override;
};
