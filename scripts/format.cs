/*
 * Rewrites the C# files below a folder in place, in two runs with the formatter between them.
 * Split works on the text alone: it breaks up declarations, enums, tuple assignments, crowded
 * lines and long comments. Join looks for the places that still break a rule, and Change finds for
 * each the smallest syntax unit whose formatted form helps. Units numbers the pieces of both trees
 * in the same order, so a piece is found in the formatted copy by its index. Positions are valid
 * only for the text they were taken from, so each round of changes is followed by a new parse.
 */
#:package Microsoft.CodeAnalysis.CSharp
#:property PublishAot=false
#:property ArtifactsPath=../artifacts/format
// Breaks what is wider than a line may be and puts each statement on a line of its own; all else stays as it was written.
// How a piece is broken is taken from CSharpier, which scripts/format runs over a copy:
//   dotnet run scripts/format.cs -- split FOLDER         before that: lists of fields and of assignments become single ones
//   dotnet run scripts/format.cs -- join FOLDER COPY     after it: takes the copy's form for what breaks a rule
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Text;

const int Width = 140;
const int MostAssignedAtOnce = 3;

foreach (var path in Directory.EnumerateFiles(args[1], "*.cs", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
{
    var before = File.ReadAllText(path);
    // Join needs a file at the same relative path in the copy; a missing one stops the run.
    var after = args[0] == "split" ? Split(before) : Join(before, File.ReadAllText(Path.Combine(args[2], Path.GetRelativePath(args[1], path))), path);
    // Files that come out the same are not written, so their time stamps stay.
    if (after != before) File.WriteAllText(path, after);
}

static string Split(string text)
{
    var root = CSharpSyntaxTree.ParseText(text).GetRoot();
    var source = SourceText.From(text);
    var changes = new List<TextChange>();
    // Each case asks IsFirst, because the new lines take their indentation from the line the node
    // starts on. An enum with line comments is left alone, as its members are put together again
    // without what stands between them. A tuple assignment is split when it is wide or has more
    // than three targets: (a, b, c, d) = (1, 2, 3, 4) becomes four statements, if CanFollow
    // agrees.
    foreach (var node in root.DescendantNodes())
    {
        if (node is FieldDeclarationSyntax field && field.Declaration.Variables.Count > 1 && IsWide(source, field.Span) && IsFirst(source, field))
            changes.Add(new(field.Span, Fields(source, field)));
        else if (node is EnumDeclarationSyntax list && IsWide(source, list.Span) && IsFirst(source, list)
            && !list.DescendantTrivia().Any(static trivia => trivia.IsKind(SyntaxKind.SingleLineCommentTrivia) || trivia.IsKind(SyntaxKind.SingleLineDocumentationCommentTrivia)))
            changes.Add(new(TextSpan.FromBounds(list.Identifier.Span.End, list.Span.End), Members(source, list)));
        else if (node is ExpressionStatementSyntax { Expression: AssignmentExpressionSyntax { Left: TupleExpressionSyntax left, Right: TupleExpressionSyntax right } } statement
            && left.Arguments.Count == right.Arguments.Count && (left.Arguments.Count > MostAssignedAtOnce || IsWide(source, statement.Span))
            && statement.Parent is BlockSyntax && IsFirst(source, statement) && CanFollow(left, right))
            changes.Add(new(statement.Span, string.Join("\n" + Indent(source, statement.SpanStart), left.Arguments.Zip(right.Arguments, static (a, b) => $"{a} = {b};"))));
    }
    text = source.WithChanges(changes).ToString();

    // Statements beside each other, where their block has lines of its own.
    root = CSharpSyntaxTree.ParseText(text).GetRoot();
    // The first round has moved the text, so the line lookups need a new source to match the new
    // tree.
    source = SourceText.From(text);
    changes.Clear();
    foreach (var block in root.DescendantNodes().OfType<BlockSyntax>())
    {
        for (int i = 1; i < block.Statements.Count; i++)
        {
            var (previous, next) = (block.Statements[i - 1], block.Statements[i]);
            // Only statements that share a line are parted, and a block written on one line, like
            // { a; b; }, stays whole.
            if (Line(source, previous.Span.End) != Line(source, next.SpanStart) || Line(source, block.OpenBraceToken.SpanStart) == Line(source, previous.SpanStart)) continue;
            // The indentation comes from the first statement on the line, or from the previous one
            // if that began on an earlier line. In "a; b; c;" both b and c are thus lined up with
            // a.
            var first = block.Statements.First(other => Line(source, other.SpanStart) == Line(source, next.SpanStart) || other == previous);
            changes.Add(new(TextSpan.FromBounds(previous.Span.End, next.SpanStart), "\n" + Indent(source, first.SpanStart)));
        }
    }
    text = source.WithChanges(changes).ToString();
    // Comments are wrapped last, when the code around them has its final indentation.
    return string.Join("\n", text.Split('\n').SelectMany(Comment));
}

// Several declarations, each as full as a line may be.
static string Fields(SourceText source, FieldDeclarationSyntax field)
{
    var indent = Indent(source, field.SpanStart);
    // The text before the first name, such as "private int ", is repeated at the start of each
    // declaration.
    var start = source.ToString(TextSpan.FromBounds(field.SpanStart, field.Declaration.Variables[0].SpanStart));
    var lines = new List<string>();
    foreach (var variable in field.Declaration.Variables)
    {
        // The 3 stands for the comma, the blank and the closing semicolon. The indentation is
        // added apart, as these lines do not hold it yet: with 4 blanks and 100 characters, a
        // variable of 33 still fits into 140 and one of 34 starts a new declaration.
        if (lines.Count > 0 && indent.Length + lines[^1].Length + variable.Span.Length + 3 <= Width) lines[^1] += ", " + variable;
        else lines.Add(start + variable);
    }
    return string.Join("\n" + indent, lines.Select(static line => line + ";"));
}

// Each line of the list as full as a line may be.
static string Members(SourceText source, EnumDeclarationSyntax list)
{
    var indent = Indent(source, list.SpanStart);
    var lines = new List<string>();
    foreach (var member in list.Members)
    {
        // Here the lines already hold their indentation, and the 2 stands for the blank and the
        // comma. The comparison is strict, so a line gets at most 139 characters by joining.
        if (lines.Count > 0 && lines[^1].Length + member.Span.Length + 2 < Width) lines[^1] += " " + member + ",";
        else lines.Add($"{indent}    {member},");
    }
    // The text begins right after the name of the enum, so the base type has to be written again.
    return $"{(list.BaseList == null ? "" : " " + list.BaseList)}\n{indent}{{\n{string.Join('\n', lines)}\n{indent}}}";
}

// One after the other means the same when nothing that is read has been written before.
static bool CanFollow(TupleExpressionSyntax left, TupleExpressionSyntax right)
{
    // Names are compared as bare text, without regard to whose member they are; a chance match
    // only leaves the tuple as it is.
    var written = new HashSet<string>();
    bool ownState = false;
    for (int i = 0; i < left.Arguments.Count; i++)
    {
        var (target, value) = (left.Arguments[i].Expression, right.Arguments[i].Expression);
        // A declaration or a nested tuple has no simple assignment to turn into.
        if (target is DeclarationExpressionSyntax or TupleExpressionSyntax) return false;
        // The first pair needs no check, as nothing has been written before it.
        if (i > 0)
        {
            var read = value.DescendantNodesAndSelf().OfType<IdentifierNameSyntax>().Select(static name => name.Identifier.Text);
            // Refuses a swap: in (a, b) = (b, a) the second value reads a, which would already
            // hold b.
            if (read.Any(written.Contains)) return false;
            // A tuple settles which object each target belongs to before it assigns anything. In
            // (p, p.Next) = (q, r) the old p gets the new Next, but one after the other it would
            // be q, so this is refused.
            if (target is MemberAccessExpressionSyntax or ElementAccessExpressionSyntax
                && target.DescendantNodes().OfType<IdentifierNameSyntax>().SkipLast(1).Any(name => written.Contains(name.Identifier.Text))
                && left.Arguments.Take(i).Any(static other => other.Expression is IdentifierNameSyntax)) return false;
            // A call, or a bare name with a capital, may be a method or property that reads what
            // was just written: (count, next) = (0, Total()) stays a tuple.
            if (ownState && value.DescendantNodesAndSelf().Any(static node => node is InvocationExpressionSyntax
                || node is IdentifierNameSyntax { Parent: not MemberAccessExpressionSyntax } name && char.IsUpper(name.Identifier.Text[0]))) return false;
        }
        // For a member only its last name is kept, so x.Count blocks a later read of any Count. An
        // indexed target is kept as its whole text.
        written.Add(target is MemberAccessExpressionSyntax member ? member.Name.Identifier.Text : target.ToString());
        ownState |= target is not MemberAccessExpressionSyntax;
    }
    return true;
}

static IEnumerable<string> Comment(string line)
{
    var words = line.TrimStart();
    var mark = words.StartsWith("/// ", StringComparison.Ordinal) ? "/// " : words.StartsWith("// ", StringComparison.Ordinal) ? "// " : null;
    // Only lines that begin with a comment mark are wrapped; wide code is left to Join.
    if (line.Length <= Width || mark == null)
    {
        yield return line;
        yield break;
    }
    var start = line[..^words.Length] + mark;
    var current = start;
    foreach (var word in words[mark.Length..].Split(' '))
    {
        // The 1 is the blank before the word: after 130 characters a word of 9 still fits, and one
        // of 10 goes to the next line under the same indentation and mark.
        if (current.Length + word.Length + 1 > Width)
        {
            yield return current.TrimEnd();
            current = start;
        }
        current += (current == start ? "" : " ") + word;
    }
    yield return current;
}

static string Join(string text, string formatted, string path)
{
    var formattedUnits = Units(CSharpSyntaxTree.ParseText(formatted).GetRoot());
    var formattedSource = SourceText.From(formatted);
    // A broken piece can leave new lines that are too wide, so the text is parsed and searched
    // again until a pass changes nothing. The limit ends the work if the changes never settle.
    for (int pass = 0; pass < 60; pass++)
    {
        var root = CSharpSyntaxTree.ParseText(text).GetRoot();
        var units = Units(root);
        // The index of a unit means the same piece in both trees only while the counts agree;
        // otherwise the file is reported and left.
        if (units.Count != formattedUnits.Count)
        {
            Console.Error.WriteLine($"{path}: other units after formatting ({units.Count}, {formattedUnits.Count})");
            return text;
        }
        var source = SourceText.From(text);
        var changes = new List<TextChange>();
        int taken = 0; // up to where this pass has changed the text
        foreach (var place in Places(source, root))
        {
            // Changes of one pass must not overlap, so a place inside a piece already taken, or a
            // change reaching back into one, waits for the next pass.
            if (place < taken || Change(source, units, formattedSource, formattedUnits, place) is not { } change || change.Span.Start < taken) continue;
            changes.Add(change);
            taken = change.Span.End;
        }
        if (changes.Count == 0) return text;
        text = source.WithChanges(changes).ToString();
    }
    return text;
}

// Where a rule is broken.
static IEnumerable<int> Places(SourceText source, SyntaxNode root)
{
    var places = new List<int>();
    foreach (var line in source.Lines)
    {
        // Points at the first character beyond the width, so that Change looks for a unit around
        // the part that sticks out.
        if (line.End - line.Start > Width) places.Add(line.Start + Width);
    }
    foreach (var node in root.DescendantNodes())
    {
        var statements = node switch { BlockSyntax block => block.Statements, SwitchSectionSyntax section => section.Statements, _ => default };
        for (int i = 1; i < statements.Count; i++)
        {
            // A case with a single statement and its break may stay on one line.
            if (statements[i] is BreakStatementSyntax && i == 1 && node is SwitchSectionSyntax) continue;
            // Blocks on one line count here too, although Split leaves them.
            if (Line(source, statements[i - 1].Span.End) == Line(source, statements[i].SpanStart)) places.Add(statements[i].SpanStart);
        }
    }
    // Join walks through the places from top to bottom and skips by position, so they must be in
    // order.
    return places.Order();
}

// The smallest piece around the place that fits a line in its new form.
static TextChange? Change(SourceText source, List<SyntaxNode> units, SourceText formattedSource, List<SyntaxNode> formattedUnits, int place)
{
    // Units lists a parent before its children, so going backwards tries the inner pieces before
    // those around them.
    for (int i = units.Count - 1; i >= 0; i--)
    {
        var unit = units[i];
        // A unit that ends before the place still counts if it ends on the same line. It must
        // begin its line, since the later lines are shifted by its column.
        if (unit.SpanStart > place || unit.Span.End <= place && Line(source, unit.Span.End) != Line(source, place) || !IsFirst(source, unit)) continue;
        if (Line(source, unit.SpanStart) > Line(source, place) || unit.Span.End < source.Lines[Line(source, place)].Start) continue;
        var span = unit.Span;
        var newSpan = formattedUnits[i].Span;
        // If the place lies before the opening brace, only the header is exchanged and the body
        // keeps its form. Past that brace, a type with members is given up, as taking it whole
        // would reformat all of them.
        if (Body(unit) is { } body && place < body.SpanStart)
        {
            span = TextSpan.FromBounds(span.Start, unit.GetFirstToken().SpanStart == span.Start ? body.GetPreviousToken().Span.End : span.End);
            newSpan = TextSpan.FromBounds(newSpan.Start, Body(formattedUnits[i])!.Value.GetPreviousToken().Span.End);
        }
        else if (unit is BaseTypeDeclarationSyntax && unit.DescendantNodes().OfType<MemberDeclarationSyntax>().Any()) return null;
        // The lines of a string that spans several must not be shifted, as that would change its
        // value.
        if (unit.DescendantTokens().Any(token => token.Span.IntersectsWith(span) && token.Text.Contains('\n'))) continue;
        // Lines after the first move by the difference in columns: from column 12 in the copy to
        // column 8 here, each loses up to 4 leading blanks and nothing else.
        int shift = Column(source, span.Start) - Column(formattedSource, newSpan.Start);
        var lines = formattedSource.ToString(newSpan).Split('\n');
        for (int line = 1; line < lines.Length; line++)
            lines[line] = lines[line].Trim().Length == 0 ? "" : shift >= 0 ? new string(' ', shift) + lines[line] : lines[line][Math.Min(-shift, lines[line].Length - lines[line].TrimStart().Length)..];
        var text = string.Join("\n", lines);
        // A piece the formatter left alike does not help, so the search goes on to a larger one.
        if (text == source.ToString(span)) continue;
        // What follows the piece on its last line, such as a closing parenthesis and a semicolon,
        // has to fit as well.
        int rest = source.Lines[Line(source, span.End)].End - span.End;
        bool fits = lines[0].Length + Column(source, span.Start) + (lines.Length == 1 ? rest : 0) <= Width && lines.Skip(1).SkipLast(1).All(static line => line.Length <= Width)
            && (lines.Length == 1 || lines[^1].Length + rest <= Width);
        // A member is taken even if it stays too wide, as the only larger pieces are the types
        // around it.
        if (fits || unit is MemberDeclarationSyntax) return new(span, text);
    }
    return null;
}

// Gives the brace at which the header of a unit ends, or null where the unit can only be taken
// whole. A property with an initializer belongs to the latter, since part of it follows the
// braces.
static SyntaxToken? Body(SyntaxNode unit) => unit switch
{
    TypeDeclarationSyntax type => type.OpenBraceToken,
    EnumDeclarationSyntax type => type.OpenBraceToken,
    BaseMethodDeclarationSyntax { Body: { } body } => body.OpenBraceToken,
    PropertyDeclarationSyntax { AccessorList: { } accessors, Initializer: null } => accessors.OpenBraceToken,
    LocalFunctionStatementSyntax { Body: { } body } => body.OpenBraceToken,
    IfStatementSyntax { Statement: BlockSyntax body } => body.OpenBraceToken,
    ForEachStatementSyntax { Statement: BlockSyntax body } => body.OpenBraceToken,
    ForStatementSyntax { Statement: BlockSyntax body } => body.OpenBraceToken,
    WhileStatementSyntax { Statement: BlockSyntax body } => body.OpenBraceToken,
    UsingStatementSyntax { Statement: BlockSyntax body } => body.OpenBraceToken,
    _ => null,
};

// Lists the pieces that may be exchanged, in document order. Blocks are left out, so their
// statements are taken one by one or with the statement that owns the block.
static List<SyntaxNode> Units(SyntaxNode root) => [.. root.DescendantNodes().Where(static node =>
    node is StatementSyntax and not BlockSyntax or MemberDeclarationSyntax or SwitchSectionSyntax or SwitchExpressionArmSyntax or ArgumentSyntax
        or CollectionElementSyntax or AccessorDeclarationSyntax or AttributeListSyntax
    || node is ExpressionSyntax && node.Parent is InitializerExpressionSyntax)];

static bool IsWide(SourceText source, TextSpan span)
{
    // Measures whole lines, including what stands before and after the span on them.
    for (int line = Line(source, span.Start); line <= Line(source, span.End); line++)
    {
        if (source.Lines[line].End - source.Lines[line].Start > Width) return true;
    }
    return false;
}

static int Line(SourceText source, int position) => source.Lines.GetLineFromPosition(position).LineNumber;
// Counts characters from zero, as Line counts lines, so a tab is one column.
static int Column(SourceText source, int position) => position - source.Lines.GetLineFromPosition(position).Start;
static string Indent(SourceText source, int position) => new(' ', source.Lines.GetLineFromPosition(position).ToString().TakeWhile(char.IsWhiteSpace).Count());
// True when only white space stands before the node on its line.
static bool IsFirst(SourceText source, SyntaxNode node) => Indent(source, node.SpanStart).Length == Column(source, node.SpanStart);
