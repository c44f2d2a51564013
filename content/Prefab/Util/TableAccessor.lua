Object 'TableAccessor' { TableAccessor {} }
