/*
 * Starts a talk between the player and the script's owner. Start leads to TalkWith for a character
 * and to TalkAt for anything else, and cancels if a talk is already open or there is no owner.
 * Both begin the dialog before they fill in picture and name, then prepare the trade and call
 * BeginTalk, which turns the player's head and sees to the camera. TalkWith also refuses sleepers
 * and sets the trader's discount and level.
 */
using System.Numerics;
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>Opens the talk window for whom or what the script runs for.</summary>
public sealed partial class DialogBeginNode : StateNode
{
    const int TraderBonus = 50;

    bool canBarter = true;

    /// <summary>A picture in "Entities/Character/" for the partner, in place of the usual one.</summary>
    string customAva = "";

    /// <summary>The camera moves if it has to, to show both above the window.</summary>
    bool snapToPlayer = true;

    static DialogHUD Dialog => Game.World.HUD.Dialog;

    public override void Start()
    {
        if (Dialog.InDialog || gameObject == null)
        {
            Cancel();
            return;
        }
        if (gameObject.Get<CharacterComponent>().Exists(out var character))
            TalkWith(character);
        else
            TalkAt(gameObject);
    }

    /// <summary>
    /// A custom picture wins over the prototype's. What Load returns is passed on as it is, without
    /// falling back to fromProto.
    /// </summary>
    public Sprite? GetAvaIcon(Sprite? fromProto) =>
        customAva.Length > 0 ? ResourceManager.Load<Sprite>("Entities/Character/" + customAva, ".png") : fromProto;

    protected override void Keys(NodeKeys keys)
    {
        keys.Flag("canBarter", ref canBarter);
        keys.Text("customAva", ref customAva);
        keys.Flag("snapToPlayer", ref snapToPlayer, usual: true);
    }

    void TalkWith(CharacterComponent character)
    {
        // Comes before anything is opened, so a refused talk leaves window, trade and selected
        // character untouched.
        if (!IsAwake(character))
        {
            Cancel();
            return;
        }
        var mate = character.IsTeamMate;
        if (mate)
            CharacterSelectorHUD.SetCharacter(character);
        var proto = character.Character.CharProto;
        Dialog.Begin();
        Dialog.Init(GetAvaIcon(proto == null ? null : proto.Icon.Get()), canBarter, mate, mate ? DialogUpdateHealthBarNode.HealthOf(character) : 1);
        // The name stays blank until the character carries one of the two keys.
        Dialog.UpdateName(character.Character.HasKey(GameConstants.KEY_SHOWNAME) || character.Character.HasKey(GameConstants.KEY_SHOW_ALIAS_NAME) ? character.GetShortName() : "");
        if (character.Character.HasKey(GameConstants.KEY_ROBBED))
            Dialog.Remember(Localization.Localize("dialogmenu.robbed"));
        PrepareBarter(character);
        Attract(character);
        character.OnDialogBegin();
        BeginTalk(character.GetEyePosition());
        if (Game.World.PlayerCharacter.Exists(out var player))
            character.BeginHeadLook(player.GetEyePosition());
    }

    void TalkAt(SceneObject thing)
    {
        var shown = thing.Get<EntityComponent>();
        var proto = shown == null ? null : shown.Entity?.Prototype;
        Dialog.Begin();
        Dialog.Init(GetAvaIcon(proto == null ? null : proto.Icon.Get()), false, false, 1);
        Dialog.UpdateName("");
        Game.World.HUD.Barter.Prepare(new BarterHUD.BarterContext { mode = BarterHUD.Mode.Barter });
        // The middle of the collider, if there is one, since Position may lie elsewhere on the
        // thing.
        BeginTalk(thing.Get<Collider>().Exists(out var body) ? body.Bounds.Center : thing.Position);
        if (shown != null)
            Game.World.gameEvents.OnDialog(shown, GameEvents.DialogEventType.DialogBegin);
    }

    /// <summary>Whoever lies in bed gets up first and has to be asked again. Whoever was only about to sleep stays up.</summary>
    static bool IsAwake(CharacterComponent character)
    {
        if (character.InSleep || character.InSleepTransition)
        {
            // In a transition Wakeup isn't called again; the talk is only refused.
            if (!character.InSleepTransition)
                character.Wakeup(false);
            return false;
        }
        // Reached only when neither asleep nor in a transition, so the talk can go on at once.
        if (character.InSleepState)
            character.Wakeup(true);
        return true;
    }

    void PrepareBarter(CharacterComponent trader)
    {
        var (barter, player) = (Game.World.HUD.Barter, Game.World.PlayerCharacter);
        barter.Prepare(new BarterHUD.BarterContext
        {
            mode = BarterHUD.Mode.Barter,
            leftInventory = player == null ? null : player.Character.Inventory,
            rightInventory = trader.Character.Inventory,
            teamMate = trader.IsTeamMate,
            maxWeight = trader.Character.Stats.CarryWeight,
        });
        // TryParse leaves own at 0 if no number is stored. A trader's 15 and the player's learned
        // 10 make 25.
        _ = int.TryParse(trader.Character.GetValue(BarterDiscountNode.Key), out var own);
        barter.SetDiscount(own + BarterDiscountNode.PlayerDiscount);
        barter.SetTreaderLevel(trader.Character.Stats.Barter + TraderBonus);
    }

    /// <summary>Some players charm one half of mankind and put off the other.</summary>
    static void Attract(CharacterComponent character)
    {
        var player = Game.World.PlayerCharacter;
        if (player == null)
            return;
        // Missing stats give null, which counts as not having the perk.
        var works = character.IsHuman && player.Character.GetProtoStats()?.PerksObservable.Contains(Perk.SexAppeal) == true;
        // 1 for the opposite sex, -1 for the same. The 0 is set too, so that the value from an
        // earlier talk doesn't linger.
        player.Character.PerkEffect?.SetSexappeal(!works ? 0 : player.IsMale == character.IsMale ? -1 : 1);
    }
}
