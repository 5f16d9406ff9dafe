#version 330 core

// Four blended samples a pixel, so that nothing small is skipped.
uniform sampler2D picture;
uniform vec2 step;

in vec2 uv;
out vec4 result;

void main()
{
    result = (texture(picture, uv + step) + texture(picture, uv - step)
        + texture(picture, uv + vec2(step.x, -step.y)) + texture(picture, uv + vec2(-step.x, step.y))) / 4.0;
}
