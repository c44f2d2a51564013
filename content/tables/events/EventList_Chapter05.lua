require('shared/Beats').WriteEvents(5)
