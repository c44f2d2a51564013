#pragma once

#include "engine/assets/ContentValue.h"
#include "engine/base/EnumNames.h"
#include "engine/base/Math.h"
#include "engine/world/Callback.h"
#include "engine/world/SceneObject.h"

#include <array>
#include <cstring>
#include <string>
#include <unordered_map>
#include <vector>

// How a component tells which of its fields content may fill, and which of its
// operations content may call. Include this in the .cpp only:
//
//	COMPONENT(Door)
//	void Door::Publish(Publisher& door) {
//		door.Required("animator", &Door::_animator);
//		door.Optional("locks", &Door::_locks);
//		door.Operation("Open", &Door::Open);
//	}
//
// A field is a number, a text, a switch, an enumeration, a vector, a turn (in Euler
// degrees), a colour ('#RRGGBBAA' or {r, g, b, a}), a reference, a callback, a list of
// these, or a small struct that has a Publish of its own. A derived class calls its
// base's Publish first.

class Curve;
struct LayerMask;

// Builds objects from content; knows what names in it refer to.
class ContentReader {
public:
	virtual ~ContentReader() = default;

	// Resolves a reference when the whole template has been read. The value is a name: '.' is the object itself,
	// '..' its parent, 'Leaf' or 'Leaf/Hinge' the nearest of that name, below it or below one of its parents.
	using Found = void (*)(void* field, SceneObject& object, const ContentValue& value);
	virtual void Refer(const ContentValue& value, void* field, Found found) = 0;
	// An asset by its key, kept loaded as long as the template is.
	virtual Object* LoadAsset(const ContentValue& key, const std::type_info& type) = 0;
	static bool IsAssetKey(const ContentValue& value);
};

// Maps references within an original to the matching objects of its copy.
class Copier {
public:
	void Add(const Object* original, Object* copy) { _copies.emplace(original, copy); }
	template <class T>
	Ref<T> operator()(const Ref<T>& ref) const {
		if (!ref) return nullptr;
		auto copy = _copies.find(ObjectOf(ref.Get()));
		return copy == _copies.end() ? ref : Ref<T>(dynamic_cast<T*>(copy->second));
	}

private:
	template <class T>
	static const Object* ObjectOf(const T* target) {
		if constexpr (std::is_convertible_v<const T*, const Object*>) {
			return target;
		} else {
			return dynamic_cast<const Object*>(target);
		}
	}

	std::unordered_map<const Object*, Object*> _copies;
};

struct Field {
	std::string name;
	bool required;
	std::string_view type; // the type's name, for error messages
	alignas(void*) std::byte member[sizeof(void*)];
	void (*read)(const Field&, void* owner, const ContentValue&, ContentReader&);
	void (*copy)(const Field&, const void* from, void* to, const Copier&);
	bool (*isNone)(const Field&, const void* owner); // only for references and callbacks; null: the field is never none
};

class Publisher {
public:
	// Content has to set the field, and a reference must not be none.
	template <class C, class T>
	void Required(const char* name, T C::* member) {
		fields.push_back(MakeField(name, true, member));
	}
	template <class C, class T>
	void Optional(const char* name, T C::* member) {
		fields.push_back(MakeField(name, false, member));
	}
	// An operation takes no parameter, or one text, number, boolean or enumeration.
	template <class C, class Result, class... Args>
	void Operation(const char* name, Result (C::*method)(Args...));

	std::vector<Field> fields;
	std::vector<::Operation> operations;

private:
	template <class C, class T>
	static Field MakeField(const char* name, bool required, T C::* member);
};

// Makes a component class known to content under its name without namespaces.
class ComponentRegistration {
public:
	explicit ComponentRegistration(const ComponentType& type);
};
#define COMPONENT_JOIN(a, b) a##b
#define COMPONENT_NAME(line) COMPONENT_JOIN(componentRegistration, line)
#define COMPONENT(Class) static const ComponentRegistration COMPONENT_NAME(__LINE__){ComponentType::Of<Class>()};

// Reading and copying of field types.

