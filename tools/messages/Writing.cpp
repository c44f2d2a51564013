/*
 * Gathers all that is to be encoded: the messages of the content files, grouped by file name, then
 * the lines from the scripts, then the palette's colours by name. Script lines come second and are
 * appended to groups that may already hold messages.
 */
#include "tools/messages/Writing.h"

#include "engine/assets/ContentValue.h"
#include "engine/base/Text.h"
#include "tools/messages/ScriptLines.h"
#include "tools/tables/Files.h"

namespace {

constexpr std::size_t LANGUAGES = 2;

// Text 'UI_YES' { 'Yes', 'Ja' }, or Text 'NAME' 'Anna' where all languages say the same.
Message ReadMessage(const ContentValue& call) {
	if (!call.IsCall("Text") || call.labels.empty()) call.Fail("Text 'LABEL' { … } expected");
	Message message{call.labels[0], Format("{}:{}: ", *call.file, call.line), {}};
	if (call.labels.size() > 1) {
		// Text 'NAME' 'Anna' gives Anna twice, so that later code finds one text for each language
		// either way.
		message.texts.assign(LANGUAGES, call.labels[1]);
	} else {
		for (const ContentValue& text : call.items) message.texts.push_back(text.Text());
	}
	if (message.texts.size() != LANGUAGES) call.Fail(message.label + " wants a text in English and one in German");
	for (const std::string& text : message.texts) {
		if (text.empty()) call.Fail(message.label + " lacks a text");
	}
	return message;
}

}

Writing ReadWriting(const std::filesystem::path& content) {
	Writing writing;
	ContentFile::SetRoot(content.string());
	for (const auto& [name, file] : LuaFilesByName(content / "messages")) {
		// Taken before the file is read, so a file without messages still has its group, an empty
		// one.
		std::vector<Message>& group = writing.groups[name];
		for (const ContentValue& call : ContentFile::Read(file.string())) group.push_back(ReadMessage(call));
	}
	AddScriptLines(content / "LuaScript", writing);
	const std::vector<ContentValue> palette = ContentFile::Parse("Colors(Include 'style/Palette')", "the palette");
	for (const ContentValue& color : palette.at(0).fields) writing.colors[color.name] = color.Text();
	return writing;
}
