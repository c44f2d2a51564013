#pragma once

#include <string>

// Who has signed in to this machine. Whoever has no name there is called by the number.
std::string SystemUserName();
std::string SystemUserId();
