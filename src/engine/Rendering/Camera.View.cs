using System.Numerics;

namespace Zelk.Engine;

public sealed partial class Camera
{
    /// <summary>Places in the camera's space (x right, y up, z ahead) in the world.</summary>
    public Matrix4x4 CameraToWorld
    {
        get
        {
            var pose = Matrix4x4.CreateFromQuaternion(SceneObject.Rotation);
            pose.Translation = SceneObject.Position;
            return pose;
        }
    }

    public Matrix4x4 WorldToCamera
    {
        get
        {
            var turn = Matrix4x4.Transpose(Matrix4x4.CreateFromQuaternion(SceneObject.Rotation));
            turn.Translation = -Vector3.TransformNormal(SceneObject.Position, turn);
            return turn;
        }
    }

    /// <summary>To clip space: x and y from -1 to 1 and depth from -1 (near) to 1 (far), after dividing by w.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            var depth = MathF.Max(Far - Near, 1e-4f);
            if (Orthographic)
            {
                var size = MathF.Max(OrthographicSize, 1e-4f);
                return new Matrix4x4(
                    1 / (size * Aspect), 0, 0, 0,
                    0, 1 / size, 0, 0,
                    0, 0, 2 / depth, 0,
                    0, 0, -(Far + Near) / depth, 1);
            }
            var slope = 1 / MathF.Tan(Math.Clamp(FieldOfView, 0.1f, 179) * MathF.PI / 360);
            return new Matrix4x4(
                slope / Aspect, 0, 0, 0,
                0, slope, 0, 0,
                0, 0, (Far + Near) / depth, 1,
                0, 0, -2 * Far * Near / depth, 0);
        }
    }

    /// <summary>From 0, 0 at the lower left of the view to 1, 1; z is the distance ahead of the camera.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var local = Vector3.Transform(point, WorldToCamera);
        var clip = Vector4.Transform(new Vector4(local, 1), Projection);
        var w = clip.W == 0 ? 1e-6f : clip.W;
        return new Vector3((clip.X / w * 0.5f) + 0.5f, (clip.Y / w * 0.5f) + 0.5f, local.Z);
    }

    /// <summary>In pixels from the lower left; z is the distance ahead, negative behind the camera.</summary>
    public Vector3 WorldToScreen(Vector3 point) => WorldToViewport(point) * new Vector3(PixelSize, 1);

    /// <summary>The point that far ahead of the camera, which z tells.</summary>
    public Vector3 ViewportToWorld(Vector3 point)
    {
        var height = HeightAt(point.Z);
        return Vector3.Transform(new Vector3((point.X - 0.5f) * height * Aspect, (point.Y - 0.5f) * height, point.Z), CameraToWorld);
    }

    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld(point / new Vector3(PixelSize, 1));

    /// <summary>From the near plane through a point of the view.</summary>
    public Ray ViewportToRay(Vector2 point)
    {
        var start = ViewportToWorld(new Vector3(point, Near));
        return Orthographic
            ? new Ray(start, SceneObject.Forward)
            : new Ray(start, Maths.Normalize(ViewportToWorld(new Vector3(point, Near + 1)) - start));
    }

    public Ray ScreenToRay(Vector2 point) => ViewportToRay(point / PixelSize);

    /// <summary>How much of the world the view holds from its bottom to its top, that far ahead of the camera.</summary>
    public float HeightAt(float distance) => 2 * (Orthographic ? OrthographicSize : distance * MathF.Tan(FieldOfView * MathF.PI / 360));

    public Frustum Frustum => new(WorldToCamera * Projection);

    public bool Sees(Bounds box) => Frustum.Meets(box);
}
