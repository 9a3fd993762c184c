using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Content.Tests;

/// <summary>A phone with a gamepad: the windows that small screens have of their own let it in and out too.</summary>
public sealed class PadPhoneTests : WholeGame
{
    readonly PadPlayer pad;

    public PadPhoneTests() : base(phone: true)
    {
        pad = new PadPlayer(app);
        World.SetInputType(InputType.Xbox);
        Assert.True(app.RunUntil(() => Ui.Selected is { Name: "NewGame" }, 10), "the main menu selects nothing");
    }

    public override void Dispose()
    {
        InputManager.SetInputType(InputType.KeyMouse);
        base.Dispose();
    }

    [Fact]
    public void A_gamepad_makes_somebody_up_and_spends_their_points()
    {
        pad.Choose("NewGame");
        pad.Choose("Tabs/ToWho");
        pad.Choose("Lessons");
        pad.Choose("Creation/Start");
        Arrive("Beginning");

        Player.Character.GetProtoStats()!.FreeStatPointsObservable.Set(1);
        Assert.True(app.RunUntil(() => World.WaitInput(false), 10), "nobody may play");
        pad.Tilt(InputAxis.PadY, 1);
        Assert.True(Hud.m_CharStats.IsShown);
        pad.Choose("ToStatistics");
        pad.Choose("Strength/More");
        pad.Press(KeyCode.GamepadB);
        Assert.Equal((false, 6), (Hud.m_CharStats.IsShown, Player.Character.GetProtoStats()!.GetPrimaryValue(CharacterStats.Primary.Strength)));
        ReadAboutThings();

        // A finger on the ground is heard too: the stick stays aside until it has had its say.
        pad.Press(KeyCode.GamepadB, 90);
        Assert.True(Hud.MoveJoystick.IsActive);
        new Finger(app).Tap(Screen.Size / 2);
        app.RunFrames(60);
        Assert.False(Hud.MoveJoystick.IsActive);
    }

    /// <summary>What tells about a thing covers none of the others.</summary>
    void ReadAboutThings()
    {
        Give("Item/Rope");
        pad.Press(KeyCode.GamepadY, 90);
        var (row, card) = (RectNode.Of(Ui.Selected!)!, Hud.itemInfo.GetRectTransform());
        Assert.Equal((true, true), (row.SceneObject.Get<InventorySlot>() != null, card.SceneObject.Active));
        Assert.True(RightOf(card) <= LeftOf(row), "the card lies over the list");
    }

    static float LeftOf(RectNode shown) => Corners(shown).Min(x => x.X);

    static float RightOf(RectNode shown) => Corners(shown).Max(x => x.X);

    static Vector3[] Corners(RectNode shown)
    {
        var corners = new Vector3[4];
        shown.GetCorners(corners);
        return corners;
    }
}
