-- The dresser borrows character creation's page of looks.
Object 'DressUp' { UIDressUp { creation = 'CharaMake' }, Copy 'Assets/ui/creation/CharaMake.lua' {} }
