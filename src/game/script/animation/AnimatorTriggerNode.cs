/*
 * Looks the target up once, then sends the trigger through the character if it is one, or else
 * straight to an animator found among its children.
 */
namespace Zelk;

/// <summary>Sets a trigger of somebody or something.</summary>
public sealed class AnimatorTriggerNode : FindObjectNode
{
    string m_Triger = "";

    public override void Start()
    {
        var target = GetObject();
        if (TryGetCharacter(target, out var who))
            who.SetAnimTrigger(m_Triger);
        else if (target != null && target.GetInChildren<Animator>().Exists(out var animator))
            animator.SetTrigger(m_Triger);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("triger", ref m_Triger);
    }
}
