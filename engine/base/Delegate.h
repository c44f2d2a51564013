#pragma once

#include "engine/base/Object.h"

#include <memory>
#include <utility>

template <class Signature>
class Delegate;

// A callback that can be compared. Two made from the same object and member
// function are equal, and so are two of the same free function; one made from a
// lambda equals only its copies. When the object is gone, a call does nothing
// and gives the default result.
template <class Result, class... Args>
class Delegate<Result(Args...)> {
public:
	Delegate() = default;
	Delegate(std::nullptr_t) {}

	Delegate(Result (*function)(Args...)) : _call(function ? std::make_shared<Function>(function) : nullptr) {}

	template <class T, class C>
	Delegate(T* target, Result (C::*method)(Args...))
		: _call(std::make_shared<Method<T, Result (C::*)(Args...)>>(target, method)) {}

	template <class T, class C>
	Delegate(T* target, Result (C::*method)(Args...) const)
		: _call(std::make_shared<Method<T, Result (C::*)(Args...) const>>(target, method)) {}

	template <class F>
		requires(!std::is_same_v<std::remove_cvref_t<F>, Delegate> && std::is_invocable_r_v<Result, F&, Args...> &&
				 !std::is_convertible_v<F, Result (*)(Args...)>)
	Delegate(F&& callable) : _call(std::make_shared<Callable<std::remove_cvref_t<F>>>(std::forward<F>(callable))) {}

	template <class F>
		requires(!std::is_pointer_v<std::remove_cvref_t<F>> && std::is_convertible_v<F, Result (*)(Args...)>)
	Delegate(F&& callable) : Delegate(static_cast<Result (*)(Args...)>(callable)) {}

	explicit operator bool() const { return _call != nullptr; }

	bool IsOver() const { return _call && _call->IsOver(); } // The object is gone, so a call does nothing.

	Result operator()(Args... args) const {
		if (!_call) ThrowNone(__PRETTY_FUNCTION__);
		std::shared_ptr<const Call> call = _call; // the callback may replace the delegate that holds it
		return call->Run(std::forward<Args>(args)...);
	}

	friend bool operator==(const Delegate& a, const Delegate& b) {
		return a._call == b._call || (a._call && b._call && a._call->Equals(*b._call));
	}

private:
	struct Call {
		virtual ~Call() = default;
		virtual Result Run(Args... args) const = 0;
		virtual bool Equals(const Call&) const { return false; }
		virtual bool IsOver() const { return false; }
	};

	struct Function final : Call {
		explicit Function(Result (*f)(Args...)) : function(f) {}
		Result Run(Args... args) const override { return function(std::forward<Args>(args)...); }
		bool Equals(const Call& other) const override {
			auto* same = dynamic_cast<const Function*>(&other);
			return same && same->function == function;
		}
		Result (*function)(Args...);
	};

	template <class T, class M>
	struct Method final : Call {
		Method(T* t, M m) : target(t), method(m) {
			if constexpr (std::is_convertible_v<T*, const Object*>) life = t->GetLife();
		}
		Result Run(Args... args) const override {
			if (IsOver()) return Result();
			return (target->*method)(std::forward<Args>(args)...);
		}
		bool Equals(const Call& other) const override {
			auto* same = dynamic_cast<const Method*>(&other);
			return same && same->target == target && same->life == life && same->method == method;
		}
		bool IsOver() const override {
			if constexpr (std::is_convertible_v<T*, const Object*>) return life.IsOver();
			return false;
		}
		T* target;
		M method;
		Life life;
	};

	template <class F>
	struct Callable final : Call {
		template <class G>
		explicit Callable(G&& g) : callable(std::forward<G>(g)) {}
		Result Run(Args... args) const override { return callable(std::forward<Args>(args)...); }
		mutable F callable;
	};

	std::shared_ptr<const Call> _call;
};

template <class T, class C, class Result, class... Args>
Delegate(T*, Result (C::*)(Args...)) -> Delegate<Result(Args...)>;
