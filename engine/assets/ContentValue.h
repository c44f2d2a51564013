#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// A value of a content file, with its file and line for error messages.
//
//	Object 'Door' { position = {0, 1, 0}, Door { locks = 2 } }
//
// is a call: it has a name ("Object"), labels ("Door"), fields by name, and items in
// their order, here one more call.
struct ContentValue {
	enum class Kind { None, Boolean, Number, Text, Table, Call };

	Kind kind = Kind::None;
	double number = 0; // a boolean's is 0 or 1
	std::string text;  // a call's is its name
	std::vector<std::string> labels;
	std::vector<ContentValue> items;
	std::vector<ContentValue> fields; // in alphabetical order of their names
	std::string name;                 // the field's, if this value is one
	std::shared_ptr<const std::string> file;
	int line = 0;

	static ContentValue Of(double number);
	static ContentValue Of(std::string_view text);
	static ContentValue Of(std::vector<ContentValue> items);

	bool Is(Kind k) const { return kind == k; }
	bool IsCall(std::string_view name) const { return kind == Kind::Call && text == name; }
	const ContentValue* Find(std::string_view field) const;
	std::string_view Label() const { return labels.empty() ? std::string_view() : std::string_view(labels[0]); }

	// Each fails, naming file and line, when the value is of another kind.
	double Number() const;
	float NumberOr(std::string_view field, float usual) const; // `usual` if the field is missing
	int Integer() const;
	bool Boolean() const;
	const std::string& Text() const;

	// A number, boolean or text as it is written.
	std::string AsText() const;
	// The Lua expression that gives this value again. Fails for a call.
	std::string AsLua() const;

	// Throws an error that begins with "file:line: ".
	[[noreturn]] void Fail(std::string_view message) const;
};

// Reads content files. They are Lua: any name that isn't a variable of the file is a
// call that makes a ContentValue, so loops and functions serve where things repeat.
// Include 'ui/Style' gives what another file returns.
class ContentFile {
public:
	// The calls that stand at the top of the file, in their order. A file that returns a call is that call alone,
	// so it may make more than it uses.
	// A path may end in arguments, "Fence.lua?{length=3}", which the file receives as `...`.
	static std::vector<ContentValue> Read(const std::string& path);
	static bool IsOne(std::string_view path); // whether the path leads to a content file
	static std::vector<ContentValue> Parse(std::string_view text, const std::string& name);

	// The folder that Include looks in.
	static void SetRoot(std::string folder);

	// What a Lua pattern catches in a text; none when it doesn't match.
	static std::optional<std::vector<std::string>> Match(std::string_view text, const std::string& pattern);
};

// Gives all content files a function that the engine answers, such as the height of the ground.
class ContentFunction {
public:
	using Answer = ContentValue (*)(const std::vector<ContentValue>& arguments);
	ContentFunction(const char* name, Answer answer);
};
