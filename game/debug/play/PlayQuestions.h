#pragma once

class Script;

// What a play script can ask about the game: the things that a player sees, and that need no frame to find out.
//
//	Shows 'Close'   CanChoose 'Continue'   TextOf 'DayClock/Date'   Flag(211)   Position()
//	IsBusy()              -- a scene, a piece of work or a travel has the controls
//	IsOutdoors()   IsChoosingItem()   Task()   -- the story's to-do, by its key
//	Clock()               -- { year, season, day, hour, minute, weather }; the dates count from 1
//	Money()   Takings()   Stamina()   Water()  -- Takings: all that the shipping box has paid
//	Has 'Seed_Tnp_01'     -- how many are in the bag, of any grade
//	Bag()                 -- its stacks: { key, name, count, price, tab, slot }
//	Where 'Dorrit'        -- the place of an object, or nil
//	OnTheMap 'Dorrit'     -- the place of a villager who is out of doors, however far away
//	Tiles()               -- of the open fields: { place, field, holds, isTilled, isWet }, where holds is
//	                      -- 'nothing', 'crop', 'harvest', 'weed', 'stone' or 'item'. Tile(place) gives one.
//	Animals()             -- { place, name, kind, hasProduce, isSick }; only those in sight have a place
//	Trees()   Rocks()   EmptyTroughs()   Eggs()   TuftsToMow()   -- lists of places
//	Finds 'Mr_01_01'      -- where such things lie, as a list of places
//	MineFloor()           -- from 1; 0 outside
//	MineCells()           -- what a dowse and the tools find there: { place, from, holds, item }, where holds is 'rock',
//	                      -- 'buried', 'buried stair' or 'stair', and from is free floor beside it
//	Fishing()             -- nil, or an outing: { state, isRunning, fish }; see FishingController.h
//	Bottle()              -- { happiness, limit }
//	Census()              -- { megabytes, components, errors }
//
// A place is a list of x, y and z, as the deeds take it.
void BindPlayQuestions(Script& script);
