namespace Zelk;

/// <summary>Is the player at least this good at it?</summary>
public sealed class HasSkillNode : SkillNode
{
    public override void Start() => Done(Game.World.PlayerCharacter.Exists(out var player) && player.Character.Stats.GetSkill(skill) >= value);
}
