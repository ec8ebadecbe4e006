/*
 * Reports error HOST001 where a null test on a host object goes round its overloaded operators:
 * "?.", "??", "??=", "is null" and "is not null". Initialize registers a callback for each kind of
 * operation, which picks out the tested value and hands it to Check. Patterns pass through
 * CheckPattern first, as most of them aren't null tests. Check then looks for the host class among
 * the value's type and its base types.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Generators.Analyzers
{
    /// <summary>
    /// A destroyed host object compares as empty, but only through the operators. What looks past them
    /// would go on with a dead object, so it doesn't compile.
    /// </summary>
    [DiagnosticAnalyzer(LanguageNames.CSharp)]
    public sealed class DestroyedObjectAnalyzer : DiagnosticAnalyzer
    {
        /// <summary>
        /// Compared as text with the full name of each type. If the class is renamed or moved
        /// without this line, the rule goes quiet and no build fails.
        /// </summary>
        private const string Base = "Host.HostObject";

        private static readonly DiagnosticDescriptor Rule = new DiagnosticDescriptor(
            "HOST001", "Test for a destroyed object",
            "'{0}' doesn't see that a host object was destroyed: compare with == null or != null", "Host",
            DiagnosticSeverity.Error, isEnabledByDefault: true);

        public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

        public override void Initialize(AnalysisContext context)
        {
            context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
            context.EnableConcurrentExecution();
            context.RegisterOperationAction(c => Check(c, ((IConditionalAccessOperation)c.Operation).Operation, "?."), OperationKind.ConditionalAccess);
            context.RegisterOperationAction(c => Check(c, ((ICoalesceOperation)c.Operation).Value, "??"), OperationKind.Coalesce);
            context.RegisterOperationAction(c => Check(c, ((ICoalesceAssignmentOperation)c.Operation).Target, "??="), OperationKind.CoalesceAssignment);
            context.RegisterOperationAction(CheckPattern, OperationKind.IsPattern);
        }

        private static void CheckPattern(OperationAnalysisContext context)
        {
            var test = (IIsPatternOperation)context.Operation;
            var pattern = test.Pattern;
            bool negated = false;
            // Each "not" is an operation of its own around the inner pattern. The flag chooses the
            // wording of the message and has no say in whether there is one.
            while (pattern is INegatedPatternOperation not)
            {
                negated = true;
                pattern = not.Pattern;
            }
            // HasValue comes first because Value is also null when there is no constant at all.
            if (pattern is IConstantPatternOperation constant && constant.Value.ConstantValue.HasValue && constant.Value.ConstantValue.Value is null)
                Check(context, test.Value, negated ? "is not null" : "is null");
        }

        /// <summary>
        /// Implicit conversions are peeled off so that the type before them counts. A written cast
        /// stays, so "(object)x is null" is judged as object and passes.
        /// </summary>
        private static void Check(OperationAnalysisContext context, IOperation value, string what)
        {
            while (value is IConversionOperation conversion && conversion.IsImplicit) value = conversion.Operand;
            // The walk starts at the type itself, so a variable of the base class is caught as
            // well as one of a derived class.
            for (var type = value.Type; type != null; type = type.BaseType)
            {
                if (type.ToDisplayString() != Base) continue;
                context.ReportDiagnostic(Diagnostic.Create(Rule, context.Operation.Syntax.GetLocation(), what));
                return;
            }
        }
    }
}
