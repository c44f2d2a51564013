/*
 * Packs the game's message texts into one binary file for each group and language, and writes a
 * list of all labels with their numbers. PackMessages reads the schema and the texts, checks the
 * groups' names, and lets NumberLabels settle every number before it encodes anything, because a
 * text may name the label of any other. Pack then lays out the bytes of one file. Whatever goes
 * wrong travels as an exception up to main, which prints it and returns 1.
 */
#include <algorithm>
#include <cstdio>

#include <fmt/format.h>

#include "game/services/message/GroupId.h"
#include "tools/messages/Encoder.h"
#include "tools/messages/Writing.h"
#include "tools/tables/Files.h"
#include "tools/tables/Schema.h"

namespace {

// The languages that we write, in the order of each text's wordings: their numbers, and the ends of their files' names.
constexpr struct {
	char code;
	const char* suffix;
} LANGUAGES[] = {{2, "_en"}, {5, "_gr"}};

// Texts whose numbers code doesn't know get theirs here, from this one on.
constexpr int64_t FIRST_FREE_NUMBER = 13000;

using Labels = std::map<std::string, int64_t, std::less<>>;

[[noreturn]] void Fail(const std::string& what) { throw std::runtime_error(what); }

Labels NumberLabels(const Schema& schema, const Writing& writing) {
	Labels fixed;
	std::map<int64_t, std::string> taken;
	// The two maps check both directions: no label comes twice, and no number belongs to two
	// labels.
	for (const Key& key : FixedLabels(schema)) {
		if (!fixed.emplace(key.name, key.value).second) Fail("the schema lists " + key.name + " twice");
		const auto [other, isNew] = taken.emplace(key.value, key.name);
		if (!isNew) Fail("the schema gives " + key.name + " the number of " + other->second);
	}
	// Labels must be unique over all groups, not just within one, since they share a single set of
	// numbers.
	std::map<std::string, std::string> written;
	for (int id = EnumFirst<Msg::GroupId>; id <= EnumLast<Msg::GroupId>; id++) {
		const auto group = writing.groups.find(std::string(EnumName(Msg::GroupId(id))));
		if (group == writing.groups.end()) continue;
		for (const Message& message : group->second) {
			const auto [first, isNew] = written.emplace(message.label, message.where);
			if (!isNew) Fail(message.where + message.label + " is written a second time; first at " + first->second);
		}
	}
	Labels labels;
	int64_t next = FIRST_FREE_NUMBER; // by name, since the order of the texts may change from run to run
	for (const auto& [label, where] : written) {
		const auto known = fixed.find(label);
		// Only labels that the schema doesn't know use up a free number: the first by name gets
		// 13000, the next 13001, however many fixed ones stand between them.
		labels[label] = known == fixed.end() ? next++ : known->second;
	}
	for (const auto& [label, number] : fixed) {
		if (!labels.contains(label)) Fail("the schema's label " + label + " has no text in content/messages");
	}
	return labels;
}

// Each text has a node of 8 bytes, its number and its place counted from the start of the file.
// With two texts of 2 and 3 bytes, the first lies at 40 + 16 = 56 and the second at 59, after the
// zero that ends the first. The map keeps the nodes sorted by number.
std::string Pack(int group, char language, std::map<int64_t, std::string> texts) {
	constexpr std::size_t HEADER = 40;
	// Four bytes, the lowest first, whatever the machine's own order.
	const auto number = [](std::size_t value) {
		return std::string{char(value), char(value >> 8), char(value >> 16), char(value >> 24)};
	};
	std::string nodes, area;
	for (const auto& [id, text] : texts) {
		nodes += number(std::size_t(id)) + number(HEADER + 8 * texts.size() + area.size());
		area += text + '\0';
	}
	const std::string counted = nodes + area;
	// These fields must add up to HEADER, 40 bytes, or every place in the nodes is off.
	return "MSGF" + number(HEADER + counted.size()) + std::string(8, '\0') + char(HEADER - 16) + '\0' + char(group) +
		   char(group >> 8) + number(texts.size()) + language + '\1' + std::string(14, '\0') + counted;
}

void PackMessages(const fs::path& content, const fs::path& packed) {
	const Schema schema = ReadSchema(content / "tables/schema");
	const Writing writing = ReadWriting(content);
	// The loop further down goes by the group numbers, so a file with an unknown name would be
	// left out there without a word.
	for (const auto& [name, messages] : writing.groups) {
		Msg::GroupId group{};
		if (!ParseEnumName(name, group)) Fail((content / "messages" / name).string() + ".lua: there is no such group");
	}
	const Labels labels = NumberLabels(schema, writing);
	const Encoder encoder(schema, writing.colors);

	for (int id = EnumFirst<Msg::GroupId>; id <= EnumLast<Msg::GroupId>; id++) {
		const std::string name(EnumName(Msg::GroupId(id)));
		if (name.empty()) continue;
		const auto group = writing.groups.find(name);
		for (std::size_t language = 0; language < std::size(LANGUAGES); language++) {
			std::map<int64_t, std::string> texts;
			// A group without texts still gets its files, with no nodes in them.
			for (const Message& message : group == writing.groups.end() ? std::vector<Message>() : group->second) {
				// Throws from within Encode, so that the catch below can put the message's place
				// in front.
				const auto contains = [&](std::string_view label) {
					if (!labels.contains(label)) Fail("names no message");
				};
				try {
					texts[labels.at(message.label)] = encoder.Encode(message.texts[language], contains);
				} catch (const std::exception& error) {
					Fail(message.where + message.label + ": " + error.what());
				}
			}
			WriteIfChanged(packed / (name + LANGUAGES[language].suffix + ".bytes"),
						   Pack(id, LANGUAGES[language].code, std::move(texts)));
		}
	}

	std::string list;
	for (const auto& [label, number] : labels) list += fmt::format("{} {}\n", label, number);
	WriteIfChanged(packed / "MsgId.txt", list);
}

}

// messages CONTENT FOLDER    packs the texts of the content folder
int main(int argc, char** argv) try {
	if (argc != 3) {
		fputs("usage: messages CONTENT FOLDER\n", stderr);
		return 2;
	}
	const Depfile depfile;
	PackMessages(argv[1], argv[2]);
	depfile.WriteFor(argv[2] + std::string("/packed"));
	return 0;
} catch (const std::exception& error) {
	fprintf(stderr, "%s\n", error.what());
	return 1;
}
