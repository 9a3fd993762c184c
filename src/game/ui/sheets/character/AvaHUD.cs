namespace Zelk;

/// <summary>The portrait of whoever the screen shows. Where a character is made, one chooses among all there are.</summary>
public sealed class AvaHUD : Component
{
    public const int MaxAva = 39;

    const int Names = 39;

    Picture _avaImage = null!;

    /// <summary>Draws a face to begin with. For add-ons that make characters their own way; NewGameCreator draws one itself.</summary>
    bool canChange;

    [NonSerialized]
    int[] AvaIndices = [];

    [NonSerialized]
    bool init;

    public void Invalidate() => HUDHelper.AssignAvaImage(_avaImage, CharacterSelectorHUD.GetCurrent());

    public void Next() => Turn(1);

    public void Prev() => Turn(-1);

    /// <summary>One that fits the face.</summary>
    public static void RandomName()
    {
        var looks = AvaProto.Find(Game.World.PlayerAva);
        Game.World.PlayerName = AvaProto.NameFor(looks, Rand.Range(0, Names));
    }

    protected override void OnEnable()
    {
        if (canChange && !init)
        {
            AvaIndices = [.. Enumerable.Range(0, MaxAva)];
            for (var i = 0; i < MaxAva; i++)
            {
                var other = Rand.Range(i, MaxAva);
                (AvaIndices[i], AvaIndices[other]) = (AvaIndices[other], AvaIndices[i]);
            }
            Game.World.PlayerAva = Rand.Range(0, MaxAva);
            RandomName();
            init = true;
        }
        Invalidate();
    }

    void Turn(int step)
    {
        if (!init)
            return;
        var at = Array.IndexOf(AvaIndices, Game.World.PlayerAva);
        Game.World.PlayerAva = AvaIndices[(at + step + MaxAva) % MaxAva];
        RandomName();
        Invalidate();
    }
}
