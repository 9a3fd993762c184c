/*
 * Base for prototypes whose CreateEntity gives null unless a subclass overrides it.
 */
namespace Zelk;

public abstract class BehaviorProto : EntityProto
{
    public override Entity? CreateEntity() => null;
}
