using System.Numerics;

namespace Host;

/// <summary>What a window or a part draws behind its elements, and how much room that leaves.</summary>
internal static class Frames
{
    private const float TitleRow = 65, CloseSize = 52;

    /// <summary>Makes the background; the elements that follow lie on it.</summary>
    public static void Begin(Part part, string sheetName)
    {
        var below = part.Body;
        switch (part.Frame)
        {
            case Frame.Screen:
                part.Body = Sheet(below, sheetName);
                part.Body.Rect.Fill();
                Dim(part.Body).Color = Theme.Shade with { A = 0.82f };
                var window = Theme.Back(part.Body, "window", Theme.Panel(Frame.Screen));
                (window.Rect.OffsetMin, window.Rect.OffsetMax) = (new(28, 22), new(-28, -46));
                break;
            case Frame.Popup:
                Dim(below).Color = Theme.Shade;
                part.Body = Sheet(below, sheetName);
                Theme.Paint(part.Body, Theme.Panel(Frame.Popup));
                break;
            case Frame.Row or Frame.Card or Frame.Tip:
                Theme.Paint(part.Object, Theme.Panel(part.Frame));
                break;
        }
    }

    /// <summary>Places title and way back and says what is left for the others.</summary>
    public static Spot Room(Part part, Vector2 size, List<Part> rest)
    {
        var whole = new Spot(0, 0, size.X, size.Y);
        if (part.Frame is not (Frame.Screen or Frame.Popup))
            return part.Frame switch
            {
                Frame.Row => whole.Inset(12, 8),
                Frame.Card => whole.Inset(8, 8),
                Frame.Tip => whole.Inset(16, 14),
                // Over the world elements keep away from the edge of the screen.
                Frame.Bare when part.Outer is null && part.Size == default => whole.Inset(16, 12),
                _ => whole,
            };
        bool screen = part.Frame == Frame.Screen;
        var close = rest.Find(static p => p.Kind == PartKind.Button && NameRules.IsClose(p.Name));
        var title = rest.Find(NameRules.IsTitle);
        if (close is not null)
        {
            close.Area = screen ? Spot.At(size.X - 28 - CloseSize, 26, CloseSize, CloseSize, 1, 0) : Spot.At(size.X - CloseSize + 10, -14, CloseSize, CloseSize, 1, 0);
            rest.Remove(close);
        }
        if (title is not null) rest.Remove(title);
        if (screen)
        {
            Plate(part, title);
            return whole with { X = 48, Y = 104, W = size.X - 96, H = size.Y - 104 - 42 };
        }
        if (title is null && close is null) return whole.Inset(24, 22);
        if (title is null) Theme.Write(part.Body, "title", TextRole.Title).Caption = part.Caption;
        var row = whole.Inset(56, 0).Top(TitleRow).Piece;
        if (title is not null) title.Area = row; else Arranger.Write(part.Body.Transform.Find("title")!.SceneObject.Rect, row, size, stretches: true);
        return whole with { X = 24, Y = TitleRow + 4, W = size.X - 48, H = size.Y - TitleRow - 4 - 24 };
    }

    /// <summary>What the frame itself needs around its content.</summary>
    public static Vector2 Around(Part part) => part.Frame switch
    {
        Frame.Popup => new(48, TitleRow + 28),
        Frame.Tip => new(32, 28),
        Frame.Row => new(24, 16),
        _ => default,
    };

    private static SceneObject Sheet(SceneObject below, string name) => new(name, below, ui: true);

    private static Veil Dim(SceneObject below)
    {
        // It also keeps touches away from what lies behind the window.
        var shade = new SceneObject("shade", below, ui: true);
        shade.Rect.Fill();
        return shade.AddComponent<Veil>();
    }

    private static void Plate(Part part, Part? title)
    {
        var plate = new SceneObject("title plate", part.Body, ui: true);
        Arranger.Write(plate.Rect, Spot.At(56, 18, 300, 60, 0, 0), default, stretches: false);
        Theme.Paint(plate, "panel/amber").RaycastTarget = false;
        if (title is null)
        {
            var text = Theme.Write(plate, "text", TextRole.Title, margin: 10);
            (text.Caption, text.Color) = (part.Caption, Theme.Brown);
            return;
        }
        title.Area = Spot.At(76, 20, 260, 50, 0, 0);
        title.Object.Transform.SetAsLastSibling();
        if (title.Object.GetComponent<Text>() is { } own) own.Color = Theme.Brown;
    }
}
