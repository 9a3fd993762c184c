/*
 * Checks how a camera maps points between world, viewport and screen, what it sees, which camera
 * counts as the main one, and how a borrowed camera is given back. xUnit builds a new instance of
 * the class for a test case, so the app in the field is fresh for it and Dispose ends it. The
 * tests make scene objects without handing them the app, so both meet through global state. Make
 * supplies the tilted camera that most tests start from.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class CameraTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Points_of_the_world_and_of_the_screen_lead_to_each_other(bool orthographic)
    {
        var camera = Make(orthographic);
        var place = new Vector3(3, 1, 4);

        // Z of the screen point holds the depth, which ScreenToWorld needs to find the place
        // again. The ray gets X and Y alone and so knows just the line through it.
        var seen = camera.WorldToScreen(place);
        var ray = camera.ScreenToRay(new Vector2(seen.X, seen.Y));
        // Since Direction has length 1, as checked below, this dot product is the distance along
        // the ray to the point nearest to place.
        var along = Vector3.Dot(place - ray.Origin, ray.Direction);

        Assert.InRange(Vector3.Distance(ray.At(along), place), 0, 0.002f);
        Assert.InRange(Vector3.Distance(camera.ScreenToWorld(seen), place), 0, 0.002f);
        Assert.Equal(1, ray.Direction.Length(), 4);
    }

    [Fact]
    public void Right_and_up_on_the_screen_are_right_and_up_in_the_world()
    {
        var camera = Make(false);

        // A point straight ahead falls on the centre of the 1280 by 720 screen, and its Z is the
        // distance of 10 along Forward. Screen Y grows upward.
        var middle = camera.WorldToScreen(camera.Position + (camera.SceneObject.Forward * 10));
        var right = camera.WorldToScreen(camera.Position + (camera.SceneObject.Forward * 10) + camera.SceneObject.Right);
        var up = camera.WorldToScreen(camera.Position + (camera.SceneObject.Forward * 10) + camera.SceneObject.Up);

        Assert.Equal(new Vector2(640, 360), new Vector2(MathF.Round(middle.X, 2), MathF.Round(middle.Y, 2)));
        Assert.Equal(10, middle.Z, 3);
        Assert.True(right.X > middle.X + 10);
        Assert.True(up.Y > middle.Y + 10);
        // Behind the camera Z is negative, which sets such points apart from those ahead.
        Assert.True(camera.WorldToViewport(camera.Position - camera.SceneObject.Forward).Z < 0);
    }

    [Fact]
    public void The_view_follows_the_size_of_screen_and_target()
    {
        var camera = Make(false);
        Assert.Equal(1280f / 720, camera.Aspect, 4);

        test.Host.Resize(1000, 1000);
        Assert.Equal(1, camera.Aspect, 4);
        // From here the size of the target counts instead of the screen's: 300 / 100 gives 3, and
        // the middle lies at X = 150, not 500.
        camera.Target = new RenderTarget(300, 100);
        Assert.Equal(3, camera.Aspect, 4);
        Assert.Equal(150, camera.WorldToScreen(camera.Position + (camera.SceneObject.Forward * 5)).X, 2);
    }

    [Fact]
    public void What_is_written_into_a_mesh_is_seen_where_it_lies_now()
    {
        var mesh = new Mesh { Positions = new Vector3[3] };
        var shown = new SceneObject("Shown").Add<MeshRenderer>();
        shown.Mesh = mesh;
        test.App.RunFrames(1);
        Assert.Equal(0, shown.Bounds.Max.X);
        mesh.Positions[1] = new Vector3(7, 0, 0);
        // Writing an element of the array runs no setter of the mesh, so the bounds have to be
        // worked out anew by this call.
        mesh.RecalculateBounds();
        Assert.Equal(7, shown.Bounds.Max.X);
    }

    [Fact]
    public void Boxes_are_seen_when_they_reach_into_the_view()
    {
        var camera = Make(false);
        var ahead = camera.Position + (camera.SceneObject.Forward * 20);

        Assert.True(camera.Sees(Bounds.Around(ahead, Vector3.One)));
        // This box is so large that the camera itself, 20 units from its centre, lies inside it.
        Assert.True(camera.Sees(Bounds.Around(ahead, new Vector3(500))));
        Assert.False(camera.Sees(Bounds.Around(camera.Position - (camera.SceneObject.Forward * 5), Vector3.One)));
        // At distance 20, half the width of the view is at most about 13, so 40 to the right is
        // well outside.
        Assert.False(camera.Sees(Bounds.Around(ahead + (camera.SceneObject.Right * 40), Vector3.One)));
        Assert.False(camera.Sees(Bounds.Around(camera.Position + (camera.SceneObject.Forward * 2000), Vector3.One)));
    }

    [Fact]
    public void The_main_camera_may_be_missing()
    {
        Assert.True(Camera.Main == null);
        var camera = Make(false);
        Assert.Same(camera, Camera.Main);
        camera.Enabled = false;
        Assert.True(Camera.Main == null);
    }

    [Fact]
    public void A_borrowed_camera_comes_back_as_it_was_also_after_a_fault()
    {
        var camera = Make(false);
        var target = camera.Target = new RenderTarget(8, 8);
        (camera.LayerMask, camera.ClearMode, camera.Background) = (5, ClearMode.Depth, Color.White);
        var (place, view) = (camera.Position, camera.WorldToCamera * camera.Projection);
        var thing = new SceneObject("Thing") { Layer = 3 };
        thing.Add<MeshRenderer>();
        var part = new SceneObject("Part", thing) { Layer = 5 };
        part.Add<MeshRenderer>();

        void Fail()
        {
            using var loan = camera.Borrow();
            // Moves thing and its child to layer 9 and narrows the mask to that layer. Their own
            // layers, 3 and 5, differ, so each has to be remembered by itself.
            loan.ShowOnly(thing);
            camera.Target = new RenderTarget(64, 64);
            (camera.Position, camera.SceneObject.Euler) = (Vector3.Zero, Vector3.Zero);
            (camera.Orthographic, camera.OrthographicSize, camera.FieldOfView, camera.Near, camera.Far, camera.Aspect) = (true, 1, 10, 1, 9, 2);
            // A failed check here throws another type than the one Assert.Throws waits for below,
            // so it still fails the test.
            Assert.Equal((9, 9, 1 << 9), (thing.Layer, part.Layer, camera.LayerMask));
            camera.Render();
            throw new InvalidOperationException();
        }

        Assert.Throws<InvalidOperationException>(Fail);

        Assert.Equal((5, ClearMode.Depth, Color.White), (camera.LayerMask, camera.ClearMode, camera.Background));
        Assert.Same(target, camera.Target);
        Assert.Equal((3, 5), (thing.Layer, part.Layer));
        Assert.Equal((place, view), (camera.Position, camera.WorldToCamera * camera.Projection));
        // The aspect was set to 2 during the loan and was 8 / 8 = 1 before. Getting 3 shows that
        // it follows the target again and was not merely put back as a fixed number.
        camera.Target = new RenderTarget(30, 10);
        Assert.Equal(3, camera.Aspect);
    }

    [Fact]
    public void Things_know_whether_a_camera_sees_them()
    {
        var camera = Make(false);
        var thing = new SceneObject("Thing") { Position = camera.Position + (camera.SceneObject.Forward * 9), Layer = 5 }.Add<MeshRenderer>();
        Assert.True(thing.IsVisible);

        // Clears bit 5 alone, so the camera leaves out just the layer of thing; -1 below has all
        // bits set.
        camera.LayerMask = ~(1 << 5);
        Assert.False(thing.IsVisible);
        camera.LayerMask = -1;
        thing.SceneObject.Position = camera.Position - camera.SceneObject.Forward;
        Assert.False(thing.IsVisible);
    }

    static Camera Make(bool orthographic)
    {
        // The tag lets Camera.Main find this camera. Tilted by 60 and turned by 20, it has no axis
        // along one of the world, so mixed-up axes show.
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag, Position = new Vector3(1, 20, -10), Rotation = Rotations.Euler(60, 20, 0) }.Add<Camera>();
        (camera.Orthographic, camera.OrthographicSize, camera.FieldOfView) = (orthographic, 12, 40);
        return camera;
    }
}
