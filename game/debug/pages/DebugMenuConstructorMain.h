#pragma once

#include "game/debug/menu/DebugMenuWindowConstructorBase.h"

// The list of all pages. It lasts for the run.
class DebugMenuConstructorMain : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorMain() : DebugMenuWindowConstructorBase("") {}
	void CreateWindow() override;

private:
	template <class Page, class... Args>
	void AddPage(std::string_view label, Args... args);

	bool _loadingFadeLockFlag = false; // As the page of fades last chose it.
};
