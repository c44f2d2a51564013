#pragma once

#include "game/environment/lighting/EnvironmentLightingBehaviour.h"

#include <optional>

namespace env {

// A studio's light in place of the sky's, while a menu shows a figure.
class EnvironmentPauseLighting : public Component {
public:
	enum class Type { ModelView, BustUp };

	struct EnvironmentLighting_ModelView {
		EnvironmentLightingBehaviour::Ambient _ambient;
		Color _lightColor;
		Vector3 _lightRotation;

		static void Publish(Publisher& fields);
	};

	// None in a scene without one.
	static Ref<EnvironmentPauseLighting> Instance() { return _instance; }

	// A portrait keeps the light that there is.
	void SetPauseLighting(Type type);
	void SetModelViewLighting();
	void ResetPauseLighting();

	void OnCreate() override;
	static void Publish(Publisher& fields);

private:
	static inline Ref<EnvironmentPauseLighting> _instance;

	Ref<Light> _uiLight;
	EnvironmentLighting_ModelView _modelView;
	std::optional<EnvironmentLightingBehaviour::Ambient> _ambientOfScene; // while the studio's is in its place
};

} // namespace env
