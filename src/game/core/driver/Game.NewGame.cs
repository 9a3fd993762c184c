using Zelk.SaveLoad;
using static Zelk.CharacterStats;

namespace Zelk;

public sealed partial class Game
{
    const string PlayerObject = "Player";

    /// <summary>Where somebody is who begins a game.</summary>
    internal const string BeforeFirstLevel = "old";

    /// <summary>Who begins with a past of its own wears it. The first that fits counts.</summary>
    static readonly (Perk Past, string Body)[] BodiesOfPasts =
    [
        (Perk.Special_Stalker, "_Stalker"),
        (Perk.Special_Ranger, "_Ranger"),
        (Perk.Special_Veteran, "_Veteran"),
        (Perk.Special_Op, "_Op"),
        (Perk.Special_Spec, "_Spec"),
    ];

    /// <summary>Begins with whoever was made up on the screens before.</summary>
    public void NewGame(bool skipTutorial)
    {
        LoadNewPlayer();
        worldTime.ClearTimers();
        LoadGameLogic.PrepareLoadGame("");
        mLevelName = BeforeFirstLevel;
        NextLevel(skipTutorial ? "Beginning" : "TrainingCamp", "EnterPoint", skipTutorial, false);
    }

    /// <summary>Gives the player the body that fits the face and the past that were chosen.</summary>
    public void LoadNewPlayer()
    {
        var ava = PlayerAva + 1;
        var face = AvaProto.Find(PlayerAva);
        var (player, old) = (PlayerCharacter, GameUtils.FindInLevel(PlayerObject));
        if (player != null && old != null)
            ChangeBody(old, BodyOf(player.HasPerk, AvaProto.IsWoman(face)));
        if (player != null)
            player.Character.BehaviorID = null;
        analytics.CustomEvent("NewGame", "ava", ava);
        if (player != null)
            player.Character.ReceivedDamage.Set(0);
    }

    internal static string BodyOf(Func<Perk, bool> has, bool isWoman) =>
        CreatureProto.CreatureFolder + (isWoman ? "BaseFemale6" : "BaseMale11") + ClothesOf(has);

    /// <summary>What the names of bodies and portraits end with that wear them; nothing for who has no past.</summary>
    internal static string? ClothesOf(Func<Perk, bool> has) => Array.Find(BodiesOfPasts, x => has(x.Past)).Body;

    /// <summary>Keeps who the player is, and what was chosen of the looks.</summary>
    static void ChangeBody(SceneObject old, string path)
    {
        var template = ResourceManager.Load<Template>(path, ResourceManager.EXT_TEMPLATE);
        if (template == null)
        {
            Zelk.Engine.Log.Error($"There is no body '{path}', so the player keeps the old one.");
            return;
        }
        var made = template.Instantiate();
        old.Name = "Player_old";
        var (from, to) = (old.Get<CharacterComponent>(), made.Get<CharacterComponent>());
        if (from != null && to != null)
        {
            var (before, now) = (from.Character, to.Character);
            now.CharProto = before.CharProto;
            (now._hair, now._hairColor, now._beard, now._skin) = (before._hair, before._hairColor, before._beard, before._skin);
        }
        old.Destroy();
        made.Name = PlayerObject;
    }
}
