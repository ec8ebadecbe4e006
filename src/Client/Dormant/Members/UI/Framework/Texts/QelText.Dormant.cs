public partial class QelText
{
    public void SetLevelString(int index, params object?[] args) => SetString(eZorStringType.Level, index, args);
    public void SetMissionString(int index, params object?[] args) => SetString(eZorStringType.Mission, index, args);
    public int StringNum => StringNum_;

    /// <summary>Makes the label as high as its text, and so much more.</summary>
    public void SetFontSize(float plusSize) => Rect.Height = PreferredHeight + plusSize;
}
