using Host;

[Pending("the result of a raid")]
public class uBattleResult_GuildRaid : UIBase
{
    [Pending("the result of a raid")]
    public void Init(List<Qel.Objects.BattlePlayer> players, bool isVictory, long mvpUserId, Qel.Shared.Rewards? rewards) => Pending.Note();
}
