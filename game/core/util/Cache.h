#pragma once

#include "engine/base/OrderedMap.h"

#include <algorithm>
#include <cstddef>
#include <list>
#include <utility>

// Keeps values by key: some for good, in its memory, and a limited number of others. A
// value that has to go is only forgotten; whoever loaded it still has to release it.
template <class T, class V>
class CacheBase {
public:
	virtual ~CacheBase() = default;

	// For good; a key can be added once.
	void AddToMemory(const T& key, V value) { _memory.Add(key, std::move(value)); }
	void RemoveFromMemory(const T& key) { _memory.Remove(key); }
	// Until others need the place.
	virtual void AddToCache(const T& key, V value) = 0;

	// False, and an empty value, when neither part has it.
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

// Forgets what was not added or read for the longest time.
template <class T, class V>
class LRUCache : public CacheBase<T, V> {
public:
	struct Pair {
		T _key;
		V _value;
	};

	explicit LRUCache(int maxCacheCount) : CacheBase<T, V>(maxCacheCount) {}

	// A key that is there already keeps its value.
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

	std::list<Pair> _caches; // the latest first
};

// Forgets what was read least often; among equals, what came first.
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
		int _count; // of reads
	};

	OrderedMap<T, CacheData> _cache;
};
