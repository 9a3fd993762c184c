namespace Zelk;

/// <summary>The character sees what is not there, and is quick about it.</summary>
public sealed class Hallucinating : Episode
{
    protected override string Key => "hallucTimer";

    public override void CollectModifiers(Modifiers m)
    {
        if (Level == ConditionLevel.Warning)
            m.Add(Modifier.ModifyType.Agility, 1);
    }
}
