#pragma once

#include "tests/PlayedGame.h"

#include <deque>
#include <random>
#include <set>
#include <string>
#include <vector>

// Plays at random with all three devices, but with open eyes: it goes up to whatever can be used and presses the
// buttons that it sees, so that it gets into talks, shops and menus. Between its inputs it takes a few short cuts that
// leave the game as a player could have: it skips a long walk, lets hours pass and finds goods.
class Explorer {
public:
	Explorer(PlayedGame& game, unsigned seed) : _game(game), _chance(seed) {}

	bool CutsItFine = false; // It often begins things at the last moment, or with the last of its strength.

	// Does something for a second or a few. Throws when the controls are locked.
	void Act();
	// Backs out of whatever is open and sits through whatever runs, until the player can walk. Throws if that never
	// comes.
	void RegainControl();
	// Goes to the thing of that name, if there is one, and plays about with whatever it opens.
	void Try(std::string_view name);

	std::string Diary() const;                                  // its last deeds, a line each
	const std::set<std::string>& Seen() const { return _seen; } // the names of the events and buttons that it has met

private:
	void Roam();
	void UseSomething();
	void Use(SceneObject& thing);
	void Approach(Vector3 place);
	void CutItFine();
	void TakeShortCut();
	void CallOnSomebody();
	void FindGoods();

	void WorkTheScreen();
	void BackOut();
	void TapAButton(const std::vector<Ref<SceneObject>>& buttons);
	void Fidget();
	void TypeAName();
	void ChangeDevice();
	void Press(PadButton button, float seconds = 0); // or the key that stands for it

	void ProveControls();
	void Insist(std::string_view wish, Delegate<bool()> succeeds);
	void ReturnToItsGame();
	bool CanWalk(Playtester::Device device);
	bool CanOpenMenu(Playtester::Device device);

	void Look();
	void Note(std::string_view deed);
	bool Chance(float share) { return Between(0, 1) < share; }
	float Between(float least, float most) { return std::uniform_real_distribution(least, most)(_chance); }
	Vector2 Spot() { return {Between(0, 1920), Between(0, 1080)}; }
	Vector2 Direction() { return Vector2(Between(-1, 1), Between(-1, 1)).Normalized(); }
	template <class List>
	auto OneOf(const List& list) {
		return std::data(list)[_chance() % std::size(list)];
	}
	bool ByTouch() const { return _game.GetDevice() == Playtester::Device::Touch; }

	PlayedGame& _game;
	std::mt19937 _chance;
	double _nextProof = 0; // when it next makes sure that the controls still work
	bool _isHasty = false; // it doesn't wait for windows to come in and go out
	std::deque<std::string> _diary;
	std::set<std::string> _seen;
};
