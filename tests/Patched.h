#pragma once

#include <type_traits>
#include <utility>

// Changes a switch of the game while it lives, or a field of a table's row, for cases that the game's own rows don't
// have.
//
//	const Patched broken(TableAccessor::Scene()->Item(SCENE::VillageHall).fileName, "Nowhere");
template <class T>
class Patched {
public:
	Patched(const T& field, std::type_identity_t<T> value)
		: _field(const_cast<T&>(field)), _before(std::exchange(_field, value)) {}
	Patched(const Patched&) = delete;
	~Patched() { _field = _before; }

private:
	T& _field;
	T _before;
};
