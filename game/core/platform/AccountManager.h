#pragma once

#include "game/core/platform/GameService.h"
#include "game/core/update/SingletonBehaviour.h"

#include "engine/base/Notice.h"
#include "engine/base/Task.h"

#include <memory>

namespace account {

// The sign-in of one platform. This base has no service, and succeeds at once.
class AccountImplBase : public std::enable_shared_from_this<AccountImplBase> {
public:
	virtual ~AccountImplBase() = default;

	bool IsAuthenticated() const { return _isAuthenticated; }
	bool IsSuccess() const { return _isSuccess; }

	virtual void Authenticate() { CallbackAuthenticate(true); }
	virtual void ManuallyAuthenticate() { CallbackAuthenticate(true); }
	void OnDisplayInfo() const;

protected:
	void CallbackAuthenticate(bool isSuccess);

private:
	bool _isAuthenticated = false;
	bool _isSuccess = false;
};

// Asks the game service, with a timeout of 30 seconds. The first answer counts; later
// requests are answered with success.
class AccountImplAndroid : public AccountImplBase {
public:
	void Authenticate() override;
	void ManuallyAuthenticate() override;

private:
	GameService::SignInHandler Handler();
	Task<> TimeOut();
	void Decide(GameService::SignInStatus status);

	GameService::SignInStatus _status = GameService::SignInStatus::InternalError;
	bool _isCalled = false;
	bool _isCallbackFinished = false;
};

// Signs the player in to the game service, for achievements and saves that live there.
class AccountManager : public SingletonBehaviour<AccountManager> {
public:
	void Initialize() { _impl = std::make_shared<AccountImplAndroid>(); }

	// Authenticate and ManuallyAuthenticate do nothing before Initialize.
	void Authenticate();
	void ManuallyAuthenticate();
	Notice<bool> AuthenticatedCallback; // true: signed in

	bool IsAuthenticated() const { return _impl && _impl->IsAuthenticated(); }
	bool IsSuccess() const { return _impl && _impl->IsSuccess(); }

	void OnDisplayInfo() const;
	void SetUpdatePriority() override { InvalidAllUpdate(); }

private:
	std::shared_ptr<AccountImplBase> _impl;
};

} // namespace account
