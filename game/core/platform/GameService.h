#pragma once

#include "engine/base/Notice.h"
#include "engine/base/Task.h"

#include <memory>
#include <string>
#include <vector>

class SavedGames;

// A platform's service for its players: sign-in, achievements and, on some platforms, saved games.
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

	// Takes the service's own id. False when the service can't be reached.
	virtual Task<bool> UnlockAchievement(std::string id);
	// The same for one that a loaded game brings along.
	virtual Task<bool> RepeatAchievement(std::string id) { return UnlockAchievement(std::move(id)); }
	virtual Task<std::vector<std::string>> LoadAchievements(); // the ids of all achievements, unlocked or not
	virtual void ShowAchievementList() {}

	// Null when the service doesn't keep saved games, or can't be reached.
	virtual SavedGames* SavedGamesClient() { return nullptr; }
};

// Replaces the service on platforms without one. The player is the system's user, and is always signed in.
// Achievements are stored in the file "achievements". Saved games are stored in a second folder, if one is given.
class LocalProfile : public GameService {
public:
	explicit LocalProfile(std::string savedGamesFolder = {});
	~LocalProfile() override;

	// A platform's service shows these itself. Here the game's screens do.
	static Notice<const std::string&>& EarnedNotice(); // an achievement that is new to the file
	static Notice<>& ShowListNotice();

	void Authenticate(SignInHandler handler) override { handler(SignInStatus::Success); }
	void ManuallyAuthenticate(SignInHandler handler) override { handler(SignInStatus::Success); }
	std::string UserName() const override;
	std::string UserId() const override;
	Task<bool> UnlockAchievement(std::string id) override;
	Task<bool> RepeatAchievement(std::string id) override;
	void ShowAchievementList() override { ShowListNotice()(); }
	SavedGames* SavedGamesClient() override { return _savedGames.get(); }

private:
	std::unique_ptr<SavedGames> _savedGames;
};
