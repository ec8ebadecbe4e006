namespace Server.Features;

/// <summary>
/// What is special about the battles of one <see cref="DungeonType"/>. Every class that derives this is found by itself and holds no state.
/// Unless it says otherwise, a game costs the stage's energy, and a win saves the record and pays the stage's drops.
/// </summary>
internal abstract class GameKind
{
    private static readonly Dictionary<DungeonType, GameKind> kinds = typeof(GameKind).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(GameKind)) && !type.IsAbstract)
        .Select(static type => (GameKind)Activator.CreateInstance(type)!).ToDictionary(static kind => kind.Type);

    protected abstract DungeonType Type { get; }

    protected virtual (int Entry, int Reward) Reasons => (Reason.DungeonEntrance, Reason.DungeonReward);

    public static GameKind Of(DungeonTable stage) => kinds.GetValueOrDefault(stage.eDungeonType) ?? throw Refuse(ResultCode.NotReady);

    /// <summary>Refuses whoever may not enter that stage with that party now.</summary>
    public abstract void Admit(Player player, DungeonTable stage, HeroParty party);

    public virtual void Charge(Player player, DungeonTable stage)
    {
        if (stage.NeedEnergy > 0 && !DungeonRules.IsFree(stage, player.HasCleared(stage.Index))) player.Pay(ItemCode.Energy, stage.NeedEnergy, Reasons.Entry);
    }

    /// <summary>Every battle asks, once, when its first round begins. Only a kind whose entry is paid then has something to do.</summary>
    public virtual void UseTicket(Player player, OpenGame game) { }

    /// <summary>How much of the fight has been won and will be paid for, from 0 to 1.</summary>
    public virtual float ShareWon(GameEndReq report) => report is { Complete: true, GiveUp: false } ? 1 : 0;

    /// <summary>After a loss the client takes no rewards and gives the spirit's essence back, so nothing changes here either.</summary>
    public virtual GameEndResp End(Player player, OpenGame game, GameEndReq report) =>
        report is { Complete: true, GiveUp: false } ? Win(player, game, report) : new();

    protected GameEndResp Win(Player player, OpenGame game, GameEndReq report)
    {
        Require(report.Stars is >= 1 and <= DungeonRules.MostStars);
        ChargeEssence(player, report);
        var answer = Drops.Pay(player, game, !player.HasCleared(game.DungeonId), Reasons.Reward);
        player.Report(new GameWon(game.Stage, game.Party, report, player.RecordWin(game.Stage, report.Stars), answer.Rewards!));
        return answer;
    }

    protected void ChargeEssence(Player player, GameEndReq report)
    {
        foreach (var use in report.SpiritSkillLog ?? [])
        {
            Require(use is not null);
            if (use.ItemCost == 0) continue;
            Require(ItemTable.GetData(use.ItemId).eSubType == ItemSubType.SpiritEssence, ResultCode.ErrItemID);
            player.Pay(use.ItemId, use.ItemCost, Reasons.Entry);
        }
    }
}
