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

    /// <summary>Whether the character can be pointed at: by what stands for it below, else by its own body.</summary>
    public void EnableSelection(bool value)
    {
        var proxy = SceneObject.GetInChildren<ProxyComponent>(inactiveToo: true);
        var target = proxy == null ? Get<Collider>() : proxy.Get<Collider>();
        if (target != null)
            target.Enabled = value;
    }
}
