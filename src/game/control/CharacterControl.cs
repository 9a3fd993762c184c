using System.Numerics;

namespace Zelk;

/// <summary>Decides what one character does. The character tells it what happens; the kinds answer what they care for.</summary>
public class CharacterControl
{
    public CharacterComponent CharacterComponent { get; set; } = null!;

    public virtual bool IsInputLocked => false;

    public virtual bool HasPanic => false;

    public virtual bool IsTurnBegin => false;

    public void Start(CharacterComponent character)
    {
        CharacterComponent = character;
        OnStart();
    }

    public void Destroy(CharacterComponent character) => OnDestroy();

    public void Update() => OnUpdate();

    public void Stop(bool force)
    {
        if (CharacterComponent != null)
            CharacterComponent.Stop(force);
    }

    /// <summary>Gives up the turn; saved action points help to dodge.</summary>
    public void SkipTurn(bool saveAP)
    {
        var character = CharacterComponent.Character;
        // What was saved stays so when the turn is given up again, while the last shot still plays.
        if (saveAP && character.AP > 0)
            character.SaveAP = character.AP;
        character.AP = 0;
    }

    /// <summary>Whole cells between the character and a place, whatever the height.</summary>
    public uint GetTargetDistance(Vector3 target) => (uint)Distances.CellsTo(target, CharacterComponent.Position);

    public virtual void OnStart()
    {
    }

    public virtual void OnDestroy()
    {
    }

    public virtual void OnTurnUpdate()
    {
    }

    public virtual void OnSummon()
    {
    }

    public virtual void OnDialogEnd()
    {
    }

    public virtual void OnBattleEnd()
    {
    }

    public virtual void OnCollectBattleExp(int exp)
    {
    }

    public virtual void OnCollectExp(int exp)
    {
    }

    /// <summary>What could not be reached in the last turn is given up.</summary>
    public virtual void OnTurnBegin()
    {
        CharacterComponent.SetAction(null);
        Stop(false);
    }

    public virtual void OnTurnEnd()
    {
    }

    public virtual void OnDeath()
    {
    }

    /// <summary>Whether it hits or not.</summary>
    public virtual void OnAttacked(CharacterComponent attacker)
    {
    }

    public virtual void OnDamage(int damage, bool crit)
    {
    }

    public virtual void OnUpdate()
    {
    }

    public virtual void OnAttackFinished(bool hitResult)
    {
        if (!CharacterComponent.IsPlayerOrTeammate)
            return;
        var results = CharacterComponent.Character.results;
        results.AddData(CharacterResults.Data.TargetAttack, 1);
        if (hitResult)
            results.AddData(CharacterResults.Data.TargetHit, 1);
    }
}
