using System.Globalization;

namespace Server.Features;

/// <summary>Draws of heroes and equipment, and the ladder of rewards that hero draws climb.</summary>
internal sealed class Summons : Feature
{
    private const sbyte FreeEachDay = 1;

    /// <summary>How many summons of a new player bring somebody whom he hasn't got yet.</summary>
    private const int Welcomes = 3;

    private const int MostTries = 100;
    private const string NoBound = "-1";

    protected override void Open()
    {
        On<TreasureListReq>((player, _) => new TreasureListResp { List = [.. player.Own<SummonBook>().Counts.Select(count => Today(player, count))] });
        On<TreasurePurchaseReq>(Purchase);
        On<TreasureUnlimitDrawReq>(Propose);
        On<TreasureUnlimitAcceptReq>(Decide);
        On<HeroMileageRewardReq, HeroMileageRewardResp>(ClaimMileage);
    }

    /// <summary>A summon of that kind costs nothing now.</summary>
    public static bool IsFree(Player player, TreasureType kind) => TreasureTable.table_.Values.Any(row =>
        row.eTreasureType == kind && row.FreeType == FreeEachDay && row.eLiveCheck != LiveCheck.Close
        && !(player.Own<SummonBook>().Counts.Find(count => count.Id == row.Index) is { } count && Today(player, count).FreeCount >= row.FreeMax));

    private TreasurePurchaseResp Purchase(Player player, TreasurePurchaseReq request)
    {
        var row = Offer(request.TreasureId);
        var (kind, count) = (row.eTreasureType, CountOf(player, row));
        Require(kind != TreasureType.SelectHero);
        Require(!kind.IsOnlyOnce() || count.Count == 0, ResultCode.ProcessedAlready);
        int reason = kind.GivesHeroes() ? Reason.TreasureHeroPurchase : kind.GivesEquipment() ? Reason.TreasureEquipPurchase : Reason.TreasureAccessoriesPurchase;
        var answer = new TreasurePurchaseResp { Free = request.Free, CostType = row.CostType, TreasureType = (sbyte)kind };
        if (request.Free)
        {
            Require(row.FreeType == FreeEachDay && count.FreeCount < row.FreeMax);
            (count.FreeCount, count.LastFreeTime) = (count.FreeCount + 1, Now);
        }
        else Charge(player, row, answer, reason);

        var prizes = Draw(player, row);
        count.Count++;
        if (row is { RewardMileage: > 0, MileageNum: > 0 }) prizes.Add(new(row.RewardMileage, row.MileageNum * prizes.Count));
        answer.Rewards = player.Grant(prizes, reason);
        player.Report(new Summoned(row, request.Free));
        return answer;
    }

    private List<Prize> Draw(Player player, TreasureTable row)
    {
        var prizes = Chance.Draw(row.LinkIndex);
        if (!row.eTreasureType.GivesHeroes() || row.eTreasureType.IsSealed() || HeroSummons(player) >= Welcomes) return prizes;
        for (int tries = 1; tries < MostTries && !prizes.Exists(prize => IsNewFighter(player, prize)); tries++) prizes = Chance.Draw(row.LinkIndex);
        return prizes;
    }

    private static int HeroSummons(Player player) => player.Own<SummonBook>().Counts
        .Where(static count => TreasureTable.table_.FindData(count.Id) is { } row && row.eTreasureType.GivesHeroes()).Sum(static count => count.Count);

    private static bool IsNewFighter(Player player, Prize prize) => prize is { IsUnit: true, Seal: false }
        && UnitTable.GetData(prize.Index) is var unit && unit.eBattleType.IsFighter()
        && !player.Heroes.Exists(hero => PartyRules.AreSame(UnitTable.GetData(hero.Unit), unit));

    /// <summary>Emeralds make up for sapphires that are short.</summary>
    private static void Charge(Player player, TreasureTable row, TreasurePurchaseResp answer, int reason)
    {
        answer.Cost = row.CostType == ItemCode.BlueDia ? (int)Math.Min(row.NeedCost, player.Count(ItemCode.BlueDia)) : row.NeedCost;
        if (answer.Cost > 0) player.Pay(row.CostType, answer.Cost, reason);
        if (answer.Cost == row.NeedCost) return;
        (answer.CostType2, answer.Cost2) = (ItemCode.GreenDia, row.NeedCost - answer.Cost);
        player.Pay(answer.CostType2, answer.Cost2, reason);
    }

