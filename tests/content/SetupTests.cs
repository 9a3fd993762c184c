using System.Diagnostics;
using Xunit;
using Zelk.Engine.Tests;

namespace Zelk.Content.Tests;

/// <summary>Runs the set-up script on a machine of its own making: commands that only play their part.</summary>
public sealed class SetupTests : IDisposable
{
    readonly DirectoryInfo commands = Directory.CreateTempSubdirectory("vessaro-setup");

    public void Dispose() => commands.Delete(true);

    [Theory]
    [InlineData("10.0.100", "none", "0", "", 0, "")]
    [InlineData("10.0.100", "libgl1", "0", "", 0, "Installing libgl1\n")]
    [InlineData("8.0.100", "libgl1", "0", "", 1, "Vessaro needs the .NET SDK 10 and found 8.0.100. Install it with: ")]
    [InlineData("", "libgl1", "0", "", 1, "Vessaro needs the .NET SDK 10 and found none. Install it with: ")]
    [InlineData("10.0.100", "libgl1", "1000", "", 1, "Vessaro needs packages that this account may not install. As root, run: apt-get update; apt-get install libgl1\n")]
    [InlineData("10.0.100", "libgl1", "0", "No network", 1, "Installing libgl1\nVessaro needs packages that could not be installed (No network). As root, run: apt-get update; apt-get install libgl1\n")]
    public void Set_up_installs_what_is_missing_or_says_what_mends_it(string sdk, string missing, string user, string fault, int exitCode, string says)
    {
        Command("dotnet", $"[ -z '{sdk}' ] || echo '{sdk} [/sdk]'");
        Command("dpkg-query", $"[ \"${{!#}}\" = {missing} ] || echo installed");
        Command("id", $"echo {user}");
        Command("sudo", "exit 1");
        Command("apt-get", $"echo \"$@\" >>'{commands}/installed'; [ -z '{fault}' ] || {{ echo 'E: {fault}'; exit 100; }}");

        var start = new ProcessStartInfo("bash", ["-c", $"chmod +x '{commands}'/* && tools/setup 2>&1 </dev/null"]) { WorkingDirectory = ProjectFolder.Path, RedirectStandardOutput = true };
        start.Environment["PATH"] = $"{commands}:{start.Environment["PATH"]}";
        using var setup = Process.Start(start)!;
        var said = setup.StandardOutput.ReadToEnd();
        setup.WaitForExit();

        Assert.StartsWith(says, said);
        Assert.Equal(says.Length == 0, said.Length == 0);
        Assert.Equal(exitCode, setup.ExitCode);
        var installed = Path.Combine(commands.FullName, "installed");
        Assert.Equal(says.StartsWith("Installing"), File.Exists(installed) && File.ReadAllText(installed).TrimEnd().EndsWith(" libgl1"));
    }

    void Command(string name, string script) => File.WriteAllText(Path.Combine(commands.FullName, name), "#!/bin/bash\n" + script + "\n");
}
