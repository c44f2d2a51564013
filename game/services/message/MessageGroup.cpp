/*
 * Reads a file of texts into a sorted index of ids and offsets and hands out views into its bytes.
 * The constructor checks the count, the offsets and the ids once, so lookups need no checks of
 * their own. MsgGroupLoader has MessageManager load each group id that has a name, and
 * MessageBinaryPath builds a file's path from that name and the language.
 */
#include "game/services/message/MessageGroup.h"

#include "engine/base/Text.h"
#include "game/services/message/GroupId.h"
#include "game/services/message/MessageManager.h"

#include <algorithm>

namespace Msg {

MessageGroup::MessageGroup(Bytes data) : _data(std::move(data)) {
	constexpr std::size_t start = 40;
	BinaryReader reader(_data);
	reader.Seek(18);
	_info.groupId = reader.ReadUInt16();
	const uint32_t count = reader.ReadUInt32();
	_info.language = reader.ReadByte();
	reader.Seek(start);
	// Checked before the resize, so a wrong count can't ask for a huge index. Dividing the space
	// avoids a product that could overflow: a file of 56 bytes has room for 2 texts.
	if (count > (_data.size() - start) / sizeof(MsgNode)) Fail("it claims to hold {} texts", count);
	_nodes.resize(count);
	for (MsgNode& node : _nodes) {
		node.msgID = reader.ReadInt32();
		node.offset = reader.ReadInt32();
		// An offset equal to the file's size is allowed and gives an empty text.
		if (node.offset < int(start) || node.offset > int(_data.size()))
			Fail("text {} lies outside the file", node.msgID);
	}
	const auto byId = [](const MsgNode& a, const MsgNode& b) { return a.msgID < b.msgID; };
	if (!std::is_sorted(_nodes.begin(), _nodes.end(), byId)) std::sort(_nodes.begin(), _nodes.end(), byId);
	const auto twice = std::adjacent_find(_nodes.begin(), _nodes.end(),
										  [](const MsgNode& a, const MsgNode& b) { return a.msgID == b.msgID; });
	if (twice != _nodes.end()) Fail("text {} is in it twice", twice->msgID);
}

const MessageGroup::MsgNode* MessageGroup::Find(int id) const {
	const auto node =
		std::lower_bound(_nodes.begin(), _nodes.end(), id, [](const MsgNode& node, int id) { return node.msgID < id; });
	return node != _nodes.end() && node->msgID == id ? &*node : nullptr;
}

int MessageGroup::GetMessageOffset(int id) const {
	const MsgNode* node = Find(id);
	return node ? node->offset : 0;
}

std::span<const uint8_t> MessageGroup::TextFrom(int id) const {
	const MsgNode* node = Find(id);
	// The view points into _data, so it is valid only as long as the group is.
	return node ? std::span(_data).subspan(std::size_t(node->offset)) : std::span<const uint8_t>();
}

void MsgGroupLoader::LoadAllMessageGroup() {
	for (int id = EnumFirst<GroupId>; id <= EnumLast<GroupId>; id++) {
		if (!EnumName(GroupId(id)).empty()) MessageManager::Instance()->LoadGroup(id);
	}
}

std::string MessageBinaryPath::GetAssetName(int languageId, int groupId) {
	constexpr std::string_view suffixes[] = {"", "_ja", "_en", "_it", "_fr", "_gr", "_sp", "_zh_CN", "_zh_TW"};
	const std::string_view name = EnumName(GroupId(groupId));
	if (name.empty()) Fail("there is no message group {}", groupId);
	// The language is the index into suffixes: 2 gives "_en". Index 0 is refused, so the first
	// entry just fills the gap.
	if (languageId < 1 || languageId >= int(std::size(suffixes)))
		Fail("there are no texts for the language {}", languageId);
	return Format("{}{}", name, suffixes[languageId]);
}

std::string MessageBinaryPath::GetAddress(int languageId, int groupId) {
	return Format("Assets/Intermediates/message/{}.bytes", GetAssetName(languageId, groupId));
}

} // namespace Msg
