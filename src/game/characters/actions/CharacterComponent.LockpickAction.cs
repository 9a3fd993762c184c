/*
 * Sends a character to a locker and pits its skill against the lock. Activate sets the target and
 * starts the walk, Do takes the action points and starts the animation, and the callback Try ends
 * in Open or Fail, whose returned text becomes the analytics result. A companion goes the same
 * way, but speaks its outcome and returns results of its own.
 */
using static Zelk.CharacterStats;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Works on a lock. A companion does it when asked, and earns the experience.</summary>
    public sealed class LockpickAction : CharacterAction
    {
        const int Cost = 2;
        const float AboveLock = 2;

        readonly LockerComponent lockerComponent;

        public LockpickAction(LockerComponent locker) => (lockerComponent, _activationRange) = (locker, 0);

        public override void Activate(CharacterComponent owner)
        {
            SetTarget(owner, lockerComponent);
            var player = Game.World.PlayerCharacter;
            if (!owner.IsPlayer && player != null)
                player.Words.Say(Line("ask_"), Tone.Plain);
            GoToPoint(owner);
        }

        public override void Do(CharacterComponent owner)
        {
            // Lock level 0 means open, so nothing is paid or played for it.
            if (lockerComponent == null || lockerComponent.locker is not { lockLevel: not 0 })
                return;
            // Paid before the animation, so a failed attempt costs as much as a good one.
            owner.Character.AP -= Cost;
            owner.UseAnim(() => Try(owner), "Use");
        }

        static string Line(string kind) => Localization.Localize($"notification.tm_locker_help.{kind}{Rand.ForShow.Range(1, 5)}");

        static int SkillOf(CharacterComponent owner, Locker locker)
        {
            var stats = owner.Character.Stats;
            // An electronic lock takes half of each skill: Lockpick 60 and Science 40 give 30 + 20
            // = 50.
            return locker.lockType == Locker.LockType.Electronic ? (stats.Lockpick / 2) + (stats.Science / 2) : stats.Lockpick;
        }

        void Try(CharacterComponent owner)
        {
            // The lock is looked at again because it may have changed during the animation. A
            // refusal from TrySteal ends the attempt before any roll or event.
            if (lockerComponent == null || lockerComponent.locker is not { } locker || !owner.TrySteal(locker.fraction) || locker.lockLevel == 0)
                return;
            var world = Game.World;
            world.gameEvents.OnLockInteract(lockerComponent, GameEvents.LockInteractEventType.LockPick);
            var skill = SkillOf(owner, locker);
            var roll = GetDice(0, skill);
            // With lock level 80, half is 40: skill 30 fails whatever the roll or perk, while
            // skill 60 opens on a roll of 41 or more, or on any roll with SP_Lockpick.
            var half = locker.lockLevel / 2;
            var result = skill < half ? Fail(owner, "notification.locker.noskill", "noskill")
                : roll > half || owner.HasPerk(Perk.SP_Lockpick) ? Open(owner, locker)
                : Fail(owner, "notification.locker.fail", "failed");
            // Open has set the level to 0 by now, so the level tells success from failure. Too
            // little skill shows no popup.
            if (skill >= half)
                Popup(owner, locker.lockLevel == 0);
            world.SendAnalyticEvent("use_lockpick", new Dictionary<string, object> { ["target_id"] = lockerComponent.Name, ["result"] = result }, true, true, true);
        }

        static string Fail(CharacterComponent owner, string message, string result)
        {
            var world = Game.World;
            world.HUD.PlayUISound(world.HUD.m_Sounds.m_LockpickFail);
            if (owner.IsPlayer)
            {
                world.Msg(false, message);
                return result;
            }
            // A companion's failure is reported as one result, whichever reason was passed in.
            owner.Words.Say(Line("fail_"), Tone.Plain);
            return "help_failed";
        }

        string Open(CharacterComponent owner, Locker locker)
        {
            var world = Game.World;
            // Must be read before the level is cleared below; even the simplest lock brings 1
            // point.
            var exp = Math.Max(1, locker.lockLevel / LockerComponent.LevelsPerExperience);
            locker.lockLevel = 0;
            world.HUD.PlayUISound(world.HUD.m_Sounds.m_LockpickDone);
            if (owner.IsPlayer)
            {
                world.Msg(false, "notification.locker.open", world.GainExp(exp));
            }
            else
            {
                owner.Words.Say(Line("open_"), Tone.Plain);
                owner.Character.GetProtoStats()?.ExperiencePointsObservable.Inc(exp);
                owner.OnCollectExp(exp);
                owner.Words.Popup(Game.Format(Localization.Localize("popups.exp"), exp), Tone.Plain, 1);
            }
            world.gameEvents.OnLockInteract(lockerComponent, GameEvents.LockInteractEventType.LockCrack);
            // The unlock counts in the player's results even when a companion did the work.
            var player = world.PlayerCharacter;
            if (player != null)
                player.Character.results.AddData(CharacterResults.Data.Unlock, 1);
            return owner.IsPlayer ? "open" : "help_open";
        }

        void Popup(CharacterComponent owner, bool open)
        {
            var place = lockerComponent.Position + owner.GetWhoopPosition;
            // With a collider the text floats above its top, otherwise it stays at the height
            // computed from the position.
            if (lockerComponent.SceneObject.Get<Collider>().Exists(out var body))
                place.Y = body.Bounds.Max.Y + AboveLock;
            Words.PopupAt(Localization.Localize(open ? "popups.unlock" : "popups.fail"), open ? Tone.Success : Tone.Failure, place);
        }
    }
}
