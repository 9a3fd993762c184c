/*
 * Copies the owner's perks and luck into plain fields on each update, for CollectModifiers to read
 * later. The same update then hands out the mastery perks, which are earned by unarmed weapons or
 * by high fighting skills. The flags for mastery differ from the others: they are only ever
 * switched on, and they stop a second grant. SetSexappeal supplies the one value that the update
 * does not read from the owner.
 */
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>The perks whose changes depend on the company or on fortune, and those that mastery earns.</summary>
public sealed partial class PerkEffect : Condition
{
    bool _possessed;
    bool _morphineDoctor;
    bool _cannibal;
    bool _glutton;
    bool _childProdigy;
    bool _pathfinder;
    bool _rojo;
    bool _chaos;
    bool _lonewolf;
    bool _leader;
    int _luck;
    int _sexappeal;

    // Granted once and never again, even when the perk is lost.
    bool _kms;
    bool _ms;
    bool _closeCombat;

    public void SetSexappeal(int value) => _sexappeal = value;

    /// <summary>
    /// Without proto stats nothing is touched, so the flags keep what the previous update found.
    /// </summary>
    public override void OnUpdate(Character owner, long delta)
    {
        if (owner.GetProtoStats()?.PerksObservable is not { } perks)
            return;
        _possessed = perks.Contains(Perk.Possessed);
        _morphineDoctor = perks.Contains(Perk.MorphineDoctor);
        _cannibal = perks.Contains(Perk.Cannibal);
        _glutton = perks.Contains(Perk.Glutton);
        _childProdigy = perks.Contains(Perk.ChildProdigy);
        _pathfinder = perks.Contains(Perk.Pathfinder);
        _rojo = perks.Contains(Perk.Rojo);
        _chaos = perks.Contains(Perk.Chaos);
        _lonewolf = perks.Contains(Perk.LoneWolf);
        _leader = perks.Contains(Perk.Leader);
        _luck = owner.Stats.Luck;
        // Or-assignment keeps a flag set once the perk has been seen, while the plain assignments
        // above follow a loss. It also marks perks that the character already held, so
        // GrantMastery does not announce them anew.
        _ms |= perks.Contains(Perk.MS);
        _kms |= perks.Contains(Perk.KMS);
        _closeCombat |= perks.Contains(Perk.CloseCombat);
        GrantMastery(owner, perks);
    }

    /// <summary>Grants a perk and tells the player of it.</summary>
    public void AddPerk(Character owner, Perk perk)
    {
        // The key is the enum name in lower case, so CloseCombat is looked up as
        // perks.closecombat; renaming a perk changes its key.
        var text = Localization.Localize("perks." + perk.ToString().ToLowerInvariant());
        if (owner.IsPlayer)
            Game.World.Msg(true, "notification.you.perk", text);
        else
        {
            var male = owner.creatureProto.Exists(out var body) && body.IsMale;
            var name = owner.CharProto == null ? "" : owner.CharProto.Name.ToLowerInvariant();
            Game.World.Msg(true, male ? "notification.teammate.perk" : "notification.teammate.perk_fm", Localization.Localize($"character.{name}.full"), text);
        }
        owner.GetProtoStats()?.PerksObservable.Add(perk);
    }

    /// <summary>
    /// Counts in the list it is given and leaves it unchanged, so the caller has to fill it first.
    /// </summary>
    public int CountHumanTeamMates(List<CharacterComponent> mates)
    {
        var humans = 0;
        foreach (var mate in mates)
            if (mate.IsHuman)
                humans++;
        return humans;
    }

    /// <summary>
    /// Runs after the flags are refreshed, since it relies on them to know what was granted before.
    /// </summary>
    void GrantMastery(Character owner, CharacterProtoStats.PerksContainer perks)
    {
        // Points on an open sheet may still be taken back, and so may those of somebody who is only being made up.
        if (Game.World.IsMainMenuMode || Game.World.HUD.m_CharStats.IsShown)
            return;
        if (!_ms || !_kms)
        {
            var fists = owner.GetUnarmedWeaponProto(0);
            if (!_ms && fists != null && fists.HasPerkEx(WeaponPerkEx.MS))
            {
                // MS takes the place of KMS. Setting both flags makes the next test fail, so KMS
                // is not granted in the same pass or later, and a KMS already held is removed
                // before MS is added.
                _kms = _ms = true;
                perks.Remove(Perk.KMS);
                AddPerk(owner, Perk.MS);
            }
            if (!_kms && fists != null && fists.HasPerkEx(WeaponPerkEx.KMS))
            {
                _kms = true;
                AddPerk(owner, Perk.KMS);
            }
        }
        // One skill is enough: Unarmed 199 with MeleeWeapons 20 earns the perk, while 198 in both
        // does not.
        if (_closeCombat || (owner.Stats.Unarmed <= 198 && owner.Stats.MeleeWeapons <= 198))
            return;
        _closeCombat = true;
        AddPerk(owner, Perk.CloseCombat);
    }
}
