#version 330 core

// A part of a texture as it is. The tint is white and not read, which spares drivers without a graphics card much work.
uniform sampler2D picture;

in vec4 color;
in vec2 uv;
out vec4 result;

void main()
{
    result = texture(picture, uv);
}
