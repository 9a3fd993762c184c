/*
 * Runs tools/setup in a real bash, but with a PATH that begins with a temporary folder of small
 * scripts. Command writes those scripts, and SetUp makes them executable, starts the script and
 * returns its output and exit code. One test keeps the real PATH behind the folder and plays a
 * system with apt-get; the other leaves only the folder, so that a tool is missing unless it was
 * put there. Commands must therefore be written before SetUp is called.
 */
using System.Diagnostics;
using Xunit;
using Zelk.Engine.Tests;

namespace Zelk.Content.Tests;

/// <summary>Runs the set-up script on a machine of its own making: commands that only play their part.</summary>
public sealed class SetupTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each row of data, so no row sees the commands of another.
    /// </summary>
    readonly DirectoryInfo commands = Directory.CreateTempSubdirectory("vessaro-setup");

    public void Dispose() => commands.Delete(true);

    [Theory]
    [InlineData("10.0.100", "none", "0", "", 0, "")]
    [InlineData("10.0.100", "libgl1", "0", "", 0, "Installing libgl1\n")]
    [InlineData("8.0.100", "libgl1", "0", "", 1, "Vessaro needs the .NET SDK 10 and found 8.0.100. Install it with: ")]
    [InlineData("", "libgl1", "0", "", 1, "Vessaro needs the .NET SDK 10 and found none. Install it with: ")]
    [InlineData("10.0.100", "libgl1", "1000", "", 1, "Vessaro needs packages that this account may not install. As root, run: apt-get update; apt-get install libgl1\n")]
    [InlineData("10.0.100", "libicu[0-9][0-9]", "1000", "", 1, "Vessaro needs packages that this account may not install. As root, run: apt-get update; apt-get install 'libicu[0-9][0-9]'\n")]
    [InlineData("10.0.100", "libgl1", "0", "No network", 1, "Installing libgl1\nVessaro needs packages that could not be installed (No network). As root, run: apt-get update; apt-get install libgl1\n")]
    public void Set_up_installs_what_is_missing_or_says_what_mends_it(string sdk, string missing, string user, string fault, int exitCode, string says)
    {
        // With an empty sdk the command prints nothing and still succeeds, which stands for a
        // dotnet without an SDK.
        Command("dotnet", $"[ -z '{sdk}' ] || echo '{sdk} [/sdk]'");
        // Looks at the last argument only: the missing package gets no answer, others get
        // "installed". No package is called "none", so that row lacks nothing.
        Command("dpkg-query", $"[ \"${{!#}}\" = '{missing}' ] || echo installed");
        Command("id", $"echo {user}");
        Command("sudo", "exit 1");
        // Notes its arguments in a file, as proof of what was asked for, before it fails with code
        // 100 if there is a fault.
        Command("apt-get", $"echo \"$@\" >>'{commands}/installed'; [ -z '{fault}' ] || {{ echo 'E: {fault}'; exit 100; }}");

        var (said, ended) = SetUp("", ":" + Environment.GetEnvironmentVariable("PATH"));
        Assert.StartsWith(says, said);
        // Any text starts with an empty one, so silence has to be checked separately.
        Assert.Equal((says.Length == 0, exitCode), (said.Length == 0, ended));
        var installed = Path.Combine(commands.FullName, "installed");
        // The row without network belongs here too: its attempt to install libgl1 must have been
        // made, though it failed.
        Assert.Equal(says.StartsWith("Installing"), File.Exists(installed) && File.ReadAllText(installed).TrimEnd().EndsWith(" libgl1"));
    }

    [Theory]
    [InlineData("x86_64", "", "none", "")]
    [InlineData("x86_64", "dnf", "none", "")]
    [InlineData("x86_64", "", "libXi", "Vessaro needs these, which your system's package tool can install: libXi\n")]
    [InlineData("x86_64", "dnf", "libGL libXi", "Vessaro needs libGL libXi. As root, run: dnf install mesa-libGL libXi\n")]
    [InlineData("x86_64", "pacman", "libicuuc Xvfb", "Vessaro needs libicuuc Xvfb. As root, run: pacman -S icu xorg-server-xvfb\n")]
    [InlineData("x86_64", "zypper", "libX11 libasound", "Vessaro needs libX11 libasound. As root, run: zypper install libX11-6 libasound2\n")]
    [InlineData("x86_64", "apk", "libfontconfig", "Vessaro needs libfontconfig. As root, run: apk add fontconfig\n")]
    [InlineData("aarch64", "", "none", "Vessaro has no window on this processor, aarch64: on Linux its library for that exists for x64 only.\n")]
    public void Without_the_package_tools_of_Debian_it_asks_for_the_libraries_themselves(string processor, string packages, string missing, string says)
    {
        // PATH holds nothing but the folder here, so even plain tools need a script that passes
        // the call on to /usr/bin.
        foreach (var tool in (string[])["bash", "cut", "dirname", "echo", "grep", "xargs"])
            Command(tool, $"exec /usr/bin/{tool} \"$@\"");
        // Its installer puts the SDK there, and on the path of one terminal only.
        Directory.CreateDirectory(Path.Combine(commands.FullName, ".dotnet/sdk/10.0.100"));
        Command(".dotnet/dotnet", "echo '10.0.100 [/sdk]'");
        Command("uname", $"[ $1 = -m ] && echo {processor} || echo Linux {processor}");
        // The spaces around the names make whole words match: a missing libXi drops Xi from the
        // list but keeps Xinerama.
        Command("ldconfig", $"for x in icuuc GL X11 Xrandr Xinerama Xcursor Xi fontconfig asound; do [[ ' {missing} ' = *\" lib$x \"* ]] || echo \"  lib$x.so.1 (libc6) => /lib/lib$x.so.1\"; done");
        // Xvfb is looked for as a command and not as a library, so it is missing when its file is
        // not written.
        if (!missing.Contains("Xvfb"))
            Command("Xvfb", "");
        if (packages.Length > 0)
            Command(packages, "");

        Assert.Equal((says, says.Length == 0 ? 0 : 1), SetUp("window", ""));
    }

    (string Said, int ExitCode) SetUp(string arguments, string path)
    {
        // File.WriteAllText sets no execute bit, hence chmod first, by its full path because PATH
        // may not lead to it. Errors join the output, and the empty input keeps a question from
        // waiting for an answer.
        var start = new ProcessStartInfo("/bin/bash", ["-c", $"/bin/chmod -R +x '{commands}' && tools/setup {arguments} 2>&1 </dev/null"]) { WorkingDirectory = ProjectFolder.Path, RedirectStandardOutput = true };
        (start.Environment["PATH"], start.Environment["HOME"]) = ($"{commands}{path}", commands.FullName);
        start.Environment.Remove("DISPLAY");
        using var setup = Process.Start(start)!;
        // Reading comes before waiting: a script that fills the pipe would otherwise never end,
        // and neither would the wait.
        var said = setup.StandardOutput.ReadToEnd();
        setup.WaitForExit();
        return (said, setup.ExitCode);
    }

    void Command(string name, string script) => File.WriteAllText(Path.Combine(commands.FullName, name), "#!/bin/bash\n" + script + "\n");
}