void ReadField(const ContentValue& value, bool& field, ContentReader&);
void ReadField(const ContentValue& value, std::string& field, ContentReader&);
void ReadField(const ContentValue& value, Vector2& field, ContentReader&);
void ReadField(const ContentValue& value, Vector3& field, ContentReader&);
void ReadField(const ContentValue& value, Vector4& field, ContentReader&);
void ReadField(const ContentValue& value, Quaternion& field, ContentReader&);
void ReadField(const ContentValue& value, Color& field, ContentReader&);
void ReadField(const ContentValue& value, Rect& field, ContentReader&);
void ReadField(const ContentValue& value, Curve& field, ContentReader&);
void ReadField(const ContentValue& value, LayerMask& field, ContentReader&);
void ReadField(const ContentValue& value, Callback& field, ContentReader&);
void ReadFields(const Publisher& fields, void* owner, const ContentValue& value, ContentReader& reader);
void CopyFields(const Publisher& fields, const void* from, void* to, const Copier& copier);

template <class T>
const Publisher& PublishedBy() {
	static const Publisher publisher = [] {
		Publisher p;
		T::Publish(p);
		return p;
	}();
	return publisher;
}
template <class T>
concept PublishedStruct = !std::is_base_of_v<Object, T> && requires(Publisher& p) { T::Publish(p); };

template <class T>
	requires std::is_arithmetic_v<T>
void ReadField(const ContentValue& value, T& field, ContentReader&) {
	field = std::is_floating_point_v<T> ? T(value.Number()) : T(value.Integer());
}

template <class T>
	requires std::is_enum_v<T>
void ReadField(const ContentValue& value, T& field, ContentReader&) {
	if (value.Is(ContentValue::Kind::Number)) {
		field = T(value.Integer());
	} else if (!ParseEnumName(value.Text(), field)) {
		value.Fail("no such value: '" + value.text + "'");
	}
}

template <PublishedStruct T>
void ReadField(const ContentValue& value, T& field, ContentReader& reader) {
	ReadFields(PublishedBy<T>(), &field, value, reader);
}

template <class T>
void ReadField(const ContentValue& value, Ref<T>& field, ContentReader& reader) {
	if constexpr (!std::is_same_v<T, SceneObject> && !std::is_base_of_v<Component, T> && std::is_base_of_v<Object, T>) {
		field = dynamic_cast<T*>(reader.LoadAsset(value, typeid(T)));
	} else if (ContentReader::IsAssetKey(value)) {
		auto* loaded = dynamic_cast<SceneObject*>(reader.LoadAsset(value, typeid(SceneObject)));
		if constexpr (std::is_same_v<T, SceneObject>) {
			field = loaded;
		} else if (loaded) {
			field = loaded->Get<T>();
		}
	} else {
		reader.Refer(value, &field, [](void* into, SceneObject& object, const ContentValue& name) {
			auto& ref = *static_cast<Ref<T>*>(into);
			if constexpr (std::is_same_v<T, SceneObject>) {
				ref = &object;
			} else {
				ref = object.Get<T>();
				if (!ref) name.Fail("'" + object.Path() + "' has no component of that kind");
			}
		});
	}
}

template <class T>
void ReadField(const ContentValue& value, std::vector<T>& field, ContentReader& reader) {
	if (!value.Is(ContentValue::Kind::Table)) value.Fail("a list expected");
	field.clear();
	field.resize(value.items.size()); // before reading: unresolved references keep the addresses of their fields
	for (std::size_t i = 0; i < field.size(); i++) ReadField(value.items[i], field[i], reader);
}

template <class T, std::size_t N>
void ReadField(const ContentValue& value, std::array<T, N>& field, ContentReader& reader) {
	if (!value.Is(ContentValue::Kind::Table) || value.items.size() > N) {
		value.Fail("a list of at most " + std::to_string(N) + " expected");
	}
	for (std::size_t i = 0; i < value.items.size(); i++) ReadField(value.items[i], field[i], reader);
}

