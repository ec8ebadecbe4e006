/*
 * Keeps each player's achievement counters, decides which table rows are reached or claimable, and
 * pays their rewards. Deeds elsewhere call Player.Count, which raises a counter in the player's
 * AchievementBook, pushes a completion for the goals it crosses and then reports Counted. The book
 * is read through Player.Record, which first clears yesterday's daily missions; taking it with Own
 * alone would skip that step. Claim checks the row against the book and then either marks it as
 * taken or lowers its counter.
 */
namespace Server.Features;

/// <summary>Achievements, daily missions and the guide's missions: what is reached, and its rewards.</summary>
internal sealed class Achievements : Feature
{
    protected override void Open()
    {
        On<AchievementRecordReq>((player, _) => new AchievementRecordResp { List = player.Record.Counts });
        On<AchievementInventoryReq>((player, _) => new AchievementInventoryResp { List = Marks(player.Record) });
        On<AchievementRewardReq>((player, r) => new AchievementRewardResp { AchievementId = r.AchievementId, Rewards = Claim(player, r.AchievementId, null) });
        // Claims run in the order of the list, each adding to the sum of the one before, so the
        // earlier rows of a chain must precede the later ones. A null list claims nothing.
        On<AchievementAllRewardReq>((player, r) => new AchievementAllRewardResp
        {
            Rewards = (r.TargetList ?? []).Aggregate(default(Rewards), (sum, index) => Claim(player, index, sum)),
        });
    }

    private static List<AchivementInventory> Marks(AchievementBook book) =>
        [.. AchievementTable.table_.Values.Where(book.IsReached).Select(row => new AchivementInventory { AchievementId = row.Index, IsGet = (byte)(book.Taken.Contains(row.Index) ? 1 : 0) })];

    private static Rewards Claim(Player player, int index, Rewards? into)
    {
        const sbyte Repeated = 3;
        var (row, book) = (AchievementTable.table_.FindData(index) ?? throw Refuse(ResultCode.NotFoundKey), player.Record);
        // If two rows of one type and group are reached and untaken, the second is refused until
        // the first is claimed.
        Require(book.IsClaimable(row), ResultCode.IllegalCondition);
        // A repeated row never enters Taken; its counter pays instead and keeps the excess. With a
        // goal of 10 and a counter of 25, two claims leave 15 and then 5, and a third is refused.
        if (row.AccumType == Repeated) book.CounterOf(row.eAchievementContents).Value -= row.DataValue2;
        else book.Taken.Add(index);
        // IsDailyMission leaves out the D_DailyMission_Clear row itself, so claiming that one does
        // not raise its own counter.
        if (AchievementBook.IsDailyMission(row)) player.Count(AchievementContents.D_DailyMission_Clear, 1);
        return player.Grant([new Prize(row.RewardIndex, row.RewardNum)], Reason.AchievementReward, into);
    }
}

[Saved("achievements")]
internal sealed class AchievementBook
{
    public List<AchievementRecord> Counts { get; set; } = [];

    /// <summary>The rows whose reward was claimed.</summary>
    public List<int> Taken { get; set; } = [];

    /// <summary>When the day of the daily missions began.</summary>
    public DateTime Day { get; set; }

    internal int DailyMissionsClaimed => Taken.Count(static index => IsDailyMission(AchievementTable.GetData(index)));

    public static bool IsDailyMission(AchievementTable row) =>
        row is { eAchievementType: AchievementType.DailyMission, eAchievementContents: not AchievementContents.D_DailyMission_Clear };

    /// <summary>
    /// Reads zero for a counter that does not exist yet, without adding it as CounterOf does.
    /// </summary>
    public int ValueOf(AchievementContents contents) => Counts.Find(counter => counter.AchievementGroup == (int)contents)?.Value ?? 0;

    /// <summary>
    /// A missing counter is added to the list before it is returned, so a caller's change to its
    /// Value is kept in the book.
    /// </summary>
    public AchievementRecord CounterOf(AchievementContents contents)
    {
        if (Counts.Find(counter => counter.AchievementGroup == (int)contents) is not { } found) Counts.Add(found = new() { AchievementGroup = (int)contents });
        return found;
    }

    /// <summary>
    /// A null row is not reached, nor is one whose DataValue1 is above zero, however high the
    /// counter stands.
    /// </summary>
    public bool IsReached(AchievementTable row) => row is { Index: > 0, DataValue1: <= 0 } && ValueOf(row.eAchievementContents) >= row.DataValue2;

    /// <summary>A chain is claimed in its order.</summary>
    public bool IsClaimable(AchievementTable row) => IsReached(row) && row == AchievementTable.table_.Values.FirstOrDefault(other =>
        other.AchievementType == row.AchievementType && other.AchievementGroup == row.AchievementGroup && !Taken.Contains(other.Index));

    public bool HasReward(params AchievementType[] types) =>
        AchievementTable.table_.Values.Any(row => types.Contains(row.eAchievementType) && row.eAchievementContents != AchievementContents.D_DailyMission_Clear && IsClaimable(row));

    public void BeginDay(DateTime day)
    {
        if (Day == day) return;
        Day = day;
        // This takes in the D_DailyMission_Clear row too. Counters are removed by contents, so a
        // row of another type with the same contents starts from zero as well.
        foreach (var row in AchievementTable.table_.Values.Where(static row => row.eAchievementType == AchievementType.DailyMission))
        {
            Taken.Remove(row.Index);
            Counts.RemoveAll(counter => counter.AchievementGroup == row.AchievementContents);
        }
    }
}

/// <summary>A counter of achievements has grown.</summary>
internal sealed record Counted(AchievementContents Contents, int Amount) : Deed;

internal static class PlayerAchievements
{
    extension(Player player)
    {
        /// <summary>With today's daily missions.</summary>
        public AchievementBook Record
        {
            get
            {
                var book = player.Own<AchievementBook>();
                book.BeginDay(player.Realm.Now.GetLastDailyResetTime(EventContent.DayBegins));
                return book;
            }
        }

        /// <summary>Announces each achievement whose goal is passed by it.</summary>
        public void Count(AchievementContents contents, long amount)
        {
            // Callers may pass a difference that is zero or negative; the counter then stays as it
            // is and nothing is announced.
            if (amount <= 0) return;
            var counter = player.Record.CounterOf(contents);
            int before = counter.Value;
            // The sum is made in long, so a counter close to int.MaxValue stops there instead of
            // turning negative.
            counter.Value = (int)Math.Min(before + amount, int.MaxValue);
            // Only goals above the old value and up to the new one are announced: going from 8 to
            // 12 announces a goal of 10, and going on to 15 does not repeat it.
            foreach (var row in AchievementTable.table_.Values)
                if (row.eAchievementContents == contents && before < row.DataValue2 && row.DataValue2 <= counter.Value) player.Push(new AchievementCompleted { AchievementCode = row.Index });
            player.Report(new Counted(contents, (int)Math.Min(amount, int.MaxValue)));
        }
    }
}
