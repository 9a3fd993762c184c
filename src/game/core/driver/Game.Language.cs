namespace Zelk;

public sealed partial class Game
{
    public void SetPlayerNameBiography()
    {
        PlayerName = Localization.Localize("character.player.short");
        PlayerBiography = Localization.Localize("character.player.full");
    }

    /// <summary>In play the name is the player's own; before that it is a word like any other.</summary>
    public void OnChangeLanguage()
    {
        GamepadHelp.UpdateAll();
        if (cameraControl != null && cameraControl.MainMenuMode)
            SetPlayerNameBiography();
    }

    /// <summary>The command line may name a language, and a folder with texts to try out.</summary>
    static void SetUpLanguage()
    {
        var (arguments, language) = (Application.CommandLine, "");
        for (var i = 0; i + 1 < arguments.Count; i++)
        {
            if (arguments[i] == "-lang")
                language = arguments[++i];
            else if (arguments[i] == "-ldir")
                Localization.CustomDirectory = arguments[++i];
        }
        Localization.Setup(language, true);
    }
}
