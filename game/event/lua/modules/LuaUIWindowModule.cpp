/*
 * Lets event scripts open dialogs and windows, and ask afterwards how the player answered. Opening
 * a dialog clears _isClose and hands the UI a callback; the script asks IsClose() until that
 * callback has stored the button and raised the flag, then reads the button or the typed text.
 * These three values are shared by the dialogs, so one has to be closed before the next is opened.
 * Windows copied from templates are kept in _windows under the template's id, which is how later
 * queries find them. The remaining functions switch the HUD and whole groups of saved state.
 */
#include "game/event/lua/modules/LuaUIWindowModule.h"

#include "game/barn/AnimalHouseInfo.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/event/lua/LuaBinding.h"
#include "game/items/ItemInfo.h"
#include "game/items/quest/CommonQuestDialog.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/quest/QuestItemDialog.h"
#include "game/items/shop/ShopInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/message/MessageManager.h"
#include "game/services/message/MessageUtil.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/dialog/TipsInfo.h"
#include "game/ui/hud/UIChapterView.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/widget/InOutController.h"
#include "masterdata/ChapterDefine.h"
#include "masterdata/CommonDialogParamKeys.h"
#include "masterdata/CookingParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestType.h"
#include "masterdata/ShopParam.h"
#include "masterdata/ShopParamKeys.h"
#include "masterdata/TipsDialogParamKeys.h"
#include "masterdata/UIAssetPathKeys.h"

