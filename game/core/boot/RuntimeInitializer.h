#pragma once

// The start of the game: creates all managers, which live until the game quits.
namespace RuntimeInitializer {

// The quality of the picture on each platform.
enum class QualitySettingsId { Switch_TV, Switch_Hand, PS4, PS5, Xbox, XboxX, Steam, Android, iOS };

// Creates the update root and the basic managers.
void InitializeSingletonUtil();
void InitializeInputSystem();

// Creates all other managers, in an order in which each can rely on the earlier ones. isAsync: the caller loads
// sounds, effects and screens in the background.
void InitializeApplication(bool isAsync);
bool IsInitialized();

} // namespace RuntimeInitializer
