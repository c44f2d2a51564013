#pragma once

#include <string_view>

// The animations that widgets and screens play on their tween groups. "In" and "Out" play once; whoever
// opens something waits for them.
namespace CommonTweenID {

inline constexpr std::string_view ON = "On";
inline constexpr std::string_view RESET_ON = "Reset_On";
inline constexpr std::string_view RESET_OFF = "Reset_Off";
inline constexpr std::string_view OFF = "Off";
inline constexpr std::string_view WAIT = "Wait";
inline constexpr std::string_view IN = "In";
inline constexpr std::string_view OUT = "Out";
inline constexpr std::string_view LOOP = "Loop";
inline constexpr std::string_view PRESSED = "Pressed";
inline constexpr std::string_view RELEASED = "Released";
inline constexpr std::string_view SELECT_CURSOR_WAIT = "Select_Cursol_Wait";
inline constexpr std::string_view CONFIRMED = "Confirmed";

}
