#version 330 core

// The paper, pixel by pixel, to be multiplied with the picture that lies on it.
uniform sampler2D picture;

out vec4 result;

void main()
{
    result = texelFetch(picture, ivec2(gl_FragCoord.xy), 0);
}
