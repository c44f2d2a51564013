#pragma once

#include "engine/canvas/Layout.h"

#include <cstdint>
#include <vector>

// Lays out nested layouts: all widths first, then all heights, because the height of a text depends on
// its width. Sizes are measured from the inside out, positions are set from the outside in.
class LayoutPass {
public:
	// Repeats the layouts that are out of date.
	static void Update();
	static void Rebuild(SceneObject& host);
	// The size that an object asks for. Its LayoutElement overrides its other components.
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
