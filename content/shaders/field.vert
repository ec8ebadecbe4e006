// A battlefield is drawn anew in every frame, so light and haze are worked out for each corner, in the sun and in the shade.
#include "body.glsl"
uniform mat4 camera, sunView;
uniform vec3 eye, toSun, sun, sky, ground, air;
uniform vec4 haze; // density, thinning with height, free distance, distance at which nothing is seen any more
// Neighbouring squares may be drawn with and without shadows, and must meet.
invariant gl_Position;
uniform float framed;
out vec3 bright;
#ifdef GROUND
uniform float worn;
out vec4 spot;
#endif
#ifdef SHADOWS
out vec3 dark;
out vec3 underSun;
#endif

vec3 seen(vec3 c, float fog, float gone) {
    c = max(mix(vec3(dot(c, vec3(0.3, 0.59, 0.11))), c, 1.09), vec3(0));
    c = c * (1.0 + c * 0.12) / (1.0 + c * 0.30);
    return mix(sqrt(mix(c, air * air, fog)), air, gone);
}

void main() {
    vec3 p = worldPoint(), albedo = colour.rgb * colour.rgb, glowing = albedo * 2.2 + 0.05;
    float far = distance(eye, p), glow = traits.z / 255.0, gone = smoothstep(haze.w * 0.6, haze.w, far);
    float fog = (1.0 - exp(-max(far - haze.z, 0.0) * haze.x)) * clamp(1.0 - p.y * haze.y, 0.35, 1.0);
    vec3 shaded = albedo * mix(ground, sky, normal.y * 0.5 + 0.5);
    bright = seen(mix(shaded + albedo * sun * smoothstep(-0.08, 0.5, dot(normal, toSun)), glowing, glow), fog, gone);
#ifdef SHADOWS
    dark = seen(mix(shaded, glowing, glow), fog, gone);
    underSun = (vec4(p + normal * 0.08, 1) * sunView).xyz * 0.5 + 0.5;
#endif
#ifdef GROUND
    // Water and what lies far below have none.
    float green = smoothstep(0.02, 0.10, colour.g - max(colour.r * 0.97, colour.b)), there = smoothstep(-0.3, -0.1, p.y) * (1.0 - glow) * (1.0 - fog);
    // Snow and ice are smoother than earth.
    float rough = mix(0.72, 0.3, smoothstep(0.60, 0.78, colour.b));
    spot = vec4(p.xz * 0.19, there * worn * vec2(green * 0.95, (1.0 - green) * rough));
#endif
    gl_Position = vec4(p, 1) * camera;
    // Whoever fights stands in the light; below him, and in the corners, it is darker.
    vec2 aside = gl_Position.xy / max(gl_Position.w, 0.5);
    float rim = framed * smoothstep(0.60, 1.45, length(vec2(aside.x * (aside.y > 0.0 ? 0.7 : 1.0), min(aside.y, 0.0)))) * (1.0 - glow);
    bright *= 1.0 - rim * vec3(0.44, 0.39, 0.28);
#ifdef SHADOWS
    dark *= 1.0 - rim * vec3(0.44, 0.39, 0.28);
#endif
}
