#pragma once

#include "engine/base/Binary.h"
#include "engine/base/Task.h"

#include <map>
#include <optional>
#include <string>

enum class SaveType : int { PlayData, SystemData };

// A platform's storage for saved games. Only play data have a slot.
class SaveDataImplBase {
public:
	enum class Side : int { Cloud, Local }; // without a cloud, both are this device

	virtual ~SaveDataImplBase() = default;

	virtual bool IsNetwork() const = 0; // whether there is a cloud
	// False when the save has failed; the old file is then unchanged.
	virtual Task<bool> Save(SaveType type, int32_t slot, Side side, Bytes image) = 0;
	// Empty when there is no such file; no value when the store can't be reached.
	virtual Task<std::optional<Bytes>> Load(SaveType type, int32_t slot, Side side) = 0;
	virtual std::string LocalPath(SaveType type, int32_t slot) const = 0; // path of the file on this device

	// For developers: the platform's own list of games, and copies from this device into its store and back.
	virtual void ShowSavedGameUI() {}
	virtual void DebugStorageiCloud(SaveType type, int32_t slot) {}
	virtual void DebugPopiCloud(SaveType type, int32_t slot) {}
};

// Files on this device, and the saved games of the game service where it has them.
class SaveDataImplAndroid : public SaveDataImplBase {
public:
	bool IsNetwork() const override;
	Task<bool> Save(SaveType type, int32_t slot, Side side, Bytes image) override;
	Task<std::optional<Bytes>> Load(SaveType type, int32_t slot, Side side) override;
	std::string LocalPath(SaveType type, int32_t slot) const override;
	void ShowSavedGameUI() override;

	// The path of a file on this device. It is beside the data folder, and its name begins with that folder's.
	static std::string PathOf(std::string_view name);
};

// Files on this device, and a store of texts by key that the platform carries to others.
class SaveDataImpliOS : public SaveDataImplBase {
public:
	static constexpr std::size_t PracticalPlayDataSize = 200 * 1024; // the largest size that the store takes for a game

	explicit SaveDataImpliOS(std::string storePath) : _storePath(std::move(storePath)) {}

	bool IsNetwork() const override;
	Task<bool> Save(SaveType type, int32_t slot, Side side, Bytes image) override;
	Task<std::optional<Bytes>> Load(SaveType type, int32_t slot, Side side) override;
	std::string LocalPath(SaveType type, int32_t slot) const override;
	void DebugStorageiCloud(SaveType type, int32_t slot) override;
	void DebugPopiCloud(SaveType type, int32_t slot) override;

private:
	bool Store(SaveType type, int32_t slot, const Bytes& image);
	Bytes Fetch(SaveType type, int32_t slot) const; // empty when the store has no such game
	static std::string KeyOf(SaveType type, int32_t slot);
	std::map<std::string, std::string> ReadStore() const;

	std::string _storePath;
};
