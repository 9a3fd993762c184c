/*
 * Holds the ways through the story as scripts of places, people and answers, and plays one of them
 * into a list of stages. Travel makes a Traveller, leads it through the lessons that the ways
 * share, runs Steps and gathers a Stage at each Note. An action is usually wrapped in Do, which
 * saves before it, rests after it and repeats it from its start after a death. The order of steps
 * matters, since they play one after another in the same game.
 */
namespace Zelk.Journeys;

/// <summary>One way through the whole story, by somebody of one trade.</summary>
public sealed record Way(string Name, string Character, Action<Traveller> Steps)
{
    /// <summary>
    /// A name may stand here just once, as callers look it up with Single; the second value names
    /// the ready-made character that Traveller loads.
    /// </summary>
    public static readonly Way[] All =
    [
        new("talker", "Trader", Talker),
        new("fighter", "Brawler", Fighter),
        new("thief", "Mechanic", Thief),
    ];

    /// <summary>From the first lesson to an end, with a look into the bag at each place.</summary>
    public List<Stage> Travel(Game.GameDifficult difficulty, int seed)
    {
        using var t = new Traveller(Character, difficulty, seed);
        var stages = new List<Stage>();
        // Has to come before the first Note, since a place noted without a listener is lost.
        t.Noted += place => stages.Add(Stage.Of(place, t));
        t.Do(() => t.Leave("ToRoad", "Beginning"));
        t.Do(() =>
        {
            t.Leave("ToCamp", "Camp");
            // This talk opens without the traveller's doing, hence Say and not Talk, which would
            // first walk up to somebody.
            t.Until(() => Game.World.HUD.Dialog.InDialog, 40, "nobody turns to the newcomer");
            t.Say("count.milena", "ask_who", "ask_nought", "accept", "thanks");
        });
        t.Note("lessons");
        Steps(t);
        t.Note("end");
        return stages;
    }

    /// <summary>Never shoots first, and asks everybody.</summary>
    static void Talker(Traveller t)
    {
        // The last answer of a list has to close the talk: Say waits five seconds for that and
        // then throws.
        t.Do(() => t.Talk("Cook", "talks.cook", "eat", "leave"));
        // Kept as one step, because Rest comes between steps and may eat fish from the bag when
        // hunger is over 700.
        t.Do(() =>
        {
            t.Talk("Scout", "talks.scout", "ask", "ask_wolves", "accept_sums", "leave");
            t.Trade("Wanderer", ("Fish", 3));
            t.Use("Ridge_Log");
        });
        t.Do(() => t.Talk("Scout", "talks.scout", "say_fed", "leave"));
        Tap(t, "persuade", "tell");
        t.Do(() => t.Talk("Cook", "talks.cook", "ask_bowls", "accept_bowls", "leave"));
        t.Do(() => t.Talk("Lidia", "talks.lidia", "ask_bowl", "ask_from", "share", "leave"));
        t.Do(() => t.Talk("Cook", "talks.cook", "say_shared", "leave"));
        t.Do(() => t.Talk("Guard", "talks.guard", "ask_awake", "accept_tokens", "leave"));
        // The answer with "?" is skipped when the talk is already over or doesn't offer it; the
        // others are chosen without such a check.
        t.Do(() => t.Talk("Youth", "talks.youth", "brass", "push", "keep", "?leave"));
        t.Do(() => t.Talk("Guard", "talks.guard", "say_miscounted", "leave"));
        Errands(t);
        t.Note("camp");
        t.Do(() => t.Go("Street"));
        t.Do(() => t.Talk("Keeper", "talks.keeper", "ask_horn", "let_be", "leave"));
        t.Note("street");
        t.Do(() => t.Go("Landing"));
        t.Do(() => t.Talk("Lantern", "road.pedlar", "ask_planks", "say_nine", "leave"));
        t.Do(() => t.Trade("Lantern"));
        t.Note("landing");
        t.Do(() => t.Go("ShoreHouse"));
        t.Do(t.AwaitDay);
        // The key ask_clock is looked up as #talks.danek.ask_clock, while the one that starts with
        // "#" is taken whole.
        t.Do(() => t.Talk("Danek", "talks.danek", "ask_clock", "ask_twelfth", "#count.danek.say_sits", "leave"));
        t.Note("shore house");
        t.Do(() => t.Go("LastWater"));
        t.Do(() => t.Talk("Havel", "water.havel", "ask_who", "join", "joined_go"));
        t.Do(() => t.Use("Drain_Tap"));
        t.Do(() => t.Talk("Runa", "water.runa", "ask_nests", "accept", "say_left", "leave"));
        t.Note("last water");
        t.Do(() => t.Go("Camp"));
        t.Do(() => t.Talk("Wanderer", "talks.trader", "say_silent", "ask_nine", "leave"));
        t.Do(() => t.Talk("Wanderer", "talks.trader", "say_boat", "give_planks", "leave"));
        Prepare(t);
        End(t, "road");
    }

