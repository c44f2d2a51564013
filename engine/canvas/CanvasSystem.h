#pragma once

// Keeps all canvases in order. The engine calls Open once, and Layout in every frame before it draws.
class CanvasSystem {
public:
	static void Open();
	static void Layout();
	static void Close();

	struct Figures {
		int graphics = 0;   // that were drawn
		int remade = 0;     // of them, in the last frame
		int triangles = 0;
	};
	static const Figures& LastFrame();
};
