-- The tall grass through the year, in each area: the colour of its ears, then at the foot. It is paler than the meadow
-- around it, so that one sees from afar where there is something to mow.
local snowed = {'#E9D9A6', '#A08F63'}
local year = { {'#F7EDB0', '#3F8A4A'}, {'#F6E08E', '#4A8B3F'}, {'#F2C877', '#94823C'}, snowed }

GrassColorSet {
	centerArea = year, springArea = year, summerArea = year, autumnArea = year, winterArea = year,
	evergreen = {'#6DB556', '#24603A'},
}
