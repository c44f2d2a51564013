#pragma once

#include "engine/world/Component.h"

// The letters in the mailbox.
// Stand-in: it has no screen yet.
class MailboxController : public Component {
public:
	void Initialize() {}
	void Open() {}
};
