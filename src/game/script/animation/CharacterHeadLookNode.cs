namespace Zelk;

/// <summary>Turns the owner's head to somebody's eyes or to a thing; without any, lets it look ahead again.</summary>
public sealed class CharacterHeadLookNode : FindObjectNode
{
    public override void Start()
    {
        var target = GetObject();
        if (target == null || !TryGetCharacter(gameObject, out var owner))
            return;
        if (target == gameObject)
            owner.EndHeadLook();
        else
            owner.BeginHeadLook(TryGetCharacter(target, out var other) ? other.GetEyePosition() : target.Position);
    }
}
