using System.Globalization;
using JSon;
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>For who would rather meet the world than make somebody up: people who are ready to go.</summary>
public sealed class DemoNewGame : Component
{
    /// <summary>A record of each, with what they have noted so far.</summary>
    TextAsset[] _playerDefines = [];

    /// <summary>The face of each.</summary>
    int[] _avaIdx = [];

    string _startLevelName = "";
    LocText _selectedInfo = null!;

    /// <summary>Shows in the scene who is chosen.</summary>
    NewGameFigure? _figure;

    [NonSerialized]
    int _selectedIdx = 2;

    public void Select(int idx)
    {
        _selectedIdx = idx;
        _selectedInfo.SetKeyValues(idx.ToString(CultureInfo.InvariantCulture));
        if (_figure != null)
            _figure.Show(_avaIdx[idx], BundleHUD.Bundle.None, _playerDefines[idx].Text);
    }

    public void StartGame()
    {
        var world = Game.World;
        FirstLevel.Prepare();
        world.SetGameDifficult(Game.GameDifficult.Casual);
        world.PlayerAva = _avaIdx[_selectedIdx];
        if (world.PlayerCharacter.Exists(out var before) && AvaProto.Find(world.PlayerAva).Exists(out var looks))
            looks.GiveTo(before.Character);
        world.LoadNewPlayer();
        var record = _playerDefines[_selectedIdx].Text;
        if (GameUtils.FindInLevel("Player").Exists(out var made) && made.Get<CharacterComponent>().Exists(out var player))
        {
            player.LoadEntity(record);
            var perks = player.Character.GetProtoStats()!.PerksObservable;
            perks.Remove(Perk.Prologue);
            perks.Remove(Perk.PrologueStun);
        }
        // They have chosen their perks already.
        world.freePerkPoints.Set(0);
        world.notebook.Deserialize(JParser.Parse(record)!["notebook"]);
        world.PlayerName = Localization.Localize("mobile.demo.char_name_" + _selectedIdx.ToString(CultureInfo.InvariantCulture));
        world.quest.StartQuest("DEMO.MAIN");
        world.worldTime.ClearTimers();
        world.SendAnalyticEvent("start_game", [], true, true, false);
        SceneObject.SetActive(false);
        world.HUD.ShowVideo("DemoIntro", _startLevelName, "EnterPoint", true, true);
    }

    protected override void OnEnable() => Select(2);
}
