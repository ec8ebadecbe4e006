using System.Numerics;
using Host;

/// <summary>The pieces that the screens of a battle are drawn from. None takes touches unless it is a button.</summary>
internal static class HudLooks
{
    public static readonly Color Health = Color.Hex("62DB6E"), Danger = Color.Hex("F2524E"), Mana = Color.Hex("58B4F2");
    public static readonly Color Trail = Color.Hex("FFE9C2"), Healed = Color.Hex("B8FF58");
    public static readonly Color Shield = Color.Hex("CFE8FF"), Night = Color.Hex("140E2C") with { A = 0.86f };

    /// <summary>The least size of what is pressed in the middle of a fight: as a thumb needs it on a small phone.</summary>
    public const float TouchSize = 59;

    public static SceneObject Node(SceneObject below, string name) => new(name, below, ui: true);

    /// <summary>An empty element as large as the one around it.</summary>
    public static SceneObject Layer(SceneObject below, string name, float margin = 0)
    {
        var layer = Node(below, name);
        layer.Rect.Fill(margin);
        return layer;
    }

    /// <summary>Gives an element its place in the one that holds it; the distances count from that corner or side inwards.</summary>
    public static SceneObject At(this SceneObject element, Alignment hold, float x, float y, float width, float height)
    {
        element.Put(element.Transform.Parent!.SceneObject, hold, hold.Share(0) == 1 ? -x : x, hold.Share(1) == 0 ? -y : y, width, height);
        return element;
    }

    public static T At<T>(this T element, Alignment hold, float x, float y, float width, float height) where T : Component
    {
        element.SceneObject.At(hold, x, y, width, height);
        return element;
    }

    public static SceneObject Hidden(this SceneObject element)
    {
        element.SetActive(false);
        return element;
    }

    public static void Show(this Component element, bool shown) => element.SceneObject.SetActive(shown);

    /// <summary>Draws a part of the battle's screen over the effects that play on it.</summary>
    public static void OverEffects(this SceneObject part, int order = 2)
    {
        if (UIManager.GetUI(eUIType.battle_mainUI) is { } screen) screen.BringForward(part, order);
    }

    /// <summary>Letters with a dark edge, which fill the element around them until they get a place.</summary>
    /// <param name="caption">The key of fixed words.</param>
    public static QelText Words(
        SceneObject below,
        string name,
        float size,
        Color? color = null,
        Alignment at = Alignment.MiddleCenter,
        string? caption = null
    )
    {
        var text = Looks.Write(Layer(below, name).AddComponent<QelText>(), TextRole.Label, size, at, color);
        (text.KeepsDesignedColor, text.RaycastTarget, text.Caption) = (true, false, caption);
        return Looks.Edge(text, size < 24 ? 1.5f : 2.5f);
    }

    /// <summary>Letters that keep their size and stay in one line, however long they get.</summary>
    public static QelText Unbounded(this QelText text)
    {
        (text.BestFit, text.Wraps) = (false, false);
        return text;
    }

    public static Image Icon(SceneObject below, string name, string icon = "none", float margin = 0)
    {
        var image = Looks.Icon(below, name, Theme.Icon(icon));
        image.Rect.Fill(margin);
        return image;
    }

    public static Image Plate(SceneObject below, string name, string panel, float margin = 0) =>
        Looks.Panel(Layer(below, name, margin), panel);

    /// <summary>A picture that is stretched as a whole.</summary>
    public static Image Whole(SceneObject below, string name, string panel)
    {
        var picture = Plate(below, name, panel);
        picture.Type = ImageType.Simple;
        return picture;
    }

    /// <summary>A stripe that fades at both ends, or only at the right one.</summary>
    public static Image Stripe(SceneObject below, string name, Color color, bool fromLeft = false)
    {
        var stripe = Plate(below, name, fromLeft ? "stripe-left" : "stripe");
        (stripe.Type, stripe.Color) = (ImageType.Simple, color);
        return stripe;
    }

    /// <summary>A dark stripe between two bright lines.</summary>
    public static Image Ribbon(SceneObject below, string name, Color color, Color lines, bool fromLeft = false)
    {
        var ribbon = Stripe(below, name, color, fromLeft);
        Stripe(ribbon.SceneObject, "upper", lines, fromLeft).Band(ribbon.SceneObject, 0, 2);
        var lower = Stripe(ribbon.SceneObject, "lower", lines, fromLeft).Rect;
        (lower.AnchorMax, lower.SizeDelta) = (new(1, 0), new(0, 2));
        return ribbon;
    }

