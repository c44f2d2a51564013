#pragma once

#include "engine/canvas/Layout.h"

#include <cstdint>
#include <vector>

// Sizes and places things that depend on each other: all widths first, then all heights,
// because the height of a text depends on its width. Sizes come from the inside out, places
// from the outside in.
class LayoutPass {
public:
	// Does again what is no longer up to date.
	static void Update();
	static void Rebuild(SceneObject& host);
	// An object's preferred size. Its LayoutElement overrides its other components.
	static Extent Wish(const RectTransform& rect, int axis);

private:
	friend class LayoutGroup;
	friend class SizeFitter;

	static void Run(RectTransform& rect);
	static void Measure(RectTransform& rect, int axis);
	static void Place(RectTransform& rect, int axis);
	static void Remember(RectTransform& rect);
	static std::uint64_t State(const RectTransform& rect);

	static std::vector<LayoutGroup*> groups;
	static std::vector<SizeFitter*> fitters;
};
