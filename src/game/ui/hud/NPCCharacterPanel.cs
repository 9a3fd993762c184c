namespace Zelk;

/// <summary>Whom the player deals with: the partner of the talk, unless the screen around it says otherwise.</summary>
public sealed class NPCCharacterPanel : Component
{
    Picture _avaImage = null!;
    Label _avaName = null!;

    /// <summary>The screen sets picture and name itself.</summary>
    [NonSerialized]
    bool _shouldUseAssigned;

    public void SetNPCSprite(Sprite? sprite)
    {
        _avaImage.SetSprite(sprite);
        _avaImage.Enabled = sprite != null;
    }

    public void SetNPCName(string name) => _avaName.Text = name;

    public void SetUseAssginedValues(bool shouldUseAssigned) => _shouldUseAssigned = shouldUseAssigned;

    protected override void OnEnable()
    {
        if (_shouldUseAssigned || Game.World == null)
            return;
        var dialog = Game.World.HUD.Dialog;
        SetNPCSprite(dialog.GetDialogAva());
        (_avaName.Text, _avaName.Alpha) = (dialog.GetDialogName(), dialog.GetDisplayNameAlpha());
    }
}
