/*
 * Narrows StateSoundLoop to characters in battle, asked at entry and again at exit.
 */
namespace Zelk;

public sealed class StateBattleSoundLoop : StateSoundLoop
{
    protected override bool IsHeard(CharacterAnimEvent relay) => relay.InBattle;
}
