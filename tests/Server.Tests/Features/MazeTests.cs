/*
 * Runs the maze from its opening to the boss and checks which spots may be entered and how wounds
 * carry over. Fight plays one spot through three requests tied together by the token of the first.
 * The spots must be fought in an order that follows their links, so the sequence of numbers in the
 * tests matters.
 */
using Qel.Shared;
using Server.Features;

namespace Server.Tests.Features;

public class MazeTests : ServerWorld
{
    private long First => Me.Members(Me.Preset(0))[0].HeroId;

    [Fact]
    public void A_run_follows_the_links_to_the_boss_and_hands_out_its_boxes_once()
    {
        AddSamplePlayers(6);
        Assert.Equal(ResultCode.MazeSeasonOff, Refused(new MazeInfoReq()));
        Ask<MazeNewResp>(new MazeNewReq { Difficulty = 1 });
        Assert.Equal(105, Assert.Single(Ask<MazeMatchResp>(new MazeMatchReq()).PartyList!).PartyType);
        // 103 cannot be entered from the start; it opens after 101 and 109, as the loop shows. The
        // ordinary game start is no way around the links either.
        Assert.Equal(ResultCode.IllegalCondition, Refused(new MazeStartReq { SpotId = 103 }));
        Assert.Equal(ResultCode.IllegalCondition, Refused(new GameStartReq { DungeonId = 710108 }));
        foreach (int spot in (int[])[101, 109, 103, 104, 105, 106, 111]) Fight(spot, wins: true);
        // The restart falls between the last spot and the boss, so the progress must have been
        // stored for 108 to be open.
        Restart();

        long gold = Me.User.GameMoney;
        var boss = Fight(108, wins: true);
        Assert.Equal(gold + boss.Rewards!.GameMoney + boss.BonusGold, Me.User.GameMoney);
        Assert.Equal(ResultCode.MazeEnded, Refused(new MazeGiveUpReq()));
        // The first look after the end still shows the finished run with its five boxes; the
        // second finds no maze.
        var last = Ask<MazeInfoResp>(new MazeInfoReq());
        Assert.Equal((0, 5), (last.Maze!.Count, last.Rewards!.Items!.Sum(static box => box.Count)));
        Assert.Equal(ResultCode.MazeSeasonOff, Refused(new MazeInfoReq()));
    }

    [Fact]
    public void Wounds_stay_a_loss_heals_nobody_and_the_fallen_stay_out()
    {
        Ask<MazeNewResp>(new MazeNewReq { Difficulty = 1 });
        Fight(101, wins: true, left: 0.5f, reported: 0.5f);
        // The update says 0.2 and the end of the lost fight 0.5. The lower value stands, and 101
        // remains the last spot because 109 was not won.
        Fight(109, wins: false, left: 0.2f, reported: 0.5f);
        var run = Ask<MazeInfoResp>(new MazeInfoReq()).Maze!;
        Assert.Equal((10, 101, 0.2f), (run.Count, run.LastSpotId, run.HeroList!.Single(hero => hero.HeroId == First).Hp));
        // The hero falls during a won fight, and the 0.3 reported at its end does not revive him.
        // 103 is linked to 109, so the refusal comes from the fallen hero.
        Fight(109, wins: true, left: 0, reported: 0.3f);
        Assert.Equal(ResultCode.IllegalCondition, Refused(new MazeStartReq { SpotId = 103 }));
    }

    /// <summary>
    /// left is the health sent during the fight and reported the one sent at its end; tests let
    /// them differ to see which one counts.
    /// </summary>
    private MazeEndResp Fight(int spot, bool wins, float left = 1, float reported = 1)
    {
        string token = Ask<MazeStartResp>(new MazeStartReq { SpotId = spot }).GameToken;
        Ask<MazeUpdateResp>(new MazeUpdateReq { GameToken = token, HeroList = [new() { HeroId = First, Hp = left }] });
        return Ask<MazeEndResp>(new MazeEndReq { GameToken = token, Complete = wins, HeroList = [new() { HeroId = First, Hp = reported }] });
    }
}
