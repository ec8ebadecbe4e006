/*
 * Feeds short C# snippets to WireGenerator and compares the ids of the errors it reports with an
 * expected list, order and repeats included. A snippet with no expected ids must also compile
 * together with the code generated for it.
 */
using Halvex.Generators.Wire;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Halvex.Tests.Generators;

public class WireGeneratorTests
{
    /// <summary>
    /// The strings after the snippet fill the params array: the first case wants HVX002 twice, and
    /// the last wants no error at all.
    /// </summary>
    [Theory]
    [InlineData("[Message(1)] partial class A : Event; [Message(1)] partial class B : Event;", "HVX002", "HVX002")]
    [InlineData("[Record] partial class A : Cell { public partial decimal X { get; set; } }", "HVX001")]
    [InlineData("[Record] partial class A : Cell { public partial object? X { get; set; } }", "HVX001")]
    [InlineData("[Record] partial class A : Cell { public partial int X { get; set; } } partial class A { public partial int Y { get; set; } }", "HVX003")]
    [InlineData("[Message(1)] partial class A : Cell;", "HVX004")]
    [InlineData("[Record] partial class A : Cell { public partial System.Collections.Generic.List<int> X { get; set; } }", "HVX005")]
    [InlineData("[Message(1)] partial class A : Event { public partial int X { get; set; } } [Message(2)] partial class B : A;")]
    public void MistakesInDeclarationsAreCompileErrors(string code, params string[] errors)
    {
        var cancel = TestContext.Current.CancellationToken;
        // The runtime's own list of loaded assembly paths lets the snippet resolve both the
        // framework and Halvex.
        var references = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator).Select(path => MetadataReference.CreateFromFile(path));
        var compilation = CSharpCompilation.Create("Sample", [CSharpSyntaxTree.ParseText("#nullable enable\nusing Halvex; namespace S; " + code, cancellationToken: cancel)], references,
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));
        // The second output holds what the generator reported, the first the compilation with its
        // sources added, whose own errors are read below.
        CSharpGeneratorDriver.Create(new WireGenerator()).RunGeneratorsAndUpdateCompilation(compilation, out var complete, out var reported, cancel);
        Assert.Equal(errors, reported.Where(diagnostic => diagnostic.Severity == DiagnosticSeverity.Error).Select(diagnostic => diagnostic.Id));
        if (errors.Length == 0)
            Assert.Empty(complete.GetDiagnostics(cancel).Where(diagnostic => diagnostic.Severity == DiagnosticSeverity.Error));
    }
}
