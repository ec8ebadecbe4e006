in vec3 dark;
in vec3 bright;
in vec3 underSun;
out vec4 result;

#ifdef SHADOWS
uniform sampler2D casters; // how much of the sun is covered (green), and that times the depth of what covers it (red)
uniform sampler2D units;   // their shadows, as the camera sees them
uniform vec4 shade;
uniform vec2 pixel;
#endif

void main() {
#ifdef SHADOWS
    vec2 cover = texture(casters, underSun.xy).rg;
    vec3 c = mix(bright, dark, cover.g * step(cover.r, (underSun.z - 0.018) * cover.g));
    result = vec4(mix(c, shade.rgb, texture(units, gl_FragCoord.xy * pixel).a * shade.a), 1);
#else
    result = vec4(bright, 1);
#endif
}
