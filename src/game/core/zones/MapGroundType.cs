/*
 * Gives whoever enters this zone's step sound and ends it on exit, with the component's Id pairing
 * the two calls.
 */
namespace Zelk;

/// <summary>Steps sound different in here.</summary>
public sealed class MapGroundType : CharactersZone
{
    public CreatureProto.SoundsData.GroundType _groundType;

    protected override void OnCharacterEnter(CharacterComponent cc) => cc.BeginGroundType(Id, _groundType);

    protected override void OnCharacterExit(CharacterComponent cc) => cc.EndGroundType(Id);
}
