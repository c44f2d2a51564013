/*
 * Follows an animal's kind through the master tables: its character row names a
 * DomesticAnimalParam row, which in turn names the riding and category rows. Only IsAnimalKind
 * checks that the rows exist, so the other functions expect a kind that passes it.
 */
#include "game/barn/AnimalKinds.h"

#include "game/masterdata/TableAccessor.h"
#include "masterdata/AnimalCategory.h"
#include "masterdata/AnimalRiding.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/DomesticAnimalParam.h"

namespace farm {

bool IsAnimalKind(Id<CHARACTERPARAM> kind) {
	const auto characters = TableAccessor::CharacterParam();
	// The order matters: param is read only once the character row is known to exist.
	return kind >= CHARACTERPARAM::Caf_01 && characters->HasRecord(kind) && characters->param(kind) > 0 &&
		   TableAccessor::DomesticAnimalParam()->HasRecord(characters->param(kind));
}

const DOMESTICANIMALPARAM& AnimalParamOf(Id<CHARACTERPARAM> kind) {
	return TableAccessor::DomesticAnimalParam()->GetDataFromIndex(TableAccessor::CharacterParam()->param(kind));
}

const ANIMALRIDING& RidingParamOf(Id<CHARACTERPARAM> kind) {
	return TableAccessor::AnimalRiding()->Item(AnimalParamOf(kind).riding);
}

AnimalCategory CategoryOf(Id<CHARACTERPARAM> kind) {
	// The cast relies on AnimalCategory having the same numbers as the table's column.
	return AnimalCategory(TableAccessor::AnimalCategory()->category(AnimalParamOf(kind).category));
}

HouseType HouseOf(Id<CHARACTERPARAM> kind) {
	return CategoryOf(kind) == AnimalCategory::Pet ? HouseType::MyHouse : HouseType::AnimalHouse;
}

}
