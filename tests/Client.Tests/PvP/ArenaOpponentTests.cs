/*
 * Checks when the arena refuses to fight and when a continuous run ends. The first test hands
 * match answers straight to EnterBattle; the second sends a request and has it refused or left
 * unanswered.
 */
using Client.Tests.Net;
using Qel;
using Qel.Logics;
using Qel.Shared;

namespace Client.Tests.PvP;

public class ArenaOpponentTests : RequestWorld
{
    /// <summary>
    /// Each character stands for a deck: 1 has a hero, 0 has no party list. So there are no decks,
    /// two filled ones, and three with a gap in the middle.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("11")]
    [InlineData("101")]
    public void An_opponent_without_three_filled_decks_is_not_fought(string decks)
    {
        LoadTables();
        int unit = UnitTable.table_.Values.First(static unit => unit.eType == UnitType.Hero).Index;
        var arena = Arena.instance;
        arena.EnterBattle(new()
        {
            Result = true, GameToken = "token",
            OpponentProfile = new()
            {
                DeckList = [.. decks.Select(filled => new GrandArenaDeckInfo { PartyList = filled == '1' ? [new() { HeroId = 1, Unit = unit, Level = 1, Evolve = 1 }] : null })],
            },
        });
        Assert.Equal((null, -1), (arena.GetEnemyPlayer(), arena.CurrentRound));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_run_is_over_when_its_next_match_cannot_begin(bool answered)
    {
        ContinuousBattle.instance.StartPvPContinuousBattle(null, null);
        Arena.instance.RequestGrandArenaMatch(null);
        if (answered) Reply<GrandArenaMatchReq>(No<GrandArenaMatchResp>(ResultCode.InsufficientEntryTicket));
        else KeepSilent();
        // Silence must end the run just as a refusal does.
        Assert.False(Flag.IsOn(eFlag.continuousBattle));
    }
}