    private TreasureUnlimitDrawResp Propose(Player player, TreasureUnlimitDrawReq request)
    {
        var (row, book) = (Offer(request.TreasureId), player.Own<SummonBook>());
        Require(row.eTreasureType == TreasureType.SelectHero);
        Require(player.Count(row.CostType) >= row.NeedCost, ResultCode.InsufficientItem);
        book.ProposedRow = row.Index;
        book.Proposed = Chance.Draw(row.LinkIndex).ConvertAll(static prize => new UnitReward
        {
            Unit = prize.Index, Seal = prize.Seal, Evolve = HeroRules.StartingEvolve(UnitTable.GetData(prize.Index), prize.Evolve),
        });
        return new() { TreasureType = (sbyte)row.TreasureType, HeroLists = book.Proposed, EquipLists = [] };
    }

    private TreasureUnlimitAcceptResp Decide(Player player, TreasureUnlimitAcceptReq request)
    {
        var book = player.Own<SummonBook>();
        var (row, heroes) = (TreasureTable.table_.FindData(book.ProposedRow), book.Proposed);
        (book.ProposedRow, book.Proposed) = (0, []);
        var answer = new TreasureUnlimitAcceptResp { TreasureType = (sbyte)TreasureType.SelectHero, HeroLists = [], EquipLists = [] };
        if (!request.AcceptOrNot) return answer;

        Require(row is not null && heroes.Count > 0);
        player.Pay(answer.CostType = row.CostType, answer.Cost = row.NeedCost, Reason.TreasureUnlimitSelect);
        answer.HeroLists = player.Grant(heroes.Select(static hero => Prize.Unit(hero.Unit, hero.Evolve, hero.Seal)), Reason.TreasureUnlimitSelect).HeroRewards;
        CountOf(player, row).Count++;
        player.Report(new Summoned(row));
        return answer;
    }

    /// <summary>The last step takes the whole ladder off the mileage, and the next pass begins.</summary>
    private static void ClaimMileage(Player player, HeroMileageRewardReq request)
    {
        int step = player.User.HeroMileageReward;
        var ladder = SummonRules.MileageSteps.Zip(SummonRules.MileageRewards).ToList();
        Require(request.TargetReward == step + 1 && step < ladder.Count);
        var (need, reward) = ladder[step];
        Require(player.User.HeroMileage >= need, ResultCode.InsufficientHeroMileage);
        player.SendMail(MailType.HeroMileageReward, new Prize(reward.RewardIndex01, reward.RewardINum01));
        player.User.HeroMileageReward = (sbyte)(request.TargetReward % ladder.Count);
        if (request.TargetReward == ladder.Count) player.Pay(ItemCode.HeroMileage, need, Reason.HeroMileageReward);
    }

    private TreasureTable Offer(int index)
    {
        var row = TreasureTable.table_.FindData(index) ?? throw Refuse(ResultCode.NotFoundKey);
        Require(row.eLiveCheck != LiveCheck.Close && !(Now <= Bound(row.SummonSheduleBegin)) && !(Now >= Bound(row.SummonSheduleEnd)));
        return row;

        static DateTime? Bound(string date) => date == NoBound ? null : DateTime.Parse(date, CultureInfo.InvariantCulture);
    }

    private Treasure CountOf(Player player, TreasureTable row)
    {
        var counts = player.Own<SummonBook>().Counts;
        if (counts.Find(count => count.Id == row.Index) is { } known) return Today(player, known);
        counts.Add(new() { Id = row.Index, LastFreeTime = Now });
        return counts[^1];
    }

    private static Treasure Today(Player player, Treasure count)
    {
        if (count.FreeCount > 0 && count.LastFreeTime.GetNextDailyResetTime(-1) <= player.Realm.Now) count.FreeCount = 0;
        return count;
    }
}

[Saved("summons")]
internal sealed class SummonBook
{
    public List<Treasure> Counts { get; set; } = [];

    /// <summary>The draw that the player may still accept or refuse.</summary>
    public int ProposedRow { get; set; }

    public List<UnitReward> Proposed { get; set; } = [];
}
