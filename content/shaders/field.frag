in vec3 bright;
out vec4 result;

#ifdef GROUND
in vec4 spot; // where in the picture of the grain, and how much of a lawn's and of bare ground's is seen
uniform sampler2D grain;
#endif

#ifdef SHADOWS
in vec3 dark;
in vec3 underSun;
uniform sampler2D casters; // how much of the sun is covered (green), and that times the depth of what covers it (red)

float covered(vec2 at) {
    vec2 cover = texture(casters, at).rg;
    // What lies close before a wall throws no shadow on it: its edge would be as coarse as this picture. The shade grows with the cover, or
    // its edge would be a saw.
    return clamp(((underSun.z - 0.022) * cover.g - cover.r) * 32.0, 0.0, cover.g);
}
#endif

#ifdef SOFT
uniform vec2 casterPixel;

float shade() {
    vec4 sum = vec4(covered(underSun.xy + casterPixel * vec2(-1.5, -0.5)), covered(underSun.xy + casterPixel * vec2(0.5, -1.5)),
        covered(underSun.xy + casterPixel * vec2(1.5, 0.5)), covered(underSun.xy + casterPixel * vec2(-0.5, 1.5)));
    return dot(sum, vec4(0.25));
}
#elif defined(SHADOWS)
float shade() { return covered(underSun.xy); }
#endif

void main() {
#ifdef SHADOWS
    vec3 seen = mix(bright, dark, shade());
#else
    vec3 seen = bright;
#endif
#ifdef GROUND
    // Half of what is painted there is the ground's own colour.
    seen *= 1.0 + dot(texture(grain, spot.xy).rg - 0.5, spot.zw);
#endif
    result = vec4(seen, 1);
}
