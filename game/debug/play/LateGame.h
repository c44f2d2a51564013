#pragma once

// Turns a test game that is about to arrive into a player's game of the third year, with as much in it as a game can
// hold: the story told, everything built and found, barn, fields, bag and storage full, a spouse and a toddler, and all
// machines at work. FieldStart does this for the word "late".
void MakeLateGame();
