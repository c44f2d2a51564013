/*
 * Passes sign-in requests to the platform's implementation and sends the result to the subscribers
 * of AuthenticatedCallback. On Android the service's answer and a timer both lead to Decide, which
 * accepts the first of them and reports it through CallbackAuthenticate.
 */
#include "game/core/platform/AccountManager.h"

#include "engine/base/Log.h"
#include "engine/world/Publish.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"

namespace account {

COMPONENT(AccountManager)

void AccountImplBase::CallbackAuthenticate(bool isSuccess) {
	Log::Info("[AccountImplBase] CallbackAuthenticate {}", isSuccess ? "True" : "False");
	// Both flags are set before the notice goes out, so a subscriber that asks IsAuthenticated
	// gets the new answer.
	_isAuthenticated = _isSuccess = isSuccess;
	AccountManager::Instance()->AuthenticatedCallback(_isAuthenticated);
}

void AccountImplBase::OnDisplayInfo() const {
	DebugInfoDisplay& display = IDebugRoot::Instance()->DebugInfoDisplay();
	if (_isAuthenticated) {
		const GameService& service = GameService::Current();
		display.AddTextL("Authentication successful\n");
		display.AddTextL("local user name : " + service.UserName() + "\n");
		display.AddTextL("local user id   : " + service.UserId() + "\n");
	} else {
		display.AddTextL("Authentication failed\n");
	}
}

void AccountImplAndroid::Authenticate() {
	if (_isCalled) {
		CallbackAuthenticate(true);
		return;
	}
	_isCalled = true;
	_isCallbackFinished = false;
	GameService::Current().Authenticate(Handler());
	TimeOut().Forget();
}

void AccountImplAndroid::ManuallyAuthenticate() { GameService::Current().ManuallyAuthenticate(Handler()); }

GameService::SignInHandler AccountImplAndroid::Handler() {
	// The service may hold this handler for longer than the object lives, so it keeps a weak
	// pointer, and an answer that comes too late is dropped. This needs an object owned by a
	// shared_ptr, as Initialize creates it.
	return [self = weak_from_this()](GameService::SignInStatus status) {
		if (auto alive = self.lock()) static_cast<AccountImplAndroid&>(*alive).Decide(status);
	};
}

Task<> AccountImplAndroid::TimeOut() {
	co_await Seconds(30);
	Decide(GameService::SignInStatus::Canceled);
}

void AccountImplAndroid::Decide(GameService::SignInStatus status) {
	// The timer isn't cancelled. If the service answers after 3 seconds, the timer's Canceled at
	// 30 seconds ends here.
	if (_isCallbackFinished) return;
	_isCallbackFinished = true;
	_status = status;
	CallbackAuthenticate(status == GameService::SignInStatus::Success);
}

void AccountManager::Authenticate() {
	if (_impl) _impl->Authenticate();
}

void AccountManager::ManuallyAuthenticate() {
	if (_impl) _impl->ManuallyAuthenticate();
}

void AccountManager::OnDisplayInfo() const {
	auto debug = IDebugRoot::Instance();
	if (_impl && debug->IsDispInfo() && debug->IsDispAccountInfo()) _impl->OnDisplayInfo();
}

} // namespace account
