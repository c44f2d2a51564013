-- A contest's desk stands on its day.
for desk, day in pairs {
	Judging_Desk = 'Tournament_00', Fishing_Desk = 'Tournament_01', Race_Desk = 'Tournament_02',
} do
	Row(desk) { condition = { {
		type = 'ValidCalenderSchedule', param0 = CalenderScheduleParam[day], param1 = -1, param2 = -1,
	} } }
end
