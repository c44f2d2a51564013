require('shared/Beats').WriteEvents(6)
