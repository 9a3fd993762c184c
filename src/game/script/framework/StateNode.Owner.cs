namespace Zelk;

public abstract partial class StateNode
{
    /// <summary>The entity whose script this is.</summary>
    protected EntityComponent? OwnerComponent => ComponentOf(gameObject);

    /// <summary>What scripts remember is kept with entities. None when the owner shows no entity.</summary>
    protected Entity? Owner => EntityOf(gameObject);

    protected static Entity? PlayerEntity => Game.World.PlayerCharacter is var player && player != null ? player.Entity : null;

    protected static EntityComponent? ComponentOf(SceneObject? target) => target == null ? null : target.Get<EntityComponent>();

    protected static Entity? EntityOf(SceneObject? target) => ComponentOf(target) is var component && component != null ? component.Entity : null;

    /// <summary>Puts values in the place of $TOKENS$, those of the owner before those of the player.</summary>
    protected string Expand(string text) => GameUtils.ParseValue(OwnerComponent, text);
}
