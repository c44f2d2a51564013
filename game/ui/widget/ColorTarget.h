#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <vector>

class Image;
class MeshTextEx;
class Publisher;

// The pictures and texts of a row that grey out together. Templates fill it as a field of the row.
class ColorTarget {
public:
	void SaveColor(); // the pictures' colours, as they are now, belong to the enabled look
	void ChangeColor(bool enable);

	static void Publish(Publisher& target);

private:
	std::vector<Ref<Image>> _enableImages;
	std::vector<Color> _imageColor;
	std::vector<Ref<MeshTextEx>> _enableText;
};
