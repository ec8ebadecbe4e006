/*
 * Finds the classes that carry Halvex.MessageAttribute or Halvex.RecordAttribute, has Reading turn
 * each into a WireClass and then, class by class, either reports its problems or adds the source
 * that Writing makes of it. The messages are also collected into one list, from which shared type
 * ids are reported and a single registry is written. The two paths don't wait for each other, so a
 * shared id doesn't keep a class from getting its source.
 */
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Halvex.Generators.Wire
{
    /// <summary>Completes the partial classes that are marked as messages and records.</summary>
    [Generator]
    public sealed class WireGenerator : IIncrementalGenerator
    {
        /// <summary>
        /// Report finds an entry by its id with First, which throws for an id that isn't listed
        /// here. The problem's subject fills {0} and its detail fills {1}.
        /// </summary>
        static readonly DiagnosticDescriptor[] descriptors =
        {
            Descriptor("HVX001", "'{0}' is a {1}, which has no wire form"),
            Descriptor("HVX002", "'{0}' uses type id {1}"),
            Descriptor("HVX003", "The properties of '{0}' must stand in one declaration, since their order is the order on the wire"),
            Descriptor("HVX004", "'{0}' must derive from {1}"),
            Descriptor("HVX005", "'{0}' must be declared as '{1}?', since it starts without a value"),
        };

        static DiagnosticDescriptor Descriptor(string id, string message) =>
            new(id, "Wire class", message, "Halvex", DiagnosticSeverity.Error, true);

        public void Initialize(IncrementalGeneratorInitializationContext context)
        {
            var messages = context.SyntaxProvider.ForAttributeWithMetadataName("Halvex.MessageAttribute",
                (node, _) => node is ClassDeclarationSyntax, (found, _) => Reading.Read(found, true));
            var records = context.SyntaxProvider.ForAttributeWithMetadataName("Halvex.RecordAttribute",
                (node, _) => node is ClassDeclarationSyntax, (found, _) => Reading.Read(found, false));
            // The compilation changes with each edit, so it is reduced to two values that compare
            // by content; an edit that leaves both equal doesn't by itself cause a new registry.
            // An absent or empty RootNamespace gives way to the assembly name. Halvex.Cell is
            // sought in the assembly being compiled, so a mere reference to it doesn't count.
            var assembly = context.CompilationProvider.Combine(context.AnalyzerConfigOptionsProvider).Select((pair, _) =>
                (Namespace: pair.Right.GlobalOptions.TryGetValue("build_property.RootNamespace", out string? ns) && ns.Length > 0 ? ns : pair.Left.AssemblyName ?? "Messages",
                 IsFramework: pair.Left.Assembly.GetTypeByMetadataName("Halvex.Cell") != null));

            context.RegisterSourceOutput(messages, WriteClass);
            context.RegisterSourceOutput(records, WriteClass);
            context.RegisterSourceOutput(messages.Collect().Combine(assembly), (output, all) => WriteRegistry(output, all.Left, all.Right.Namespace, all.Right.IsFramework));
        }

        static void WriteClass(SourceProductionContext output, WireClass wire)
        {
            foreach (var problem in wire.Problems.Items)
                Report(output, problem);
            if (wire.Problems.Items.Length == 0)
                output.AddSource(wire.FullName + ".g.cs", Writing.Class(wire));
        }

        static void WriteRegistry(SourceProductionContext output, ImmutableArray<WireClass> messages, string ns, bool isFramework)
        {
            // Local messages and those with problems take part here too. If A and B both have id
            // 7, A gets "'A' uses type id 7, as does B" and B gets the reverse.
            foreach (var group in messages.GroupBy(message => message.TypeId).Where(group => group.Count() > 1))
                foreach (var message in group)
                    Report(output, new Problem("HVX002", message.Name, $"{group.Key}, as does {string.Join(", ", group.Where(other => other != message).Select(other => other.Name))}", message.Place));
            // A message with problems got no source from WriteClass, so the registry must not
            // mention it.
            var wired = messages.Where(message => !message.IsLocal && message.Problems.Items.Length == 0).ToList();
            // The framework's few own messages are registered by the strategies that speak them.
            if (wired.Count > 0 && !isFramework)
                output.AddSource("ProtocolRegistry.g.cs", Writing.Registry(ns, wired));
        }

        static void Report(SourceProductionContext output, Problem problem) =>
            output.ReportDiagnostic(Diagnostic.Create(descriptors.First(d => d.Id == problem.Id), problem.Place.ToLocation(), problem.Subject, problem.Detail));
    }
}
