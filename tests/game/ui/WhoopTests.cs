/*
 * Checks how long the texts over people's heads stay, and that whoever asked to hear of their end
 * does hear of it. Say notes each ended text in the list that the tests compare.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

public sealed class WhoopTests : IDisposable
{
    readonly TestWorld world = new();
    readonly PlayerHUD hud = Game.World.HUD;
    readonly List<string> ended = [];

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The border lies between 30 and 31 letters.
    /// </summary>
    [Theory]
    [InlineData(30, 5)]
    [InlineData(31, 7)]
    public void Long_texts_stay_longer(int letters, float seconds)
    {
        Say(new string('a', letters), null);
        var began = Time.Now;
        Assert.True(world.Test.App.RunUntil(() => ended.Count > 0, 10));
        Assert.Equal(seconds, Time.Now - began, 0.1);
    }

    [Fact]
    public void Who_speaks_again_takes_back_what_was_said()
    {
        Say("one", world.Player.SceneObject);
        // Whoever hears of the end may speak at once.
        hud.Whoop("two", Vector3.Zero, world.Player.SceneObject, Color.White, _ => Say("three", world.Player.SceneObject));
        Assert.Equal(["one"], ended);
        // This ends "two", whose callback says "three" while "four" is still being said. After the
        // reset each must have ended once; the order isn't settled, so the list is sorted.
        Say("four", world.Player.SceneObject);
        hud.ResetWhoops();
        Assert.Equal(["four", "one", "three"], ended.Order());
    }

    [Fact]
    public void Too_many_texts_are_told_so()
    {
        for (var i = 0; i < 33; i++)
            Say("a", null);
        Assert.Empty(ended);
        // Starts as something other than null, so that null proves the callback was called at
        // once, with no text to show.
        WhoopText? told = new();
        hud.Whoop("b", Vector3.Zero, null, Color.White, x => told = x);
        Assert.Null(told);
        Assert.Null(hud.WhoopPopup("c", Vector3.Zero, Color.White, 0));
    }

    void Say(string text, SceneObject? speaker) => hud.Whoop(text, Vector3.Zero, speaker, Color.White, _ => ended.Add(text));
}
