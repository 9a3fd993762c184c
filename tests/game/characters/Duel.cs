using System.Numerics;
using Zelk.Engine;
using static Zelk.CharacterStats;

namespace Zelk.Tests;

/// <summary>
/// An attacker and a victim on an open level, with weapons and armour that a test describes. Luck, chances and hit points
/// come with what they wear, so that a case can make any dice certain.
/// </summary>
sealed class Duel : IDisposable
{
    /// <summary>So many attacks show what is usual.</summary>
    public const int Often = 30;

    public readonly TestWorld World = new();
    public readonly Pathfinder Grid;
    public readonly CharacterComponent Attacker;
    public readonly CharacterComponent Victim;
    int made;

    public Duel()
    {
        World.Proto("Creature", "Man", "CreatureProto", "\"statisticsID\": \"man\", \"shapeChance\": 40");
        World.Proto("Ammo", "Shell", "AmmoProto", "\"bullet\": 5");
        World.Proto("Ammo", "Round", "AmmoProto", "\"resistanceMod\": 0");
        Rand.Seed(1);
        Game.World.Weather.SunEnabled(true);
        Game.World.Weather.UpdateDay(true);
        Grid = TestWorld.Level(30, walkable: true);
        Attacker = World.Player;
        Victim = Enter("Victim", 5, 10);
        Stand(Attacker, 5, 5);
        Attacker.Character.creatureProto = Victim.Character.creatureProto;
        Wear(Attacker, "");
        Wear(Victim, """{ "type": "HitPoints", "value": 100000 }""");
        Attacker.SceneObject.LookAt(Victim.Position);
        Victim.SceneObject.LookAt(Attacker.Position);
    }

    public void Dispose() => World.Dispose();

    public CharacterComponent Enter(string name, int x, int y)
    {
        var made = TestWorld.Character(name);
        made.Character.creatureProto = ResourceManager.Load<CreatureProto>("Entities/Creature/Man", ResourceManager.EXT_ASSET);
        made.Character.fraction = "strays";
        Stand(made, x, y);
        World.Test.App.RunFrames(1);
        Stand(made, x, y);
        return made;
    }

    public static void Stand(CharacterComponent who, int x, int y)
    {
        who.Position = new Vector3((x * 2) + 1, 0, (y * 2) + 1);
        who.Cell();
    }

    /// <summary>Puts a weapon into the attacker's hand: its fields, and what it changes of its holder, whose own strength adds nothing.</summary>
    public Weapon Arm(string fields, string modifiers = "")
    {
        var name = "Weapon" + made++;
        Attacker.Character.MainItem[0] = null;
        Attacker.Character.UpdateModifiers();
        modifiers = $$"""{ "type": "MeleeDamage", "value": {{-Attacker.Character.Stats.MeleeDamage}} }{{(modifiers.Length > 0 ? ", " : "")}}{{modifiers}}""";
        World.Proto("Weapon", name, "WeaponProto", $"\"hasModel\": false, \"collectable\": false, \"modifiers\": [{modifiers}], {fields}");
        var weapon = World.Make<Weapon>("Weapon", name);
        Attacker.Character.MainItem[0] = weapon;
        Attacker.Character.UpdateModifiers();
        return weapon;
    }

    public Uniform Wear(CharacterComponent who, string modifiers, string fields = "\"armorDurability\": 0")
    {
        var name = "Uniform" + made++;
        World.Proto("Uniform", name, "UniformProto", $"{fields}, \"modifiers\": [{modifiers}]");
        var worn = World.Make<Uniform>("Uniform", name);
        who.Character.Reset();
        if (worn.Prototype!.HasPerk(UniformPerk.Shield))
            who.Character.Rucksack = worn;
        else
            who.Character.Armor = worn;
        who.Character.UpdateModifiers();
        return worn;
    }

    public void Learn(CharacterComponent who, params Perk[] perks) => who.Character.GetProtoStats()!.PerksObservable.UnionWith(perks);

    /// <summary>The whole attack, as if the animation had come to its moment. Returns what it cost the victim.</summary>
    public int Strike(ITargetable? target = null, CharacterComponent.Aim aim = CharacterComponent.Aim.Torso)
    {
        var before = Victim.Character.ReceivedDamage.Value;
        Attacker.Character.AP = 20;
        Attacker.Attack(target ?? Victim, aim);
        Attacker.Attack();
        return Victim.Character.ReceivedDamage.Value - before;
    }

    /// <summary>What the attack usually costs. Once in a while a blow is critical or finds a gap in the armour, whatever the odds.</summary>
    public int StrikeOften(Weapon? weapon = null, int cartridges = 0)
    {
        var (blows, mode) = (new List<int>(), Attacker.Character.shotMode);
        for (var i = 0; i < Often; i++)
        {
            if (weapon is not null)
                (weapon.Ammo.Count, Attacker.Character.shotMode) = (cartridges, mode);
            // Armour hardly helps the stunned.
            Victim.Character.StunLeft = 0;
            blows.Add(Strike());
        }
        return blows.GroupBy(x => x).MaxBy(x => x.Count())!.Key;
    }
}
