#pragma once

#include "engine/base/EnumNames.h"
#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <utility>
#include <vector>

// How values cross between scripts and C++. Most code only needs Script.h and ScriptClass.h.

struct lua_State;
class ScriptValue;
template <class Signature>
class Delegate;

enum class ScriptKind { None, Boolean, Integer, Float, Text, Table, Function, Coroutine, Object };

// The stack through which a script and C++ exchange values. Place 1 holds the first argument
// of a call; -1 is the top.
class ScriptStack {
public:
	explicit ScriptStack(lua_State* lua) : _lua(lua) {}

	int Count() const;
	ScriptKind KindOf(int place) const;
	bool ToBool(int place) const; // false for none and false only
	// False when it isn't a whole number.
	bool ToInteger(int place, std::int64_t& value) const;
	bool ToFloat(int place, float& value) const;
	bool ToText(int place, std::string_view& value) const; // as long as the value lies there
	// The fields x, y and so on of a table.
	bool ToVector(int place, float* values, int count) const;
	Object* ToObject(int place) const; // none also when it is gone
	ScriptValue ToValue(int place) const;

	void Push(std::nullptr_t);
	void Push(bool value);
	void Push(std::int64_t value);
	void Push(float value);
	void Push(std::string_view value);
	void Push(Vector2 value);
	void Push(Vector3 value); // as the script's own function Vector3 makes it
	void Push(const ScriptValue& value);
	// Offers the members that were given to the object's own class, or else to this one.
	void Push(Object* object, const std::type_info& type);
	void Pop(int count = 1);

	void PushTable();
	int Length(int place) const;
	void PushItem(int place, int number); // from 1
	void SetItem(int number);             // puts the last value into the table that lies below it
	void SetField(std::string_view name); // likewise

	// Calls the function that lies below its arguments, and leaves one result. Errors throw.
	void Call(int arguments);

private:
	friend class ScriptCoroutine;
	friend class ScriptValue;

	void PushVector(std::string_view maker, const float* values, int count);

	lua_State* _lua;
};

[[noreturn]] void FailToRead(const ScriptStack& stack, int place, const char* expected);

// One specialisation for each kind of type that crosses:
//   Fit   how well a script's value suits a parameter: 0 not at all, 3 or more exactly; overloads are chosen by it
//   Read  the value; throws when it doesn't suit
//   Push  hands a value to the script
template <class T>
struct ScriptType;

template <>
struct ScriptType<bool> {
	static int Fit(const ScriptStack& stack, int place) { return stack.KindOf(place) == ScriptKind::Boolean ? 3 : 0; }
	static bool Read(const ScriptStack& stack, int place) { return stack.ToBool(place); }
	static void Push(ScriptStack& stack, bool value) { stack.Push(value); }
};

// An `enum class` takes only the values from its EnumFirst to its EnumLast, and suits them better than a plain
// number does. That tells a slot from the id of a row, and keeps scripts from naming a slot that isn't there.
template <class T>
	requires std::is_integral_v<T> || std::is_enum_v<T>
struct ScriptType<T> {
	static constexpr bool IsBounded = std::is_enum_v<T> && !std::is_convertible_v<T, std::int64_t>;

	static bool Convert(const ScriptStack& stack, int place, T& value) {
		std::int64_t number;
		if (!stack.ToInteger(place, number)) return false;
		if constexpr (IsBounded) {
			if (number < EnumFirst<T> || number > EnumLast<T>) return false;
		}
		value = static_cast<T>(number);
		return static_cast<std::int64_t>(value) == number;
	}
	static int Fit(const ScriptStack& stack, int place) {
		T value;
		return !Convert(stack, place, value) ? 0 : stack.KindOf(place) == ScriptKind::Integer ? 3 + IsBounded : 1;
	}
	static T Read(const ScriptStack& stack, int place) {
		T value;
		if (!Convert(stack, place, value)) FailToRead(stack, place, "whole number");
		return value;
	}
	static void Push(ScriptStack& stack, T value) { stack.Push(static_cast<std::int64_t>(value)); }
};

