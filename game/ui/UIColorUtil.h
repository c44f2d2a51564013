#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

#include <cstdint>
#include <vector>

// The colours that code gives to texts and pictures. The UI root has them from its template.
class UIColorUtil : public Component {
public:
	enum class TextColorType : int32_t {
		DefaultText,
		DisableText,
		RichRewordText,
		ShopSaleText,
		ShopSaleDisableText,
		MaxPhotoText,
		StorageDisableText,
		MaxItemText
	};
	enum class ImageColorType : int32_t { DefaultImage, DisableImage };

	// White if there is no UIManager yet.
	static Color GetColor(TextColorType type);
	static Color GetColor(ImageColorType type);

	const std::vector<Color>& TextColors() const { return _textColors; }
	const std::vector<Color>& ImageColors() const { return _imageColors; }

	static void Publish(Publisher& fields);

private:
	std::vector<Color> _textColors;
	std::vector<Color> _imageColors;
};
