/*
 * Shows a floating line above a speaker. Start finds the speaker, cancels if it may not speak or a
 * battle forbids it, then translates the text and hands it to the HUD. With waitEnd the node waits
 * until the HUD calls OnWhoopEnd. Otherwise no callback is passed.
 */
using System.Numerics;
using JSon;

namespace Zelk;

/// <summary>Somebody says a line over the head, or something does.</summary>
public sealed class WhoopNode : FindObjectNode
{
    /// <summary>
    /// Height of the line above a speaker without a CharacterComponent, since only characters
    /// supply their own position.
    /// </summary>
    static readonly Vector3 OverThings = new(0, 5, 0);

    string text = "";

    /// <summary>Goes on only when the line is gone.</summary>
    bool waitEnd = true;

    string customObject = "";
    string customColor = "";
    /// <summary>
    /// When off, the checks for a missing, hidden or dead speaker are skipped, so Start can go on
    /// with a null speaker.
    /// </summary>
    bool onlyActiveAndAlive = true;
    WhoopMode mode = WhoopMode.IgnoreBattle;

    public enum WhoopMode
    {
        CancelIfBattle,
        CancelIfCharacterInBattle,
        CancelIfCharacterFractionInBattleWithPlayer,
        IgnoreBattle,
    }

    public override void Start()
    {
        var speaker = GetObjectOverride();
        var character = ComponentOf(speaker) as CharacterComponent;
        if (speaker == null && mode == WhoopMode.CancelIfCharacterInBattle)
            Log.Error("WhoopNode: CancelIfCharacterInBattle mode but CharacterComponent is null");
        // Both checks come before Wait and the HUD call, so a cancelled line is never shown.
        if ((onlyActiveAndAlive && !CanSpeak(speaker, character)) || IsBusy(character))
        {
            Cancel();
            return;
        }
        var said = Localization.Translate(text);
        var at = character == null ? OverThings : character.GetWhoopPosition;
        // Waiting begins before the HUD gets the callback, so the node already waits if the line
        // ends at once.
        if (waitEnd)
            Wait();
        // Only a character can fill in values within the text. For a thing the translated line is
        // shown as it is.
        Game.World.HUD.Whoop(character == null ? said : GameUtils.ParseValue(character, said), at, speaker, Ink(), waitEnd ? OnWhoopEnd : null);
    }

    /// <summary>The object that speaks: the owner unless another is named.</summary>
    public SceneObject? GetObjectOverride() => GetObjectByName(customObject);

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("text", ref text);
        keys.Text("customObject", ref customObject);
        keys.Flag("waitEnd", ref waitEnd);
        keys.Text("customColor", ref customColor);
        keys.Flag("onlyActiveAndAlive", ref onlyActiveAndAlive);
        // Older scripts know only whether a battle matters.
        if (!keys.Writes && keys.Record["outofbattle"].Exists(out var old))
            mode = old.AsBool ? WhoopMode.CancelIfBattle : mode;
        else if (!keys.Writes || mode != WhoopMode.IgnoreBattle)
            keys.Choice("mode", ref mode);
    }

    /// <summary>
    /// A thing without a CharacterComponent needs only to be active, as it cannot be dead.
    /// </summary>
    static bool CanSpeak(SceneObject? speaker, CharacterComponent? character) =>
        speaker != null && speaker.ActiveInHierarchy && (character == null || !character.IsDead);

    /// <summary>
    /// The first mode asks about any battle, the second about the speaker's own, and the third
    /// needs a battle and a speaker hostile to the player. Without a character the last two never
    /// cancel.
    /// </summary>
    bool IsBusy(CharacterComponent? character)
    {
        var battle = Game.World.battle.InBattle;
        return mode switch
        {
            WhoopMode.CancelIfBattle => battle,
            WhoopMode.CancelIfCharacterInBattle => character != null && character.InBattle,
            WhoopMode.CancelIfCharacterFractionInBattleWithPlayer =>
                battle && character != null && Game.World.PlayerCharacter.Exists(out var player) && character.IsEnemy(player),
            _ => false,
        };
    }

    /// <summary>
    /// A colour text that cannot be parsed falls back to the default of the HUD.
    /// </summary>
    Color Ink() => Color.TryParse(customColor, out var color) ? color : PlayerHUD.DefaultWhoopColor;

    void OnWhoopEnd(WhoopText? whoop) => DoneAll(false);
}
