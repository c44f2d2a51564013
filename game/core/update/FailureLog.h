#pragma once

#include <string>
#include <vector>

class Object;

// Logs the errors of callees that are called in every frame, each error once.
class FailureLog {
public:
	// Call it inside a catch block. `culprit` is null when the object has destroyed itself.
	void LogCaught(const Object* culprit);

private:
	std::vector<std::string> _logged;
};
