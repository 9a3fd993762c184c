/*
 * Stores a translated alias on the character it finds, then refreshes the name in the dialog
 * window if that character is the script's own object.
 */
namespace Zelk;

/// <summary>The player learns what somebody is called, until the name itself is known.</summary>
public sealed class DialogShowAliasNameNode : FindObjectNode
{
    string Text = "";

    public string Localize => Localization.Translate(Text);

    public override void Start()
    {
        if (ComponentOf(GetObject()) is not CharacterComponent character)
            return;
        // An empty text or a character that already has KEY_SHOWNAME leaves the alias key
        // untouched, but the shown name is still refreshed below.
        if (Text.Length > 0 && !character.Character.HasKey(GameConstants.KEY_SHOWNAME))
            character.Character.AddKeyValue(GameConstants.KEY_SHOW_ALIAS_NAME, GameUtils.ParseValue(character, Localize));
        if (character.SceneObject == gameObject)
            Game.World.HUD.Dialog.UpdateName(character.GetShortName());
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("text", ref Text);
    }
}
