using System.Collections;
using Host;

/// <summary>
/// The label of all windows. It may be bound to a text of the string tables, changes between two
/// colours, can stop growing at a width, and tells others when it looks different.
/// </summary>
public partial class QelText : Text
{
    [Set] public int StringNum_;
    [Set] public eZorStringType type_ = eZorStringType.None;
    [Set] public eFontType fontType_ = eFontType.NotoSansBold;
    [Set] public eFontEffect fontEffect_;
    [Set] public eFontColorActiveType fontActiveType_;
    [Set] public Color deactiveColor_ = new(0.5f, 0.5f, 0.5f);
    [Set] public Color originalColor_ = Color.White;
    [Set] public bool isLimitMaxWidth_;
    [Set] public float maxWidth_;

    [Set] private Outline? outline_;
    [Set] private Shadow? shadow_;
    [Set] private bool isInit_;
    [Set] private bool keepsDesignedColor;
    private bool isActiveColor_ = true;

    /// <summary>Told one frame after the label was built anew, when its size can be asked for.</summary>
    public event Action<QelText>? CallUpdateGeometry;

    /// <summary>The colour that the label's template has in the end is the one of things that can be had.</summary>
    internal bool KeepsDesignedColor { set => (keepsDesignedColor, fontActiveType_) = (value, eFontColorActiveType.Active); }

    public string text { get => Content; set => Content = value; }

    public override string Content
    {
        get => base.Content;
        set
        {
            isInit_ = true;
            base.Content = value;
            if (isLimitMaxWidth_) SetLimitMaxWidth();
        }
    }

    /// <summary>False shows the label as something that can't be had or chosen. Labels without a second colour stay as they are.</summary>
    public bool IsActiveColor { get => isActiveColor_; set => SetColor(value); }

    public Outline? EffectOutline { get => outline_; set => outline_ = value; }
    public Shadow? EffectShadow { get => shadow_; set => shadow_ = value; }

    public void SetColor(bool active)
    {
        if (fontActiveType_ == eFontColorActiveType.None) return;
        isActiveColor_ = active;
        Color = active ? originalColor_ : deactiveColor_;
    }

    public void SetColor(Color color) => Color = color;

    public void SetEffect(eFontEffect type)
    {
        if (type is eFontEffect.None or eFontEffect.Shadow)
        {
            DestroyNow(outline_);
            outline_ = null;
        }
        if (type is eFontEffect.None or eFontEffect.Outline)
        {
            DestroyNow(shadow_);
            shadow_ = null;
        }
        if (type == eFontEffect.Outline) outline_ = this.GetOrAddComponent<Outline>();
        if (type == eFontEffect.Shadow) shadow_ = this.GetOrAddComponent<Shadow>();
    }

    /// <summary>Grows with its text up to the greatest width; from there on the text wraps and shrinks.</summary>
    public void SetLimitMaxWidth()
    {
        var fitter = GetComponent<SizeFitter>();
        if (fitter == null)
        {
            QelDebug.Log($"A greatest width needs a SizeFitter on the label. ({Name})");
            return;
        }
        bool tooWide = PreferredWidth > maxWidth_;
        fitter!.Enabled = !tooWide;
        Wraps = CutsLines = BestFit = tooWide;
        if (tooWide) Rect.Width = maxWidth_;
    }

    protected override void OnCreated()
    {
        if (keepsDesignedColor) originalColor_ = Color;
        // What a screen wrote before the label woke stays.
        if (!isInit_ && Caption is null) StringSetting();
    }

    protected override void OnRebuilt()
    {
        if (CallUpdateGeometry is not null && IsActiveAndEnabled) StartTask(UpdateGeometry());
    }

    private IEnumerator UpdateGeometry()
    {
        yield return null;
        CallUpdateGeometry?.Invoke(this);
    }
}
