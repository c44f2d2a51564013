#pragma once

#include "game/production/ui/MachineWindow.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/picker/NumSelectUI.h"
#include "game/ui/widget/UIButtonBase.h"

class CommonUIButton;

namespace feeding {

// One side of the move, the bag or the machine: how much feed it holds, and how much it could.
class FeedingMachineEntrustItem : public UIButtonBase {
public:
	void SetUp(int32_t held, int32_t capacity, bool isSource);
	static void Publish(Publisher& side);

private:
	Ref<Image> _icon;
	Ref<MeshTextEx> _name;
	Ref<MeshTextEx> _num;
	Ref<SceneObject> _sourceFrame;
};

// Moves feed between the bag and the machine's store. The pad goes down through the modes, one after the other.
class FeedingMachineEntrust : public production::MachineWindow, public INumSelectListener {
public:
	enum class Type { Bag, Feeder }; // where the feed comes from

	void Initialize() override;
	void OnNumChanged(int num) override;
	int GetMaxNum() override;
	static void Publish(Publisher& window);

private:
	enum class Mode { Back, SelectType, SelectNum, Submit };

	void Fill() override;
	void UserInputs() override;
	void ShowCursors() override;
	void SetActiveTouch(bool active) override;
	void ChangeType(Type type);
	void UpdateView();
	void OnClickSubmit();
	void OnAnswered(DialogButton button);
	void MoveFeed(int32_t num) const;

	std::vector<Ref<FeedingMachineEntrustItem>> _entrustItem; // by Type
	Ref<SceneObject> _arrowL;
	Ref<SceneObject> _arrowR;
	Ref<BTweenGroup> _arrowTween;
	Ref<NumSelectUI> _numSelectUI;
	Ref<CommonUIButton> _submitButton;
	Type _type = Type::Bag;
	Mode _mode = Mode::SelectType;
};

}
