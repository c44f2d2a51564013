#pragma once

#include "engine/base/EnumNames.h"

#include <gtest/gtest.h>

#include <string>

// Names each run of a test as its parameter, a member of an enumeration, is named:
//
//	INSTANTIATE_TEST_SUITE_P(, FieldWork, testing::Values(Device::Touch, Device::Pad), BY_NAME);
inline constexpr auto BY_NAME = [](const auto& test) { return std::string(EnumName(test.param)); };
