#pragma once

#include "game/barn/notes/AnimalNoteItem.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/ui/dialog/UIWindow.h"
#include "game/ui/list/ScrollButtonList.h"

#include <memory>

namespace chara {
class AnimalData;
}

namespace ui {

class AnimalNoteDetail;

// The notebook of the player's animals, where they are renamed and released. The contests use it to ask for an
// animal. A script opens it, and waits until it has destroyed itself.
class AnimalNoteManager : public SingletonBehaviour<AnimalNoteManager>,
						  IScrollButtonListListener<AnimalNoteItemHolder> {
public:
	enum class AnimalNoteType {
		Normal,
		AnimalHouse,
		MyHouse,
		HorseRiding, // From here on the player picks an animal.
		ComeHere,
		Evaluation_AnimalHouse,
		Evaluation_MyHouse
	};

	void Initialize(AnimalNoteType type);
	void Open();

	// The category is a row of AnimalCategory, and counts for the judging contest only.
	static bool IsAnimalExist(AnimalNoteType type, int32_t category);
	// Appends the ids of the animals that a theme of that type accepts, sick and pregnant ones too.
	static void GetEvaluationEnableAnimalList(AnimalNoteType type, int32_t category, std::vector<int32_t>& animals,
											  int32_t tournamentType);

	void OnUpdate() override;
	void SetUpdatePriority() override { InvalidAllUpdate(); }
	static void Publish(Publisher& window);

private:
	enum class State { Starting, Selecting, Dialog, Finishing, Finished };
	enum class GamepadState { List, NameChange, Release };
	using List = ScrollButtonList<AnimalNoteItemHolder>;

	bool IsPicker() const { return _type >= AnimalNoteType::HorseRiding; }
	std::shared_ptr<chara::AnimalData> Current() const; // none in an empty list

	Task<> Appear();
	void AddAnimalNoteButton();
	void MakeLook(int row);
	void ShowCurrent();
	void ChangeState(State state);
	void Ask(int32_t dialog, const std::string& name, Delegate<void()> onYes);

	void Changed(List&) override;
	void Decided(List&) override;
	void HandIn(int32_t animalID);
	void OnNameEdit();
	void OnNameTyped(const std::string& name);
	void OnRelease();
	void ReleaseCurrent();
	void OnBackButton();
	void Finish();
	void OnClosed();

	void UserInputs();
	void MoveFocus(GamepadState state);
	void ChangeGamepadState(GamepadState state);

	Ref<AnimalNoteItemHolder> _itemHolder;
	Ref<AnimalNoteItem> _itemTemplate;
	int _scrollAddNum = 1;
	Ref<Routine> _routine;
	Ref<BTweenGroup> _BTweenGroup;
	Ref<RectTransform> _scrollButtonParent;
	Ref<SceneObject> _cursorTransform;
	Ref<SceneObject> _scrollNoItemText;
	Ref<AnimalNoteDetail> _animalNoteDetail;
	Ref<InputTouchTarget> _dragArea;
	Ref<ScrollBar> _scrollbar;
	Ref<UIButtonBase> _backButton;

	List _scrollButtonList;
	UIWindow<State, State::Starting, State::Selecting, State::Finishing, State::Finished> _window;
	AnimalNoteType _type = AnimalNoteType::Normal;
	GamepadState _padState = GamepadState::List;
};

}
