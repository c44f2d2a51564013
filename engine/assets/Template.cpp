/*
 * Builds trees of scene objects from content values and hands them out, copied into a scene or as
 * the one object of an asset. TemplateReader walks the values: ReadObject makes or copies an
 * object, ReadBody sets its fields and goes through its items, and ReadComponent fills components.
 * References to objects are only noted on the way and resolved once the tree stands; the scene's
 * settings follow. The Template owns the root objects until TakeRoot gives one away or the
 * destructor destroys them.
 */
#include "engine/assets/Template.h"

#include "engine/assets/Assets.h"
#include "engine/base/Text.h"
#include "engine/world/Layers.h"
#include "engine/world/Publish.h"
#include "engine/world/Scene.h"

#include <algorithm>

// Builds the objects of one file.
class TemplateReader : public ContentReader {
public:
	explicit TemplateReader(Template& target) : _template(target) {}

	void Read(const std::vector<ContentValue>& values) {
		// Kept for the end, because the settings name objects that may stand further down in the
		// file. If there are several Scene calls, the last one counts.
		const ContentValue* settings = nullptr;
		for (const ContentValue& value : values) {
			if (value.IsCall("Scene")) {
				settings = &value;
			} else {
				ReadObject(value, nullptr);
			}
		}
		// References are resolved last, when all objects exist.
		for (const Reference& reference : _references) {
			SceneObject* object = Resolve(*reference.value, *reference.from);
			if (!object)
				reference.value->Fail("no object '" + reference.value->text + "' near " + reference.from->Path());
			reference.found(reference.field, *object, *reference.value);
		}
		if (settings) ReadSettings(*settings);
	}

	void Refer(const ContentValue& value, void* field, Found found) override {
		// Called only for its check: it fails for anything but a text, and Resolve later uses the
		// text directly.
		value.Text();
		_references.push_back({&value, _object, field, found});
	}

	Object* LoadAsset(const ContentValue& key, const std::type_info& type) override {
		Ref<Object> asset = Assets::LoadOrThrow(key.Text(), type);
		if (!asset) key.Fail("nothing of that kind under '" + key.text + "'");
		return asset.Get();
	}

private:
	// Points into the values given to Read and into the component's field, so both must stay in
	// place until Read has resolved the list.
	struct Reference {
		const ContentValue* value;
		SceneObject* from;
		void* field;
		Found found;
	};

	void ReadObject(const ContentValue& value, SceneObject* parent) {
		SceneObject* object;
		if (value.IsCall("Object")) {
			object = new SceneObject(value.Label(), true);
		} else if (value.IsCall("Copy")) {
			const ContentValue key = Key(value);
			auto* original = static_cast<SceneObject*>(LoadAsset(key, typeid(SceneObject)));
			// The body that follows changes this copy, not the loaded asset that others may share.
			object = SceneObject::CopyAll({original}, true, nullptr).front();
			// The first label is the key, the second an optional new name.
			if (value.labels.size() > 1) object->SetName(value.labels[1]);
		} else {
			value.Fail("an Object or a Copy expected, not '" + value.text + "'");
		}
		object->Attach(parent, nullptr);
		// Before its body is read, so that the template deletes it if that fails.
		if (!parent) _template._roots.push_back(object);
		ReadBody(value, *object);
	}

	static ContentValue Key(const ContentValue& copy) {
		if (copy.labels.empty()) copy.Fail("Copy needs the key of a template");
		ContentValue key;
		key.kind = ContentValue::Kind::Text;
		key.text = copy.labels[0];
		// The arguments become part of the key, so copies with different arguments ask for
		// different assets: with = {length = 3} adds "?" and that table as Lua.
		if (const ContentValue* with = copy.Find("with")) key.text += "?" + with->AsLua();
		// With these, a failure to load names the line of the Copy.
		key.file = copy.file;
		key.line = copy.line;
		return key;
	}

	// Works on an object that already exists, so the same method serves new objects, parts reached
	// by At, and lists, which may be nested.
	void ReadBody(const ContentValue& value, SceneObject& object) {
		for (const ContentValue& field : value.fields) {
			// Key has already used the `with` of a Copy. On anything else it goes on to
			// ReadObjectField, which refuses it.
			if (field.name != "with" || !value.IsCall("Copy")) ReadObjectField(field, object);
		}
		for (const ContentValue& item : value.items) {
			if (item.IsCall("Object") || item.IsCall("Copy")) {
				ReadObject(item, &object);
			} else if (item.IsCall("At")) {
				// The label counts as a path first; Find gets it only if no object lies at that
				// path.
				Ref<SceneObject> part = object.FindPath(item.Label());
				if (!part) part = object.Find(item.Label());
				if (!part) item.Fail("no object '" + std::string(item.Label()) + "' below " + object.Path());
				ReadBody(item, *part);
			} else if (item.Is(ContentValue::Kind::Call)) {
				ReadComponent(item, object);
			} else if (item.Is(ContentValue::Kind::Table)) {
				ReadBody(item, object); // a list that a function of the file has returned
			} else {
				item.Fail("an object or a component expected");
			}
		}
	}

