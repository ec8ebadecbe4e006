// One pass over the whole picture. Its kind is the switch that is defined; PassKind says what "detail" holds.
in vec2 at;
uniform sampler2D picture;
uniform vec4 colour, detail;
uniform float amount, aspect;
out vec4 result;

float hash(vec2 p) { return fract(sin(dot(p, vec2(12.9898, 78.233))) * 43758.5453); }

float patches(vec2 p) {
    vec2 cell = floor(p), f = fract(p);
    f = f * f * (3.0 - 2.0 * f);
    return mix(mix(hash(cell), hash(cell + vec2(1, 0)), f.x), mix(hash(cell + vec2(0, 1)), hash(cell + vec2(1, 1)), f.x), f.y);
}

float brightness(vec3 c) { return dot(c, vec3(0.3, 0.59, 0.11)); }
float outside() { return detail.z > 0.0 ? smoothstep(detail.z, detail.z + detail.w, length((at - detail.xy) * vec2(aspect, 1))) : 1.0; }
vec3 seen(vec2 p) { return texture(picture, p).rgb; }

vec3 soft(vec2 p) {
    vec2 d = 0.5 / vec2(textureSize(picture, 0));
    return (seen(p + d) + seen(p - d) + seen(p + vec2(d.x, -d.y)) + seen(p - vec2(d.x, -d.y))) * 0.25;
}

#ifdef Filter
vec3 filtered(int kind, float time) {
    vec2 p = at, middle = at - 0.5;
    vec2 cell = floor(at * vec2(aspect, 1) * 60.0);
    float lines = 0.5 + 0.5 * sin(at.y * 500.0);
    if (kind == 1) p.x += step(0.93, hash(vec2(floor(at.y * 24.0), floor(time * 6.0)))) * 0.02;
    if (kind == 3) p = 0.5 + mat2(1, 0.02, -0.02, 1) * middle * (1.0 + 0.012 / (dot(middle, middle) + 0.05));
    if (kind == 5 || kind == 7) p += sin(at.yx * 18.0 + time * 2.0) * 0.003;
    if (kind == 10) p.x = 0.5 - abs(middle.x);
    vec3 c = seen(p);
    float mist = patches(at * vec2(4, 7) + vec2(time * 0.12, 0));
    if (kind == 2) c += vec3(0.05, 0.16, 0.2) * step(0.9, hash(cell + floor(time * 4.0)));
    if (kind == 3) c *= smoothstep(0.0, 0.12, length(middle));
    if (kind == 4) c = vec3(0.35, 1.0, 0.5) * brightness(c) * (0.85 + 0.15 * lines);
    if (kind == 6) c = mix(c, vec3(0.62, 0.6, 0.6), mist * 0.5 * (1.2 - at.y));
    if (kind == 7) c = mix(c, seen(p + 0.012 * vec2(sin(time), cos(time))) * vec3(0.8, 0.95, 1.15), 0.35);
    if (kind == 8) c = 1.0 - c;
    if (kind == 9) c = c * vec3(0.7, 1.0, 0.75) + vec3(0, 0.3, 0.08) * step(0.6, hash(cell)) * pow(fract(hash(cell.xx) - time * 0.3 - at.y), 6.0);
    if (kind == 11) c = mix(c, vec3(0.72, 0.66, 0.92), mist * 0.32);
    if (kind == 12) c += vec3(0.1, 0.3, 0.4) * smoothstep(0.06, 0.0, abs(fract(time * 0.3) - at.y)) * lines;
    if (kind == 13) c += vec3(0.1, 0.35, 0.6) * dot(middle, middle) * (0.6 + 0.4 * sin(at.x * 90.0) * sin(at.y * 52.0 + time));
    if (kind == 14) {
        vec2 flake = at * vec2(aspect, 1) * 14.0 + vec2(sin(time * 0.7), time * 1.6);
        c += smoothstep(0.09, 0.03, length(fract(flake) - 0.15 - 0.7 * vec2(hash(floor(flake)), hash(floor(flake) + 7.0)))) * 0.7;
    }
    return c;
}
#endif

void main() {
    vec3 c = colour.rgb;
    float cover = amount * colour.a;
#if defined(Circle)
    cover *= outside();
#elif defined(Edge)
    vec2 far = pow(abs(at - 0.5) * 2.0, vec2(5));
    cover *= min(far.x + far.y, 1.0);
#elif defined(Grey)
    c = vec3(brightness(seen(at)));
#elif defined(Blur)
    c *= soft(at);
    cover *= outside();
#elif defined(Noise)
    vec3 torn = seen(at + vec2((hash(vec2(floor(at.y * 40.0), detail.x)) - 0.5) * detail.z, 0));
    c = mix(torn, vec3(hash(floor(at * vec2(aspect, 1) * 720.0 / detail.y) * 0.01 + detail.x)), amount);
    cover = 1.0;
#elif defined(Rain)
    float column = (at.x * aspect + at.y * detail.y) * 150.0 / detail.z, own = hash(vec2(floor(column), 3));
    float drop = smoothstep(0.9, 1.0, 1.0 - fract(at.y * 0.8 + detail.x * (1.0 + own) + own * 9.0)) * smoothstep(0.35, 0.0, abs(fract(column) - 0.5));
    cover *= drop * 0.6 + detail.w * 0.35 * smoothstep(0.985, 1.0, fract(detail.x * 0.03));
#elif defined(Still)
    vec2 p = at - detail.xy;
    c *= detail.z > 0.5 ? soft(p) : seen(p);
    cover *= step(0.0, min(p.x, p.y)) * step(max(p.x, p.y), 1.0);
#elif defined(Wipe)
    vec2 p = at * vec2(aspect, 1);
    float left = amount * 1.2 - 0.1 - patches(p * 5.0) * 0.7 - patches(p * 17.0) * 0.3;
    c = mix(c, seen(at), smoothstep(0.0, 0.06, left));
    cover = smoothstep(-0.01, 0.01, left);
#elif defined(Filter)
    c = filtered(int(detail.x), detail.y);
#elif defined(Grade)
    vec2 middle = at - 0.5, bent = middle * (1.0 - detail.z * (0.5 - dot(middle, middle))), fringe = middle * detail.w * 0.02;
    vec3 plain = vec3(seen(0.5 + bent + fringe).r, seen(0.5 + bent).g, seen(0.5 + bent - fringe).b);
    c *= (mix(vec3(brightness(plain)), plain, detail.x) - 0.5) * detail.y + 0.5;
#elif defined(Warp)
    float far = length((at - detail.xy) * vec2(aspect, 1)) / detail.z;
    c = seen(at + sin(at.yx * 70.0 - detail.w * 7.0) * 0.005 * smoothstep(1.0, 0.4, far));
    cover *= step(far, 1.0);
#elif defined(Key)
    cover *= smoothstep(0.45, 0.3, distance(normalize(seen(at) + 0.001), normalize(c)));
    c = vec3(0);
#endif
    result = vec4(c, 1) * clamp(cover, 0.0, 1.0);
}
