#pragma once

#include "engine/picture/Texture.h"
#include "engine/picture/shapes/ColorSlots.h"
#include "engine/world/Component.h"

#include <string>
#include <utility>
#include <vector>

// A texture that consists of colours for slots, for things that change their looks by changing textures. It can
// be loaded as a Texture, and shaders read its main colour from it.
//
//	Swatch { c.SkinTan }                                      -- one colour, or a dark and a light one
//	Swatch { leaf = {c.Rust, c.Amber}, petal = '#00000000', snow = 0 }  -- colours for slots, by name
class Swatch : public Texture {
public:
	explicit Swatch(const ContentValue& value);

	const Tones& Main() const { return _main; }
	// Sets the shared slots that it names, and the amount of snow.
	void Share() const;

private:
	Tones _main;
	std::vector<std::pair<std::string, Tones>> _slots;
	float _snow = 0;
};

// Shares the swatch that the renderer on its object wears as "_swatch", whenever that changes. This is how
// one texture of one material dresses the whole land for a season.
class SharedSwatch : public Component {
public:
	void OnLateUpdate() override;
	void OnDisable() override { _shared = nullptr; }

private:
	Ref<Texture> _shared;
};
