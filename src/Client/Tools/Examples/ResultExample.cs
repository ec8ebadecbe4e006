/*
 * Shows a result sheet with a score, a rank, a level before and after, and a row of rewards. Fill
 * writes fixed texts and amounts without calculating anything, and closing destroys the sheet's
 * scene object.
 */
using Host;
using static Kit;

/// <summary>How to write the sheet that says what came of something.</summary>
[Template("examples/result")]
public class ResultExample : Component, ILook, ISample
{
    [Ui] private QelText score, rank, before, after;
    [Ui] private ItemRow rewards;

    Box ILook.Look() => ResultSheet(Title("title"), OnClose,
        Row(Tile("cup", out score), Tile("crown", out rank)),
        BeforeAfter(Label("GrowthExample.level"), out before, out after),
        Panel(Note("rewards"), Rewards(out rewards, 88)).Center());

    void ISample.Fill()
    {
        score.text = "2,983";
        rank.text = "12";
        before.text = "41";
        after.text = "42";
        rewards.ShowRewards((9999, 12_000), (9965, 3), (1125, 1));
    }

    private void OnClose() => Destroy(SceneObject);
}
