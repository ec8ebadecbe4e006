using Host;

/// <summary>The scene below the title of a popup; a window that is about somebody shows him there. See <see cref="Kit.WithPopupScene"/>.
/// </summary>
public class PopupScene : Component
{
    private const string Nobody = "thing:none";

    [Set] private CoverImage? picture_;
    [Set] private string scene_ = "";

    internal void Hold(CoverImage picture, string scene)
    {
        picture_ = picture;
        Lay(scene);
    }

    /// <summary>Two who leave the middle free for words.</summary>
    public static string AtEnds(string place, string left, string right = Nobody) =>
        $"{place}/{string.Join('+', [left, .. Enumerable.Repeat(Nobody, 6), right])}";

    /// <param name="window">Whose title that is.</param>
    /// <param name="place">Nothing for the one that is there.</param>
    /// <param name="left">A model, with a pose before it, as "glad:MODEL"; nothing for the one who stands there.</param>
    public static void Show(Component window, string? place, string? left, string? right)
    {
        if (window.GetComponentInChildren<PopupScene>(includeInactive: true) is not { } head) return;
        string[] scene = head.scene_.Split('/'), cast = scene[1].Split('+');
        (cast[0], cast[^1]) = (left ?? cast[0], right ?? cast[^1]);
        head.Lay($"{place ?? scene[0]}/{string.Join('+', cast)}");
    }

    /// <summary>A player before whom the boss stands whom he fights.</summary>
    /// <param name="boss">Nothing while none is chosen.</param>
    internal static void ShowBossHunt(Component window, int hunter, string pose, RaidBoss? boss) =>
        Show(window, boss?.Dungeon.DungeonResources, Of(hunter, pose), boss?.Skin.Model);

    /// <returns>Nothing for a skin that isn't known.</returns>
    internal static string? Of(int skin, string pose) =>
        UnitSkinTable.table_.FindData(skin) is { } row ? $"{pose}:{row.Model}" : null;

    private void Lay(string scene) => Looks.ShowPeople(picture_!, PictureKinds.TitleTableau.Of(scene_ = scene));
}
