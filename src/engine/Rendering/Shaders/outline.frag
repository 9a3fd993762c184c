uniform vec4 _OutlineColor;
out vec4 color;

void main()
{
    color = vec4(_OutlineColor.rgb, 1.0);
}
