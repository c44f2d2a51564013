-- The developers' menu lets the child be born at any time.
local e = require 'shared/Events'

Row 'dear_fml_test_001' (e.Called { 'Debug/Birth' })
