/*
 * Looks up the real user id's name, with the number as fallback.
 */
#include "engine/base/SystemUser.h"

#include <pwd.h>
#include <unistd.h>

std::string SystemUserName() {
	const passwd* user = getpwuid(getuid());
	return user ? user->pw_name : SystemUserId();
}

std::string SystemUserId() { return std::to_string(getuid()); }