namespace Kestle::Lua {

namespace {

constexpr int32_t POPUP_ORDER = 100;

int32_t MessageOf(std::string_view label) { return Msg::MessageManager::Instance()->CastMsgId(label); }

void ShowChapterTitle(int32_t chapterNum) {
	// Zero or less names no chapter: such a number must not reach the table lookup, and the banner
	// stays as it is.
	if (chapterNum <= 0) return;
	UIChapterView& banner = UIIngame::Instance()->ChapterUI();
	banner.SetMessageId(chapterNum, TableAccessor::ChapterDefine()->Item(chapterNum).title);
	banner.Show();
}

void SetUIActive(bool flag) {
	// The return ends the function here, so that showing is not followed by the hiding below.
	if (flag) return UIIngame::Instance()->ShowFieldUI();
	UIIngame::Instance()->HideFieldUI(false, false, true, false, false);
}

// Sets the item records and the animals to one state together. Nothing remembers the earlier
// states, so closing after opening is not an undo: the animals all become Unacquired, also those
// that had been found before.
void SwitchEncyclopedia(bool open) {
	using State = farm::AnimalHouseInfo::NewState;
	GameInfo::Instance()->ItemInfo().ItemRecordAll(open);
	GameInfo::Instance()->AnimalHosueInfo().ChangeAllAnimalState(open ? State::New : State::Unacquired);
}

// A recipe that is bought counts as known once it is sold out.
void SwitchRecipes(bool known) {
	shop::ShopInfo& shops = GameInfo::Instance()->ShopInfo();
	for (const COOKINGPARAM& row : *TableAccessor::CookingParam()) {
		// A recipe may have a flag for being known, a stock entry for being bought, both or
		// neither. 0 stands for none, so each is tested by itself.
		if (row.recipi_have_flag != 0) GameInfo::Instance()->SetEventFlag(row.recipi_have_flag, known);
		if (row.recipi_buy_flag == 0) continue;
		// Taking exactly what is left empties the stock: with 3 left, 3 are taken. Taking a fixed
		// 1 would leave 2 on sale.
		if (known)
			shops.DecreaseStockData(row.recipi_buy_flag, shops.GetStockData(row.recipi_buy_flag));
		else
			shops.ResetStockData(row.recipi_buy_flag);
	}
}

} // namespace

LUA_MODULE(LuaUIWindowModule)

void LuaUIWindowModule::RegisterStaticAndType() {
	Binding window = RegisterType("UIWindow", this);
	RegisterDialogs(window);
	RegisterMenus(window);
	RegisterFarmMenus(window);
	RegisterRequestMenus(window);
	RegisterScreens(window);
	RegisterSwitches(window);
	// With these, scripts write names instead of numbers: for the button that
	// GetLastSelectDialogButton() returns, for the asset that CreateInOutController() takes, and
	// for the rows of the dialog, tips and shop tables.
	RegisterStatic<DialogButton>("DialogButton");
	RegisterStatic<InOutAssets>("InOutAssets");
	RegisterKeys<COMMONDIALOGPARAM>("CommonDialogId");
	RegisterKeys<TIPSDIALOGPARAM>("TipsDialogId");
	RegisterKeys<SHOPPARAM>("ShopId");
}

void LuaUIWindowModule::OnEndEvents() {
	// A request shown without a following OpenQuestRegister() leaves this set. If it lasted into
	// the next event, the first registration there would skip its dialog.
	_openCommonQuest = false;
	// Takes back what SetMark() has set. The callback from Await() doesn't do so, which is why it
	// happens here.
	InputSystemManager::Instance()->ChangeDisconnectShowFlag(false, UIUtil::EventWindow);
}

// While a window waits for the player, a lost gamepad may be asked for.
void LuaUIWindowModule::SetMark() {
	InputSystemManager::Instance()->ChangeDisconnectShowFlag(true, UIUtil::EventWindow);
}

// Without a template the result is null, and the null is stored too, so Window() then finds
// nothing. A second copy of the same template takes over the entry; Window() and Release() know
// only the latest.
Ref<SceneObject> LuaUIWindowModule::MakeObject(Id<UIASSETPATH> path, Ref<SceneObject> parent) {
	const Ref<SceneObject> original = UIManager::Instance()->GetTemplate(path);
	const Ref<SceneObject> copy = original ? original->Copy(parent) : nullptr;
	_windows[path] = copy;
	return copy;
}

void LuaUIWindowModule::Release(Id<UIASSETPATH> path) {
	// The entry is emptied before the object is destroyed, so that Window() can't hand it out any
	// more. For a path that was never opened, the brackets add a null entry, which Window() treats
	// like a missing one.
	if (const auto made = std::exchange(_windows[path], nullptr)) made->Destroy();
	UIManager::Instance()->ReleaseTemplate(path);
}

// Dialogs.

void LuaUIWindowModule::RegisterDialogs(Binding& window) {
	using Self = LuaUIWindowModule;
	// The three results can be read in two ways, as functions such as IsClose() and as properties
	// such as _isClose. Both read the same members, so they can't disagree.
	window.Function("OpenPopup", &Self::OpenPopup)
		.Function("OpenDialog", &Self::OpenDialog)
		.Function("OpenOK", &Self::OpenOK)
		.Function("OpenYesNo", &Self::OpenYesNo)
		.Function("OpenCommonDialog", &Self::OpenCommonDialog)
		.Function("OpenTipsWindow", &Self::OpenTipsWindow)
		.Function("OpenItemGet", &Self::OpenItemGet)
		.Static("OpenInputField",
				[this](bool enableCancel, bool enableFade) {
					// One private function serves all three variants. This one starts with an
					// empty field and the usual title.
					OpenInputField({}, MsgId::UI_INPUT_NAME, enableCancel, enableFade);
				})
		.Static("OpenInputFieldDefault",
				[this](std::string_view msgId, bool enableCancel, bool enableFade) {
					OpenInputField(Msg::MessageManager::Instance()->GetMessage(msgId), MsgId::UI_INPUT_NAME,
								   enableCancel, enableFade);
				})
		.Static("OpenInputFieldDefaultWithTitle",
				[this](std::string_view msgId, std::string_view title, bool enableCancel, bool enableFade) {
					// The two labels are resolved differently: the first becomes the finished text
					// that the field starts with, the second only an id for the title.
					OpenInputField(Msg::MessageManager::Instance()->GetMessage(msgId), MessageOf(title), enableCancel,
								   enableFade);
				})
		.Function("IsClose", &Self::IsClose)
		.Function("GetLastSelectDialogButton", &Self::GetLastSelectDialogButton)
		.Static("GetInputString", [this] { return _inputString; })
		.Property("_isClose", &Self::IsClose)
		.Property("_dialogButton", &Self::GetLastSelectDialogButton)
		.Property("_inputString", [](Self& self) { return self._inputString; })
		.Function("OpenCommonQuestDialog", &Self::OpenCommonQuestDialog)
		.Static("GetCommonQuestDialogResult",
				[this] {
					// A dialog that was never opened or is already released counts as not
					// accepted, so the script has to ask before it calls ReleaseCommonQuestDialog.
					const auto dialog = Window<ui::CommonQuestDialog>(UIASSETPATH::CommonQuestDialog);
					return dialog && dialog->SelectedButton() == DialogButton::Yes;
				})
		.Static("ReleaseCommonQuestDialog", [this] { Release(UIASSETPATH::CommonQuestDialog); })
		.Function("OpenQuestRegister", &Self::OpenQuestRegister)
		.Static("ReleaseQuestItemDialog", [this] { Release(UIASSETPATH::QuestItemDialog); });
}

// The script waits from now on, until the result is called.
DialogClosed LuaUIWindowModule::Await() {
	// Cleared before the dialog opens; otherwise a script that asks at once would still see the
	// previous dialog as closed. The callback stores the button first and raises the flag last, so
	// a closed dialog has its own answer in place. It holds a plain pointer to this module, which
	// must outlive the dialog.
	_isClose = false;
	return [this](DialogButton button) {
		_dialogButton = button;
		_isClose = true;
	};
}

void LuaUIWindowModule::OpenPopup(std::string_view contentLabel, float time) {
	// The popup's callback brings no button, so Await() doesn't fit. GetLastSelectDialogButton()
	// keeps the answer of the dialog before.
	_isClose = false;
	UIManager::Instance()->OpenPopUpWindow(MessageOf(contentLabel), time, POPUP_ORDER, [this] { _isClose = true; });
}

void LuaUIWindowModule::OpenDialog(COMMONDIALOGPARAM::Defs tableId) {
	SetMark();
	UIManager::Instance()->OpenCommonDialog(tableId, Await());
}

void LuaUIWindowModule::OpenOK(std::string_view contentLabel) {
	OpenCommonDialog(contentLabel, DialogType::OK, DialogButton::OK, false, true, {}, 0);
}

void LuaUIWindowModule::OpenYesNo(std::string_view contentLabel, bool defaultNo) {
	// defaultNo changes only the default button; both answers stay on offer.
	OpenCommonDialog(contentLabel, DialogType::YesNo, defaultNo ? DialogButton::No : DialogButton::Yes, true, true, {},
					 0);
}

void LuaUIWindowModule::OpenCommonDialog(std::string_view contentLabel, DialogType dialogType,
										 DialogButton defaultButton, bool enableCancel, bool enableFade,
										 std::string_view titleLabel, int32_t imagePath) {
	SetMark();
	// Await() runs while the argument is built, so the flag is down before the dialog exists, even
	// if it should answer at once. An empty title label becomes 0 and is not looked up.
	UIManager::Instance()->OpenCommonDialog({.text = UIUtil::Message(MessageOf(contentLabel)),
											 .type = dialogType,
											 .defaultButton = defaultButton,
											 .closed = Await(),
											 .enableCancel = enableCancel,
											 .enableFade = enableFade,
											 .title = titleLabel.empty() ? 0 : MessageOf(titleLabel),
											 .picture = imagePath});
}

void LuaUIWindowModule::OpenTipsWindow(TIPSDIALOGPARAM::Defs tipsParam) {
	SetMark();
	UIManager::Instance()->OpenTipsDialog(tipsParam, Await());
}

void LuaUIWindowModule::OpenInputField(const std::string& text, int32_t title, bool enableCancel, bool enableFade) {
	SetMark();
	// The capture calls Await() now, not when the dialog closes. The text is stored before
	// closed() raises the flag, so a script that sees the dialog closed reads this text and not
	// the last one. It is stored whichever button comes back.
	const auto onClosed = [this, closed = Await()](DialogButton button, const std::string& typed) {
		_inputString = typed;
		closed(button);
	};
	UIManager::Instance()->OpenInputFieldDialog(text, onClosed, enableCancel, enableFade, title);
}

// Requests.

void LuaUIWindowModule::OpenCommonQuestDialog(Id<QUESTPARAM> questId) {
	const auto dialog = Make<ui::CommonQuestDialog>(UIASSETPATH::CommonQuestDialog);
	// Leaving before Await() keeps the flag as it was, so the script doesn't wait for a window
	// that isn't there.
	if (!dialog) return;
	_openCommonQuest = true;
	dialog->Initialize(Await());
	dialog->Open(questId);
	SetMark();
}

// With another request followed already the player is asked; otherwise only told.
void LuaUIWindowModule::OpenQuestRegister(Id<QUESTPARAM> questId) {
	const QUESTPARAM& row = TableAccessor::QuestParam()->Item(questId);
	// The followed request is kept for each quest type, so one of another type doesn't count. 0
	// means that none is followed.
	const bool followsAnother = GameInfo::Instance()->QuestInfo().GetTodoQuestId(row.quest_type) != 0;
	// The request's own dialog has been shown, so no second one opens. The exchange uses the mark
	// up, and the flag is raised because no callback will do it.
	if (std::exchange(_openCommonQuest, false)) {
		_isClose = true;
		if (followsAnother) GameInfo::Instance()->QuestInfo().SetTodoQuestId(questId);
		return;
	}

	const auto tableId = followsAnother ? COMMONDIALOGPARAM::Quest_Register : COMMONDIALOGPARAM::Quest_AutoRegister;
	// Copies its values, since it runs after this function has ended. If no other request is
	// followed, the quest is set whichever button comes back, even Cancel; otherwise the answer is
	// only stored, for the script to act on.
	const DialogClosed closed = [=, done = Await()](DialogButton button) {
		done(button);
		if (!followsAnother) GameInfo::Instance()->QuestInfo().SetTodoQuestId(questId);
	};
	// Common requests, and those whose first entry asks for an item, get the window made for quest
	// items.
	if (row.quest_type == QUESTTYPE::Common || row.Request[0].item != 0)
		return OpenQuestItemDialog(questId, tableId, closed);
	UIManager::Instance()->OpenCommonDialog(tableId, closed, followsAnother ? int32_t(questId) : 0);
}

void LuaUIWindowModule::OpenQuestItemDialog(Id<QUESTPARAM> questId, COMMONDIALOGPARAM::Defs tableId,
											DialogClosed closed) {
	const auto dialog = Make<ui::QuestItemDialog>(UIASSETPATH::QuestItemDialog);
	// Await() has already lowered the flag, so a missing window has to be answered here, or the
	// script would wait for ever.
	if (!dialog) return closed(DialogButton::Cancel);
	const auto messages = Msg::MessageManager::Instance();
	// The arguments go in before GetMessage() below, which puts them into the text.
	Msg::MessageUtil::SetQuestTitleArg(questId);
	messages->SetArgMessage(TableAccessor::QuestParam()->Item(questId).title, 0);
	const COMMONDIALOGPARAM& row = TableAccessor::CommonDialogParam()->Item(tableId);
	SetMark();
	dialog->Open(messages->GetMessage(row.mes_id), closed, row.enable_fade, questId);
}

// The HUD, and what the story lays over it.

void LuaUIWindowModule::RegisterScreens(Binding& window) {
	window.Static("SetUIActive", &SetUIActive)
		.Static("SetActiveFieldUIBtns",
				[](bool active) { UIIngame::Instance()->SetActiveFieldUIBtns(active, UIUtil::General); })
		.Static("ShowChapterTitle", &ShowChapterTitle)
		.Static("IsHideChapter", [] { return UIIngame::Instance()->ChapterUI().IsHide(); })
		.Static("IsGamepadInUse", [] { return UIUtil::IsOnGamepad(); })
		.Function("CreateInOutController", &LuaUIWindowModule::CreateInOutController)
		.Static("DestroyInOutController",
				[this] {
					// Scripts may call this without a controller, and then nothing happens.
					// Showing and hiding have the same guard.
					if (_inOutController) _inOutController->Host().Destroy();
				})
		.Static("ShowInOutController",
				[this] {
					if (_inOutController) _inOutController->In();
				})
		.Static("HideInOutController", [this] {
			if (_inOutController) _inOutController->Out();
		});
}

void LuaUIWindowModule::CreateInOutController(InOutAssets type) {
	const bool isTitle = type == InOutAssets::PrologueTitle;
	// Any type but PrologueTitle gets the letter paper. Only the latest controller is held, so one
	// is to be destroyed before the next is made.
	_inOutController = Make<InOutController>(isTitle ? UIASSETPATH::PrologueTitle : UIASSETPATH::PrologueLetterPaper);
}

// What opens or closes a whole part of the saved game.
void LuaUIWindowModule::RegisterSwitches(Binding& window) {
	using Tip = TIPSDIALOGPARAM::Defs;
	using TipState = TipsInfo::TipsNewState;
	using NoteState = npc::NpcInfo::NpcNoteNewState;
	// Nothing here uses the module itself, so the function can be static. GameInfo is asked when
	// the script calls, not at registration. The calls for all tips or notes set one state for the
	// whole group, without regard to what each had before.
	window
		.Static("SetTipsOpenState",
				[](Tip tipsParam, TipState state) { GameInfo::Instance()->TipsInfo().SetNewState(tipsParam, state); })
		.Static("GetTipsShowFlag",
				[](Tip tipsParam) { return int32_t(TableAccessor::TipsDialogParam()->Item(tipsParam).showFlag); })
		.Static("OpenAllTips", [] { GameInfo::Instance()->TipsInfo().ChangeAllTipsState(TipState::New); })
		.Static("CloseAllTips", [] { GameInfo::Instance()->TipsInfo().ChangeAllTipsState(TipState::NotFound); })
		.Static("OpenAllNpcNote", [] { GameInfo::Instance()->NpcInfo().ChangeAllNpcState(NoteState::New); })
		.Static("CloseAllNpcNote", [] { GameInfo::Instance()->NpcInfo().ChangeAllNpcState(NoteState::NotFound); })
		.Static("OpenAllItemEncyclopedia", [] { SwitchEncyclopedia(true); })
		.Static("CloseAllItemEncyclopedia", [] { SwitchEncyclopedia(false); })
		.Static("ReceiveAllQuest", [] { GameInfo::Instance()->QuestInfo().ChangeAllQuestOrder(true); })
		.Static("RejectAllQuest", [] { GameInfo::Instance()->QuestInfo().ChangeAllQuestOrder(false); })
		.Static("OpenAllCooking", [] { SwitchRecipes(true); })
		.Static("CloseAllCooking", [] { SwitchRecipes(false); });
}

} // namespace Kestle::Lua
