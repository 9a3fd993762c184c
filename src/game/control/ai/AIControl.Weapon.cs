/*
 * Keeps a character armed and lets it grow in level. TakeUpArms readies the hands at the start of
 * a turn, WeaponCheck deals with an attack that failed for want of ammunition or a jam, and
 * CheckDropWeapon fetches a weapon from the ground. They leave their findings in _checkNewWeapon,
 * _checkConsumable and _unarmedOnly, which later steps of the turn act on.
 */
using static Zelk.CharacterComponent;
using static Zelk.CharacterStats;

namespace Zelk;

public sealed partial class AIControl
{
    /// <summary>How far a weapon may lie away that somebody picks up, in units.</summary>
    const float PickUpReach = 4;

    /// <summary>
    /// One buffer for all characters, overwritten by each search: only the first entries, up to the
    /// returned count, belong to the latest.
    /// </summary>
    static readonly Collider[] lying = new Collider[255];

    /// <summary>Takes the hand that holds a weapon. False when neither does.</summary>
    public bool GetWeapon()
    {
        if (Own.WeaponProto.Exists(out var held) && !held.IsUnarmed)
            return true;
        if (!Array.Exists(Own.MainItem, static x => x is Weapon))
            return false;
        // The present hand holds no real weapon, so one found among the main items must be in the
        // other.
        CharacterComponent.SwitchWeapon();
        return true;
    }

    /// <summary>Loads what is empty and clears what is stuck.</summary>
    public void WeaponCheck(AttackResult result)
    {
        if (result == AttackResult.OutOfAmmo)
        {
            var loaded = Reload(false);
            // Without points the weapon stays for the next turn; without ammunition it is put
            // away, and any other result goes on to a mode that fires.
            if (loaded == ReloadResult.OutOfActionPoints)
                Skip();
            else if (loaded == ReloadResult.OutOfAmmo)
                CharacterComponent.RemoveWeapon();
            else
                GoOnFrom(ShotMode.Reload);
        }
        else if (result == AttackResult.JamWeapon)
        {
            if (CharacterComponent.FixJamWeapon() == FixJamResult.OutOfActionPoints)
                Skip();
            else
                GoOnFrom(ShotMode.Jam);
        }
    }

    /// <summary>Picks up a weapon when it was told to. True when that was all for now.</summary>
    public bool CheckDropWeapon()
    {
        // Stun leaves the request standing, to be met later.
        if (!CharacterComponent.AICheckDropWeapon || CharacterComponent.HasStun)
            return false;
        var weapon = FindNearWeapon();
        if (weapon != null)
            weapon.Use(CharacterComponent);
        // Both flags change even if nothing was found: the request is used up, and the weapons are
        // weighed anew.
        _checkNewWeapon = true;
        CharacterComponent.AICheckDropWeapon = false;
        return true;
    }

    /// <summary>The dearest in reach that nobody would mind its taking.</summary>
    public WeaponComponent? FindNearWeapon()
    {
        WeaponComponent? best = null;
        var count = Physics.Overlap(CharacterComponent.Position, PickUpReach, lying);
        // Equal costs keep the first one found. An item without a prototype costs 0 and is taken
        // only if nothing dearer turns up.
        for (var i = 0; i < count; i++)
            if (lying[i].SceneObject.Get<WeaponComponent>().Exists(out var found) && found.item is { } item
                && (best == null || CostOf(item) > CostOf(best.item!)) && CharacterComponent.CanSteal(item.fraction) == null)
                best = found;
        return best;

        static int CostOf(Item item) => item.Prototype.Exists(out var proto) ? proto.Cost : 0;
    }

    /// <summary>Gives the levels that experience has earned.</summary>
    public void CheckNewLevel()
    {
        if (Own.GetProtoStats() is not { } stats)
            return;
        var level = stats.GetBaseObservable(Stat.Level);
        // Much experience at once can complete several levels; raising the level moves the test
        // on, which is what ends the loop.
        while (Game.CompletesLevel(stats.ExperiencePointsObservable.Value, level.Value, false))
        {
            level.Inc(1);
            stats.FreeSkillPointsObservable.Inc(Own.Stats.SkillRate);
            stats.FreeSpecPointsObservable.Inc(Game.World.GetSpecPointsPerLevelByGameDifficult());
            Game.World.Msg(false, "notification.teammate.newlevel" + CharacterComponent.GetGenderPostID(), CharacterComponent.GetShortName(), stats.FreeSkillPointsObservable.Value);
        }
    }

    void TakeUpArms()
    {
        _unarmedOnly = false;
        // GetWeapon is asked first because it may change hands; the search for a better weapon
        // follows if both are empty or a check is due.
        if (!GetWeapon() || _checkNewWeapon)
        {
            _checkNewWeapon = false;
            _unarmedOnly = !CharacterComponent.CheckBestWeapon();
        }
        // A weapon still set to reload although it holds ammunition would otherwise begin the turn
        // without firing.
        if (GetWeapon() && Own.shotMode == ShotMode.Reload && Own.Weapon is { Ammo.Count: > 0 })
            CharacterComponent.NextShotMode();
        _checkConsumable = true;
    }

    void GoOnFrom(ShotMode mode)
    {
        // If the mode has changed already, another step would pass over one that is ready for use.
        if (Own.shotMode == mode)
            CharacterComponent.NextShotMode();
    }
}
