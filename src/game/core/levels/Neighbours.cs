namespace Zelk;

/// <summary>
/// How the people of a place take it when somebody is caught stealing or fights near them: they leave what they do, turn
/// to it, and one or two have something to say. Whoever has no weapon ducks until a fight is over.
/// </summary>
public sealed class Neighbours : Component
{
    const string Texts = "neighbours.";
    const int CommonLines = 4;
    const int Speakers = 2;

    const float Earshot = 34;
    const float ThiefRadius = 16;

    /// <summary>Seconds for which they keep an eye on a thief, and stay startled after a fight.</summary>
    const float Watching = 10;
    const float Settling = 5;

    /// <summary>Seconds before the first line, and between two.</summary>
    const float Breath = 1.2f;

    /// <summary>Seconds until they have something new to say.</summary>
    const float Silence = 45;

    /// <summary>Nothing takes them from what they are doing.</summary>
    public string[] Calm = [];

    [NonSerialized]
    readonly Queue<(CharacterComponent Who, string About)> lines = [];

    [NonSerialized]
    double nextLine;

    [NonSerialized]
    double nextLook;

    [NonSerialized]
    double quietUntil;

    protected override void OnStart() => Game.World.gameEvents.onThiefCaught += OnThief;

    protected override void OnStep()
    {
        if (lines.Count > 0 && Time.Now >= nextLine)
            Speak();
        if (!Game.World.battle.InBattle || Time.Now < nextLook)
            return;
        nextLook = Time.Now + 1;
        Startle(Earshot, "shots", Settling, null);
    }

    void OnThief(CharacterComponent witness) => Startle(ThiefRadius, "theft", Watching, witness);

    /// <summary>The player is where it happens.</summary>
    void Startle(float radius, string about, float seconds, CharacterComponent? hasSpoken)
    {
        var by = Game.World.PlayerCharacter;
        if (by == null)
            return;
        var near = Game.World.GetAllCharacters().Where(x => IsNeighbour(x, by) && x.IsInDistance(by.Position, (int)(radius * radius))).OrderBy(x => (x.Position - by.Position).LengthSquared()).ToList();
        foreach (var who in near)
            if (!Calm.Contains(who.Name))
                who.Startle(by.Position, seconds, ducks: about == "shots" && !who.Character.IsArmed);
        near.RemoveAll(x => x == hasSpoken || x.IsMute);
        if (near.Count == 0 || Time.Now < quietUntil)
            return;
        (quietUntil, nextLine) = (Time.Now + Silence, Time.Now + Breath);
        foreach (var who in near.Take(Speakers))
            lines.Enqueue((who, about));
    }

    static bool IsNeighbour(CharacterComponent who, CharacterComponent player) =>
        who.IsInited && who.IsHuman && !who.IsDead && !who.HasStun && !who.IsPlayerOrTeammate && !who.InBattle && !who.InDialog && !who.IsEnemy(player);

    void Speak()
    {
        var (who, about) = lines.Dequeue();
        nextLine = Time.Now + (2 * Breath);
        if (who == null || who.IsDead || who.InBattle || who.InDialog)
            return;
        var proto = who.Character.CharProto;
        var own = proto == null ? "" : $"{Texts}{proto.Name}.{about}";
        who.Words.Remark(Localization.HasKey(own) ? own : $"{Texts}anybody.{about}_{Rand.ForShow.Range(0, CommonLines)}");
    }
}
