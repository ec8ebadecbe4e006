/*
 * Turns an element's name into the name of a drawing by looking for known words in it.
 */
namespace Host;

/// <summary>Which drawing an element's name stands for, where it isn't the name of one: a price is a coin.</summary>
internal static class IconNames
{
    /// <summary>
    /// The order decides: the first word found anywhere in the name wins, whatever its case.
    /// "goldTicket" gives a coin, because "gold" stands before "ticket".
    /// </summary>
    private static readonly (string Word, string Drawing)[] meanings =
    [
        ("price", "coin"), ("cost", "coin"), ("gold", "coin"), ("money", "coin"), ("dia", "gem"), ("cash", "gem"), ("energy", "bolt"), ("stamina", "bolt"),
        ("remain", "hourglass"), ("time", "hourglass"), ("lock", "lock"), ("reward", "gift"), ("event", "gift"), ("skill", "book"), ("mastery", "book"),
        ("notice", "bell"), ("alarm", "bell"), ("alram", "bell"), ("guild", "flag"), ("rank", "crown"), ("level", "star"), ("grade", "star"), ("ticket", "ticket"),
        ("equip", "sword"), ("weapon", "sword"), ("attack", "sword"), ("armor", "shield"), ("defen", "shield"), ("hero", "helmet"), ("item", "bag"), ("inventory", "bag"),
        ("dungeon", "gate"), ("chapter", "map"), ("option", "gear"), ("setting", "gear"), ("help", "question"), ("mail", "mail"), ("chat", "chat"), ("shop", "shop"),
    ];

    public static string For(string name)
    {
        foreach (var (word, drawing) in meanings)
            if (name.Contains(word, StringComparison.OrdinalIgnoreCase)) return drawing;
        // A name without a known word passes through unchanged and is itself taken as the
        // drawing's name.
        return name;
    }
}
