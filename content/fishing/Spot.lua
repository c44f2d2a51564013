-- Stand-in: nobody fishes yet.
return function(name, wish) return Object(name) { position = wish.position } end
