/*
 * Keeps the read mark in two places: on this copy as a key, and on the player under the
 * prototype's name. Reading sets the marks before the text is shown, and the check accepts either
 * one.
 */
using JSon;

namespace Zelk;

/// <summary>A note. The player remembers what was read, so other copies count as read too.</summary>
public class Memo : Item
{
    public new MemoProto? Prototype
    {
        get => mProto as MemoProto;
        set => mProto = value;
    }

    /// <summary>Shows the player what it says.</summary>
    public void Read()
    {
        AddMarkReadOrUse();
        if (Prototype.Exists(out var proto) && Game.World.PlayerCharacter.Exists(out var player))
            Game.World.PlayState(proto.note.Get(), player.SceneObject);
    }

    public void AddMarkReadOrUse()
    {
        AddKey(GameConstants.KEY_MEMO_SEEN);
        // Without a prototype there is no name to file it under, so only this copy is marked.
        if (mProto == null)
            return;
        if (Game.World.PlayerCharacter.Exists(out var player))
            player.Character.AddKeyValue(mProto.Name, GameConstants.KEY_MEMO_SEEN);
        Game.World.SendAnalyticEvent("open_memo", new Dictionary<string, object> { ["memo_id"] = mProto.Name }, true, true, true);
    }

    /// <summary>
    /// A second copy of a note already read has no key of its own, but is found through the
    /// player's value.
    /// </summary>
    public bool HasMarkReadOrUse() =>
        HasKey(GameConstants.KEY_MEMO_SEEN)
        || (mProto != null && Game.World.PlayerCharacter.Exists(out var player)
            && player.Character.GetValue(mProto.Name) == GameConstants.KEY_MEMO_SEEN);

    protected override void DeserializeProto(JNode node) => DeserializeProto<MemoProto>(node, MemoProto.MemoFolder);
}
