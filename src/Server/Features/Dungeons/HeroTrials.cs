namespace Server.Features;

/// <summary>A fight against one boss, which pays by the share of his life that the party took. Only his fall clears it.</summary>
internal sealed class HeroTrials : GameKind
{
    protected override DungeonType Type => DungeonType.Hero;

    /// <summary>There is no schedule yet, so every trial is open.</summary>
    public override void Admit(Player player, DungeonTable stage, HeroParty party) { }

    public override GameEndResp End(Player player, OpenGame game, GameEndReq report)
    {
        if (!report.Complete) return new();
        Require(report.BossDamage is >= 0 and <= 1);
        if (report is { BossKillCnt: > 0, GiveUp: false }) return Win(player, game, report);
        ChargeEssence(player, report);
        return Drops.Pay(player, DungeonDropTable.table_.FindData(game.Stage.Droplink), game.Party, isFirstWin: false, Reasons.Reward, report.BossDamage);
    }
}
