/// <summary>
/// Counts what the player is told in notes and dialogs, so that a failure is explained once: by whoever knows most about it, else by
/// <see cref="RefusalTexts"/>.
/// </summary>
public static class ShownMessages
{
    public static int Count { get; private set; }

    /// <summary>The words of the last note or dialog.</summary>
    public static string Last { get; private set; } = "";

    public static void Add(string text)
    {
        Count++;
        Last = text;
    }
}
