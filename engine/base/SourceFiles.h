#pragma once

#include <filesystem>
#include <set>
#include <string>
#include <string_view>
#include <vector>

// Content as it lies on the disk.
namespace SourceFiles {

// The whole file. Throws when there is none.
std::string Read(const std::string& path);

// All files below a folder whose names end like that, sorted; none when there is no such folder.
std::vector<std::filesystem::path> Below(const std::filesystem::path& folder, std::string_view ending);

} // namespace SourceFiles

// The list of all that a packing tool has read, by which the build knows when to run the tool again. What is read
// counts from the making of this object on.
class Depfile {
public:
	Depfile();
	~Depfile();
	Depfile(const Depfile&) = delete;

	// Writes the list into the working folder, under the name of the tool's output with a ".d" behind it: what lies
	// beside the output is the game's.
	void WriteFor(const std::string& output) const;

	// A folder changes when a file in it comes or goes. A path where nothing is stands for its folder.
	static void Note(const std::filesystem::path& path);

private:
	std::set<std::filesystem::path> _paths;
};
