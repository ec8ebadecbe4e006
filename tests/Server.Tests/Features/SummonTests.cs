/*
 * Draws heroes by table row and checks price, free draws, counters and the kind of hero that comes
 * out. Most draws pay and deliver in one request. A draw with a choice takes two: the first only
 * offers heroes, the second accepts them, pays the ticket and counts the summons.
 */
using Server.Features;

namespace Server.Tests.Features;

public class SummonTests : ServerWorld
{
    private const int OneHero = 2500, TenHeroes = 12, OneSealedHero = 21, FirstHero = 51, TenToChoose = 82, ChoiceTicket = 9964;

    private static TreasurePurchaseReq Draw(int row, bool free = false) => new() { TreasureId = row, Free = free };

    [Fact]
    public void A_draw_is_free_once_a_day_and_the_first_hero_once()
    {
        Ask<TreasurePurchaseResp>(Draw(OneHero, free: true));
        Ask<TreasurePurchaseResp>(Draw(FirstHero, free: true));
        Refused(Draw(OneHero, free: true));
        // The row of ten has no free draw at all, while the single one was merely used up for the
        // day.
        Refused(Draw(TenHeroes, free: true));

        Pass(TimeSpan.FromDays(1));
        Assert.Equal(0, Ask<TreasurePurchaseResp>(Draw(OneHero, free: true)).Cost);
        // A new day brings back the free single draw but not the first hero, which is given once.
        Assert.Equal(ResultCode.ProcessedAlready, Refused(Draw(FirstHero, free: true)));
    }

    [Fact]
    public void The_first_summons_bring_new_fighters()
    {
        Me.User.Dia = 5000;
        for (int summon = 1; summon <= 3; summon++)
        {
            // Has to be read before the draw, because the drawn hero joins the same list.
            var known = Me.Heroes.ConvertAll(static hero => hero.Unit);
            int drawn = Me.Hero(Ask<TreasurePurchaseResp>(Draw(OneHero)).Rewards!.HeroRewards!.Single().Id)!.Unit;
            Assert.DoesNotContain(drawn, known);
            Assert.True(UnitTable.GetData(drawn).eBattleType.IsFighter());
        }
    }

    [Fact]
    public void Only_paid_cards_count_for_the_goal_of_the_shop()
    {
        Me.User.Dia = 5000;
        Ask<TreasurePurchaseResp>(Draw(OneHero, free: true));
        Ask<TreasurePurchaseResp>(Draw(TenHeroes));
        // One free and ten paid cards: the shop's goal counts 10, the general count 11.
        Assert.Equal(10, Me.Record.ValueOf(AchievementContents.S_AllHeroSummon_Count));
        Assert.Equal(11, Me.Record.ValueOf(AchievementContents.A_HeroSummon_AllCount));
    }

    [Fact]
    public void Emeralds_make_up_for_sapphires_and_the_hero_comes_sealed()
    {
        (Me.User.BlueDia, Me.User.FreeBlueDia, Me.User.GreenDia) = (100, 20, 200);
        // All 120 sapphires go, 100 bought and 20 free, and 180 emeralds cover the rest. That
        // leaves 200 - 180 = 20, too few for a second draw.
        var answer = Ask<TreasurePurchaseResp>(Draw(OneSealedHero));

        Assert.Equal((120, ItemCode.GreenDia, 180, 20), (answer.Cost, answer.CostType2, answer.Cost2, Me.User.GreenDia));
        Assert.True(Me.Hero(answer.Rewards!.HeroRewards!.Single().Id)!.Seal);
        Assert.Equal(ResultCode.InsufficientGreenDia, Refused(Draw(OneSealedHero)));
    }

    [Fact]
    public void A_choice_outlasts_a_restart_and_is_paid_once_when_it_is_accepted()
    {
        Me.Grant(ChoiceTicket, 2, Reason.QuestReward);
        var offered = Ask<TreasureUnlimitDrawResp>(new TreasureUnlimitDrawReq { TreasureId = TenToChoose }).HeroLists!;
        Restart();
        // The offer alone costs nothing, so both tickets are still there after the restart.
        Assert.Equal(2, Me.Count(ChoiceTicket));

        var kept = Ask<TreasureUnlimitAcceptResp>(new TreasureUnlimitAcceptReq { AcceptOrNot = true }).HeroLists!;
        // The heroes kept are those offered before the restart, in the same order.
        Assert.Equal(offered.Select(static hero => hero.Unit), kept.Select(hero => Me.Hero(hero.Id)!.Unit));
        Refused(new TreasureUnlimitAcceptReq { AcceptOrNot = true });
        Assert.Equal(1, Me.Count(ChoiceTicket));
        // The counters equal one set of heroes, so neither the offer nor the refused second
        // acceptance added to them.
        foreach (var deed in new[] { AchievementContents.A_HeroSummon_AllCount, AchievementContents.D_HeroSummon_AllCount, AchievementContents.S_AllHeroSummon_Count })
            Assert.Equal(kept.Count, Me.Record.ValueOf(deed));
    }

    [Fact]
    public void Mileage_is_claimed_in_order_and_begins_again()
    {
        Me.User.HeroMileage = 103;
        Refused(new HeroMileageRewardReq { TargetReward = 2 });
        // Step 2 was refused before step 1. All ten steps together take 100 of the 103 points and
        // set the step back to 0, so 3 points carry over.
        for (sbyte step = 1; step <= 10; step++) Ask<HeroMileageRewardResp>(new HeroMileageRewardReq { TargetReward = step });

        Assert.Equal((3, 0), (Me.User.HeroMileage, (int)Me.User.HeroMileageReward));
        Assert.Equal(ResultCode.InsufficientHeroMileage, Refused(new HeroMileageRewardReq { TargetReward = 1 }));
    }
}
