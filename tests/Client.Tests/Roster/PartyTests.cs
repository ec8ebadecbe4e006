/*
 * Checks how parties are laid out, chosen, taken into battle and rewarded, along with the names of
 * stage data and the choice of masteries. A party is a list of nine hero ids, three for each line,
 * with 0 for an empty slot. Tests set up singletons such as Party, Dungeon and Battle, pass them
 * the messages a server would send, and read the result back from the same singletons. The dungeon
 * type is shared state that some of these answers depend on, so it is set before the question is
 * asked.
 */
using Client.Tests.Popups;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using HeroLogic = Qel.Logics.Hero;
using Kind = Qel.View.Action.Formation.FormationInfo.PartyKind;

namespace Client.Tests.Roster;

/// <summary>The sample player's first preset has hero 1 in front, 2 and 4 in the middle, 3 and 5 at the back.</summary>
public class PartyTests : SampleWorld
{
    /// <summary>
    /// An id that belongs to no hero becomes null and keeps its place, so the rules see the slots
    /// as they lie and not a shortened list.
    /// </summary>
    private static PartyFault Check(List<long> slots) => PartyRules.Check(slots.ConvertAll(static id => HeroLogic.instance.GetHero(id)?.UnitTable));

    [Fact]
    public void Lines_close_up_and_a_team_keeps_a_hero_in_its_first_deck()
    {
        var team = new Qel.Objects.GroupParty();
        team.GetParty(0)!.Set([1, 2]);
        team.GetParty(1)!.Set([2, 0, 3, 0, 0, 0, 0, 0, 4]);
        // The first check reports a fault and repairs it. Hero 2 is already in the first deck and
        // is taken out of the second; then [2, 0, 3] closes up to [3, 0, 0] and [0, 0, 4] to [4,
        // 0, 0].
        Assert.False(team.CheckParty());
        Assert.Equal([3, 0, 0, 0, 0, 0, 4, 0, 0], team.Parties[1].HeroPartyList());
        // The flags are read before the second check runs. Just the repaired deck counts as
        // modified, and nothing is left to correct.
        Assert.Equal((false, true, true), (team.Parties[0].IsModified, team.Parties[1].IsModified, team.CheckParty()));

        // Hero 900 has another id but is of hero 1's unit group, which the team already holds, so
        // it is refused in any deck.
        HeroLogic.instance.AddHero(900, UnitTable.GetData(HeroLogic.instance.GetHero(1)!.UnitTable.Group), false);
        Assert.False(team.AddHero(900, 2));
    }

    [Fact]
    public void Choices_of_presets_outlast_a_reload_and_presets_count_during_a_guild_war()
    {
        var parties = Party.instance;
        parties.SetContentsPartyIndexChange(DungeonType.PVP, 1);
        Party.CleanUp();
        parties.SetPartyList([new() { Index = 3, Heroes = [1] }, new() { Heroes = [2] }]);
        parties.SetContentsPartyIndex([new() { PType = PartyType.OccupyPVP, PIndex = 0 }]);
        // PIndex 0 means the preset whose Index is 0, not the first in the list: that one has
        // Index 3 and holds hero 1.
        Assert.Equal([2], parties.GetParty(DungeonType.Occupy)!.HeroList());
        Assert.Null(parties.GetParty(DungeonType.Raid_Solo));

        Dungeon.instance.battleDungeonType_ = DungeonType.GuildWar;
        Assert.True(parties.IsExistHero(2, false));
    }

    [Fact]
    public void Every_automatic_choice_is_lawful_and_full()
    {
        var heroes = HeroLogic.instance;
        // A second hero of hero 2's unit, at evolve 6, tempts each choice to take both, which
        // PartyRules.Check would have to report.
        heroes.AddHero(900, heroes.GetHero(2)!.UnitTable, 6, false, false);
        foreach (var slots in new[]
        {
            heroes.GetPartyAutoRegistHeroList(), heroes.GetPartyAutoRegistHeroListOfBattlePoint(0, Kind.Default), heroes.GetPartyAutoRegistHeroListTypeOfBattlePoint(),
        })
        {
            // Lawful alone would not do, as a party with gaps could pass too: there must be nine
            // slots with exactly five heroes in them.
            Assert.Equal((PartyFault.None, 9, 5), (Check(slots), slots.Count, slots.Count(static id => id > 0)));
            Assert.DoesNotContain(slots, id => heroes.GetHero(id)?.Seal == true);
        }
    }

