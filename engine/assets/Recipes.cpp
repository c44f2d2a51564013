/*
 * Turns the name of an asset into the key of the file that makes it, by trying the patterns in the
 * order of the list.
 */
#include "engine/assets/Recipes.h"

#include "engine/assets/ContentValue.h"

Recipes::Recipes(const std::string& path) {
	for (const ContentValue& value : ContentFile::Read(path)) {
		if (!value.IsCall("Recipe") || value.labels.size() != 2) value.Fail("Recipe 'pattern' 'file' expected");
		// The anchors make a pattern match the whole name, not a part of it.
		_recipes.push_back({"^" + value.labels[0] + "$", value.labels[1]});
	}
}

std::string Recipes::KeyFor(std::string_view name) const {
	for (const Recipe& recipe : _recipes) {
		const std::optional<std::vector<std::string>> caught = ContentFile::Match(name, recipe.pattern);
		if (!caught) continue;
		// What the pattern caught is passed as text: for 'Ags_(%d+)_(%d+)', Ags_2_5 hands over the
		// name, then the texts 2 and 5.
		std::string key = "Assets/" + recipe.file + ".lua?" + ContentValue::Of(name).AsLua();
		for (const std::string& part : *caught) key += "," + ContentValue::Of(part).AsLua();
		return key;
	}
	return {};
}
