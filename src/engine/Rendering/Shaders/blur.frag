// A strong, even blur in one pass: the picture behind a window is blurred once and then stands still.
in vec2 vUv;
uniform sampler2D _MainTex;
uniform float _Radius;      // in pixels of a picture 720 high
out vec4 color;

void main()
{
    float radius = _Radius > 0.0 ? _Radius : 14.0;
    vec2 unit = radius / 720.0 * vec2(float(textureSize(_MainTex, 0).y) / float(textureSize(_MainTex, 0).x), 1.0);
    vec3 sum = texture(_MainTex, vUv).rgb;
    float weight = 1.0;
    for (int i = 1; i < 48; i++)
    {
        // Points on a sunflower's spiral lie evenly on a disc.
        float far = sqrt(float(i) / 47.0);
        float turn = float(i) * 2.39996;
        float part = exp(-far * far * 2.2);
        sum += texture(_MainTex, vUv + vec2(cos(turn), sin(turn)) * far * unit).rgb * part;
        weight += part;
    }
    color = vec4(sum / weight, 1.0);
}
