#pragma once

#include <filesystem>

struct Schema;

// Writes a header for each table, one with the names of its keys, and the list of all tables.
void WriteHeaders(const Schema& schema, const std::filesystem::path& folder);
