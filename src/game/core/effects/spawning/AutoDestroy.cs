namespace Zelk;

/// <summary>Takes its object away after some seconds.</summary>
public sealed class AutoDestroy : Component
{
    public float _waitTime = 1;

    protected override void OnStart() => StartRoutine(End());

    IEnumerator<Wait> End()
    {
        yield return Wait.Seconds(_waitTime);
        SceneObject.Destroy();
    }
}
