namespace Zelk;

/// <summary>A state that talks to the character through what stands beside the animator; without that it is silent.</summary>
public abstract class RelayState : StateBehaviour
{
    protected static CharacterAnimEvent? RelayOf(Animator animator) => animator.Get<CharacterAnimEvent>();
}
