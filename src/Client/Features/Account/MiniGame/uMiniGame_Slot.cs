/*
 * One card that turns over, shows its hero and passes presses on to the game. Two of its states
 * live in the scene and not in fields: the front is up when the hero image is active, and the card
 * is matched when its name is shown. OnSelect drops presses that cannot count and hands the rest
 * to the game, which answers through Flip, FlipToBackSide and IsMatched. A turn runs as a task
 * over several frames.
 */
using System.Collections;
using System.Numerics;
using Host;
using static Kit;

/// <summary>A card of the game during downloads.</summary>
public class uMiniGame_Slot : QelScenelet, ILook
{
    /// <summary>
    /// The flip time is for half a turn, in seconds. At the middle the card is a tenth as wide and
    /// 1.15 times as high.
    /// </summary>
    private const float flipTime = 0.05f, xScaleMin = 0.1f, yScaleMin = 1.15f;

    [Set] private uMiniGame miniGame = null!;
    [Ui] private Button selectButton;
    [Ui] private Image backImage;
    [Ui] private Image bgImage;
    [Ui] private Image heroImage;
    [Ui] private SceneObject nameObject;
    [Ui] private QelText heroName;

    [Ui] private Image star;

    private bool isFlipping, isUnusable;

    internal uMiniGame Game { set => miniGame = value; }

    public int HeroIndex { get; private set; }

    /// <summary>The other card of its hero was found, too.</summary>
    public bool IsMatched { get => nameObject.ActiveSelf; set => nameObject.SetActive(value); }

    /// <summary>Not in play in this round.</summary>
    public bool IsUnusable
    {
        get => isUnusable;
        set
        {
            isUnusable = value;
            (backImage.Alpha, backImage.Grey) = value ? (0.35f, 1) : (1, 0);
            star.Enabled = !value;
        }
    }

    public void Initialize(int idx, Sprite picture)
    {
        HeroIndex = idx;
        heroImage.Sprite = picture;
        heroName.SetLevelString(MiniGameRules.UnitOf(idx).Name);
        // The slot may still carry the match of the round before, and IsClear would count it.
        IsMatched = false;
    }

    public bool IsFrontSide() => heroImage.SceneObject.ActiveSelf;

    public void Flip() => Flip(!IsFrontSide());
    public void FlipToBackSide() => Flip(false);

    private void Flip(bool front)
    {
        // A new turn replaces one under way. The stopped task leaves isFlipping true, and the new
        // one clears it at its end.
        StopAllTasks();
        StartTask(CoFlip(front));
    }

    public void OnSelect()
    {
        if (!IsMatched && !isFlipping && !IsUnusable) miniGame.OnSlotSelect(this);
    }

    private IEnumerator CoFlip(bool isImageActive)
    {
        isFlipping = true;
        miniGame.PlaySound(uMiniGame.eMinigameSound.flip);
        yield return Turn(Vector2.One, new(xScaleMin, yScaleMin));
        // Changed at the narrowest point, where the swap is hardly seen. Until then IsFrontSide
        // still answers with the old side.
        heroImage.SceneObject.SetActive(isImageActive);
        bgImage.SceneObject.SetActive(isImageActive);
        yield return Turn(new(xScaleMin, yScaleMin), Vector2.One);
        isFlipping = false;
    }

    private IEnumerator Turn(Vector2 from, Vector2 to)
    {
        for (float t = 0; t < flipTime;)
        {
            t += Clock.Delta;
            // Cut at 1 so that the last frame lands exactly on the target: frames of 0.02 seconds
            // give 0.4, 0.8 and then 1 in place of 1.2.
            Transform.LocalScale = new(Vector2.Lerp(from, to, MathF.Min(t / flipTime, 1)), 1);
            yield return null;
        }
    }

    Box ILook.Look()
    {
        var look = Place(
            Place().On("neutral").As(out backImage), Picture("book").At(Alignment.MiddleCenter, 0, 2, 50, 50).As(out star),
            Place().On("grade3").As(out bgImage).Hidden(),
            Picture(out heroImage).Inside(7, 7, 7, 7).Hidden(),
            Place(Label(out heroName).Sized(13f).Center().Inside(5, 2, 5, 3))
                .On("tooltip")
                .At(Alignment.LowerCenter, 0, 5, uMiniGame.CardWidth - 12, 26)
                .As(out nameObject)
                .Hidden(),
            Cover(OnSelect).As(out selectButton).Inside()).Width(uMiniGame.CardWidth).Height(uMiniGame.CardHeight);
        heroName.MinSize = 9;
        return look;
    }
}
