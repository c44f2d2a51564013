#include <cstdio>
#include <cstring>
#include <exception>

#include "engine/base/SourceFiles.h"
#include "tools/tables/Headers.h"
#include "tools/tables/Packer.h"
#include "tools/tables/Schema.h"

// tables headers SCHEMA FOLDER              writes the headers of all tables
// tables pack SCHEMA ROWS FOLDER [LABELS]   packs their rows, which may name the texts of that list
int main(int argc, char** argv) try {
	if (argc == 4 && !strcmp(argv[1], "headers")) {
		WriteHeaders(ReadSchema(argv[2]), argv[3]);
	} else if ((argc == 5 || argc == 6) && !strcmp(argv[1], "pack")) {
		const Depfile depfile;
		Schema schema = ReadSchema(argv[2]);
		if (argc == 6) ReadLabels(schema, argv[5]);
		PackTables(schema, argv[3], argv[4]);
		depfile.WriteFor(argv[4] + std::string("/packed"));
	} else {
		fputs("usage: tables headers SCHEMA FOLDER | tables pack SCHEMA ROWS FOLDER [LABELS]\n", stderr);
		return 2;
	}
	return 0;
} catch (const std::exception& error) {
	fprintf(stderr, "%s\n", error.what());
	return 1;
}
