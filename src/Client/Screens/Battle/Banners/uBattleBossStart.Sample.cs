using Qel.Logics;

public partial class uBattleBossStart : ISample
{
    object ISample.Parameter()
    {
        var boss = RaidBoss.Of(Raid.instance.GetBossRaidTable(1)!, 0);
        return new Param
        {
            bossName = boss.Name,
            bossTitle = boss.Title,
            skin = boss.Unit.Skin,
        };
    }
}
