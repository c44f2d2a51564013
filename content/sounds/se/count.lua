-- Three, two, one: each is this.
Sound { level = -31, Marimba(Hertz "A5", 0.1, 0.9) }
