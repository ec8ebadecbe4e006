/*
 * Shows what a finished run has found and then hands it over. Opening chooses the box that shakes
 * and fills in the counts; showing starts the shaking. When that has run its time, or as soon as
 * the player takes the treasure or goes back, OnClose takes the rewards, runs closeCallback and
 * closes the popup.
 */
using System.Collections;
using Host;
using Qel.Logics;
using Qel.Scene;
using static Kit;

/// <summary>The player's hero stands beside the treasure of a run that has ended, and the best of the boxes that were found shakes for a
/// moment; then the run's rewards are handed out.</summary>
[Template("uis/kor/lobby/mazebonusbox"), Window(eUIType.lobby_MazeBonusPopup, UILoadInfo.ParamFlag.multi)]
public partial class uMazeBonus : UIBase, ILook
{
    private const float playTime = 4, BoxSize = 88;

    /// <summary>By the kind of box.</summary>
    public static readonly string[] BoxIcons = ["gift", "bag", "chest"];

    private static readonly Color[] metals = [Color.Hex("E08C58"), Color.Hex("A8B8DC"), Color.Hex("FFC83C")];

    [Ui] private Image[] boxes_;
    [Ui] private Image maze_;
    [Ui] private QelText[] counts_;

    public Action? closeCallback;
    private StepTask? shaking;
    private Image box = null!;

    public uMazeBonus() => layer_ = eUILayer.layer_popup;

    /// <summary>
    /// The arrays must exist before the row is built, since Find writes each picture and label into
    /// its place.
    /// </summary>
    Box ILook.Look()
    {
        (counts_, boxes_) = (new QelText[BoxIcons.Length], new Image[BoxIcons.Length]);
        return MazeFinds.Look(out maze_, OnTake,
            new Box("treasure").Width(500),
            Column(
                    Row([.. BoxIcons.Select((_, kind) => Find(kind))]).Center(),
                    Row(Label("hint").Sized(Letters.Large).Tint(Theme.Cream)).Center().On("glass").Pad(14, 8)
                )
                .Center()
                .Grow());
    }

    private Box Find(int kind) =>
        Column(
                Picture(out boxes_[kind], BoxIcons[kind], BoxSize, name: "box"),
                Heading(out counts_[kind], "count").Tint(Color.White).Edged().Center()
            )
            .On("dyed")
            .Tint(metals[kind])
            .Pad(12, 10)
            .Center()
            .Width(BoxSize + 24);

    public override IEnumerator OnOpenUI(object? param)
    {
        // Without a number as param, the first box shakes. It must be set before OnShowUI starts
        // the task that uses it.
        box = boxes_[param as int? ?? 0];
        ShowFinds(Maze.instance.RewardBoxCountList);
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        maze_.ShowFinder("goods_hoard_coin_gem_blue");
        shaking = StartTask(CoAni());
    }

    /// <summary>Nobody has to wait until the box has shaken.</summary>
    public void OnTake()
    {
        // Stopped first, or the shaking would go on to call OnClose a second time.
        shaking?.Stop();
        OnClose();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnTake();
        return eUIBackProcess.done;
    }

    public void OnClose()
    {
        // The change to the town view is passed on as a callback, so it isn't made here.
        Maze.instance.TakeRewards(static () => SceneManager.instance!.ChangeView(eMainViewType.TownView));
        closeCallback?.Invoke();
        UIManager.CloseUI(this);
    }

    private void ShowFinds(List<int> counts)
    {
        foreach (var (label, count) in counts_.Zip(counts)) label.text = $"x {count}";
    }

    private IEnumerator CoAni()
    {
        for (float time = 0; time < playTime; time += QelTime.DeltaTime)
        {
            // The swing grows from 0 towards 7 percent, and height shrinks as width grows.
            // Halfway, at 2 seconds, the scale stays between 0.965 and 1.035.
            float squash = 0.07f * time / playTime * MathF.Sin(time * 22);
            box.Transform.LocalScale = new(1 + squash, 1 - squash, 1);
            yield return null;
        }
        OnClose();
    }
}

/// <summary>The question before a run is given up.</summary>
[Template("uis/kor/lobby/mazegiveup")]
public class uMazeGiveUpPopup : Component, ILook
{
    Box ILook.Look() => Row(Picture("flag", 72), Paragraph("question").Grow()).Loose().Width(540).Height(100);
}
