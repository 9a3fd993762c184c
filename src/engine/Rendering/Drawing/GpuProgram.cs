/*
 * Compiles and links a vertex and a fragment shader, then sorts the uniforms it finds into
 * material properties and the renderer's own. Use makes the program current, and must come before
 * Set and Apply, because uniforms are written to the current program. Apply sends the properties,
 * looking in the renderer's values, then the material's, then the globals, and skips what the
 * program already holds. Which program is current is shared by all instances, and Forget clears it
 * when OpenGL was changed elsewhere.
 */
using System.Numerics;
using System.Text;

namespace Zelk.Engine.Drawing;

/// <summary>
/// A compiled shader. Uniforms that begin with "_" are properties of materials; the textures among them take
/// the first units, the renderer's own textures have fixed ones.
/// </summary>
sealed unsafe class GpuProgram
{
    readonly uint name;
    readonly List<Property> properties = [];
    readonly Dictionary<string, int> places = [];
    /// <summary>
    /// The material and versions whose values the program holds now. Uniforms stay with their
    /// program, so they need not be sent again while these match.
    /// </summary>
    Material? lastMaterial;
    int lastVersion;
    int lastGlobals;

    public GpuProgram(string vertex, string fragment, string title)
    {
        name = Gl.CreateProgram();
        var (a, b) = (Compile(GlName.VertexShader, vertex, title), Compile(GlName.FragmentShader, fragment, title));
        Gl.AttachShader(name, a);
        Gl.AttachShader(name, b);
        Gl.LinkProgram(name);
        int linked;
        Gl.GetProgramiv(name, GlName.LinkStatus, &linked);
        if (linked == 0)
            Log.Error($"The shader {title} does not link: {ProgramLog()}");
        // OpenGL keeps an attached shader until its program lets go of it, so this only marks the
        // two for deletion.
        Gl.DeleteShader(a);
        Gl.DeleteShader(b);
        BindBlock("Frame", FrameBlock.Binding);
        BindBlock("Bones", BoneBuffer.Binding);
        // FindUniforms writes texture units into the current program, so the program has to be in
        // use first.
        Use();
        FindUniforms();
    }

    static uint Current { get; set; }

    /// <summary>
    /// No program has the name 0, so the next Use calls OpenGL whatever was current before.
    /// </summary>
    public static void Forget() => Current = 0;

    public void Use()
    {
        if (Current == name)
            return;
        Current = name;
        Gl.UseProgram(name);
    }

    public void Set(string uniform, Vector4 value)
    {
        // Compilers drop uniforms that a shader does not use, so an unknown name is passed over
        // quietly.
        if (places.TryGetValue(uniform, out var place))
            Gl.Uniform4fv(place, 1, &value.X);
    }

    /// <summary>Hands over a material's values, and over them those of one renderer.</summary>
    public void Apply(Material material, ShaderValues? own)
    {
        var (version, globals) = (material.Values.Version, Graphics.Globals.Version);
        // A renderer's own values carry no version that is checked here, so their presence forces
        // everything to be sent.
        var same = ReferenceEquals(lastMaterial, material) && (lastVersion, lastGlobals) == (version, globals) && own is null;
        // Textures are bound on every call, since units are shared by all programs and another may
        // have used them in between.
        foreach (var property in properties)
            if (property.Unit >= 0)
                BindTexture(property, material, own);
            else if (!same)
                SetValue(property, material, own);
        // After a renderer's own values the program no longer holds the plain material, so null
        // makes the next call send it in full.
        lastMaterial = own is null ? material : null;
        (lastVersion, lastGlobals) = (version, globals);
    }

    static void BindTexture(Property property, Material material, ShaderValues? own)
    {
        var texture = own?.Texture(property.Name) ?? material.Values.Texture(property.Name) ?? Graphics.Globals.Texture(property.Name);
        TextureUnits.Bind(property.Unit, texture == null ? TextureUnits.White : GpuTexture.NameOf(texture));
    }

