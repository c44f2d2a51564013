#pragma once

#include "engine/base/OrderedMap.h"

#include <algorithm>
#include <cstddef>
#include <list>
#include <utility>

// A cache by key: some values stay for good, and of the others a limited number. Dropped values
// are only forgotten; the code that loaded them still has to release them.
template <class T, class V>
class CacheBase {
public:
	virtual ~CacheBase() = default;

	// Adds a value that is never dropped. A key can be added once.
	void AddToMemory(const T& key, V value) { _memory.Add(key, std::move(value)); }
	void RemoveFromMemory(const T& key) { _memory.Remove(key); }
	// Adds a value that can be dropped.
	virtual void AddToCache(const T& key, V value) = 0;

	// False, and an empty value, for an unknown key.
	virtual bool TryGetData(const T& key, V& value) = 0;

	const OrderedMap<T, V>& Memory() const { return _memory; }

protected:
	explicit CacheBase(int maxCacheCount) : _maxCacheCount(std::size_t(std::max(maxCacheCount, 1))) {}

	bool TryGetFromMemory(const T& key, V& value) const {
		const V* found = _memory.Find(key);
		if (found) value = *found;
		return found;
	}

	OrderedMap<T, V> _memory;
	std::size_t _maxCacheCount;
};

// Drops the least recently used value.
template <class T, class V>
class LRUCache : public CacheBase<T, V> {
public:
	struct Pair {
		T _key;
		V _value;
	};

	explicit LRUCache(int maxCacheCount) : CacheBase<T, V>(maxCacheCount) {}

	// A key that exists keeps its value.
	void AddToCache(const T& key, V value) override {
		if (Refresh(key)) return;
		if (_caches.size() >= this->_maxCacheCount) _caches.pop_back();
		_caches.push_front({key, std::move(value)});
	}

	bool TryGetData(const T& key, V& value) override {
		if (this->TryGetFromMemory(key, value)) return true;
		bool found = Refresh(key);
		value = found ? _caches.front()._value : V();
		return found;
	}

	void RemoveCache(const T& key) {
		auto place = Find(key);
		if (place != _caches.end()) _caches.erase(place);
	}

	const std::list<Pair>& Caches() const { return _caches; }

private:
	auto Find(const T& key) {
		return std::find_if(_caches.begin(), _caches.end(), [&](const Pair& pair) { return pair._key == key; });
	}
	bool Refresh(const T& key) {
		auto place = Find(key);
		if (place == _caches.end()) return false;
		_caches.splice(_caches.begin(), _caches, place);
		return true;
	}

	std::list<Pair> _caches; // the most recently used first
};

// Drops the least frequently read value; of equal ones, the oldest.
template <class T, class V>
class LFUCache : public CacheBase<T, V> {
public:
	explicit LFUCache(int maxCacheCount) : CacheBase<T, V>(maxCacheCount) {}

	// A key can be added once.
	void AddToCache(const T& key, V value) override {
		if (std::size_t(_cache.Count()) >= this->_maxCacheCount) {
			auto least = std::min_element(_cache.begin(), _cache.end(), [](const auto& a, const auto& b) {
				return a.second._count < b.second._count;
			});
			_cache.Remove(T(least->first));
		}
		_cache.Add(key, {std::move(value), 0});
	}

	bool TryGetData(const T& key, V& value) override {
		if (this->TryGetFromMemory(key, value)) return true;
		CacheData* found = _cache.Find(key);
		value = found ? found->_data : V();
		if (found) found->_count++;
		return found;
	}

private:
	struct CacheData {
		V _data;
		int _count; // how often it was read
	};

	OrderedMap<T, CacheData> _cache;
};
