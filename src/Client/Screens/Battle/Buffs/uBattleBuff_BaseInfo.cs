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
public class uBattleBuff_BaseDetailInfo : QelScenelet, ILook
{
    [Ui] private QelText statusDesc_;

    public void Init(Qel.Objects.SkillInfo learnt) =>
        statusDesc_.text = SkillTable.table_.FindData(learnt.skillIndex) is { } skill
            ? LineOf(skill) + Qel.Helpers.SkillHelper.GetSkillTooltip((Qel.Objects.Hero?)null, skill, learnt.skillLevel, 1)
            : "";

    /// <summary>Skills of the formation reach one line only.</summary>
    private static string LineOf(SkillTable skill) =>
        BattleArrayTable.table_.Values.FirstOrDefault(row => row.Skill == skill.Index) is { } row
            ? $"{PartyWidget.LineText(row.eBattleArrayLine).zorSystemString()}: "
            : "";

    Box ILook.Look() => Column(Paragraph(out statusDesc_));
}
