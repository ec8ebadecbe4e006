namespace Qel.Shared;

/// <summary>A list of forbidden words that masks them in texts, whatever their case.</summary>
public sealed class Slang
{
    readonly SlangNode root = new();

    public void AddSlang(string? word)
    {
        if (string.IsNullOrEmpty(word))
            return;
        var node = root;
        foreach (char letter in word.ToLowerInvariant())
            node = node.AddNode(letter);
        node.SetLeafNode();
    }

    /// <summary>The text with asterisks in place of every listed word.</summary>
    public string Filter(string text)
    {
        // Invariant lower case maps letter by letter, so the positions are the same in both texts.
        string lower = text.ToLowerInvariant();
        string result = text;
        char[]? letters = null;
        for (int at = 0; at < text.Length;)
        {
            int length = Match(lower.AsSpan(at));
            if (length > 0)
                result = Replace(letters ??= text.ToCharArray(), at, length);
            at += Math.Max(length, 1);
        }
        return result;
    }

    public bool IsNotSlang(string text) => Filter(text) == text;

    /// <summary>The length of the longest listed word at the start of a lower-case text, or 0.</summary>
    public int Match(ReadOnlySpan<char> text)
    {
        int longest = 0;
        var node = root;
        for (int i = 0; i < text.Length && node.FindNode(text[i]) is { } next; i++)
        {
            node = next;
            if (node.IsLeafNode)
                longest = i + 1;
        }
        return longest;
    }

    public static string Replace(char[] letters, int start, int count)
    {
        letters.AsSpan(start, count).Fill('*');
        return new string(letters);
    }
}

public sealed class SlangNode
{
    Dictionary<char, SlangNode>? children;

    public bool IsLeafNode { get; private set; }

    public void SetLeafNode() => IsLeafNode = true;

    public SlangNode? FindNode(char letter) => children?.GetValueOrDefault(letter);

    public SlangNode AddNode(char letter)
    {
        children ??= [];
        if (!children.TryGetValue(letter, out var child))
            children.Add(letter, child = new SlangNode());
        return child;
    }
}
