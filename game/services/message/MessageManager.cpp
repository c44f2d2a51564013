/*
 * Holds the loaded groups of texts, the values to be put into them and the fonts of the language.
 * A request for a text goes to MessageAcquire, which comes back through Instance() for the group
 * and for the values in the slots, so OnCreate has to run first. The groups must be loaded before
 * InitializeKeyAction and InitializeQuestElapsed, since these look up texts and keep them.
 * ChangeLanguage runs the Initialize methods again and then tells the listeners.
 */
#include "game/services/message/MessageManager.h"

#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "engine/canvas/Font.h"
#include "engine/world/Publish.h"
#include "engine/world/World.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MeshTextFontSet.h"
#include "game/services/message/MessageAcquire.h"
#include "game/services/message/MessageGroup.h"
#include "game/services/message/MessageLabels.h"
#include "game/services/message/TextDefaultMessage.h"
#include "masterdata/ElapsedDayFlag.h"
#include "masterdata/GameParameter.h"
#include "masterdata/MsgId.h"
#include "masterdata/MsgKeyActionParam.h"

namespace Msg {

COMPONENT(MessageManager)

Ref<MessageManager> MessageManager::instance;

namespace {

// How texts look in a language, by its MsgLanguage.
struct LanguageStyle {
	GAMEPARAMETER::Defs textSpeed;
	const char* font;
	const char* fontSet;
	const char* thousands;        // between groups of three digits
	int firstGrouped = INT32_MIN; // smaller amounts have no groups
};

const LanguageStyle& StyleOf(int language) {
	constexpr const char* mainFont = "Assets/Font/MainFont-B.otf";
	constexpr const char* western = "Assets/Font/FontSet_en/FontSet_en.asset";
	static const LanguageStyle styles[] = {
		{GAMEPARAMETER::TextSpeedDefault, mainFont, "Assets/Font/FontSet_ja/FontSet_ja.asset", ","},
		{GAMEPARAMETER::TextSpeedEn, mainFont, western, ","},
		{GAMEPARAMETER::TextSpeedIt, mainFont, western, ".", 10000},
		{GAMEPARAMETER::TextSpeedFr, mainFont, western, " "},
		{GAMEPARAMETER::TextSpeedGr, mainFont, western, "."},
		{GAMEPARAMETER::TextSpeedSp, mainFont, western, "."},
		{GAMEPARAMETER::TextSpeedZn, "Assets/Font/NotoSansSC-Bold.otf", "Assets/Font/FontSet_sc/FontSet_sc.asset", ","},
		{GAMEPARAMETER::TextSpeedZn, "Assets/Font/NotoSansTC-Bold.otf", "Assets/Font/FontSet_tc/FontSet_tc.asset", ","},
	};
	// Languages count from 1, so 5 takes styles[4], the German one; the order of the rows has to
	// match MsgLanguage. A number outside 1 to 8 gets the first row.
	return styles[language >= 1 && language <= int(std::size(styles)) ? language - 1 : 0];
}

bool IsGerman() {
	Ref<SystemDataInfo> system = SystemDataInfo::Instance();
	// Goes by the language in SystemDataInfo and not by _language, so SetLanguage alone doesn't
	// change the answer.
	return system && system->GetLanguage() == SystemLanguage::German;
}

// A slot, or none when there is no such slot: texts and scripts name them by number.
template <class Slots>
auto Slot(Slots& slots, int idx) {
	return idx >= 0 && idx < int(slots.size()) ? &slots[std::size_t(idx)] : nullptr;
}
template <class Slots, class Value>
void Fill(Slots& slots, int idx, Value&& value) {
	if (auto* slot = Slot(slots, idx)) *slot = std::forward<Value>(value);
}
template <class Slots>
int32_t NumberIn(const Slots& slots, int idx) {
	const auto* slot = Slot(slots, idx);
	return slot ? *slot : 0;
}

const std::string noText;

template <class Slots>
const std::string& TextIn(const Slots& slots, int idx) {
	const auto* slot = Slot(slots, idx);
	return slot ? *slot : noText;
}

}

MessageManager::MessageManager() = default;
// Defined here because the header only declares MessageLabels, and deleting one through unique_ptr
// needs the whole class.
MessageManager::~MessageManager() = default;

void MessageManager::OnCreate() {
	// The first manager stays; a later one removes itself and leaves instance as it was.
	if (instance) {
		Destroy();
		return;
	}
	instance = this;
	_labels = std::make_unique<MessageLabels>();
}

// Texts

std::string MessageManager::GetMessage(Id<MsgId> messageId) const { return MessageAcquire::GetMessage(messageId); }
std::string MessageManager::GetMessage(std::string_view label) const { return MessageAcquire::GetMessage(label); }
bool MessageManager::GetRawMessage(Id<MsgId> messageId, Bytes& result) const {
	return MessageAcquire::GetRawMessage(messageId, result);
}
int MessageManager::CastMsgId(std::string_view msgLabel) const { return _labels->IdOf(msgLabel); }
std::string_view MessageManager::CastMsgLabel(int id) const { return _labels->LabelOf(id); }

// Values

void MessageManager::SetArgMessage(Id<MsgId> mesId, int idx) { Fill(_argMessage, idx, GetMessage(mesId)); }
void MessageManager::SetArgMessage(std::string_view mes, int idx) { Fill(_argMessage, idx, mes); }
void MessageManager::SetArgMessageNum(int num, int idx, int max) {
	// A number that isn't above max empties the slot: with max 99, 100 gives "99+" and 99 gives
	// nothing.
	Fill(_argMessage, idx, num > max ? Format("{}+", max) : std::string());
}
void MessageManager::SetArgNum(int num, int idx) { Fill(_argNum, idx, num); }
void MessageManager::SetArgNumMax(int num, int idx) { Fill(_argNumMax, idx, num); }
void MessageManager::ResetArgNumMax(int idx) { Fill(_argNumMax, idx, 0); }
void MessageManager::SetArgTime(int num, int idx) { Fill(_argTime, idx, num); }
void MessageManager::SetArgMoney(int num, int idx) { Fill(_argMoney, idx, num); }

void MessageManager::SetArgAMPM(int num, int idx) {
	const bool isAfternoon = num >= 12;
	const int kept = _argNum[0]; // the words for the hour show it from there
	// German and noon keep the hour as it is; otherwise 0 becomes 12 and 15 becomes 3. The words
	// are looked up while slot 0 holds this hour and are stored as finished text, so the caller's
	// number can go back afterwards.
	_argNum[0] = IsGerman() || num == 12 ? num : num == 0 ? 12 : num % 12;
	Fill(_argAMPM, idx, GetMessage(isAfternoon ? MsgId::UI_TIME_PM : MsgId::UI_TIME_AM));
	_argNum[0] = kept;
}

void MessageManager::SetArgFeature(int category, std::string_view mes, int idx) {
	// Shape is 1, so the subtraction makes it row 0 and Category row 4. None becomes -1, which has
	// no row and is ignored.
	if (auto* slots = Slot(_argFeatures, category - int(ItemFeatures::Shape))) Fill(*slots, idx, mes);
}
void MessageManager::SetArgFeature(int category, Id<MsgId> msgId, int idx) {
	SetArgFeature(category, std::string_view(GetMessage(msgId)), idx);
}

const std::string& MessageManager::GetArgMessage(int idx) const { return TextIn(_argMessage, idx); }
int MessageManager::GetArgNum(int idx) const { return NumberIn(_argNum, idx); }

std::string MessageManager::GetArgNumToString(int idx) const {
	const int number = NumberIn(_argNum, idx), max = NumberIn(_argNumMax, idx);
	// A maximum of 0 means that there is no limit.
	return max > 0 && max < number ? Format("{}+", max) : std::to_string(number);
}

std::string MessageManager::GetArgDayNumToString(int idx) const { return GetDayToString(GetArgNum(idx)); }

std::string MessageManager::GetArgTime(int idx) const {
	const int minutes = NumberIn(_argTime, idx);
	return Format("{}:{:02}", minutes / 60, minutes % 60);
}

std::string MessageManager::GetArgMoney(int idx) const {
	const int money = NumberIn(_argMoney, idx);
	const LanguageStyle& style = StyleOf(_language);
	std::string text = std::to_string(money);
	// In Italian 9999 stays "9999", while 12345 becomes "12.345".
	if (money < style.firstGrouped) return text;
	// Working from right to left leaves the places still to come unmoved: "1234567" is split at 4,
	// then at 1. A minus sign takes up place 0, so "-123456" has to stop before place 1, or a
	// separator would follow the sign.
	const int firstDigit = money < 0 ? 1 : 0;
	for (int place = int(text.size()) - 3; place > firstDigit; place -= 3)
		text.insert(std::size_t(place), style.thousands);
	return text;
}

const std::string& MessageManager::GetArgAMPMToString(int idx) const { return TextIn(_argAMPM, idx); }

const std::string& MessageManager::GetArgItemFeatures(int category, int idx) const {
	const auto* slots = Slot(_argFeatures, category - int(ItemFeatures::Shape));
	return slots ? TextIn(*slots, idx) : noText;
}

std::string MessageManager::GetKeyAction(int idx) const {
	using Pad = InputSystemManager::GamepadType;
	const Ref<InputSystemManager> input = InputSystemManager::Instance();
	const Pad pad = input ? input->CurrentGamepadType() : Pad::None;
	// On such a pad the two buttons trade places, so a text that asks for Abtn gets the name of
	// Bbtn. This has to come before the lookups, which all use idx.
	if (input && input->IsReversedSubmit(pad)) {
		idx = idx == MSGKEYACTIONPARAM::Abtn   ? MSGKEYACTIONPARAM::Bbtn
			  : idx == MSGKEYACTIONPARAM::Bbtn ? MSGKEYACTIONPARAM::Abtn
											   : idx;
	}
	const auto buttons = TableAccessor::MsgKeyActionParam();
	switch (pad) {
	case Pad::DualShock:
	case Pad::DualSense:
		return GetMessage(int(buttons->ps5_msg(idx)));
	case Pad::Switch:
		return GetMessage(int(buttons->switch_android_msg(idx)));
	case Pad::XInput:
		return GetMessage(int(buttons->game_core_msg(idx)));
	case Pad::None:
		break;
	}
	// Without a pad the names kept by InitializeKeyAction are used; an index outside them gives an
	// empty text.
	return TextIn(_keyActions, idx);
}

std::string MessageManager::GetQuestElapsed(int paramId) const {
	const int counted = GameInfo::Instance()->GetElapsedDayFlag(uint32_t(paramId));
	// With a target_day of 5, a count of 3 leaves 2 days. Counts 0 and 1 both leave 4, because of
	// the correction below. From a count of 5 on the text is empty, and a single remaining day has
	// its own wording.
	int remaining = TableAccessor::ElapsedDayFlag()->target_day(uint32_t(paramId)) - counted;
	if (remaining < 1) return {};
	if (counted < 1) remaining--; // today counts too, once the counting has begun
	if (remaining == 1) return _tomorrowQuestElapsedMsg;
	return Format("{}{}{}", _beforeQuestElapsedMsg, remaining, _afterQuestElapsedMsg);
}

std::string MessageManager::GetDayToString(int day) {
	if (IsGerman()) return Format("{}.", day);
	const bool isTeen = day > 10 && day < 20;
	// Days from 1 to 31 outside the teens go by their last digit: 22 gives "22nd", but 12 gives
	// "12th". Numbers outside that range take "th".
	const int last = day >= 1 && day <= 31 && !isTeen ? day % 10 : 0;
	return Format("{}{}", day, last == 1 ? "st" : last == 2 ? "nd" : last == 3 ? "rd" : "th");
}

// Languages

int MessageManager::GetAppLanguageCode(SystemLanguage language) {
	return int(language == SystemLanguage::German ? MsgLanguage::German : MsgLanguage::English);
}
int MessageManager::GetLanguageCode() { return GetAppLanguageCode(DeviceLanguage()); }

void MessageManager::SetLanguage(int languageId) {
	if (languageId < 0) return;
	_language = languageId;
	// Unloading can remove a group from _groups, which must not happen while a loop runs over it,
	// so the ids are copied first.
	std::vector<int> loaded;
	for (const auto& [id, group] : _groups) loaded.push_back(id);
	for (int id : loaded) {
		UnloadGroup(id);
		LoadGroup(id);
	}
}

void MessageManager::ChangeLanguage(SystemLanguage language) {
	// This comes first, since the fonts are chosen by _language and the kept texts are read from
	// the groups. Listeners are called last, so they find fonts, key names and quest texts already
	// renewed.
	SetLanguage(GetAppLanguageCode(language));
	InitializeFont();
	const auto everywhere = World::Search::Hidden;
	for (Ref<MeshTextEx> text : World::FindAll<MeshTextEx>(everywhere)) text->SetupFontMaterial();
	for (Ref<TextEx> text : World::FindAll<TextEx>(everywhere)) text->SetupFontMaterial();
	for (Ref<TextDefaultMessage> text : World::FindAll<TextDefaultMessage>(everywhere)) text->SetupText();
	InitializeKeyAction();
	InitializeQuestElapsed();
	LanguageChanged();
}

// Letters

Ref<Font> MessageManager::GetFontAsset() const { return _defaultFontSet ? _defaultFontSet->GetFont() : nullptr; }
Ref<FontMaterial> MessageManager::GetFontMaterial(int idx) const {
	return _defaultFontSet ? _defaultFontSet->GetMaterial(idx) : nullptr;
}

void MessageManager::InitializeFont() {
	Log::Trace(Format("[InitializeFont] {}", _language));
	const LanguageStyle& style = StyleOf(_language);
	_textSpeed = TableAccessor::GameParameter()->float_param(style.textSpeed);
	const auto replace = [](auto& current, auto loaded) {
		// When nothing was loaded, the current asset stays in use and isn't released. The new
		// asset is loaded before the old one goes, as the argument is worked out before the call.
		if (!loaded) return;
		Assets::Release(current);
		current = loaded;
	};
	replace(_defaultFontSet, Assets::LoadNow<MeshTextFontSet>(style.fontSet));
	replace(_defaultFont, Assets::LoadNow<Font>(style.font));
}

void MessageManager::InitializeKeyAction() {
	for (int i = 0; i < int(_keyActions.size()); i++) {
		// These names are kept, unlike those of the pads, which are looked up at each request.
		// They have to be renewed when the language changes.
		_keyActions[std::size_t(i)] = GetMessage(int(TableAccessor::MsgKeyActionParam()->switch_msg(i)));
	}
}

void MessageManager::InitializeQuestElapsed() {
	// GetQuestElapsed puts the number between the first two, or shows the third alone.
	_beforeQuestElapsedMsg = GetMessage(MsgId::quest_elapsed_tag_before);
	_afterQuestElapsedMsg = GetMessage(MsgId::quest_elapsed_tag_after);
	_tomorrowQuestElapsedMsg = GetMessage(MsgId::quest_elapsed_tag_tomorrow);
}

// Files

void MessageManager::LoadGroup(int groupId) {
	// A further load just adds a reference and reads no file.
	if (MessageGroup* loaded = _groups.Find(groupId)) {
		loaded->AddReference();
		return;
	}
	const std::string address = MessageBinaryPath::GetAddress(_language, groupId);
	const std::string file = Assets::Text(address);
	try {
		_groups.Add(groupId, MessageGroup(Bytes(file.begin(), file.end())));
	} catch (const std::exception& error) {
		Fail("{} is broken: {}", address, error.what());
	}
}

void MessageManager::UnloadGroup(int groupId) {
	MessageGroup* group = _groups.Find(groupId);
	// The count is 0 after the first load, so a group that was loaded twice goes from 1 to 0 to -1
	// and leaves with the second unload. Pointers and views into the group end with it.
	if (group && group->RemoveReference()) _groups.Remove(groupId);
}

bool MessageManager::IsReadyGroup(int groupId) const { return _groups.Contains(groupId); }

const MessageGroup* MessageManager::GetMessageGroup(Id<MsgId> messageId) const {
	// The groups are asked in turn, and the first one that knows the id wins. The pointer must not
	// be used after that group is unloaded.
	for (const auto& [id, group] : _groups) {
		if (group.CheckMsgId(messageId)) return &group;
	}
	return nullptr;
}

} // namespace Msg
