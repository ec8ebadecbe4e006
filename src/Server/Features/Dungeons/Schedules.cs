using Qel.Consts;

namespace Server.Features;

/// <summary>Which weekly dungeons and which hero dungeon are open. The daily reset changes both, and fills up weekly and raid tickets.</summary>
internal sealed class Schedules : Feature
{
    private const int FirstWeekendSchedule = 6;

    protected override void Open()
    {
        On<WeeklyDungeonReq>((_, _) => new WeeklyDungeonResp { Chapters = Keys(Now), NextChapters = Keys(Tomorrow), NextTime = Tomorrow });
        On<HeroDungeonReq>((_, _) => new HeroDungeonResp
        {
            Index = HeroDungeon(Now)?.Index ?? 0, EndTime = Tomorrow, NextIndex = HeroDungeon(Tomorrow)?.Index ?? 0, NextTime = Tomorrow,
        });
        Daily("weekly entries", () => Players.All.ForEach(Refill));

        static List<int> Keys(DateTime time) => [.. Weekly(time).Select(static row => row.Index)];
    }

    private DateTime Tomorrow => Now.GetNextDailyResetTime(-1);

    /// <summary>Schedules 1 to 5 are Monday to Friday; the others share the weekend.</summary>
    public static IEnumerable<WeeklyDungeonTable> Weekly(DateTime time)
    {
        int day = ((int)time.GetLastDailyResetTime(-1).DayOfWeek + 6) % 7 + 1;
        return WeeklyDungeonTable.table_.Values.Where(row => Math.Min(row.ScheduleIndex, FirstWeekendSchedule) == Math.Min(day, FirstWeekendSchedule));
    }

    /// <summary>The dungeons of the heroes take turns, a day each.</summary>
    public static HeroDungeonTable? HeroDungeon(DateTime time)
    {
        var turns = HeroDungeonTable.table_.Values.Where(static row => row.Index > 0 && row.eLiveCheck != LiveCheck.Close).OrderBy(static row => row.ScheduleIndex).ToList();
        return turns.Count == 0 ? null : turns[(time.GetLastDailyResetTime(-1) - DateTime.UnixEpoch).Days % turns.Count];
    }

    private static void Refill(Player player)
    {
        foreach (var (code, full) in (Cost[])[new(ItemCode.DayOfWeekTicket, ItemConst.WeekDailyLimit), new(ItemCode.RaidTicket, ItemConst.RaidTicketMax)])
        {
            if (player.Count(code) >= full) continue;
            Currency.Of(code)!.Add(player, full - player.Count(code));
            player.Push(new RefreshResourceNoti { Resources = [new() { Id = code, Count = full }] });
        }
    }
}

/// <summary>Only a win uses up an entry.</summary>
internal sealed class WeeklyGames : GameKind
{
    protected override DungeonType Type => DungeonType.Weekly;

    protected override (int Entry, int Reward) Reasons => (Reason.WeeklyDungeonEntrance, Reason.WeeklyDungeonReward);

    public override void Admit(Player player, DungeonTable stage, HeroParty party)
    {
        Require(Schedules.Weekly(player.Realm.Now).Any(row => row.Stages().Contains(stage.Index)), ResultCode.InvalidSchedule);
        Require(player.Count(ItemCode.DayOfWeekTicket) > 0, ResultCode.InsufficientEntryTicket);
    }

    public override GameEndResp End(Player player, OpenGame game, GameEndReq report)
    {
        if (report is { Complete: true, GiveUp: false } && EntryRules.CostsEntry(game.Started, player.Realm.Now))
            player.Pay(ItemCode.DayOfWeekTicket, 1, Reasons.Entry);
        return base.End(player, game, report);
    }
}

/// <summary>Every end counts as complete here. It pays by the damage done to the boss, and only its fall is a win.</summary>
internal sealed class HeroGames : GameKind
{
    protected override DungeonType Type => DungeonType.Hero;

    protected override (int Entry, int Reward) Reasons => (Reason.HeroDungeonEntrance, Reason.HeroDungeonReward);

    public override void Admit(Player player, DungeonTable stage, HeroParty party) =>
        Require(Schedules.HeroDungeon(player.Realm.Now)?.DungeonIndex.Contains(stage.Index) == true, ResultCode.InvalidSchedule);

    /// <summary>Whoever gives up is paid for the damage until then, too.</summary>
    public override float ShareWon(GameEndReq report)
    {
        if (!report.Complete) return 0;
        Require(report.BossDamage is >= 0 and <= 1);
        return report is { BossKillCnt: > 0, GiveUp: false } ? 1 : report.BossDamage;
    }

    public override GameEndResp End(Player player, OpenGame game, GameEndReq report)
    {
        if (!report.Complete) return new();
        if (report is { BossKillCnt: > 0, GiveUp: false })
        {
            report.Stars = Math.Max(report.Stars, (byte)1);
            return Win(player, game, report);
        }
        ChargeEssence(player, report);
        return Drops.Pay(player, game, isFirstWin: false, Reasons.Reward, report.BossDamage);
    }
}
