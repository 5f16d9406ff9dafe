#version 330 core

// The finished picture on its way into the window, with the grain of paper.
uniform sampler2D picture;
uniform sampler2D grain;
uniform float strength;
uniform float density;

in vec2 uv;
out vec4 result;

void main()
{
    float shade = clamp(texture(grain, gl_FragCoord.xy * density / 256.0).r * 1.4 - 0.54, 0.0, 1.0);
    result = vec4(texture(picture, uv).rgb * (1.0 - shade * strength), 1.0);
}
