namespace Zelk;

/// <summary>Somebody begins to talk with the player.</summary>
public sealed class PlayDialogNode : StateNode
{
    /// <summary>The path of the talk, without its extension; the usual one of the character when empty.</summary>
    string dialog = "";

    public override void Start()
    {
        var player = Game.World.PlayerCharacter;
        if (player == null || gameObject == null)
            return;
        player.Stop(false);
        player.DoDialog(gameObject, dialog.Length == 0 ? null : ResourceManager.Load<TextAsset>(dialog, ResourceManager.EXT_SCRIPT));
    }

    protected override void Keys(NodeKeys keys) => keys.Text("dialog", ref dialog);
}
