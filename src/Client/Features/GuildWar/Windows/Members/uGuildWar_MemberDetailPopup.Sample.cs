using Qel.Logics;
using Qel.Shared;

public partial class uGuildWar_MemberDetailPopup : ISample
{
    object? ISample.Parameter() => SampleWar.Enter();

    void ISample.Fill()
    {
        foreach (var hero in GuildWar.OppGuildBatchInfo.SelectMany(static party => party.HeroProfiles ?? []))
        {
            var unit = UnitTable.GetData(hero.Unit);
            hero.Skills = new()
            {
                Ultimate = new() { Id = unit.UltimateSkill, Level = 5 },
                Active = new() { Id = unit.ActSkill, Level = 7 },
                Active2 = hero.Evolve > 3 ? new() { Id = unit.ActSkill2, Level = 4 } : null,
                Rank = hero.Evolve > 4 ? new() { Id = unit.RankSkill, Level = 2 } : null,
            };
        }
        Init(GuildWar.OppGuildBatchInfo);
        toggleList[1].IsOn = true;
    }
}
