/*
 * Starts a new game with and without lessons, waits for the opening camera scene and checks that
 * one click ends it.
 */
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Content.Tests;

/// <summary>A new game begins with a look around, and whoever has seen enough of it clicks.</summary>
public sealed class FirstMinuteTests : WholeGame
{
    /// <summary>
    /// Loading must be over as well, or a click could fall into the loading picture.
    /// </summary>
    static bool IsStaged => !Hud.HasWaitLoading && Hud.HasWaitState && World.cameraControl!.cinematicMode;

    [Theory]
    [InlineData(false, "TrainingCamp")]
    [InlineData(true, "Beginning")]
    public void A_click_ends_the_first_look_around_and_then_lessons_begin(bool skipsLessons, string level)
    {
        FirstLevel.Enter(skipsLessons);
        Assert.True(app.RunUntil(() => World.LevelName == level && IsStaged, 30), "nobody looks around");
        Assert.True(World.CircleSavesController.Waiting, "nothing will save the new game");
        Assert.False(Hud.TutorialOverlay.IsActive);
        app.Get<InputSource>().Play().Tap(KeyCode.MouseLeft).Run();
        Assert.True(app.RunUntil(() => !IsStaged, 0.2), "a click ends nothing");
        // When lessons are skipped, the wait has to run its full time and fail.
        Assert.Equal(!skipsLessons, app.RunUntil(() => Hud.TutorialOverlay.IsActive, 1));
    }
}
