#pragma once

#include "engine/base/Binary.h"
#include "engine/base/Language.h"
#include "engine/base/Notice.h"
#include "engine/base/OrderedMap.h"
#include "engine/world/Component.h"
#include "game/masterdata/Id.h"

#include <array>
#include <memory>
#include <string>
#include <string_view>

class Font;
class FontMaterial;
class MeshTextFontSet;

namespace Msg {

class MessageGroup;
class MessageLabels;

// The numbers of the languages in message files.
enum class MsgLanguage : int32_t {
	Japanese = 1,
	English,
	Italian,
	French,
	German,
	Spanish,
	SChinese,
	TChinese,
};

// Gives the game its texts, in the player's language.
//
//	auto messages = Msg::MessageManager::Instance();
//	messages->SetArgMessage(itemName, 0);
//	messages->SetArgNum(3, 0);
//	label->SetText(messages->GetMessage(MsgId::ITEM_LOG));
//
// A text says where values go into it: names, numbers, money, times. They lie in slots that are shared by
// all texts and keep what they hold, so fill them right before you ask for the text. Slots that don't
// exist are empty, and filling them does nothing.
class MessageManager : public Component {
public:
	static Ref<MessageManager> Instance() { return instance; }

	// Texts. Empty for an unknown id.
	std::string GetMessage(Id<MsgId> messageId) const;
	std::string GetMessage(std::string_view messageLabel) const;
	// The text as it stands in its file, codes and all; see MessageAcquire.
	bool GetRawMessage(Id<MsgId> messageId, Bytes& result) const;
	int CastMsgId(std::string_view msgLabel) const; // 0 for an unknown label
	std::string_view CastMsgLabel(int id) const;    // empty for a text without one

	// Values to be put into the next texts. Messages, numbers and their highest values: slots 0 to 7; times and money:
	// 0 to 3; hours: 0 and 1; features: 0 to 2.
	void SetArgMessage(Id<MsgId> mesId, int idx);
	void SetArgMessage(std::string_view mes, int idx);
	void SetArgMessageNum(int num, int idx, int max); // "max+" when the number is above it, else nothing
	void SetArgNum(int num, int idx);
	void SetArgNumMax(int num, int idx); // from now on the number shows as "max+" when it is above; 0: never
	void ResetArgNumMax(int idx);
	void SetArgTime(int num, int idx); // minutes
	void SetArgMoney(int num, int idx);
	void SetArgAMPM(int num, int idx); // an hour of the day
	enum class ItemFeatures : int32_t { None, Shape, Color, Season, Place, Category };
	void SetArgFeature(int featureCategoryIdx, std::string_view mes, int idx);
	void SetArgFeature(int featureCategoryIdx, Id<MsgId> msgId, int idx);

	// The arguments as they are shown in texts.
	const std::string& GetArgMessage(int idx) const;
	int GetArgNum(int idx) const;
	std::string GetArgNumToString(int idx) const;
	std::string GetArgDayNumToString(int idx) const; // 2nd
	std::string GetArgTime(int idx) const;           // 9:05
	std::string GetArgMoney(int idx) const;          // 1,234,567
	const std::string& GetArgAMPMToString(int idx) const;
	const std::string& GetArgItemFeatures(int featureCategoryIdx, int idx) const;
	std::string GetKeyAction(int idx) const;        // what the pad in use calls its button (MSGKEYACTIONPARAM)
	std::string GetQuestElapsed(int paramId) const; // text for the time until a day (ELAPSEDDAYFLAG)
	static std::string GetDayToString(int day);

	// Languages. German has its own texts, all others read English.
	void ChangeLanguage(SystemLanguage language); // and with it what is on the screen
	Notice<> LanguageChanged;                     // raised for objects that have to update their texts
	void SetLanguage(int languageId);             // a MsgLanguage; doesn't change the option
	int GetLanguage() const { return _language; }
	static int GetAppLanguageCode(SystemLanguage language);
	static int GetLanguageCode(); // for the device's language

	// The fonts of the language.
	Ref<Font> GetFont() const { return _defaultFont; } // for plain texts
	Ref<Font> GetFontAsset() const;
	Ref<FontMaterial> GetFontMaterial(int idx) const;
	float TextSpeed() const { return _textSpeed; } // seconds per character of spoken texts

	// Called once at the start of the game, when all groups are loaded.
	void InitializeFont();
	void InitializeKeyAction();
	void InitializeQuestElapsed();

	// Files of texts. What is loaded twice has to be unloaded twice.
	void LoadGroup(int groupId); // throws when the file is missing or broken
	void UnloadGroup(int groupId);
	bool IsReadyGroup(int groupId) const;
	const MessageGroup* GetMessageGroup(Id<MsgId> messageId) const; // the group of a text; null for an unknown id

	MessageManager();
	~MessageManager() override;
	void OnCreate() override;

private:
	static Ref<MessageManager> instance;

	static constexpr int ArgMesDepth = 8, ArgNumDepth = 8, ArgTimeDepth = 4, ArgMoneyDepth = 4, ArgAMPMDepth = 2,
						 ArgItemFeaturesDepth = 3;

	int _language = int(MsgLanguage::English);
	std::unique_ptr<MessageLabels> _labels;
	OrderedMap<int, MessageGroup> _groups;

	std::array<std::string, ArgMesDepth> _argMessage;
	std::array<int32_t, ArgNumDepth> _argNum{};
	std::array<int32_t, ArgNumDepth> _argNumMax{};
	std::array<int32_t, ArgTimeDepth> _argTime{};
	std::array<int32_t, ArgMoneyDepth> _argMoney{};
	std::array<std::string, ArgAMPMDepth> _argAMPM;
	std::array<std::array<std::string, ArgItemFeaturesDepth>, 5> _argFeatures; // by ItemFeatures, from Shape

	float _textSpeed = 0.1f;
	Ref<MeshTextFontSet> _defaultFontSet;
	Ref<Font> _defaultFont;
	std::array<std::string, 16> _keyActions; // names of the keyboard's keys, by MSGKEYACTIONPARAM
	std::string _beforeQuestElapsedMsg, _afterQuestElapsedMsg, _tomorrowQuestElapsedMsg;
};

} // namespace Msg
