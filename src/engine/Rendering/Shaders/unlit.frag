#include "frame.glsl"

centroid in vec4 vColor;
#ifdef TEXTURED
in vec2 vUv;
uniform sampler2D _MainTex;
#endif
uniform vec4 _Color;

out vec4 color;

void main()
{
    color = vec4(pow(vColor.rgb, vec3(2.2)), vColor.a) * _Color;
#ifdef TEXTURED
    color *= texture(_MainTex, vUv);
#endif
    if (color.a < 0.004)
        discard;
}
