/*
 * Turns the lines of Icons.lua into Icons, each with a fingerprint by which a change in its look
 * can be noticed. ReadAll leaves out lines that have a drawing of their own and hands the others
 * to Read, which fills in the fields, settles on a model and hashes both. The hash follows the
 * names of models and materials into their files, so a change deep inside a model reaches the
 * icons that show it.
 */
#include "tools/icons/Icon.h"

#include "engine/assets/Assets.h"
#include "engine/assets/ContentValue.h"
#include "engine/base/Log.h"
#include "engine/base/SourceFiles.h"
#include "engine/picture/shapes/ColorSlots.h"

#include <filesystem>
#include <map>

namespace {

constexpr const char* CRATE = "Assets/models/Crate.lua";

// FNV-1a over what content files say, and not over how they are written.
class Fingerprint {
public:
	std::uint64_t Value() const { return _value; }

	void Add(std::string_view bytes) {
		for (const unsigned char byte : bytes) _value = (_value ^ byte) * 0x100000001B3;
		// Marks the end of the piece. Without it "ab" and "c" would give the same value as "a" and
		// "bc".
		_value *= 0x100000001B3;
	}

	template <class Number>
	void AddNumber(Number number) {
		// Hashes the bytes as they lie in memory, so the type counts too: an int and a size_t of
		// the same value give different prints.
		Add(std::string_view(reinterpret_cast<const char*>(&number), sizeof number));
	}

	void Add(const ContentValue& value) {
		Add(value.name);
		AddNumber(value.number);
		AddText(value.text);
		for (const std::string& label : value.labels) AddText(label);
		AddNumber(value.items.size());
		for (const ContentValue& item : value.items) Add(item);
		for (const ContentValue& field : value.fields) Add(field);
	}

	// Throws for a file with a mistake.
	static std::uint64_t OfFile(const std::string& key) {
		// Each file is read once in a run, however many icons and models name it.
		static std::map<std::string, std::uint64_t> known;
		if (const auto found = known.find(key); found != known.end()) return found->second;
		Fingerprint print;
		// A key that does not lead to a content file keeps the starting value, so changes inside
		// such a file go unnoticed here.
		if (const std::string path = Assets::PathOf(key); ContentFile::IsOne(path)) {
			for (const ContentValue& value : ContentFile::Read(path)) print.Add(value);
		}
		known[key] = print.Value();
		return print.Value();
	}

private:
	void AddText(const std::string& text) {
		Add(text);
		if (text.starts_with("Assets/models/") || text.starts_with("Assets/materials/")) AddNumber(OfFile(text));
	}

	std::uint64_t _value = 0xCBF29CE484222325;
};

bool IsDrawnByHand(const std::string& name) {
	static const std::string content = Assets::PathOf("Assets/ui/Icons.lua");
	// Two steps up from ui/Icons.lua is the content folder, so the name "ui/bag" leads to
	// ui/bag.svg in it.
	const std::filesystem::path drawing = std::filesystem::path(content).parent_path().parent_path() / (name + ".svg");
	// Noted whether or not the drawing exists, because adding one later changes the answer.
	Depfile::Note(drawing);
	return std::filesystem::exists(drawing);
}

// A model that is missing or has a mistake is shown as the game shows it: as a crate.
std::uint64_t ChooseModel(Icon& icon) {
	try {
		// OfFile throws for a model with a mistake; the catch logs it and goes on to the crate, as
		// for a missing one.
		if (Assets::Exists(icon.model)) return Fingerprint::OfFile(icon.model);
	} catch (const std::exception& error) {
		Log::Warning("{}: {}", icon.name, error.what());
	}
	icon.model = CRATE;
	return Fingerprint::OfFile(CRATE);
}

Icon Read(const ContentValue& line) {
	if (!line.IsCall("Icon") || !line.Find("model")) line.Fail("Icon 'name' { model = … } expected");
	Icon icon{.name = std::string(line.Label()), .model = line.Find("model")->Text()};
	icon.view = {line.NumberOr("above", 25), line.NumberOr("round", 25), line.NumberOr("tilt", 0)};
	icon.isFace = line.Find("face");
	icon.near = line.NumberOr("near", icon.near);
	icon.showsOnlySlot = line.Find("layer");
	if (const ContentValue* slot = line.Find("slot")) icon.slot = slot->Text();
	if (const ContentValue* paint = line.Find("paint")) icon.paint = Tones::Read(*paint).light;
	if (const ContentValue* color = line.Find("silhouette")) icon.silhouette = Tones::Read(*color).light;
	if (const ContentValue* backdrop = line.Find("backdrop")) icon.backdrop = backdrop->Text();
	if (const ContentValue* swatch = line.Find("swatch")) icon.swatch = swatch->Text();
	icon.width = int(line.NumberOr("width", icon.width));
	icon.height = int(line.NumberOr("height", icon.height));

	Fingerprint print;
	print.AddNumber(Icon::VERSION);
	// Has to come before the loop, because it may replace icon.model, which the loop compares with
	// the crate.
	print.AddNumber(ChooseModel(icon));
	for (const ContentValue& field : line.fields) {
		// The model's content is hashed already, so its key is left out. For a crate no field
		// counts, which gives all icons that fall back to it the same fingerprint.
		if (field.name != "model" && icon.model != CRATE) print.Add(field);
	}
	// Keeps nothing but the name: paint, backdrop and size return to their defaults, so even a
	// photograph becomes a plain icon.
	if (icon.model == CRATE) icon = {.name = icon.name, .model = CRATE, .view = {25, 25, 0}};
	icon.fingerprint = print.Value();
	return icon;
}

}

std::vector<Icon> Icon::ReadAll() {
	std::vector<Icon> icons;
	for (const ContentValue& line : ContentFile::Read(Assets::PathOf("Assets/ui/Icons.lua"))) {
		if (!IsDrawnByHand(std::string(line.Label()))) icons.push_back(Read(line));
	}
	return icons;
}
