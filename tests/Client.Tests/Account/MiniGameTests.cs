using Client.Tests.UI;
using Host;
using QelNotify.Login;

namespace Client.Tests.Account;

/// <summary>The download goes on with the player's consent, and he leaves the game when all has arrived.</summary>
public class MiniGameTests : WindowWorld
{
    private readonly uMiniGame game;
    private int started, skipped;

    public MiniGameTests()
    {
        new SceneObject("logics").AddComponent<QelLogic>();
        Step();
        game = Open<uMiniGame>(eUIType.login_MiniGame);
        game.SetDownloadInfo(12, () => started++);
        game.SetSkipAction(() => skipped++);
    }

    private uMiniGame_Slot[] InPlay => [.. game.GetComponentsInChildren<uMiniGame_Slot>().Where(static card => !card.IsUnusable)];

    private void Answer(bool yes)
    {
        game.OnClickStart();
        uPopupCommon? question = null;
        StepUntil(() => (question = SceneObject.FindFirst<uPopupCommon>()) is { IsShow: true });
        Step(5);
        if (yes) question!.OnConfirm(); else question!.OnCancel();
        Step(5);
    }

    /// <summary>Longer than all that comes before the cards can be turned.</summary>
    private static void AwaitRound() => Step(450);

    private void PlayRound()
    {
        AwaitRound();
        foreach (var pair in InPlay.GroupBy(static card => card.HeroIndex).ToArray())
            foreach (var card in pair)
            {
                card.OnSelect();
                Step(10);
            }
    }

    [Fact]
    public void Nothing_is_downloaded_without_consent()
    {
        Answer(yes: false);
        Assert.Equal(0, started);
        Answer(yes: true);
        Assert.Equal(1, started);
        Assert.Equal(6, InPlay.Length);
    }

    [Fact]
    public void The_cards_of_the_first_round_are_two_lines_of_three()
    {
        Answer(yes: true);
        Assert.Equal(3, InPlay.Select(static card => MathF.Round(card.Transform.Position.X)).Distinct().Count());
    }

    [Fact]
    public void Four_rounds_lead_to_a_record_and_out_of_the_game()
    {
        Answer(yes: true);
        foreach (int cards in (ReadOnlySpan<int>)[6, 10, 20, 36])
        {
            PlayRound();
            Assert.Equal(cards, InPlay.Length);
        }
        uMiniGame_Result? result = null;
        StepUntil(() => (result = SceneObject.FindFirst<uMiniGame_Result>()) is { IsShow: true });
        Assert.InRange(QelPlayerPrefs.GetFloat("miniGameBest_0", -1), 1, 100);

        var skip = result!.GetComponentsInChildren<Button>().First(static b => b.Name == "skipButton");
        skip.Click();
        Assert.Equal(0, skipped);
        StaticBundlePatch_End.TempInstance.BroadCast();
        skip.Click();
        Step();
        Assert.Equal((1, false, false), (skipped, game.IsOpen, result.IsOpen));
    }

    [Fact]
    public void A_new_game_shows_nothing_of_the_last()
    {
        Answer(yes: true);
        PlayRound();
        PlayRound();
        game.OnClickRetry();
        Step(10);
        Assert.Equal(6, InPlay.Length);
        Assert.DoesNotContain(game.GetComponentsInChildren<uMiniGame_Slot>(), static card => card.IsMatched || card.IsFrontSide());
    }

    [Fact]
    public void Two_different_cards_turn_back_and_nothing_else_is_turned_meanwhile()
    {
        Answer(yes: true);
        AwaitRound();
        InPlay[0].OnSelect();
        Step(10);
        var first = InPlay[0];
        var others = InPlay.Where(card => card.HeroIndex != first.HeroIndex).ToArray();
        others[0].OnSelect();
        Step(10);
        others[1].OnSelect();
        Step(10);
        Assert.False(others[1].IsFrontSide());
        Step(30);
        Assert.DoesNotContain(InPlay, static card => card.IsFrontSide());
    }
}
