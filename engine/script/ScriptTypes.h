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

// The stack through which a script and C++ exchange values. Index 1 is the first argument
// of a call, -1 the top.
class ScriptStack {
public:
	explicit ScriptStack(lua_State* lua) : _lua(lua) {}

	int Count() const;
	ScriptKind KindOf(int index) const;
	bool ToBool(int index) const; // false only for nil and false
	// These return false when the value is of another type. ToInteger also takes a float without a fraction.
	bool ToInteger(int index, std::int64_t& value) const;
	bool ToFloat(int index, float& value) const;
	bool ToText(int index, std::string_view& value) const; // valid while the value is on the stack
	// Reads the fields x, y and so on of a table.
	bool ToVector(int index, float* values, int count) const;
	Object* ToObject(int index) const; // none also for a destroyed object
	ScriptValue ToValue(int index) const;

	void Push(std::nullptr_t);
	void Push(bool value);
	void Push(std::int64_t value);
	void Push(float value);
	void Push(std::string_view value);
	void Push(Vector2 value);
	void Push(Vector3 value); // calls the script's own function Vector3
	void Push(const ScriptValue& value);
	// The script sees the members that were published for the object's own class, or else those for `type`.
	void Push(Object* object, const std::type_info& type);
	void Pop(int count = 1);

	void PushTable();
	int Length(int index) const;
	void PushItem(int index, int number); // numbers begin with 1
	void SetItem(int number);             // pops the top value into the table below it
	void SetField(std::string_view name); // the same

	// Calls the function below its arguments, and replaces them with one result. Errors throw.
	void Call(int arguments);

private:
	friend class ScriptCoroutine;
	friend class ScriptValue;

	void PushVector(std::string_view maker, const float* values, int count);

	lua_State* _lua;
};

[[noreturn]] void FailToRead(const ScriptStack& stack, int index, const char* expected);

// Converts values of one C++ type, in a specialisation for each kind of type:
//
//	Fit   tells how well a script's value matches a parameter of that type, for choosing overloads:
//	      0 if it doesn't, 3 or more for an exact match
//	Read  converts the value; throws when it doesn't match
//	Push  pushes a value for the script
template <class T>
struct ScriptType;

template <>
struct ScriptType<bool> {
	static int Fit(const ScriptStack& stack, int index) { return stack.KindOf(index) == ScriptKind::Boolean ? 3 : 0; }
	static bool Read(const ScriptStack& stack, int index) { return stack.ToBool(index); }
	static void Push(ScriptStack& stack, bool value) { stack.Push(value); }
};

// An `enum class` takes only values from its EnumFirst to its EnumLast, and matches them better than a plain
// number does. That tells a slot from a row's id in overloads, and rejects slots that don't exist.
template <class T>
	requires std::is_integral_v<T> || std::is_enum_v<T>
struct ScriptType<T> {
	static constexpr bool IsBounded = std::is_enum_v<T> && !std::is_convertible_v<T, std::int64_t>;

	static bool Convert(const ScriptStack& stack, int index, T& value) {
		std::int64_t number;
		if (!stack.ToInteger(index, number)) return false;
		if constexpr (IsBounded) {
			if (number < EnumFirst<T> || number > EnumLast<T>) return false;
		}
		value = static_cast<T>(number);
		return static_cast<std::int64_t>(value) == number;
	}
	static int Fit(const ScriptStack& stack, int index) {
		T value;
		return !Convert(stack, index, value) ? 0 : stack.KindOf(index) == ScriptKind::Integer ? 3 + IsBounded : 1;
	}
	static T Read(const ScriptStack& stack, int index) {
		T value;
		if (!Convert(stack, index, value)) FailToRead(stack, index, "whole number");
		return value;
	}
	static void Push(ScriptStack& stack, T value) { stack.Push(static_cast<std::int64_t>(value)); }
};

template <>
struct ScriptType<float> {
	static int Fit(const ScriptStack& stack, int index) {
		const ScriptKind kind = stack.KindOf(index);
		return kind == ScriptKind::Float ? 3 : kind == ScriptKind::Integer ? 2 : 0;
	}
	static float Read(const ScriptStack& stack, int index) {
		float value;
		if (!stack.ToFloat(index, value)) FailToRead(stack, index, "number");
		return value;
	}
	static void Push(ScriptStack& stack, float value) { stack.Push(value); }
};

template <class T>
	requires std::is_same_v<T, std::string> || std::is_same_v<T, std::string_view> || std::is_same_v<T, const char*>
struct ScriptType<T> {
	static int Fit(const ScriptStack& stack, int index) { return stack.KindOf(index) == ScriptKind::Text ? 3 : 0; }
	static T Read(const ScriptStack& stack, int index) {
		std::string_view text;
		if (!stack.ToText(index, text)) FailToRead(stack, index, "text");
		return T(text);
	}
	static void Push(ScriptStack& stack, std::string_view value) { stack.Push(value); }
};

template <class T>
	requires std::is_same_v<T, Vector2> || std::is_same_v<T, Vector3>
struct ScriptType<T> {
	static constexpr int Size = std::is_same_v<T, Vector2> ? 2 : 3;

	static int Fit(const ScriptStack& stack, int index) {
		T value;
		return stack.ToVector(index, &value.x, Size) ? 3 : 0;
	}
	static T Read(const ScriptStack& stack, int index) {
		T value;
		if (!stack.ToVector(index, &value.x, Size)) FailToRead(stack, index, "vector");
		return value;
	}
	static void Push(ScriptStack& stack, T value) { stack.Push(value); }
};

template <class T>
struct ScriptType<Ref<T>> {
	static int Fit(const ScriptStack& stack, int index) {
		if (stack.KindOf(index) == ScriptKind::None) return 1;
		if (stack.KindOf(index) != ScriptKind::Object) return 0;
		Object* object = stack.ToObject(index);
		return !object ? 1 : dynamic_cast<T*>(object) ? 3 : 0;
	}
	static Ref<T> Read(const ScriptStack& stack, int index) {
		if (!Fit(stack, index)) FailToRead(stack, index, typeid(T).name());
		return dynamic_cast<T*>(stack.ToObject(index));
	}
	static void Push(ScriptStack& stack, const Ref<T>& value) {
		stack.Push(dynamic_cast<Object*>(value.Get()), typeid(T));
	}
};

template <class T>
struct ScriptType<std::vector<T>> {
	static int Fit(const ScriptStack& stack, int index) { return stack.KindOf(index) == ScriptKind::Table ? 2 : 0; }
	static std::vector<T> Read(ScriptStack stack, int index) {
		if (!Fit(stack, index)) FailToRead(stack, index, "list");
		std::vector<T> list(stack.Length(index));
		for (int i = 0; i < static_cast<int>(list.size()); ++i) {
			stack.PushItem(index, i + 1);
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

// Pushes a record as a table, for the Push of its ScriptType:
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
