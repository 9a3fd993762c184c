namespace Zelk;

/// <summary>A step that is about a skill of the player's.</summary>
public class SkillNode : StateNode
{
    protected int value;
    protected CharacterStats.Skill skill = CharacterStats.Skill.Barter;

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("value", ref value);
        keys.Choice("skill", ref skill);
    }
}
