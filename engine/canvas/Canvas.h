#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

class RectTransform;
struct CanvasSheet;

// A surface that graphics are drawn on. The outermost canvas covers the screen: its units are
// those of the reference size, which fits on the screen whatever its shape, and its world is
// the screen's pixels. Higher sorting orders are drawn on top; among equal ones, what comes later
// in the hierarchy. A canvas within another is drawn in hierarchy order too, unless it
// overrides that with a sorting order of its own.
class Canvas final : public Component {
public:
	enum class Space {
		Screen,
		World // in the scene, at its object's position and scale, and drawn by every camera
	};

	int SortingOrder() const { return _sortingOrder; }
	void SetSortingOrder(int order) { _sortingOrder = order; }
	bool OverridesSorting() const { return _overrideSorting; }
	void SetOverrideSorting(bool overrides) { _overrideSorting = overrides; }

	bool IsOutermost() const;
	Canvas& Outermost();
	Space GetSpace() const { return _space; }
	void SetSpace(Space space) { _space = space; }

	Vector2 ReferenceSize() const { return _referenceSize; }
	void SetReferenceSize(Vector2 size);
	// Screen pixels per canvas unit.
	float ScaleFactor() const;

	RectTransform& Rectangle() const;

	// The part of the screen without notches and round corners, in pixels.
	static Rect SafeArea();
	static void SetSafeArea(Rect area); // an empty rectangle: the whole screen
	static Vector2 ScreenSize();

	void OnCreate() override;
	void OnEnable() override;
	void OnDisable() override;
	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	friend class CanvasSystem;
	friend class CanvasWalk;
	friend class ComponentType;

	Canvas();
	~Canvas() override;

	void FitToScreen();

	int _sortingOrder = 0;
	bool _overrideSorting = false;
	Space _space = Space::Screen;
	Vector2 _referenceSize{1920, 1080};
	std::unique_ptr<CanvasSheet> _sheet;
};

// Fades all objects below it together, and switches their touches off. Nested groups multiply their
// alphas, and one that isn't touchable is enough.
class CanvasGroup : public Component {
public:
	float Alpha() const { return _alpha; }
	void SetAlpha(float alpha) { _alpha = alpha; }
	bool IsTouchable() const { return _touchable; }
	void SetTouchable(bool touchable) { _touchable = touchable; }
	// Whether the groups above this one apply to it.
	bool IgnoresOuterGroups() const { return _ignoreOuterGroups; }
	void SetIgnoreOuterGroups(bool ignore) { _ignoreOuterGroups = ignore; }

	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

private:
	float _alpha = 1;
	bool _touchable = true;
	bool _ignoreOuterGroups = false;
};

// Clips the objects below it to its rectangle, whose corners may be round: for a scrolling list or a
// round map. Touches outside of it miss them.
class ClipArea : public Component {
public:
	float radius = 0; // corner radius; a large one makes a circle

	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);
};
