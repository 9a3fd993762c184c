/*
 * Immutable payloads for GlobalEvents, which finds listeners by exact type, so even a payload
 * without fields is an event of its own.
 */
namespace Zelk;

public readonly record struct PrepareNextLevel(string levelName, string levelEnterance);

public readonly record struct LevelLoaded(string levelName, string levelEnterance);

public readonly record struct GameStart;

public readonly record struct CharacterOnAttack(CharacterComponent cc, ITargetable? target);

public readonly record struct CloudSaveInvalidateSaveSlots;
