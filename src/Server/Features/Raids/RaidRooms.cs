using Server.Fights;

namespace Server.Features;

/// <summary>A raid costs a ticket. A win pays each member by his place in damage, and opens the next difficulty. Who isn't there gets it by mail.
/// The drop rows hold no experience, since the client takes none from a room.</summary>
internal sealed class RaidRooms : RoomKind
{
    public override sbyte BattleType => PartyBattleType.Raid;

    public override DungeonType Type => DungeonType.Raid;

    public override int Size(DungeonTable stage) => RaidRules.IsSolo(stage.Index) ? 1 : RaidRules.PartySize;

    public override void Admit(Player player, DungeonTable stage, HeroParty party)
    {
        var boss = RaidRules.BossOf(stage.Index) ?? throw Refuse(ResultCode.NotFoundKey);
        Require(player.HasCleared(boss.NeedDungeon), ResultCode.NotFoundNeedDungeonRecord);
        Require(boss.IsOpen(Array.IndexOf(boss.DungeonIndex, stage.Index), player.HasCleared), ResultCode.NotFoundNeedDungeonRecord);
        Require(Currency.Of(ItemCode.RaidTicket)!.Held(player) >= 1, ResultCode.InsufficientEntryTicket);
    }

    public override void Charge(Player player, Room room)
    {
        player.Pay(ItemCode.RaidTicket, 1, Reason.RaidEntrance);
        player.Report(new GameStarted(room.Stage, PartyAt(room.SeatOf(player.Id)!)));
    }

    public override (int Item, int Reason)? Ticket => (ItemCode.RaidTicket, Reason.RaidEntrance);

    public override void Settle(Room room, FightOutcome outcome, MultiplayResult result)
    {
        if (outcome.WinsTeam != FightOutcome.TeamA) return;
        result.Stars = DungeonRules.MostStars;
        var stayed = room.Seats.FindAll(static seat => !seat.HasLeft);
        foreach (var seat in stayed)
        {
            int place = 1 + stayed.Count(other => outcome.DamageOf(other.UserId) > outcome.DamageOf(seat.UserId));
            var drops = RaidRules.DropsOf(room.Stage, place);
            // Sample players own nothing new, but the result shows what their place is worth.
            var rewards = seat.IsStandIn ? Least(drops ?? new()) : Pay(room, seat, drops);
            result.GameRewardList!.Add(new()
            {
                UserId = seat.UserId, Rank = place,
                Rewards = [.. rewards.Where(static prize => prize.Count > 0).Select(static prize => new Reward { Type = RewardType.Item, Id = prize.Index, Count = prize.Count })],
            });
        }
    }

    private static IEnumerable<Prize> Pay(Room room, Seat seat, DungeonDropTable? drops)
    {
        var (player, stage, party) = (room.PlayerAt(seat), room.Stage, PartyAt(seat));
        List<Prize> mailed = [];
        var (game, isFirstWin) = (new OpenGame { DungeonId = stage.Index, Party = party }, !player.HasCleared(stage.Index));
        var rewards = seat.Rewards = Drops.Pay(player, game, isFirstWin, Reason.RaidReward,
            countsMonsters: false, ownRow: drops, instead: seat.IsConnected ? null : mailed.AddRange).Rewards!;
        mailed.ForEach(prize => player.SendMail(MailType.RaidReward, prize));
        // The player may still come back for the result, which tells him of the mail.
        int gold = mailed.Find(static prize => prize.Index == ItemCode.Gold).Count;
        if (mailed.Count > 0) rewards.RemainingRewards = new() { GameMoney = gold };
        var report = new GameEndReq { Complete = true, Stars = DungeonRules.MostStars, BossKillCnt = 1 };
        player.Report(new GameWon(stage, party, report, player.RecordWin(stage, report.Stars), rewards));
        return Listed(rewards).Concat(mailed.OrderBy(static prize => prize.Index == ItemCode.Gold));
    }

    private static IEnumerable<Prize> Least(DungeonDropTable drops) =>
        [new(drops.WinItemIndex01, drops.ItemDropMin01), new(drops.WinItemIndex02, drops.ItemDropMin02), new(ItemCode.Gold, drops.GoldMin)];

    private static IEnumerable<Prize> Listed(Rewards rewards) =>
    [
        .. rewards.EquipItems?.Select(static piece => new Prize(piece.Id, 1)) ?? [],
        .. rewards.Items?.Select(static item => new Prize(item.Id, item.Count)) ?? [],
        new Prize(ItemCode.Gold, (int)rewards.GameMoney),
    ];

    /// <summary>The heroes with whom he entered, whatever has become of his preset since.</summary>
    private static HeroParty PartyAt(Seat seat) => new() { Heroes = seat.Member.PlayerProfile!.HeroProfiles!.ConvertAll(static hero => hero.HeroId) };
}

/// <summary>Strangers are brought together only during the raid's hours; a room can be opened at any time.</summary>
internal sealed class RaidMatching : Feature
{
    protected override void Open() => When<Answered>((_, deed) =>
    {
        if (deed.Request is MatchingRegistReq { BattleType: PartyBattleType.Raid }) Require(OpeningHours.IsOpen(TownContents.Raid, Now), ResultCode.IllegalCondition);
    });
}
