namespace Zelk;

/// <summary>What clips tell about the body.</summary>
public sealed partial class CharacterComponent
{
    public bool HasAction => _action is not null;

    public void OnAnimDead() => ShowBloodBlob();

    public void OnAnimHit()
    {
    }

    public void OnBloodGore(bool showBlood) => SpawnGoreLimbs(showBlood);

    /// <summary>Whether the character can be pointed at by what stands for it below.</summary>
    public void EnableSelection(bool value)
    {
        if (SceneObject.GetInChildren<ProxyComponent>(inactiveToo: true) is var proxy && proxy != null && proxy.Get<Collider>() is var target && target != null)
            target.Enabled = value;
    }
}