    [Fact]
    public void Who_has_fallen_in_the_labyrinth_is_not_chosen()
    {
        Dungeon.instance.battleDungeonType_ = DungeonType.Maze;
        Qel.Logics.Maze.instance.AddHero(2);
        // Both values at zero mark hero 2 as fallen. He still belongs to the player, so the choice
        // has to consult the labyrinth and not just the hero list.
        Qel.Logics.Maze.instance.SetHeroStatus(2, 0, 0);
        Assert.DoesNotContain(2, HeroLogic.instance.GetPartyAutoRegistHeroList());
    }

    [Fact]
    public void The_player_goes_into_battle_with_his_lines_their_skills_and_the_power_that_was_shown()
    {
        var party = Party.instance.GetParty(0)!;
        party.Spirit = 0;
        // Read before the battle array arrives, because its levels raise the party's power from
        // then on.
        float before = party.BattlePoint;
        // The numbers for the lines count from zero into Levels: Forward = 1 picks the second
        // entry, the 9, which is the level expected of the front line's skill below.
        BattleArray.instance.ResponseBattleArrayInfo(new() { Levels = [1, 9, 1, 1, 1, 1, 1, 1, 1], Forward = 1, Middle = 3, Backward = 6 });
        Qel.Logics.Battle.instance.AddMyInfo();
        var me = Assert.Single(Qel.Logics.Battle.instance.Players);
        Assert.Equal([1, 2, 3, 4, 5], me.HeroGuidList);
        Assert.Equal((BattleArrayLine.Middle, 2), (me.GetFormation(4), me.GetFormationCount(BattleArrayLine.Back)));
        Assert.Equal((2102, 9), (me.GetFormationSkill(BattleArrayLine.Front)!.skillIndex, me.GetFormationSkill(BattleArrayLine.Front)!.skillLevel));
        Assert.True(party.BattlePoint > before);
        // The power shown for the party and the power taken into battle are worked out on two
        // objects, so they may differ by up to 1.
        Assert.Equal(party.BattlePoint, me.BattlePower, 1f);

        // The helper reaches the front from anywhere; the others reach their own line or the one beside it.
        int[] Passives(BattleArrayLine line) => [.. me.GetLinePassiveSkillList(line)!.Select(static skill => skill.skillIndex)];
        Assert.Equal([[2034], [2031, 2032, 2035], [2033]], PartyRules.Lines.Select(Passives));
    }

