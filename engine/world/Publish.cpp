/*
 * Joins content to component classes. Each ComponentRegistration enters a type into a registry
 * under its short name, where Find looks it up, and Make creates components of it. A type's first
 * request for fields or operations runs its Publish, which fills a Publisher that is then kept.
 * ReadFields and CopyFields walk that list and leave the typed work to each field's own functions,
 * while CallByName runs an operation from its name and a text.
 */
#include "engine/world/Publish.h"

#include "engine/assets/ContentVector.h"
#include "engine/base/Curve.h"
#include "engine/world/Layers.h"

#include <algorithm>
#include <map>
#include <stdexcept>

namespace {

// Registrations run while static objects are initialised, in no fixed order between source files,
// so the map is made at its first use. Its keys are views into the names that the types own.
std::map<std::string_view, const ComponentType*>& Registry() {
	static std::map<std::string_view, const ComponentType*> registry;
	return registry;
}

}

// "static const ComponentType &ComponentType::Of() [T = farm::Door]"
static std::string ClassName(std::string_view function) {
	// Skips the four characters of 'T = ' and drops the closing bracket, which leaves 'farm::Door'
	// in the example and 'Door' after the scope is cut.
	std::size_t begin = function.rfind("T = ") + 4;
	std::string_view name = function.substr(begin, function.size() - begin - 1);
	// Only the part before a '<' is searched, so a scope within template arguments isn't taken for
	// the class's own: 'farm::Box<farm::Door>' becomes 'Box<farm::Door>'.
	std::size_t scope = name.substr(0, name.find('<')).rfind("::");
	return std::string(scope == name.npos ? name : name.substr(scope + 2));
}

ComponentType::ComponentType(std::string_view function, int turns, bool standsSeveralTimes, Component* (*make)(),
							 void (*publish)(Publisher&))
	: _name(ClassName(function)), _turns(turns), _standsSeveralTimes(standsSeveralTimes), _make(make),
	  _publish(publish) {}

ComponentType::~ComponentType() = default;

const ComponentType* ComponentType::Find(std::string_view name) {
	auto found = Registry().find(name);
	return found == Registry().end() ? nullptr : found->second;
}

std::vector<const ComponentType*> ComponentType::All() {
	std::vector<const ComponentType*> all;
	for (const auto& [name, type] : Registry()) all.push_back(type);
	return all;
}

const Publisher& ComponentType::Published() const {
	if (!_published) {
		_published = std::make_unique<Publisher>();
		_publish(*_published);
	}
	return *_published;
}

const std::vector<Field>& ComponentType::Fields() const { return Published().fields; }
const std::vector<Operation>& ComponentType::Operations() const { return Published().operations; }

Component* ComponentType::Make() const {
	Component* component = _make();
	// Set only after the constructor has run, so a component's constructor can't use Type() or
	// Describe() yet.
	component->_type = this;
	return component;
}

ComponentRegistration::ComponentRegistration(const ComponentType& type) {
	// Names are compared without their namespaces, so farm::Door and town::Door clash. Thrown from
	// a COMPONENT line, this ends the program at startup.
	if (!Registry().emplace(type.Name(), &type).second) {
		throw std::logic_error("two components are called " + std::string(type.Name()));
	}
}

static const Operation* FindOperation(const Component& component, std::string_view name) {
	for (const Operation& operation : component.Type().Operations()) {
		if (operation.name == name) return &operation;
	}
	return nullptr;
}

bool CallByName(SceneObject& object, std::string_view name, const std::string& argument) {
	for (Component* component : object.Components()) {
		if (const Operation* operation = FindOperation(*component, name)) {
			// Returns right after the call, so the loop doesn't go on over a list that the
			// operation may have changed.
			operation->call(*operation, *component, argument);
			return true;
		}
	}
	return false;
}

bool ContentReader::IsAssetKey(const ContentValue& value) {
	return value.text.starts_with("Assets/") || value.text.starts_with("Prefab/");
}

void ReadField(const ContentValue& value, bool& field, ContentReader&) { field = value.Boolean(); }
void ReadField(const ContentValue& value, std::string& field, ContentReader&) { field = value.Text(); }
void ReadField(const ContentValue& value, Vector2& field, ContentReader&) {
	Vector4 v = content::ReadNumbers(value, 2, 2);
	field = {v.x, v.y};
}
void ReadField(const ContentValue& value, Vector3& field, ContentReader&) { field = content::ReadVector(value); }
void ReadField(const ContentValue& value, Vector4& field, ContentReader&) { field = content::ReadNumbers(value, 4, 4); }
void ReadField(const ContentValue& value, Rect& field, ContentReader&) {
	Vector4 v = content::ReadNumbers(value, 4, 4);
	field = {v.x, v.y, v.z, v.w};
}
void ReadField(const ContentValue& value, Quaternion& field, ContentReader&) {
	field = Quaternion::Euler(content::ReadVector(value));
}
void ReadField(const ContentValue& value, Color& field, ContentReader&) { field = content::ReadColor(value); }

