// What is painted on a hero seen from near: strands, folds and engraved edges. "grain" is the alpha of his colour.
const int PLATE = 127, SOFT = 254;

float chance(float n) { return fract(sin(n * 12.9898) * 43758.5453); }

float drift(float x) {
    float cell = floor(x), f = x - cell;
    return mix(chance(cell), chance(cell + 1.0), f * f * (3.0 - 2.0 * f));
}

float cloud(vec3 p) {
    vec3 cell = floor(p), f = p - cell;
    f = f * f * (3.0 - 2.0 * f);
    vec4 corner = vec4(0, 1, 57, 58) + dot(cell, vec3(1, 57, 113));
    vec4 both = mix(fract(sin(corner) * 43758.5453), fract(sin(corner + 113.0) * 43758.5453), f.z);
    return mix(mix(both.x, both.y, f.x), mix(both.z, both.w, f.x), f.y);
}

// Strands lie close together where a lock begins; a soft ring of light goes around the head.
void hair(float girth, vec2 place, vec2 spread, vec3 n, inout vec3 albedo, out float height) {
    float along = place.x * girth + 0.35 * sin(place.y * 4.0 + place.x * 25.0), sharp = smoothstep(1.1, 0.3, spread.x * girth);
    float broad = drift(along * 0.55), narrow = drift(along * 1.7 + 9.0);
    float line = smoothstep(0.16, 0.0, abs(fract(along * 0.5) - 0.5)) * smoothstep(0.25, 0.6, chance(floor(along * 0.5)) + 0.25 * sin(place.y * 7.0));
    float up = n.y + (narrow - 0.5) * 0.22 * sharp + (broad - 0.5) * 0.10;
    float ring = smoothstep(0.34, 0.50, up) * smoothstep(0.80, 0.62, up);
    albedo *= mix(1.0, 0.86 + 0.24 * broad + 0.10 * narrow, sharp) * (1.0 - 0.30 * line * sharp);
    albedo = mix(albedo, albedo * 1.45 + 0.07, ring * 0.55);
    albedo = mix(albedo, albedo * 1.16 + 0.03, smoothstep(0.5, 1.0, place.y));
    height = (broad * 0.05 + narrow * 0.01 - line * 0.01) * smoothstep(0.5, 0.15, spread.x * girth);
}

// Sleeves crease across, skirts and capes fall in long folds.
void cloth(float girth, vec2 place, vec2 spread, float gloss, inout vec3 albedo, out float height) {
    float turn = place.x * 6.2831853, radius = girth * 0.032, wide = smoothstep(26.0, 55.0, girth);
    vec3 p = vec3(vec2(cos(turn), sin(turn)) * radius * mix(0.7, 1.7, wide), place.y * mix(1.5, 0.45, wide) + 3.0);
    p.z += 0.6 * sin(turn + 1.0) * (1.0 - wide);
    float fold = cloud(p * 1.1), crease = 1.0 - abs(cloud(p * 1.6 + 7.0) * 2.0 - 1.0);
    crease *= crease;
    // What is seen too flatly to show its folds stays plain.
    float soft = (1.0 - smoothstep(0.45, 0.75, gloss)) * smoothstep(0.7, 0.2, spread.x * girth) * smoothstep(0.30, 0.08, spread.y);
    // White cloth leaves room for the light on it; creases in it would look like dirt.
    float white = smoothstep(0.66, 0.86, min(albedo.r, min(albedo.g, albedo.b)));
    albedo *= mix(1.0, 0.91, white) * mix(1.0, (0.88 + 0.22 * fold) * (1.0 - 0.13 * crease), soft * (1.0 - 0.8 * white));
    height = (fold * 0.10 - crease * 0.015) * soft;
}

void plate(float inwards, float gloss, inout vec3 albedo, out float height) {
    float groove = max(smoothstep(0.22, 0.08, abs(inwards - 1.55)), smoothstep(0.55, 0.85, inwards) * smoothstep(1.0, 0.97, inwards));
    albedo *= 1.0 - 0.32 * groove;
    albedo = mix(albedo, albedo * 1.12 + 0.05, smoothstep(1.1, 0.6, inwards));
    height = 0.0;
}

// A height on the surface, in metres by ten, turns what the light sees of it.
vec3 raised(vec3 n, vec3 p, float height) {
    vec3 right = dFdx(p), down = dFdy(p), a = cross(down, n), b = cross(n, right);
    float size = dot(right, a);
    vec3 slope = sign(size) * (dFdx(height) * a + dFdy(height) * b) * 0.1;
    return normalize(abs(size) * n - slope + n * 1e-9);
}
