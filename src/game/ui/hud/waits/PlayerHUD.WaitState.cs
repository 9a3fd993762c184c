namespace Zelk;

public sealed partial class PlayerHUD
{
    /// <summary>Takes over the interface for a while; until it ends, players give no other orders.</summary>
    public class WaitState
    {
        protected internal PlayerHUD _owner = null!;

        public void Init(PlayerHUD owner) => _owner = owner;

        /// <summary>Once, when the interface is taken over.</summary>
        public virtual void Begin()
        {
        }

        /// <summary>In every frame. It may end itself or let another take its place.</summary>
        public virtual void Update()
        {
        }

        /// <summary>Once, also when another takes its place too early.</summary>
        public virtual void End()
        {
        }
    }
}
