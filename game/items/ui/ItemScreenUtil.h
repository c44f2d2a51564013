#pragma once

#include "engine/base/Task.h"
#include "game/items/ItemIds.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/UIUtil.h"

#include <span>
#include <string>

class GameHold;
class Image;
class Label;
class SceneObject;
class UIButtonBase;
namespace keys::OperateGuideButtonParam {
enum Defs : int32_t;
}
namespace keys::OperateGuideGroup {
enum Defs : int32_t;
}

// Small things that all screens of goods share.
namespace item {

class ItemInfo;
ItemInfo& Items();                   // those of the running game
bool IsAskedFor(Id<ITEMPARAM> item); // by a request that the player has taken

// Texts in the player's language.
std::string Message(Id<MsgId> message); // empty for none
std::string NameOf(Id<ITEMPARAM> item); // empty for none
std::string DescriptionOf(Id<ITEMPARAM> item);
std::string MoneyText(int32_t money);                   // 1,234
std::string MoneyWithUnit(int32_t money);               // 1,234 G
std::string FractionText(int32_t held, int32_t needed); // 3/5, and 99+ beyond a stack

// Each of these skips a part that the template has left out.
void SetText(Ref<Label> label, std::string_view text);
void ShowIcon(Ref<Image> image, Id<ITEMPARAM> item); // hides it for none
void ShowQuestPin(Ref<Image> image, Id<ITEMPARAM> item);
void Show(Ref<SceneObject> object, bool isShown);
void Show(std::span<const Ref<SceneObject>> objects, bool isShown);
void SetEnabled(UIButtonBase& button, bool isEnabled);
// A button under the pad's cursor, or not.
void PointAt(UIButtonBase& button, bool isPointedAt);
void PointAtWithPad(GameHold& hold, Ref<UIButtonBase> button); // the window's only button
// Beside a button, the button of the pad that presses it.
void ShowPadButton(UIButtonBase& button, keys::OperateGuideButtonParam::Defs padButton);

void ShowPrompts(GameHold& hold, keys::OperateGuideGroup::Defs group); // until the hold ends
void HideFieldUI(GameHold& hold);
// Pauses the game behind a blurred picture, and takes input, clock and the field's displays.
void TakeField(GameHold& hold, UIPauseUtil::PauseType type);
Task<> WaitForBackdrop(); // ends when the blurred backdrop is shown

}
