#pragma once

#include <filesystem>

struct Schema;

// Packs the rows of every table, written as Lua calls in `<subject>/<Table>.lua`, into `<Table>.bytes`. The subject is
// the name of the schema file that describes the table.
// Refuses, with file and line, whatever a reader of the tables couldn't use.
// Index.txt lists what each row names, for people and tests: table, row, field, the table that the field points to
// (none for a text) and the value, with tabs between them.
void PackTables(const Schema& schema, const std::filesystem::path& rows, const std::filesystem::path& packed);
