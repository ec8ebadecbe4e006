using Host;
using static Kit;
using static uBattleBuffInfo;

/// <summary>One source of lasting bonuses, with a line for each.</summary>
[Template("uis/kor/battle/battle_buff_base_slot")]
public class uBattleBuff_BaseInfo : QelUIScenelet, ILook
{
    private const int FormationText = 1334, GuildText = 60140002, MazeName = 7101;

    [Ui] private QelText title_;
    [Ui] private Transform infoTrans_;

    private readonly List<uBattleBuff_BaseDetailInfo> detailEffectList_ = [];

    public void Init(BasicEffectType type) => Init(type, SkillsOf(type));

    internal void Init(BasicEffectType type, List<Qel.Objects.SkillInfo> skills)
    {
        title_.text = type switch
        {
            BasicEffectType.Mastery => Texts.Mastery.zorSystemString(),
            BasicEffectType.Formation => FormationText.zorSystemString(),
            BasicEffectType.GuildSkill => GuildText.zorSystemString(),
            BasicEffectType.LearningBook => LevelTexts.LearningBook.zorLevelString(),
            _ => MazeName.zorLevelString(),
        };
        BuffLists.Fill(detailEffectList_, infoTrans_, skills, static (line, skill) => line.Init(skill));
    }

    Box ILook.Look() => Panel(Value(out title_).Tint(Theme.Gold), Column().Tight().As(out infoTrans_)).Tight();
}

[Template("uis/kor/battle/battle_buff_basedetailinfo")]
public class uBattleBuff_BaseDetailInfo : QelUIScenelet, ILook
{
    [Ui] private QelText statusDesc_;
    [Ui] private Image icon_;

    public void Init(Qel.Objects.SkillInfo learnt)
    {
        var skill = SkillTable.table_.FindData(learnt.skillIndex);
        statusDesc_.text = skill is null
            ? ""
            : LineOf(skill) + Qel.Helpers.SkillHelper.GetSkillTooltip((Qel.Objects.Hero?)null, skill, learnt.skillLevel, 1);
        if (skill is not null) QelIcon?.GetIcon(skill.SkillIconFolder, skill.Picture(), icon_);
    }

    /// <summary>Skills of the formation reach one line only.</summary>
    private static string LineOf(SkillTable skill) =>
        BattleArrayTable.table_.Values.FirstOrDefault(row => row.Skill == skill.Index) is { } row
            ? $"{PartyWidget.LineText(row.eBattleArrayLine).zorSystemString()}: "
            : "";

    Box ILook.Look() => Row(Picture(out icon_, size: 32), Paragraph(out statusDesc_).Grow()).On("card").Pad(8, 3);
}
