// A picture as it is.
vec4 Pass(vec2 at) { return texture(_source, at); }
