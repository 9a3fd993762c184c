using JSon;

namespace Zelk;

/// <summary>Shows another speaker in the talk.</summary>
public sealed class DialogPortraitNode : FindObjectNode
{
    string portrait = "";
    string Text = "";
    PortraitCharacterNameModification mode = PortraitCharacterNameModification.SetOwnerNameIfExist;

    public enum PortraitCharacterNameModification
    {
        /// <summary>The name of the character looked for, as far as the player knows it.</summary>
        AutoName,
        KeepCurrentText,
        SetCustomText,

        /// <summary>The name of whom the script runs for, as far as the player knows it.</summary>
        SetOwnerNameIfExist,
    }

    public string Localize => Localization.Translate(Text);

    public override void Start()
    {
        var dialog = Game.World.HUD.Dialog;
        dialog.UpdateAva(GetAvaIcon(), false);
        switch (mode)
        {
            case PortraitCharacterNameModification.AutoName:
                dialog.UpdateName(ComponentOf(GetObject()) is CharacterComponent named ? named.GetKnownName() : "");
                break;
            case PortraitCharacterNameModification.SetCustomText:
                dialog.UpdateName(Localize);
                break;
            case PortraitCharacterNameModification.SetOwnerNameIfExist:
                var knows = Owner is { } owner && (owner.HasKey(GameConstants.KEY_SHOWNAME) || owner.HasKey(GameConstants.KEY_SHOW_ALIAS_NAME));
                dialog.UpdateName(knows && OwnerComponent is CharacterComponent character ? character.GetShortName() : "");
                break;
        }
    }

    public Sprite? GetAvaIcon() => ResourceManager.Load<Sprite>("Entities/" + portrait, ".png");

    /// <summary>Leaves out what the mode has no use for.</summary>
    public override void Serialize(JNode node)
    {
        if (mode != PortraitCharacterNameModification.AutoName)
            objectName = "";
        if (mode != PortraitCharacterNameModification.SetCustomText)
            Text = "";
        base.Serialize(node);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("portrait", ref portrait, always: true);
        keys.Text("text", ref Text);
        keys.Choice("mode", ref mode);
    }
}
