namespace Zelk;

/// <summary>Is the player at least this good at it?</summary>
public sealed class HasSkillNode : SkillNode
{
    public override void Start() => Done(Game.World.PlayerCharacter is var player && player != null && player.Character.Stats.GetSkill(skill) >= value);
}
