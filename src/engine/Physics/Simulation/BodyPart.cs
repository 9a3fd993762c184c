using System.Numerics;

namespace Zelk.Engine;

/// <summary>A solid shape in the world: a box, or one that has shrunk to a line or a point with a round skin around it.</summary>
readonly record struct BodyPart(Vector3 Middle, Quaternion Turn, Vector3 Half, float Skin);
