using Host;

/// <summary>Darkens a picture behind a list as far down as the lines reach, and lets it come out softly below them.</summary>
public class GroundOfLines : Component, ISizeChanged
{
    private const float Fade = 64, Inset = 4;

    private static readonly Color dark = Theme.Ink with { A = 0.86f };

    [Set] private UIRect ground = null!;
    [Set] private Image frame = null!;

    /// <param name="list">Its content grows and shrinks with its lines.</param>
    /// <param name="frame">The picture's frame, which goes where nothing of the picture is left to see.</param>
    public static void Lay(ScrollRectEx list, Image frame)
    {
        var room = new SceneObject("ground", list.SceneObject, ui: true);
        room.Rect.Fill(Inset);
        room.AddComponent<RectMask>();
        room.AddComponent<LayoutElement>().IgnoresLayout = true;
        room.Transform.SetAsFirstSibling();
        var whole = Paint("lines", room);
        whole.Rect.AnchorMin = new(0, 1);
        whole.Rect.AnchorMax = new(1, 1);
        whole.Rect.Pivot = new(0.5f, 1);
        var end = Paint("end", whole.SceneObject);
        end.Rect.AnchorMin = default;
        end.Rect.AnchorMax = new(1, 0);
        end.Rect.Pivot = new(0.5f, 1);
        end.Rect.SizeDelta = new(0, Fade);
        end.LowerColor = dark with { A = 0 };
        var lines = list.Content!.SceneObject.AddComponent<GroundOfLines>();
        (lines.ground, lines.frame) = (whole.Rect, frame);
    }

    void ISizeChanged.OnSizeChanged()
    {
        float height = SceneObject.Rect.Height;
        // Without lines it waits above the edge.
        (ground.SizeDelta, ground.AnchoredPosition) = (new(0, height), new(0, height > 0 ? 0 : Fade));
        frame.Enabled = height < ((UIRect)ground.Parent!).Height;
    }

    private static Image Paint(string name, SceneObject below)
    {
        var image = new SceneObject(name, below, ui: true).AddComponent<Image>();
        (image.Color, image.RaycastTarget) = (dark, false);
        return image;
    }
}
