using JSon;

namespace Zelk;

/// <summary>An item that goes off when world time has come, wherever it then is.</summary>
public partial class Explosive : Item
{
    const long NotArmed = -1;

    /// <summary>The world time at which it goes off, in milliseconds; -1 while it is not armed.</summary>
    public long m_Timer = NotArmed;

    public bool IsArmed => m_Timer >= 0;

    public new ExplosiveProto? Prototype
    {
        get => mProto as ExplosiveProto;
        set => mProto = value;
    }

    /// <summary>A burning fuse must not vanish in a stack.</summary>
    public override bool Collectable => !IsArmed && base.Collectable;

    /// <summary>Arms it for so many seconds from now.</summary>
    public void SetTimer(int timer)
    {
        if (timer < 0)
            return;
        m_Timer = Game.World.worldTime.Time + (timer * 1000L);
        CheckTimer();
    }

    public void CheckTimer()
    {
        if (IsArmed)
            Game.World.worldTime.AddTimer(m_Timer, OnTimer);
    }

    public override void Serialize(JNode node)
    {
        base.Serialize(node);
        node["timer"].AsGameTime = m_Timer;
    }

    public override void Deserialize(JNode node)
    {
        base.Deserialize(node);
        m_Timer = node["timer"].AsGameTime;
        if (Game.World != null)
            CheckTimer();
    }

    protected override void DeserializeProto(JNode node) => DeserializeProto<ExplosiveProto>(node, ExplosiveProto.ExplosiveFolder);
}
