#version 330 core

// How light each pixel of the paper is, with its grain.
uniform sampler2D picture;
uniform float strength;
uniform float density;

out vec4 result;

void main()
{
    float shade = clamp(texture(picture, gl_FragCoord.xy * density / 256.0).r * 1.4 - 0.54, 0.0, 1.0);
    result = vec4(vec3(1.0 - shade * strength), 1.0);
}
