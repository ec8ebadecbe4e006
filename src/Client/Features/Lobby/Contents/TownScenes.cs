using Host;

/// <summary>Where each content is fought, and who waits there; by rows of the table of town contents.</summary>
internal static class TownScenes
{
    private static readonly Dictionary<int, string> scenes = new()
    {
        [1006] = "hall_savings_lamps/m_golem_dark_2020",
        [1009] = "meadow_deck/m_knight_water_107",
        [1012] = "hall_complaints/m_boss_imp_fire_2102",
        [1015] = "meadow_maze/m_priest_fire_407",
        [1016] = "snow_page/m_mage_light_308",
        [1037] = "meadow_office_dusk/m_boss_mushroom_wood_2101",
        [1039] = "hall_silence/m_boss_hush_dark_2106",
        [1301] = "hall_laundry/m_mage_dark_2028",
        [1017] = "meadow_tea/m_knight_fire_101+m_rogue_dark_2026",
        [1025] = "meadow_scales/m_lancer_fire_208+m_ranger_dark_508",
        [1027] = "meadow_hill/m_guard_dark_2030",
        [1038] = "meadow_stage/m_knight_water_107+m_mage_light_308+m_priest_fire_407+m_lancer_fire_208",
        [1011] = "hall_kindness/m_ranger_wood_501",
        [1029] = "meadow_pudding/m_boss_pudding_water_2104",
        [1030] = "meadow_ramparts/m_guard_light_104",
    };

    public static bool Has(int content) => scenes.ContainsKey(content);

    public static string Of(int content) => scenes[content];

    /// <summary>A content's scene as a low strip, with room for words at its left; none for a content without a scene.</summary>
    /// <param name="isLong">Whether the strip shows more of the place.</param>
    public static Sprite? StripOf(int content, bool isLong) =>
        Has(content) ? (isLong ? PictureKinds.LongContentStrip : PictureKinds.ContentStrip).Of(Of(content)) : null;

    /// <summary>The model of whoever waits there, the first of several.</summary>
    public static string DwellerOf(int content) => scenes[content][(scenes[content].IndexOf('/') + 1)..].Split('+')[0];

    public static string PlaceOf(int content) => scenes[content][..scenes[content].IndexOf('/')];
}
