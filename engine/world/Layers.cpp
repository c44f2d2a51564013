/*
 * Reads the table of layers from content and answers from it: numbers by name, names by number,
 * masks, and which layers collide. The first question reads the table, and it is then kept. If
 * reading throws, nothing is kept and the next question reads again.
 */
#include "engine/world/Layers.h"

#include "engine/assets/Assets.h"
#include "engine/assets/ContentValue.h"

#include <array>
#include <stdexcept>

namespace {

struct Table {
	std::array<std::string, Layers::Count> names;
	std::array<std::uint32_t, Layers::Count> collides{};

	int Find(std::string_view name) const {
		for (int number = 0; number < Layers::Count; number++) {
			// Unused numbers have empty names, so an empty name must not match them.
			if (!name.empty() && names[number] == name) return number;
		}
		return -1;
	}
};

Table Read() {
	constexpr std::string_view key = "Assets/layers";
	std::string path = Assets::PathOf(key);
	if (path.empty()) throw std::runtime_error("no table of layers under " + std::string(key));
	std::vector<ContentValue> layers = ContentFile::Read(path);

	Table table;
	for (const ContentValue& layer : layers) {
		const ContentValue* number = layer.Find("number");
		if (!layer.IsCall("Layer") || layer.Label().empty() || !number)
			layer.Fail("Layer 'Name' { number = … } expected");
		if (number->Integer() < 0 || number->Integer() >= Layers::Count) number->Fail("no such number of a layer");
		std::string& name = table.names[number->Integer()];
		if (!name.empty() || table.Find(layer.Label()) >= 0) layer.Fail("a layer stands here twice");
		name = layer.Label();
	}
	// A second pass, because a layer may name one that stands further down.
	for (const ContentValue& layer : layers) {
		int number = table.Find(layer.Label());
		const ContentValue* others = layer.Find("collides");
		if (!others) continue;
		for (const ContentValue& name : others->items) {
			int other = table.Find(name.Text());
			if (other < 0) name.Fail("no layer '" + name.Text() + "'");
			// Naming it on one side is enough: if layer 3 lists layer 5, bit 5 is set for 3 and
			// bit 3 for 5.
			table.collides[number] |= 1u << other;
			table.collides[other] |= 1u << number;
		}
	}
	return table;
}

const Table& TheTable() {
	static const Table table = Read();
	return table;
}

}

int Layers::Number(std::string_view name) { return TheTable().Find(name); }

// Throws for a number outside 0 to 31; a negative one becomes a huge index here.
const std::string& Layers::Name(int number) { return TheTable().names.at(std::size_t(number)); }

std::uint32_t Layers::Mask(std::initializer_list<std::string_view> names) {
	std::uint32_t mask = 0;
	for (std::string_view name : names) {
		int number = Number(name);
		if (number < 0) throw std::invalid_argument("no layer '" + std::string(name) + "'");
		mask |= 1u << number;
	}
	return mask;
}

// Both numbers must lie in 0 to 31, for nothing checks them here.
bool Layers::Collide(int a, int b) { return TheTable().collides[std::size_t(a)] >> b & 1; }
