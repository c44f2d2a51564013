-- For panes and the glass of lanterns.
Material 'Window' { shader = 'Window' }