	void ReadObjectField(const ContentValue& field, SceneObject& object) {
		// The type of the start value selects how the field is read: as(Vector3()) reads a vector.
		auto as = [&]<class T>(T value) {
			ReadField(field, value, *this);
			return value;
		};
		if (field.name == "position") {
			object.SetLocalPosition(as(Vector3()));
		} else if (field.name == "rotation") {
			object.SetLocalRotation(as(Quaternion()));
		} else if (field.name == "scale") {
			// A single number scales all axes alike: 2 gives {2, 2, 2}. Zero marks "no single
			// number", so a plain 0 goes to the vector reader as well.
			float size = field.Is(ContentValue::Kind::Number) ? float(field.number) : 0;
			object.SetLocalScale(size != 0 ? Vector3{size, size, size} : as(Vector3()));
		} else if (field.name == "layer") {
			int layer = field.Is(ContentValue::Kind::Number) ? field.Integer() : Layers::Number(field.Text());
			if (layer < 0 || layer >= Layers::Count) field.Fail("no such layer: '" + field.text + "'");
			object.SetLayerBelow(layer);
		} else if (field.name == "tag") {
			object.SetTag(field.Text());
		} else if (field.name == "active") {
			// Sets only the object's own flag. CopyInto calls UpdateActive once the copies are in
			// a scene.
			object._activeSelf = field.Boolean();
		} else {
			field.Fail("the object " + object.Path() + " has no field '" + field.name + "'");
		}
	}

	void ReadComponent(const ContentValue& value, SceneObject& object) {
		const ComponentType* type = ComponentType::Find(value.text);
		if (!type && Template::SkipsUnknownComponents) return;
		if (!type) value.Fail("no component '" + value.text + "', for the object " + object.Path());
		auto& components = object._components;
		// A component that came with a Copy, or was written earlier, is changed in place. Types
		// that may stand several times get a new component each time, so content can't reach an
		// existing one this way.
		auto existing = std::find_if(components.begin(), components.end(),
									 [&](const Component* component) { return component->_type == type; });
		bool isNew = existing == components.end() || type->StandsSeveralTimes();
		Component* component = isNew ? object.Add(*type) : *existing;
		// Refer notes this object as the place from which a reference is searched, so it must be
		// set before the fields are read.
		_object = &object;
		for (const ContentValue& field : value.fields) {
			if (field.name == "enabled") {
				// Belongs to every component and is handled before the lookup among the published
				// fields.
				component->_enabled = field.Boolean();
				continue;
			}
			const Field* known = FindField(*type, field.name);
			if (!known) field.Fail(Format("{} has no field '{}'{}", component->Describe(), field.name, Known(*type)));
			try {
				known->read(*known, component, field, *this);
			} catch (const std::exception& error) {
				// Adds component and field to the message and keeps the original text in front,
				// where a content error has its file and line.
				throw std::runtime_error(
					Format("{} ({}, field '{}')", error.what(), component->Describe(), field.name));
			}
		}
		if (!value.items.empty()) value.items[0].Fail(component->Describe() + " takes only fields with names");
		// Required fields are demanded only of new components; for an existing one, content may
		// give just the fields that change.
		if (!isNew) return;
		for (const Field& field : type->Fields()) {
			if (field.required && !value.Find(field.name))
				value.Fail(component->Describe() + " needs '" + field.name + "'");
		}
	}

	static const Field* FindField(const ComponentType& type, std::string_view name) {
		for (const Field& field : type.Fields()) {
			if (field.name == name) return &field;
		}
		return nullptr;
	}

	// The end of an error message, such as "; it has locks, speed", or nothing for a type without
	// fields.
	static std::string Known(const ComponentType& type) {
		std::string names;
		for (const Field& field : type.Fields()) names += (names.empty() ? "; it has " : ", ") + field.name;
		return names;
	}

	void ReadSettings(const ContentValue& settings) {
		for (const ContentValue& field : settings.fields) {
			if (field.name != "sun") field.Fail("a scene has no setting '" + field.name + "'");
			for (SceneObject* root : _template._roots) {
				// Roots are tried in file order, each by its own name and then by what lies below
				// it; the first hit stays.
				if (!_template._sun) _template._sun = root->Name() == field.Text() ? root : root->Find(field.text);
			}
			if (!_template._sun) field.Fail("no object '" + field.text + "'");
		}
	}

