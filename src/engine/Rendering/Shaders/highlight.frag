#include "frame.glsl"

in vec4 vPlace;
centroid in vec3 vNormal;
uniform vec4 _HighlightColor;
out vec4 color;

void main()
{
    float rim = 1.0 - abs(dot(normalize(vNormal), normalize(eye.xyz - vPlace.xyz)));
    // Strong where the surface turns away, so that what is marked keeps its own colours.
    // Whole sides of boxes turn away at once: they would be nothing but glow.
    color = vec4(_HighlightColor.rgb * (0.12 + min(1.4 * rim * rim * rim, 0.3)), 1.0);
}
