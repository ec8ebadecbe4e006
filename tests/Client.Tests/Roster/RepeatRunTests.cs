/*
 * Checks when a run of repeated battles goes on, waits or ends, and what it adds up meanwhile.
 * Start sets the dungeon, saves the rules and begins a run; a test then reports results, steps the
 * frames of a waiting coroutine or enters a view, and reads EndCondition, RemainCount or the
 * continuousBattle flag. The singletons and flags hold the whole state, so a test that needs
 * another dungeon type during the run sets it after Start.
 */
using Client.Tests.Popups;
using Host;
using Qel;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using End = Qel.Logics.ContinuousBattle.CheckEndCondition;
using Rule = Qel.Logics.ContinuousBattle.Rule;

namespace Client.Tests.Roster;

public class RepeatRunTests : SampleWorld
{
    private static ContinuousBattle Run => ContinuousBattle.instance;

    private static void Start(Rule rules, int most = 0)
    {
        (Dungeon.instance.battleDungeonType_, Dungeon.instance.battleDungeonIndex_) = (DungeonType.Normal, 10101);
        // Rules are kept for each content, so the dungeon type above has to be set first or they
        // would be saved under another one.
        Run.SaveCondition((int)rules);
        Run.ResetMaxCount(most);
        Run.StartPvPContinuousBattle(null, null); // counts as a run of stages does, and asks no server
    }

    [Fact]
    public void A_limit_of_three_counts_down_twice_and_the_totals_add_up()
    {
        var told = new List<int>();
        BattleContinuousWaitTime.Regist(message => told.Add(((BattleContinuousWaitTime)message).seconds));
        Start(Rule.StopAtCount, 3);
        // Three battles need only two waits between them. One battle remains after the first wait
        // and none after the second.
        for (int battle = 1; battle < 3; battle++)
        {
            Qel.Logics.Battle.instance.SetRewards(new() { HeroExp = 5, KnightMedal = 3 }, [9001], 0);
            QelLogic.instance!.StartTask(Run.CoContinuousBattle(2.5f));
            StepUntil(() => Run.RemainCount == 2 - battle);
        }
        Assert.Equal([1, 0, 1, 0], told);
        Assert.Equal((true, End.MaxCount), (Run.CheckCondition(null), Run.EndCondition));
        // Rewards of both battles are summed: 2 * 5 experience, and 2 * 3 medals merged into one
        // entry.
        Assert.Equal((10, 6), (Run.GetRewardsHeroExp(), Assert.Single(Run.GetResourceRewards()).Count));
    }

    [Theory]
    [InlineData(End.None, Rule.StopAtLevelCap)]
    [InlineData(End.Lose, Rule.StopAtLoss)]
    [InlineData(End.EnergyLack, Rule.StopAtLoss)]
    [InlineData(End.GoldFull, Rule.StopAtWealthCap)]
    [InlineData(End.OnCheckRetry, Rule.StopAtWealthCap)]
    public void After_a_loss_with_a_full_purse_the_first_rule_that_holds_ends_the_run(End end, Rule rules)
    {
        Qel.Logics.Party.instance.SetPartyHeroes(DungeonType.Normal, [15]);
        Start(rules);
        // Each case has a loss and full gold at once, so the expected end shows which condition
        // comes first. Lack of energy goes before the loss, a switched-off retry before the full
        // purse, and under StopAtLevelCap neither loss nor gold matters.
        Run.OnBattleResult(false);
        Qel.Logics.User.instance.ChangeResource(eResrouceType.Gold, Utill.GetGlobalTableValue(eGlobalTableKey.GoldValue), false);
        if (end == End.EnergyLack) Qel.Logics.User.instance.ChangeResource(eResrouceType.Energy, -Qel.Logics.User.instance.Energy, false);
        if (end == End.OnCheckRetry) Flag.Off(eFlag.battle_retry);
        int called = 0;
        Run.CheckCondition(() => called++);
        // The callback runs once when the run ends and not at all when it goes on.
        Assert.Equal((end, end == End.None ? 0 : 1), (Run.EndCondition, called));
    }

