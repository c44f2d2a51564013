-- What one can achieve: names and what to do for it.

Text 'ACHIEVE_NAME_01' { 'First harvest', 'Erste Ernte' }
