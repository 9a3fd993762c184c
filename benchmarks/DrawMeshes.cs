using System.Numerics;
using Raylib_cs;
using Zelk.Engine;
using Material = Zelk.Engine.Material;
using Mesh = Zelk.Engine.Mesh;

namespace Zelk.Benchmarks;

/// <summary>
/// A picture so small that only the work for each mesh counts. The renderer culls, sorts, lights and shades;
/// the window library's loop just draws.
/// </summary>
sealed class DrawMeshes : Benchmark
{
    const int Count = 1500;
    const int Kinds = 20;
    const int Side = 64;

    /// <summary>In a square, so that each is larger than a pixel.</summary>
    const int Columns = 39;

    static readonly Vector3 Eye = new(0, 36, -6);

    public override string Says => "drawing 1,500 meshes with 20 materials, to a bare loop of the window library";

    public override double Limit => 0.9;

    public override double Run()
    {
        var host = new WindowHost("Benchmark", 320, 180);
        using var app = new App(host, AppContext.BaseDirectory);
        var camera = Fill();
        camera.Target = new RenderTarget(Side, Side);
        // Until everything counts as standing still, and what runs often has been compiled for good.
        host.RunFrames(app, 300);
        var bare = new BareLoop();
        return Measure.Ratio(Draw, bare.Draw);

        void Draw()
        {
            Nudge(camera);
            camera.Render();
        }
    }

    /// <summary>For a view that rests, what stands still isn't drawn anew.</summary>
    public static void Nudge(Camera camera) => camera.SceneObject.Position += new Vector3(0.0001f, 0, 0);

    /// <summary>Puts the meshes into the running application's scene, and a camera that sees them all.</summary>
    public static Camera Fill()
    {
        var materials = Enumerable.Range(0, Kinds).Select(x => new Material("Standard") { Color = Shade(x) }).ToArray();
        for (var i = 0; i < Count; i++)
        {
            var renderer = new SceneObject("Thing") { Position = PlaceOf(i) }.Add<MeshRenderer>();
            (renderer.Mesh, renderer.Material) = (Cube(), materials[i % Kinds]);
        }
        return new SceneObject("Camera") { Position = Eye, Rotation = Rotations.Look(-Eye) }.Add<Camera>();
    }

    static Vector3 PlaceOf(int i) => new((i % Columns) - (Columns / 2), 0, (i / Columns) - (Columns / 2));

    static Engine.Color Shade(int i) => new(0.2f + (i * 0.04f), 0.5f, 1 - (i * 0.04f));

    static Mesh Cube()
    {
        var mesh = new Mesh
        {
            Positions = [.. Enumerable.Range(0, 8).Select(i => new Vector3(i & 1, (i >> 1) & 1, i >> 2) - new Vector3(0.5f))],
            Triangles = [0, 2, 1, 1, 2, 3, 4, 5, 6, 5, 7, 6, 0, 1, 4, 1, 5, 4, 2, 6, 3, 3, 6, 7, 0, 4, 2, 2, 4, 6, 1, 3, 5, 3, 7, 5],
        };
        mesh.RecalculateNormals();
        return mesh;
    }

    sealed class BareLoop
    {
        readonly RenderTexture2D target = Raylib.LoadRenderTexture(Side, Side);
        readonly Raylib_cs.Mesh[] meshes = [.. Enumerable.Range(0, Count).Select(_ => Raylib.GenMeshCube(1, 1, 1))];
        readonly Raylib_cs.Material[] materials = [.. Enumerable.Range(0, Kinds).Select(Make)];

        public void Draw()
        {
            Raylib.BeginTextureMode(target);
            Raylib.ClearBackground(Raylib_cs.Color.Black);
            Raylib.BeginMode3D(new Camera3D(Eye, Vector3.Zero, Vector3.UnitY, 60, CameraProjection.Perspective));
            for (var i = 0; i < Count; i++)
                Raylib.DrawMesh(meshes[i], materials[i % Kinds], Matrix4x4.Transpose(Matrix4x4.CreateTranslation(PlaceOf(i))));
            Raylib.EndMode3D();
            Raylib.EndTextureMode();
        }

        static unsafe Raylib_cs.Material Make(int i)
        {
            var material = Raylib.LoadMaterialDefault();
            material.Maps[(int)MaterialMapIndex.Albedo].Color = new Raylib_cs.Color(50 + (i * 10), 128, 255 - (i * 10), 255);
            return material;
        }
    }
}
