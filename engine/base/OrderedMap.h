#pragma once

#include "engine/base/Text.h"

#include <initializer_list>
#include <list>
#include <unordered_map>
#include <utility>

// A map that is walked in the order in which its keys came. Entries stay where they are in memory, and
// may be added or removed (all but the one at hand) while it is walked.
//
// Like everywhere, a missing key and a key added twice are errors: `map[key]` reads or changes what is
// there, Set also makes it.
template <class Key, class Value>
class OrderedMap {
	using Entries = std::list<std::pair<const Key, Value>>;

public:
	using value_type = typename Entries::value_type;
	using iterator = typename Entries::iterator;
	using const_iterator = typename Entries::const_iterator;

	OrderedMap() = default;
	OrderedMap(std::initializer_list<std::pair<const Key, Value>> entries) {
		for (const auto& [key, value] : entries) Add(key, value);
	}
	OrderedMap(const OrderedMap& other) {
		for (const auto& [key, value] : other) Add(key, value);
	}
	OrderedMap(OrderedMap&& other) noexcept { swap(other); }
	OrderedMap& operator=(OrderedMap other) noexcept {
		swap(other);
		return *this;
	}
	void swap(OrderedMap& other) noexcept {
		_entries.swap(other._entries);
		_index.swap(other._index);
	}

	Value& Add(const Key& key, Value value) {
		if (Contains(key)) Fail("the key is there already");
		return Append(key, std::move(value));
	}
	void Set(const Key& key, Value value) {
		if (Value* old = Find(key)) {
			*old = std::move(value);
		} else {
			Append(key, std::move(value));
		}
	}
	// The value of that key, which is added first if it is missing.
	Value& GetOrAdd(const Key& key) {
		Value* value = Find(key);
		return value ? *value : Append(key, Value{});
	}
	bool Remove(const Key& key) {
		const auto found = _index.find(key);
		if (found == _index.end()) return false;
		const iterator entry = found->second;
		_index.erase(found);
		_entries.erase(entry);
		return true;
	}
	void Clear() {
		_index.clear();
		_entries.clear();
	}

	bool Contains(const Key& key) const { return _index.contains(key); }
	Value* Find(const Key& key) {
		const auto found = _index.find(key);
		return found == _index.end() ? nullptr : &found->second->second;
	}
	const Value* Find(const Key& key) const { return const_cast<OrderedMap*>(this)->Find(key); }
	Value& operator[](const Key& key) {
		if (Value* value = Find(key)) return *value;
		Fail("no such key");
	}
	const Value& operator[](const Key& key) const { return const_cast<OrderedMap&>(*this)[key]; }

	int Count() const { return static_cast<int>(_entries.size()); }
	bool IsEmpty() const { return _entries.empty(); }

	iterator begin() { return _entries.begin(); }
	iterator end() { return _entries.end(); }
	const_iterator begin() const { return _entries.begin(); }
	const_iterator end() const { return _entries.end(); }

private:
	Value& Append(const Key& key, Value value) {
		_entries.emplace_back(key, std::move(value));
		const iterator entry = std::prev(_entries.end());
		try {
			_index.emplace(key, entry);
		} catch (...) {
			_entries.pop_back();
			throw;
		}
		return entry->second;
	}

	Entries _entries;
	std::unordered_map<Key, iterator> _index;
};
