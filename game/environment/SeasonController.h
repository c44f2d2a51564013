#pragma once

// Turns the year.
class SeasonController {
public:
	enum SeasonId : int { Spring, Summer, Autumn, Winter };
};
