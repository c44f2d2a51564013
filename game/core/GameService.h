#pragma once

#include "engine/base/Delegate.h"

#include <memory>
#include <string>

// What a platform offers to its players beside the game itself: it knows who plays. Where
// there is no such service, a local profile stands for it: the user of the system, who is
// always signed in.
class GameService {
public:
	enum class SignInStatus : int { Success = 0, InternalError = 1, Canceled = 2 };
	using SignInHandler = Delegate<void(SignInStatus)>;

	static GameService& Current();
	// Another service from now on; none: the local profile.
	static void Use(std::unique_ptr<GameService> service);

	virtual ~GameService() = default;

	// The handler may be called at once, later or never.
	virtual void Authenticate(SignInHandler handler) = 0;
	// As the player's own wish, with whatever the service has to ask.
	virtual void ManuallyAuthenticate(SignInHandler handler) = 0;

	virtual std::string UserName() const = 0;
	virtual std::string UserId() const = 0;
};
