// Where a corner of a body lies in the world: carried by a bone, or standing in place and moved by the wind.
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 uv;
layout(location = 3) in vec4 colour;
layout(location = 4) in vec4 traits; // bone, gloss, glow, flag; 0 to 255

#ifdef BONES
uniform vec4 bones[147]; // three rows for each

vec3 worldPoint() {
    int first = int(traits.x + 0.5) * 3;
    vec4 p = vec4(position, 1);
    return vec3(dot(p, bones[first]), dot(p, bones[first + 1]), dot(p, bones[first + 2]));
}

vec3 worldNormal() {
    int first = int(traits.x + 0.5) * 3;
    return vec3(dot(normal, bones[first].xyz), dot(normal, bones[first + 1].xyz), dot(normal, bones[first + 2].xyz));
}
#else
uniform mat4 place;
uniform float seconds, wind;

vec3 worldPoint() {
    vec3 p = (vec4(position, 1) * place).xyz;
    p.x += wind * traits.w / 255.0 * 0.06 * sin(seconds * 1.7 + p.x * 0.6 + p.z * 0.8);
    return p;
}

vec3 worldNormal() { return normal * mat3(place); }
#endif
