#pragma once

#include "engine/base/EnumNames.h"
#include "engine/script/Script.h"

#include <utility>

// A reference parameter takes an object and fails for none.
template <class T>
struct ScriptType<T&> {
	static int Fit(const ScriptStack& stack, int index) {
		if (stack.KindOf(index) != ScriptKind::Object) return 0;
		Object* object = stack.ToObject(index);
		return !object ? 1 : dynamic_cast<T*>(object) ? 3 : 0;
	}
	static T& Read(const ScriptStack& stack, int index) { return *ScriptType<Ref<T>>::Read(stack, index); }
};

// Pushes a function's result, and returns the number of values: 2 for a pair.
template <class T>
int PushScriptResult(ScriptStack& stack, const T& value) {
	ScriptType<T>::Push(stack, value);
	return 1;
}
template <class First, class Second>
int PushScriptResult(ScriptStack& stack, const std::pair<First, Second>& values) {
	PushScriptResult(stack, values.first);
	return 1 + PushScriptResult(stack, values.second);
}

template <class Callable, class Result, class... Parameters>
class BoundScriptFunction final : public ScriptFunction {
public:
	explicit BoundScriptFunction(Callable callable) : _callable(std::move(callable)) {}

	int Fit(const ScriptStack& arguments) const override {
		if (arguments.Count() != sizeof...(Parameters)) return 0;
		int index = 0, sum = 1;
		const auto add = [&](int fit) {
			sum += fit;
			return fit > 0;
		};
		return (add(Type<Parameters>::Fit(arguments, ++index)) && ...) ? sum : 0;
	}
	int Call(ScriptStack& stack) const override { return Call(stack, std::index_sequence_for<Parameters...>()); }

private:
	template <class P>
	using Type = ScriptType<std::conditional_t<std::is_base_of_v<Object, std::remove_cvref_t<P>>,
											   std::remove_cvref_t<P>&, std::remove_cvref_t<P>>>;

	template <std::size_t... Indices>
	int Call(ScriptStack& stack, std::index_sequence<Indices...>) const {
		if constexpr (std::is_void_v<Result>) {
			_callable(Type<Parameters>::Read(stack, Indices + 1)...);
			return 0;
		} else {
			return PushScriptResult(stack, _callable(Type<Parameters>::Read(stack, Indices + 1)...));
		}
	}

	Callable _callable;
};

template <class Callable, class C, class Result, class... Parameters>
std::unique_ptr<ScriptFunction> BindScriptFunction(Callable callable, Result (C::*)(Parameters...) const) {
	return std::make_unique<BoundScriptFunction<Callable, Result, Parameters...>>(std::move(callable));
}

// Publishes a global function. Functions of the same name are overloads.
template <class Callable>
void SetScriptFunction(Script& script, std::string_view global, Callable callable) {
	script.AddFunction(global, BindScriptFunction(std::move(callable), &Callable::operator()));
}

// Publishes an enumeration as a global table: CharaLabel.Player.
template <class E>
void SetScriptEnumeration(Script& script, std::string_view global) {
	std::vector<std::pair<std::string_view, int>> values;
	for (int value = EnumFirst<E>; value <= EnumLast<E>; ++value) {
		const std::string_view name = EnumName(static_cast<E>(value));
		if (!name.empty()) values.emplace_back(name, value);
	}
	script.SetEnumeration(global, values);
}

// Publishes a class of the game to scripts.
//
//	ScriptClass<Door>(script, "Door")
//		.Function("Open", &Door::Open)
//		.Function<void(Ref<SceneObject>)>("LookAt", &Door::LookAt) // one of its overloads
//		.Function("Close", [](Door& door, float seconds) { … })
//		.Static("CountOpen", [] { … })                             // doesn't get the object
//		.Property("IsLocked", &Door::IsLocked);
//
// A script then says door.Open() and door.IsLocked. A function keeps the object that it was taken from, so it can
// be passed on by itself: WaitUntil(door.IsOpen). Functions of one name are told apart by the number and the kinds
// of their arguments, 2 (int) from 2.0 (float) too.
template <class T>
class ScriptClass {
public:
	ScriptClass(Script& script, std::string_view name) : _script(script) { script.AddClass(typeid(T), name); }

	// Inherits the members of a base class, which has to be published before.
	template <class Base>
	ScriptClass& Inherit() {
		static_assert(std::is_base_of_v<Base, T>);
		_script.Inherit(typeid(T), typeid(Base));
		return *this;
	}

	template <class Signature, class C>
	ScriptClass& Function(std::string_view name, Signature C::* method) {
		_script.AddMember(typeid(T), Script::Member::Function, name, Bind(method));
		return *this;
	}
	template <class Callable>
	ScriptClass& Function(std::string_view name, Callable callable) {
		_script.AddMember(typeid(T), Script::Member::Function, name, Bind(std::move(callable)));
		return *this;
	}

	// The function doesn't get the object.
	template <class Callable>
	ScriptClass& Static(std::string_view name, Callable callable) {
		_script.AddMember(typeid(T), Script::Member::Function, name, BindStatic(callable));
		return *this;
	}

	template <class Getter>
	ScriptClass& Property(std::string_view name, Getter getter) {
		_script.AddMember(typeid(T), Script::Member::Getter, name, Bind(getter));
		return *this;
	}
	template <class Getter, class Setter>
	ScriptClass& Property(std::string_view name, Getter getter, Setter setter) {
		_script.AddMember(typeid(T), Script::Member::Setter, name, Bind(setter));
		return Property(name, getter);
	}

private:
	template <class Result, class... Parameters>
	static std::unique_ptr<ScriptFunction> BindStatic(Result (*function)(Parameters...)) {
		return Bind([function](Object&, Parameters... arguments) -> Result {
			return function(std::forward<Parameters>(arguments)...);
		});
	}
	template <class Lambda>
	static std::unique_ptr<ScriptFunction> BindStatic(Lambda lambda) {
		return BindLambda(lambda, &Lambda::operator());
	}
	template <class Lambda, class Result, class... Parameters>
	static std::unique_ptr<ScriptFunction> BindLambda(Lambda lambda, Result (Lambda::*)(Parameters...) const) {
		return Bind([lambda](Object&, Parameters... arguments) -> Result {
			return lambda(std::forward<Parameters>(arguments)...);
		});
	}
	template <class Result, class C, class... Parameters>
	static std::unique_ptr<ScriptFunction> Bind(Result (C::*method)(Parameters...)) {
		return BindMethod<Result, decltype(method), Parameters...>(method);
	}
	template <class Result, class C, class... Parameters>
	static std::unique_ptr<ScriptFunction> Bind(Result (C::*method)(Parameters...) const) {
		return BindMethod<Result, decltype(method), Parameters...>(method);
	}
	template <class Result, class Method, class... Parameters>
	static std::unique_ptr<ScriptFunction> BindMethod(Method method) {
		return Bind([method](T& self, Parameters... arguments) -> Result {
			return (self.*method)(std::forward<Parameters>(arguments)...);
		});
	}
	template <class Callable>
	static std::unique_ptr<ScriptFunction> Bind(Callable callable) {
		return BindScriptFunction(std::move(callable), &Callable::operator());
	}

	Script& _script;
};
