// Softens stairs along edges, and sharpens the rest a little. Brightness comes in the alpha channel.
in vec2 vUv;
uniform sampler2D uPicture;
uniform vec4 uTexel;
out vec4 color;

void main()
{
    vec2 t = uTexel.xy;
    vec4 m = texture(uPicture, vUv);
    float nw = texture(uPicture, vUv + vec2(-t.x, t.y)).a;
    float ne = texture(uPicture, vUv + t).a;
    float sw = texture(uPicture, vUv - t).a;
    float se = texture(uPicture, vUv + vec2(t.x, -t.y)).a;
    float low = min(m.a, min(min(nw, ne), min(sw, se)));
    float high = max(m.a, max(max(nw, ne), max(sw, se)));
    if (high - low < max(0.05, high * 0.12))
    {
        color = vec4(m.rgb, 1.0);
        return;
    }
    vec2 way = vec2((sw + se) - (nw + ne), (ne + se) - (nw + sw));
    float least = max((nw + ne + sw + se) * 0.03, 0.008);
    way = clamp(way / (min(abs(way.x), abs(way.y)) + least), -6.0, 6.0) * t;
    vec3 near = 0.5 * (texture(uPicture, vUv - way / 6.0).rgb + texture(uPicture, vUv + way / 6.0).rgb);
    vec3 far = near * 0.5 + 0.25 * (texture(uPicture, vUv - way * 0.5).rgb + texture(uPicture, vUv + way * 0.5).rgb);
    float bright = dot(far, vec3(0.3, 0.6, 0.1));
    color = vec4(bright < low || bright > high ? near : far, 1.0);
}
