#pragma once

#include <string>
#include <string_view>
#include <vector>

// Private to engine/assets: finds the file that makes an asset which has no file of its own. A folder's
// Recipes.lua lists them; the first line whose Lua pattern matches the whole name of the asset wins.
//
//	Recipe 'Ags_(%d+)_(%d+)' 'models/crops/Roots'
//
// The recipe receives the name and what the pattern caught: local name, kind, phase = ...
class Recipes {
public:
	// Reads the list at that path.
	explicit Recipes(const std::string& path);

	// The key of the recipe with its arguments; empty when none answers to the name.
	std::string KeyFor(std::string_view name) const;

private:
	struct Recipe {
		std::string pattern, file;
	};
	std::vector<Recipe> _recipes;
};
