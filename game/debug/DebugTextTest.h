#pragma once

#include "engine/base/Object.h"

#include <cstdint>

class Canvas;

// Shows any text of the game in the window of talks, above the developers' menu, with values of one's choice in it.
class DebugTextTest {
public:
	enum ArgKind : int32_t { Mes, Num, Time, Money };

	bool Active = false;
	int32_t ArgIdx = 0;
	int32_t ArgType = Mes;
	int32_t ArgValue = 0;

	void Show(bool isActive); // Outside of play there is no such window.
	void Hide();

	int32_t MsgId() const { return _msgId; }
	void IncrementMesId() { JumpMesId(_msgId + 1); }
	void DecrementMesId() { JumpMesId(_msgId - 1); }
	void JumpMesId(int32_t id);
	void ApplyArg();
	void ChangeMessage() const;

private:
	int32_t _msgId = 0;
	Ref<Canvas> _canvas; // the window's canvas, while the viewer uses it
	int _sortingOrder = 0;
};
