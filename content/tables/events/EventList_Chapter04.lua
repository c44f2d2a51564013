require('shared/Beats').WriteEvents(4)