void ReadField(const ContentValue& value, LayerMask& field, ContentReader&) {
	if (!value.Is(ContentValue::Kind::Table)) value.Fail("a list of layers expected");
	// The list replaces the field's default instead of adding to it. Layers 0 and 2 give the bits
	// 101, which is 5, and an empty list gives no layer at all.
	field.bits = 0;
	for (const ContentValue& name : value.items) {
		int layer = Layers::Number(name.Text());
		if (layer < 0) name.Fail("no layer '" + name.text + "'");
		field.bits |= 1u << layer;
	}
}

void ReadField(const ContentValue& value, Curve& field, ContentReader&) {
	// 'linear', 'ease', or keys: {time, value} for a smooth line, {time, value, in, out} with its tangents
	if (value.Is(ContentValue::Kind::Text)) {
		if (value.text != "linear" && value.text != "ease") value.Fail("'linear', 'ease' or a list of keys expected");
		field = value.text == "linear" ? Curve::Linear(0, 0, 1, 1) : Curve::EaseInOut(0, 0, 1, 1);
		return;
	}
	std::vector<Keyframe> keys;
	for (const ContentValue& item : value.items) {
		if (item.items.size() != 2 && item.items.size() != 4)
			item.Fail("a key is {time, value} or {time, value, in, out}");
		Keyframe key{float(item.items[0].Number()), float(item.items[1].Number())};
		// Times must strictly rise, also because the slopes below divide by their differences.
		if (!keys.empty() && key.time <= keys.back().time) item.Fail("keys stand in the order of their times");
		if (item.items.size() == 4) {
			key.inTangent = float(item.items[2].Number());
			key.outTangent = float(item.items[3].Number());
		}
		keys.push_back(key);
	}
	// A key without tangents gets the slope between its two neighbours; the first and last key use
	// themselves in place of the missing one. For {0, 0}, {1, 2}, {2, 2} the slopes are 2, 1 and
	// 0. A single key is left out, as it would divide zero by zero.
	for (std::size_t i = 0; i < keys.size(); i++) {
		if (value.items[i].items.size() == 4 || keys.size() < 2) continue;
		const Keyframe& before = keys[i == 0 ? 0 : i - 1];
		const Keyframe& after = keys[std::min(i + 1, keys.size() - 1)];
		keys[i].inTangent = keys[i].outTangent = (after.value - before.value) / (after.time - before.time);
	}
	field = Curve(std::move(keys));
}

void ReadField(const ContentValue& value, Callback& field, ContentReader& reader) {
	if (!value.Is(ContentValue::Kind::Table) || value.items.size() < 2 || value.items.size() > 3) {
		value.Fail("{ 'object', 'operation' } expected, perhaps with an argument");
	}
	field.operation = value.items[1].Text();
	if (value.items.size() == 3) field.argument = value.items[2].AsText();
	// The target is found only later, so the reader is given the field's address, which must stay
	// valid until then. The operation's name is stored before this because the function looks it
	// up; having no captures, it reaches everything through that address.
	reader.Refer(value.items[0], &field, [](void* into, SceneObject& object, const ContentValue& name) {
		auto& callback = *static_cast<Callback*>(into);
		callback.target = &object;
		for (const Component* component : object.Components()) {
			if (FindOperation(*component, callback.operation)) return;
		}
		// A misspelled operation is reported here, since a Callback ignores the false that
		// CallByName returns for it.
		name.Fail("no component of '" + object.Path() + "' has an operation '" + callback.operation + "'");
	});
}

// The owner must be the pointer that MemberOf expects: a component as its Component base, a struct
// as itself. The first loop refuses unknown names, the second finds required ones that were not
// given. Optional fields that are not given keep the values they had.
void ReadFields(const Publisher& fields, void* owner, const ContentValue& value, ContentReader& reader) {
	for (const ContentValue& given : value.fields) {
		auto known = std::find_if(fields.fields.begin(), fields.fields.end(),
								  [&](const Field& field) { return field.name == given.name; });
		if (known == fields.fields.end()) given.Fail("no field '" + given.name + "' here");
		known->read(*known, owner, given, reader);
	}
	for (const Field& field : fields.fields) {
		if (field.required && !value.Find(field.name)) value.Fail("'" + field.name + "' is missing");
	}
}

// Copies each published field, whether content has set it or not; unpublished ones stay as they
// are in the copy. Both owners must be of the class that these fields belong to.
void CopyFields(const Publisher& fields, const void* from, void* to, const Copier& copier) {
	for (const Field& field : fields.fields) field.copy(field, from, to, copier);
}
