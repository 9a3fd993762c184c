namespace Zelk;

/// <summary>Lets the player's character speak of its conditions where no list of them is shown: for whoever takes StatusHUD out of the interface.</summary>
public sealed class StatusMobileHUD : Component
{
    readonly StatusWords words = new();

    [NonSerialized]
    bool _active = true;

    public void CheckPercks()
    {
        var player = Game.World.PlayerCharacter;
        if (player == null)
            return;
        words.Poisoned(player);
        words.Cough(player);
        words.Hallucinate(player);
        words.Withdrawal(player);
        words.Hangover(player);
        words.Possessed(player);
        words.Hero(player);
    }

    protected override void OnStart() => StartRoutine(Check());

    protected override void OnDestroy() => _active = false;

    IEnumerator<Wait> Check()
    {
        while (_active)
        {
            CheckPercks();
            yield return Wait.Seconds(1);
        }
    }
}
