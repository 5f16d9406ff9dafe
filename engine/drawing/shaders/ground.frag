#version 330 core

// A floor painted as seen from the home view. uv holds picture coordinates times uv2.x, the distance of
// the corner, so that each pixel can undo the perspective of the painting by one division.
uniform sampler2D picture;

in vec4 color;
in vec2 uv;
in vec2 uv2;
out vec4 result;

void main()
{
    result = texture(picture, uv / uv2.x) * color;
}