template <>
struct ScriptType<float> {
	static int Fit(const ScriptStack& stack, int place) {
		const ScriptKind kind = stack.KindOf(place);
		return kind == ScriptKind::Float ? 3 : kind == ScriptKind::Integer ? 2 : 0;
	}
	static float Read(const ScriptStack& stack, int place) {
		float value;
		if (!stack.ToFloat(place, value)) FailToRead(stack, place, "number");
		return value;
	}
	static void Push(ScriptStack& stack, float value) { stack.Push(value); }
};

template <class T>
	requires std::is_same_v<T, std::string> || std::is_same_v<T, std::string_view> || std::is_same_v<T, const char*>
struct ScriptType<T> {
	static int Fit(const ScriptStack& stack, int place) { return stack.KindOf(place) == ScriptKind::Text ? 3 : 0; }
	static T Read(const ScriptStack& stack, int place) {
		std::string_view text;
		if (!stack.ToText(place, text)) FailToRead(stack, place, "text");
		return T(text);
	}
	static void Push(ScriptStack& stack, std::string_view value) { stack.Push(value); }
};

template <class T>
	requires std::is_same_v<T, Vector2> || std::is_same_v<T, Vector3>
struct ScriptType<T> {
	static constexpr int Size = std::is_same_v<T, Vector2> ? 2 : 3;

	static int Fit(const ScriptStack& stack, int place) {
		T value;
		return stack.ToVector(place, &value.x, Size) ? 3 : 0;
	}
	static T Read(const ScriptStack& stack, int place) {
		T value;
		if (!stack.ToVector(place, &value.x, Size)) FailToRead(stack, place, "vector");
		return value;
	}
	static void Push(ScriptStack& stack, T value) { stack.Push(value); }
};

template <class T>
struct ScriptType<Ref<T>> {
	static int Fit(const ScriptStack& stack, int place) {
		if (stack.KindOf(place) == ScriptKind::None) return 1;
		if (stack.KindOf(place) != ScriptKind::Object) return 0;
		Object* object = stack.ToObject(place);
		return !object ? 1 : dynamic_cast<T*>(object) ? 3 : 0;
	}
	static Ref<T> Read(const ScriptStack& stack, int place) {
		if (!Fit(stack, place)) FailToRead(stack, place, typeid(T).name());
		return dynamic_cast<T*>(stack.ToObject(place));
	}
	static void Push(ScriptStack& stack, const Ref<T>& value) {
		stack.Push(dynamic_cast<Object*>(value.Get()), typeid(T));
	}
};

template <class T>
struct ScriptType<std::vector<T>> {
	static int Fit(const ScriptStack& stack, int place) { return stack.KindOf(place) == ScriptKind::Table ? 2 : 0; }
	static std::vector<T> Read(ScriptStack stack, int place) {
		if (!Fit(stack, place)) FailToRead(stack, place, "list");
		std::vector<T> list(stack.Length(place));
		for (int i = 0; i < static_cast<int>(list.size()); ++i) {
			stack.PushItem(place, i + 1);
			list[i] = ScriptType<T>::Read(stack, -1);
			stack.Pop();
		}
		return list;
	}
	static void Push(ScriptStack& stack, const std::vector<T>& list) {
		stack.PushTable();
		for (int i = 0; i < static_cast<int>(list.size()); ++i) {
			ScriptType<T>::Push(stack, list[i]);
			stack.SetItem(i + 1);
		}
	}
};

// Hands a plain record to a script as a table, for the Push of its ScriptType:
//
//	ScriptRecord(stack).Field("Hour", time.hour).Field("Minute", time.minute);
class ScriptRecord {
public:
	explicit ScriptRecord(ScriptStack& stack) : _stack(stack) { stack.PushTable(); }

	template <class T>
	ScriptRecord& Field(std::string_view name, const T& value) {
		ScriptType<T>::Push(_stack, value);
		_stack.SetField(name);
		return *this;
	}

private:
	ScriptStack& _stack;
};
