using System.Numerics;

namespace Zelk.Engine;

/// <summary>What a camera shows, from where, and into what.</summary>
readonly record struct CameraView(
    RenderTarget? Target,
    int LayerMask,
    ClearMode ClearMode,
    Color Background,
    Vector3 Position,
    Quaternion Rotation,
    (bool On, float Size) Orthographic,
    float FieldOfView,
    (float Near, float Far) Depth,
    float? Aspect);
