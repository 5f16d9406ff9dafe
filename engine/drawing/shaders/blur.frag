#version 330 core

// One half of a soft blur: along the rows or along the columns.
uniform sampler2D picture;
uniform vec2 step;

in vec2 uv;
out vec4 result;

void main()
{
    result = texture(picture, uv) * 0.28
        + (texture(picture, uv + step) + texture(picture, uv - step)) * 0.22
        + (texture(picture, uv + step * 2.0) + texture(picture, uv - step * 2.0)) * 0.10
        + (texture(picture, uv + step * 3.0) + texture(picture, uv - step * 3.0)) * 0.04;
}
