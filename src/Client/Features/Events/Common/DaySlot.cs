using System.Numerics;
using Host;
using static Kit;

/// <summary>A day on a board: its number and its gift, which is taken, due today or still to come.</summary>
public abstract class DaySlot : QelUIScenelet, ILook
{
    private const float TakenAlpha = 0.7f, StarsFrom = 60;

    [Ui] private QelText dayText_;
    [Ui] private uItemCard itemSlot_;
    [Ui] private CanvasGroup canvasGroup_;
    [Ui] private SceneObject ground_, complete_, current_;

    private Action? claim_;

    protected abstract float CardSize { get; }
    protected virtual float Rim => 10;

    /// <summary>How far above the middle the tick stands: over the picture of the gift, not over its amount.</summary>
    protected virtual float TickRise => 0;

    protected virtual string Ground(bool isTaken, bool isDue) => isDue ? "well" : "card";

    /// <summary>What its picture has more than a plain card.</summary>
    protected virtual Box Finish(Box slot) => slot;

    Box ILook.Look()
    {
        float tick = CardSize * 0.6f;
        var slot = Plate(
                Label(out dayText_).Edged().Center(),
                Row(Widget(out itemSlot_).Size(CardSize)).Center().As(out canvasGroup_),
                Below()
            )
            .Pad(Rim)
            .As(out ground_)
            .As(out Button _)
            .OnClick(OnClick)
            .Over(
                new Box("current") { FillsWidth = true, FillsHeight = true }
                    .On("selected")
                    .As(out current_)
                    .Hidden(),
                inset: -3
            )
            .Over(Place(Picture("check").As(out complete_).Hidden().At(Alignment.MiddleCenter, 0, TickRise, tick, tick)));
        return Finish(slot);
    }

    public void OnClick() => claim_?.Invoke();

    /// <summary>How askew the mark of a taken gift stands.</summary>
    public void TurnStamp(float degrees) =>
        complete_.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, float.DegreesToRadians(degrees));

    public void ShowEvent() => itemSlot_.Collect();

    /// <summary>The day that it is now.</summary>
    protected virtual void Mark(bool isCurrent) => current_.SetActive(isCurrent);

    protected virtual Box? Below() => null;

    /// <param name="highlight">0 marks the day, more makes it a rare one.</param>
    /// <param name="claim">What a tap does while the gift is due.</param>
    protected void Show(string day, int item, int count, int highlight, bool isTaken, bool isDue, Action claim)
    {
        (dayText_.text, canvasGroup_.Alpha) = (day, isTaken ? TakenAlpha : 1);
        dayText_.Color = dayText_.originalColor_ = highlight < 0 ? Theme.Cream : Theme.Gold;
        Looks.Panel(ground_, Ground(isTaken, isDue)).RaycastTarget = true;
        complete_.SetActive(isTaken);
        Mark(isDue);
        claim_ = isDue ? claim : null;
        itemSlot_.ShowReward(item, count, isTaken);
        // On so small a card they would be read as another number.
        if (CardSize < StarsFrom) itemSlot_.SetStars(0);
        itemSlot_.Glow(isDue && highlight > 0, GlintManager.eEffectTag.AttendanceRareDay);
        itemSlot_.Glow(isDue && highlight <= 0);
        if (isDue) itemSlot_.onClick_ = claim;
    }
}
