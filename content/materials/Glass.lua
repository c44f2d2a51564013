Material 'Glass' { shader = 'Glass', blend = 'Transparent', order = 1, writesDepth = false }