    [Fact]
    public void The_wait_in_the_lobby_starts_one_battle_and_goes_on_until_it_is_cancelled()
    {
        int started = 0, shown = 0;
        BattleContinuousWaitTime.Regist(message => shown = ((BattleContinuousWaitTime)message).seconds);
        Start(Rule.StopAtLoss);
        Dungeon.instance.battleDungeonType_ = DungeonType.Infinity;
        QelLogic.instance!.StartTask(Run.CoContinuousBattleLobby(1, () => started++));
        StepUntil(() => shown == 2);
        Run.CancelAutoContinuousBattle(false);
        // The frames after the cancel would let a surviving wait show another number or start a
        // second battle; both values must stay as they were.
        for (int frame = 0; frame < 100; frame++) Step();
        Assert.Equal((1, 2, false), (started, shown, Flag.IsOn(eFlag.continuousBattle)));
    }

    [Fact]
    public void Every_view_but_its_own_battles_and_their_entry_ends_a_run()
    {
        eMainViewType[] stay = [.. Enum.GetValues<eMainViewType>().Where(static view =>
        {
            // A new run for each view, since one that ends the run would make all later views look
            // as if they did too.
            Start(Rule.StopAtLoss);
            Run.OnEnter(view);
            return Flag.IsOn(eFlag.continuousBattle);
        })];
        Assert.All(stay, static view => Assert.StartsWith("Battle", view.ToString()));
        // The check above would also pass on an empty list, so two views that must keep the run
        // are named.
        Assert.Contains(eMainViewType.BattleEntryView, stay);
        Assert.Contains(eMainViewType.BattleStageView, stay);

        // The entry of another content, whose battles would cost other tickets.
        Start(Rule.StopAtLoss);
        Dungeon.instance.battleDungeonType_ = DungeonType.GrandArena;
        Run.OnEnter(eMainViewType.BattleEntryView_GrandArena);
        // The run has stopped, yet it can still be offered again: the flag and
        // IsStartContinuousBattle are separate states.
        Assert.Equal((false, true), (Flag.IsOn(eFlag.continuousBattle), Run.IsStartContinuousBattle));
        // A battle that the player begins himself offers no going on.
        Run.OnEnter(eMainViewType.BattleGrandArenaView);
        Assert.False(Run.IsStartContinuousBattle);
    }

    [Fact]
    public void Whoever_leaves_a_defeat_has_ended_the_run_before_the_server_knows_of_the_loss()
    {
        new SceneObject("closer").AddComponent<BattleSceneCloser>();
        // A loss alone doesn't end a run under this rule, so the flag can only have been cleared
        // by leaving. The callback is still waiting at that point.
        Start(Rule.StopAtLevelCap);
        bool left = false;
        uBattleEnd.AfterLossReport(() => left = true);
        Assert.Equal((false, false), (left, Flag.IsOn(eFlag.continuousBattle)));
    }

    [Fact]
    public void Each_content_keeps_its_own_rules_also_the_usual_ones()
    {
        Dungeon.instance.battleDungeonType_ = DungeonType.Competition;
        Run.SaveCondition((int)(Rule.StopAtPvPLoss | Rule.StopAtCount));
        // 272 is both rules joined as flags; the 16 passed in is only the fallback for a content
        // with nothing saved.
        Assert.Equal(272, Run.LoadCondition(16));
        Dungeon.instance.battleDungeonType_ = DungeonType.Infinity;
        Run.SaveCondition(15);
        // Saving 15 takes effect in Condition, yet LoadCondition hands back its fallback. IsStored
        // still finds StopAtWealthCap, which is among the flags of 15, and not StopAtCount from
        // the other content.
        Assert.Equal((15, -1), (Run.Condition, Run.LoadCondition(-1)));
        Assert.Equal((true, false), (Run.IsStored(Rule.StopAtWealthCap), Run.IsStored(Rule.StopAtCount)));
    }
}
