// A picture taken earlier, with its depth, so that units can still walk behind things, and with the
// shadows that units cast on it now.
in vec2 at;
uniform sampler2D picture;
uniform sampler2D depths;
uniform sampler2D shadows;
uniform vec4 shade; // colour and strength
uniform vec2 shift; // how far the camera has moved the picture since
out vec4 result;

void main() {
    vec4 seen = texture(picture, at - shift);
    result = vec4(mix(seen.rgb, shade.rgb, texture(shadows, at).a * shade.a), seen.a);
    gl_FragDepth = texture(depths, at - shift).r;
}
