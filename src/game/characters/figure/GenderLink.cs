namespace Zelk;

/// <summary>Marks a part of a model that only men or only women wear.</summary>
public sealed class GenderLink : Component
{
    public CreatureProto.GenderType gender;
}
