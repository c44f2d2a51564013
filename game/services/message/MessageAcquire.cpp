#include "game/services/message/MessageAcquire.h"

#include "engine/base/Text.h"
#include "game/services/message/MessageGroup.h"
#include "game/services/message/MessageManager.h"
#include "game/services/message/MessageReader.h"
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
	static bool IsTooDeep() { return _depth >= 4; }

private:
	static inline int _depth = 0;
};

}

std::string MessageAcquire::GetMessage(int messageId) {
	const MessageGroup* group = MessageManager::Instance()->GetMessageGroup(messageId);
	if (!group || Nesting::IsTooDeep()) return {};
	const Nesting nesting;
	MessageReader reader(group->TextFrom(messageId));
	std::string text;
	while (text.size() < BufferLength - 1) {
		const MessageReader::Unit unit = reader.Next();
		if (unit == MessageReader::Unit::End) break;
		if (unit == MessageReader::Unit::Character) {
			Append(text, reader.Character());
		} else {
			const Insertion inserted = Insert(reader);
			Append(text, inserted.atOnce);
			Append(text, inserted.typed);
		}
	}
	return text;
}

std::string MessageAcquire::GetMessage(std::string_view messageLabel) {
	const int id = MessageManager::Instance()->CastMsgId(messageLabel);
	return id < 1 ? std::string() : GetMessage(id);
}

bool MessageAcquire::GetRawMessage(int messageId, Bytes& result) {
	const MessageGroup* group = MessageManager::Instance()->GetMessageGroup(messageId);
	if (!group) return false;
	const std::span<const uint8_t> text = group->TextFrom(messageId);
	result.assign(text.begin(), text.begin() + std::ptrdiff_t(std::min(text.size(), BufferLength - 1)));
	result.resize(BufferLength);
	return true;
}

void MessageAcquire::Append(std::string& text, std::string_view more) {
	std::size_t fits = std::min(more.size(), BufferLength - 1 - text.size());
	while (fits > 0 && fits < more.size() && (more[fits] & 0xC0) == 0x80) fits--;
	text += more.substr(0, fits);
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

	case MsgCode::plural:
		return {messages.GetArgNumToString(slot), std::string(code.Text(messages.GetArgNum(slot) > 1))};
	case MsgCode::arg_table:
		return {"", GetMessage(code.Text())};
	case MsgCode::key_action: {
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
