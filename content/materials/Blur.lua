-- For what lies behind an open menu.
Material 'Blur' { shader = 'Blur' }
