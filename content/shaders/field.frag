in vec3 bright;
out vec4 result;

#ifdef SHADOWS
in vec3 dark;
in vec3 underSun;
uniform sampler2D casters; // how much of the sun is covered (green), and that times the depth of what covers it (red)
#endif

void main() {
#ifdef SHADOWS
    vec2 cover = texture(casters, underSun.xy).rg;
    result = vec4(mix(bright, dark, cover.g * step(cover.r, (underSun.z - 0.018) * cover.g)), 1);
#else
    result = vec4(bright, 1);
#endif
}
