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
    float part = 1.0;
    vec2 way = vec2(1.0, 0.0);
    for (int i = 1; i < 48; i++)
    {
        // Points on a sunflower's spiral lie evenly on a disc. Each is the last one turned on, which costs less than sines.
        way = vec2(way.x * -0.737367 - way.y * 0.675493, way.x * 0.675493 + way.y * -0.737367);
        part *= 0.954270;
        sum += texture(_MainTex, vUv + way * (sqrt(float(i) / 47.0) * unit)).rgb * part;
        weight += part;
    }
    color = vec4(sum / weight, 1.0);
}
