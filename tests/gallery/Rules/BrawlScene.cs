/*
 * Starts a brawl in a camp and checks what the plates over the fighters tell. Prepare starts Begin
 * as a routine, which turns three people near the player into foes, draws all those near into
 * battle and lets some of them speak. Check arrives, waits for the player's turn and then tests
 * three things: some plates show their words, speech covers none of these, and a silent plate
 * opens under the pointer and closes again. The helpers at the end turn plates and people into
 * places on the screen.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The player strikes somebody of the camp at noon, and everybody there is drawn into it. One sees who fights.</summary>
public sealed class BrawlScene() : VisitScene(12, new Vector3(43, 0, 37))
{
    public override int PictureFrames => 330;

    public override void Check()
    {
        Arrive();
        // The limit makes the check fail, instead of running on, if the player's turn never comes.
        Assert.True(App.Current.RunUntil(() => Game.World.battle.InBattle && Game.World.battle.IsOwnTurn(Player), 30));
        App.Current.RunFrames(60);
        var plates = App.Current.Scene.FindAll<TargetInfoHUD>().Where(x => x.Owner != null).ToList();
        // Needs someone whose plate is silent and who stands well inside the picture, since the
        // pointer has to reach both the plate's bar and the person.
        var friend = plates.First(x => !ShowsWords(x) && IsInPicture(x.Owner!.Position));
        Assert.Contains(plates, ShowsWords);

        // Whoever speaks hides no foe's chances.
        Speak();
        App.Current.RunFrames(60);
        var said = App.Current.Scene.FindAll<WhoopText>().Where(x => x.Visible && x.HasPlate).Select(x => x.SceneObject.Find("Plate")!.Get<RectNode>()!).ToList();
        Assert.NotEmpty(said);
        foreach (var plate in plates.Where(ShowsWords))
            Assert.DoesNotContain(said, x => Overlap(x, plate.SceneObject.Find("Face/Board")!.Get<RectNode>()!));

        // The bar itself can be pointed at, and so can who is below it.
        var input = App.Current.Get<InputSource>();
        // The pointer goes off to a corner after each place, so the second one too starts from a
        // closed plate.
        foreach (var place in (Vector2[])[OnScreen(MiddleOf(friend.SceneObject.GetInChildren<Bar>()!.Rect)), OnScreen(friend.Owner!.Position + Vector3.UnitY)])
        {
            input.Play().MoveTo(place).Wait(1);
            App.Current.RunFrames(30);
            Assert.True(ShowsWords(friend), $"nothing is told at {place}");
            input.Play().MoveTo(new Vector2(2, 2)).Wait(1);
            App.Current.RunFrames(30);
            Assert.False(ShowsWords(friend));
        }
    }

    protected override void Prepare() => Game.World.StartRoutine(Begin());

    static IEnumerator<Wait> Begin()
    {
        yield return Wait.Seconds(1);
        var near = Near();
        // The first three turn hostile, but everyone near joins the battle, so both foes and
        // others have plates to compare.
        foreach (var person in near.Take(3))
            person.Character.SetRelationship(-100);
        foreach (var person in near)
            Game.World.battle.ToBattle(person, false);
        Speak();
    }

    static void Speak()
    {
        // Takes the third to fifth of those near. While the list is as it was in Begin, that is
        // one foe and two others, so speech comes from both sides.
        foreach (var person in Near().Skip(2).Take(3))
            Game.World.HUD.Whoop("Who struck first?", person.GetWhoopPosition, person.SceneObject, PlayerHUD.DefaultWhoopColor, null);
    }

    /// <summary>
    /// Worked out afresh at each call, so people who die or move 25 units or more away drop out.
    /// </summary>
    static List<CharacterComponent> Near() =>
        [.. Game.World.GetAllCharacters().Where(x => !x.IsPlayer && !x.IsDead && Vector3.Distance(x.Position, Player.Position) < 25)];

    /// <summary>
    /// The board fades, so it counts as shown only when it is almost opaque and as hidden from 0.9
    /// down.
    /// </summary>
    static bool ShowsWords(TargetInfoHUD plate) => plate.SceneObject.Find("Face/Board")!.Get<Frame>()!.Tint.A > 0.9f;

    /// <summary>
    /// The viewport runs from 0 to 1 on each axis, so this keeps clear of all four edges.
    /// </summary>
    static bool IsInPicture(Vector3 place) => Camera.Main!.WorldToViewport(place) is { X: > 0.2f and < 0.7f, Y: > 0.3f and < 0.8f };

    /// <summary>
    /// Corners 0 and 2 lie opposite each other, so halfway between them is the centre.
    /// </summary>
    static Vector3 MiddleOf(RectNode rect)
    {
        var corners = new Vector3[4];
        rect.GetCorners(corners);
        return (corners[0] + corners[2]) / 2;
    }

    /// <summary>
    /// The corners of the words are compared as they are, while those of the board lie in the world
    /// and go through the camera first. Corner 0 is taken as the lowest and 2 as the highest. Edges
    /// that merely touch don't overlap.
    /// </summary>
    static bool Overlap(RectNode words, RectNode board)
    {
        var (one, other) = (new Vector3[4], new Vector3[4]);
        words.GetCorners(one);
        board.GetCorners(other);
        var (min, max) = (OnScreen(other[0]), OnScreen(other[2]));
        return one[0].X < max.X && min.X < one[2].X && one[0].Y < max.Y && min.Y < one[2].Y;
    }

    static Vector2 OnScreen(Vector3 place)
    {
        var seen = Camera.Main!.WorldToScreen(place);
        return new(seen.X, seen.Y);
    }
}
