#pragma once

#include "game/ui/list/CategoryButtonList.h"
#include "game/ui/title/SystemDataVersionCompare.h"

#include <array>

class CommonUIButton;
class MeshTextEx;
class SaveSlotButton;
class TitleCreditView;

// All games of one side, the device or the cloud, as one button.
class SystemDataInfoUI : public UIButtonBase {
public:
	void ReadSystemInfo(); // reads the present system data
	void SetNew(bool isNew);

	static void Publish(Publisher& panel);

private:
	std::vector<Ref<SaveSlotButton>> _categoryButton;
	Ref<SceneObject> _newIcon;
	Ref<MeshTextEx> _lastSaveDate;
};

// Points from the games that are kept to those that they replace.
struct ArrowUI {
	void Hide();
	void PlayRight(); // animation for the choice of the device's games
	void PlayLeft();

	static void Publish(Publisher& arrow);

	Ref<BTweenGroup> _arrow;
	Ref<SceneObject> _arrowR;
	Ref<SceneObject> _arrowL;
};

// Asks the player which saved games to keep, when those in the cloud and those on this device differ, and
// has them copied over the others. It takes touches only.
class SaveDataCompare : public Component, public ICategoryButtonListListener {
public:
	enum class State { Opening, Select, YesNo, Saving, Complete, Closing, Finished, InfoDialog };
	enum class Idx { Local, Cloud };

	void Initialize(); // call it once

	// What has just been read of each side.
	void SetCloudVersion(int version, const DateTime& timestamp, bool sawCompareUi);
	void SetLocalVersion(int version, const DateTime& timestamp, bool sawCompareUi);
	void SetCloudInfo() { Panel(Idx::Cloud).ReadSystemInfo(); }
	void SetLocalInfo() { Panel(Idx::Local).ReadSystemInfo(); }
	bool IsSameData() const { return _compare.IsSameData(); }

	// Calls back when the player has closed it.
	void Open(Delegate<void()> callback);
	void Close();
	State GetState() const { return _state; }

	void Decided(CategoryButtonList& list) override;
	void Changed(CategoryButtonList& list) override;

	void OnUpdate() override;
	void OnDestroy() override;
	static void Publish(Publisher& screen);

private:
	enum Button { YES, NO, OK };

	SystemDataInfoUI& Panel(Idx side) const { return *_infoUi.at(std::size_t(side)); }
	void SetGuide(std::string_view label);
	void SetGuide(int msgId);
	void SetNote(bool isShown);
	void ShowAnswers(bool isShown);
	void SetActiveTouchSlot(bool active);
	void SetActiveTouchInfo(bool active);
	void GoToSelect();

	void OpenInfoDialog(int idx);
	void Yes(int idx);
	void No(int idx);
	void Ok(int idx);
	void Complete();

	Ref<MeshTextEx> _guide;
	Ref<SceneObject> _noteText;
	Ref<SceneObject> _asterisk;
	Ref<BTweenGroup> _bTween;
	ArrowUI _arrow;
	std::vector<Ref<SystemDataInfoUI>> _infoUi; // indexed by Idx
	CategoryButtonList _infoUiList;
	std::array<Ref<CommonUIButton>, 3> _buttons;
	Ref<UIButtonBase> _infoButton;
	Ref<TitleCreditView> _infoView; // explains the choice
	State _state = State::Finished;
	SystemDataVersionCompare _compare;
	Delegate<void()> _callback;
	Idx _selectedIdx = Idx::Local;
	bool _sawCompareUiLocal = false; // the explanation has been shown
};
