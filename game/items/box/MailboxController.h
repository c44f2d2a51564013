#pragma once

#include "game/masterdata/Id.h"
#include "game/ui/dialog/UIWindow.h"
#include "game/ui/list/ScrollButtonList.h"

class MeshTextEx;
class UIPortrait;
struct MAILBOXPARAM;

// A letter in the list. Its id is the letter's row.
class MailboxLetterItem : public UIButtonBase {
public:
	void Initialize(Id<MAILBOXPARAM> tableId);
	static void Publish(Publisher& row);

private:
	Ref<MeshTextEx> _title;
	Ref<UIPortrait> _senderIcon;
	Ref<SceneObject> _itemIcon; // shown if the letter has an item
};

// The sheet on which a letter is read.
class MailboxMailBody : public Component {
public:
	void OpenMail(const MAILBOXPARAM& letter, int32_t shopSaleIdx);
	void Close();
	static void Publish(Publisher& sheet);

private:
	Ref<MeshTextEx> _title;
	Ref<MeshTextEx> _body;
	Ref<MeshTextEx> _name;
};

// The letters in the mailbox. One that has been read hands over its goods and its request, and is gone. A script
// makes the screen from its template, calls Initialize and Open, and waits until it has destroyed itself.
class MailboxController : public Component, public IScrollButtonListListener<MailboxLetterItem> {
public:
	enum class State { Starting, MailList, ReadMail, ItemDialog, QuestDialog, Finishing, Finished };

	void Initialize();
	void Open(); // An empty mailbox only says that it is.

	// Which of its shop's two sales comes next; -1 for a letter from no shop.
	static int32_t GetShopSaleIdx(const MAILBOXPARAM& letter);

	void OnUpdate() override;
	void Decided(ScrollButtonList<MailboxLetterItem>& list) override;
	void Changed(ScrollButtonList<MailboxLetterItem>& list) override;
	static void Publish(Publisher& screen);

private:
	void AddButtonList();
	Task<> Appear();
	void ChangeState(State state);
	void ChangeDeviceUI();
	void UserInputs_MailList();
	void OnTouchBack();

	const MAILBOXPARAM& CurrentLetter() const;
	void EndReading();
	void GiveItems();
	void GiveQuest();
	void RemoveMail();

	Ref<BTweenGroup> _BTweenGroup;
	Ref<InputTouchTarget> _dragArea;
	Ref<ScrollBar> _scrollBar;
	Ref<RectTransform> _scrollButtonParent;
	Ref<SceneObject> _cursor;
	Ref<MailboxLetterItem> _scrollItem; // copied for each letter
	Ref<MeshTextEx> _mailNum;
	Ref<MailboxMailBody> _mailBody;
	Ref<InputTouchTarget> _mailBodyTouch;
	Ref<UIButtonBase> _doneButton; // the button on the letter
	Ref<UIButtonBase> _backButton;

	ScrollButtonList<MailboxLetterItem> _scrollButtonList;
	UIWindow<State, State::Starting, State::MailList, State::Finishing, State::Finished> _window;
	bool _isOnBack = false; // the gamepad's cursor is on the back button
};
