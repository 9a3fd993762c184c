/*
 * Silences CS0649 for instance fields that are not readonly and whose containing type is marked,
 * itself or through a base class. Each diagnostic is traced from its location to a syntax node and
 * on to the declared symbol, which decides; a diagnostic without a source tree is passed over.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Zelk.Analyzers;

/// <summary>Templates and data files fill private fields too, which the compiler takes for fields that nobody sets.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DataFieldSuppressor : DiagnosticSuppressor
{
    static readonly SuppressionDescriptor Rule = new("ZELK002", "CS0649", "Data files set this field");

    public override ImmutableArray<SuppressionDescriptor> SupportedSuppressions { get; } = ImmutableArray.Create(Rule);

    public override void ReportSuppressions(SuppressionAnalysisContext context)
    {
        foreach (var diagnostic in context.ReportedDiagnostics)
        {
            if (diagnostic.Location.SourceTree is not { } tree)
                continue;
            var node = tree.GetRoot(context.CancellationToken).FindNode(diagnostic.Location.SourceSpan);
            // A node that declares nothing gives a null symbol, which fails the pattern, so the
            // warning stands.
            if (context.GetSemanticModel(tree).GetDeclaredSymbol(node, context.CancellationToken) is IFieldSymbol { IsReadOnly: false, IsStatic: false } field
                && EngineTypes.CompareAbsence(field.ContainingType))
                context.ReportSuppression(Suppression.Create(Rule, diagnostic));
        }
    }
}
