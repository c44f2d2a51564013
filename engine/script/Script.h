#pragma once

#include "engine/script/ScriptTypes.h"

#include "engine/base/Delegate.h"

#include <memory>

struct ScriptState;

// A function of the game as scripts call it.
class ScriptFunction {
public:
	virtual ~ScriptFunction() = default;
	// How well the arguments match this overload; 0: they don't.
	virtual int Fit(const ScriptStack& arguments) const = 0;
	// Returns the number of results that it has pushed.
	virtual int Call(ScriptStack& stack) const = 0;
};

// A reference to a script's value, mostly a function or a table, which protects it from garbage collection.
class ScriptValue {
public:
	ScriptValue() = default;
	ScriptValue(const ScriptValue& other);
	ScriptValue(ScriptValue&& other) noexcept { swap(other); }
	ScriptValue& operator=(ScriptValue other) noexcept {
		swap(other);
		return *this;
	}
	~ScriptValue();
	void swap(ScriptValue& other) noexcept {
		_state.swap(other._state);
		std::swap(_key, other._key);
	}

	ScriptKind Kind() const;
	explicit operator bool() const { return Kind() != ScriptKind::None; }

	// Throws when the value is of another type. Any value converts to bool: only nil and false are false.
	template <class T>
	T As() const {
		const Laid laid(*this);
		return ScriptType<T>::Read(laid.stack, -1);
	}

	// For a table: one field; its items from index 1 up to a gap; its named fields, sorted by name.
	ScriptValue operator[](std::string_view field) const;
	std::vector<ScriptValue> Items() const;
	std::vector<std::pair<std::string, ScriptValue>> Fields() const;

	// Calls a function. Its errors throw.
	template <class Result = void, class... Args>
	Result Call(const Args&... args) const {
		const Laid laid(*this);
		ScriptStack stack = laid.stack;
		(ScriptType<std::decay_t<Args>>::Push(stack, args), ...);
		stack.Call(sizeof...(Args));
		if constexpr (!std::is_void_v<Result>) return ScriptType<Result>::Read(stack, -1);
	}

private:
	friend class ScriptCoroutine;
	friend class ScriptStack;

	// Pushes the value onto the stack. At the end of the scope, it pops it with everything above it.
	struct Laid {
		explicit Laid(const ScriptValue& value);
		~Laid();
		ScriptStack stack;
		int below;
	};

	std::shared_ptr<ScriptState> _state;
	int _key = 0;
};

// A function of a script that can stop in its middle (`coroutine.yield()`) and go on later.
class ScriptCoroutine {
public:
	ScriptCoroutine() = default;
	explicit ScriptCoroutine(const ScriptValue& function);

	// Runs up to the next yield or the end. An error throws and ends the coroutine.
	void Resume();
	// It has yielded or hasn't begun.
	bool IsSuspended() const;
	// It has returned or failed.
	bool IsDead() const;

private:
	ScriptValue _thread;
};

// An interpreter for scripts written in Lua. They reach the language itself (text, tables, maths,
// coroutines) and what is handed to them by name, nothing else: no files, no other code, no chance
// but the game's own.
class Script {
public:
	Script();
	~Script();
	Script(const Script&) = delete;

	// Runs a script in the one global environment. Errors throw, with the name and the line.
	void Run(std::string_view text, const std::string& name);
	// Compiles a script to a function without running it.
	ScriptValue Load(std::string_view text, const std::string& name);

	// Gives scripts `require`. The loader turns a module's name into its function, mostly by Load, or into none.
	// Each module runs once, and everybody who asks for it gets what it has returned.
	void SetModuleLoader(Delegate<ScriptValue(std::string_view name)> loader);
	void ForgetModules(); // the next to ask for one runs it anew
	// Adds a traceback to the errors from now on.
	void ShowTracebacks();

	ScriptValue Get(std::string_view global) const;
	template <class T>
	void Set(std::string_view global, const T& value) {
		ScriptStack stack = Stack();
		ScriptType<std::decay_t<T>>::Push(stack, value);
		SetTop(global);
	}

	// The named values of an enumeration: FlagId.Wedding. Reading a name that it lacks is an error.
	void SetEnumeration(std::string_view global, const std::vector<std::pair<std::string_view, int>>& values);

	// "name:line" of the script line that is calling into C++.
	std::string Where() const;

	// Used by ScriptClass.h to publish the game's functions and classes.
	enum class Member { Function, Getter, Setter };
	void AddFunction(std::string_view global, std::unique_ptr<ScriptFunction> function);
	void AddClass(const std::type_info& type, std::string_view name);
	void Inherit(const std::type_info& type, const std::type_info& base);
	void AddMember(const std::type_info& type, Member kind, std::string_view name,
				   std::unique_ptr<ScriptFunction> function);

private:
	ScriptStack Stack() const;
	void SetTop(std::string_view global);

	std::shared_ptr<ScriptState> _state;
};

template <>
struct ScriptType<std::nullptr_t> {
	static void Push(ScriptStack& stack, std::nullptr_t) { stack.Push(nullptr); }
};

template <>
struct ScriptType<ScriptValue> {
	static int Fit(const ScriptStack&, int) { return 1; }
	static ScriptValue Read(const ScriptStack& stack, int index) { return stack.ToValue(index); }
	static void Push(ScriptStack& stack, const ScriptValue& value) { stack.Push(value); }
};

// A Delegate parameter takes a script's function.
template <class Result, class... Args>
struct ScriptType<Delegate<Result(Args...)>> {
	static int Fit(const ScriptStack& stack, int index) { return stack.KindOf(index) == ScriptKind::Function ? 3 : 0; }
	static Delegate<Result(Args...)> Read(const ScriptStack& stack, int index) {
		if (!Fit(stack, index)) FailToRead(stack, index, "function");
		return [function = stack.ToValue(index)](Args... args) { return function.Call<Result>(args...); };
	}
};
