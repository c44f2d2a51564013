require('shared/Beats').WriteEvents(7)
