#include "body.glsl"
uniform mat4 camera;
out vec4 paint;
out vec2 faceUv;
out vec3 look; // gloss, glow, flag
#ifdef SMALL
// A body of few pixels is lit at its corners.
#include "light.glsl"
out vec3 times;
out vec3 plus;
#else
out vec3 at;
out vec3 up;
#endif
#ifdef SHADOWS
uniform mat4 sunView;
out vec3 inSunView;
#endif

void main() {
    vec3 p = worldPoint(), n = worldNormal();
    paint = colour;
    faceUv = uv;
    look = traits.yzw / 255.0;
#ifdef SMALL
    shine(p, normalize(n), look, 1.0, times, plus);
#else
    at = p;
    up = n;
#endif
#ifdef SHADOWS
    // A little off the surface, or it would shade itself.
    inSunView = (vec4(p + normalize(n) * 0.03, 1) * sunView).xyz * 0.5 + 0.5;
#endif
    gl_Position = vec4(p, 1) * camera;
}