    /// <summary>Goes for whoever stands in the way, and sells what they had.</summary>
    static void Fighter(Traveller t)
    {
        Errands(t);
        t.Do(() => t.Talk("Cook", "talks.cook", "ask_bowls", "accept_bowls", "leave"));
        t.Do(() => t.Talk("Lidia", "talks.lidia", "ask_bowl", "tell", "tell_go"));
        t.Do(() => t.Talk("Cook", "talks.cook", "say_gone", "leave"));
        t.Do(() => t.Talk("Scout", "talks.scout", "ask", "ask_wolves", "accept_sums", "leave"));
        // A step for each wolf: a death repeats one fight, not three, and Rest comes between them.
        foreach (var foe in (string[])["Wolf_3", "Wolf_1", "Wolf_2"])
            t.Do(() => t.Attack(foe));
        t.Do(() => t.Talk("Scout", "talks.scout", "say_shot", "leave"));
        Prepare(t);
        foreach (var foe in (string[])["Stray_1", "Stray_2"])
            t.Do(() => t.Attack(foe));
        t.Do(() => Loot(t, "Stray_1", "Stray_2"));
        Prepare(t);
        t.Note("camp");
        t.Do(() => t.Go("Street"));
        foreach (var foe in (string[])["Stray_Crates", "Stray_Road", "Stray_Barrier", "Stray_Barrels"])
            t.Do(() => t.Attack(foe));
        t.Do(() => Loot(t, "Stray_Crates", "Stray_Road", "Stray_Barrier", "Stray_Barrels", "Loot"));
        // If no battle is left, the wait in Fight ends at once and only its care for wounds
        // remains.
        t.Do(t.Fight);
        t.Do(() => t.Talk("Keeper", "talks.keeper", "ask_horn", "put_back", "leave"));
        t.Note("street");
        t.Do(() => t.Go("Landing"));
        t.Do(() => t.Trade("Lantern"));
        t.Do(() => t.Talk("Lantern", "road.pedlar", "ask_planks", "pay", "leave"));
        t.Note("landing");
        t.Do(() => t.Go("Camp"));
        t.Do(() => t.Talk("Wanderer", "talks.trader", "say_sounds", "end_sounds"));
        t.Do(() => t.Talk("Wanderer", "talks.trader", "say_boat", "give_planks", "leave"));
        Prepare(t);
        t.Do(() => t.Talk("Guard", "talks.guard", "ask_way", "say_price", "leave"));
        End(t, "tide");
    }

