namespace Zelk;

/// <summary>Turns a character round and round, to see how it moves its feet.</summary>
public sealed class TestCharacterRot : Component
{
    public float speed = 100;

    protected override void OnStep()
    {
        if (Get<CharacterComponent>().Exists(out var character))
            character.DestinationOrientation *= Rotations.Yaw(speed * Time.Delta);
    }
}