template <class T>
void CopyField(const T& from, T& to, const Copier& copier) {
	if constexpr (PublishedStruct<T>) {
		to = from;
		CopyFields(PublishedBy<T>(), &from, &to, copier);
	} else {
		to = from;
	}
}
template <class T>
void CopyField(const Ref<T>& from, Ref<T>& to, const Copier& copier) {
	to = copier(from);
}
inline void CopyField(const Callback& from, Callback& to, const Copier& copier) {
	to = from;
	to.target = copier(from.target);
}
template <class T>
void CopyField(const std::vector<T>& from, std::vector<T>& to, const Copier& copier) {
	to.resize(from.size());
	for (std::size_t i = 0; i < from.size(); i++) CopyField(from[i], to[i], copier);
}
template <class T, std::size_t N>
void CopyField(const std::array<T, N>& from, std::array<T, N>& to, const Copier& copier) {
	for (std::size_t i = 0; i < N; i++) CopyField(from[i], to[i], copier);
}

namespace publishing {

// Converts the untyped owner of a field: a component is passed as its Component base, a struct as itself.
template <class C, class T>
T& MemberOf(const Field& field, void* owner) {
	T C::* member;
	static_assert(sizeof member == sizeof field.member);
	std::memcpy(&member, field.member, sizeof member);
	if constexpr (std::is_base_of_v<Component, C>) {
		return static_cast<C*>(static_cast<Component*>(owner))->*member;
	} else {
		return static_cast<C*>(owner)->*member;
	}
}

template <class T>
std::string_view TypeName() {
	std::string_view function = __PRETTY_FUNCTION__;
	std::size_t begin = function.rfind("T = ") + 4;
	return function.substr(begin, function.size() - begin - 1);
}

template <class T>
T ArgumentFrom(const std::string& text) {
	if constexpr (std::is_same_v<T, std::string>) {
		return text;
	} else if constexpr (std::is_same_v<T, bool>) {
		return text == "true" || text == "1";
	} else if constexpr (std::is_enum_v<T>) {
		T value{};
		if (!ParseEnumName(text, value)) value = T(std::atoi(text.c_str()));
		return value;
	} else if constexpr (std::is_floating_point_v<T>) {
		return T(std::atof(text.c_str()));
	} else {
		return T(std::atoll(text.c_str()));
	}
}

}

template <class C, class T>
Field Publisher::MakeField(const char* name, bool required, T C::* member) {
	Field field;
	field.name = name;
	field.required = required;
	field.type = publishing::TypeName<T>();
	std::memcpy(field.member, &member, sizeof member);
	field.read = [](const Field& self, void* owner, const ContentValue& value, ContentReader& reader) {
		ReadField(value, publishing::MemberOf<C, T>(self, owner), reader);
	};
	field.copy = [](const Field& self, const void* from, void* to, const Copier& copier) {
		CopyField(std::as_const(publishing::MemberOf<C, T>(self, const_cast<void*>(from))),
				  publishing::MemberOf<C, T>(self, to), copier);
	};
	field.isNone = [](const Field& self, const void* owner) {
		if constexpr (requires(T t) { t.GetLife(); } || std::is_same_v<T, Callback>) {
			return !publishing::MemberOf<C, T>(self, const_cast<void*>(owner));
		} else {
			return false;
		}
	};
	return field;
}

template <class C, class Result, class... Args>
void Publisher::Operation(const char* name, Result (C::*method)(Args...)) {
	static_assert(sizeof...(Args) <= 1);
	::Operation operation;
	operation.name = name;
	static_assert(sizeof method <= sizeof operation.method);
	std::memcpy(operation.method, &method, sizeof method);
	operation.call = [](const ::Operation& self, Component& component, const std::string& argument) {
		Result (C::*call)(Args...);
		std::memcpy(&call, self.method, sizeof call);
		C& target = dynamic_cast<C&>(component);
		if constexpr (std::is_base_of_v<tasks::Handle, Result>) {
			(target.*call)(publishing::ArgumentFrom<std::remove_cvref_t<Args>>(argument)...).Forget();
		} else {
			(target.*call)(publishing::ArgumentFrom<std::remove_cvref_t<Args>>(argument)...);
		}
	};
	operations.push_back(std::move(operation));
}
