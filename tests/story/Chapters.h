#pragma once

#include "tests/story/StoryPlayer.h"

#include <set>
#include <string>

// The flags of beats, chapters, bottles and what they have opened, as each chapter leaves them.
namespace chapters {

std::set<int> FlagsAfter(int chapter);
std::set<int> FlagsNow();

// The words of a FieldStart for a game in which the chapter before has just ended.
std::string Before(int chapter);
// Gives such a game what flags alone don't: the level of its bottle, the story's tools and the next to-do.
void Prepare(StoryPlayer& game, int chapter);

}
