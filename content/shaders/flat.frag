noperspective in vec4 tint;
#ifdef PICTURE
noperspective in vec2 pictureUv;
uniform sampler2D picture;
#endif
#ifdef CHANGE
flat in vec2 changed;
#endif
out vec4 result;

void main() {
    vec4 c = tint;
#ifdef PICTURE
    vec4 seen = texture(picture, pictureUv);
#ifdef CHANGE
    // White, the colour itself, and a deeper one of it.
    float most = max(max(c.r, c.g), max(c.b, 0.0001));
    vec3 toned = most * seen.r + c.rgb * (seen.g + c.rgb / most * seen.b);
    c = vec4(mix(c.rgb * seen.rgb, toned, changed.y), c.a * seen.a);
    c.rgb = mix(c.rgb, vec3(dot(c.rgb, vec3(0.3, 0.59, 0.11))), changed.x);
#else
    c *= seen;
#endif
#endif
    result = c;
}
