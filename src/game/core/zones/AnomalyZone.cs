namespace Zelk;

/// <summary>Takes a hit point from the player, silently, at every step into it.</summary>
public sealed class AnomalyZone : Component
{
    protected override void OnTriggerEnter(Collider other)
    {
        if (other.SceneObject.Get<CharacterComponent>().Exists(out var character) && character.IsPlayer)
            character.Character.HP--;
    }
}
