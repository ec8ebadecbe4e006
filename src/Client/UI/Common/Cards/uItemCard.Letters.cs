using Host;

// Letters on a card that stands in a small place.
public partial class uItemCard : ISizeChanged
{
    /// <summary>Of its designed width; below that, nobody could read the title, and the name takes its lines.</summary>
    private const float Readable = 0.8f;

    void ISizeChanged.OnSizeChanged()
    {
        FitAmount();
        if (textNickName_ == null || textName_ == null || equipName_ == null || frameTrans == null) return;
        bool small = frameTrans.Width < Readable * LargeWidth;
        float height = small ? 58 : 26;
        textNickName_.Enabled = !small;
        foreach (var name in (ReadOnlySpan<QelText>)[textName_, equipName_])
        {
            name.FontSize = small ? 26 : 21;
            (name.Rect.AnchoredPosition, name.Rect.SizeDelta) = (new(0, height / 2 + (small ? 8 : 12)), new(LargeWidth - 28, height));
        }
    }
}
