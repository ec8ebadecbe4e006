in vec2 at;
out vec4 result;
uniform vec3 ahead, right, above, high, middle, horizon;
#ifdef GLOWS
uniform vec3 toSun, glow;
#endif
#ifdef PICTURE
uniform sampler2D panorama;
uniform vec4 band; // turns to width, offset, lowest height, height to picture
#endif

void main() {
    vec3 way = normalize(ahead + right * at.x + above * at.y);
    vec3 c = mix(horizon, middle, smoothstep(-0.02, 0.16, way.y));
    c = mix(c, high, smoothstep(0.10, 0.62, way.y));
#ifdef GLOWS
    float sun = max(dot(way, toSun), 0.0);
    c += glow * (pow(sun, 6.0) * 0.25 + pow(sun, 60.0) * 0.35);
#endif
#ifdef PICTURE
    vec2 uv = vec2(atan(way.x, way.z) * band.x + band.y, 1.0 - (way.y - band.z) * band.w);
    // It goes round and round.
    vec4 far = texture(panorama, clamp(vec2(fract(uv.x), uv.y), 0.002, 0.998));
    c = c * (1.0 - far.a) + far.rgb;
#endif
    result = vec4(c, 1);
}
