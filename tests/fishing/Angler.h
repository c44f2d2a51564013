#pragma once

#include "game/fishing/FishingController.h"
#include "tests/farm/Farmer.h"

// A test game at the water, with the deeds of an outing.
class Angler : public Farmer {
public:
	using State = fishing::FishingState;
	enum class Style {
		Careful, // lets go a third of a second after a run begins, and takes hold as late
		Careless // never lets go
	};

	// The spot is named as its row. The fishing tip has been seen already, and the bag has no bait.
	Angler(const std::string& words, std::string_view spot, Device device);

	fishing::FishingController& Spot() const { return *_spot; }
	void LookAt(std::string_view spot);
	int Shadows() const { return _spot->Host().ChildCount(); }
	void Await(State state, float limit = PATIENCE);
	static void TakeRod(int level);

	void BeginOuting(); // until the carousel is open
	void ChooseBait();  // the one under the cursor
	void Cast();        // at the middle of the spot
	void Strike();      // when a fish bites
	State Fight(Style style);
	void ReadMessage(); // until the carousel is open again, or the outing is over
	void EndOuting();
	// All from the choice of bait to the end of the fight.
	State Fish(Style style);

	void SetHolding(bool holds);
	void ExpectAllGivenBack();

private:
	Ref<fishing::FishingController> _spot;
	bool _holds = false;
};
