#version 330 core

// Every quad of the game comes through here; its corners are already in the world.
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 tint;
layout(location = 2) in vec2 place;
layout(location = 3) in vec2 place2;
layout(location = 4) in vec2 place3;

uniform mat4 view;

out vec4 color;
out vec2 uv;
out vec2 uv2;
out vec2 uv3;

void main()
{
    gl_Position = view * vec4(position, 1.0);
    color = tint;
    uv = place;
    uv2 = place2;
    uv3 = place3;
}
