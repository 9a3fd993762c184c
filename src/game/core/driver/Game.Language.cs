namespace Zelk;

public sealed partial class Game
{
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
