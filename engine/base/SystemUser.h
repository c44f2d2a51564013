#pragma once

#include <string>

// The user who is signed in to this machine. A user without a name is called by their id.
std::string SystemUserName();
std::string SystemUserId();
