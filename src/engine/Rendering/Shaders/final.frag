// From light to picture: glow, rolled-off highlights, a slight S-curve, a touch of colour, a light vignette.
in vec2 vUv;
uniform sampler2D uPicture;
uniform sampler2D uGlow;
uniform vec4 uGrade;    // exposure, glow, contrast, saturation
uniform vec4 uLift;     // added to the shadows; w: vignette
uniform vec4 uGain;
out vec4 color;

void main()
{
    vec4 source = texture(uPicture, vUv);
    vec3 c = source.rgb * uGrade.x + texture(uGlow, vUv).rgb * uGrade.y;
    const float knee = 0.55;
    c = mix(c, knee + (1.0 - knee) * (1.0 - exp(-(c - knee) / (1.0 - knee))), step(knee, c));
    c = mix(c, c * c * (3.0 - 2.0 * c), uGrade.z);
    float grey = dot(c, vec3(0.2126, 0.7152, 0.0722));
    c = grey + (c - grey) * uGrade.w;
    c = c * uGain.rgb + uLift.rgb * (1.0 - c);
    vec2 off = vUv - 0.5;
    c *= 1.0 - uLift.w * clamp((off.x * off.x + off.y * off.y * 0.8) * 2.2, 0.0, 1.0);
    c = clamp(c, 0.0, 1.0);
    c = mix(c * 12.92, 1.055 * pow(c, vec3(1.0 / 2.4)) - 0.055, step(0.0031308, c));
#ifdef KEEP_ALPHA
    color = vec4(c, source.a);
#else
    color = vec4(c, dot(c, vec3(0.3, 0.6, 0.1)));
#endif
}
