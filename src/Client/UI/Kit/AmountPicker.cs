/*
 * Lets the player pick a whole number with a slider and two buttons. Look must run before Init,
 * since it creates the controls that Init sets up. The buttons only move the slider, and
 * OnChangeSlider then updates the label, the minus button and the Changed listeners.
 */
using Host;
using static Kit;

/// <summary>How many, from 1 up: a slider between a minus and a plus, and the number.</summary>
public class AmountPicker : Component, ILook
{
    [Ui] private Slider slider_;
    [Ui] private QelText countText_;
    [Ui] private Button minus_;

    public Action? Changed { get; set; }
    public int Amount => (int)slider_.Value;

    Box ILook.Look()
    {
        var slider = Widget(out slider_).Height(36).Grow();
        slider_.OnValueChanged.Bind(this, nameof(OnChangeSlider));
        var amount = Row(Value(out countText_).Center().Grow()).On("inset").Width(76).Height(46);
        return Row(IconButton("minus", OnMinus).As(out minus_), slider, IconButton("plus", OnPlus), amount);
    }

    /// <summary>Begins at 1.</summary>
    public void Init(int most)
    {
        (slider_.WholeNumbers, slider_.Min, slider_.Max) = (true, 1, Math.Max(1, most));
        // Handled by hand on the next line, so everything is refreshed even if the slider already
        // stood at 1.
        slider_.SetSilently(1);
        OnChangeSlider(1);
    }

    public void OnPlus() => slider_.Value++;
    public void OnMinus() => slider_.Value--;

    private void OnChangeSlider(float value)
    {
        countText_.text = Utill.GetNumericString(Amount);
        minus_.Interactable = Amount > slider_.Min;
        Changed?.Invoke();
    }
}
