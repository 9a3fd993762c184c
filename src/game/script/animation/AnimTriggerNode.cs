namespace Zelk;

/// <summary>Sets a trigger of the owner, person or thing.</summary>
public sealed class AnimTriggerNode : StateNode
{
    string m_Triger = "";

    public override void Start()
    {
        if (gameObject != null && gameObject.GetInChildren<Animator>().Exists(out var animator))
            animator.SetTrigger(m_Triger);
    }

    protected override void Keys(NodeKeys keys) => keys.Text("triger", ref m_Triger);
}
