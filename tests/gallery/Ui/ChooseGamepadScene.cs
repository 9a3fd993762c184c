/*
 * Chooses a gamepad in the settings and checks both ways out of the window that waits for its
 * sign: Cancel, and a button press. Opener brings the settings up once the player is ready.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A gamepad was chosen in the settings, and is asked to give a sign.</summary>
public sealed class ChooseGamepadScene : MainMenuScene
{
    public override void Build()
    {
        base.Build();
        // Opener has to outlive a change of scene, as it waits for the game to be there.
        App.Current.Scene.KeepAcrossScenes(new SceneObject("Opener").Add<Opener>().SceneObject);
    }

    public override void Check()
    {
        App.Current.RunFrames(120);
        Click("WaitGamepad/Window/Answers/Cancel");
        Assert.Equal((false, 0, InputType.KeyMouse), (Find("WaitGamepad").Active, List.Value, InputManager.InputType));
        List.Value = 3;
        Page.Play().Wait(20).Press(KeyCode.GamepadB).Wait(3).Release(KeyCode.GamepadB).Wait(20).Run();
        Assert.Equal(InputType.Steam, InputManager.InputType);
        InputManager.SetInputType(InputType.KeyMouse);
    }

    static DropDown List => Find("DeviceRow/List").Get<DropDown>()!;

    sealed class Opener : Component
    {
        protected override void OnStep()
        {
            if (Game.World == null || Game.World.PlayerCharacter is not { IsInited: true })
                return;
            Find("Settings").Get<SettingsInitializer>()!.ShowSettings(true);
            Find("Tabs/Keys").Get<Toggle>()!.IsOn = true;
            List.Value = 2;
            // Gone after one go, or each step would open the settings again.
            SceneObject.Destroy();
        }
    }
}
