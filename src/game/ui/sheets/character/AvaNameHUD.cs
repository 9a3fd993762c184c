namespace Zelk;

/// <summary>The name of whoever the screen shows; the hint tells what is known of them.</summary>
public sealed class AvaNameHUD : Component
{
    Label _text = null!;
    StatInfoHUD? _info;

    /// <summary>Only the player's own name can be changed.</summary>
    SceneObject? _edit;

    [NonSerialized]
    CharacterComponent? shown;

    public string CharacterName => CharacterSelectorHUD.GetCurrent().GetShortName();

    public string CharacterBiography
    {
        get
        {
            var character = CharacterSelectorHUD.GetCurrent();
            if (character.IsPlayer)
                return Game.World.PlayerBiography;
            var proto = character.Character.CharProto;
            return proto == null ? "" : proto.Biography;
        }
    }

    public void ShowInfo()
    {
        if (_info != null)
            _info.ShowAt(SceneObject, $"<b>{CharacterName}</b> - {StatHint.Quiet}{CharacterBiography}</color>");
    }

    public void HideInfo()
    {
        if (_info != null)
            _info.HideAt(SceneObject);
    }

    /// <summary>Lets players say who they are.</summary>
    public void ShowEditBox(EditBoxHUD msgbox)
    {
        var world = Game.World;
        msgbox.Show([world.PlayerName, world.PlayerBiography], () => (world.PlayerName, world.PlayerBiography) = (msgbox.GetEditText(0), msgbox.GetEditText(1)), null);
    }

    protected override void OnEnable() => shown = null;

    protected override void OnStep()
    {
        var character = CharacterSelectorHUD.GetCurrent();
        // Players may change their own name here; those of others are looked up, which costs memory.
        if (character.IsPlayer || character != shown)
            _text.Text = CharacterName;
        shown = character;
        if (_edit != null && _edit.Active != character.IsPlayer)
            _edit.SetActive(!_edit.Active);
    }
}
