using System.Numerics;

namespace Zelk.Engine;

/// <summary>A mesh that is shown for one frame without an object.</summary>
readonly record struct PassingMesh(Mesh Mesh, Matrix4x4 Place, Material Material, int Layer, int Submesh, Camera? Camera);
