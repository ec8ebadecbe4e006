using System.Globalization;

public partial class QelText
{
    /// <summary>Shows the text that the label is bound to; without one it is empty.</summary>
    public void StringSetting()
    {
        if (type_ == eZorStringType.None) text = "";
        else this.zorString(type_, StringNum_);
    }

    public void SetString(eZorStringType type, int index)
    {
        (type_, StringNum_) = (type, index);
        StringSetting();
    }

    public void SetLevelString(int index) => SetString(eZorStringType.Level, index);
    public void SetMissionString(int index) => SetString(eZorStringType.Mission, index);
    public void SetSystemString(int index) => SetString(eZorStringType.System, index);
    public void SetLoginString(int index) => SetString(eZorStringType.Login, index);

    public void SetSystemString(int index, params object?[] args) => SetString(eZorStringType.System, index, args);
    public void SetLoginString(int index, params object?[] args) => SetString(eZorStringType.Login, index, args);

    private void SetString(eZorStringType type, int index, object?[] args)
    {
        (type_, StringNum_) = (type, index);
        string format = index.zorString(type);
        // A table text whose places don't match what is given must not stop the window that shows it.
        try { text = string.Format(CultureInfo.CurrentCulture, format, args); }
        catch (FormatException)
        {
            QelDebug.LogError($"The text doesn't fit its {args.Length} values. ({type} {index})");
            text = format;
        }
    }
}
