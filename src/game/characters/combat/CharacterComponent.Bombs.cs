namespace Zelk;

public sealed partial class CharacterComponent
{
    const int BomberRelation = -100;
    const string BombShout = "bomb.explosion";

    /// <summary>Whoever sees a burning fuse on the ground takes it ill, and nobody goes on trading or talking beside it.</summary>
    public void OnDrop(Item item)
    {
        if (item is not Explosive { IsArmed: true })
            return;
        var bystanders = FindWitnesses().Where(x => x.Character.FractionIdx != Character.FractionIdx && x.AiBehavior != CharacterProto.AIBehavior.Passive).ToList();
        if (bystanders.Count > 0)
            Alarm(bystanders[0]);
        foreach (var bystander in bystanders)
            bystander.ThinkWorseOf(this, BomberRelation);
    }

    void Alarm(CharacterComponent bystander)
    {
        if (!bystander.IsMute && Localization.HasKey(BombShout))
            bystander.Words.Say(Localization.Localize(BombShout), Tone.Harm);
        BreakOff(bystander);
    }
}
