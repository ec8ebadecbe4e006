// What light makes of a surface.
uniform vec3 eye, toSun, sun, sky, ground, rim, air, airToSun;
uniform vec4 haze;        // density, thinning with height, free distance
uniform float rimStrength;
uniform vec3 tint, flash;
uniform vec3 toBlow;      // the side that flashes most, or zero

#ifdef FINE
float shaded; // how much of the surface's own colour lies in the shade
#endif

// The colour in linear light is that of the surface times the first result, plus the second.
// "look" is gloss, glow and whether it is a face; "lit" the share of the sun that reaches it.
void shine(vec3 at, vec3 n, vec3 look, float lit, out vec3 times, out vec3 plus) {
    vec3 view = eye - at;
    float distance = length(view), gloss = look.x, glow = look.y;
    view /= distance;
    float towards = dot(n, toSun), light = smoothstep(-0.08, 0.34, towards) * lit;
#ifdef FINE
    // Light and shade meet in a clear line, as in a drawing.
    light = mix(light, smoothstep(0.02, 0.15, towards) * lit, 0.75);
#endif
#ifdef FACE
    // Faces stay lit wherever the sun stands.
    light = mix(light, smoothstep(-0.45, 0.2, towards), 0.72 * look.z);
#endif
    times = mix(ground, sky, n.y * 0.5 + 0.5) + sun * light;

#ifdef FINE
    // Seen from near, a little warm light comes from where one looks, most of it on the face.
    float front = max(dot(n, view), 0.0);
    times += (sun * 0.35 + sky * 0.25) * vec3(1.0, 0.90, 0.80) * front * front * (0.25 + 0.35 * look.z) * (1.0 - 0.7 * light);
    // Nor does a face turn grey in the shade.
    times = mix(times, dot(times, vec3(0.3, 0.59, 0.11)) * vec3(1.16, 0.98, 0.86), 0.75 * look.z);
    shaded = 1.0 - light;
    times *= mix(vec3(1), vec3(0.84, 0.76, 0.82), shaded * (1.0 - look.z));
#endif

    vec3 mirrored = reflect(-view, n);
    float bands = smoothstep(-0.1, 0.12, mirrored.y) * 0.55 + smoothstep(0.35, 0.75, mirrored.y) * 0.45;
    times = mix(times, (0.25 + 1.35 * bands) * (0.55 + 0.6 * light) * (sky + sun * 0.55), gloss * 0.75);
    plus = gloss * sun * smoothstep(0.90, 0.985, max(dot(mirrored, toSun), 0.0)) * 0.7 * light;
    vec3 edge = rim * smoothstep(0.52, 0.86, 1.0 - max(dot(n, view), 0.0)) * rimStrength * (0.35 + 0.65 * max(n.y, 0.0));
#ifdef FINE
    // One crisp edge, on the side that the sun doesn't reach.
    vec3 behind = normalize(vec3(-toSun.x, 0.45, 0.0));
    edge = edge * 0.25 + rim * smoothstep(0.62, 0.72, 1.0 - max(dot(n, view), 0.0)) * smoothstep(0.25, 0.55, dot(n, behind)) * rimStrength * 0.9;
#endif
    times = mix(times + edge, vec3(2.2), glow);
    plus = mix(plus + edge * 0.35, vec3(0.05), glow);

    float fog = (1.0 - exp(-max(distance - haze.z, 0.0) * haze.x)) * clamp(1.25 - at.y * haze.y, 0.35, 1.0);
    float sunwards = max(dot(-view, toSun), 0.0);
    vec3 fogColour = mix(air, airToSun, sunwards * sunwards * sunwards);
    times *= (1.0 - fog) * tint;
    plus = mix(plus, fogColour * fogColour, fog) * tint + flash * (1.0 + 0.8 * dot(n, toBlow));
}
