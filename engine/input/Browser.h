#pragma once

#include <string>

// The player's web browser.
namespace Browser {

// Shows a page of the web; any other address than https is refused. Without a display, it only logs the address.
void Open(const std::string& url);

} // namespace Browser
