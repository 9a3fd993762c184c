using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>What one pass draws, in the order in which it is drawn best.</summary>
sealed unsafe class DrawList(InstanceBuffer instances, BoneBuffer bones)
{
    /// <summary>Draws after which the driver's other threads may begin with their pixels.</summary>
    const int Batch = 32;

    DrawItem[] items = new DrawItem[1024];
    ulong[] keys = new ulong[1024];
    int[] order = new int[1024];

    public int Count { get; private set; }

    /// <summary>What shines in this view: shaders leave out what there is none of.</summary>
    public ShaderVariant Lights { get; set; }

    /// <summary>What is in view, for meshes that are drawn in parts.</summary>
    public Frustum View { get; set; }

    public void Clear()
    {
        Array.Clear(items, 0, Count);
        Count = 0;
    }

    public void Add(ulong key, in DrawItem item)
    {
        if (Count == items.Length)
        {
            Array.Resize(ref items, Count * 2);
            Array.Resize(ref keys, Count * 2);
            Array.Resize(ref order, Count * 2);
        }
        (items[Count], keys[Count], order[Count]) = (item, key, Count);
        Count++;
    }

    /// <summary>Sorts, and writes down where everything stands.</summary>
    public void Prepare()
    {
        Array.Sort(keys, order, 0, Count);
        instances.Begin();
        for (var i = 0; i < Count; i++)
        {
            ref var item = ref items[order[i]];
            if (item.Skinned)
                item.Data = bones.Place((SkinnedRenderer)item.Renderer!);
            else if (item.Renderer is Particles particles)
                item.Data = instances.Add(particles);
            else if (item.Places == 0)
                item.Data = instances.Add(item.Place);
        }
        instances.Send();
        bones.Send();
    }

    /// <summary>Draws what has keys within the limits. <paramref name="fixedProgram"/> takes the place of the materials'.</summary>
    /// <param name="early">Pixels are worked out while later things are still being handed over, not after all of them.</param>
    public void Draw(ulong from, ulong to, ShaderForm? fixedProgram = null, bool early = false)
    {
        var drawn = 0;
        for (var i = 0; i < Count;)
        {
            ref var item = ref items[order[i]];
            var equal = 1;
            if (keys[i] < from || keys[i] >= to)
            {
                i++;
                continue;
            }
            while (i + equal < Count && keys[i + equal] < to && item.JoinsWith(items[order[i + equal]]))
                equal++;
            DrawGroup(item, equal, fixedProgram);
            i += equal;
            if (early && ++drawn % Batch == 0)
                Gl.Flush();
        }
        Gl.BindVertexArray(0);
    }

    void DrawGroup(in DrawItem item, int count, ShaderForm? fixedProgram)
    {
        if (fixedProgram is not null)
            UseFixed(fixedProgram, item);
        else
        {
            var twin = MaterialTwin.Of(item.Material);
            var own = item.Renderer?.HasValues == true ? item.Renderer.Values : null;
            var program = twin.Program(Lights | (item.Skinned ? ShaderVariant.Skinned : item.Mesh.Colors == null ? 0 : ShaderVariant.Painted), own);
            program.Use();
            if (item.Mesh.Colors is { } colors)
                TextureUnits.Bind("uColors", GpuTexture.NameOf(colors));
            program.Apply(item.Material, own);
            GlState.Apply(twin);
        }
        Gl.BindVertexArray(item.Mesh.Array);
        if (item.Skinned)
            bones.Bind(item.Data);
        else if (item.Places != 0)
        {
            item.Mesh.ReadPlaces(item.Places, item.Data * InstanceBuffer.Size);
            GpuMesh.ReadTints(item.Places, item.Tints);
        }
        else
            instances.Attach(item.Mesh, item.Data);
        if (count == 1 && item.Copies == 0 && !item.Skinned)
            item.Mesh.Draw(item.Submesh, View, item.Place);
        else
            item.Mesh.Draw(item.Submesh, item.Copies > 0 ? item.Copies : count);
        if (item.Places != 0)
            Gl.DisableVertexAttribArray(GpuMesh.TintPlace);
    }

    /// <summary>Only the holes of a cut-out matter to it.</summary>
    static void UseFixed(ShaderForm form, in DrawItem item)
    {
        var holes = MaterialTwin.Of(item.Material).Variant & ShaderVariant.CutOut;
        var program = form.Program(holes | (item.Skinned ? ShaderVariant.Skinned : ShaderVariant.Plain));
        program.Use();
        if (holes != 0)
            program.Apply(item.Material, null);
    }
}
