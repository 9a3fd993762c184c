/*
 * Keeps a list of bends and turns it into a mesh with two vertices for each. The setters change
 * only the list; OnStep then matches the arrays to its length and has Invalidate write positions
 * and colours, so a change shows after the next step. The mesh is made in OnCreate, which must run
 * before SetVertexCount or Invalidate.
 */
using System.Numerics;

namespace Zelk;

/// <summary>A flat ribbon over the ground, with a width and a colour at each bend. No level has one yet: it waits for authors.</summary>
public sealed class Line3DRenderer : Component
{
    const int Most = 32767;

    List<CustomLineVertex> m_Points = [];

    [NonSerialized]
    Mesh m_Mesh = null!;

    [NonSerialized]
    int[] m_Indices = [];

    /// <summary>
    /// New bends are white, 1 wide and at the origin; surplus ones go from the end. Fewer than two
    /// make no ribbon, so the mesh is emptied.
    /// </summary>
    public void SetVertexCount(int aCount)
    {
        aCount = Math.Clamp(aCount, 0, Most);
        while (m_Points.Count < aCount)
            m_Points.Add(new CustomLineVertex());
        m_Points.RemoveRange(aCount, m_Points.Count - aCount);
        if (aCount < 2)
        {
            m_Mesh.Clear();
            return;
        }
        if (m_Mesh.Positions.Length != aCount * 2)
            Resize(aCount);
    }

    public void SetPosition(int aIndex, Vector3 aPosition) => Change(aIndex, x => x.position = aPosition);

    public void SetWidth(int aIndex, float aWidth) => Change(aIndex, x => x.width = aWidth);

    public void SetColor(int aIndex, Color aColor) => Change(aIndex, x => x.color = aColor);

    /// <summary>
    /// Three bends from width 1 to 3 get 1, 2 and 3; a single one gets the start width.
    /// </summary>
    public void SetWidth(float aStartWidth, float aEndWidth)
    {
        for (var i = 0; i < m_Points.Count; i++)
            m_Points[i].width = Maths.Lerp(aStartWidth, aEndWidth, Share(i));
    }

    public void SetColor(Color aStart, Color aEnd)
    {
        for (var i = 0; i < m_Points.Count; i++)
            m_Points[i].color = Color.Lerp(aStart, aEnd, Share(i));
    }

    /// <summary>Puts the edges where the bends are now; at a bend they meet halfway.</summary>
    public void Invalidate()
    {
        var last = m_Points.Count - 1;
        if (last < 1)
            return;
        var before = Vector3.Zero;
        for (var i = 0; i <= last; i++)
        {
            var point = m_Points[i];
            // The cross product with up lies flat and at right angles to the segment: one along +X
            // gives +Z. The last bend has no segment after it and adds nothing.
            var side = i < last ? Maths.Normalize(Vector3.Cross(m_Points[i + 1].position - point.position, Vector3.UnitY)) : Vector3.Zero;
            // At either end only one side counts, so the ribbon is cut square there.
            var edge = Maths.Normalize(before + side) * (point.width / 2);
            (m_Mesh.Positions[i * 2], m_Mesh.Positions[(i * 2) + 1]) = (point.position - edge, point.position + edge);
            m_Mesh.Colors[i * 2] = m_Mesh.Colors[(i * 2) + 1] = point.color;
            before = side;
        }
        m_Mesh.RecalculateBounds();
    }

    protected override void OnCreate()
    {
        m_Mesh = new Mesh();
        SceneObject.GetOrAdd<MeshRenderer>().Mesh = m_Mesh;
    }

    protected override void OnStep()
    {
        // The count stays the same; the call is there to size the mesh for bends it has no arrays
        // for yet.
        SetVertexCount(m_Points.Count);
        Invalidate();
    }

    void Resize(int count)
    {
        var (normals, uv) = (new Vector3[count * 2], new Vector2[count * 2]);
        Array.Fill(normals, Vector3.UnitY);
        for (var i = 0; i < count; i++)
            (uv[i * 2], uv[(i * 2) + 1]) = (new(Share(i), 0), new(Share(i), 1));
        m_Indices = new int[(count - 1) * 6];
        // Each segment shares two vertices with the next: the second one, with k = 2, gives 2, 3,
        // 4 and 3, 5, 4.
        for (var (s, k) = (0, 0); s < count - 1; s++, k += 2)
            ((ReadOnlySpan<int>)[k, k + 1, k + 2, k + 1, k + 3, k + 2]).CopyTo(m_Indices.AsSpan(s * 6));
        // Emptied first, so that old triangles don't point past the end of shorter arrays.
        m_Mesh.Clear();
        (m_Mesh.Positions, m_Mesh.Normals, m_Mesh.Colors, m_Mesh.Uv, m_Mesh.Triangles) = (new Vector3[count * 2], normals, new Color[count * 2], uv, m_Indices);
    }

    /// <summary>How far along the line a point is, counted in points.</summary>
    float Share(int index) => m_Points.Count > 1 ? index / (m_Points.Count - 1f) : 0;

    /// <summary>
    /// Indexes out of range are ignored; as uint a negative one becomes huge and fails the same
    /// comparison.
    /// </summary>
    void Change(int index, Action<CustomLineVertex> change)
    {
        if ((uint)index < (uint)m_Points.Count)
            change(m_Points[index]);
    }
}
