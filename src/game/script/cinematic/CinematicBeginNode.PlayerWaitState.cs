namespace Zelk;

public sealed partial class CinematicBeginNode
{
    /// <summary>Others lead the camera, until another state takes over or none does.</summary>
    public class PlayerWaitState(bool skipBegin) : PlayerHUD.WaitState
    {
        readonly bool _skipBegin = skipBegin;

        public override void Begin()
        {
            if (!_skipBegin)
                _owner.SetCutSceneMode(true);
        }

        public override void End() => _owner.SetCutSceneMode(false);
    }
}
