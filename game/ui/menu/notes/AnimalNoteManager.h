#pragma once

#include "engine/world/Component.h"

namespace ui {

// The notes on the player's animals, and the choice of one for a contest.
// Stand-in: it has no screen yet.
class AnimalNoteManager : public Component {
public:
	enum class NoteType { Normal, AnimalHouse, MyHouse, HorseRiding, Evaluation_AnimalHouse = 5, Evaluation_MyHouse };

	static bool IsAnimalExist(NoteType type, int32_t category) { return false; }
	void Initialize(NoteType type) {}
	void Open() {}
};

}
