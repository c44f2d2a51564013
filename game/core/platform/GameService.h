#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Task.h"

#include <memory>
#include <string>
#include <vector>

class SavedGames;

// What a platform offers to its players beside the game itself: it knows who plays, remembers their
// achievements and may keep their saved games.
class GameService {
public:
	enum class SignInStatus : int { Success = 0, InternalError = 1, Canceled = 2 };
	using SignInHandler = Delegate<void(SignInStatus)>;

	static GameService& Current();
	// Replaces the service. Null selects the local profile.
	static void Use(std::unique_ptr<GameService> service);

	virtual ~GameService() = default;

	// The handler may be called at once, later or never.
	virtual void Authenticate(SignInHandler handler) = 0;
	// Signs in at the player's request; the service may show its own dialog.
	virtual void ManuallyAuthenticate(SignInHandler handler) = 0;

	virtual std::string UserName() const = 0;
	virtual std::string UserId() const = 0;

	// Achievements have the service's own ids. False when it can't take one now.
	virtual Task<bool> UnlockAchievement(std::string id);
	virtual Task<std::vector<std::string>> LoadAchievements(); // all that it knows, earned or not
	virtual void ShowAchievementList() {}

	// None when the service doesn't keep saved games, or can't be reached.
	virtual SavedGames* SavedGamesClient() { return nullptr; }
};

// Where there is no service, the user of the system plays, who is always signed in. Their achievements
// stand in the file "achievements". Saved games are kept in a second folder when one is given.
class LocalProfile : public GameService {
public:
	explicit LocalProfile(std::string savedGamesFolder = {});
	~LocalProfile() override;

	void Authenticate(SignInHandler handler) override { handler(SignInStatus::Success); }
	void ManuallyAuthenticate(SignInHandler handler) override { handler(SignInStatus::Success); }
	std::string UserName() const override;
	std::string UserId() const override;
	Task<bool> UnlockAchievement(std::string id) override;
	SavedGames* SavedGamesClient() override { return _savedGames.get(); }

private:
	std::unique_ptr<SavedGames> _savedGames;
};
