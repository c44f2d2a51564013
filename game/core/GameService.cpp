/*
 * Holds the one service that tells who plays, starting with the system's user.
 */
#include "game/core/GameService.h"

#include <pwd.h>
#include <unistd.h>

namespace {

class LocalProfile : public GameService {
public:
	void Authenticate(SignInHandler handler) override { handler(SignInStatus::Success); }
	void ManuallyAuthenticate(SignInHandler handler) override { handler(SignInStatus::Success); }

	std::string UserName() const override {
		const passwd* user = getpwuid(getuid());
		// A user without a password entry is named by number, such as 1000.
		return user ? user->pw_name : UserId();
	}
	std::string UserId() const override { return std::to_string(getuid()); }
};

std::unique_ptr<GameService>& Chosen() {
	static std::unique_ptr<GameService> service = std::make_unique<LocalProfile>();
	return service;
}

}

GameService& GameService::Current() { return *Chosen(); }

void GameService::Use(std::unique_ptr<GameService> service) {
	// The former service is destroyed here, so references from Current mustn't be kept across this
	// call.
	Chosen() = service ? std::move(service) : std::make_unique<LocalProfile>();
}
