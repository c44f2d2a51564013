require('shared/Beats').WriteEvents(9)
