#pragma once

#include <set>
#include <string>
#include <utility>
#include <vector>

// Tells which rows of the tables the game can get to, from the packer's index and the game's sources.
//
// Some tables are catalogues with spare keys: models, pictures, effects and the like. A row of one is in use when a
// row in use points to it, or when code or content names its key. All rows of the other tables are in use.
class RowsInUse {
public:
	using Row = std::pair<std::string, std::string>; // table and key

	// A text of a row, or a reference to a row of the target.
	struct Value {
		Row row;
		std::string field, target, text;
	};

	// Needs a running engine.
	RowsInUse();

	// All values of the rows in use.
	const std::vector<Value>& Values() const { return _values; }
	// Whether another row in use, code or content names it.
	bool IsNamed(const Row& row) const;

private:
	void ReadSources();
	bool IsInUse(const Row& row) const;

	std::vector<Value> _values;
	std::set<Row> _pointedTo;
	std::set<std::string> _inCode;    // such as "ITEMPARAM::Food_01"
	std::set<std::string> _inContent; // outside the tables and texts
};
