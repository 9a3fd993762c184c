using System.Numerics;
using static Zelk.CharacterComponent;

namespace Zelk;

/// <summary>Decides for everybody but the player: whom to fight, where to stand, when to run.</summary>
public sealed partial class AIControl : CharacterControl
{
    readonly AIGreandeRequest mGrenadeRequest = new();
    readonly List<CharacterComponent> _charactersInRange = [];
    readonly TreeFighter tree;

    bool turnBegin;

    /// <summary>The player sees by a line around it whose turn it is.</summary>
    bool _highlight;

    bool _checkDefence = true;

    /// <summary>Fists and feet are all that is left.</summary>
    bool _unarmedOnly;

    bool _checkNewWeapon;
    bool _checkConsumable;
    Aim mAim = Aim.Torso;

    public AIControl() => tree = new TreeFighter(this);

    public AITactic AiTactic => new(CharacterComponent);

    public override bool IsTurnBegin => turnBegin;

    Character Own => CharacterComponent.Character;

    CharacterProto.AIBehavior Behavior => CharacterComponent.AiBehavior;

    /// <summary>Walks, unless the character never leaves its place. Asked to keep its course, it makes no long detours in battle.</summary>
    public void MoveTo(Vector3 pos, int discardRadius, bool allowRun, bool keepCourse)
    {
        const int LongestDetour = 10;
        if (Behavior == CharacterProto.AIBehavior.Clawed)
            return;
        CharacterComponent.MoveTo(pos, discardRadius, allowRun);
        if (keepCourse && CharacterComponent.InBattle && !patience.IsBold && GetDirectDiffPathCount() > LongestDetour)
            CharacterComponent.Stop(false);
    }

    /// <summary>By how many cells the way is longer than it would be if nobody stood in it.</summary>
    public int GetDirectDiffPathCount()
    {
        var path = CharacterComponent.Path;
        var grid = Pathfinder.Instance;
        if (path.Count == 0 || grid == null)
            return 0;
        var direct = 0;
        grid.FindPath(CharacterComponent.GetPathId(), path[^1].GetPosition(), CharacterComponent.Position, x => direct = x.Count, true, false, false);
        return path.Count - direct;
    }

    public ReloadResult Reload(bool forceAP) => CharacterComponent.ReloadWeapon(forceAP);

    public bool InBattle() => Game.World.battle.InBattle || Own._inBattle;

    public void StopHighlight()
    {
        if (_highlight)
            Game.World.Player?.Selection.StopHighlight(CharacterComponent);
        _highlight = false;
    }

    /// <summary>Stays where it is, whatever way it was about to go.</summary>
    public void ClearPath()
    {
        CharacterComponent.Walker.ForgetPath();
        CharacterComponent.ToIdle(false);
    }

    public override void OnStart() => tree.Load();

    public override void OnSummon() => _summon = true;

    public override void OnBattleEnd()
    {
        _charactersInRange.Clear();
        CheckNewLevel();
        if (Reload(true) == ReloadResult.Done)
            CharacterComponent.NextShotMode();
    }

    public override void OnCollectBattleExp(int exp) => CharacterComponent.ResetAIBattleData();

    public override void OnCollectExp(int exp) => CheckNewLevel();

    public override void OnDamage(int damage, bool crit)
    {
        _panicOutBattle = isCornered = false;
        patience.Renew();
        patience.MindAll();
    }

    public override void OnAttackFinished(bool hitResult)
    {
        patience.Renew();
        if (mGrenadeRequest.needToThrow)
        {
            mGrenadeRequest.needToThrow = false;
            SwitchFromGrenade();
        }
        base.OnAttackFinished(hitResult);
    }

    void Skip() => SkipTurn(true);

    /// <summary>Has no part in this battle any more, whose next turn begins at once.</summary>
    void Leave()
    {
        StopHighlight();
        Skip();
        Game.World.battle.UnRegister(CharacterComponent);
    }
}
