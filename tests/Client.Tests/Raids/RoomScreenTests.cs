/*
 * Checks the raid screens against the tables of the sample world: whether the bosses have all the
 * data that the screens need, how a finished tower looks, and which emblem follows a death match.
 * The last test runs the end of a battle twice or more and compares the pictures.
 */
using Client.Tests.Popups;
using Host;
using Qel.Logics;
using Qel.Shared;

namespace Client.Tests.Raids;

public class RoomScreenTests : SampleWorld
{
    [Fact]
    public void Every_boss_of_the_raids_has_ways_a_colour_a_fight_alone_and_drops()
    {
        var bosses = BossRaidTable.table_.Values.Where(static row => row.Index > 0).Select(static row => RaidBoss.Of(row, 0)).ToList();
        Assert.NotEmpty(bosses);
        Assert.All(bosses, static boss => Assert.NotNull(QelAI.SequenceText.Of(boss.Skin.Unit, new SceneObject("lair"))));
        Assert.All(bosses, static boss => Assert.NotEqual("", BossColours.Of(boss.Dungeon)));
        // Index() pairs every dungeon of a boss with its place in the list, and that place is the
        // difficulty.
        foreach (var (difficulty, key) in RaidRules.Bosses(RaidType.Raid).SelectMany(static boss => boss.DungeonIndex.Index()))
        {
            var dungeon = DungeonTable.GetData(key);
            Assert.True(Raid.GetDungeonTableRaidSolo(dungeon, difficulty) != null, $"BossRaidTable has no fight for one player like {key}.");
            // Places count from 1 up to the size of the party; a gap in the table is reported with
            // its place and dungeon.
            for (int place = 1; place <= RaidRules.PartySize; place++)
                Assert.True(RaidRules.DropsOf(dungeon, place) != null, $"DungeonDropTable has nothing for place {place} in {key}.");
        }
    }

    [Fact]
    public void A_finished_tower_shows_its_last_zone_as_cleared()
    {
        const int TopFloor = 900910;
        Qel.Logics.User.instance.LastClearInfinity = TopFloor;
        UIManager.CreateUIObject<uRaidList>()!.Init(DungeonType.Infinity);
        Step(5);
        // No floor follows the top one, so the selection must stop at the last zone instead of
        // running past it.
        Assert.Equal(uRaid_Infinity.Zones[^1].Index, Dungeon.instance.SelectInfinityZone);
        new SceneObject("zone").AddComponent<uRaid_Infinity>().OnSubjugation();
        Assert.Equal("This zone has already been cleared.", ShownMessages.Last);
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_emblem_after_a_death_match_is_that_of_the_score_which_holds_the_change_already()
    {
        // Grade 2 starts at 1200. The score sent by the server already holds the change, so 1199
        // with a change of 20 is still grade 1; adding it again would give 1219 and the next
        // emblem.
        const int BelowSecondGrade = 1199, Change = 20;
        Dungeon.instance.SetDungeonReady(GlobalVariable.deathMatchDungeonIndex, false);
        var closer = new SceneObject("battle").AddComponent<BattleSceneCloser>();
        Qel.Flags.MultiplayGame.Instance.forceExit = true;
        Assert.Equal(EmblemAt(BelowSecondGrade, 0), EmblemAt(BelowSecondGrade, Change));
        // Proves that the two grades have different emblems, without which the comparison above
        // would mean nothing.
        Assert.NotEqual(EmblemAt(BelowSecondGrade, 0), EmblemAt(BelowSecondGrade + Change, 0));

        Sprite? EmblemAt(int score, int change)
        {
            closer.MultiplayBattleEndResult(new MultiplayGameEndNoti { DeathMatchScore = score, DeathMatchScoreDelta = change, Rewards = new() });
            UIManager.OpenUI(eUIType.battle_PVPBattleResult);
            StepUntil(static () => UIManager.GetUI(eUIType.battle_PVPBattleResult) is { IsShow: true });
            Step(5);
            var shown = UIManager.GetUI(eUIType.battle_PVPBattleResult)!.GetComponentsInChildren<Image>().Where(static image => image.Name == "cup");
            var emblem = shown.Single().Sprite;
            UIManager.CloseUI(eUIType.battle_PVPBattleResult);
            // Gives the window time to go, so that the next call doesn't read the emblem of the
            // old one.
            Step(30);
            return emblem;
        }
    }
}
