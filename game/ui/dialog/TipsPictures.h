#pragma once

#include "game/ui/dialog/TipsImageLoadHolder.h"

#include <map>

class BTweenGroup;
class RawImage;

// Shows the pictures of a tip's pages, one after another, in the same image. A page without one keeps that of the page
// before.
class TipsPictures {
public:
	TipsPictures() = default;
	TipsPictures(const TipsPictures&) = delete;
	~TipsPictures() { Release(); }

	// The tweens come in while a picture is being read, and go out when it is there.
	void Initialize(Ref<RawImage> image, Ref<BTweenGroup> loadTween);
	void Show(TIPSDIALOGPARAM::Defs tip, int page);
	void Release();

private:
	void SetTexture(Ref<Texture> texture);

	Ref<RawImage> _image;
	Ref<BTweenGroup> _loadTween;
	TIPSDIALOGPARAM::Defs _tip = TIPSDIALOGPARAM::None;
	int _page = 0; // whose picture is shown
	bool _isLoading = false;
	std::map<int, std::shared_ptr<TipsImageLoadHolder>> _imageHolderDic; // by page of that tip
};
