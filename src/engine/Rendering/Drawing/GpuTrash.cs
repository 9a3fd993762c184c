using System.Collections.Concurrent;

namespace Zelk.Engine.Drawing;

enum GpuKind
{
    Buffer,
    VertexArray,
    Texture,
    Framebuffer,
    Renderbuffer,
}

/// <summary>
/// Names of things on the card that nobody needs any more. Assets are often dropped by the collector,
/// on a thread that must not call OpenGL, so the renderer frees them in its next frame.
/// </summary>
static unsafe class GpuTrash
{
    static readonly ConcurrentQueue<(GpuKind Kind, uint Name)> Waiting = new();

    public static void Add(GpuKind kind, uint name)
    {
        if (name != 0)
            Waiting.Enqueue((kind, name));
    }

    public static void Empty()
    {
        if (Waiting.IsEmpty)
            return;
        while (Waiting.TryDequeue(out var item))
        {
            var name = item.Name;
            switch (item.Kind)
            {
                case GpuKind.Buffer: Gl.DeleteBuffers(1, &name); break;
                case GpuKind.VertexArray: Gl.DeleteVertexArrays(1, &name); break;
                case GpuKind.Texture: Gl.DeleteTextures(1, &name); break;
                case GpuKind.Framebuffer: Gl.DeleteFramebuffers(1, &name); break;
                case GpuKind.Renderbuffer: Gl.DeleteRenderbuffers(1, &name); break;
            }
        }
        // Freed names are given out again.
        TextureUnits.Forget();
    }
}
