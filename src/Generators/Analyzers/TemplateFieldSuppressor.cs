/*
 * Silences four warnings about unassigned or never changed fields when the field carries
 * Host.SetAttribute or an attribute derived from it. ReportSuppressions goes from the place of
 * each warning to the syntax node, and from there to the declared field, which IsFilled then
 * checks. Anything that isn't such a field keeps its warning.
 */
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Generators.Analyzers
{
    /// <summary>Fields that templates fill need no value in the code, and no excuse for having none.</summary>
    [DiagnosticAnalyzer(LanguageNames.CSharp)]
    public sealed class TemplateFieldSuppressor : DiagnosticSuppressor
    {
        private const string Mark = "Host.SetAttribute";

        /// <summary>
        /// The suppression's own id is put together from the silenced one: CS8618 gets HOSTCS8618.
        /// A further warning needs no more than its id in this list.
        /// </summary>
        private static readonly ImmutableArray<SuppressionDescriptor> rules =
            new[] { "CS8618", "CS0649", "CS0169", "IDE0044" }.Select(id => new SuppressionDescriptor("HOST" + id, id, "The template fills this field")).ToImmutableArray();

        public override ImmutableArray<SuppressionDescriptor> SupportedSuppressions => rules;

        public override void ReportSuppressions(SuppressionAnalysisContext context)
        {
            foreach (var diagnostic in context.ReportedDiagnostics)
            {
                // In a class with a constructor the warning stands there, and names the field as a second place.
                var place = diagnostic.AdditionalLocations.FirstOrDefault() ?? diagnostic.Location;
                var tree = place.SourceTree;
                // A place without a source tree has no node to look up.
                if (tree is null) continue;
                var model = context.GetSemanticModel(tree);
                var node = tree.GetRoot(context.CancellationToken).FindNode(place.SourceSpan);
                // First finds a match because the compiler hands over diagnostics with the ids
                // declared in rules.
                if (model.GetDeclaredSymbol(node, context.CancellationToken) is IFieldSymbol field && IsFilled(field))
                    context.ReportSuppression(Suppression.Create(rules.First(r => r.SuppressedDiagnosticId == diagnostic.Id), diagnostic));
            }
        }

        private static bool IsFilled(IFieldSymbol field)
        {
            // The base types are walked so that a derived attribute works without being named
            // here.
            foreach (var attribute in field.GetAttributes())
                for (var type = attribute.AttributeClass; type != null; type = type.BaseType)
                    if (type.ToDisplayString() == Mark) return true;
            return false;
        }
    }
}
