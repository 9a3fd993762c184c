/*
 * Tells the analyzer and the suppressor whether a type carries the marker attribute, itself or
 * through a base class.
 */
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Zelk.Analyzers;

static class EngineTypes
{
    /// <summary>
    /// Matched by simple name, so no reference to the declaring assembly is needed.
    /// </summary>
    const string Marker = "ComparesAbsenceAttribute";

    /// <summary>Whether instances can be destroyed while others still refer to them.</summary>
    public static bool CompareAbsence(ITypeSymbol type)
    {
        // A type parameter has no base types to climb, so its constraints are asked instead;
        // without any, the answer is false.
        if (type is ITypeParameterSymbol parameter)
            return parameter.ConstraintTypes.Any(CompareAbsence);
        for (var at = type; at is not null; at = at.BaseType)
            if (at.GetAttributes().Any(x => x.AttributeClass?.Name == Marker))
                return true;
        return false;
    }
}
