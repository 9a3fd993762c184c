/*
 * Builds a shader's source from files embedded in the assembly. Read begins with the version line,
 * which GLSL wants before all else, then the defines, so that the code after them can test them,
 * and Append adds the file with its includes.
 */
using System.Text;

namespace Zelk.Engine.Drawing;

/// <summary>Reads the shaders that are built into the engine and puts their parts together.</summary>
static class ShaderText
{
    public static string Read(string file, string defines)
    {
        var text = new StringBuilder("#version 330 core\n");
        text.Append(defines);
        Append(text, file, []);
        return text.ToString();
    }

    public static bool Exists(string file) => typeof(ShaderText).Assembly.GetManifestResourceInfo("Shaders/" + file) is not null;

    static void Append(StringBuilder text, string file, HashSet<string> done)
    {
        // A file goes in once per shader, so files that include each other come to an end.
        if (!done.Add(file))
            return;
        using var stream = typeof(ShaderText).Assembly.GetManifestResourceStream("Shaders/" + file)
            ?? throw new FileNotFoundException($"There is no shader file '{file}'.");
        using var reader = new StreamReader(stream);
        // The name starts after the ten characters of the include mark and stops before the line's
        // last one, so the closing quote must end the line.
        while (reader.ReadLine() is { } line)
            if (line.StartsWith("#include \"", StringComparison.Ordinal))
                Append(text, line[10..^1], done);
            else
                text.Append(line).Append('\n');
    }
}