    static void SetValue(Property property, Material material, ShaderValues? own)
    {
        if (property.Kind == UniformKind.Matrix)
        {
            // Takes the whole matrix from the first source that has it; the globals answer when
            // neither of the others does.
            var matrix = (own?.Has(property.Name) == true ? own : material.Has(property.Name) ? material.Values : Graphics.Globals).Matrix(property.Name);
            Gl.UniformMatrix4fv(property.Place, 1, 0, &matrix.M11);
            return;
        }
        // Where nobody sets a value it is 0, not what the last drawn thing had.
        if (own is null || !own.TryVector(property.Name, out var value))
            if (!material.Values.TryVector(property.Name, out value))
                Graphics.Globals.TryVector(property.Name, out value);
        // Colours are kept as on screen, and lit as amounts of light.
        if (property.IsColor)
        {
            var light = new Color(value.X, value.Y, value.Z, value.W).ToLinear();
            value = new Vector4(light.R, light.G, light.B, light.A);
        }
        if (property.Kind == UniformKind.Float)
            Gl.Uniform1f(property.Place, value.X);
        else
            Gl.Uniform4fv(property.Place, 1, &value.X);
    }

    void FindUniforms()
    {
        int count;
        Gl.GetProgramiv(name, GlName.ActiveUniforms, &count);
        var text = stackalloc byte[128];
        var unit = 0;
        for (var i = 0; i < count; i++)
        {
            int length, size;
            uint kind;
            Gl.GetActiveUniform(name, (uint)i, 128, &length, &size, &kind, text);
            var uniform = Encoding.ASCII.GetString(text, length);
            var place = Gl.GetUniformLocation(name, text);
            // Uniforms inside blocks have no place of their own; their values come from buffers.
            if (place < 0)
                continue;
            // Whatever is not a float, a four-part vector or a matrix is taken for a texture, so a
            // shader's other uniforms must keep to these three kinds.
            var isTexture = kind is not ((uint)UniformKind.Float or (uint)UniformKind.Vector or (uint)UniformKind.Matrix);
            if (!uniform.StartsWith('_'))
            {
                places[uniform] = place;
                if (isTexture)
                    Gl.Uniform1i(place, TextureUnits.Of(uniform));
                continue;
            }
            // Unit -1 marks a plain value, which Apply tests for. Texture, float, texture in this
            // order get 0, -1 and 1.
            properties.Add(new Property(uniform, place, (UniformKind)kind, isTexture ? unit : -1));
            if (isTexture)
                Gl.Uniform1i(place, unit++);
        }
    }

    void BindBlock(string block, uint binding)
    {
        fixed (byte* text = Encoding.ASCII.GetBytes(block + "\0"))
        {
            var index = Gl.GetUniformBlockIndex(name, text);
            // OpenGL answers with the largest uint when the program has no such block, as with a
            // shader that uses no bones.
            if (index != uint.MaxValue)
                Gl.UniformBlockBinding(name, index, binding);
        }
    }

    static uint Compile(uint kind, string text, string title)
    {
        var shader = Gl.CreateShader(kind);
        // The closing zero byte is needed because no length is passed to ShaderSource.
        fixed (byte* source = Encoding.UTF8.GetBytes(text + "\0"))
        {
            var at = source;
            Gl.ShaderSource(shader, 1, &at, null);
        }
        Gl.CompileShader(shader);
        int done;
        Gl.GetShaderiv(shader, GlName.CompileStatus, &done);
        if (done != 0)
            return shader;
        var log = stackalloc byte[2048];
        int length;
        Gl.GetShaderInfoLog(shader, 2048, &length, log);
        Log.Error($"The shader {title} does not compile: {Encoding.UTF8.GetString(log, length)}");
        // The failed shader is still returned, so that the constructor can carry on; linking then
        // fails and is logged as well.
        return shader;
    }

    string ProgramLog()
    {
        var log = stackalloc byte[2048];
        int length;
        Gl.GetProgramInfoLog(name, 2048, &length, log);
        return Encoding.UTF8.GetString(log, length);
    }

    /// <summary>
    /// The numbers are OpenGL's own type codes, because FindUniforms compares and casts what
    /// GetActiveUniform reports.
    /// </summary>
    enum UniformKind : uint
    {
        Float = 0x1406,
        Vector = 0x8B52,
        Matrix = 0x8B5C,
    }

    readonly record struct Property(string Name, int Place, UniformKind Kind, int Unit)
    {
        /// <summary>
        /// The ending of the name decides, with exact case: _RimColor is converted to linear light
        /// in SetValue, _ColorScale is not.
        /// </summary>
        public bool IsColor { get; } = Name.EndsWith("Color", StringComparison.Ordinal);
    }
}
