// Draws a line of even width around everything in the mask.
in vec2 vUv;
uniform sampler2D uMask;
uniform vec4 uTexel;
out vec4 color;

void main()
{
    vec4 own = texture(uMask, vUv);
    vec4 around = vec4(0.0);
    for (int i = 0; i < 8; i++)
    {
        float turn = float(i) * 0.785398;
        vec2 way = vec2(cos(turn), sin(turn)) * uTexel.xy;
        around = max(around, max(texture(uMask, vUv + way * uTexel.z), texture(uMask, vUv + way * uTexel.z * 0.5)));
    }
    float line = around.a * (1.0 - own.a);
    if (line < 0.01)
        discard;
    // Pure colours would glare against earth and skin.
    color = vec4(around.rgb / max(around.a, 0.01) * 0.68 + 0.18, line * 0.9);
}
