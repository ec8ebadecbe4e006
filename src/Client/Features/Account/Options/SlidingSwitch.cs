/*
 * Builds a switch from two toggles of one group and draws its state. Of lays out the parts and
 * hands them to the component; from then on OnLateFrame reads the "on" toggle each frame, so a
 * change made by code shows just like a press. Only a changed state touches the labels and the
 * press areas, while the knob moves until it has arrived.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Host;
using static Kit;

/// <summary>
/// "Off" and "on" as one switch, whose knob slides to the other side. The one that is off lies over all of it, so a press anywhere turns
/// the switch.
/// </summary>
public class SlidingSwitch : Component
{
    private const float Width = 104, Height = 46, Knob = 44, Groove = 5, Speed = 900;

    /// <summary>
    /// As the right offset it takes the whole width away: 104 - 104 = 0, so a folded side catches
    /// no press.
    /// </summary>
    private static readonly Vector2 folded = new(-Width, 0);

    [Set] private Toggle off_ = null!, on_ = null!;
    [Set] private SceneObject lit_ = null!, yes_ = null!, no_ = null!;
    [Set] private UIRect knob_ = null!;

    /// <summary>
    /// Null after each enabling, which makes the next frame draw everything and put the knob in
    /// place without sliding.
    /// </summary>
    private bool? shown_;

    public static Box Of(out List<Toggle> pair, [CallerArgumentExpression(nameof(pair))] string name = "")
    {
        var look = Place(
            new Box("track").On("toggle").Inside(0, Groove, 0, Groove),
            new Box("lit").On("toggle-on").As(out SceneObject lit).Inside(0, Groove, 0, Groove),
            Label("uGameOption.On").Center().As(out SceneObject yes).At(Alignment.MiddleLeft, 8, 0, Width - Knob - 8, 30),
            Label("uGameOption.Off").Tint(Theme.Muted).Center().As(out SceneObject no)
                .At(Alignment.MiddleRight, -8, 0, Width - Knob - 8, 30),
            new Box("knob").On("toggle-knob").As(out Image round).As(out UIRect knob).At(new Vector2(0, 0.5f), Knob, Knob));
        round.Type = ImageType.Simple;
        foreach (var side in Several(out pair, 2, static (out side, _) => new Box("side").As(out Image touched).As(out side), name))
            look.Add(side.Tint(Color.Clear).Inside());
        var group = look.Element.AddComponent<ToggleGroup>();
        // The clear image still catches presses, and the shared group ties the two toggles
        // together.
        foreach (var side in pair) (side.Group, side.TargetGraphic) = (group, side.GetComponent<Image>());
        look.As(out SlidingSwitch own);
        // The order is fixed: index 0 is off, index 1 is on.
        own.off_ = pair[0];
        own.on_ = pair[1];
        own.lit_ = lit;
        own.yes_ = yes;
        own.no_ = no;
        own.knob_ = knob;
        return look.Width(Width).Height(Height);
    }

    protected override void OnEnabled() => shown_ = null;

    protected override void OnLateFrame()
    {
        bool isOn = on_.IsOn, isNew = shown_ is null;
        if (shown_ != isOn)
        {
            shown_ = isOn;
            lit_.SetActive(isOn);
            yes_.SetActive(isOn);
            no_.SetActive(!isOn);
            (off_.Rect.OffsetMax, on_.Rect.OffsetMax) = isOn ? (Vector2.Zero, folded) : (folded, Vector2.Zero);
        }
        float from = knob_.AnchoredPosition.X, to = isOn ? Width - Knob / 2 : Knob / 2;
        if (from == to) return;
        // The knob goes between 22 and 82. A first step of 104 covers that at once; later ones
        // take about 0.07 seconds at 900 a second, in unscaled time so that it also moves while
        // the game is paused.
        float step = isNew ? Width : Speed * Clock.UnscaledDelta;
        knob_.AnchoredPosition = new Vector2(from < to ? MathF.Min(from + step, to) : MathF.Max(from - step, to), 0);
    }
}
