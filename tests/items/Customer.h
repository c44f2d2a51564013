#pragma once

#include "masterdata/FastTravelKeys.h"
#include "tests/ParameterNames.h"
#include "tests/farm/Farmer.h"

#include <gtest/gtest.h>

// A test game with an empty bag and 1,000 G, played by finger or by pad.
class Customer : public testing::TestWithParam<Playtester::Device> {
public:
	static constexpr int32_t PURSE = 1000;
	static constexpr auto TURNIP = ITEMPARAM::CropLv1_Tnp_01;

	static void EmptyTheBag(); // but for the tools
	static void Give(item::ItemId item, int32_t count);

protected:
	explicit Customer(const std::string& words = "10:00");

	bool IsPad() const { return GetParam() == Playtester::Device::Pad; }
	// The one way or the other, with time for windows to come and go.
	void Operate(std::initializer_list<PadButton> buttons, std::initializer_list<const char*> taps);
	void Appears(const char* name);
	void GoTo(FASTTRAVEL::Defs place);
	void Use(const char* thing); // Out of doors; the way there is walked by the stick.
	void TalkUntil(const char* shown);
	void TalkToTheEnd();
	void ExpectTheFieldBack();

	Farmer game;
};

#define BY_TOUCH_AND_PAD(Suite)                                                                                        \
	INSTANTIATE_TEST_SUITE_P(, Suite, testing::Values(Playtester::Device::Touch, Playtester::Device::Pad), BY_NAME)
