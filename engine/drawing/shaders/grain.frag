#version 330 core

// The paper, pixel by pixel, to be multiplied with the picture that lies on it.
uniform sampler2D picture;

in vec2 uv;
out vec4 result;

void main()
{
    result = texture(picture, uv);
}
