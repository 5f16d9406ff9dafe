#version 330 core

// Multiplied with the picture: a tint, darker towards the corners.
uniform vec3 tint;
uniform float vignette;

in vec2 uv;
out vec4 result;

void main()
{
    float outwards = smoothstep(0.25, 0.75, length(uv - 0.5));
    result = vec4(tint * (1.0 - vignette * outwards), 1.0);
}
