namespace Zelk;

public sealed partial class PlayerHUD
{
    /// <summary>The sounds of the interface, chosen in its template.</summary>
    public sealed class Sounds
    {
        public AudioClip? m_BattleBegin;
        public AudioClip? m_BattleEnd;
        public AudioClip? m_BattleTurnBegin;
        public AudioClip? m_BattleTurnEnd;
        public AudioClip? m_Locked;
        public AudioClip? m_LockpickDone;
        public AudioClip? m_LockpickFail;
        public AudioClip? m_LogMessage;
        public AudioClip? takeItem;
        public AudioClip? removeItem;
        public AudioClipRef[] bodyLoot = [];
        public AudioClipRef[] bodyPocket = [];
    }
}
