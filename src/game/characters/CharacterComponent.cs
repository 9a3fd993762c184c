using System.Numerics;

namespace Zelk;

/// <summary>The scene side of a character: how it stands, moves, fights and shows what befalls it.</summary>
public sealed partial class CharacterComponent : BehaviorComponent
{
    /// <summary>The bones and places of the body.</summary>
    [NonSerialized]
    CharacterSkeleton? _skeleton;

    [field: NonSerialized]
    public CharacterControl? Controller { get; set; }

    /// <summary>Each room keeps what it needs to itself.</summary>
    public CharacterComponent()
    {
        Walker = new(this);
        Footing = new(this);
        Turning = new(this);
        Steering = new(this);
        Driving = new(this);
        DoorStop = new(this);
        Motions = new(this);
        Gaze = new(this);
        Noises = new(this);
        Remains = new(this);
        Hands = new(this);
        Striker = new(this);
        Words = new(this);
    }

    /// <summary>The saved side. A component without one gets a blank character.</summary>
    public Character Character
    {
        get
        {
            if (Entity is Character known)
                return known;
            if (Entity is { } other)
                Log.Error($"'{Name}' was given an entity of the class '{other.GetType().Name}'; it becomes a blank character.");
            var blank = new Character();
            SetEntity(blank);
            return blank;
        }
    }

    public bool IsDead => Character.InDead || Character.HP <= 0;

    public bool IsPlayer => Character.IsPlayer;

    public bool IsTeamMate => Character.IsTeammate;

    public bool IsPlayerOrTeammate => Character.IsTeammateOrPlayer;

    public bool IsAi => Character.IsAI;

    public bool IsHuman => Character.creatureProto.Exists(out var body) && body.creatureType == CreatureProto.CreatureType.Human;

    public bool HasPanic => Controller?.HasPanic == true;

    public bool HasStun => Character.StunLeft > 0;

    /// <summary>Others may go through its pockets without asking.</summary>
    public bool CanLoot => IsDead || HasStun;

    public override Vector3 TargetPosition => Position;

    /// <summary>Nobody waits for the dead, whose last movement may never have ended.</summary>
    public override bool TargetHasWaitAnimation => Motions.IsBusy && !IsDead;

    public override PathCell TargetCell => _cell;

    public override int TargetID => SceneObject.Id;

    public bool HasPerk(CharacterStats.Perk perk) => Character.HasPerk(perk);

    public bool IsEnemyByFractionIdx(int fraction) => Character.IsEnemy(fraction);

    /// <summary>Nobody fights within the party, whatever its members' people think of each other.</summary>
    public bool IsEnemy(CharacterComponent other) =>
        !(IsPlayerOrTeammate && other.IsPlayerOrTeammate) && IsEnemyByFractionIdx(other.Character.FractionIdx);

    public string GetGenderPostID() => Character.creatureProto.Exists(out var body) && !body.IsMale ? "_fm" : "";

    public string GetShortName()
    {
        if (IsPlayer)
            return Game.World.PlayerName;
        if (Character.HasKey(GameConstants.KEY_SHOW_ALIAS_NAME) && !Character.HasKey(GameConstants.KEY_SHOWNAME))
            return Localization.Translate(Character.GetValue(GameConstants.KEY_SHOW_ALIAS_NAME));
        var proto = Character.CharProto;
        return proto == null ? "" : Character.HasKey(GameConstants.KEY_SHOWNAME) ? proto.Description : proto.Caption;
    }

    public static int GetDice(int min, int max) => Dice.GetDice(min, max);

    public override SaveMask GetMask() => IsPlayerOrTeammate ? SaveMask.Player : SaveMask.Level;

    public override void OnExplosion(Vector3 center, int damage, int r2)
    {
    }

    public override bool ProxyDamage(int damageMax) => false;

    public override bool CanTargetable() => !IsDead && !IsPlayer;

    public override int GetTargetAC(bool headshot) => Character.Stats.ArmorClass;

    public override void OnAttackTarget(CharacterComponent cc)
    {
        HotPursuit(cc);
        Controller?.OnAttacked(cc);
        if (cc.IsPlayer)
            Character.AttacksFromPlayer++;
    }
}
