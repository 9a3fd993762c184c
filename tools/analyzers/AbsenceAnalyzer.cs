/*
 * Warns, as ZELK001, where a null test that passes by operator == is applied to a type that
 * EngineTypes.CompareAbsence recognises. Initialize registers Look for eight kinds of operation;
 * Look reduces each to the form as written and the type under test, and reports it if that type is
 * marked. The class keeps no mutable state, which concurrent execution relies on.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Zelk.Analyzers;

/// <summary>
/// Destroyed objects and missing JSON children equal null only through their == operator. Null patterns, property
/// patterns, ?. and ?? look at the reference alone, so they are refused on such types.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class AbsenceAnalyzer : DiagnosticAnalyzer
{
    public const string Id = "ZELK001";

    static readonly DiagnosticDescriptor Rule = new(
        Id,
        "Absence is tested with ==",
        "'{0}' does not see that a {1} is gone; compare with == null, or ask Exists(out var x)",
        "Absence",
        DiagnosticSeverity.Warning,
        isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        // This list and the arms in Look must match: a kind without an arm falls to the default
        // and stays silent, and an arm whose kind isn't registered is never reached.
        context.RegisterOperationAction(Look, OperationKind.ConditionalAccess, OperationKind.Coalesce, OperationKind.CoalesceAssignment, OperationKind.ConstantPattern, OperationKind.RecursivePattern, OperationKind.DeclarationPattern, OperationKind.TypePattern, OperationKind.IsType);
    }

    static void Look(OperationAnalysisContext context)
    {
        // Type tests matter only where IsAlways holds. With a variable of type Door, 'x is Door'
        // can fail for null alone; with a variable of its base class it is a real question about
        // the type, so it falls to the last arm, whose null type reports nothing.
        var (form, type) = context.Operation switch
        {
            IConditionalAccessOperation x => ("?.", x.Operation.Type),
            ICoalesceOperation x => ("??", x.Value.Type),
            ICoalesceAssignmentOperation x => ("??=", x.Target.Type),
            IConstantPatternOperation x when x.Value.ConstantValue is { HasValue: true, Value: null } => ("is null", x.InputType),
            IRecursivePatternOperation x when IsAlways(x.InputType, x.MatchedType) => ("is { }", x.InputType),
            // Whatever has that type already is only asked whether it is null.
            IDeclarationPatternOperation { MatchesNull: false } x when IsAlways(x.InputType, x.MatchedType) => ("is " + x.MatchedType!.Name, x.InputType),
            ITypePatternOperation x when IsAlways(x.InputType, x.MatchedType) => ("is " + x.MatchedType.Name, x.InputType),
            IIsTypeOperation x when IsAlways(x.ValueOperand.Type, x.TypeOperand) => ("is " + x.TypeOperand.Name, x.TypeOperand),
            _ => ("", null),
        };
        if (type is not null && EngineTypes.CompareAbsence(type))
            context.ReportDiagnostic(Diagnostic.Create(Rule, context.Operation.Syntax.GetLocation(), form, type.Name));
    }

    /// <summary>
    /// Climbs from the static type through its base classes, so a value of a derived class counts
    /// too. Implemented interfaces are not on that path and give false, as does a null type.
    /// </summary>
    static bool IsAlways(ITypeSymbol? type, ITypeSymbol? wanted)
    {
        for (var at = type; at is not null; at = at.BaseType)
            if (SymbolEqualityComparer.Default.Equals(at, wanted))
                return true;
        return false;
    }
}
