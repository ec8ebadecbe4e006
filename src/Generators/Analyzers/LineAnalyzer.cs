/*
 * Gives two warnings about layout, QEL201 for wide lines and QEL202 for statements that share a
 * line. Both are off by default, so a project must switch them on in its configuration. CheckWidth
 * goes through the raw lines of a file and asks IsInText whether the excess begins inside a
 * string. CheckStatements compares neighbours in the statement list of a block or a switch
 * section. The callbacks share nothing but constants and descriptors, as concurrent execution
 * requires.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Text;

namespace Generators.Analyzers
{
    /// <summary>Lines that one can read: not too wide, with one statement each. scripts/format mends them.</summary>
    [DiagnosticAnalyzer(LanguageNames.CSharp)]
    public sealed class LineAnalyzer : DiagnosticAnalyzer
    {
        /// <summary>
        /// The message of TooWide repeats this number, so the two must change together.
        /// </summary>
        private const int Width = 140;

        private static readonly DiagnosticDescriptor TooWide = new DiagnosticDescriptor(
            "QEL201", "Line too wide", "This line is wider than 140 letters: scripts/format breaks it", "Lines",
            DiagnosticSeverity.Warning, isEnabledByDefault: false);

        private static readonly DiagnosticDescriptor Several = new DiagnosticDescriptor(
            "QEL202", "Several statements in a line", "This statement needs a line of its own: scripts/format gives it one", "Lines",
            DiagnosticSeverity.Warning, isEnabledByDefault: false);

        public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(TooWide, Several);

        public override void Initialize(AnalysisContext context)
        {
            context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
            context.EnableConcurrentExecution();
            context.RegisterSyntaxTreeAction(CheckWidth);
            // With 0 no break is let through, since the loop in CheckStatements starts at 1.
            context.RegisterSyntaxNodeAction(c => CheckStatements(c, ((BlockSyntax)c.Node).Statements, 0), SyntaxKind.Block);
            // "case A: Do(); break;" is one line's worth.
            context.RegisterSyntaxNodeAction(c => CheckStatements(c, ((SwitchSectionSyntax)c.Node).Statements, 1), SyntaxKind.SwitchSection);
        }

        private static void CheckWidth(SyntaxTreeAnalysisContext context)
        {
            var text = context.Tree.GetText(context.CancellationToken);
            foreach (var line in text.Lines)
            {
                // End leaves out the line break, so 140 letters pass and 141 don't. For a line of
                // 150 letters from position 1000, the token at 1140 decides, and 1140 to 1150 is
                // marked.
                if (line.End - line.Start <= Width || IsInText(context, line.Start + Width)) continue;
                context.ReportDiagnostic(Diagnostic.Create(TooWide, Location.Create(context.Tree, TextSpan.FromBounds(line.Start + Width, line.End))));
            }
        }

        // A text is easier to read and to find whole.
        private static bool IsInText(SyntaxTreeAnalysisContext context, int place)
        {
            // Climbs from the token to the nearest statement, so a string deep in an argument list
            // is found. Code in the hole of an interpolated string counts as text too, unless a
            // statement inside the hole ends the climb first.
            for (var node = context.Tree.GetRoot(context.CancellationToken).FindToken(place).Parent; node != null && !(node is StatementSyntax); node = node.Parent)
            {
                if (node is InterpolatedStringExpressionSyntax || node.IsKind(SyntaxKind.StringLiteralExpression)) return true;
            }
            return false;
        }

        private static void CheckStatements(SyntaxNodeAnalysisContext context, SyntaxList<StatementSyntax> statements, int breaks)
        {
            for (int i = 1; i < statements.Count; i++)
            {
                // In a switch section the break may follow one statement. In "case A: X(); Y();
                // break;" the break has index 2, so both Y and the break are reported.
                if (i == breaks && statements[i] is BreakStatementSyntax) continue;
                // The end of the previous statement counts, not its start: a statement put behind
                // the last line of a longer one is reported too.
                if (statements[i - 1].GetLocation().GetLineSpan().EndLinePosition.Line != statements[i].GetLocation().GetLineSpan().StartLinePosition.Line) continue;
                context.ReportDiagnostic(Diagnostic.Create(Several, statements[i].GetLocation()));
            }
        }
    }
}
