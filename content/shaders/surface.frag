in vec4 paint;
in vec2 faceUv;
in vec3 look;
out vec4 result;

#ifdef SMALL
in vec3 times;
in vec3 plus;
uniform float grey;
#else
in vec3 at;
in vec3 up;
#include "light.glsl"
#endif

#ifdef FINE
#include "grain.glsl"
#endif

#ifdef SHADOWS
in vec3 inSunView;
uniform sampler2D sunDepth;
uniform float sunPixel;

float lit() {
    float depth = inSunView.z - 0.0012, sum = 0.0;
    sum += step(depth, texture(sunDepth, inSunView.xy + sunPixel * vec2(-0.6, -0.25)).r);
    sum += step(depth, texture(sunDepth, inSunView.xy + sunPixel * vec2(0.25, -0.6)).r);
    sum += step(depth, texture(sunDepth, inSunView.xy + sunPixel * vec2(0.6, 0.25)).r);
    sum += step(depth, texture(sunDepth, inSunView.xy + sunPixel * vec2(-0.25, 0.6)).r);
    vec2 edge = abs(inSunView.xy - 0.5);
    return mix(sum * 0.25, 1.0, smoothstep(0.44, 0.5, max(edge.x, edge.y)));
}
#else
float lit() { return 1.0; }
#endif

#ifdef FACE
uniform sampler2D faces;  // weights: ink, white, iris, blush
uniform vec4 faceRegion;
uniform vec3 iris;
#endif

#ifdef CHANGED
uniform vec4 change;      // dissolved, grey, opacity, burning edge
uniform vec3 edgeColour;

float grain(vec3 p) {
    vec3 cell = floor(p), f = fract(p);
    f = f * f * (3.0 - 2.0 * f);
    vec4 corner = vec4(0, 1, 57, 58) + dot(cell, vec3(1, 57, 113));
    vec4 low = fract(sin(corner) * 43758.5453), high = fract(sin(corner + 113.0) * 43758.5453);
    vec4 both = mix(low, high, f.z);
    return mix(mix(both.x, both.y, f.x), mix(both.z, both.w, f.x), f.y);
}
#endif

void main() {
    vec3 albedo = paint.rgb;
    float glow = look.y;

#ifdef FINE
    vec3 n = normalize(up);
    int made = int(paint.a * 255.0 + 0.5);
    float height = 0.0;
    vec2 spread = fwidth(faceUv);
    if (made < PLATE) cloth(float(made), faceUv, spread, look.x, albedo, height);
    else if (made == PLATE) plate(faceUv.x, look.x, albedo, height);
    else if (made < SOFT) hair(float(made - PLATE - 1), faceUv, spread, n, albedo, height);
    // Not at its rim, where the least dent would glitter.
    n = normalize(mix(n, raised(n, at, height), smoothstep(0.12, 0.50, dot(n, normalize(eye - at)))));
#endif

#ifdef FACE
    if (look.z > 0.5) {
#ifdef FINE
        // Hair and hat shade the forehead; the nose is a touch of light over a touch of shade.
        if (look.z > 0.9) albedo *= mix(vec3(0.84, 0.66, 0.70), vec3(1), smoothstep(0.30, 0.42, faceUv.y));
        vec2 nose = (faceUv - vec2(0.5, 0.635)) * vec2(1, 1.5);
        albedo *= 1.0 - vec3(0.10, 0.26, 0.26) * smoothstep(0.034, 0.010, length(nose - vec2(0, 0.016)));
        albedo += 0.10 * smoothstep(0.022, 0.006, length(nose + vec2(0, 0.012)));
#endif
        vec4 w = texture(faces, faceUv * faceRegion.zw + faceRegion.xy);
        albedo = mix(albedo, vec3(0.95, 0.42, 0.40), w.a * 0.55);
        albedo = albedo * (1.0 - min(1.0, w.r + w.g + w.b)) + vec3(0.17, 0.08, 0.12) * w.r + vec3(w.g) + iris * w.b;
        glow = max(glow, w.g * 0.35);
    }
#endif

    albedo *= albedo; // to linear light, cheaply
#ifdef SMALL
    vec3 c = albedo * times + plus;
#else
    vec3 times, plus;
#ifndef FINE
    vec3 n = normalize(up);
#endif
    shine(at, n, vec3(look.x, glow, look.z), lit(), times, plus);
#ifdef FINE
    // In the shade a colour is deeper, not greyer.
    albedo *= mix(vec3(1), sqrt(albedo / max(max(albedo.r, albedo.g), max(albedo.b, 0.02)) + 0.01), shaded * 0.8 * (1.0 - glow));
#endif
    vec3 c = albedo * times + plus;
#endif
    c = c * (1.0 + c * 0.12) / (1.0 + c * 0.30); // bright parts roll off softly
    result = vec4(sqrt(max(c, 0.0)), 1);

#ifdef SMALL
    result.rgb = mix(result.rgb, vec3(dot(result.rgb, vec3(0.3, 0.59, 0.11))), grey);
#endif

#ifdef CHANGED
    if (change.x > 0.0) {
        float left = grain(at * 9.0) * 0.7 + grain(at * 23.0) * 0.3 - change.x * 1.08 + 0.04;
        if (left < 0.0) discard;
        result.rgb = mix(edgeColour, result.rgb, smoothstep(0.0, 0.07, left));
    }
    result.rgb = mix(result.rgb, vec3(dot(result.rgb, vec3(0.3, 0.59, 0.11))), change.y);
    result *= change.z;
#endif
}
