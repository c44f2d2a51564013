/*
 * Swaps the pictures of a tip's pages into one shared image. Show looks for the page whose picture
 * applies and has that page's holder load it; the holder calls back into SetTexture, which ends
 * the loading tween. Holders are kept by page until another tip is shown or Release is called.
 */
#include "game/ui/dialog/TipsPictures.h"

#include "engine/canvas/Image.h"
#include "engine/picture/Texture.h"
#include "engine/world/SceneObject.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/tween/BTweenGroup.h"

void TipsPictures::Initialize(Ref<RawImage> image, Ref<BTweenGroup> loadTween) {
	_image = image;
	_loadTween = loadTween;
}

void TipsPictures::Show(TIPSDIALOGPARAM::Defs tip, int page) {
	// Holders are keyed by page alone, so those of another tip must go before the new one is
	// shown.
	if (tip != _tip) Release();
	_tip = tip;
	while (page >= 0 && TableAccessor::TipsDialogParam()->param_sprite_path(tip, page) <= 0) page--;
	// Set before loading starts, since the callback compares its own page with this one.
	_page = page;
	if (page < 0) return _image->Host().SetActive(false);

	auto& holder = _imageHolderDic[page];
	if (!holder) {
		holder = std::make_shared<TipsImageLoadHolder>([this, page](Ref<Texture> texture, bool) {
			if (page == _page) SetTexture(texture); // else the player has turned on meanwhile
		});
	}
	if (!holder->Completed()) {
		_isLoading = true;
		_loadTween->PlayAndOthersPause(CommonTweenID::IN);
	}
	holder->Load(tip, page).Forget();
	// A picture shown before stays until the new one arrives; without one the image is hidden, and
	// SetTexture shows it again.
	if (!_image->GetTexture()) _image->Host().SetActive(false);
}

void TipsPictures::SetTexture(Ref<Texture> texture) {
	_image->SetTexture(texture);
	_image->Host().SetActive(bool(texture));
	if (_isLoading) _loadTween->PlayAndOthersPause(CommonTweenID::OUT);
	_isLoading = false;
}

void TipsPictures::Release() {
	for (const auto& [page, holder] : _imageHolderDic) holder->Release();
	_imageHolderDic.clear();
	// The destructor comes here too, perhaps before Initialize has set an image.
	if (_image) _image->SetTexture(nullptr);
}
