namespace Zelk;

/// <summary>Somebody forgets the post to which they return after a fight.</summary>
public sealed class CharacterResetBackPositionNode : FindObjectNode
{
    public override void Start()
    {
        var entity = EntityOf(GetObject());
        entity?.RemoveKey("_INIT_X");
        entity?.RemoveKey("_INIT_Y");
        entity?.RemoveKey("_INIT_R");
    }
}
