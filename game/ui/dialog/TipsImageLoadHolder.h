#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Task.h"
#include "masterdata/TipsDialogParam.h"

#include <memory>
#include <string>

class Texture;

// The picture of one page of a tip, for whoever shows it. It may be released while it is still loading:
// then the callback is dropped, and the texture is freed as soon as it arrives.
class TipsImageLoadHolder : public std::enable_shared_from_this<TipsImageLoadHolder> {
public:
	using TipImageLoadHolderLoadCallBack = Delegate<void(Ref<Texture>, bool)>; // true: it had been loaded before

	explicit TipsImageLoadHolder(TipImageLoadHolderLoadCallBack callBack) : _callBack(std::move(callBack)) {}

	Task<> Load(TIPSDIALOGPARAM::Defs tableIdx, int index);
	void Release();
	bool Completed() const { return _completed; }
	const std::string& CurrentPath() const { return _currentPath; }

private:
	void ReleaseImpl();

	bool _completed = false;
	bool _released = false;
	bool _isProcessing = false;
	TipImageLoadHolderLoadCallBack _callBack;
	Ref<Texture> _handle;
	std::string _currentPath;
};
