Material 'LampGlow' { shader = 'LampGlow', blend = 'Additive' }
