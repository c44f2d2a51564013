/*
 * Keeps the tones of named colour slots in two arrays of shader properties, one for shared slots
 * and one for own ones. The first use through All reads the list of slots and writes the usual
 * tones into the global properties. An owner that sets a tone gets an array of its own, which Get
 * then prefers to the global one. Reset forgets the names, so that the next use reads the list
 * again.
 */
#include "engine/picture/shapes/ColorSlots.h"

#include "engine/assets/Assets.h"
#include "engine/assets/ContentValue.h"
#include "engine/assets/ContentVector.h"
#include "engine/base/Text.h"
#include "engine/picture/Properties.h"

#include <algorithm>

namespace {

// The slots of one kind. Shaders read them as an array with two colours for each slot.
struct Kind {
	PropertyId property;
	std::vector<std::string> names;

	int IndexOf(std::string_view slot) const {
		const auto found = std::ranges::find(names, slot);
		return found == names.end() ? -1 : int(found - names.begin());
	}

	std::vector<Vector4> ValuesOf(const Properties* owner) const {
		std::vector<Vector4> values =
			(owner && owner->Has(property) ? *owner : GlobalProperties()).GetVectors(property);
		// A fixed length of 32 makes the entries of each slot valid, even before anything has been
		// set.
		values.resize(ColorSlots::MostOfAKind * 2);
		return values;
	}

	void Set(Properties& owner, std::string_view slot, const Tones& tones) const {
		const int index = IndexOf(slot);
		if (index < 0) Fail("no colour slot '{}' in {}", slot, property.Name());
		// Starts from the present array, since SetVectors replaces it as a whole. An owner's first
		// change thus copies the tones of all other slots too.
		std::vector<Vector4> values = ValuesOf(&owner);
		// Slot 3 has its dark tone in entry 6 and its light one in entry 7.
		values[index * 2] = {tones.dark.r, tones.dark.g, tones.dark.b, tones.dark.a};
		values[index * 2 + 1] = {tones.light.r, tones.light.g, tones.light.b, tones.light.a};
		owner.SetVectors(property, values);
	}
};

struct Slots {
	Kind shared{"_sharedSlots"}, own{"_ownSlots"};
	bool isRead = false;
};

Slots& Unread() {
	static Slots slots;
	return slots;
}

Slots& All() {
	Slots& slots = Unread();
	// Tests and marks in one step, so the file is read once until the next Reset.
	if (std::exchange(slots.isRead, true)) return slots;
	for (const ContentValue& value : ContentFile::Read(Assets::PathOf("Assets/style/Slots.lua"))) {
		if (!value.IsCall("Shared") && !value.IsCall("Own")) value.Fail("Shared or Own expected");
		Kind& kind = value.IsCall("Own") ? slots.own : slots.shared;
		if (kind.names.size() == ColorSlots::MostOfAKind) value.Fail("too many slots of this kind");
		kind.names.emplace_back(value.Label());
		// The name must have been added before, because Set looks it up.
		kind.Set(GlobalProperties(), value.Label(), Tones::Read(value));
	}
	return slots;
}

}

// Takes less from red than from green and blue, so the shade is slightly warmer: white gives
// {0.88, 0.85, 0.85}. Alpha stays as it is.
Tones Tones::Of(Color color) { return {color * Color{0.88f, 0.85f, 0.85f, 1}, color}; }

Tones Tones::Read(const ContentValue& value) {
	if (value.items.size() == 2) return {content::ReadColor(value.items[0]), content::ReadColor(value.items[1])};
	// A single item is the colour; otherwise the value itself is read as one.
	return Of(content::ReadColor(value.items.size() == 1 ? value.items[0] : value));
}

int ColorSlots::Number(std::string_view slot) {
	const int own = All().own.IndexOf(slot);
	// The own slot at index 2 gets 1 + 16 + 2 = 19, the shared one at index 2 gets 3. For an
	// unknown name, IndexOf gives -1 and the sum is 0.
	return 1 + (own >= 0 ? MostOfAKind + own : All().shared.IndexOf(slot));
}

void ColorSlots::SetShared(std::string_view slot, const Tones& tones) {
	All().shared.Set(GlobalProperties(), slot, tones);
}

void ColorSlots::SetOwn(Properties& owner, std::string_view slot, const Tones& tones) {
	All().own.Set(owner, slot, tones);
}

Tones ColorSlots::Get(std::string_view slot, const Properties* owner) {
	// A name that exists in both kinds means the own slot, as in Number.
	const Kind& kind = All().own.IndexOf(slot) >= 0 ? All().own : All().shared;
	const int index = kind.IndexOf(slot);
	if (index < 0) Fail("no colour slot '{}'", slot);
	const std::vector<Vector4> values = kind.ValuesOf(owner);
	const Vector4 dark = values[index * 2], light = values[index * 2 + 1];
	return {{dark.x, dark.y, dark.z, dark.w}, {light.x, light.y, light.z, light.w}};
}

void ColorSlots::SetSnow(float amount) {
	static const PropertyId snow("_snow");
	GlobalProperties().SetFloat(snow, amount);
}

void ColorSlots::SetWetness(float amount) {
	static const PropertyId wetness("_wetness");
	GlobalProperties().SetFloat(wetness, amount);
}

void ColorSlots::Reset() {
	// Goes through Unread, because All would read the file just to have it forgotten.
	Unread() = {};
	SetSnow(0);
	SetWetness(0);
}
