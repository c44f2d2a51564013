#pragma once

#include "engine/world/Component.h"
#include "game/core/util/ValueAnimation.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/dialog/UIWindow.h"

#include <array>

class CommonUIButton;
class Image;
class MeshTextEx;
class UIButtonBase;
struct CropFieldInfo;
namespace keys::CompostParam {
enum Defs : int32_t;
}

namespace farm {

// The panel of the compost menu on which the player chooses one of the three composts for a field, and confirms it.
class CompostSelectController : public Component {
public:
	static constexpr int COMPOST_SIZE = 3;
	static constexpr float MOVE_TIME = 0.3f; // seconds in which the cursor slides to a slot

	Delegate<void(keys::CompostParam::Defs)> OnExecute;

	void Open(const CropFieldInfo& field);
	bool Close(); // false while it slides in or out
	bool IsClosed() const { return _window.IsClosed(); }
	// Handles the gamepad. True when it has used this frame's input.
	bool UserInput();

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& fields);

private:
	enum class State { In, Wait, Out, Finish };
	struct CompostItem {
		Ref<UIButtonBase> button;
		Ref<Image> icon;
		Ref<MeshTextEx> count;
		Ref<SceneObject> disabled;
		bool isHeld = false;

		void Show(keys::CompostParam::Defs compost, bool isOfUse);
		static void Publish(Publisher& fields);
	};

	bool TakesInput() const { return _window.IsOpen() && !_disableInput; }
	void OnSelectItem(int idx);
	void Choose(int idx, bool isImmediately);
	void Decided(int);
	void OnCloseDialog(DialogButton button);

	std::array<CompostItem, COMPOST_SIZE> _items;
	Ref<SceneObject> _cursor;
	Ref<MeshTextEx> _caption;
	Ref<CommonUIButton> _decideButton;
	Ref<BTweenGroup> _btween;

	UIWindow<State> _window;
	util::anim::QVValueAnimVector2 _animCursor;
	keys::CompostParam::Defs _atWork{};          // the compost that is in the field
	keys::CompostParam::Defs _selectedCompost{}; // the player's choice; none: there is no compost to spread
	bool _disableInput = false;
};

} // namespace farm
