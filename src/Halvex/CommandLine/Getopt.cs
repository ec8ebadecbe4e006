namespace Halvex;

/// <summary>Reads a program's options: short ones (-a), long ones (--name=value) and plain arguments, in the usual Unix way.</summary>
public sealed class Getopt
{
    public const int NoArgument = 0, RequiredArgument = 1, OptionalArgument = 2;

    const int End = -1, PlainArgument = 1, Invalid = '?', Missing = ':';

    readonly bool posixlyCorrect = Environment.GetEnvironmentVariable("POSIXLY_CORRECT") != null;

    string[] args = [];
    string optstring = "";
    Option[]? longopts;
    Ordering ordering;
    bool done;

    // The rest of the argument that is being read, and the plain arguments that were passed over so far.
    string? nextchar;
    int firstNonopt, lastNonopt;

    public Getopt(string[] args, string optstring, Option[]? longopts = null) => Reset(args, optstring, longopts);

    /// <summary>How options and plain arguments may be mixed.</summary>
    public enum Ordering
    {
        /// <summary>Freely; the plain arguments are moved behind the options.</summary>
        Permute,

        /// <summary>Freely; plain arguments are returned where they stand.</summary>
        ReturnInOrder,

        /// <summary>The first plain argument ends the options.</summary>
        RequireOrder,
    }

    /// <param name="Value">What <see cref="Next"/> answers for this option.</param>
    public sealed record Option(string Name, int HasArg, int Value);

    /// <summary>The last answer of <see cref="Next"/>.</summary>
    public int Opt { get; private set; }

    /// <summary>The argument of the last option.</summary>
    public string? OptArg { get; private set; }

    /// <summary>The next argument to look at; after the end, the first plain one.</summary>
    public int OptInd { get; private set; }

    /// <summary>The character that caused the last error; 0 for a long option.</summary>
    public int OptOpt { get; private set; }

    /// <summary>Whether errors are written to the standard error stream.</summary>
    public bool OptErr { get; set; } = true;

    /// <summary>The long option that was found; -1 for none, -2 when it was ambiguous.</summary>
    public int LongIndex { get; private set; }

    /// <summary>Whether -name is tried as a long option first.</summary>
    public bool LongOnly { get; set; }

    public void Reset(string[] args, string optstring, Option[]? longopts = null)
    {
        ArgumentNullException.ThrowIfNull(args);
        ArgumentNullException.ThrowIfNull(optstring);
        this.args = args;
        this.longopts = longopts;
        ordering = optstring.StartsWith('-') ? Ordering.ReturnInOrder
            : optstring.StartsWith('+') || posixlyCorrect ? Ordering.RequireOrder
            : Ordering.Permute;
        this.optstring = optstring.StartsWith('-') || optstring.StartsWith('+') ? optstring[1..] : optstring;
        done = false;
        Opt = LongIndex = End;
        OptArg = nextchar = null;
        OptOpt = Invalid;
        OptInd = firstNonopt = lastNonopt = 0;
    }

    /// <summary>
    /// The next option's character or value, 1 for a plain argument in its place, '?' or ':' for an error, -1 at the end.
    /// </summary>
    public int Next()
    {
        OptArg = null;
        OptOpt = Invalid;
        LongIndex = -1;
        return Opt = done ? End : FindArgument() ?? ReadLong() ?? ReadShort();
    }

    /// <summary>Goes to the next argument that holds options. An answer means that there is none.</summary>
    int? FindArgument()
    {
        if (!string.IsNullOrEmpty(nextchar))
            return null;
        if (ordering == Ordering.Permute)
        {
            Permute();
            while (OptInd < args.Length && IsPlain(args[OptInd]))
                OptInd++;
            lastNonopt = OptInd;
        }
        if (OptInd < args.Length && args[OptInd] == "--")
        {
            OptInd++;
            Permute();
            lastNonopt = OptInd = args.Length;
        }
        if (OptInd == args.Length)
        {
            if (firstNonopt != lastNonopt)
                OptInd = firstNonopt;
            done = true;
            return End;
        }
        string argument = args[OptInd];
        if (!IsPlain(argument))
        {
            nextchar = argument[(longopts != null && argument.StartsWith("--", StringComparison.Ordinal) ? 2 : 1)..];
            return null;
        }
        if (ordering == Ordering.RequireOrder)
            return End;
        OptArg = argument;
        OptInd++;
        return PlainArgument;
    }

