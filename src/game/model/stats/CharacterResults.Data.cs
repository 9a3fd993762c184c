namespace Zelk;

public sealed partial class CharacterResults
{
    /// <summary>The counters, in the order in which saves keep them.</summary>
    public enum Data
    {
        /// <summary>World time at which the character came into the game or the party.</summary>
        JoinTime,
        CollectMoney,
        TargetAttack,
        TargetHit,

        /// <summary>Damage that this character dealt.</summary>
        DamageTaken,
        DamageReceived,
        DamageMax,
        Crits,
        Stun,
        Items,
        Recipes,
        Unlock,
        Locations,
        Encounters,
        Alcohol,
        CatchFish,
        Ciggy,
        Ganja,
        Sex,
        AmmoCount,
        Craft,
        Drugs,
        Svekla,
        Battles,
        CollectAmmo,
        MAX,
    }
}
