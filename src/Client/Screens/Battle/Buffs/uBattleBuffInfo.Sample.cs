using Qel.Shared;
using SkillInfo = Qel.Objects.SkillInfo;

public partial class uBattleBuffInfo : ISample
{
    void ISample.Fill()
    {
        List<(BasicEffectType Group, IEnumerable<int> Skills)> groups =
        [
            (BasicEffectType.Mastery, MasteryTable.table_.Values.Select(static row => row.Lane1_Skill).Where(static skill => skill > 0)),
            (
                BasicEffectType.Formation,
                BattleArrayTable.table_.Values.GroupBy(static row => row.eBattleArrayLine).Select(static line => line.First().Skill)
            ),
            (BasicEffectType.GuildSkill, GuildRules.Skills.Select(static skill => skill.Id)),
        ];
        BuffLists.Fill(
            baseEffectList_,
            list_.Content!,
            groups,
            static (entry, group) =>
                entry.Init(
                    group.Group,
                    [.. group.Skills.Take(3).Select(static skill => new SkillInfo { skillIndex = skill, skillLevel = 3 })]
                )
        );
        empty_.SetActive(false);
        uBattleHero.ShowParty(SceneObject);
    }
}
