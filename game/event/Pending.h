#pragma once

namespace evet {

// Counts a piece of work for as long as it lives, however the work ends.
class [[nodiscard]] Pending {
public:
	explicit Pending(int& count) : _count(count) { _count++; }
	Pending(const Pending&) = delete;
	~Pending() { _count--; }

private:
	int& _count;
};

} // namespace evet
