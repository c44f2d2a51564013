Row 'Ranch_01' { RanchId = 'Place_01' }
