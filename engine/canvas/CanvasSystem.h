#pragma once

class Canvas;

// Lays out all canvases, and draws them when the renderer asks.
class CanvasSystem {
public:
	static void Open();
	// Call it once a frame, before drawing.
	static void Layout();
	static void Close();

	struct Figures {
		int graphics = 0; // on active canvases
		int remade = 0;   // those whose meshes were rebuilt in the last frame
		int runs = 0;     // Draw calls.
	};
	static const Figures& LastFrame();

private:
	friend class Canvas;

	static void Add(Canvas& canvas);
	static void Remove(Canvas& canvas);
};
