using Host;

// Letters on a card that stands in a small place.
public partial class uItemCard : ISizeChanged
{
    /// <summary>Share of the designed size below which nobody could read the title, so that the name takes its lines.</summary>
    private const float Readable = 0.8f;

    void ISizeChanged.OnSizeChanged()
    {
        if (IsSmall) Arrange();
        FitTags();
        FitHeap();
        if (textNickName_ == null || textName_ == null || equipName_ == null || frameTrans == null) return;
        bool small = frameTrans.Width < Readable * LargeWidth || frameTrans.Height < Readable * LargeHeight;
        // Two lines end below the stars.
        float height = small ? 52 : 26;
        textNickName_.Enabled = !small;
        FitLevel(small ? 30 : 24);
        ArrangeMarks();
        PlaceStars(textNickName_);
        foreach (var name in (ReadOnlySpan<QelText>)[textName_, equipName_])
        {
            name.FontSize = small ? 26 : 21;
            (name.Rect.AnchoredPosition, name.Rect.SizeDelta) = (new(0, height / 2 + (small ? 6 : 12)), new(LargeWidth - 28, height));
        }
    }

    private void FitLevel(float letters)
    {
        if (textLevel_ == null) return;
        textLevel_.FontSize = letters;
        textLevel_.Rect.Hold(Alignment.UpperRight, -9, -7, letters * 4, letters + 2);
    }

    /// <summary>Lets the tags grow on a small card that is shrunk, over its whole width and a little above it.</summary>
    private void FitTags()
    {
        const float Least = 18, Most = 30;
        if (!IsSmall || objectNewMark == null || frameTrans is not { Width: > 0, Height: > 0 }) return;
        float letters = Math.Clamp(MathF.Max(ReadableFoot / Shrunk, FootPixels / ShrunkInPixels), Least, Most);
        float grown = (letters - Least) / (Most - Least), width = 88 + grown * (SmallSize - 88);
        var tags = (UIRect)objectNewMark.Transform.Parent!;
        tags.Hold(Alignment.UpperCenter, 0, 6 + grown * 8, width + 4, 84);
        for (int i = 0; i < tags.ChildCount; i++)
        {
            var tag = (UIRect)tags.GetChild(i);
            tag.SizeDelta = new(width, letters * 1.2f + 5);
            tag.SceneObject.GetComponentInChildren<QelText>(includeInactive: true)!.FontSize = letters;
        }
    }
}
