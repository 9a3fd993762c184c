namespace Zelk;

/// <summary>Sets a trigger of the first part of an object that moves.</summary>
public sealed class CharacterTriggerAnimation : FindObjectNode
{
    string m_Triger = "";

    public override void Start()
    {
        if (GetObject().Exists(out var target) && target.GetInChildren<Animator>().Exists(out var animator))
            animator.SetTrigger(m_Triger);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("triger", ref m_Triger);
    }
}
