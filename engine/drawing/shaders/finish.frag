#version 330 core

// The finished picture on its way into the window, pixel by pixel, on its paper.
uniform sampler2D picture;
uniform sampler2D paper;

out vec4 result;

void main()
{
    ivec2 place = ivec2(gl_FragCoord.xy);
    result = vec4(texelFetch(picture, place, 0).rgb * texelFetch(paper, place, 0).r, 1.0);
}
