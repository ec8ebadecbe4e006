using System.Numerics;
using Host;

/// <summary>Who stands above the title of a popup; a window that is about somebody shows him there. See <see cref="Kit.Crowned"/>.
/// </summary>
public class HeadFigures : Component
{
    private const string Boss = "m_boss";

    [Set] private CoverImage? place_;
    [Set] private Image? left_, right_;

    internal void Hold(CoverImage place) => place_ = place;

    internal void Add(Image figure, string who, bool isRight)
    {
        if (isRight) right_ = figure;
        else left_ = figure;
        Looks.Show(figure, Posing(who));
    }

    /// <param name="window">Whose title that is.</param>
    /// <param name="place">Nothing for the one that is there.</param>
    /// <param name="left">A model, with a pose before it, as "glad:MODEL"; nothing for the one who stands there.</param>
    public static void Show(Component window, string? place, string? left, string? right)
    {
        if (window.GetComponentInChildren<HeadFigures>(includeInactive: true) is not { } head) return;
        if (place is not null) Lay(head.place_!, place);
        if (left is not null && head.left_ != null) Looks.Show(head.left_!, Posing(left));
        if (right is not null && head.right_ != null) Looks.Show(head.right_!, Posing(right));
    }

    /// <summary>A player before whom the boss stands whom he fights.</summary>
    /// <param name="boss">Nothing while none is chosen.</param>
    internal static void ShowHunt(Component window, int hunter, string pose, RaidBoss? boss) =>
        Show(window, boss?.Dungeon.DungeonResources, Of(hunter, pose), boss?.Skin.Model);

    /// <returns>Nothing for a skin that isn't known.</returns>
    internal static string? Of(int skin, string pose) =>
        UnitSkinTable.table_.FindData(skin) is { } row ? $"{pose}:{row.Model}" : null;

    internal static void Lay(CoverImage picture, string place) =>
        (picture.Sprite, picture.Type) = (new Sprite("portrait/frieze/" + place, new(960, 112)), ImageType.Simple);

    private static Sprite Posing(string who)
    {
        if (who.StartsWith(Boss, StringComparison.Ordinal)) return IconAtlases.Whole(who);
        string[] parts = who.Split(':');
        return new($"portrait/{(parts.Length > 1 ? parts[0] : "telling")}-whole/{parts[^1]}", new Vector2(704, 640));
    }
}
