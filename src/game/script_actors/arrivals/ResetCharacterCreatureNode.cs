/*
 * Swaps a character's scene object for one made from another creature's template, at the same
 * position and rotation and under the same name. The character's data goes across through a JSON
 * record.
 */
using JSon;

namespace Zelk;

/// <summary>Gives somebody another body. Who they are, and what they have, stays.</summary>
public sealed class ResetCharacterCreatureNode : FindObjectNode
{
    CreatureProto? proto;

    public override void Start()
    {
        if (!TryGetCharacter(out var old) || proto == null)
            return;
        var template = ResourceManager.Load<Template>(CreatureProto.CreatureFolder + proto.Name, ResourceManager.EXT_TEMPLATE);
        // Checked before the old character is touched, so a bad template leaves them as they were.
        if (template == null || template.Root.Get<CharacterComponent>() == null)
        {
            Log.Error($"'{proto.Name}' is no body for '{old.Name}'.");
            return;
        }
        Game.World.StopState(old.SceneObject);
        var made = template.Instantiate(old.Position, old.SceneObject.Rotation);
        made.Get<CharacterComponent>()!.SetEntity(Copy(old.Character, proto));
        var name = old.Name;
        // The old object gives up its name first, so that the two never share it.
        old.SceneObject.Name = "___TO_DEL_" + name;
        made.Name = name;
        old.SceneObject.Destroy();
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Asset("protoName", CreatureProto.CreatureFolder, ref proto);
    }

    static Character Copy(Character old, CreatureProto body)
    {
        var record = new JObject();
        old.Serialize(record);
        // The new body and the old CharProto are set directly below, so the record goes on without
        // these keys.
        record.Remove("proto");
        record.Remove("character");
        var copy = new Character { creatureProto = body, CharProto = old.CharProto };
        copy.Deserialize(record);
        return copy;
    }
}
