/*
 * Sends log messages to the innermost living LogRecorder or, without one, to standard error, while
 * Print gathers the game's own lines on the buffered standard output. The level, error count,
 * listener and current recorder are shared by the whole program.
 */
#include "engine/base/Log.h"

#include "engine/base/LogListener.h"

#include <cstdio>

namespace {

LogLevel lowestLevel = LogLevel::Warning;
int errorCount = 0;
void (*errorListener)(std::string_view) = nullptr;
LogRecorder* recorder = nullptr;

// Each start prints thousands of lines about the tables, so the output is buffered even for a terminal.
[[maybe_unused]] const int buffered = std::setvbuf(stdout, nullptr, _IOFBF, 1 << 16);

} // namespace

namespace Log {

void Write(LogLevel level, std::string_view text) {
	// Indexed by LogLevel, so the names must stay in the order of its members.
	constexpr const char* names[] = {"Debug", "Info", "Warning", "Error"};
	const std::string line = Format("{}: {}\n", names[static_cast<int>(level)], text);
	// Comes before the recorder's early return, so the listener hears of captured errors, too.
	if (level == LogLevel::Error && errorListener) errorListener(text);
	if (recorder) {
		// A recorder receives messages of every level, whatever SetLevel says.
		recorder->_text += line;
		recorder->_errors += level == LogLevel::Error;
		return;
	}
	errorCount += level == LogLevel::Error;
	if (level < lowestLevel) return;
	// Puts the buffered lines out first, so both outputs keep their order when they share a
	// terminal.
	Flush();
	std::fwrite(line.data(), 1, line.size(), stderr);
}

void SetLevel(LogLevel lowest) { lowestLevel = lowest; }

void SetErrorListener(void (*listener)(std::string_view text)) { errorListener = listener; }

int ErrorCount() { return errorCount; }

void Print(std::string_view line) {
	std::fwrite(line.data(), 1, line.size(), stdout);
	std::fputc('\n', stdout);
}

void Trace(std::string_view line) {
	if (lowestLevel <= LogLevel::Info) Print(line);
}

void Flush() { std::fflush(stdout); }

} // namespace Log

// Recorders form a stack through _outer, so they must end in the reverse order of their creation,
// as local variables do.
LogRecorder::LogRecorder() : _outer(recorder) { recorder = this; }
LogRecorder::~LogRecorder() { recorder = _outer; }
