-- What developers start from their menu.
local e = require 'shared/Events'

Row 'TestModel' (e.Called { ride = 2 })
