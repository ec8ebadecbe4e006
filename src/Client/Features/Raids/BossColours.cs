using Host;

/// <summary>Each boss of the raids rules in a colour of his own: his light lies over his place, and the sheet before it is dyed in it.
/// </summary>
public static class BossColours
{
    private const string Above = "dark above", Around = "light around him";
    private const float Tinge = 0.12f;

    /// <summary>Below the titles of windows about raids; see <see cref="Kit.WithPopupScene"/>.</summary>
    public const string Crown = "hall_silence/calling:m_knight_fire_101+proud:m_guard_light_104+m_boss_hush_dark_2106";
    public const string Hunters = "hall_midnight/glad:m_bard_wood_404+thing:goods_chest_coin+m_boss_imp_fire_2102";

    private static readonly (string Land, string Colour, Color Light, Color Shade)[] all =
    [
        ("office", "leaf", Color.Hex("9CF08C"), Color.Hex("0B3A38")),
        ("complaints", "ember", Color.Hex("FFB070"), Color.Hex("14164A")),
        ("midnight", "sun", Color.Hex("FFCE68"), Color.Hex("2B1E54")),
        ("pudding", "sea", Color.Hex("7CE8FF"), Color.Hex("0D3578")),
        ("pillow", "night", Color.Hex("AEBBFF"), Color.Hex("1B2670")),
        ("silence", "rose", Color.Hex("E69CFF"), Color.Hex("3B1450")),
    ];

    /// <param name="middle">Where in the width of the picture the boss stands.</param>
    public static void Show(Image place, DungeonTable dungeon, PictureKind? view = null, float middle = 0.5f)
    {
        place.DyeSheet(Of(dungeon));
        Looks.ShowPlace(place, dungeon.DungeonResources, Looks.Undimmed, view ?? PictureKinds.LandmarkBehindBoss);
        int boss = Find(dungeon);
        var (above, around) = (Layer(place, Above), Layer(place, Around));
        above.SceneObject.SetActive(boss >= 0);
        around.SceneObject.SetActive(boss >= 0);
        if (boss < 0) return;
        var (_, _, light, shade) = all[boss];
        var usual = place.Color;
        place.Color = new(usual.R * Tinged(light.R), usual.G * Tinged(light.G), usual.B * Tinged(light.B));
        // A red king would be lost before his red throne.
        if (all[boss].Colour == "ember") place.Color = new(usual.R * 0.66f, usual.G * 0.72f, usual.B);
        (above.Color, above.LowerColor) = (shade with { A = 0.3f }, shade with { A = 0 });
        (around.Sprite, around.Additive, around.Color) = ("particle/glow", 1, light with { A = 0.5f });
        float reach = MathF.Min(middle, 1 - middle);
        (around.Rect.AnchorMin, around.Rect.AnchorMax) = (new(middle - reach, 0), new(middle + reach, 1));
    }

    /// <summary>The boss's colour among those of <see cref="SheetDye"/>; none for who isn't a boss of the raids.</summary>
    public static string Of(DungeonTable dungeon) => Find(dungeon) is >= 0 and var boss ? all[boss].Colour : "";

    /// <summary>The ground of a card that tells of him.</summary>
    public static string CardOf(DungeonTable dungeon) => Of(dungeon) is { Length: > 0 } colour ? "tile-" + colour : "card";

    private static int Find(DungeonTable dungeon) =>
        Array.FindIndex(all, one => dungeon.DungeonResources.Contains(one.Land, StringComparison.Ordinal));

    private static float Tinged(float share) => 1 - Tinge + Tinge * share;

    private static Image Layer(Image place, string name)
    {
        var found = place.Transform.Find(name);
        if (found != null) return found.SceneObject.GetComponent<Image>()!;
        var layer = new SceneObject(name, place.SceneObject, ui: true);
        layer.Rect.Fill();
        var image = layer.AddComponent<Image>();
        image.RaycastTarget = false;
        return image;
    }
}
