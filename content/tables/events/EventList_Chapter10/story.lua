require('shared/Beats').WriteEvents(10)
