#include "body.glsl"
uniform mat4 camera;
out vec3 at;
out vec3 up;
out vec4 paint;
out vec2 faceUv;
out vec3 look; // gloss, glow, flag
#ifdef SHADOWS
uniform mat4 sunView;
out vec3 inSunView;
#endif

void main() {
    vec3 p = worldPoint();
    at = p;
    up = worldNormal();
    paint = colour;
    faceUv = uv;
    look = traits.yzw / 255.0;
#ifdef SHADOWS
    // A little off the surface, or it would shade itself.
    inSunView = (vec4(p + normalize(up) * 0.03, 1) * sunView).xyz * 0.5 + 0.5;
#endif
    gl_Position = vec4(p, 1) * camera;
}
