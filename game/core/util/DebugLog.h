#pragma once

#include <string>
#include <string_view>
#include <type_traits>

namespace Tevrin {

// The developers' own log, on the standard output. A message is a text, or a function that
// makes one and is called only in builds with KESTLE_LOG_ENABLE:
//
//	DebugLog::Log([&] { return Format("{} doors", CountDoors()); });
class DebugLog {
public:
	template <class Message>
	static void Log(const Message& msg) {
		Write("Log", msg);
	}
	template <class Message>
	static void LogAssertion(const Message& msg) {
		Write("LogAssertion", msg);
	}
	template <class Message>
	static void LogError(const Message& msg) {
		Write("LogError", msg);
	}
	template <class Message>
	static void LogWarning(const Message& msg) {
		Write("LogWarning", msg);
	}

	static void WriteLine(std::string_view level, std::string_view text);

private:
	template <class Message>
	static void Write(std::string_view level, const Message& msg) {
#ifdef KESTLE_LOG_ENABLE
		if constexpr (std::is_invocable_v<const Message&>) {
			WriteLine(level, msg());
		} else {
			WriteLine(level, msg);
		}
#endif
	}
};

} // namespace Tevrin
