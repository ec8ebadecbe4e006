/*
 * Finds text numbers written into the client's code and checks that the string files have rows for
 * them. Read walks the instructions of each method and yields a Handing for each constant or
 * parameter given to an int parameter. The test starts at the parameters that TableOf ties to a
 * table and works backwards through the callers until it meets constants. Each number found is
 * then looked up in the file of its table for each language in TextLanguage.Written.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Text.RegularExpressions;

namespace Client.Tests.UI;

/// <summary>
/// Reads the compiled client for numbers that end up as the number of a text: directly, through a local value or a choice,
/// or through the parameters of any chain of operations. Numbers that are worked out or kept in fields aren't followed.
/// </summary>
public partial class TextNumberTests
{
    /// <summary>
    /// DeclaredOnly keeps an inherited method from being read again for each derived class.
    /// </summary>
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Keyed by the signed 16-bit value: one-byte codes are their own key, while two-byte codes
    /// start with 0xFE and so become negative, such as 0xFE01 as -511.
    /// </summary>
    private static readonly Dictionary<short, OpCode> codes = typeof(OpCodes).GetFields().Select(static f => (OpCode)f.GetValue(null)!).ToDictionary(static c => c.Value);

    /// <summary>A constant, or a parameter of the caller, that is handed to a parameter of another operation.</summary>
    private readonly record struct Handing(MethodBase Caller, object Value, ParameterInfo To);

    [Fact]
    public void Every_text_that_the_code_names_exists_in_English_and_Korean()
    {
        var handings = typeof(UIBase).Assembly.GetTypes().SelectMany(static t => t.GetMethods(Own).Concat<MethodBase>(t.GetConstructors(Own)))
            .SelectMany(Read).ToLookup(static h => Key(h.To));
        // The search starts from the parameters that are text numbers themselves. Those that
        // nothing is handed to have no group here and can be left out.
        var open = new Queue<(ParameterInfo, string)>(handings.Select(static g => (g.First().To, Table: TableOf(g.First().To)!)).Where(static p => p.Table is not null));
        var seen = new HashSet<(int, int, string)>();
        var named = new Dictionary<(string Table, int Number), string>();
        while (open.TryDequeue(out var next))
        {
            var (parameter, table) = next;
            // Recursive methods hand their parameters round in a circle; without this check the
            // queue would never run empty.
            if (!seen.Add((parameter.Member.MetadataToken, parameter.Position, table))) continue;
            foreach (var handing in handings[Key(parameter)])
                if (handing.Value is ParameterInfo passed) open.Enqueue((passed, table));
                else if (handing.Value is int number and > 0) named.TryAdd((table, number), $"{handing.Caller.DeclaringType}.{handing.Caller.Name}");
        }
        // Guards against a reader that finds next to nothing, since the check below would then
        // pass without having tested much.
        Assert.True(named.Count > 200, $"Only {named.Count} numbers were found.");
        var missing = named.GroupBy(static n => n.Key.Table).SelectMany(static table => TextLanguage.Written.SelectMany(language =>
        {
            string file = $"String{table.Key}_{language.Suffix}.csv";
            var rows = Rows(file);
            return table.Where(n => !rows.Contains(n.Key.Number)).Select(n => $"{file} lacks {n.Key.Number} ({n.Value})");
        })).ToList();
        if (missing.Count > 0) Assert.Fail(string.Join('\n', missing));
    }

    /// <summary>
    /// Reflection may give different ParameterInfo objects for the same parameter, so they are
    /// compared by module, token and position. The token is also the same for a generic method and
    /// its constructed forms.
    /// </summary>
    private static (Module, int, int) Key(ParameterInfo p) => (p.Member.Module, p.Member.MetadataToken, p.Position);

    /// <summary>
    /// Gives the table whose number the parameter is, or null. The conversion to Words counts as
    /// "System"; otherwise the method's name decides, as "Level" for zorLevelString, and the
    /// parameter must be called "index".
    /// </summary>
    private static string? TableOf(ParameterInfo p) =>
        p.Member.DeclaringType == typeof(Words) && p.Member.Name == "op_Implicit" ? "System"
        : Reader().Match(p.Member.Name) is { Success: true } name && p.Name == "index" ? name.Groups[1].Value : null;

    private static HashSet<int> Rows(string file) => [.. Row().Matches(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "World", file)))
        .Select(static row => int.Parse(row.ValueSpan, System.Globalization.CultureInfo.InvariantCulture))];

    // One pass over the instructions, with all that each place of the stack may hold.
    private static IEnumerable<Handing> Read(MethodBase method)
    {
        // Abstract and external methods have no body to read.
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } il) yield break;
        // Each place holds the possible values, as an int or a ParameterInfo; an empty array means
        // unknown. Jumps keeps the stack that arrives at a later position.
        var (stack, locals, jumps) = (new List<object[]>(), new Dictionary<int, object[]>(), new Dictionary<int, List<object[]>>());
        for (int at = 0; at < il.Length;)
        {
            // This is how both sides of a choice are kept: for "c ? 10 : 20" the branch over the
            // second value carries [10] to the end, where it meets [20] and gives both.
            if (jumps.TryGetValue(at, out var arrived)) stack = Join(stack, arrived);
            var code = codes[il[at] == 0xFE ? (short)(0xFE00 | il[at + 1]) : il[at]];
            // This moves at to the next instruction, which is also the point from which branch
            // distances count.
            int operand = Operand(code, il, ref at);
            string name = code.Name!;
            if (name.StartsWith("ldc.i4", StringComparison.Ordinal)) stack.Add([operand]);
            else if (name == "dup") stack.Add(stack.LastOrDefault() ?? []);
            else if (Variable().Match(name) is { Success: true } variable)
            {
                // In an instance method argument 0 is the object itself, so ldarg.1 is parameter 0
                // and ldarg.0 gives -1, which is pushed as unknown.
                int position = method.IsStatic ? operand : operand - 1;
                // Values are added to the local and not replaced, because one pass can't tell
                // which of several assignments reaches a later read.
                if (variable.Groups[1].Value == "stloc") locals[operand] = [.. locals.GetValueOrDefault(operand, []).Union(Pop(stack))];
                else stack.Add(variable.Groups[1].Value == "ldloc" ? locals.GetValueOrDefault(operand, []) : position < 0 ? [] : [method.GetParameters()[position]]);
            }
            else if (code.FlowControl == FlowControl.Call && code.OperandType == OperandType.InlineMethod)
            {
                var called = method.Module.ResolveMethod(operand, method.DeclaringType!.GetGenericArguments(), method.IsGenericMethod ? method.GetGenericArguments() : null)!;
                // The last argument lies on top. Pop runs for each parameter, whatever its type,
                // or the places below would be matched to the wrong parameters.
                foreach (var parameter in Enumerable.Reverse(called.GetParameters()))
                    foreach (object value in Pop(stack))
                        if (parameter.ParameterType == typeof(int)) yield return new(method, value, parameter);
                // Newobj takes no object from the stack but leaves one there; a base constructor
                // reached by a plain call does the opposite, and as it is no MethodInfo nothing is
                // pushed for it.
                if (!called.IsStatic && code != OpCodes.Newobj) Pop(stack);
                if (code == OpCodes.Newobj || called is MethodInfo { ReturnType: var result } && result != typeof(void)) stack.Add([]);
            }
            else
            {
                // Other instructions only keep the depth right. Their results are unknown, which
                // is why calculated numbers drop out.
                for (int i = Count(code.StackBehaviourPop); i > 0; i--) Pop(stack);
                for (int i = Count(code.StackBehaviourPush); i > 0; i--) stack.Add([]);
                // Join builds a new list, so later changes to the stack don't reach the saved one.
                if (code.OperandType is OperandType.InlineBrTarget or OperandType.ShortInlineBrTarget) jumps[at + operand] = Join(jumps.GetValueOrDefault(at + operand, []), stack);
                // What follows can't be entered from above, so its stack comes from a jump or
                // starts empty.
                if (code.FlowControl is FlowControl.Branch or FlowControl.Return or FlowControl.Throw) stack = [];
            }
        }
    }

    /// <summary>Steps over an instruction. Short forms such as "ldloc.2" have their number in the name.</summary>
    private static int Operand(OpCode code, byte[] il, ref int at)
    {
        at += code.Size;
        var (length, value) = code.OperandType switch
        {
            OperandType.InlineNone => (0, code == OpCodes.Ldc_I4_M1 ? -1 : code.Name![^1] - '0'),
            OperandType.ShortInlineBrTarget or OperandType.ShortInlineI => (1, (sbyte)il[at]),
            OperandType.ShortInlineVar => (1, il[at]),
            OperandType.InlineVar => (2, BitConverter.ToUInt16(il, at)),
            OperandType.InlineI8 or OperandType.InlineR => (8, 0),
            OperandType.InlineSwitch => (4 + 4 * BitConverter.ToInt32(il, at), 0),
            _ => (4, BitConverter.ToInt32(il, at)),
        };
        at += length;
        return value;
    }

    /// <summary>
    /// The parts of the name are counted: Popref_popi_popi takes three places, Pop1 one. Variable
    /// behaviours count as none, since Read handles the arguments and results of calls itself.
    /// </summary>
    private static int Count(StackBehaviour behaviour) =>
        behaviour is StackBehaviour.Pop0 or StackBehaviour.Push0 or StackBehaviour.Varpop or StackBehaviour.Varpush ? 0 : behaviour.ToString().Split('_').Length;

    /// <summary>
    /// Unites the values place by place. With unequal depths the deeper stack wins, as after an
    /// unconditional jump the current one has been emptied and the one that arrives is the real
    /// one.
    /// </summary>
    private static List<object[]> Join(List<object[]> a, List<object[]> b) =>
        a.Count == b.Count ? [.. a.Zip(b, static (x, y) => x.Union(y).ToArray())] : [.. a.Count > b.Count ? a : b];

    private static object[] Pop(List<object[]> stack)
    {
        if (stack.Count == 0) return [];
        var top = stack[^1];
        stack.RemoveAt(stack.Count - 1);
        return top;
    }

    [GeneratedRegex("^(?:zor|Set)(System|Login|Level|Mission)String$")]
    private static partial Regex Reader();

    [GeneratedRegex(@"^(ldarg|ldloc|stloc)(\.|$)")]
    private static partial Regex Variable();

    /// <summary>
    /// A row counts only if something other than white space follows the first comma on its line,
    /// so a number with an empty text is reported as missing.
    /// </summary>
    [GeneratedRegex(@"^\d+(?=,.*\S)", RegexOptions.Multiline)]
    private static partial Regex Row();
}
