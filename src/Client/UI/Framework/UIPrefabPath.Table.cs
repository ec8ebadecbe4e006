public static partial class UIPrefabPath
{
    /// <summary>Classes with several templates.</summary>
    private static readonly Dictionary<string, List<string>> uiPrefabPaths = new()
    {
        ["uTownContentSlot"] =
        [
            "uis/kor/lobby/town_contentslot",
            "uis/kor/lobby/town_navi_contentslot",
            "uis/kor/lobby/town_daily_contentslot",
            "uis/kor/lobby/town_guild_contentslot",
        ],
        ["uItemCard"] =
        [
            "uis/kor/common/item_card_small_new",
            "uis/kor/common/item_card_medium_new",
            "uis/kor/common/item_card_large_new",
            "uis/kor/common/item_card_herobook_new",
            "uis/kor/common/item_card_medium_viewer",
            "uis/kor/common/item_card_gacha",
            "uis/kor/common/item_card_gacha_reverse",
        ],
        ["uHeroSlotTray"] =
        [
            "uis/kor/lobby/tray_small",
            "uis/kor/lobby/tray_medium",
        ],
        ["uItemSetObject"] =
        [
            "uis/kor/lobby/setitemobj_blue",
            "uis/kor/lobby/setitemobj_puple",
        ],
    };

    /// <summary>Classes without a template of their own: each is put onto one that others have, or that no class makes.</summary>
    private static readonly Dictionary<string, string> uiPrefabPath = new()
    {
        ["uQuest_Main_ScrollSlot"] = "uis/kor/common/item_card_small_new",
        ["uQuest_HeroSlot"] = "uis/kor/common/item_card_small_new",
        ["uBattleEntry_LargeHeroSlot"] = "uis/kor/common/item_card_large_new",
        ["uBattleEntry_FormationInvenSlot"] = "uis/kor/common/item_card_small_new",
        ["uBattleEntry_OccupyCompetitorSlot"] = "uis/kor/lobby/occupy_competitorslot",
        ["uGroupPartyHeroSlot"] = "uis/kor/lobby/grouppartyheroslot",
        ["uBattleEntry_MonsterSlot"] = "uis/kor/common/item_card_small_new",
        ["uHeroInfos_Potential_SkillInfo"] = "uis/kor/lobby/heroinfos_potential_skillinfo",
        ["uHeroInfos_HeroSlot"] = "uis/kor/common/item_card_small_new",
        ["uHeroInfos_SkillSlot"] = "uis/kor/lobby/heroinfos_skillslot_new",
        ["uHeroInfos_DisassembleSlot"] = "uis/kor/lobby/heroinfos_disassembleslot",
        ["uDisassemble_ResultSlot"] = "uis/kor/lobby/disassemble_resultslot",
        ["uHeroInfos_CombineResultHeroSlot"] = "uis/kor/lobby/heroinfos_combineresultheroslot",
        ["uHeroInfos_HeroBook_SkillSlot"] = "uis/kor/lobby/heroinfos_herobook_skillslot",
        ["uHeroInfos_HeroBook_PreviewSlots"] = "uis/kor/lobby/heroinfos_herobook_previewslots",
        ["uHeroInfos_Potential_SkillSlot"] = "uis/kor/lobby/heroinfos_potential_skillslot",
        ["uHeroInfos_Regist_SkillSlot"] = "uis/kor/lobby/heroinfos_regist_skillslot",
        ["uSpiritInfos_SpiritSlot"] = "uis/kor/common/item_card_small_new",
        ["uSpiritInfos_SpiritInfos"] = "uis/kor/lobby/spiritdetailinfo_default",
        ["uSpiritInfos_Skills"] = "uis/kor/lobby/spiritdetailinfo_skill",
        ["uSpiritInfos_SkillSlot"] = "uis/kor/lobby/spiritinfos_skillslot",
        ["uEquipment_GrowthEquipSlot"] = "uis/kor/common/item_card_small_new",
        ["uHeroDetails_Equipment_SlotMounted"] = "uis/kor/lobby/slot_equipment",
        ["uHeroDetails_Skill_SlotInfo"] = "uis/kor/lobby/skill_slot_equipment",
        ["uHeroDetails_Potential_SlotInfo"] = "uis/kor/lobby/potentiality_slot_equipment",
        ["uItemEquip_abilitySlot"] = "uis/kor/lobby/itemequip_abilityslot",
        ["uItemDetails_abilitySlot"] = "uis/kor/lobby/itemdetails_abilityslot",
        ["uKnightageFormation_SkillSlot"] = "uis/kor/lobby/formation_effect_skillslot",
        ["uMasteryPresetButton"] = "uis/kor/lobby/mastery_preset_button",
        ["uMasteryGroupSlot"] = "uis/kor/lobby/mastry_group_slot",
        ["uEssence_Craft_InvenSlot"] = "uis/kor/lobby/essence_craft_invenslot",
        ["uIllustratedBook_HeroSlot"] = "uis/kor/common/item_card_herobook_new",
        ["uPopupWebview"] = "UI/kor/popup_webview",
    };
}
