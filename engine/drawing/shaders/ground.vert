#version 330 core

// A floor painted as seen from the home view: place2 holds how many times farther each corner is than the home view's
// natural distance. Taken out of the corner's own distance here, it undoes the perspective of the painting.
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 tint;
layout(location = 2) in vec2 place;
layout(location = 3) in vec2 place2;

uniform mat4 view;

out vec4 color;
out vec2 uv;

void main()
{
    gl_Position = view * vec4(position, 1.0) / place2.x;
    color = tint;
    uv = place;
}
