/*
 * Reads the packer's index of table values, gathers the words found in code and content, and keeps
 * only the values whose rows can be reached. Rows may be reached through other rows, so the
 * constructor repeats its pass until no new target turns up. The sources have to be read before
 * that, as each look at a catalogue row goes to the word sets.
 */
#include "tests/content/RowsInUse.h"

#include "engine/assets/Assets.h"

#include <algorithm>
#include <filesystem>
#include <fstream>

namespace fs = std::filesystem;

namespace {

const std::set<std::string> CATALOGUES = {
	"BehaviorTreeAssetParam", "CustomizeModelPath", "EffectFile",     "NavMeshData", "QuestMenuList",
	"StageObjectModel",       "StoneParam",         "TipsImageParam", "UIAssetPath"};

std::vector<RowsInUse::Value> ReadIndex() {
	std::vector<RowsInUse::Value> values;
	std::ifstream index(Assets::PathOf("Assets/Intermediates/dbdata/Index.txt"));
	for (RowsInUse::Value value; std::getline(index, value.row.first, '\t');) {
		for (std::string* column : {&value.row.second, &value.field, &value.target}) std::getline(index, *column, '\t');
		std::getline(index, value.text);
		values.push_back(value);
	}
	return values;
}

// Colons count as letters in code, so that a key stays with its table. Content has keys in quotes or behind a dot.
void AddWords(const fs::path& file, bool isCode, std::set<std::string>& words) {
	std::ifstream text(file);
	for (std::string line; std::getline(text, line);) {
		// The added space ends the last word of a line, which would otherwise never be stored.
		line = line.substr(0, line.find(isCode ? "//" : "--")) + ' ';
		std::size_t begin = 0;
		for (std::size_t at = 0; at < line.size(); at++) {
			if (std::isalnum(uint8_t(line[at])) || line[at] == '_' || (isCode && line[at] == ':')) continue;
			const bool mayBeKey = isCode || (begin > 0 && std::string_view("'\".").find(line[begin - 1]) != line.npos);
			if (mayBeKey) words.insert(line.substr(begin, at - begin));
			begin = at + 1;
		}
	}
}

} // namespace

RowsInUse::RowsInUse() : _values(ReadIndex()) {
	ReadSources();
	// If A points to B and B to C, with B listed first, the first pass finds B and the second C.
	// The set only grows, so the loop ends.
	for (std::size_t known = SIZE_MAX; known != _pointedTo.size();) {
		known = _pointedTo.size();
		for (const Value& value : _values) {
			if (!value.target.empty() && IsInUse(value.row)) _pointedTo.emplace(value.target, value.text);
		}
	}
	// Dropped last, since a later pass could still have reached these rows.
	std::erase_if(_values, [&](const Value& value) { return !IsInUse(value.row); });
}

void RowsInUse::ReadSources() {
	const fs::path content = fs::canonical(Assets::PathOf("Assets/layers.lua")).parent_path();
	for (const auto& file : fs::recursive_directory_iterator(content.parent_path() / "game")) {
		if (file.is_regular_file()) AddWords(file, true, _inCode);
	}
	for (const auto& file : fs::recursive_directory_iterator(content)) {
		// The folder right below the content, so files nested deeper in tables are left out as
		// well.
		const fs::path folder = *file.path().lexically_relative(content).begin();
		if (file.path().extension() == ".lua" && folder != "tables" && folder != "messages")
			AddWords(file, false, _inContent);
	}
}

bool RowsInUse::IsInUse(const Row& row) const { return !CATALOGUES.contains(row.first) || IsNamed(row); }

bool RowsInUse::IsNamed(const Row& row) const {
	auto [record, key] = row;
	std::ranges::transform(record, record.begin(), ::toupper);
	// Code counts on from the first of a series, whose key ends in 00.
	const std::string first = key.substr(0, key.rfind('_')) + "_00";
	// For a key "Oak_07" this also looks for "Oak_00".
	return _pointedTo.contains(row) || _inContent.contains(key) || _inCode.contains(record + "::" + key) ||
		   _inCode.contains(record + "::" + first);
}
