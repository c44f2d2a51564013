#pragma once

#include "game/masterdata/Id.h"

struct ANIMALRIDING;
struct CHARACTERPARAM;
struct DOMESTICANIMALPARAM;

// What follows from an animal's kind, which is its row of CharacterParam.
namespace farm {

enum class HouseType : int32_t { AnimalHouse, MyHouse }; // the barn, and the pets' corner of the player's home
enum class AnimalCategory : int32_t { AnimalL, AnimalS, Pet };

bool IsAnimalKind(Id<CHARACTERPARAM> kind);
const DOMESTICANIMALPARAM& AnimalParamOf(Id<CHARACTERPARAM> kind);
const ANIMALRIDING& RidingParamOf(Id<CHARACTERPARAM> kind);
AnimalCategory CategoryOf(Id<CHARACTERPARAM> kind);
HouseType HouseOf(Id<CHARACTERPARAM> kind);

}
