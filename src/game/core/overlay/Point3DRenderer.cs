/*
 * Draws each point as a square of four vertices, all in one colour and width. SetVertexes copies
 * the positions and sizes the arrays, but the mesh shows them only after Invalidate, which nothing
 * here calls by itself. OnCreate makes the mesh and must run before either.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Flat squares on the ground.</summary>
public sealed class Point3DRenderer : Component
{
    const int Most = 32767;

    public Color color = Color.White;

    /// <summary>Of each square.</summary>
    public float width = 1;

    /// <summary>
    /// Own objects, apart from the caller's: CharacterPathVisualizer reuses its dots for other
    /// places.
    /// </summary>
    List<CustomPointVertex> m_Points = [];

    [NonSerialized]
    Mesh m_Mesh = null!;

    [NonSerialized]
    int[] m_Indices = [];

    public void SetVertexes(List<CustomPointVertex> points)
    {
        SetVertexCount(points.Count);
        // Runs to the own count, which Most may have cut below the number given.
        for (var i = 0; i < m_Points.Count; i++)
            m_Points[i].position = points[i].position;
    }

    public void SetVertexCount(int aCount)
    {
        aCount = Math.Clamp(aCount, 0, Most);
        while (m_Points.Count < aCount)
            m_Points.Add(new CustomPointVertex());
        m_Points.RemoveRange(aCount, m_Points.Count - aCount);
        // Arrays of the right size are kept, so moving points allocates nothing.
        if (m_Mesh.Positions.Length == aCount * 4)
            return;
        // Point 1 owns vertices 4 to 7 and gives 4, 5, 6 and 6, 7, 4.
        m_Indices = new int[aCount * 6];
        for (var i = 0; i < aCount; i++)
            ((ReadOnlySpan<int>)[i * 4, (i * 4) + 1, (i * 4) + 2, (i * 4) + 2, (i * 4) + 3, i * 4]).CopyTo(m_Indices.AsSpan(i * 6));
        m_Mesh.Clear();
        (m_Mesh.Positions, m_Mesh.Colors, m_Mesh.Uv, m_Mesh.Triangles) = (new Vector3[aCount * 4], new Color[aCount * 4], new Vector2[aCount * 4], m_Indices);
    }

    public void SetPosition(int aIndex, Vector3 aPosition)
    {
        if ((uint)aIndex < (uint)m_Points.Count)
            m_Points[aIndex].position = aPosition;
    }

    /// <summary>Puts the corners where the points are now.</summary>
    public void Invalidate()
    {
        // With width 1, a point at x = 2 reaches from 1.5 to 2.5.
        var half = width / 2;
        Array.Fill(m_Mesh.Colors, color);
        for (var i = 0; i < m_Points.Count; i++)
        {
            var at = m_Points[i].position;
            Corner(i * 4, at + new Vector3(half, 0, -half), new(1, 0));
            Corner((i * 4) + 1, at + new Vector3(-half, 0, -half), new(0, 0));
            Corner((i * 4) + 2, at + new Vector3(-half, 0, half), new(0, 1));
            Corner((i * 4) + 3, at + new Vector3(half, 0, half), new(1, 1));
        }
        m_Mesh.RecalculateBounds();
    }

    protected override void OnCreate()
    {
        m_Mesh = new Mesh();
        SceneObject.GetOrAdd<MeshRenderer>().Mesh = m_Mesh;
        // Makes arrays for points that were there before the mesh.
        SetVertexCount(m_Points.Count);
    }

    void Corner(int at, Vector3 place, Vector2 uv) => (m_Mesh.Positions[at], m_Mesh.Uv[at]) = (place, uv);
}
