using Host;
using Qel.Shared;

/// <summary>The icons of conditions.</summary>
public static class BattleSprites
{
    // In the order of ImageFont, from 1. Each names a drawing, perhaps its colour, and whether it helps, harms, raises or lowers.
    private const string Drawings = """
        shield-gold-good shield-sky-good herb-good fire-bad mushroom-green-bad water-red-bad axe-up axe-down
        sword-up sword-down armour-up armour-down spear-up spear-down bow-up bow-down feather-up feather-down
        eye-bad heart-violet-good hourglass-good hourglass-bad claw-red-bad dagger-up dagger-down helmet-up helmet-down
        dice-up dice-down shield-up shield-down cloth-up cloth-down bolt-bad wood-bad potion-green-bad horn-bad crystal-sky-bad
        water-white-bad potion-blue-good heart-up heart-down cross-up cross-down bomb-bad fire-gold-good cross-violet-bad heart-gold-good
        potion-red-down mask-bad boots-up boots-down arrows-good chat-bad dark-bad star-bad pause-bad cross-good
        close-bad light-good rune-good gem-up gem-down lock-bad fire-violet-bad hourglass-up flag-up skull-bad
        """;

    private static readonly string[] names = Drawings.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    private static Sprite[]? buffDebuffIconList_;

    static BattleSprites() => World.OnReset(Clear);

    public static void Clear() => buffDebuffIconList_ = null;

    public static void LoadAsync(QelAsync? async)
    {
        buffDebuffIconList_ ??= [.. names.Select(static name => Sprites.Get("icons/condition/" + name))];
        async?.Complete(null);
    }

    /// <summary>The drawing's name; an unknown condition has that of the first, as its icon does.</summary>
    public static string NameOf(ImageFont font) => names[font > 0 && (int)font <= names.Length ? (int)font - 1 : 0];

    public static Sprite? GetBuffDebuffIcon(ImageFont font)
    {
        if (buffDebuffIconList_ is { } icons) return icons[font > 0 && (int)font <= icons.Length ? (int)font - 1 : 0];
        QelDebug.LogError("BattleSprites instance is null!");
        return null;
    }
}
