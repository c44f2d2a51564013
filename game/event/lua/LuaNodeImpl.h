#pragma once

#include <algorithm>
#include <vector>

namespace Kestle::Lua {

// Whether the running script is being skipped, and the places at which a skip ends.
class LuaNodeImpl {
public:
	void Reset() { *this = {}; }
	void SetSkipPoints(std::vector<int> points) { _skipPointItrs = std::move(points); }
	void SetNodeItr(int itr) { _nodeItr = itr; }
	void ShiftNextSkipPoint() { _isSkipped = true; }
	void SetLastSkip() { _isLastSkip = true; }
	void ResetSkipFlag() { _isSkipped = false; }

	// The first one behind the current node; -1 for none.
	int CurrentSkipPoint() const {
		const auto next = std::ranges::find_if(_skipPointItrs, [this](int point) { return point > _nodeItr; });
		return next == _skipPointItrs.end() ? -1 : *next;
	}
	bool IsRegisteredSkipItr(int itr) const { return std::ranges::count(_skipPointItrs, itr) > 0; }
	int CurrentNodeItr() const { return _nodeItr; }
	bool IsLastSkip() const { return _isLastSkip; }
	bool IsSkipped() const { return _isSkipped; }

private:
	int _nodeItr = 0;
	std::vector<int> _skipPointItrs;
	bool _isLastSkip = false;
	bool _isSkipped = false;
};

} // namespace Kestle::Lua
