using JSon;

namespace Zelk;

// Some masks come with a whole suit, and who puts one on gets another body. The entity remembers the name of its own.
public sealed partial class InventoryHUD
{
    const float FlashSeconds = 1.5f;

    /// <summary>Somebody has dressed since the screen opened.</summary>
    [NonSerialized]
    bool _invalidateClothes;

    /// <summary>It takes a frame to come to life; then the screen closes.</summary>
    [NonSerialized]
    bool _hasNewBody;

    /// <returns>Whether the member has another body now.</returns>
    bool InvalidateClothes()
    {
        _invalidateClothes = false;
        var component = CurrentCharacter;
        var member = component.Character;
        var body = member.creatureProto;
        if (body == null)
            return false;
        var clothes = ClothesOf(component);
        var own = member.GetValue(GameConstants.KEY_CC_CLOTHES);
        if (clothes == null ? own.Length == 0 : clothes.Name == body.Name)
            return false;
        // The record that the new body is made from tells of it already.
        if (clothes == null)
            member.RemoveKey(GameConstants.KEY_CC_CLOTHES);
        else if (own.Length == 0)
            member.AddKeyValue(GameConstants.KEY_CC_CLOTHES, body.Name);
        if (SetCreature(clothes == null ? own : clothes.Name))
            return true;
        if (own.Length > 0)
            member.AddKeyValue(GameConstants.KEY_CC_CLOTHES, own);
        else
            member.RemoveKey(GameConstants.KEY_CC_CLOTHES);
        return false;
    }

    static CreatureProto? ClothesOf(CharacterComponent member)
    {
        var suit = member.Character.Mask?.Prototype;
        return suit != null && suit.GetClothes(member.IsMale) is var clothes && clothes.IsValid() ? clothes.Get() : null;
    }

    /// <summary>Everything but the body passes over to the new object.</summary>
    bool SetCreature(string creature)
    {
        var old = CurrentCharacter;
        var template = ResourceManager.Load<Template>(CreatureProto.CreatureFolder + creature, ResourceManager.EXT_TEMPLATE);
        if (template == null)
        {
            Log.Error($"There is no body '{creature}', so {old.Name} keeps the old one.");
            return false;
        }
        var made = template.Instantiate();
        var next = made.Get<CharacterComponent>()!;
        made.SetParent(old.SceneObject.Parent, keepWorld: false);
        made.SiblingIndex = old.SceneObject.SiblingIndex;
        Game.World.StopState(old.SceneObject);
        var record = new JObject();
        old.Character.Serialize(record);
        record.Remove("proto");
        record.Remove("character");
        next.Character.CharProto = old.Character.CharProto;
        next.Character.Reset();
        next.Character.Deserialize(record);
        if (next.Character.creatureProto == null)
            next.Character.creatureProto = ResourceManager.Load<CreatureProto>(CreatureProto.CreatureFolder + creature, ResourceManager.EXT_ASSET);
        made.Name = old.Name;
        old.Name = "___TO_DEL_" + old.Name;
        (made.Position, made.Rotation, made.LocalScale) = (old.Position, old.SceneObject.Rotation, old.SceneObject.LocalScale);
        old.SceneObject.Destroy();
        CharacterSelectorHUD.SetCharacter(next);
        Hud.ShowFlashSplash(FlashSeconds);
        Hud.PlayUISound(Hud.m_Sounds.changeСlothes);
        return true;
    }
}
