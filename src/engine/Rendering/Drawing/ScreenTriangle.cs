/*
 * Draws three vertices from an empty vertex array, which core OpenGL still wants bound; Begin must
 * come before Draw.
 */
namespace Zelk.Engine.Drawing;

/// <summary>One triangle that covers everything.</summary>
static unsafe class ScreenTriangle
{
    static uint array;

    public static void Begin() => array = Gl.New(Gl.GenVertexArrays);

    public static void Draw()
    {
        Gl.BindVertexArray(array);
        Gl.DrawArrays(GlName.Triangles, 0, 3);
        Gl.BindVertexArray(0);
    }
}
