namespace Host;

public enum InputKind { Any, Digits, LettersAndDigits, Password }

/// <summary>A line, or several, that the player types.</summary>
public class InputField : Selectable, IPointerClick, ISelected
{
    private const float FirstRepeat = 0.45f, NextRepeat = 0.04f;

    private int caret;
    private string before = "";
    private Key repeating;
    private float repeatAt, blinkFrom;

    [Set] private Text? textComponent;
    [Set] private Graphic? placeholder;
    [Set] private Image? caretImage;
    [Set] private string value = "";
    [Set] private int characterLimit;
    [Set] private InputKind kind;
    [Set] private bool severalLines, readOnly;
    [Set] private UIEvent<string> onValueChanged = new(), onEndEdit = new(), onSubmit = new();

    public Text? TextComponent { get => textComponent; set { textComponent = value; Show(); } }

    /// <summary>Seen while nothing is written.</summary>
    public Graphic? Placeholder { get => placeholder; set { placeholder = value; Show(); } }

    /// <summary>The line that shows where the next letter goes.</summary>
    public Image? CaretImage { get => caretImage; set { caretImage = value; Show(); } }

    public string Value { get => value; set => Write(value ?? "", tell: true); }

    /// <summary>Most letters that fit; 0 for any number.</summary>
    public int CharacterLimit { get => characterLimit; set => characterLimit = value; }
    public InputKind Kind { get => kind; set { kind = value; Show(); } }
    public bool SeveralLines { get => severalLines; set => severalLines = value; }
    public bool ReadOnly { get => readOnly; set => readOnly = value; }

    /// <summary>Place of the next letter.</summary>
    public int Caret { get => caret; set { caret = Math.Clamp(value, 0, this.value.Length); Show(); } }

    public bool IsFocused { get; private set; }

    public UIEvent<string> OnValueChanged => onValueChanged;
    public UIEvent<string> OnEndEdit => onEndEdit;

    /// <summary>The player pressed Enter.</summary>
    public UIEvent<string> OnSubmit => onSubmit;

    public void SetSilently(string text) => Write(text, tell: false);

    /// <summary>Gives the field the keyboard.</summary>
    public void Focus() => Pointers.Select(SceneObject);

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (!CanReact || textComponent == null) return;
        float x = textComponent!.Rect.FromScreen(e.Position).X;
        int at = 0;
        while (at < value.Length && textComponent.CaretX(at + 1) - (textComponent.CaretX(at + 1) - textComponent.CaretX(at)) / 2 < x) at++;
        Caret = at;
    }

    void ISelected.OnSelect()
    {
        if (!CanReact || readOnly) return;
        (IsFocused, before, caret) = (true, value, value.Length);
        blinkFrom = Clock.RealTime;
        Show();
    }

    void ISelected.OnDeselect()
    {
        if (!IsFocused) return;
        IsFocused = false;
        Show();
        onEndEdit.Invoke(value);
    }

    void ISelected.OnKeys()
    {
        if (!IsFocused) return;
        if (Controls.Pressed(Key.Escape))
        {
            // The key ends the typing, not also the window.
            Controls.Use(Key.Escape);
            Value = before;
            Pointers.Select(null);
            return;
        }
        foreach (char c in Controls.Typed) Type(c);
        if (Controls.Pressed(Key.Enter))
        {
            if (severalLines) Type('\n');
            else { Controls.Use(Key.Enter); Pointers.Select(null); onSubmit.Invoke(value); return; }
        }
        if (Repeats(Key.Backspace) && caret > 0) Cut(caret - Before(caret), Before(caret));
        if (Repeats(Key.Delete) && caret < value.Length) Cut(caret, After(caret));
        if (Repeats(Key.Left)) Caret -= Before(caret);
        if (Repeats(Key.Right)) Caret += After(caret);
        if (Controls.Pressed(Key.Home)) Caret = 0;
        if (Controls.Pressed(Key.End)) Caret = value.Length;
        ShowCaret();
    }

    protected override void OnDisabled()
    {
        if (IsFocused) Pointers.Select(null);
    }

    private void Type(char c)
    {
        if (c == '\r' || char.IsControl(c) && c != '\n' || c == '\n' && !severalLines) return;
        if (kind == InputKind.Digits && !char.IsAsciiDigit(c) || kind == InputKind.LettersAndDigits && !char.IsLetterOrDigit(c)) return;
        if (characterLimit > 0 && value.Length >= characterLimit) return;
        string to = value.Insert(caret, c.ToString());
        caret++;
        Write(to, tell: true);
    }

    private void Cut(int from, int length)
    {
        caret = from;
        Write(value.Remove(from, length), tell: true);
    }

    // A letter outside the basic plane takes two places.
    private int Before(int at) => at >= 2 && char.IsLowSurrogate(value[at - 1]) ? 2 : at > 0 ? 1 : 0;
    private int After(int at) => at + 1 < value.Length && char.IsHighSurrogate(value[at]) ? 2 : at < value.Length ? 1 : 0;

    private bool Repeats(Key key)
    {
        float now = Clock.RealTime;
        if (Controls.Pressed(key)) { (repeating, repeatAt) = (key, now + FirstRepeat); return true; }
        if (repeating != key || !Controls.Held(key) || now < repeatAt) return false;
        repeatAt = now + NextRepeat;
        return true;
    }

    private void Write(string text, bool tell)
    {
        if (characterLimit > 0 && text.Length > characterLimit) text = text[..characterLimit];
        if (value == text) return;
        value = text;
        caret = Math.Min(caret, text.Length);
        blinkFrom = Clock.RealTime;
        Show();
        if (tell) onValueChanged.Invoke(value);
    }

    private void Show()
    {
        if (textComponent != null)
        {
            textComponent!.ReadsTags = false;
            textComponent.Wraps = severalLines;
            textComponent.Content = kind == InputKind.Password ? new string('●', value.Length) : value;
        }
        if (placeholder != null) placeholder!.Enabled = value.Length == 0;
        ShowCaret();
    }

    private void ShowCaret()
    {
        if (caretImage == null) return;
        bool seen = IsFocused && (Clock.RealTime - blinkFrom) % 1 < 0.5f;
        caretImage!.Enabled = seen;
        if (seen && textComponent != null) caretImage.Rect.AnchoredPosition = caretImage.Rect.AnchoredPosition with { X = textComponent!.CaretX(caret) - textComponent.Rect.Rect.X };
    }

    private protected override void OnRunning(bool now)
    {
        base.OnRunning(now);
        if (now) Show();
    }
}
