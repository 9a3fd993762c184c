namespace Zelk;

/// <summary>An animator's parameter that is set every frame: found once, and sent only when it changes.</summary>
public struct AnimParam<T>
{
    /// <summary>0 when the animator has no such parameter.</summary>
    public int hash;

    /// <summary>What was sent last.</summary>
    public T value;

    public AnimParam(string name, T value, IReadOnlyList<AnimatorParameter> parameters)
    {
        this.value = value;
        foreach (var parameter in parameters)
            if (parameter.Name == name)
                hash = Animator.Hash(name);
    }

    public readonly bool IsValid() => hash != 0;
}
