/*
 * Fills a test world with characters whose statistics are altered from many sides at once. Build
 * writes the prototypes first, then equips each guest alike and starts the same effect on it, and
 * runs two frames before handing the characters back.
 */
using static Zelk.CharacterStats;

namespace Zelk.Tests;

/// <summary>A hundred characters with all that changes statistics: things in hand and on the body, perks, conditions and effects.</summary>
public static class Crowd
{
    public static Character[] Build(TestWorld world, int count = 100)
    {
        world.Proto("Item", "Charm", "ItemProto", "\"modifiers\": [{ \"type\": \"Strength\", \"value\": 1 }, { \"type\": \"Luck\", \"value\": 2 }]");
        world.Proto("Uniform", "Coat", "UniformProto", "\"uniformType\": \"Armor\", \"modifiers\": [{ \"type\": \"DamageThreshold\", \"value\": 2 }]");
        world.Test.Write("Entities/Effect/Tea.asset", """{ "type": "EffectProto", "modifiers": [{ "type": "Strength", "value": 2, "duration": 9 }] }""");
        // The file must be written before this load, and the one loaded effect is shared by all
        // guests.
        var tea = ResourceManager.Load<EffectProto>("Entities/Effect/Tea", ResourceManager.EXT_ASSET)!;
        var crowd = new Character[count];
        for (var i = 0; i < count; i++)
        {
            var component = TestWorld.Character("Guest" + i);
            var character = crowd[i] = component.Character;
            // The first four, Guest0 to Guest3, are team mates; a smaller count makes everybody
            // one.
            character.Caps.Set(i < 4 ? Character.CharacterCaps.TeamMate : Character.CharacterCaps.None);
            // Both hands hold a charm, so with the tea the declared Strength values are 1, 1 and
            // 2.
            character.MainItem[0] = world.Make<Item>("Item", "Charm");
            character.MainItem[1] = world.Make<Item>("Item", "Charm");
            character.Armor = world.Make<Uniform>("Uniform", "Coat");
            character.GetProtoStats()!.PerksObservable.UnionWith([Perk.LoneWolf, Perk.Leader, Perk.SP_MeleeAC, Perk.SP_MeleeArmor, Perk.SP_DOG_Armor2x, Perk.NPC_Disease1_2]);
            component.BeginEffect(tea, null);
        }
        world.Test.App.RunFrames(2);
        return crowd;
    }
}
