/*
 * Compiles short pieces of code in memory and runs AbsenceAnalyzer or DataFieldSuppressor over
 * them. Each test joins the declarations in Types to a class named Code, built from its
 * parameters, hands the text to Compile, and looks in the diagnostics for one id. The expected
 * flag says whether that id must turn up or must be missing, so a case can prove that something is
 * let through as well as that it is refused.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Xunit;

namespace Zelk.Analyzers.Tests;

public sealed class AbsenceAnalyzerTests
{
    /// <summary>
    /// Thing carries the attribute and its own operators, Chest merely inherits from it, and Plain
    /// has neither. Cases with Chest therefore also prove that the mark counts for derived types.
    /// </summary>
    const string Types = """
        class ComparesAbsenceAttribute : System.Attribute { }
        [ComparesAbsence] class Thing { public int Size; public static bool operator ==(Thing a, Thing b) => true; public static bool operator !=(Thing a, Thing b) => false; }
        class Chest : Thing { }
        class Plain { public int Size; }
        """;

    /// <summary>
    /// The declared type decides as much as the pattern. For a Chest, "x is Chest" can fail on null
    /// alone and is refused, while for a Thing it asks about the kind and passes.
    /// </summary>
    [Theory]
    [InlineData("Chest x", "x is null", true)]
    [InlineData("Chest x", "x is not null", true)]
    [InlineData("Chest x", "x is { }", true)]
    [InlineData("Chest x", "x is { Size: 3 }", true)]
    [InlineData("Chest x", "x?.Size", true)]
    [InlineData("Chest x", "x ?? new Chest()", true)]
    [InlineData("Chest x", "x ??= new Chest()", true)]
    [InlineData("Chest x", "x switch { null => 1, _ => 2 }", true)]
    [InlineData("Chest x", "x is Chest", true)]
    [InlineData("Chest x", "x is Thing", true)]
    [InlineData("Chest x", "x is Chest found && found.Size > 0", true)]
    [InlineData("Chest x", "x switch { Chest => 1, _ => 2 }", true)]
    [InlineData("Chest x", "x is var found && found == null", false)]
    [InlineData("Chest x", "x == null", false)]
    [InlineData("Thing x", "x is Chest found && found != null", false)]
    [InlineData("Thing x", "x is Chest", false)]
    [InlineData("Thing x", "x is Chest { Size: 3 }", false)]
    [InlineData("Plain x", "x?.Size ?? 0", false)]
    [InlineData("Plain x", "x is null", false)]
    public async Task Refuses_tests_that_look_at_the_reference_alone(string parameter, string expression, bool refused)
    {
        var compilation = Compile($"{Types} class Code {{ object Run({parameter}) => {expression}; }}");
        // A piece that doesn't compile would prove nothing, since a case that expects no finding
        // could then pass for the wrong reason.
        Assert.DoesNotContain(compilation.GetDiagnostics(), x => x.Severity == DiagnosticSeverity.Error);
        var found = await compilation.WithAnalyzers(ImmutableArray.Create<DiagnosticAnalyzer>(new AbsenceAnalyzer())).GetAnalyzerDiagnosticsAsync();
        Assert.Equal(refused, found.Any(x => x.Id == AbsenceAnalyzer.Id));
    }

    /// <summary>
    /// CS0649 is the compiler's warning about a field that is never assigned. It has to vanish for
    /// an instance field of a marked type, and stay for a static field or an unmarked type.
    /// </summary>
    [Theory]
    [InlineData("Chest", "int size;", false)]
    [InlineData("Chest", "static int size;", true)]
    [InlineData("Plain", "int size;", true)]
    public async Task Fields_that_data_may_fill_count_as_set(string type, string field, bool warned)
    {
        var compilation = Compile($"{Types} class Code : {type} {{ {field} public int Size2 => size; }}");
        // Suppressed diagnostics are left out of the result, so a missing CS0649 means that the
        // suppressor did its work.
        var options = new CompilationWithAnalyzersOptions(new AnalyzerOptions([]), null, true, false, reportSuppressedDiagnostics: false);
        // The warning comes from the compiler itself, so all diagnostics are asked for, not just
        // those of analyzers.
        var found = await compilation.WithAnalyzers(ImmutableArray.Create<DiagnosticAnalyzer>(new DataFieldSuppressor()), options).GetAllDiagnosticsAsync();
        Assert.Equal(warned, found.Any(x => x.Id == "CS0649" && x.GetMessage().Contains("'Code.size'")));
    }

    static CSharpCompilation Compile(string source)
    {
        // The runtime lists its own assemblies here, and they give the compiled text System.Object
        // and the rest.
        var references = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator).Select(x => MetadataReference.CreateFromFile(x));
        return CSharpCompilation.Create("Test", [CSharpSyntaxTree.ParseText(source)], references, new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));
    }
}
