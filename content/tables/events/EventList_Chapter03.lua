require('shared/Beats').WriteEvents(3)
