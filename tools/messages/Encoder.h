#pragma once

#include <functional>
#include <map>
#include <string>
#include <string_view>

struct Schema;

// Turns a text as people write it, with its codes in braces, into the bytes of a message file.
// content/messages/README.md has the codes.
class Encoder {
public:
	// Colours by name, as "#RRGGBB" or "#RRGGBBAA".
	Encoder(const Schema& tables, std::map<std::string, std::string> colors)
		: _tables(tables), _colors(std::move(colors)) {}

	// Without the 0 that ends it. Throws when a code is broken. Calls back with each label of another
	// message that the text contains.
	std::string Encode(std::string_view text, const std::function<void(std::string_view)>& contains) const;

private:
	std::string EncodeCode(std::string_view code, const std::function<void(std::string_view)>& contains) const;
	unsigned ColorOf(std::string_view name) const;

	const Schema& _tables;
	std::map<std::string, std::string> _colors;
};
