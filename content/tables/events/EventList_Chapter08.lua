require('shared/Beats').WriteEvents(8)
