/*
 * Loads the texture for one page of a tip and hands it to a callback, again without loading if
 * Load is repeated. A Release during the load is finished by Load once the texture has arrived.
 */
#include "game/ui/dialog/TipsImageLoadHolder.h"

#include "engine/assets/Assets.h"
#include "engine/picture/Texture.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/TipsImageParam.h"
#include "masterdata/UIAssetPath.h"

Task<> TipsImageLoadHolder::Load(TIPSDIALOGPARAM::Defs tableIdx, int index) {
	if (_released || _isProcessing) co_return;
	if (_completed) {
		_callBack(_handle, true);
		co_return;
	}
	_isProcessing = true;
	struct Processing {
		~Processing() { flag = false; }
		bool& flag;
	} processing{_isProcessing};
	const int32_t picture = TableAccessor::TipsDialogParam()->param_sprite_path(tableIdx, index);
	const int32_t pathId = picture > 0 ? TableAccessor::TipsImageParam()->sprite_path_android(picture) : 0;
	_currentPath = TableAccessor::UIAssetPath()->name(pathId);
	// Without a path nothing is loaded, but the callback still comes, with a null texture.
	if (!_currentPath.empty()) _handle = co_await Assets::Load<Texture>(_currentPath);
	if (_released) {
		ReleaseImpl();
		co_return;
	}
	// Cleared before the callback: a Release called from there must free the texture itself, as
	// Load is already past its check.
	_isProcessing = false;
	_completed = true;
	_callBack(_handle, false);
}

void TipsImageLoadHolder::Release() {
	_released = true;
	if (!_isProcessing) ReleaseImpl();
}

void TipsImageLoadHolder::ReleaseImpl() {
	Assets::Release(std::exchange(_handle, nullptr));
	_released = true;
	_callBack = nullptr;
}
