/*
 * Gives each object a life, a slot and a generation, by which references tell whether it still
 * exists. Construction takes a slot through Begin; End raises that slot's generation, so every
 * copied Life holding the old number reads as over. Delete ends the life first and frees the
 * memory only when no Pin holds it; otherwise the last Pin to go does that.
 */
#include "engine/base/Object.h"

#include <stdexcept>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include <cxxabi.h>

namespace {

// Serves until the first object begins: a default Life is slot 0 with generation 0, and 1 != 0
// already makes it over.
constinit const std::uint32_t noOne[1] = {1};

struct LifeTable {
	std::vector<std::uint32_t> generations{1};
	std::vector<std::uint32_t> free;
};

// Never destroyed: objects with static lifetime may end after everything else.
LifeTable& Lives() {
	static LifeTable& table = *new LifeTable;
	return table;
}

Life Begin() {
	LifeTable& table = Lives();
	if (table.free.empty()) {
		table.generations.push_back(1);
		// push_back may have moved the array, so the pointer that IsOver reads must follow it.
		Life::generations = table.generations.data();
		return {std::uint32_t(table.generations.size() - 1), 1};
	}
	std::uint32_t index = table.free.back();
	table.free.pop_back();
	return {index, table.generations[index]};
}

void End(const Life& life) {
	// After Delete the destructor comes here again; without this check the slot would be freed
	// twice.
	if (life.IsOver()) return;
	LifeTable& table = Lives();
	// A slot whose generation has overflowed isn't used again.
	if (++table.generations[life.index] != 0) table.free.push_back(life.index);
}

}

constinit const std::uint32_t* Life::generations = noOne;

Object::Object() : _life(Begin()) {}

Object::~Object() { End(_life); }

std::string Object::Describe() const {
	int status = 0;
	std::unique_ptr<char, decltype(&std::free)> name(
		abi::__cxa_demangle(typeid(*this).name(), nullptr, nullptr, &status), &std::free);
	return status == 0 ? name.get() : typeid(*this).name();
}

void Object::Delete(Object* object) {
	End(object->_life);
	if (object->_pins == 0) delete object;
}

Pin::Pin(const Object* object) : _object(const_cast<Object*>(object)) {
	if (_object) _object->_pins++;
}

Pin::~Pin() {
	if (_object && --_object->_pins == 0 && _object->IsGone()) delete _object;
}

void ThrowNone(const char* function) {
	std::string_view name = function;
	std::size_t begin = name.find("T = ");
	// From "[with T = Door]" this takes "Door".
	std::string type =
		begin == name.npos ? "object" : std::string(name.substr(begin + 4, name.find_last_of(']') - begin - 4));
	throw std::logic_error("a reference to a " + type + " is none");
}
