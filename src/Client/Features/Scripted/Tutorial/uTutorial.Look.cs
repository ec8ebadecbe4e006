/*
 * Builds the overlay's elements and, through As, fills the fields that its other methods switch,
 * move and write to. Look lays out the sheets, hints and words, and takes the hole from Sight. The
 * parts of the hole are children of circle, so they follow when PlaceHole moves or resizes it, and
 * vanish with it.
 */
using System.Numerics;
using Host;
using static Kit;

public partial class uTutorial : ILook
{
    /// <summary>
    /// FarOut must be more than the screen measures, or a hole near one edge would leave a bright
    /// strip at the other.
    /// </summary>
    private const float FarOut = 4000, RingInset = 7;

    private static readonly Color shade = new(0.03f, 0.02f, 0.07f, 0.7f);

    Box ILook.Look()
    {
        // Later parts lie over earlier ones: the skip button comes last, so that a click anywhere
        // reaches it.
        var look = Place(
            Sheet(shade).As(out bgBlack), Sheet(Color.Clear).As(out uiBlock),
            Sight(),
            Row(Value(out _, "words").Says("dPad").Center().Grow()).OnNote().Padded().As(out dPad).At(new(0.22f, 0.3f), 380, 76),
            Row(Value(out simpleText).Center().Grow()).OnNote().Padded().As(out simplePopup).At(new(0.5f, 0.8f), PopupWidth, 68),
            Place(
                    Picture(out unitIcon).At(Alignment.LowerLeft, 12, 4, 190, 190),
                    Heading(out unitNameText).Sized(28f).Across(14, 34, 216, 24),
                    Label(out dialogueText).Sized(26f).Top().Inside(216, 54, 28, 12),
                    Picture(out goesOn, "down", 28).Tint(Theme.Gold).At(Alignment.LowerRight, -30, 12, 28, 28)
                )
                .OnTip()
                .As(out dialogueTransform)
                .At(new(0.5f, 0.2f), 860, 166),
            Cover(OnClickDialogueSkip).As(out dialogueSkipBtn).Named(nameof(dialogueSkipBtn)).Inside());
        return look;
    }

    private static Box Sheet(Color color) => Place().As(out Image _).Tint(color);

    // The hole is a picture that is clear in its middle; four wide sheets hang on its sides.
    private Box Sight()
    {
        // The sizes of 200 only hold until PlaceHole sets the real ones.
        var hole = Place(
            Beside(new(0, 0.5f)), Beside(new(1, 0.5f)), Beside(new(0.5f, 0)), Beside(new(0.5f, 1)),
            new Box("ring").On("selected").As(out squareRing).Inside(RingInset, RingInset, RingInset, RingInset),
            Place().As(out Image hoop).Tint(Theme.Gold).As(out roundRing).Inside(),
            Cover(OnClickCallback).As(out clickBtn).Named(nameof(clickBtn)).At(new(0.5f), 200, 200),
            Picture("hand").As(out touchImage).At(new(0.5f), FingerSize, FingerSize))
            .As(out circle).At(new(0.5f), 200, 200);
        (hoop.Sprite, hoop.RaycastTarget) = (new Sprite("particle/hoop"), false);
        (circle.Sprite, circle.Color) = (new Sprite("particle/hole", new(64), 31), shade);
        return hole;

        static Box Beside(Vector2 side)
        {
            var sheet = Sheet(shade);
            var rect = sheet.Element.Rect;
            // The sheets left and right are 8000 high and fill the corners; those above and below
            // are just as wide as the hole. So none overlap, which would show as darker patches.
            bool isBeside = side.Y == 0.5f;
            (rect.AnchorMin, rect.AnchorMax) = isBeside ? (side, side) : (side with { X = 0 }, side with { X = 1 });
            // Puts the sheet's near edge on the hole's: side (0, 0.5) gives pivot (1, 0.5), so it
            // reaches out to the left.
            rect.Pivot = Vector2.One - side;
            rect.SizeDelta = isBeside ? new(FarOut, 2 * FarOut) : new(0, FarOut);
            rect.AnchoredPosition = Vector2.Zero;
            return sheet;
        }
    }
}
