/*
 * Tells the use button whether an entity would be attacked, spoken to or used, judged by its type
 * and, for a character, by whether it lives and is hostile.
 */
namespace Zelk;

public static partial class EntityComponentUtils
{
    /// <summary>What the button for everything would do with it.</summary>
    public static UseButton.TargetType GetTargetTypeForEntity(EntityComponent? entity)
    {
        if (entity is CharacterComponent character && character != null)
        {
            if (character.IsDead)
                return UseButton.TargetType.Use;
            var player = Game.World.PlayerCharacter;
            // Hostility on either side is enough for Attack; without a player character the living
            // get Speak.
            return player != null && (character.IsEnemy(player) || player.IsEnemy(character)) ? UseButton.TargetType.Attack : UseButton.TargetType.Speak;
        }
        return entity != null && entity is LockerComponent or InteractiveComponent or ItemComponent
            ? UseButton.TargetType.Use
            : UseButton.TargetType.None;
    }
}