    [Fact]
    public void A_member_who_comes_back_has_one_entry_and_his_skills_once()
    {
        var member = new MultiplayMember
        {
            UserId = 5, ConnectState = MultiplayConnectType.Connect,
            PlayerProfile = new() { UserProfile = new() { Id = 5 }, HeroProfiles = [new(), new() { HeroId = 50, Unit = 101, Evolve = 1, Level = 1, BattleHeroIdx = 8 }] },
            AccountBuff = new() { GuildSkillList = [new() { Id = 3, Level = 2 }, new() { Id = 3, Level = 1 }, new() { Id = 4, Level = 0 }] },
        };
        // Added twice on purpose. Levels of the same guild skill add up, 2 + 1 = 3, and level 0 is
        // dropped; if the second call added to the first, the level would be 6.
        Qel.Logics.Battle.instance.AddPlayer(member);
        var player = Qel.Logics.Battle.instance.AddPlayer(member);
        Assert.Equal((1, 3, (byte)8), (Qel.Logics.Battle.instance.GetPlayerCount(), Assert.Single(player.guildSkills).skillLevel, Assert.Single(player.HeroGuidList)));

        var left = new List<long>();
        QelNotify.RaidUserPartyLeave.Regist(message => left.Add(((QelNotify.RaidUserPartyLeave)message).leaveUserID));
        Qel.Logics.Battle.instance.SetPlayerState(new() { UserId = 5, ConnectState = MultiplayConnectType.Breakout });
        // A break in the connection starts 60 seconds for coming back and tells nobody that the
        // member left. The message goes out with the exit below.
        Assert.Equal((false, 60f, 0), (player.IsConnected, player.remainReLoginTime_, left.Count));
        Qel.Logics.Battle.instance.SetPlayerState(new() { UserId = 5, MultiplayState = MultiplayStateType.Exit, ConnectState = MultiplayConnectType.Disconnect });
        Assert.Equal([5], left);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(7, 0)] // no such preset
    public void Rewards_are_kept_for_the_screens_and_applied(int preset, int gaining)
    {
        var hero = HeroLogic.instance.GetHero(6)!;
        // Starts hero 6 from zero experience, so the 5 gained and the 0 saved can be told apart.
        hero.SetLevel(1);
        Party.instance.SetContentsPartyIndexChange(DungeonType.Normal, preset);
        long gold = Qel.Logics.User.instance.Gold;
        Qel.Logics.Battle.instance.SetRewards(new() { HeroExp = 5, GameMoney = 100 }, [9001, 9001], 0);
        // Without a preset no hero gains, but gold and catalog are credited all the same. The same
        // monster given twice counts twice.
        Assert.Equal((5L * gaining, gold + 100, 2), (hero.Exp, Qel.Logics.User.instance.Gold, HeroLogic.instance.GetCatalogMonster(9001)!.Count));
        Assert.Equal((100, 3 * gaining), (BattleRewardsSave.instance.Rewards!.GameMoney, BattleRewardsSave.instance.HeroesStatusSaved.Count));
        // What is saved is the state before the gain, from which a screen can count up. With
        // preset 7 nothing is saved and this holds trivially.
        Assert.All(BattleRewardsSave.instance.HeroesStatusSaved.Values, static saved => Assert.Equal(0, saved.Exp));
    }

    [Theory]
    [InlineData(DungeonType.Normal, 1, 5, true, "e10305_scenario")]
    [InlineData(DungeonType.Hero, 3, 120, false, "hero_h120")]
    [InlineData(DungeonType.Guild_Raid, 8, 3, false, "guildraid_aiii03")]
    [InlineData(DungeonType.GrandArena, 0, 1, false, "grandarena_01")]
    public void Levels_are_named_by_content_grade_and_number(DungeonType type, int grade, int number, bool scenario, string name) =>
        Assert.Equal(name, BattleHelper.GetEventDataName(type, grade, 1, 3, number, scenario));

    [Fact]
    public void Mastery_is_chosen_group_by_group_and_a_refused_choice_is_undone()
    {
        var mastery = Mastery.instance;
        List<SelectMasterySkill> Entries(params int[] codes) => [.. codes.Select(static (code, i) => new SelectMasterySkill { Group = i + 1, SkillCode = code })];
        mastery.ReceiveMasterySkills(new() { SkillList = Entries(2201, 2204, 2207), Mastery = new() { Slot1 = new() { SelectSkill = Entries(0, 0, 0) } } });
        mastery.SetActivePresetIndex(0);
        // The choices run in order. 2202 is not in the received list, and 2204 of group 2 is
        // refused while group 1 is still open; once 2201 is chosen there, the same 2204 is
        // accepted.
        Assert.Equal([false, false, true, true], new[] { (1, 2202), (2, 2204), (1, 2201), (2, 2204) }.Select(choice => mastery.SetMasteryPresetSkillCode(choice.Item1, choice.Item2)).ToList());
        Assert.Equal([2201, 2204], mastery.GetBattleSkillIndices());
        Assert.False(mastery.IsEqualSelecMasteryInfo(0));
        // Goes back to the preset as last received, which was all zeros, so no skill is left for
        // battle.
        mastery.UndoChoices(0);
        Assert.Empty(mastery.GetBattleSkillIndices());

        mastery.ReceiveMasterySkills(new() { Mastery = new() { Slot1 = new() { SelectSkill = Entries(2201, 2204, -1) } } });
        mastery.SetActivePresetIndex(0);
        mastery.SetInitPreset();
        // Clearing a preset sets chosen entries to 0 but leaves an entry of -1 as it is.
        Assert.Equal([0, 0, -1], mastery.GetBattleSkillList(0)!.Select(static entry => entry.SkillCode));
    }
}
