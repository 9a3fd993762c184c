/*
 * Holds the addresses of OpenGL functions as unmanaged function pointers, which the drawing
 * classes call like static methods. The initialisers run once, no later than the first use of a
 * field, so GlLibrary must be able to find the functions by then. The compiler compares a field's
 * type with its cast, but nothing compares either with the driver: a wrong parameter list compiles
 * and fails when called. Calls act on the context current on the calling thread, and memory behind
 * a pointer must stay pinned during the call.
 */
namespace Zelk.Engine.Drawing;

/// <summary>The functions of OpenGL 3.3 that the renderer calls, bound once when the window opens.</summary>
static unsafe class Gl
{
    /// <summary>
    /// Takes the constant of a unit, counted from GL_TEXTURE0, whereas BindSampler takes the bare
    /// index.
    /// </summary>
    public static readonly delegate* unmanaged<uint, void> ActiveTexture = (delegate* unmanaged<uint, void>)GlLibrary.Find("glActiveTexture");
    public static readonly delegate* unmanaged<uint, uint, void> AttachShader = (delegate* unmanaged<uint, uint, void>)GlLibrary.Find("glAttachShader");
    /// <summary>
    /// BufferData writes to whatever is bound here to the same target, so this call goes first, as
    /// in FrameBlock.Send.
    /// </summary>
    public static readonly delegate* unmanaged<uint, uint, void> BindBuffer = (delegate* unmanaged<uint, uint, void>)GlLibrary.Find("glBindBuffer");
    public static readonly delegate* unmanaged<uint, uint, uint, void> BindBufferBase = (delegate* unmanaged<uint, uint, uint, void>)GlLibrary.Find("glBindBufferBase");
    /// <summary>
    /// Offset and length are in bytes, and the offset must be a multiple of the driver's alignment.
    /// BoneBuffer therefore rounds to 16 rows: 5 bones fill 15 rows, and the next ones start at row
    /// 16, byte 256.
    /// </summary>
    public static readonly delegate* unmanaged<uint, uint, uint, nint, nint, void> BindBufferRange = (delegate* unmanaged<uint, uint, uint, nint, nint, void>)GlLibrary.Find("glBindBufferRange");
    /// <summary>
    /// The plain framebuffer target sets reading and drawing together; DepthMap's copies set them
    /// apart. Name 0 is the window.
    /// </summary>
    public static readonly delegate* unmanaged<uint, uint, void> BindFramebuffer = (delegate* unmanaged<uint, uint, void>)GlLibrary.Find("glBindFramebuffer");
    public static readonly delegate* unmanaged<uint, uint, void> BindRenderbuffer = (delegate* unmanaged<uint, uint, void>)GlLibrary.Find("glBindRenderbuffer");
    public static readonly delegate* unmanaged<uint, uint, void> BindTexture = (delegate* unmanaged<uint, uint, void>)GlLibrary.Find("glBindTexture");
    public static readonly delegate* unmanaged<uint, void> BindVertexArray = (delegate* unmanaged<uint, void>)GlLibrary.Find("glBindVertexArray");
    /// <summary>
    /// Source and destination factor for colour come first, then the same two for alpha.
    /// </summary>
    public static readonly delegate* unmanaged<uint, uint, uint, uint, void> BlendFuncSeparate = (delegate* unmanaged<uint, uint, uint, uint, void>)GlLibrary.Find("glBlendFuncSeparate");
    /// <summary>
    /// The eight numbers are corners, not sizes, which is why DepthMap.CopyTo passes x + Size.
    /// Depth can be copied with the nearest filter only.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void> BlitFramebuffer = (delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void>)GlLibrary.Find("glBlitFramebuffer");
    public static readonly delegate* unmanaged<uint, nint, void*, uint, void> BufferData = (delegate* unmanaged<uint, nint, void*, uint, void>)GlLibrary.Find("glBufferData");
    public static readonly delegate* unmanaged<uint, void> Clear = (delegate* unmanaged<uint, void>)GlLibrary.Find("glClear");
    public static readonly delegate* unmanaged<float, float, float, float, void> ClearColor = (delegate* unmanaged<float, float, float, float, void>)GlLibrary.Find("glClearColor");
    /// <summary>
    /// OpenGL's booleans are single bytes here, 0 or 1. The mask also holds for Clear.
    /// </summary>
    public static readonly delegate* unmanaged<byte, byte, byte, byte, void> ColorMask = (delegate* unmanaged<byte, byte, byte, byte, void>)GlLibrary.Find("glColorMask");
    public static readonly delegate* unmanaged<uint, void> CompileShader = (delegate* unmanaged<uint, void>)GlLibrary.Find("glCompileShader");
    public static readonly delegate* unmanaged<uint> CreateProgram = (delegate* unmanaged<uint>)GlLibrary.Find("glCreateProgram");
    public static readonly delegate* unmanaged<uint, uint> CreateShader = (delegate* unmanaged<uint, uint>)GlLibrary.Find("glCreateShader");
    public static readonly delegate* unmanaged<uint, void> CullFace = (delegate* unmanaged<uint, void>)GlLibrary.Find("glCullFace");
    /// <summary>
    /// The Delete functions take a count and a pointer to that many names. DepthMap does not call
    /// them itself but leaves its names to GpuTrash.
    /// </summary>
    public static readonly delegate* unmanaged<int, uint*, void> DeleteBuffers = (delegate* unmanaged<int, uint*, void>)GlLibrary.Find("glDeleteBuffers");
    public static readonly delegate* unmanaged<int, uint*, void> DeleteFramebuffers = (delegate* unmanaged<int, uint*, void>)GlLibrary.Find("glDeleteFramebuffers");
    public static readonly delegate* unmanaged<int, uint*, void> DeleteRenderbuffers = (delegate* unmanaged<int, uint*, void>)GlLibrary.Find("glDeleteRenderbuffers");
    public static readonly delegate* unmanaged<uint, void> DeleteShader = (delegate* unmanaged<uint, void>)GlLibrary.Find("glDeleteShader");
    public static readonly delegate* unmanaged<int, uint*, void> DeleteTextures = (delegate* unmanaged<int, uint*, void>)GlLibrary.Find("glDeleteTextures");
    public static readonly delegate* unmanaged<int, uint*, void> DeleteVertexArrays = (delegate* unmanaged<int, uint*, void>)GlLibrary.Find("glDeleteVertexArrays");
    public static readonly delegate* unmanaged<uint, void> DepthFunc = (delegate* unmanaged<uint, void>)GlLibrary.Find("glDepthFunc");
    /// <summary>
    /// While this is 0, Clear leaves the depth untouched as well.
    /// </summary>
    public static readonly delegate* unmanaged<byte, void> DepthMask = (delegate* unmanaged<byte, void>)GlLibrary.Find("glDepthMask");
    public static readonly delegate* unmanaged<uint, void> Disable = (delegate* unmanaged<uint, void>)GlLibrary.Find("glDisable");
    public static readonly delegate* unmanaged<int, uint*, void> DrawBuffers = (delegate* unmanaged<int, uint*, void>)GlLibrary.Find("glDrawBuffers");
    public static readonly delegate* unmanaged<uint, int, int, void> DrawArrays = (delegate* unmanaged<uint, int, int, void>)GlLibrary.Find("glDrawArrays");
    /// <summary>
    /// DepthMap passes 0, which means that no colour is written.
    /// </summary>
    public static readonly delegate* unmanaged<uint, void> DrawBuffer = (delegate* unmanaged<uint, void>)GlLibrary.Find("glDrawBuffer");
    /// <summary>
    /// With an index buffer bound, the pointer is a byte offset into that buffer and not an
    /// address. The last number counts the instances.
    /// </summary>
    public static readonly delegate* unmanaged<uint, int, uint, void*, int, void> DrawElementsInstanced = (delegate* unmanaged<uint, int, uint, void*, int, void>)GlLibrary.Find("glDrawElementsInstanced");
    public static readonly delegate* unmanaged<uint, void> Enable = (delegate* unmanaged<uint, void>)GlLibrary.Find("glEnable");
    public static readonly delegate* unmanaged<uint, void> EnableVertexAttribArray = (delegate* unmanaged<uint, void>)GlLibrary.Find("glEnableVertexAttribArray");
    /// <summary>
    /// Whether an attribute is enabled is remembered by the vertex array. DrawList switches the
    /// tints off after a draw with places of its own, or the mesh's next draw would still read
    /// them.
    /// </summary>
    public static readonly delegate* unmanaged<uint, void> DisableVertexAttribArray = (delegate* unmanaged<uint, void>)GlLibrary.Find("glDisableVertexAttribArray");
    public static readonly delegate* unmanaged<uint, uint, uint, uint, void> FramebufferRenderbuffer = (delegate* unmanaged<uint, uint, uint, uint, void>)GlLibrary.Find("glFramebufferRenderbuffer");
    public static readonly delegate* unmanaged<uint, uint, uint, uint, int, void> FramebufferTexture2D = (delegate* unmanaged<uint, uint, uint, uint, int, void>)GlLibrary.Find("glFramebufferTexture2D");
    /// <summary>
    /// Hands over the commands so far without waiting for their end; DrawList uses it after every
    /// 32 groups when drawing early.
    /// </summary>
    public static readonly delegate* unmanaged<void> Flush = (delegate* unmanaged<void>)GlLibrary.Find("glFlush");
    public static readonly delegate* unmanaged<uint, void> FrontFace = (delegate* unmanaged<uint, void>)GlLibrary.Find("glFrontFace");
    /// <summary>
    /// The Gen functions share one shape, which lets New take any of them.
    /// </summary>
    public static readonly delegate* unmanaged<int, uint*, void> GenBuffers = (delegate* unmanaged<int, uint*, void>)GlLibrary.Find("glGenBuffers");
    public static readonly delegate* unmanaged<int, uint*, void> GenFramebuffers = (delegate* unmanaged<int, uint*, void>)GlLibrary.Find("glGenFramebuffers");
    public static readonly delegate* unmanaged<int, uint*, void> GenRenderbuffers = (delegate* unmanaged<int, uint*, void>)GlLibrary.Find("glGenRenderbuffers");
    public static readonly delegate* unmanaged<int, uint*, void> GenSamplers = (delegate* unmanaged<int, uint*, void>)GlLibrary.Find("glGenSamplers");
    /// <summary>
    /// A bound sampler overrides the texture's own settings, including the comparison that DepthMap
    /// sets.
    /// </summary>
    public static readonly delegate* unmanaged<uint, uint, void> BindSampler = (delegate* unmanaged<uint, uint, void>)GlLibrary.Find("glBindSampler");
    public static readonly delegate* unmanaged<uint, uint, int, void> SamplerParameteri = (delegate* unmanaged<uint, uint, int, void>)GlLibrary.Find("glSamplerParameteri");
    public static readonly delegate* unmanaged<int, uint*, void> GenTextures = (delegate* unmanaged<int, uint*, void>)GlLibrary.Find("glGenTextures");
    public static readonly delegate* unmanaged<int, uint*, void> GenVertexArrays = (delegate* unmanaged<int, uint*, void>)GlLibrary.Find("glGenVertexArrays");
    /// <summary>
    /// Writes its answers through the pointers; the name is cut to the buffer length given, which
    /// includes the closing zero.
    /// </summary>
    public static readonly delegate* unmanaged<uint, uint, int, int*, int*, uint*, byte*, void> GetActiveUniform = (delegate* unmanaged<uint, uint, int, int*, int*, uint*, byte*, void>)GlLibrary.Find("glGetActiveUniform");
    public static readonly delegate* unmanaged<uint, int*, void> GetIntegerv = (delegate* unmanaged<uint, int*, void>)GlLibrary.Find("glGetIntegerv");
    public static readonly delegate* unmanaged<uint, int, int*, byte*, void> GetProgramInfoLog = (delegate* unmanaged<uint, int, int*, byte*, void>)GlLibrary.Find("glGetProgramInfoLog");
    public static readonly delegate* unmanaged<uint, uint, int*, void> GetProgramiv = (delegate* unmanaged<uint, uint, int*, void>)GlLibrary.Find("glGetProgramiv");
    public static readonly delegate* unmanaged<uint, int, int*, byte*, void> GetShaderInfoLog = (delegate* unmanaged<uint, int, int*, byte*, void>)GlLibrary.Find("glGetShaderInfoLog");
    public static readonly delegate* unmanaged<uint, uint, int*, void> GetShaderiv = (delegate* unmanaged<uint, uint, int*, void>)GlLibrary.Find("glGetShaderiv");
    /// <summary>
    /// The text belongs to the driver and ends with a zero byte: copy it, do not free it.
    /// </summary>
    public static readonly delegate* unmanaged<uint, byte*> GetString = (delegate* unmanaged<uint, byte*>)GlLibrary.Find("glGetString");
    /// <summary>
    /// An unknown block gives uint.MaxValue, not -1 or 0, since 0 is a valid index.
    /// </summary>
    public static readonly delegate* unmanaged<uint, byte*, uint> GetUniformBlockIndex = (delegate* unmanaged<uint, byte*, uint>)GlLibrary.Find("glGetUniformBlockIndex");
    /// <summary>
    /// Gives -1 for a name the linked program does not use, and the Uniform functions ignore that
    /// location.
    /// </summary>
    public static readonly delegate* unmanaged<uint, byte*, int> GetUniformLocation = (delegate* unmanaged<uint, byte*, int>)GlLibrary.Find("glGetUniformLocation");
    /// <summary>
    /// Returns nothing: success has to be asked for with GetProgramiv, and the reason for a failure
    /// with GetProgramInfoLog. The same goes for CompileShader and its own pair.
    /// </summary>
    public static readonly delegate* unmanaged<uint, void> LinkProgram = (delegate* unmanaged<uint, void>)GlLibrary.Find("glLinkProgram");
    /// <summary>
    /// Rows are taken to start at multiples of 4 bytes unless this says otherwise, which matters
    /// for narrow pictures in TexImage2D and ReadPixels.
    /// </summary>
    public static readonly delegate* unmanaged<uint, int, void> PixelStorei = (delegate* unmanaged<uint, int, void>)GlLibrary.Find("glPixelStorei");
    public static readonly delegate* unmanaged<float, float, void> PolygonOffset = (delegate* unmanaged<float, float, void>)GlLibrary.Find("glPolygonOffset");
    public static readonly delegate* unmanaged<uint, void> ReadBuffer = (delegate* unmanaged<uint, void>)GlLibrary.Find("glReadBuffer");
    /// <summary>
    /// Rows come from the bottom up. The call is not told how long the memory is, so the caller
    /// must provide enough.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, int, uint, uint, void*, void> ReadPixels = (delegate* unmanaged<int, int, int, int, uint, uint, void*, void>)GlLibrary.Find("glReadPixels");
    public static readonly delegate* unmanaged<uint, int, uint, int, int, void> RenderbufferStorageMultisample = (delegate* unmanaged<uint, int, uint, int, int, void>)GlLibrary.Find("glRenderbufferStorageMultisample");
    public static readonly delegate* unmanaged<int, int, int, int, void> Scissor = (delegate* unmanaged<int, int, int, int, void>)GlLibrary.Find("glScissor");
    /// <summary>
    /// Takes several pieces of text with their lengths; null for the lengths means that each piece
    /// ends with a zero byte. The text is copied, so it may be released afterwards.
    /// </summary>
    public static readonly delegate* unmanaged<uint, int, byte**, int*, void> ShaderSource = (delegate* unmanaged<uint, int, byte**, int*, void>)GlLibrary.Find("glShaderSource");
    /// <summary>
    /// A null pointer reserves the storage and leaves its content undefined, as DepthMap does.
    /// </summary>
    public static readonly delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexImage2D = (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)GlLibrary.Find("glTexImage2D");
    /// <summary>
    /// Changes the texture bound to the active unit, so DepthMap calls TextureUnits.Edit before it.
    /// </summary>
    public static readonly delegate* unmanaged<uint, uint, int, void> TexParameteri = (delegate* unmanaged<uint, uint, int, void>)GlLibrary.Find("glTexParameteri");
    /// <summary>
    /// Sets the value that vertices get while the attribute's array is disabled.
    /// </summary>
    public static readonly delegate* unmanaged<uint, float, float, float, float, void> VertexAttrib4f = (delegate* unmanaged<uint, float, float, float, float, void>)GlLibrary.Find("glVertexAttrib4f");
    public static readonly delegate* unmanaged<int, float, void> Uniform1f = (delegate* unmanaged<int, float, void>)GlLibrary.Find("glUniform1f");
    /// <summary>
    /// The Uniform functions write to the program in use, so FinalPass calls Use before Set.
    /// Samplers receive the index of their unit through this one.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, void> Uniform1i = (delegate* unmanaged<int, int, void>)GlLibrary.Find("glUniform1i");
    public static readonly delegate* unmanaged<int, int, float*, void> Uniform4fv = (delegate* unmanaged<int, int, float*, void>)GlLibrary.Find("glUniform4fv");
    /// <summary>
    /// Ties a program's block to a numbered binding point: 0 is where FrameBlock binds its buffer,
    /// 1 where BoneBuffer does.
    /// </summary>
    public static readonly delegate* unmanaged<uint, uint, uint, void> UniformBlockBinding = (delegate* unmanaged<uint, uint, uint, void>)GlLibrary.Find("glUniformBlockBinding");
    public static readonly delegate* unmanaged<int, int, byte, float*, void> UniformMatrix4fv = (delegate* unmanaged<int, int, byte, float*, void>)GlLibrary.Find("glUniformMatrix4fv");
    public static readonly delegate* unmanaged<uint, void> UseProgram = (delegate* unmanaged<uint, void>)GlLibrary.Find("glUseProgram");
    /// <summary>
    /// 0 moves on with each vertex, 1 with each instance.
    /// </summary>
    public static readonly delegate* unmanaged<uint, uint, void> VertexAttribDivisor = (delegate* unmanaged<uint, uint, void>)GlLibrary.Find("glVertexAttribDivisor");
    /// <summary>
    /// With a buffer bound, the last argument is a byte offset into it. The vertex array remembers
    /// that buffer along with the layout.
    /// </summary>
    public static readonly delegate* unmanaged<uint, int, uint, byte, int, void*, void> VertexAttribPointer = (delegate* unmanaged<uint, int, uint, byte, int, void*, void>)GlLibrary.Find("glVertexAttribPointer");
    /// <summary>
    /// Does not change with the framebuffer, so DepthMap.Bind sets both.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, int, void> Viewport = (delegate* unmanaged<int, int, int, int, void>)GlLibrary.Find("glViewport");

    /// <summary>Makes one thing on the card and gives its name, as in <c>New(GenTextures)</c>.</summary>
    public static uint New(delegate* unmanaged<int, uint*, void> generate)
    {
        // A local lies on the stack and needs no pinning. The Delete functions have the same shape
        // and would compile as the argument too, but they read the name instead of writing one.
        uint made;
        generate(1, &made);
        return made;
    }
}
