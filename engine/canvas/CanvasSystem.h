#pragma once

class Canvas;

// Keeps all canvases in order: lays them out, and draws them when the picture asks.
class CanvasSystem {
public:
	static void Open();
	// Once a frame, before it is drawn.
	static void Layout();
	static void Close();

	struct Figures {
		int graphics = 0; // on active canvases
		int remade = 0;   // of them, in the last frame
		int runs = 0;     // Draw calls.
	};
	static const Figures& LastFrame();

private:
	friend class Canvas;

	static void Add(Canvas& canvas);
	static void Remove(Canvas& canvas);
};
