#pragma once

// Turns the year.
// Stand-in: the year stands still.
class SeasonController {
public:
	enum SeasonId : int { Spring, Summer, Autumn, Winter };
};
