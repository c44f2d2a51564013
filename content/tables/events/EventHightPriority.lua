-- Breaking down and the day's end let nothing else begin.
Row { eventId = EventList.OnBreakDown, priority = 5 }
Row { eventId = EventList.OnDayFinish, priority = 5 }