    /// <summary>Moves the plain arguments that were passed over behind the options that were read since.</summary>
    void Permute()
    {
        if (firstNonopt == lastNonopt)
            firstNonopt = OptInd;
        else if (lastNonopt != OptInd)
        {
            string[] plain = args[firstNonopt..lastNonopt];
            int options = OptInd - lastNonopt;
            Array.Copy(args, lastNonopt, args, firstNonopt, options);
            firstNonopt += options;
            plain.CopyTo(args, firstNonopt);
        }
        lastNonopt = OptInd;
    }

    int? ReadLong()
    {
        if (longopts == null)
            return null;
        string argument = args[OptInd];
        bool single = !argument.StartsWith("--", StringComparison.Ordinal);
        if (single && (!LongOnly || argument.Length <= 2 && optstring.Contains(argument[1])))
            return null;

        int equals = nextchar!.IndexOf('=');
        string name = equals < 0 ? nextchar : nextchar[..equals];
        LongIndex = Find(name);
        if (LongIndex < 0)
        {
            if (LongIndex == -1 && single && optstring.Contains(nextchar[0]))
                return null;
            Complain(LongIndex == -2 ? $"option '{argument}' is ambiguous" : $"unrecognized option '{argument}'");
            nextchar = null;
            OptInd++;
            OptOpt = 0;
            return Invalid;
        }

        var option = longopts[LongIndex];
        OptInd++;
        nextchar = null;
        if (equals > 0 && option.HasArg == NoArgument)
        {
            Complain($"option '{argument}' doesn't allow an argument");
            OptOpt = 0;
            return Invalid;
        }
        if (equals > 0)
            OptArg = argument[(argument.IndexOf('=') + 1)..];
        else if (option.HasArg == RequiredArgument)
        {
            if (OptInd == args.Length)
            {
                Complain($"option '{argument}' requires an argument");
                OptOpt = 0;
                return MissingArgument;
            }
            OptArg = args[OptInd++];
        }
        return option.Value;
    }

    /// <summary>The index of an exact match or of the only prefix match; -1 for none, -2 for several.</summary>
    int Find(string name)
    {
        int found = -1;
        for (int i = 0; i < longopts!.Length; i++)
        {
            if (!longopts[i].Name.StartsWith(name, StringComparison.Ordinal))
                continue;
            if (longopts[i].Name.Length == name.Length)
                return i;
            if (found >= 0)
                return -2;
            found = i;
        }
        return found;
    }

    int ReadShort()
    {
        char option = nextchar![0];
        nextchar = nextchar[1..];
        if (nextchar.Length == 0)
            OptInd++;
        int index = option == ':' ? -1 : optstring.IndexOf(option);
        if (index < 0)
        {
            Complain($"{(posixlyCorrect ? "illegal" : "invalid")} option -- {option}");
            OptOpt = option;
            return Invalid;
        }
        if (!optstring.AsSpan(index + 1).StartsWith(":"))
            return option;

        if (nextchar.Length > 0)
        {
            OptArg = nextchar;
            OptInd++;
        }
        else if (!optstring.AsSpan(index + 1).StartsWith("::"))
        {
            if (OptInd == args.Length)
            {
                Complain($"option requires an argument -- {option}");
                OptOpt = option;
                return MissingArgument;
            }
            OptArg = args[OptInd++];
        }
        nextchar = null;
        return option;
    }

    int MissingArgument => optstring.StartsWith(':') ? Missing : Invalid;

    void Complain(string message)
    {
        if (OptErr)
            Console.Error.WriteLine($"{Path.GetFileName(Environment.ProcessPath)}: {message}");
    }

    static bool IsPlain(string argument) => argument.Length < 2 || argument[0] != '-';
}
