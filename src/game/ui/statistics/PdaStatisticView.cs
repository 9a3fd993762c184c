/*
 * Fills a page with the figures of the character in the storage. OnEnable subscribes to changes of
 * character and draws the present one; Setup then hands its results to the ShowWeapon, ShowFights
 * and ShowCounters steps. The quest figures come from Game.World and are the same for whichever
 * character is shown. The counters themselves are not followed, so they are read again only when
 * the character changes or the page is enabled.
 */
using System.Globalization;
using static Zelk.CharacterResults;

namespace Zelk;

/// <summary>The deeds of one character on one page.</summary>
public sealed class PdaStatisticView : Component
{
    const string EmpltyValue = StatisticFigures.Empty;

    CharacterComponetStorage _storage = null!;
    LocText _timeInGame = null!;
    LocText _favouriteWeapon = null!;
    LocText _ammo = null!;
    LocText _accuracy = null!;
    LocText _dmgDealt = null!;
    LocText _dmgRec = null!;
    LocText _dmgMax = null!;
    LocText _attacks = null!;
    LocText _attacksSucc = null!;
    LocText _questTaken = null!;
    LocText _questDone = null!;
    LocText _falls = null!;
    LocText _alco = null!;
    LocText _meds = null!;
    LocText _ciggs = null!;
    LocText _ganja = null!;
    LocText _beetroot = null!;
    LocText _money = null!;
    LocText _items = null!;
    LocText _battlesCount = null!;
    LocText _locksPicked = null!;
    LocText _receiptsLearned = null!;
    LocText _itemsCreated = null!;
    LocText _locationsFound = null!;
    LocText _fishesCatched = null!;
    LocText _partners = null!;
    LocText _kills = null!;
    LocText _crits = null!;
    Picture _weaponIcon = null!;
    Slider _questsProgress = null!;
    Slider _dmgProgress = null!;
    Picture _attacksProgress = null!;

    IDisposable? _characterSubscription;

    public void Setup(CharacterComponent? cc)
    {
        // With no character the texts stay as they were.
        if (cc == null)
            return;
        var results = cc.Character.results;
        _timeInGame.SetTextValues(StatisticFigures.TimeInGame(results));
        ShowWeapon(StatisticFigures.FindWeapon(results));
        ShowFights(results);
        ShowQuests(Game.World.quest);
        ShowCounters(results);
    }

    public string GetIntValue(CharacterResults results, Data param) => Count(results.GetData(param));

    protected override void OnEnable()
    {
        // Keeps a repeated enable from leaving two subscriptions. OnDisable does not clear the
        // field, so the same one may be disposed twice.
        _characterSubscription?.Dispose();
        _characterSubscription = _storage.CharacterComponent.Subscribe(Setup);
        Setup(_storage.CharacterComponent.Value);
    }

    protected override void OnDisable() => _characterSubscription?.Dispose();

    /// <summary>
    /// Zero and below read as "--", and 1 is the first count written as a number.
    /// </summary>
    static string Count(long count) => count < 1 ? EmpltyValue : count.ToString(CultureInfo.InvariantCulture);

    void ShowWeapon(WeaponProto? weapon)
    {
        _weaponIcon.Sprite = weapon == null ? null : weapon.Icon.Get();
        // With no weapon there is no sprite either, so alpha 0 hides the empty picture.
        _weaponIcon.Color = Color.White with { A = weapon == null ? 0 : 1 };
        _favouriteWeapon.SetTextValues(weapon == null ? EmpltyValue : weapon.Caption);
    }

    void ShowFights(CharacterResults results)
    {
        // Data.DamageTaken is the damage this character dealt, and DamageReceived what they
        // suffered. Mixing them up would swap both labels and turn the progress bar round.
        var (attacks, dealt, received) = (results.GetData(Data.TargetAttack), results.GetData(Data.DamageTaken), results.GetData(Data.DamageReceived));
        var accuracy = StatisticFigures.Accuracy(results);
        _ammo.SetTextValues(results.GetData(Data.AmmoCount));
        // The format rounds, so 2 hits in 3 attacks read 67%.
        _accuracy.SetTextValues($"{accuracy * 100:0}%");
        _attacks.SetTextValues(attacks);
        _attacksSucc.SetTextValues(results.GetData(Data.TargetHit));
        _attacksProgress.FillTo(accuracy, GameConstants.PDA_VALUE_CHANGE_DURATION);
        _dmgDealt.SetTextValues(dealt);
        _dmgRec.SetTextValues(received);
        _dmgMax.SetTextValues(results.GetData(Data.DamageMax));
        // Dealing 300 and receiving 100 puts the slider at 0.75. With no damage either way, Share
        // returns 0.
        _dmgProgress.ValueTo(StatisticFigures.Share(dealt, dealt + received), GameConstants.PDA_VALUE_CHANGE_DURATION);
        // Integer arithmetic: multiplying first keeps the percentage, and the rest is cut off, so
        // 2 crits in 3 attacks read 66%. The check keeps a character without attacks from dividing
        // by zero.
        _crits.SetTextValues(attacks < 1 ? EmpltyValue : $"{results.GetData(Data.Crits) * 100 / attacks}%");
        _kills.SetTextValues(Count(results.Kills.Values.Sum()));
    }

    void ShowQuests(Quest quest)
    {
        var (all, done) = (quest.Quests.Count, quest.GetDoneCount());
        _questTaken.SetTextValues(all);
        _questDone.SetTextValues(done);
        // 3 done of 12 gives 0.25, and an empty quest list gives 0.
        _questsProgress.ValueTo(StatisticFigures.Share(done, all), GameConstants.PDA_VALUE_CHANGE_DURATION);
    }

    void ShowCounters(CharacterResults results)
    {
        // Goes through GetIntValue, so a counter at 0 shows "--" here, whereas the ammo, attack
        // and damage figures in ShowFights show 0.
        void Show(LocText text, Data counter) => text.SetTextValues(GetIntValue(results, counter));

        // Labels and counters do not always share a name, as here or with _locksPicked and Unlock,
        // so check the pair when adding one.
        Show(_falls, Data.Stun);
        Show(_alco, Data.Alcohol);
        Show(_meds, Data.Drugs);
        Show(_ciggs, Data.Ciggy);
        Show(_ganja, Data.Ganja);
        Show(_beetroot, Data.Svekla);
        Show(_money, Data.CollectMoney);
        Show(_items, Data.Items);
        Show(_battlesCount, Data.Battles);
        Show(_locksPicked, Data.Unlock);
        Show(_receiptsLearned, Data.Recipes);
        Show(_itemsCreated, Data.Craft);
        Show(_locationsFound, Data.Locations);
        Show(_fishesCatched, Data.CatchFish);
        Show(_partners, Data.Sex);
    }
}
