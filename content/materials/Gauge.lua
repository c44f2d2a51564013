-- For the lamps of a gauge.
Material 'Gauge' { shader = 'Gauge' }
