namespace Zelk;

/// <summary>Knows the statistics that a character works on at this moment.</summary>
public interface ICharacterProtoStatsProvider
{
    CharacterProtoStats? GetProtoStats();
}
