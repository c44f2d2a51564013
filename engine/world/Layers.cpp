#include "engine/world/Layers.h"

#include "engine/assets/Assets.h"
#include "engine/assets/ContentValue.h"

#include <array>

namespace {

struct Table {
	std::array<std::string, Layers::Count> names;
	std::array<std::uint32_t, Layers::Count> collides;

	Table() {
		collides.fill(~0u);
		std::vector<ContentValue> layers = ContentFile::Read(Assets::PathOf("Assets/layers.lua"));
		for (const ContentValue& layer : layers) {
			if (!layer.IsCall("Layer") || layer.items.size() != 1) layer.Fail("Layer 'name' { number } expected");
			int number = layer.items[0].Integer();
			if (number < 0 || number >= Layers::Count || !names[number].empty()) layer.Fail("this number is taken or out of range");
			names[number] = layer.Label();
		}
		for (const ContentValue& layer : layers) {
			const ContentValue* passes = layer.Find("passes");
			if (!passes) continue;
			int number = layer.items[0].Integer();
			for (const ContentValue& other : passes->items) Pass(number, Number(other));
			if (passes->Is(ContentValue::Kind::Text)) {
				for (int other = 0; other < Layers::Count; other++) Pass(number, other);
			}
		}
	}

	void Pass(int a, int b) {
		collides[a] &= ~(1u << b);
		collides[b] &= ~(1u << a);
	}

	int Number(const ContentValue& name) const {
		for (int i = 0; i < Layers::Count; i++) {
			if (names[i] == name.Text()) return i;
		}
		name.Fail("no layer '" + name.text + "'");
	}
};

const Table& Read() {
	static const Table table;
	return table;
}

}

int Layers::Number(std::string_view name) {
	const auto& names = Read().names;
	for (int i = 0; i < Count; i++) {
		if (!name.empty() && names[i] == name) return i;
	}
	return -1;
}

const std::string& Layers::Name(int number) { return Read().names.at(number); }

std::uint32_t Layers::Mask(std::initializer_list<std::string_view> names) {
	std::uint32_t mask = 0;
	for (std::string_view name : names) {
		int number = Number(name);
		if (number >= 0) mask |= 1u << number;
	}
	return mask;
}

bool Layers::Collide(int a, int b) { return Read().collides.at(a) >> b & 1; }
