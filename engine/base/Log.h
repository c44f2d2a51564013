#pragma once

#include "engine/base/Text.h"

enum class LogLevel { Debug, Info, Warning, Error };

// The developers' log, on the standard error output: Log::Error("no door {}", id).
namespace Log {

void Write(LogLevel level, std::string_view text);
// Messages below this level are dropped. The default is Warning.
void SetLevel(LogLevel lowest);

template <class... Args>
void Debug(fmt::format_string<Args...> format, Args&&... args) {
	Write(LogLevel::Debug, fmt::vformat(format, fmt::make_format_args(args...)));
}
template <class... Args>
void Info(fmt::format_string<Args...> format, Args&&... args) {
	Write(LogLevel::Info, fmt::vformat(format, fmt::make_format_args(args...)));
}
template <class... Args>
void Warning(fmt::format_string<Args...> format, Args&&... args) {
	Write(LogLevel::Warning, fmt::vformat(format, fmt::make_format_args(args...)));
}
template <class... Args>
void Error(fmt::format_string<Args...> format, Args&&... args) {
	Write(LogLevel::Error, fmt::vformat(format, fmt::make_format_args(args...)));
}

// Errors since the start: a run or a test in which the engine caught one has failed.
int ErrorCount();

// A line of the game's own on the standard output, where it waits until much has gathered, the log
// is written, or Flush is called.
void Print(std::string_view line);
// The same, but only when Info is written too: for what a healthy run has thousands of.
void Trace(std::string_view line);
void Flush();

} // namespace Log

// Captures the log while it lives. Errors that it captures aren't counted, so a test
// can expect a failure.
class LogRecorder {
public:
	LogRecorder();
	~LogRecorder();
	LogRecorder(const LogRecorder&) = delete;

	// A line each, such as "Error: no door 3".
	const std::string& Text() const { return _text; }
	int ErrorCount() const { return _errors; }

private:
	friend void Log::Write(LogLevel, std::string_view);

	std::string _text;
	int _errors = 0;
	LogRecorder* _outer;
};
