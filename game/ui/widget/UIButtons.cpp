/*
 * Builds the kinds of button that dialogs, conversations, menus and lists need on top of
 * UIButtonBase. The overrides of Init, Enable, Disable, Select and Unselect call the base method
 * first and then change what is seen: colours, objects or an animation. Publish does the same with
 * the fields. A single reference published as optional may stay empty and is checked before use,
 * whereas the two pictures of the image toggle are required.
 */
#include "game/ui/widget/UIButtons.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIColorUtil.h"
#include "game/ui/UIExtensions.h"
#include "game/ui/tween/BTweenGroup.h"

using Msg::MessageManager;

namespace {

// Takes optional references as they are, so callers needn't check; an empty one is skipped.
void SetActive(const Ref<SceneObject>& object, bool active) {
	if (object) object->SetActive(active);
}

}

COMPONENT(CommonUIButton)
void CommonUIButton::Publish(Publisher& button) {
	UIButtonBase::Publish(button);
	button.Optional("text", &CommonUIButton::_text);
	button.Optional("disableImages", &CommonUIButton::_disableImage);
	button.Optional("buttonType", &CommonUIButton::ButtonType);
}

// Stores the colours that Tint starts from. Call it while the button has its normal colours, since
// whatever is set at this moment becomes the default.
void CommonUIButton::Init() {
	UIButtonBase::Init();
	if (_text) _defaultTextColor = _text->GetColor();
	// Emptied first so that a second Init doesn't append: in Tint, colour i has to belong to image
	// i.
	_defaultImageColor.clear();
	for (const Ref<Image>& image : _disableImage) _defaultImageColor.push_back(image->GetColor());
}

void CommonUIButton::Enable() {
	UIButtonBase::Enable();
	Tint(Color::White, Color::White);
}

void CommonUIButton::Disable() {
	UIButtonBase::Disable();
	Tint(UIColorUtil::GetColor(UIColorUtil::TextColorType::DisableText),
		 UIColorUtil::GetColor(UIColorUtil::ImageColorType::DisableImage));
}

// Multiplies the stored colours, not the current ones. Disabling twice therefore doesn't darken
// twice, and white brings the default back: a channel of 0.8 tinted with 0.5 becomes 0.4, and
// tinted with 1 it is 0.8 again.
void CommonUIButton::Tint(Color text, Color image) {
	if (_text) _text->SetColor(_defaultTextColor * text);
	// Counts the stored colours, so no image is touched before Init has filled them.
	for (std::size_t i = 0; i < _defaultImageColor.size(); i++) {
		_disableImage[i]->SetColor(_defaultImageColor[i] * image);
	}
}

void CommonUIButton::SetTextMsg(int msgId) {
	if (_text) _text->SetText(MessageManager::Instance()->GetMessage(msgId));
}

float CommonUIButton::TextWidth() const { return _text ? _text->PreferredWidth() : 0; }

COMPONENT(UIButtonChoices)
void UIButtonChoices::Publish(Publisher& button) {
	UIButtonBase::Publish(button);
	button.Optional("texts", &UIButtonChoices::_text);
}

// Gives all texts the same message; an empty one switches them off.
void UIButtonChoices::Initialize(std::string_view message) {
	for (const Ref<MeshTextEx>& text : _text) {
		text->SetText(message);
		text->SetEnabled(!message.empty());
	}
	// Set directly, not through Unselect(), so the looks of the base button aren't changed here.
	_state = State::Unselect;
}

// Ids below 1 never reach MessageManager; they become an empty string, which hides the texts. The
// temporary string lives until the call returns, long enough for the view.
void UIButtonChoices::Initialize(int msgId) {
	Initialize(msgId < 1 ? std::string() : MessageManager::Instance()->GetMessage(msgId));
}

void UIButtonChoices::Initialize(int msgId, ClickAction action) {
	Initialize(msgId);
	Init(std::move(action));
}

COMPONENT(UIButtonToggle)
void UIButtonToggle::Publish(Publisher& button) {
	UIButtonBase::Publish(button);
	button.Optional("toggleObject", &UIButtonToggle::_toggleObject);
	button.Optional("tween", &UIButtonToggle::_tween);
	button.Optional("active", &UIButtonToggle::Active);
}

void UIButtonToggle::SetInitActive(bool active) {
	Active = active;
	SetActive(_toggleObject, active);
}

// Switches first, because PlayTweenSelf chooses its animation by the new value: a release while
// Active is false plays ON.
void UIButtonToggle::OnReleaseInternalAction() {
	SetInitActive(!Active);
	PlayTweenSelf();
}

