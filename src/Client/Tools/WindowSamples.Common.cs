/*
 * Pairs the template paths of shared panels with actions that fill them with sample content.
 * OpenPart creates the part and runs the matching action inside SamplePlayer.Enter, so the sample
 * player is there before a panel is told what to show. Fill wraps each typed call: it fetches the
 * panel's component from the created part and hands it over.
 */
using Host;
using Qel.Shared;

// The panels of tooltips, and whatever else many windows show.
public static partial class WindowSamples
{
    /// <summary>
    /// Only the wrappers are made when this table is built. Lookups such as UnitTable.GetData(207)
    /// stand inside the lambdas and run when a part is opened. Entries are set by index and
    /// compared without case, so a path entered twice keeps the later filling and raises no error.
    /// </summary>
    private static readonly Dictionary<string, Action<SceneObject>> commonPartFillings = new(StringComparer.OrdinalIgnoreCase)
    {
        ["uis/kor/common/common_info_popup_unit"] = Fill<uTooltipPopup_UnitInfo>(static p => p.Init(2)),
        ["uis/kor/common/common_info_popup_equip"] = Fill<uTooltipPopup_EquipItemInfo>(static p => p.Init(20404, true)),
        ["uis/kor/common/common_info_popup_item"] = Fill<uTooltipPopup_NormalItemInfo>(static p => { p.Init(9996); p.OnClick_Open(); }),
        ["uis/kor/common/common_info_popup_learning"] = Fill<uTooltipPopup_LearningBookInfo>(static p => p.Init(207)),
        ["uis/kor/common/common_info_popup_unitstory"] = Fill<uTooltipPopup_UnitStoryInfo>(static p => p.Init(305)),
        ["uis/kor/common/common_info_popup_skill"] = Fill<uTooltipPopup_SkillInfo>(static p => p.ShowSkillTooltip(UnitTable.GetData(207), 20702, 1, false)),
        ["uis/kor/common/common_info_popup_hero"] = Fill<uTooltipPopup_UnitItemInfo>(static p => p.Init(3)),
        ["uis/kor/common/common_info_popup_dungeonstory"] = Fill<uTooltipPopup_DungeonStoryInfo>(static p => p.Init(11101)),
        ["uis/kor/common/common_info_popup_herodamagearmor"] = Fill<uTooltipPopup_HeroDamageArmorTypeInfo>(static p => p.ShowTooltip(DamageType.Pierce, false)),
        ["uis/kor/common/common_info_popup_simple"] = Fill<uTooltipPopup_SimpleInfo>(static p => p.Init(1014.zorLoginString(), 1015.zorLoginString())),
        ["uis/kor/common/common_info_popup_simpledark"] = Fill<uTooltipPopup_SimpleInfoDark>(static p => p.ShowTooltip(1014.zorLoginString(), 1015.zorLoginString())),
        ["uis/kor/common/namechangecontents"] = Fill<uNameChangeContents>(static c => c.Init(uNameChangeContents.ChangeType.UserNick)),
        ["uis/kor/common/nicknamehistorylist"] = Fill<uNicknameHistoryList>(static l => l.OnNameChangeLogList(new() { LogList = [new() { NameChangeType = NameChangeType.GMChange, NewName = "Galaxy" }] })),
        ["uis/kor/lobby/userresourcetip"] = Fill<uUserResourceTip>(static t => t.Init(ItemTable.GetData(9997))),
        ["uis/kor/common/small_icon"] = Fill<uSmallIcon>(static i => i.SetInfo(uSmallIcon.IconType.Hero, 2, 0)),
        ["uis/kor/common/tooltip_buff"] = Fill<uTooltipPopup_BuffInfo>(static p =>
        {
            // Replaces the whole list of common buffs before Init is called. At most four rows are
            // taken, and each buff expires five hours after the moment of filling, so the time
            // left is the same whenever the panel is opened.
            Qel.Logics.Buff.instance.commonBuffs_ =
                [.. BuffTable.table_.Values.Take(4).Select(static row => new Qel.Objects.Buff { BuffTable = row, ExpireTime = Qel.Helpers.TimeHelper.GetUtcNow().AddHours(5), RemainCount = 3 })];
            // The buff passed in has a row that sets only its popup type.
            p.Init(new() { BuffTable = new() { BuffPopupType = (short)BuffPopupType.CommonBuffPopup } });
        }),
    };
}
