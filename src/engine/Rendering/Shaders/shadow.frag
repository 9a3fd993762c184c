#ifdef CUT_OUT
in vec2 vUv;
uniform sampler2D _MainTex;
uniform vec4 _Color;
uniform float _Cutoff;
#endif

void main()
{
#ifdef CUT_OUT
    if (texture(_MainTex, vUv).a * _Color.a < _Cutoff)
        discard;
#endif
}
