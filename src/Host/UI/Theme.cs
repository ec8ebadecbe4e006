using System.Numerics;

namespace Host;

public enum ButtonTone
{
    /// <summary>The one thing to do here; at most one on a screen.</summary>
    Main,
    Second,
    Neutral,
    Danger,
    /// <summary>Says how things stand, where a button could be: flat, so that nobody takes it for one.</summary>
    State,
}

public enum TextRole { Title, Heading, Label, Value, Note, Button }

/// <summary>
/// The look of everything that is built from classes: images, letters and colours by role. Images are
/// named, not painted, here.
/// </summary>
public static class Theme
{
    public static readonly Color Ink = Color.Hex("1B1533"), Cream = Color.Hex("FFF2D9"), Muted = Color.Hex("DDD7F6"), Gold = Color.Hex("F7C95C"),
        Brown = Color.Hex("4B2410"), Shade = new(0.11f, 0.07f, 0.25f, 0.52f);

    /// <summary>Letters on what can't be pressed: a button that is switched off, and a mere state.</summary>
    public static readonly Color OffLetters = Color.Hex("D8D4E8"), StateLetters = Color.Hex("B8B2D8");

    /// <summary>Distance between neighbours, and from a panel's edge to its content.</summary>
    public const float Gap = 8, Edge = 16;

    /// <summary>A sliced image that fills its element.</summary>
    public static Image Paint(SceneObject on, string image)
    {
        var painted = on.GetOrAddComponent<Image>();
        painted.Sprite = image;
        painted.Type = ImageType.Sliced;
        return painted;
    }

    /// <summary>A sliced image behind whatever follows.</summary>
    public static Image Back(SceneObject below, string name, string image, float margin = 0)
    {
        var back = new SceneObject(name, below, ui: true);
        back.Rect.Fill(margin);
        return Paint(back, image);
    }

    public static void Style(Text text, TextRole role)
    {
        (text.FontSize, text.Color, text.Style, text.Alignment) = role switch
        {
            TextRole.Title => (28, Cream, LetterStyle.Bold, Alignment.MiddleCenter),
            TextRole.Heading => (22, Gold, LetterStyle.Bold, Alignment.MiddleLeft),
            TextRole.Value => (18, Cream, LetterStyle.Bold, Alignment.MiddleRight),
            TextRole.Note => (15, Muted, LetterStyle.Plain, Alignment.MiddleLeft),
            TextRole.Button => (20, Cream, LetterStyle.Bold, Alignment.MiddleCenter),
            _ => (17, Cream, LetterStyle.Bold, Alignment.MiddleLeft),
        };
        // Texts come in two languages and with all kinds of numbers: better small than cut.
        (text.BestFit, text.MinSize) = (true, 12);
    }

    public static Text Write(SceneObject below, string name, TextRole role, float margin = 0)
    {
        var o = new SceneObject(name, below, ui: true);
        o.Rect.Fill(margin);
        var text = o.AddComponent<Text>();
        Style(text, role);
        return text;
    }

    /// <summary>Gives a control the image of a button and the ones for its states.</summary>
    public static void Dress(Selectable control, ButtonTone tone)
    {
        string name = "panel/" + tone switch { ButtonTone.Main => "amber", ButtonTone.Second => "teal", ButtonTone.Danger => "danger", ButtonTone.State => "state", _ => "neutral" };
        Paint(control.SceneObject, name);
        control.Look = StateLook.Sprites;
        control.Style = new StateStyle(Color.White, Color.White, Color.White, name + "-over", name + "-down", name + "-off") { DisabledLetters = OffLetters };
        foreach (var text in control.GetComponentsInChildren<Text>(includeInactive: true))
            text.Color = tone switch { ButtonTone.Main => Brown, ButtonTone.State => StateLetters, ButtonTone.Danger => Color.White, _ => Cream };
    }

    /// <summary>A tab: dark, and lit with a golden line while it is chosen. Amber is left to what is pressed to get something.</summary>
    public static void Dress(Toggle tab)
    {
        Paint(tab.SceneObject, "panel/tab");
        var mark = Back(tab.SceneObject, "on", "panel/tab-on");
        mark.RaycastTarget = false;
        tab.Mark = mark;
    }

    /// <summary>A dark line with a bright one in it; the bright one is returned.</summary>
    public static Image Gauge(SceneObject on, Color color)
    {
        Paint(on, "panel/gauge").RaycastTarget = false;
        var fill = Back(on, "fill", "panel/gauge-fill", margin: 2);
        (fill.Color, fill.RaycastTarget) = (color, false);
        return fill;
    }

    /// <summary>An icon for a name; every name has one.</summary>
    public static Sprite Icon(string name) => Sprites.Get("icons/ui/" + IconNames.For(name));
}
