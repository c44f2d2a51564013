Material 'Glass' { shader = 'Glass', blend = 'Transparent', order = 1 }
