/*
 * Builds the text for display by reading a message unit by unit: characters are copied, and codes
 * are turned into mark-up, values or names. GetMessage finds the message through MessageManager,
 * Insert works out what a code puts in, and Append keeps the result within 511 bytes and tells the
 * loop when to stop. Some codes ask for further messages, so GetMessage can run inside itself
 * until a shared depth count ends it.
 */
#include "game/services/message/MessageAcquire.h"

#include "engine/base/Text.h"
#include "game/chara/CharacterUtil.h"
#include "game/chara/family/ChildInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/services/message/MessageGroup.h"
#include "game/services/message/MessageManager.h"
#include "game/services/message/MessageReader.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/ElapsedDayFlagKeys.h"
#include "masterdata/MsgKeyActionParamKeys.h"

#include <algorithm>

namespace Msg {

namespace {

// Messages may contain messages. One that contains itself ends here.
class Nesting {
public:
	Nesting() { _depth++; }
	~Nesting() { _depth--; }
	// GetMessage asks this before it makes its own Nesting. The outermost call sees 0 and the
	// fourth sees 3, so four levels are read and a fifth gives an empty text.
	static bool IsTooDeep() { return _depth >= 4; }

private:
	static inline int _depth = 0;
};

std::string CharacterName(uint32_t character) {
	// Names are messages too, so looking one up inside a text uses up a level of nesting.
	return MessageAcquire::GetMessage(int(TableAccessor::CharacterParam()->name(character)));
}

// Whom the story is about. Before there is a play in progress, nobody has a name.
std::string NameOf(MsgCode who) {
	Ref<GameInfo> game = GameInfo::Instance();
	if (!game) return {};
	switch (who) {
	case MsgCode::p_name:
		return game->PlayerInfo().PlayerName;
	case MsgCode::p_ranch:
		return game->PlayerInfo().RanchName;
	case MsgCode::ch_name:
		return game->ChildInfo().Name();
	case MsgCode::o_name:
		return CharacterName(uint32_t(game->PlayerInfo().GetChildhoodCharacterParamID()));
	default: {
		const uint32_t partner = CharacterUtil::GetPartnerID();
		return partner ? CharacterName(partner) : "InValid:NoPartner";
	}
	}
}

bool IsMale(MsgCode who) {
	Ref<GameInfo> game = GameInfo::Instance();
	if (!game) return true;
	return who == MsgCode::gender_ch ? game->ChildInfo().Sex() == chara::Sex::Male
									 : game->PlayerInfo().CharaType == CHARACTERPARAM::Player_Male;
}

}

std::string MessageAcquire::GetMessage(int messageId) {
	std::string text;
	GetMessage(messageId, text);
	return text;
}

void MessageAcquire::GetMessage(int messageId, std::string& text) {
	text.clear();
	const MessageGroup* group = MessageManager::Instance()->GetMessageGroup(messageId);
	if (!group || Nesting::IsTooDeep()) return;
	const Nesting nesting;
	MessageReader reader(group->TextFrom(messageId));
	for (bool goesOn = true; goesOn;) {
		switch (reader.Next()) {
		case MessageReader::Unit::End:
			goesOn = false;
			break;
		case MessageReader::Unit::Character:
			goesOn = Append(text, reader.Character());
			break;
		case MessageReader::Unit::Code:
			goesOn = Append(text, Insert(reader));
			break;
		}
	}
}

std::string MessageAcquire::GetMessage(std::string_view messageLabel) {
	const int id = MessageManager::Instance()->CastMsgId(messageLabel);
	return id < 1 ? std::string() : GetMessage(id);
}

bool MessageAcquire::GetRawMessage(int messageId, Bytes& result) {
	const MessageGroup* group = MessageManager::Instance()->GetMessageGroup(messageId);
	if (!group) return false;
	const std::span<const uint8_t> text = group->TextFrom(messageId);
	// At most 511 bytes are copied and resize fills up the rest, so the last of the 512 never
	// comes from the file. With 100 bytes left in the file, 412 are filled up.
	result.assign(text.begin(), text.begin() + std::ptrdiff_t(std::min(text.size(), BufferLength - 1)));
	result.resize(BufferLength);
	return true;
}

bool MessageAcquire::Append(std::string& text, std::string_view more) {
	// The text must not be longer than 511 bytes here, or the subtraction would wrap around. When
	// the cut falls inside a UTF-8 character, the loop moves it back to the character's first
	// byte: with 510 bytes in the text and a two-byte character to add, fits goes from 1 to 0.
	std::size_t fits = std::min(more.size(), BufferLength - 1 - text.size());
	while (fits > 0 && fits < more.size() && (more[fits] & 0xC0) == 0x80) fits--;
	text += more.substr(0, fits);
	return fits == more.size();
}

bool MessageAcquire::Append(std::string& text, const Insertion& inserted) {
	// Half a tag would no longer work as mark-up, so this part goes in whole or ends the text. It
	// may fill the text up to exactly 511 bytes.
	if (text.size() + inserted.atOnce.size() >= BufferLength) return false;
	text += inserted.atOnce;
	return Append(text, inserted.typed);
}

MessageAcquire::Insertion MessageAcquire::Insert(const MessageReader& code) {
	const MessageManager& messages = *MessageManager::Instance();
	const int slot = int(code.Number());
	const auto feature = [&](MessageManager::ItemFeatures category) {
		return Insertion{"", messages.GetArgItemFeatures(int(category), slot)};
	};
	switch (code.Code()) {
	case MsgCode::color:
		return {Format("<color=#{:08X}>", code.Number()), ""};
	case MsgCode::color_end:
		return {"</color>", ""};
	case MsgCode::size:
		return {Format("<size={}>", code.Number()), ""};
	case MsgCode::size_end:
		return {"</size>", ""};

	case MsgCode::arg_mes:
		return {"", messages.GetArgMessage(slot)};
	case MsgCode::arg_num:
		return {"", messages.GetArgNumToString(slot)};
	case MsgCode::arg_num_day:
		return {"", messages.GetArgDayNumToString(slot)};
	case MsgCode::arg_time:
		return {"", messages.GetArgTime(slot)};
	case MsgCode::arg_money:
		return {"", messages.GetArgMoney(slot)};
	case MsgCode::arg_ampm:
		return {"", messages.GetArgAMPMToString(slot)};
	case MsgCode::arg_season:
		return feature(MessageManager::ItemFeatures::Season);
	case MsgCode::arg_shape:
		return feature(MessageManager::ItemFeatures::Shape);
	case MsgCode::arg_color:
		return feature(MessageManager::ItemFeatures::Color);
	case MsgCode::arg_place:
		return feature(MessageManager::ItemFeatures::Place);
	case MsgCode::arg_category:
		return feature(MessageManager::ItemFeatures::Category);

	case MsgCode::p_name:
	case MsgCode::p_ranch:
	case MsgCode::ch_name:
	case MsgCode::o_name:
	case MsgCode::m_name:
		return {"", NameOf(code.Code())};
	case MsgCode::gender_pl: // older texts write their spaces as underscores
		// Text 0 is the male form and text 1 the female one; the negated answer serves as the
		// index.
		return {"", Text::Replace(code.Text(!IsMale(code.Code())), "_", " ")};
	case MsgCode::gender_ch:
		return {"", std::string(code.Text(!IsMale(code.Code())))};

	case MsgCode::plural:
		// The number may be shown as its maximum, but the form follows the real value: 120 with a
		// maximum of 99 gives "99+" and text 1. Both 0 and 1 take text 0.
		return {messages.GetArgNumToString(slot), std::string(code.Text(messages.GetArgNum(slot) > 1))};
	case MsgCode::arg_table:
		return {"", GetMessage(code.Text())};
	case MsgCode::key_action: {
		// -1 stands for a name that isn't among the keys. Key 0 passes, so the test below is for
		// negative numbers.
		const int64_t key = FindKey<MSGKEYACTIONPARAM>(code.Text(), -1);
		return {"", key < 0 ? std::string() : messages.GetKeyAction(int(key))};
	}
	case MsgCode::quest_elapsed: {
		const int64_t day = FindKey<ELAPSEDDAYFLAG>(code.Text(), -1);
		return {"", day < 0 ? std::string() : messages.GetQuestElapsed(int(day))};
	}
	default: // reading aids, which nobody shows, and codes that don't exist
		return {};
	}
}

} // namespace Msg
