#pragma once

#include "engine/base/Binary.h"

#include <string>
#include <string_view>

namespace Msg {

// One file of texts in one language. Its bytes stay as they are; texts are read out of them when they
// are asked for.
//
//	16 bytes         a mark, sizes
//	24 bytes         u16 size, u16 group, u32 texts, u8 language, u8 encoding, u8 byte order, 13 unused
//	8 bytes a text   i32 id, i32 offset from the start of the file
//	texts            see MsgCode.h
class MessageGroup {
public:
	struct MsgNode {
		int32_t msgID;
		int32_t offset;
	};
	struct Info {
		uint16_t groupId = 0;
		uint8_t language = 0;
	};

	MessageGroup() = default;
	// Throws when the file's numbers lead out of it, or when a text is in it twice.
	explicit MessageGroup(Bytes data);

	bool CheckMsgId(int id) const { return Find(id) != nullptr; }
	int GetMessageOffset(int id) const; // 0 for a message of another group
	// From the text's first byte to the end of the file; the text ends at its first 0.
	std::span<const uint8_t> TextFrom(int id) const;

	const Info& GetInfo() const { return _info; }
	int GetGroupId() const { return _info.groupId; }
	const Bytes& GetData() const { return _data; }

	void AddReference() { _reference++; }
	// True when the group's reference count has run out.
	bool RemoveReference() { return --_reference < 0; }

private:
	const MsgNode* Find(int id) const;

	Info _info;
	std::vector<MsgNode> _nodes; // sorted by id
	Bytes _data;
	int _reference = 0; // number of loads after the first one
};

// Loads all groups when the game starts.
class MsgGroupLoader {
public:
	static void LoadAllMessageGroup();
};

// The paths of the message files, such as "Assets/Intermediates/message/ui_en.bytes".
class MessageBinaryPath {
public:
	static std::string GetAssetName(int languageId, int groupId); // ui_en
	static std::string GetAddress(int languageId, int groupId);
};

} // namespace Msg