	// Searches outward from the object, so the nearest match wins. For 'Door/Handle', `first` is
	// Door and `rest` is Handle. Null means not found, also for '..' on a root, and Read turns it
	// into an error.
	SceneObject* Resolve(const ContentValue& value, SceneObject& from) const {
		std::string_view path = value.text;
		if (path == ".") return &from;
		if (path == "..") return from.Parent().Get();
		std::string_view first = path.substr(0, path.find('/'));
		// Without the limit, a path with no slash would start past its end and substr would throw:
		// for 'Door', 5 is cut to 4 and `rest` is empty.
		std::string_view rest = path.substr(std::min(path.size(), first.size() + 1));
		// Follows `rest` from a match. If that leads nowhere the search goes on, so a near Door
		// without a Handle doesn't hide one further out.
		auto in = [&](SceneObject* object) -> SceneObject* {
			return !object || rest.empty() ? object : object->FindPath(rest).Get();
		};
		for (SceneObject* scope = &from; scope; scope = scope->Parent().Get()) {
			if (SceneObject* found = in(scope->Find(first).Get())) return found;
			if (scope->Name() == first) {
				if (SceneObject* found = in(scope)) return found;
			}
		}
		// Last come the other trees of the file, which the way up through the parents doesn't
		// reach.
		for (SceneObject* root : _template._roots) {
			if (SceneObject* found = in(root->Name() == first ? root : root->Find(first).Get())) return found;
		}
		return nullptr;
	}

	Template& _template;
	SceneObject* _object = nullptr; // the object whose component is being read
	std::vector<Reference> _references;
};

Template::~Template() {
	for (SceneObject* root : _roots) root->DestroyNow();
}

Template* Template::From(const std::vector<ContentValue>& values) {
	auto target = std::make_unique<Template>();
	// If reading throws, `target` is deleted and its destructor destroys the roots built so far.
	TemplateReader(*target).Read(values);
	return target.release();
}

Template* Template::Read(const std::string& path) { return From(ContentFile::Read(path)); }

Template* Template::Parse(std::string_view text, const std::string& name) {
	return From(ContentFile::Parse(text, name));
}

void Template::CopyInto(Scene& scene) const {
	Copier copier;
	// One copier serves all roots and remembers what became of each object, so the sun can be
	// looked up afterwards.
	std::vector<SceneObject*> copies = SceneObject::CopyAll(_roots, false, &copier);
	scene.SetSun(copier(_sun));
	for (SceneObject* copy : copies) copy->Attach(nullptr, &scene);
	// A loop of its own, so that all copies are in the scene before the first is activated.
	for (SceneObject* copy : copies) copy->UpdateActive();
}

SceneObject* Template::TakeRoot() {
	if (_roots.size() != 1)
		throw std::runtime_error("a template has one object at its top, not " + std::to_string(_roots.size()));
	// Leaves the list empty, so the destructor no longer destroys the object; it now belongs to
	// the caller.
	return std::exchange(_roots, {}).front();
}

// Writes a sample to paste into a content file. Optional fields are commented out: an optional
// text `title` becomes "-- title = '', -- text".
std::string DescribeForContent(const ComponentType& type) {
	std::string text = Format("Object '{0}' {{\n\t{0} {{\n", type.Name());
	for (const Field& field : type.Fields()) {
		const std::string kind = Text::Replace(field.type, "std::basic_string<char>", "text");
		// The replacement comes first, so that a plain string counts as text and not as a list by
		// its std:: prefix.
		const bool isName = kind == "text" || kind.starts_with("Ref<"), isList = kind.starts_with("std::");
		text += Format("\t\t{}{} = {}, -- {}\n", field.required ? "" : "-- ", field.name,
					   isName   ? "''"
					   : isList ? "{}"
								: "",
					   kind);
	}
	return text + "\t},\n}\n";
}

namespace {

bool IsTemplateFile(const std::vector<ContentValue>& values) {
	return std::any_of(values.begin(), values.end(),
					   [](const ContentValue& value) { return value.IsCall("Object") || value.IsCall("Copy"); });
}

Object* LoadTemplate(const std::string& path, std::string_view) {
	if (!ContentFile::IsOne(path)) return nullptr;
	std::vector<ContentValue> values = ContentFile::Read(path);
	// Null leaves files without an object at the top to other loaders. Otherwise TakeRoot empties
	// the temporary Template before it is deleted, and throws unless there is exactly one root.
	return IsTemplateFile(values) ? std::unique_ptr<Template>(Template::From(values))->TakeRoot() : nullptr;
}
ASSET_LOADER(SceneObject, LoadTemplate)

Object* LoadSceneFile(const std::string& path, std::string_view) {
	return ContentFile::IsOne(path) ? Template::Read(path) : nullptr;
}
ASSET_LOADER(Template, LoadSceneFile, true)

}
