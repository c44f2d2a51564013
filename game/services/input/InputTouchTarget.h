#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Math.h"
#include "engine/world/Component.h"

#include <string>

class Graphic;
class InputTouch;

// An element of the canvas that takes touches: its own graphic is the area. Touches tell it whether it
// is the front-most element under the finger; it acts only then, unless it ignores the order.
//
// Its owner sets the callbacks, or a class of its own overrides the notifications.
class InputTouchTarget : public Component {
public:
	using Callback = Delegate<void(InputTouch&, InputTouchTarget&)>;
	Callback OnPressCallback;
	Callback OnDragCallback;
	Callback OnReleaseCallback;              // a tap
	Callback OnExitCallback;                 // the touch slid away; a last drag notice follows
	Delegate<void(Vector2)> OnFlickCallback; // in each frame of a flick
	Delegate<void(float)> OnWheelCallback;   // notches that the mouse wheel has turned over it; up is positive
	// Adds a listener to a callback that is set already: both are called, the earlier one first.
	template <class... Args>
	static void Join(Delegate<void(Args...)>& callback, std::type_identity_t<Delegate<void(Args...)>> another) {
		if (callback) {
			callback = [first = callback, second = std::move(another)](Args... args) {
				first(args...);
				second(args...);
			};
		} else {
			callback = std::move(another);
		}
	}

	virtual void OnPress(InputTouch& touch, bool isMostFrontLayer);
	virtual void OnDrag(InputTouch& touch, bool isMostFrontLayer);
	virtual void OnRelease(InputTouch& touch, bool isMostFrontLayer);
	virtual void OnExit(InputTouch& touch, bool isMostFrontLayer);
	virtual void OnFlick(Vector2 flickVector, bool isMostFrontLayer);

	// For its owner: set it up, tell it its place in a list, take it in and out of touch handling.
	virtual void Init() {}
	virtual void SetInputIndex(int index) { _inputIndex = index; }
	int InputIndex() const { return _inputIndex; }
	virtual void SetActiveTouch(bool active);

	bool IsIgnoreLayerOrder() const { return _ignoreLayerOrder; }
	void SetIgnoreLayerOrder(bool isIgnore) { _ignoreLayerOrder = isIgnore; }
	bool IsMostFrontLayer() const { return _isMostFrontLayer; } // as of the latest callback

	Ref<Graphic> TouchTarget();
	// Its name and those of up to six objects above it.
	std::string Debug_ObjectPath() const;

	static void Publish(Publisher& target);

protected:
	// Stores whether it is the front-most element, and returns whether it should act.
	bool Accept(bool isMostFrontLayer);

private:
	Ref<Graphic> _hitArea;
	bool _ignoreLayerOrder = false;
	int _inputIndex = 0;
	bool _isMostFrontLayer = false;
};

// Reports one flick a touch at most, as its first frame. A press that another element covers uses it up.
class InputOnceFlickTarget : public InputTouchTarget {
public:
	void OnPress(InputTouch& touch, bool isMostFrontLayer) override;
	void OnRelease(InputTouch& touch, bool isMostFrontLayer) override;
	void OnExit(InputTouch& touch, bool isMostFrontLayer) override;
	void OnFlick(Vector2 flickVector, bool isMostFrontLayer) override;

private:
	bool _flicked = false;
};
