#pragma once

#include <concepts>
#include <cstddef>
#include <cstdint>
#include <memory>
#include <string>
#include <type_traits>
#include <utility>

// Tells whether an object still lives, also after its memory has gone.
struct Life {
	std::uint32_t index = 0;
	std::uint32_t generation = 0;

	bool IsOver() const { return generations[index] != generation; }

	friend bool operator==(const Life&, const Life&) = default;

	static const std::uint32_t* generations; // The generation of each slot; slot 0 is never used.
};

// Base of everything that others refer to without owning it: scene objects,
// components, assets. Once its life has ended, every Ref to it reads as none.
// Its memory stays until the last task in one of its member functions is done.
class Object {
public:
	Object();
	Object(const Object&) = delete;
	Object& operator=(const Object&) = delete;
	virtual ~Object();

	const Life& GetLife() const { return _life; }
	bool IsGone() const { return _life.IsOver(); }

	// The name by which the log refers to the object.
	virtual std::string Describe() const;

	// Ends the life and gives the memory back as soon as nobody pins it.
	// For the owner of an object that was made with new.
	static void Delete(Object* object);

private:
	friend class Pin;

	Life _life;
	std::uint32_t _pins = 0;
};

// Keeps an object's memory allocated, without keeping the object alive.
class Pin {
public:
	Pin() = default;
	explicit Pin(const Object* object);
	Pin(Pin&& other) noexcept : _object(std::exchange(other._object, nullptr)) {}
	Pin& operator=(Pin&& other) noexcept {
		std::swap(_object, other._object);
		return *this;
	}
	~Pin();

	const Object* Get() const { return _object; }

private:
	Object* _object = nullptr;
};

[[noreturn]] void ThrowNone(const char* function);

// A checked reference to an object that somebody else owns. It is false once
// the object is gone, and calling through it then throws. T may be an interface
// that the object implements, and may be incomplete where the reference is only kept.
template <class T>
class Ref {
public:
	Ref() = default;
	Ref(std::nullptr_t) {}
	Ref(T* target) : _target(target), _life(LifeOf(target)) {}

	template <class U>
		requires(!std::same_as<T, U> && std::convertible_to<U*, T*>)
	Ref(const Ref<U>& other) : _target(other.Get()), _life(_target ? other.GetLife() : Life()) {}

	explicit operator bool() const { return !_life.IsOver(); }
	T* Get() const { return _life.IsOver() ? nullptr : _target; }
	T& operator*() const { return *Checked(); }
	T* operator->() const { return Checked(); }

	// Stays the same after the object has gone; for hashing.
	const Life& GetLife() const { return _life; }

	friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }
	friend bool operator==(const Ref& a, std::nullptr_t) { return !a; }

private:
	T* Checked() const {
		if (_life.IsOver()) ThrowNone(__PRETTY_FUNCTION__);
		return _target;
	}

	static Life LifeOf(T* target) {
		if (!target) return {};
		if constexpr (std::is_convertible_v<T*, const Object*>) {
			return target->GetLife();
		} else {
			return dynamic_cast<const Object&>(*target).GetLife();
		}
	}

	T* _target = nullptr;
	Life _life;
};

template <class T, class U>
bool operator==(const Ref<T>& a, const Ref<U>& b) {
	return a.Get() == b.Get();
}

// The same object seen as another of its classes or interfaces; none when it isn't one.
template <class T, class U>
Ref<T> Cast(const Ref<U>& ref) {
	return Ref<T>(dynamic_cast<T*>(ref.Get()));
}

template <class T>
struct std::hash<Ref<T>> {
	std::size_t operator()(const Ref<T>& ref) const noexcept {
		return std::size_t(ref.GetLife().generation) << 32 | ref.GetLife().index;
	}
};
