using System.Numerics;

namespace Zelk.Engine;

/// <summary>A mesh that is shown for one frame without an object.</summary>
/// <param name="IsLine">Thin: it would dissolve in a picture that is drawn small and then enlarged.</param>
readonly record struct PassingMesh(Mesh Mesh, Matrix4x4 Place, Material Material, int Layer, int Submesh, Camera? Camera, bool IsLine = false);
