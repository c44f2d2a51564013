#include "tests/TestFolder.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <string>

#include <unistd.h>

namespace {

// The engine catches errors so that the game goes on; a test must not go on with them. One that expects
// errors hears them with a LogRecorder.
class FailOnLoggedErrors : public testing::EmptyTestEventListener {
	void OnTestStart(const testing::TestInfo&) override { _before = Log::ErrorCount(); }
	void OnTestEnd(const testing::TestInfo&) override {
		EXPECT_EQ(Log::ErrorCount(), _before) << "errors were caught and logged";
	}

	int _before = 0;
};

} // namespace

// Tests run side by side, each in a program of its own.
const std::string& TestFolder() {
	static const std::string folder =
		std::filesystem::temp_directory_path() / ("dellby-tests-" + std::to_string(getpid())) / "";
	std::filesystem::create_directories(folder);
	return folder;
}

int main(int argc, char** argv) {
	Files::SetDataFolder(TestFolder() + "files"); // never the player's own
	// A new game speaks the system's language, and the tests read English.
	setenv("LANG", "en", 1);
	unsetenv("LANGUAGE");
	testing::InitGoogleTest(&argc, argv);
	// First, so that it comes before the printer, which it must do to be heard.
	testing::TestEventListeners& listeners = testing::UnitTest::GetInstance()->listeners();
	testing::TestEventListener* printer = listeners.Release(listeners.default_result_printer());
	listeners.Append(new FailOnLoggedErrors);
	listeners.Append(printer);
	const int result = RUN_ALL_TESTS();
	std::filesystem::remove_all(TestFolder());
	return result;
}
