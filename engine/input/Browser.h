#pragma once

#include <string>

// The player's web browser.
namespace Browser {

// Shows a page of the web, or one that comes with the game ("Assets/Support.html"). Any other address is refused.
// Without a display, it only logs the address.
void Open(const std::string& url);

} // namespace Browser
