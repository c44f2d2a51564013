#pragma once

#include "engine/base/Log.h"

#include <algorithm>
#include <string>
#include <vector>

#include <gtest/gtest.h>

// For a test in which something is meant to fail. While it lives, each of the named texts must be logged, and
// no error that holds none of them.
//
//	ExpectedLog log({"there is no door 3"});
class ExpectedLog : public LogRecorder {
public:
	explicit ExpectedLog(std::initializer_list<std::string> texts) : _texts(texts) {}
	~ExpectedLog() {
		for (const std::string& text : _texts) {
			EXPECT_NE(Text().find(text), std::string::npos) << "'" << text << "' isn't in the log:\n" << Text();
		}
		for (const std::string_view line : Text::Split(Text(), '\n')) {
			const auto isIn = [&](const std::string& text) { return line.find(text) != line.npos; };
			EXPECT_TRUE(!line.starts_with("Error: ") || std::ranges::any_of(_texts, isIn)) << line;
		}
	}

private:
	std::vector<std::string> _texts;
};
