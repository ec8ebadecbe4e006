/*
 * Builds the images of the shared catalogue from a list's name. Of first looks in a table of fixed
 * names; a list that isn't there gets one panel image for each tier instead. The order inside each
 * list is a contract with CommonSprites, whose getters turn game values into positions, so
 * inserting or moving a name changes what cards and marks show.
 */
using Host;

/// <summary>Which images the shared catalogue holds, list by list.</summary>
internal static class CommonSpriteNames
{
    /// <summary>
    /// Must stay above the table below: static fields are set in the order they are written, and
    /// the table spreads this array. The order is that of ClassOf in CommonSprites, which gives 0
    /// to 4; images added after these five start at index 5.
    /// </summary>
    private static readonly string[] classes = Icons("class", "shield", "sword", "staff", "heart", "bow");

    /// <summary>
    /// The keys are spelled exactly like the SpriteList fields of CommonSprites. A key that doesn't
    /// match raises no error, because Of then answers with tier images.
    /// </summary>
    private static readonly Dictionary<string, string[]> lists = new()
    {
        ["cardBattleType_"] = [.. classes, "icons/class/crown"],
        ["cardBattleType2_"] = classes,
        ["cardBattleTypeLarge_"] = [.. classes, "icons/class/none"],
        // As the items that stand for them look.
        ["resrouceTypes_"] = Icons(
            "pay",
            "coin_gold",
            "gem_red",
            "bolt_sky",
            "silver_ingot",
            "coin_violet",
            "orange_ticket",
            "ticket_sky",
            "ticket_green",
            "medal_gold",
            "gem_green",
            "heart_pink",
            "ticket_red",
            "ticket_gold",
            "coin_green_flag",
            "ticket_orange",
            "coin_red_sword",
            "boots",
            "ticket_copper",
            "coin_copper",
            "lantern_gold",
            "gem_blue",
            "star_gold",
            "star_silver",
            "ticket_blue",
            "coin_blue_crown",
            "ticket_teal",
            "ticket_sky_flag",
            "coin_silver_shield",
            "gem_sky",
            "gem_blue"
        ),
        ["buttonImages_"] = ["panel/neutral-off", "panel/teal", "panel/amber", "panel/neutral", "panel/danger"],
        ["listEquipOptionType_"] = Icons("option", "hammer", "fire", "armour", "heart", "axe", "arrows"),
        ["cardFrameBG_"] = ["panel/card", "panel/card"],
        ["heroDamageType_"] = Icons("damage", "sword", "spear", "wand"),
        ["heroArmorType_"] = Icons("armour", "cloth", "hide", "armour"),
        ["heroRankIconsPanel_"] = Icons(
            "rank",
            "white_medal",
            "copper_medal",
            "silver_medal",
            "gold_medal",
            "teal_medal",
            "violet_medal",
            "red_medal"
        ),
        ["formationSkillImages_"] = Icons(
            "line",
            "front_gold_sword",
            "front_blue_shield",
            "front_red_heart",
            "middle_gold_sword",
            "middle_blue_shield",
            "middle_red_heart",
            "back_gold_sword",
            "back_blue_shield",
            "back_red_heart"
        ),
        ["limitedHeroCountImages_"] = Icons(
            "limit",
            "white_shield",
            "red_shield",
            "gold_shield",
            "green_shield",
            "white_sword",
            "red_sword",
            "gold_sword",
            "green_sword",
            "white_bow",
            "red_bow",
            "gold_bow",
            "green_bow"
        ),
        ["genderImages_"] = Icons("gender", "male", "female"),
        ["tierRestriction_"] = Icons(
            "tier",
            "white_gem",
            "green_gem",
            "blue_gem",
            "violet_gem",
            "orange_gem",
            "red_gem",
            "gold_gem"
        ),
    };

    /// <summary>Lists without a line of their own belong to cards: a ground or a frame for each tier, and one for awakened ones.</summary>
    public static List<Sprite?> Of(string list)
    {
        // Each call makes new Sprite objects that carry only a name; SpriteList.Init later looks
        // that name up in its atlas.
        if (lists.TryGetValue(list, out var names)) return [.. names.Select(static n => (Sprite?)new Sprite(n))];
        // "cardTierFrame_Medium_" leads to "panel/tier1-frame" and so on, "listTierBg_" to
        // "panel/tier1". The match is case-sensitive.
        string part = list.Contains("Frame") ? "-frame" : "";
        // The frames of small cards have one more, for awakened heroes of the highest tier.
        int[] mythic = list is "cardTierFrame_Small_" or "cardBattleTypeSmallFrameImages_" ? [GlobalVariable.maxTier] : [];
        // Tier t stands at index t - 1, and the awakened image at index maxTier. With a maxTier of
        // 6 the images are 1 to 7; the two lists of small frames then repeat 6 at index 7, where
        // the small getters look for an awakened card of tier 6.
        return
        [
            .. Enumerable
                .Range(1, GlobalVariable.maxTier + 1)
                .Concat(mythic)
                .Select(tier => (Sprite?)new Sprite($"panel/tier{tier}{part}")),
        ];
    }

    /// <summary>
    /// Icons("class", "bow") gives "icons/class/bow".
    /// </summary>
    private static string[] Icons(string folder, params string[] names) => [.. names.Select(n => $"icons/{folder}/{n}")];
}
