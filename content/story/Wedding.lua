-- The wedding begins when the player steps out of the door on its day.
return Object 'Wedding' { EventController { events = { { event = Include('tables/shared/Sweethearts').WEDDING } } } }