    /// <summary>One coloured length in a groove; several may lie over each other.</summary>
    public static UIProgressbar Bar(SceneObject groove, string name, Color color, float margin = 2)
    {
        var bar = Layer(groove, name, margin).AddComponent<UIProgressbar>();
        var fill = bar.foreGround_ = Plate(bar.SceneObject, "fill", "gauge-fill");
        fill.Color = color;
        fill.Rect.AnchorMax = new(0, 1);
        fill.Rect.Pivot = new(0, 0.5f);
        fill.Rect.SizeDelta = default;
        fill.Rect.AnchoredPosition = default;
        return bar;
    }

    /// <summary>A groove with one length in it; hiding the bar hides the groove too.</summary>
    public static UIProgressbar Gauge(SceneObject below, string name, Color color)
    {
        var bar = Bar(below, name, color, margin: 0);
        Plate(bar.SceneObject, "groove", "gauge", margin: -2).Transform.SetAsFirstSibling();
        return bar;
    }

    /// <summary>A dark clock face over a skill that shrinks while it cools down.</summary>
    public static Image Cover(SceneObject below, string name)
    {
        var cover = Layer(below, name, 3).AddComponent<Image>();
        cover.Type = ImageType.Filled;
        cover.FillWay = FillWay.Radial;
        cover.Color = Theme.Ink with { A = 0.72f };
        cover.RaycastTarget = false;
        return cover;
    }

    /// <summary>A click on the picture calls an operation of a component; the element takes its name.</summary>
    public static Button Pressable(Image picture, Action click)
    {
        (picture.RaycastTarget, picture.SceneObject.Name) = (true, click.Method.Name);
        var button = picture.SceneObject.AddComponent<Button>();
        button.OnClick.Bind(Box.TargetOf(click), click.Method.Name);
        return button;
    }

    public static Button RoundButton(SceneObject below, string icon, Action click)
    {
        var ground = Plate(below, "button", "round");
        var button = Pressable(ground, click);
        (ground.Type, button.Look) = (ImageType.Simple, StateLook.Sprites);
        button.Style = new StateStyle(Color.White, Color.White, Color.White, "panel/round-over", "panel/round-down", "panel/round-off");
        Icon(ground.SceneObject, "icon", icon, 11);
        return button;
    }

    /// <summary>A word at the foot of a round button.</summary>
    public static QelText Footnote(SceneObject button, Color color, string? caption = null)
    {
        var ground = Plate(button, "footnote", "gauge").At(Alignment.LowerCenter, 0, -12, 62, 22).SceneObject;
        return Looks.Plain(Words(ground, "word", 17, color, caption: caption).Unbounded());
    }

    /// <summary>A class with a look of its own, in the place of an element.</summary>
    public static T Part<T>(SceneObject place) where T : Component
    {
        var made = Box.Widget(out T part, place.Name).Element;
        var (rect, own) = (place.Rect, made.Rect);
        made.Transform.SetParent(rect.Parent, keepWorldPlace: false);
        own.AnchorMin = rect.AnchorMin;
        own.AnchorMax = rect.AnchorMax;
        own.Pivot = rect.Pivot;
        own.SizeDelta = rect.SizeDelta;
        own.AnchoredPosition = rect.AnchoredPosition;
        made.SetActive(place.ActiveSelf);
        HostObject.DestroyNow(place);
        return part;
    }

    /// <summary>A panel by its class, which lies in the middle of its anchor.</summary>
    public static T Make<T>(Transform anchor) where T : Component
    {
        var panel = UIManager.CreateUIObject<T>(anchor)!;
        panel.SceneObject.Rect.AnchoredPosition = Vector2.Zero;
        return panel;
    }

    /// <summary>Calls the step in each frame with the share of the time that has passed, last with 1. Follows the battle's speed.</summary>
    public static System.Collections.IEnumerator During(float seconds, Action<float> step)
    {
        for (float elapsed = 0; elapsed < seconds; elapsed += QelTime.DeltaTime)
        {
            step(elapsed / seconds);
            yield return null;
        }
        step(1);
    }
}
