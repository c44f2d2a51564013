#pragma once

// The start of the game: makes everything that lives from the first scene to the last.
namespace RuntimeInitializer {

// Makes the update root and the basic managers.
void InitializeSingletonUtil();
void InitializeInputSystem();

// All other managers, in their order. isAsync: sound, effects and screens are loaded by the caller,
// while the game goes on.
void InitializeApplication(bool isAsync);
bool IsInitialized();

} // namespace RuntimeInitializer