    /// <summary>Takes what nobody looks at, and opens what is shut.</summary>
    static void Thief(Traveller t)
    {
        Errands(t);
        Tap(t, "show_clay", "keep_quiet");
        t.Do(t.AwaitNight);
        // What Take returns is dropped, so a theft that fails goes by silently and the way goes
        // on.
        t.Do(() => t.Take("Crate_Yard"));
        // Pick makes forty tries at most; if the lock still holds it throws, and Do doesn't catch
        // that.
        t.Do(() => t.Pick("Workshop_Door"));
        t.Do(() => t.Take("Crate_Workshop"));
        t.Do(() => t.Take("Crate_Gate"));
        t.Do(() => t.Pick("Dial_Locker"));
        t.Do(t.AwaitDay);
        t.Do(() => t.Talk("Guard", "talks.guard", "ask_awake", "accept_tokens", "leave"));
        // The file has its price. Whoever can't talk has a tin from the yard.
        t.Do(() => t.Talk("Youth", "talks.youth", "brass", "push", "?smoke", "buy", "leave"));
        t.Do(() => t.Talk("Guard", "talks.guard", "say_stopped", "leave"));
        Prepare(t);
        t.Note("camp");
        t.Do(() => t.Go("Street"));
        t.Do(() => t.Talk("Keeper", "talks.keeper", "ask_horn", "give_cell", "leave"));
        t.Note("street");
        t.Do(() => t.Go("Landing"));
        t.Do(() => t.Take("Reserve"));
        t.Do(() => t.Take("Lost_Luggage"));
        t.Do(() => t.Trade("Lantern"));
        t.Note("landing");
        t.Do(() => t.Go("ShoreHouse"));
        t.Do(() => t.Pick("House_Door"));
        t.Do(() => t.Take("Shore_Chest"));
        t.Do(() => t.Use("Shed_Car"));
        t.Note("shore house");
        t.Do(() => t.Go("Camp"));
        t.Do(() => t.Talk("Wanderer", "talks.trader", "say_sounds", "end_sounds"));
        t.Do(() => t.Talk("Wanderer", "talks.trader", "say_boat", "?give_parts", "?give_stolen", "leave"));
        Prepare(t);
        End(t, "chair");
    }

    static void Tap(Traveller t, string how, string then)
    {
        t.Do(() => t.Talk("Cook", "talks.cook", "ask_soup", "ask_nails", "accept", "go"));
        t.Do(() => t.Talk("Mechanic", "talks.mechanic", "", "ask_stop", "?give_tape", "leave"));
        t.Do(() => t.Talk("Guard", "talks.guard", "accuse", how, then, "leave"));
        // The last word to the guard picks what the cook hears: "tell" leads to say_truth,
        // ask_next and take_pay, any other, such as "keep_quiet", to say_lie and take_pay.
        t.Do(() => t.Talk("Cook", "talks.cook", then == "tell" ? ["say_truth", "ask_next", "take_pay"] : ["say_lie", "take_pay"]));
    }

    /// <summary>What everybody is asked in the camp.</summary>
    static void Errands(Traveller t)
    {
        t.Do(() => t.Talk("Wanderer", "talks.trader", "ask_answer", "accept_horn", "leave"));
        t.Do(() => t.Talk("Wanderer", "talks.trader", "ask_boat", "ask_float", "accept_boat", "leave"));
        t.Do(() => t.Trade("Wanderer"));
    }

    /// <summary>
    /// Turns loot into supplies: Trade sells weapons, uniforms and explosives first, then fills up
    /// food and medicine to four each, as far as tokens and stock reach.
    /// </summary>
    static void Prepare(Traveller t)
    {
        t.Do(() => t.Talk("Cook", "talks.cook", "?eat", "leave"));
        t.Do(() => t.Trade("Wanderer"));
    }

    /// <summary>
    /// Called inside one Do: a death halfway brings back the save, and the looting starts with the
    /// first name again.
    /// </summary>
    static void Loot(Traveller t, params string[] dead)
    {
        foreach (var one in dead)
            t.Take(one);
    }

    static void End(Traveller t, string end)
    {
        t.Do(() => t.Go("Dam"));
        // With Memo_Code in the bag Enter sets the lock to zero, otherwise it has to pick it.
        t.Do(() => t.Enter("Code_Door"));
        // Without fuel it only says what it wants, and then it has to be cranked.
        t.Do(() => t.Use("Generator"));
        t.Do(() => t.Use("Generator"));
        t.Note("dam");
        // The end makes two keys: "tide" gives say_tide and do_tide. This talk stands outside Do,
        // so nothing is saved before it, no Rest follows, and a death in it would leave Travel as
        // an exception.
        t.Talk("Twelfth", "dam.twelfth", "ask_count", "ask_nought", "ask_choice", "say_" + end, "do_" + end);
    }
}
