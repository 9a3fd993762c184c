/*
 * Turns wishes such as "choose this control" or "walk there" into scripted gamepad input. Menus
 * are crossed by pushing the pad from the selected control towards the wanted one, and the ground
 * by tilting the stick relative to the camera. Most actions end by checking that something is
 * still selected while a window is open, so a lost selection fails at the step that caused it.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Content.Tests;

/// <summary>Plays with a gamepad and nothing else, and fails as soon as a window has nothing selected.</summary>
sealed class PadPlayer(App app)
{
    const int MostSteps = 60;

    static readonly (InputAxis Axis, int Push, Vector2 Way)[] Ways =
        [(InputAxis.PadX, 1, Vector2.UnitX), (InputAxis.PadX, -1, -Vector2.UnitX), (InputAxis.PadY, 1, Vector2.UnitY), (InputAxis.PadY, -1, -Vector2.UnitY)];

    /// <summary>
    /// Filled anew by each call of Middle, which returns a value of its own before the next call
    /// overwrites it.
    /// </summary>
    readonly Vector3[] corners = new Vector3[4];

    static PlayerHUD Hud => Game.World.HUD;

    public void Press(KeyCode button, int frames = 30)
    {
        Play().Press(button).Wait(3).Release(button).Run();
        app.RunFrames(frames);
        CheckSelection();
    }

    /// <summary>
    /// Keeps the button down for the given frames, where Press lets go after three, and leaves the
    /// selection unchecked.
    /// </summary>
    public void Hold(KeyCode button, int frames) => Play().Press(button).Wait(frames).Release(button).Run();

    public void Tilt(InputAxis axis, float push)
    {
        Play().Push(axis, push).Wait(3).Push(axis, 0).Wait(40).Run();
        CheckSelection();
    }

    /// <summary>Goes to a control, and confirms.</summary>
    public void Choose(string name, int frames = 30)
    {
        Go(Find(name));
        Press(KeyCode.GamepadA, frames);
    }

    public void Go(SceneObject to)
    {
        // Remembers which way was tried from which control, so a push that leads nowhere or in a
        // circle is not repeated.
        var tried = new HashSet<(SceneObject, int)>();
        for (var i = 0; i < MostSteps && Ui.Selected is { } at && at != to; i++)
        {
            var ahead = Middle(to) - Middle(at);
            // The untried way that points most towards the target wins. With the target 100 to the
            // right and 20 up, right scores 100, up 20, down -20 and left -100. The appended -1
            // comes first only when all four are used up.
            var way = Enumerable.Range(0, Ways.Length).Where(x => !tried.Contains((at, x))).OrderByDescending(x => Vector2.Dot(Ways[x].Way, ahead)).Append(-1).First();
            if (way < 0)
                break;
            tried.Add((at, way));
            Play().Push(Ways[way].Axis, Ways[way].Push).Wait(2).Push(Ways[way].Axis, 0).Wait(2).Run();
            CheckSelection();
        }
        Assert.True(Ui.Selected == to, $"no way leads to {to.Name}, only to {(Ui.Selected == null ? "nothing" : Ui.Selected.Name)}");
    }

    /// <summary>Pushes the left stick that way over the ground, until something holds.</summary>
    public void Steer(Func<Vector3> way, Func<bool> until, double seconds)
    {
        Play();
        // Push returns true, so its negation never ends the wait: it only renews the stick at each
        // check, with a direction worked out afresh for targets that move.
        Assert.True(app.RunUntil(() => until() || !Push(way()), seconds) && until(), "the stick leads elsewhere");
        Play().Push(InputAxis.LeftStickX, 0).Push(InputAxis.LeftStickY, 0).Run();
    }

    public SceneObject Find(string name)
    {
        var found = app.Scene.Find(name);
        Assert.True(found != null, $"there is no {name}");
        return found!;
    }

    InputScript Play() => app.Get<InputSource>().Play();

    bool Push(Vector3 way)
    {
        // The camera's forward is flattened, so a view that looks down does not weaken the push.
        // The strength is half the distance, kept between 0.3 and 1.
        var ahead = Vector3.Normalize(Camera.Main!.SceneObject.Forward with { Y = 0 });
        // Gently towards the end, since the view glides on for a moment.
        way = Vector3.Normalize(way with { Y = 0 }) * Math.Clamp(way.Length() / 2, 0.3f, 1);
        // The first vector is the camera's right. Looking along +Z it is (1, 0, 0), so a way along
        // +X gives 1 on X and 0 on Y.
        Play().Push(InputAxis.LeftStickX, Vector3.Dot(way, new Vector3(ahead.Z, 0, -ahead.X))).Push(InputAxis.LeftStickY, Vector3.Dot(way, ahead)).Run();
        return true;
    }

    void CheckSelection()
    {
        // Without a window or the main menu there is nothing that would need a selection.
        if (!Hud.m_Canvas.Enabled && !Hud.HasWindowModal && !Game.World.IsMainMenuMode)
            return;
        // A window may still be on its way in.
        Assert.True(app.RunUntil(() => Ui.Selected is { ActiveInHierarchy: true }, 1.5f), "nothing is selected any more");
    }

    Vector2 Middle(SceneObject shown)
    {
        RectNode.Of(shown)!.GetCorners(corners);
        return new Vector2(corners[0].X + corners[2].X, corners[0].Y + corners[2].Y) / 2;
    }
}
