/*
 * Gives the item screens short calls for texts, widgets and the hold on the game. Texts with
 * numbers are made in two steps, first the arguments in the shared message manager and then the
 * message, so nothing else may set arguments in between. What ShowPrompts and HideFieldUI change
 * is undone by actions that they leave with the GameHold, so a screen needs no closing code for
 * it.
 */
#include "game/items/ui/ItemScreenUtil.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/items/ItemInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MessageManager.h"
#include "game/services/message/MessageUtil.h"
#include "game/ui/GameHold.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/widget/OperateGuideIcon.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/QuestType.h"

namespace item {

namespace {

Msg::MessageManager& Messages() { return *Msg::MessageManager::Instance(); }

}

ItemInfo& Items() { return GameInfo::Instance()->ItemInfo(); }

bool IsAskedFor(Id<ITEMPARAM> item) {
	// The query wants a place for the type, though only its answer matters here.
	quest::QuestType type;
	return GameInfo::Instance()->QuestInfo().IsQuestRequestItem(item, type);
}

std::string Message(Id<MsgId> message) { return message ? UIUtil::Message(message) : std::string(); }
std::string NameOf(Id<ITEMPARAM> item) { return Message(TableAccessor::ItemParam()->name(item)); }

std::string DescriptionOf(Id<ITEMPARAM> item) {
	// The arguments must be in place before the message is read, because it is put together at
	// that moment.
	Msg::MessageUtil::SetItemDetailArg(item);
	return Message(TableAccessor::ItemParam()->detail(item));
}

std::string MoneyText(int32_t money) {
	Messages().SetArgMoney(money, 0);
	return Messages().GetArgMoney(0);
}

std::string MoneyWithUnit(int32_t money) {
	Messages().SetArgMoney(money, 0);
	return Message(MsgId::UI_MONEY);
}

std::string FractionText(int32_t held, int32_t needed) {
	// Slot 0 takes the number held and slot 1 the number needed, so 3 and 5 give 3/5. Each gets
	// the same upper limit for display.
	for (const int slot : {0, 1}) {
		Messages().SetArgNum(slot == 0 ? held : needed, slot);
		Messages().SetArgNumMax(ItemInfo::ITEM_HAVE_MAX_NUM, slot);
	}
	std::string text = Message(MsgId::UI_FRACTION);
	// The limits would otherwise stay in the shared manager and cut numbers in later messages. The
	// text has been made by now, so it keeps them.
	for (const int slot : {0, 1}) Messages().ResetArgNumMax(slot);
	return text;
}

void SetText(Ref<Label> label, std::string_view text) {
	if (label) label->SetText(text);
}

void ShowIcon(Ref<Image> image, Id<ITEMPARAM> item) {
	if (!image) return;
	image->SetSprite(UIManager::Instance()->GetSprite(TableAccessor::ItemParam()->iconpath(item)));
	image->SetEnabled(item != NO_ITEM);
}

void ShowQuestPin(Ref<Image> image, Id<ITEMPARAM> item) {
	if (!image) return;
	quest::QuestType type;
	// Without an item the quests aren't asked. The type is read below only after a positive
	// answer.
	const bool isQuestItem = item != NO_ITEM && GameInfo::Instance()->QuestInfo().IsQuestRequestItem(item, type);
	image->Host().SetActive(isQuestItem);
	if (isQuestItem)
		image->SetSprite(UIManager::Instance()->GetSprite(TableAccessor::QuestType()->pin_icon_path(type)));
}

void Show(Ref<SceneObject> object, bool isShown) {
	if (object) object->SetActive(isShown);
}

void Show(std::span<const Ref<SceneObject>> objects, bool isShown) {
	for (const Ref<SceneObject>& object : objects) object->SetActive(isShown);
}

void SetEnabled(UIButtonBase& button, bool isEnabled) {
	if (isEnabled)
		button.Enable();
	else
		button.Disable();
}
void PointAt(UIButtonBase& button, bool isPointedAt) {
	if (isPointedAt)
		button.SelectSetCursor();
	else
		button.Unselect();
}

void PointAtWithPad(GameHold& hold, Ref<UIButtonBase> button) {
	// The callback covers later changes of device, and the direct call the device in use now.
	hold.FollowDevice([button](auto, auto) { PointAt(*button, UIUtil::IsOnGamepad()); });
	PointAt(*button, UIUtil::IsOnGamepad());
}

void ShowPadButton(UIButtonBase& button, OPERATEGUIDEBUTTONPARAM::Defs padButton) {
	button.GuideIcon()->Initialize(padButton, InputSystemManager::GamepadType::None);
	button.GuideIcon()->SetActive(UIUtil::IsOnGamepad());
}

void ShowPrompts(GameHold& hold, OPERATEGUIDEGROUP::Defs group) {
	const auto menu = MainMenuManager::Instance();
	if (!menu) return;
	// The closing action is left only once per hold; further calls just change the group. It tests
	// the menu again because that may be gone when the hold ends.
	if (!hold.Holds(GameHold::Prompts)) {
		hold.Take(GameHold::Prompts, [menu] {
			if (menu) menu->CloseOperateGuide();
		});
	}
	menu->ChangeOperateGuide(group, OperateGuideUI::BaseType::Normal, OperateGuideUI::CanvasOverride::OtherMenu);
}

void HideFieldUI(GameHold& hold) {
	const auto hud = UIIngame::Instance();
	// When the display is already hidden nothing is taken, so the end of this hold won't show what
	// something else has hidden.
	if (!hud || hud->IsHide()) return;
	hold.Take(GameHold::Other, [hud] {
		if (hud && GameInfo::Instance()) hud->ShowFieldUI(); // the managers are missing when the game quits
	});
	hud->HideFieldUI();
}

void TakeField(GameHold& hold, UIPauseUtil::PauseType type) {
	hold.Pause(type, true, true);
	hold.TakeInput();
	hold.StopClock(TimeLockId::UI);
	HideFieldUI(hold);
}

Task<> WaitForBackdrop() {
	const auto pause = UIManager::Instance()->UIPauseUtil();
	// A pause that isn't invoking ends the wait, so the first test comes a frame later, when one
	// requested just now has had time to begin.
	co_await NextFrame();
	// The wait also ends if there is no pause at all, so the caller isn't held up for a picture
	// that won't come.
	co_await Until([pause] { return !pause || pause->FadeImageShowed() || !pause->IsInvoking(); });
}

}
