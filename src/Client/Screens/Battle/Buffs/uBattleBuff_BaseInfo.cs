using Host;
using static Kit;
using static uBattleBuffInfo;

/// <summary>One source of lasting bonuses, with a line for each.</summary>
[Template("uis/kor/battle/battle_buff_base_slot")]
public class uBattleBuff_BaseInfo : QelUIScenelet, ILook
{
    private const int FormationText = 1334, MazeName = 7101;

    [Ui] private QelText title_;
    [Ui] private Transform infoTrans_;

    private readonly List<uBattleBuff_BaseDetailInfo> detailEffectList_ = [];

    public void Init(BasicEffectType type)
    {
        title_.text =
            type == BasicEffectType.Maze
                ? MazeName.zorLevelString()
                : (type == BasicEffectType.Mastery ? Texts.Mastery : FormationText).zorSystemString();
        BuffLists.Fill(detailEffectList_, infoTrans_, SkillsOf(type), static (line, skill) => line.Init(skill));
    }

    Box ILook.Look() => Panel(Value(out title_).Tint(Theme.Gold), Column().Tight().As(out infoTrans_)).Tight();
}

[Template("uis/kor/battle/battle_buff_basedetailinfo")]
public class uBattleBuff_BaseDetailInfo : QelScenelet, ILook
{
    [Ui] private QelText statusDesc_;

    public void Init(int skillIndex) =>
        statusDesc_.text = SkillTable.table_.FindData(skillIndex) is { } skill ? Qel.Helpers.SkillHelper.GetSkillTooltip(skill) : "";

    Box ILook.Look() => Column(Paragraph(out statusDesc_));
}
