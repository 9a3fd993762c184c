#include "frame.glsl"

in vec4 vPlace;
in vec3 vNormal;
uniform vec4 _HighlightColor;
out vec4 color;

void main()
{
    float rim = 1.0 - abs(dot(normalize(vNormal), normalize(eye.xyz - vPlace.xyz)));
    color = vec4(_HighlightColor.rgb * (0.35 + 0.9 * rim * rim), 1.0);
}
