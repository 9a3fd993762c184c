namespace Zelk;

/// <summary>
/// Where developers give the running game orders: a window with a log and a line to type. It obeys nobody until the word
/// is typed that unlocks it.
/// </summary>
public sealed partial class Console
{
    /// <summary>The setting that holds the word which unlocks the console.</summary>
    public const string UnlockKey = "ConsoleWord";

    const string UnlockWord = "grantmeconsoles";
    const string WindowTemplate = "Console";

    /// <summary>In debug builds nothing hurts the player.</summary>
    public static readonly ConsoleVariable<bool> godMode = new();

    static bool _initied;

    readonly ConsoleLog _log = new();

    SceneObject? _gameObject;
    InputField _input = null!;
    Label? _text;
    ScrollView? _list;
    bool _locked = true;

    /// <summary>How many lines are kept.</summary>
    public static int MAX_LOG_SIZE { get; set; } = 1024;

    /// <summary>How many lines are shown at once.</summary>
    public static int MAX_VISIBLE_LOG_SIZE { get; set; } = 1024;

    /// <summary>How much of a line counts.</summary>
    public static int MAX_INPUT_STRING_SIZE => 64;

    /// <summary>It is open, and keys go to it.</summary>
    public bool IsActive { get; private set; }

    public IReadOnlyList<string> Lines => _log.Lines;

    /// <summary>Opens or closes the window. The player's character takes no orders meanwhile.</summary>
    public void Toggle()
    {
        if (!IsActive && _gameObject == null)
            CreateWindow();
        if (_gameObject != null)
        {
            IsActive = !IsActive;
            ShowConsole(IsActive);
        }
        if (!IsActive && _gameObject != null)
        {
            _gameObject.Destroy();
            _gameObject = null;
        }
        if (Game.World.Player is { } player)
            player.LockInput = IsActive;
    }

    public void ShowConsole(bool visible)
    {
        if (_gameObject == null)
            return;
        _gameObject.SetActive(visible);
        if (!visible)
            return;
        if (!_initied)
        {
            RegisterTestConsoleCommands();
            RegisterConsoleVariables();
            _initied = true;
        }
        UpdateLog();
        _input.Activate();
    }

    /// <summary>Does what the line says.</summary>
    public void EnterPressed()
    {
        var line = _input.Text.Trim();
        ExecuteCommand(new ConsoleCommand(line.Length > MAX_INPUT_STRING_SIZE ? line[..MAX_INPUT_STRING_SIZE] : line));
    }

    public void DeveloperMode() => _locked = false;

    public void ExecuteCommand(ConsoleCommand command)
    {
        if (!IsActive)
            return;
        _locked &= !Application.IsDebugBuild && command.command != Preferences.GetText(UnlockKey, UnlockWord);
        _commandHistory.Add(command);
        AddToLog(Answer(command));
        // A command that closes the console has no line left to type in.
        if (_input == null)
            return;
        _input.Text = "";
        if (IsActive)
            _input.Activate();
    }

    public void AddToLog(string str)
    {
        _log.Add(str);
        UpdateLog();
        if (_list != null)
            _list.VerticalPosition = 0;
    }

    /// <summary>The engine tells what it logs while the window is there.</summary>
    public void HandleLog(string logString, string stackTrace, LogKind type) => AddToLog("\nEngineLog:" + logString);

    public void PageUp() => Page(-1);

    public void PageDown() => Page(1);

    string Answer(ConsoleCommand command)
    {
        var word = command.command.ToLowerInvariant();
        if (!_locked && CommandDelegate.TryGetValue(word, out var handler))
            return Run(handler, command);
        if (_locked || !ConsoleVariables.TryGetValue(word, out var variable))
            return $"\n!!! {command.command} command not found!!!";
        if (command.args.Length == 0)
            return "\n <<< " + variable.GetValue();
        variable.SetValue(command.args[0]);
        return "";
    }

    static string Run(ConsoleCommandHandler handler, ConsoleCommand command)
    {
        try
        {
            var result = handler(command);
            var answer = result is null ? "" : result.Contains('\n') ? "\n <<< " + result : $"\n <<< <color=red>{result}</color>";
            return "\n >>> " + command.GetFormated + answer;
        }
        catch (Exception e)
        {
            Log.Error("Console command exception: " + e.Message);
            return "";
        }
    }

    /// <summary>Where all lines are in the window, it is the window that moves.</summary>
    void Page(int lines)
    {
        if (_log.Page(lines))
        {
            UpdateLog();
            return;
        }
        if (_list == null)
            return;
        var (seen, all) = (_list.ViewPort!.Size.Y, _list.Content!.Size.Y);
        if (all > seen)
            _list.VerticalPosition = Maths.Clamp01(_list.VerticalPosition - (lines * seen / (all - seen)));
    }

    void UpdateLog()
    {
        if (_text != null)
            _text.Text = _log.Show();
    }

    /// <summary>It is hidden at first.</summary>
    void CreateWindow()
    {
        var template = ResourceManager.Load<Template>(WindowTemplate, ResourceManager.EXT_TEMPLATE);
        if (template == null)
            return;
        var canvas = Game.World.HUD.GetDebugCanvas;
        _gameObject = canvas == null ? template.Instantiate() : template.Instantiate(canvas.SceneObject);
        _gameObject.SiblingIndex = 0;
        _input = _gameObject.GetInChildren<InputField>(inactiveToo: true)!;
        _text = _gameObject.Get<TextHolder>().Exists(out var holder) ? holder.Text : null;
        _list = _gameObject.GetInChildren<ScrollView>(inactiveToo: true);
        ShowConsole(false);
    }
}
