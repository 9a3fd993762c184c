namespace Zelk;

/// <summary>Hands what happens in the game to the steps of the tutorial, and knows everything they can point out.</summary>
public sealed class TutorialController
{
    readonly Dictionary<string, ITutorialItem> _activeUIItems = [];

    /// <summary>What a lesson leaves out to be short, with the lesson's id.</summary>
    readonly Dictionary<ITutorialItem, string> later = [];

    /// <summary>Popups that one event brings come in this order.</summary>
    readonly List<ITutorialStep> _steps =
    [
        new TutorialStep1(), new TutorialStep1_2(), new TutorialPdaMainStep(), new TutorialStep3(), new TutorialSkinningStep(), new TutorialLootStep(),
        new TutorialInventoryStep(), new TutorialStepCraft(), new TutorialReloadStep(), new TutorialQuestsButtonStep(), new TutorialStep9(),
        new TutorialRadiationStep(), new TutorialPoisonStep(), new TutorialBarterStep(), new TutorialOpenBarterStep(),
        new TutorialDogFeedPrepareStep(), new TutorialDogFeedEquipStep(), new TutorialDogFeedStep(), new TutorialCampfireStep(), new TutorialHungerStep(),
        new TutorialSafeStep(), new TutorialGeneratorStep(), new TutorialGeneratorHintStep(), new TutorialBattleStep(),
        new TutorialBattlWithJoystickStep(), new TutorialBattlWithoutJoystickStep(), new TutorialEggsStep(), new TutorialPdaCharsStep(),
        new TutorialPdaSkillsStep(), new TutorialPdaRestStep(), new TutorialKeyStep(), new TutorialTntLoot(), new TutorialTntUse(), new TutorialTntDrop(),
        new TutorialStepExperiment(), new TutorialStepReceipt(), new TutorialStepCraftSuccess(), new TutorialLevelUp(), new TutorialJam(),
        new TutorialHeal(), new TutorialHealInventory(),
    ];

    public void Init()
    {
        foreach (var step in _steps)
            step.Init();
    }

    /// <summary>Every step hears every event; several may have something to say about one.</summary>
    public void HandleEvent(TutorialEvent e)
    {
        if (GameSettings.GetTutorialDisable || Game.World.PlayerCharacter == null)
            return;
        foreach (var step in _steps)
            step.HandleEvent(e);
    }

    /// <summary>For a player who knows it all: no step explains anything by itself any more in this game. The overview behind the question mark stays.</summary>
    public void Skip(CharacterComponent player)
    {
        foreach (var step in _steps)
            player.Entity!.AddKey(TutorialHelpers.FinishedKey(step.Id));
        RegisterAll();
    }

    /// <summary>Another game takes the place of this one, and its player may have to learn all that still waits here.</summary>
    public void Forget()
    {
        Game.World.HUD.TutorialOverlay.Forget();
        foreach (var step in _steps)
            if (step is TutorialStepBase known)
                known.Forget();
    }

    public void RegisterItem(ITutorialItem item) => _activeUIItems[item.Id] = item;

    /// <summary>Registers it as soon as a lesson is over that leaves it out.</summary>
    public void RegisterAfter(string lesson, ITutorialItem item)
    {
        if (IsOver(lesson))
            RegisterItem(item);
        else
            later[item] = lesson;
    }

    /// <summary>A lesson is over.</summary>
    public void RegisterLater()
    {
        foreach (var (item, lesson) in later)
            if (IsOver(lesson))
            {
                later.Remove(item);
                RegisterItem(item);
            }
    }

    /// <summary>Who asks before the lesson has come is told all the same.</summary>
    public void RegisterAll()
    {
        foreach (var item in later.Keys)
            RegisterItem(item);
    }

    /// <summary>The answer is put together, and lessons still to come are as short as ever.</summary>
    public void LeaveOut()
    {
        foreach (var item in later.Keys)
            ForgetItem(item);
    }

    public void UnregisterItem(ITutorialItem item)
    {
        later.Remove(item);
        _activeUIItems.Remove(item.Id);
    }

    /// <summary>For one that is gone, whose id may be another's by now.</summary>
    public void ForgetItem(ITutorialItem item)
    {
        if (ReferenceEquals(_activeUIItems.GetValueOrDefault(item.Id), item))
            _activeUIItems.Remove(item.Id);
    }

    /// <summary>Also what a lesson still leaves out: whoever asks for one thing alone needs it now.</summary>
    public ITutorialItem? GetItem(string name)
    {
        if (_activeUIItems.TryGetValue(name, out var item))
            return item;
        foreach (var waiting in later.Keys)
            if (waiting.Id == name)
                return waiting;
        Log.Error($"Try get not exist item '{name}'");
        return null;
    }

    public List<ITutorialItem> GetItems() => [.. _activeUIItems.Values];

    /// <summary>Those that are there, in the order of their names.</summary>
    public List<ITutorialItem> GetItems(string[] names)
    {
        var found = new List<ITutorialItem>();
        foreach (var name in names)
            if (_activeUIItems.TryGetValue(name, out var item))
                found.Add(item);
        return found;
    }

    static bool IsOver(string lesson) => GameSettings.GetTutorialDisable || TutorialHelpers.CheckStepCompletition(lesson);
}
