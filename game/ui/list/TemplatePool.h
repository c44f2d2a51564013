#pragma once

#include "engine/world/Component.h"
#include "engine/world/SceneObject.h"
#include "game/services/input/InputTouchTarget.h"

#include <vector>

// An object of a pool, which is active while it is in use.
class TemplatePoolItemBase : public Component {
public:
	virtual bool IsActive() const { return _isActive; }
	virtual void SetActive(bool active) {
		Host().SetActive(active);
		_isActive = active;
	}
	// Clears its content before the next use.
	virtual void ResetImpl() {}

private:
	bool _isActive = false;
};

// The same for an object that takes touches.
class TouchTemplatePoolItemBase : public InputTouchTarget {
public:
	virtual bool IsActive() const { return _isActive; }
	virtual void SetActive(bool active) {
		Host().SetActive(active);
		SetActiveTouch(active);
		_isActive = active;
	}

private:
	bool _isActive = false;
};

// A pool of copies of one template. They are made on demand, reused when they are free, and
// destroyed with their parent.
template <class T>
class TemplatePoolBase {
public:
	// Hides the template, which is in the scene only to be copied.
	TemplatePoolBase(Ref<T> itemTemplate, Ref<SceneObject> parent) : _template(itemTemplate), _itemsParent(parent) {
		_template->Host().SetActive(false);
	}
	virtual ~TemplatePoolBase() = default;

	virtual Ref<T> GetItem() {
		for (const Ref<T>& item : _instancedItemList) {
			if (item->IsActive()) continue;
			item->SetActive(true);
			return item;
		}
		return CreateNewItem();
	}

	// Returns all objects to the pool.
	virtual void ResetInUse() {
		for (const Ref<T>& item : _instancedItemList) {
			item->ResetImpl();
			item->SetActive(false);
		}
	}

protected:
	virtual Ref<T> CreateNewItem() {
		Ref<T> item = _template->Host().Copy(_itemsParent)->template Get<T>();
		_instancedItemList.push_back(item);
		item->SetActive(true);
		return item;
	}

	Ref<T> _template;
	Ref<SceneObject> _itemsParent;
	std::vector<Ref<T>> _instancedItemList; // in the order of their creation
};
