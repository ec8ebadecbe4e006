using System.Text;

/// <summary>Letters of a text with tags, where a tag counts as nothing and is never cut in two.</summary>
internal static class TaggedText
{
    public static int Count(string text) => Walk(text, int.MaxValue, null);

    /// <summary>The text up to a letter, with the ends of the tags that are open there.</summary>
    public static string Start(string text, int letters)
    {
        if (!text.Contains('<')) return text[..Math.Clamp(letters, 0, text.Length)];
        var start = new StringBuilder();
        Walk(text, letters, start);
        return start.ToString();
    }

    private static int Walk(string text, int letters, StringBuilder? into)
    {
        var open = new Stack<string>();
        int count = 0;
        for (int i = 0; i < text.Length && count < letters; i++)
        {
            int end = text[i] == '<' ? text.IndexOf('>', i) : -1;
            if (end < 0)
            {
                into?.Append(text[i]);
                count++;
                continue;
            }
            string tag = text[(i + 1)..end];
            if (tag.StartsWith('/')) open.TryPop(out _); else open.Push(tag.Split('=')[0]);
            into?.Append(text, i, end - i + 1);
            i = end;
        }
        while (open.TryPop(out var name)) into?.Append("</").Append(name).Append('>');
        return count;
    }
}
