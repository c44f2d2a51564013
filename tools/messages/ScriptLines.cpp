/*
 * Finds spoken lines in Lua scripts by their shape, without running them. Each script is cut into
 * tokens, and the kinds of these are joined into a string with one character a token, so a
 * position found in that string is also an index into the tokens. A pair of texts becomes a
 * message under a label made from both. The set of known labels is shared by all scripts, so a
 * repeated pair is added once, to the group of the script that came first.
 */
#include "tools/messages/ScriptLines.h"

#include "engine/base/SourceFiles.h"
#include "engine/base/Text.h"
#include "game/services/message/LineLabel.h"

#include <algorithm>
#include <set>

namespace fs = std::filesystem;

namespace {

struct Token {
	char kind; // a quotation mark for a text, else the character itself
	std::string text;
	int line;
};
constexpr char TEXT = '"';

// From its opening mark; leaves `at` on the closing one.
std::string ReadQuoted(std::string_view source, std::size_t& at) {
	std::string text;
	// The start of the loop keeps the mark and steps past it. A text that isn't closed ends with
	// its line.
	for (const char mark = source[at++]; at < source.size() && source[at] != mark && source[at] != '\n'; at++) {
		const bool isEscape = source[at] == '\\' && at + 1 < source.size();
		if (isEscape) at++;
		// Of the escapes, only \n is translated; any other gives the character after the
		// backslash, so \' is a plain quotation mark.
		text += isEscape && source[at] == 'n' ? '\n' : source[at];
	}
	return text;
}

std::vector<Token> Tokens(std::string_view source) {
	std::vector<Token> tokens;
	int line = 1;
	for (std::size_t at = 0; at < source.size(); at++) {
		// Jumps to the line break itself, not past it, so that the line is still counted below.
		if (source.substr(at).starts_with("--")) at = std::min(source.find('\n', at), source.size() - 1);
		const char character = source[at];
		if (character == '\n') line++;
		if (character == '\'' || character == '"') {
			tokens.push_back({TEXT, ReadQuoted(source, at), line});
		} else if (!std::isspace(uint8_t(character))) {
			tokens.push_back({character, {}, line});
		}
	}
	return tokens;
}

// Chapter03/Hen.lua belongs to main_chapter03.
std::string GroupOf(const fs::path& script) {
	const std::string folder = script.parent_path().filename().string();
	if (folder.starts_with("Chapter")) return "main_chapter" + folder.substr(7);
	return folder == "Talk" ? "dear_common" : folder == "Requests" ? "quest_talk" : "system_common";
}

// Tells a line that lacks its German from a table that merely begins with a name: 'Come in.' is a
// sentence, 'hen' isn't.
bool IsSentence(std::string_view text) {
	return text.find(' ') != text.npos && (text.ends_with('.') || text.ends_with('!') || text.ends_with('?'));
}

void AddLinesOf(const fs::path& script, std::set<std::string>& known, Writing& writing) {
	const std::vector<Token> tokens = Tokens(SourceFiles::Read(script));
	std::string kinds;
	// A table {'Yes', 'Ja'} becomes {","} here.
	for (const Token& token : tokens) kinds += token.kind;
	for (std::size_t at = kinds.find("{\""); at != kinds.npos; at = kinds.find("{\"", at + 1)) {
		const std::string_view table = std::string_view(kinds).substr(at);
		const std::string where = Format("{}:{}: ", script.string(), tokens[at].line);
		if (!table.starts_with("{\",\"")) {
			if (IsSentence(tokens[at + 1].text)) Fail("{}a line wants a text in English and one in German", where);
			continue;
		}
		if (table.starts_with("{\",\",\"")) continue; // a list of names
		// Brace, text, comma, text: the second text is three tokens after the brace.
		const std::string &english = tokens[at + 1].text, &german = tokens[at + 3].text;
		const std::string label = Msg::LineLabel(english, german);
		if (known.insert(label).second) writing.groups[GroupOf(script)].push_back({label, where, {english, german}});
	}
}

} // namespace

void AddScriptLines(const fs::path& scripts, Writing& writing) {
	std::set<std::string> known;
	for (const fs::path& script : SourceFiles::Below(scripts, ".lua")) {
		const bool listsBeats = script.parent_path().filename() == "Chapters"; // their texts have labels
		if (!listsBeats) AddLinesOf(script, known, writing);
	}
}
