namespace Zelk;

/// <summary>A screen that shows one member of the party at a time.</summary>
public class BaseTeamHUD : Component
{
    public CharacterComponent CurrentCharacter => CharacterSelectorHUD.GetCurrent();

    /// <summary>Shows the member that is chosen now.</summary>
    public virtual void InvalidateCharacter()
    {
    }

    /// <summary>A second finger would take a second item along.</summary>
    public void OnShow() => Engine.Input.MultiTouch = false;

    public void OnClose() => Engine.Input.MultiTouch = true;

    public bool CheckTeammateOverweight(Item? item) => CheckTeammateOverweight(item, CharacterSelectorHUD.GetCharacterIndex());

    /// <summary>Whether a team mate refuses to carry that too, and says so. Players may overload themselves.</summary>
    public bool CheckTeammateOverweight(Item? item, int characterIndex)
    {
        var member = CharacterSelectorHUD.GetCharacterByIndex(characterIndex);
        if (item is null || member == null || !member.IsTeamMate)
            return false;
        if (member.Character.Stats.MaxCarryWeight >= member.Character.TotalWeight + item.TotalWeight)
            return false;
        Game.World.Msg(false, "notification.teammate.overweight", member.GetShortName());
        return true;
    }

    protected override void OnAfterStep()
    {
        if (InputManager.InputType == InputType.KeyMouse || Game.World.HUD.Memo.IsShown)
            return;
        if (InputManager.GetKeyUp(InputManager.GamepadAction.RB))
            Switch(1);
        if (InputManager.GetKeyUp(InputManager.GamepadAction.LB))
            Switch(-1);
    }

    void Switch(int by)
    {
        var next = CharacterSelectorHUD.GetCharacterByIndex(CharacterSelectorHUD.GetCharacterIndex() + by);
        if (next == null)
            return;
        CharacterSelectorHUD.SetCharacter(next);
        InvalidateCharacter();
    }
}
