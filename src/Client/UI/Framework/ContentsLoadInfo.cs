using static uTooltipPopup;

/// <summary>The panels that a tooltip can show.</summary>
public static class ContentsLoadInfo
{
    private static readonly Dictionary<eTooltipContentsType, string> contentsPath = new()
    {
        [eTooltipContentsType.UnitInfo] = "uis/kor/common/common_info_popup_unit",
        [eTooltipContentsType.EquipItemInfo] = "uis/kor/common/common_info_popup_equip",
        [eTooltipContentsType.NormalItemInfo] = "uis/kor/common/common_info_popup_item",
        [eTooltipContentsType.LearningBookInfo] = "uis/kor/common/common_info_popup_learning",
        [eTooltipContentsType.UnitStoryInfo] = "uis/kor/common/common_info_popup_unitstory",
        [eTooltipContentsType.RelationStoryInfo] = "uis/kor/common/common_info_popup_unitstory",
        [eTooltipContentsType.SkillInfo] = "uis/kor/common/common_info_popup_skill",
        [eTooltipContentsType.UnitItemInfo] = "uis/kor/common/common_info_popup_hero",
        [eTooltipContentsType.DungeonStoryInfo] = "uis/kor/common/common_info_popup_dungeonstory",
        [eTooltipContentsType.HeroDamageArmorTypeInfo] = "uis/kor/common/common_info_popup_herodamagearmor",
        [eTooltipContentsType.SimpleInfo] = "uis/kor/common/common_info_popup_simple",
        [eTooltipContentsType.SimpleInfoDark] = "uis/kor/common/common_info_popup_simpledark",
        [eTooltipContentsType.BuffInfo] = "uis/kor/common/tooltip_buff",
    };

    public static string ContentsToPath(eTooltipContentsType contentsType) => contentsPath.GetValueOrDefault(contentsType, "");
}
