// The bright parts of a picture, or such a picture spread softly.
in vec2 at;
uniform sampler2D picture;
out vec4 result;

#ifdef BRIGHT
uniform vec4 limit; // where brightness counts in full, where it begins to, how long it rises, how steeply

void main() {
    vec3 seen = texture(picture, at).rgb;
    float bright = max(seen.r, max(seen.g, seen.b)), rise = clamp(bright - limit.y, 0.0, limit.z);
    result = vec4(seen * max(rise * rise * limit.w, bright - limit.x) / max(bright, 0.00001), 1);
}
#else
uniform vec2 reach; // from one sample to the next
uniform float strength;

void main() {
    vec3 sum = vec3(0);
    for (int x = -1; x <= 1; x++)
        for (int y = -1; y <= 1; y++)
            sum += texture(picture, at + vec2(x, y) * reach).rgb * float((2 - abs(x)) * (2 - abs(y)));
    result = vec4(sum * strength / 16.0, 1);
}
#endif
