// From light to picture: smooth edges, glow, rolled-off highlights, a slight S-curve, a touch of colour, a light vignette.
in vec2 vUv;
uniform sampler2D uPicture;
uniform sampler2D uGlow;
uniform vec4 uTexel;
uniform vec4 uGrade;    // exposure, glow, contrast, saturation
uniform vec4 uLift;     // added to the shadows; w: vignette
uniform vec4 uGain;
out vec4 color;

#ifdef SMOOTH
float brightness(vec3 c)
{
    float light = dot(c, vec3(0.3, 0.6, 0.1)) * uGrade.x;
    return sqrt(light / (1.0 + light));
}

// Where neighbours differ much, the picture is drawn out along the edge, which takes away its stairs.
vec3 smoothed(vec3 middle)
{
    ivec2 at = ivec2(vUv / uTexel.xy);
    float m = brightness(middle);
    vec3 a = texelFetchOffset(uPicture, at, 0, ivec2(-1, 1)).rgb;
    vec3 b = texelFetchOffset(uPicture, at, 0, ivec2(1, 1)).rgb;
    vec3 c = texelFetchOffset(uPicture, at, 0, ivec2(-1, -1)).rgb;
    vec3 d = texelFetchOffset(uPicture, at, 0, ivec2(1, -1)).rgb;
    float nw = brightness(a), ne = brightness(b), sw = brightness(c), se = brightness(d);
    float low = min(min(nw, ne), min(sw, se));
    float high = max(max(nw, ne), max(sw, se));
    // Gaps narrower than a pixel show as single dots: those melt into their surroundings.
    float alone = max(low - m, m - high);
    middle = mix(middle, (a + b + c + d) * 0.25, clamp(alone * 9.0, 0.0, 0.7));
    low = min(low, m);
    high = max(high, m);
    // What is no edge becomes a little crisper.
    vec3 crisp = middle * (1.0 + clamp((m - (nw + ne + sw + se) * 0.25) * 1.6, -0.12, 0.12) * step(alone, 0.0));
    bool edge = alone <= 0.03 && high - low >= max(0.06, high * 0.13);
    vec2 way = vec2((sw + se) - (nw + ne), (ne + se) - (nw + sw));
    way = clamp(way / (min(abs(way.x), abs(way.y)) + 0.015), -5.0, 5.0);
    way *= max(0.45, 0.8 / length(way)) * uTexel.xy;
    vec3 drawn = vec3(0.0);
    // A loop, because the processor skips nothing else.
    for (float side = -1.0; side <= (edge ? 1.0 : -2.0); side += 2.0)
        drawn += 0.5 * textureLod(uPicture, vUv + way * side, 0.0).rgb;
    if (!edge)
        return crisp;
    float light = brightness(drawn);
    return light < low || light > high ? middle : drawn;
}
#endif

void main()
{
#ifdef SAME_SIZE
    vec4 source = texelFetch(uPicture, ivec2(gl_FragCoord.xy), 0);
#else
    vec4 source = texture(uPicture, vUv);
#endif
#ifdef SMOOTH
    source.rgb = smoothed(source.rgb);
#endif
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
    // To screen values; three roots cost less than a power and differ by nothing that can be seen.
    vec3 root = sqrt(c), root2 = sqrt(root), root3 = sqrt(root2);
    c = clamp(0.662002687 * root + 0.68412206 * root2 - 0.323583601 * root3 - 0.022541147 * c, 0.0, 1.0);
    color = vec4(c, source.a);
}
