using System.Reflection;
using Host;

/// <summary>The windows of one part of the game share a colour, so that a player sees where he is. Heroes and questions keep the
/// usual violet.</summary>
internal static class AreaColours
{
    private const string Wardrobe = "rose";

    private static readonly (string Colour, string[] Words)[] all =
    [
        ("moss", ["guild"]),
        (Wardrobe, ["costume_combine_result"]),
        (
            "sun",
            [
                "equip", "craft", "crystal", "essence", "inventory", "transcendstone", "stone_mix", "itemsell", "buff_result", "itemdetail",
            ]
        ),
        (
            "wine",
            [
                "userresource",
                "shop",
                "market",
                "package",
                "combo_info",
                "mileage",
                "percentage",
                "summons",
                "costume_combine",
                "costume_reward",
            ]
        ),
        ("night", ["arena", "pvp", "deathmatch", "competition", "occupy", "maze", "tower"]),
        (Wardrobe, ["costume"]),
        ("sea", ["dungeon", "episode", "chapter", "breakintime", "timebreak", "popup_learningbook"]),
        ("sky", ["loginselect", "accounttransfer", "server", "nickname", "gameoption", "language", "common_notice", "simple_notice"]),
        ("leaf", ["friend", "mail", "chat", "userinfo", "user_info", "achievement", "quest"]),
    ];

    /// <summary>Gives a template the colour of its part of the game when it is built.</summary>
    public static void Dress(SceneObject template)
    {
        if (template.GetComponent<UIBase>() is not { } window) return;
        if (window is EventWindow party)
        {
            if (party.HasScenery) Dim(template);
            return;
        }
        if (window.GetType().GetCustomAttributes<TemplateAttribute>(inherit: false).FirstOrDefault()?.Path is not { } path) return;
        if (Of(path) is not { Length: > 0 } colour) return;
        template.GetOrAddComponent<ThemeColour>().Colour = colour;
        if (colour == Wardrobe) Dim(template);
    }

    /// <summary>At a place of its own and on a theatre's stage the tiles of a window stay as dark as what is around them.</summary>
    private static void Dim(SceneObject template)
    {
        foreach (var theme in template.GetComponentsInChildren<LightTheme>(includeInactive: true)) theme.IsOff = true;
    }

    /// <summary>The colour for the path of a template; none for the usual one.</summary>
    public static string Of(string path)
    {
        string place = path[(path.LastIndexOf('/') + 1)..];
        foreach (var (colour, words) in all)
            if (words.Any(word => place.Contains(word, StringComparison.OrdinalIgnoreCase))) return colour;
        return "";
    }
}
