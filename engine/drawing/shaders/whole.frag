#version 330 core

// All of a picture: to take the place of another, or paper to be multiplied with what lies on it.
uniform sampler2D picture;

in vec2 uv;
out vec4 result;

void main()
{
    result = texture(picture, uv);
}
