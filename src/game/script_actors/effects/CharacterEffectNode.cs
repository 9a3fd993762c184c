namespace Zelk;

/// <summary>A step about an effect on characters.</summary>
public class CharacterEffectNode : FindMultipleObjectsNode
{
    protected EffectProto? proto;

    /// <summary>Those who are meant, in the order in which they were found.</summary>
    protected List<CharacterComponent> GetCharacters()
    {
        var targets = new List<SceneObject>();
        GetObjects(targets);
        var found = new List<CharacterComponent>();
        foreach (var target in targets)
            if (TryGetCharacter(target, out var who))
                found.Add(who);
        return found;
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Asset("proto", EffectProto.Folder, ref proto);
        base.Keys(keys);
    }
}
