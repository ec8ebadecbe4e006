// A picture taken earlier, with its depth, so that units can still walk behind things.
in vec2 at;
uniform sampler2D picture;
uniform sampler2D depths;
out vec4 result;

void main() {
    result = texture(picture, at);
    gl_FragDepth = texture(depths, at).r;
}
