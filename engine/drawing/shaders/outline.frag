#version 330 core

// A picture, or the line around it. Quads that carry a part of the texture in uv2 and uv3 show only the line, the others only the picture.
uniform sampler2D picture;
uniform vec4 outlineColor;
uniform vec4 outlineWidth;

in vec4 color;
in vec2 uv;
in vec2 uv2;
in vec2 uv3;
out vec4 result;

void main()
{
    vec2 right = dFdx(uv);
    vec2 up = dFdy(uv);
    if (uv2 == uv3)
    {
        result = textureGrad(picture, uv, right, up) * color;
        return;
    }
    float covered = 0.0;
    for (int i = 0; i < 32; i++)
    {
        float angle = float(i) * 0.392699;
        float way = outlineWidth.x * (i < 16 ? 1.0 : 0.5);
        vec2 place = uv + (right * cos(angle) + up * sin(angle)) * way;
        if (place == clamp(place, uv2, uv3)) covered = max(covered, textureGrad(picture, place, right, up).a);
    }
    result = vec4(outlineColor.rgb, 1.0) * (covered * outlineColor.a * color.a);
}
