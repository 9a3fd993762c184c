using System.Numerics;

namespace Zelk.Engine;

/// <summary>A place on a collider that something presses against; the part tells its triangles apart.</summary>
readonly record struct Contact(Vector3 Point, Vector3 Normal, int Part);