void UIButtonToggle::PlayTweenSelf() {
	if (_tween) _tween->Play(Active ? CommonTweenID::ON : CommonTweenID::OFF);
}

COMPONENT(UIButtonImageToggle)
void UIButtonImageToggle::Publish(Publisher& button) {
	UIButtonBase::Publish(button);
	button.Required("image1", &UIButtonImageToggle::_image_1);
	button.Required("image2", &UIButtonImageToggle::_image_2);
}

void UIButtonImageToggle::Init() {
	UIButtonBase::Init();
	ActiveImage(true);
}

// Keeps the flag and both pictures in step, one shown and the other hidden; Toggle relies on the
// flag to find the next state.
void UIButtonImageToggle::ActiveImage(bool image_1) {
	_activeImage_1 = image_1;
	_image_1->Host().SetActive(image_1);
	_image_2->Host().SetActive(!image_1);
}

COMPONENT(UICategoryButtonBase)
void UICategoryButtonBase::Publish(Publisher& button) {
	UIButtonBase::Publish(button);
	button.Optional("activeNew", &UICategoryButtonBase::_activeNew);
	button.Optional("tabCurGuide", &UICategoryButtonBase::_tabCurGuide);
	button.Optional("deactiveObj", &UICategoryButtonBase::_deactiveObj);
	button.Optional("deactiveNew", &UICategoryButtonBase::_deactiveNew);
}

void UICategoryButtonBase::Initialize() {
	SetTabCurGuide(false);
	SetNewIcon(false);
	ShowInPlace(false);
}

void UICategoryButtonBase::Select() {
	UIButtonBase::Select();
	SetTabCurGuide(true);
	ShowInPlace(true);
}

void UICategoryButtonBase::Unselect() {
	UIButtonBase::Unselect();
	SetTabCurGuide(false);
	ShowInPlace(false);
}

// Without a substitute object the tab itself stays visible, selected or not. With one, the two
// swap places.
void UICategoryButtonBase::ShowInPlace(bool self) {
	if (!_deactiveObj) return;
	SetSceneObjActive(self);
	_deactiveObj->SetActive(!self);
}

void UICategoryButtonBase::SetTabCurGuide(bool isActive) { SetActive(_tabCurGuide, isActive); }

// Sets the mark on the tab and on its substitute alike, so it stays right when ShowInPlace swaps
// them.
void UICategoryButtonBase::SetNewIcon(bool isNew) {
	SetActive(_activeNew, isNew);
	SetActive(_deactiveNew, isNew);
}

COMPONENT(UITabButtonBase)
void UITabButtonBase::Publish(Publisher& button) {
	UIButtonBase::Publish(button);
	button.Optional("new", &UITabButtonBase::_new);
}

void UITabButtonBase::Init() {
	UIButtonBase::Init();
	_BTweenGroup = Host().Get<BTweenGroup>();
	if (_BTweenGroup) UIExtensions::SetIgnoreTimeScale(*_BTweenGroup, true);
	Wait();
	SetNew(false);
}

void UITabButtonBase::Select() {
	UIButtonBase::Select();
	Move(CommonTweenID::ON);
	_isWait = false;
}

void UITabButtonBase::Unselect() {
	UIButtonBase::Unselect();
	// A tab that is still waiting keeps its WAIT animation. After Init, Unselect changes nothing
	// here; Select plays ON and ends the wait, and from then on Unselect plays OFF, until Wait is
	// called again.
	if (!_isWait) Move(CommonTweenID::OFF);
}

void UITabButtonBase::Wait() {
	Move(CommonTweenID::WAIT);
	_isWait = true;
}

void UITabButtonBase::Move(std::string_view animation) {
	if (_BTweenGroup) _BTweenGroup->PlayAndOthersPause(animation);
}

void UITabButtonBase::SetNew(bool isNew) { SetActive(_new, isNew); }

COMPONENT(CommonDisableItem)
void CommonDisableItem::Publish(Publisher& button) {
	UIButtonBase::Publish(button);
	button.Optional("question", &CommonDisableItem::_question);
}

// Item 0 is never looked up and counts as not found: the placeholder shows, but without its
// question text. An unknown item shows both, and a found one hides the placeholder.
void CommonDisableItem::SetUp(uint32_t itemId) {
	const bool isFound = itemId != 0 && GameInfo::Instance()->ItemInfo().GetItemRecord(itemId)._found;
	SetSceneObjActive(!isFound);
	if (!isFound && _question) _question->SetEnabled(itemId != 0);
}
