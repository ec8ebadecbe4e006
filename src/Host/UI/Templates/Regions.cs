/*
 * Lays out the parts of a window or panel by giving each an Area cut from one rectangle. Place
 * first lets Edges take the tabs off the top and the deeds off the bottom, then sorts what is left
 * by region and shares out the remaining room. Each cutting step returns the smaller rectangle
 * that the next one works on, so their order decides who gets room first. Height estimates the
 * same arrangement without placing anything and relies on the same sorting in Of and the same row
 * heights.
 */
using System.Numerics;

namespace Host;

/// <summary>
/// The rules for windows and panels: tabs above, deeds below, lists and panels in the middle, the rest
/// beside them or, where there is no middle, in their place.
/// </summary>
internal static class Regions
{
    private const float TabHeight = 46, DeedHeight = 56;

    private enum Region { Tabs, Deeds, Body, Over, Notice, Mark, Info }

    /// <summary>
    /// Changes the list it is given: the tabs and deeds are gone from it afterwards.
    /// </summary>
    public static void Place(List<Part> parts, Spot room, Frame frame)
    {
        // Counted before Edges removes the tabs; Body needs the number to tell whether each tab
        // has a panel of its own.
        int tabs = parts.Find(static p => Of(p) == Region.Tabs)?.Inner.Count ?? 0;
        // Marks get the room as it was before the edges were cut, so they sit in the upper right
        // corner, level with any tabs.
        var marks = room;
        room = Edges(parts, room, frame);
        var by = parts.ToLookup(Of);
        // Objects that only hold what code puts into them lie over all of it.
        foreach (var empty in by[Region.Over]) empty.Area = room;
        // A lookup gives an empty sequence for a region without parts, so no region has to be
        // present.
        List<Part> body = [.. by[Region.Body]], info = [.. by[Region.Info]];
        if (info.Count > 0 && body.Count > 0) room = Beside(info, room);
        else if (info.Count > 0) Flow.Form(info, room);
        Body(body, room, tabs);
        foreach (var notice in by[Region.Notice]) notice.Area = room.Middle(MathF.Min(notice.Size.X, room.W), notice.Size.Y);
        Marks([.. by[Region.Mark]], marks);
    }

    /// <summary>Places tabs and deeds along the edges and takes them out of the list.</summary>
    private static Spot Edges(List<Part> parts, Spot room, Frame frame)
    {
        // Tabs are cut before deeds, and several groups of tabs stack downwards in list order.
        var edges = parts.FindAll(p => Of(p) is Region.Tabs or Region.Deeds);
        parts.RemoveAll(edges.Contains);
        foreach (var tabs in edges.FindAll(static p => Of(p) == Region.Tabs)) room = Tabs(tabs, room);
        return Deeds(edges.FindAll(static p => Of(p) == Region.Deeds), room, frame);
    }

    /// <summary>The height that the parts need at a width, roughly.</summary>
    public static float Height(List<Part> parts, float width)
    {
        // Each tab group counts as one row here, though Tabs may give it more. Any body counts as
        // 360, and the larger of body and info is taken, not their sum, since Place can set them
        // side by side.
        var by = parts.Where(static p => p.Kind != PartKind.Unseen && !NameRules.IsTitle(p) && !NameRules.IsClose(p.Name)).ToLookup(Of);
        float height = by[Region.Tabs].Count() * (TabHeight + Theme.Gap) + (by[Region.Deeds].Any() ? DeedHeight + 2 * Theme.Gap : 0);
        float info = Flow.Height([.. by[Region.Info]], width), body = by[Region.Body].Any() ? 360 : 0;
        return height + MathF.Max(body, info);
    }

    /// <summary>
    /// The order of the arms matters: an empty panel that is only an object or transform must be
    /// caught before the general panel arm. A group goes by its first inner part, so it must have
    /// at least one.
    /// </summary>
    private static Region Of(Part p) => p.Kind switch
    {
        PartKind.Panel when p.Inner.Count == 0 && p.Value is SceneObject or Transform => Region.Over,
        PartKind.List or PartKind.Panel => Region.Body,
        PartKind.Button => Region.Deeds,
        PartKind.Notice => Region.Notice,
        PartKind.Mark => Region.Mark,
        PartKind.Group => p.Inner[0].Kind switch
        {
            PartKind.Tab => Region.Tabs,
            PartKind.Button => Region.Deeds,
            PartKind.Panel or PartKind.List => Region.Body,
            PartKind.Mark => Region.Mark,
            PartKind.Notice => Region.Notice,
            _ => Region.Info,
        },
        _ => Region.Info,
    };

    private static Spot Tabs(Part tabs, Spot room)
    {
        // The last row has no gap below it, hence the subtraction: two rows take 92 plus one
        // Theme.Gap.
        int rows = Flow.Rows(tabs.Inner, room.W);
        (tabs.Area, room) = room.Top(rows * (TabHeight + Theme.Gap) - Theme.Gap, Theme.Gap + 2);
        return room;
    }

    private static Spot Deeds(List<Part> deeds, Spot room, Frame frame)
    {
        if (deeds.Count == 0) return room;
        // One thing stands out; it comes last, at the right.
        var main = deeds.Find(static p => p.Kind == PartKind.Button && NameRules.ToneOf(p.Name) == ButtonTone.Main) ?? (deeds.Count == 1 ? deeds[0] : null);
        // Only this filtered list is reordered, not the caller's. A single deed counts as the main
        // one even if its name doesn't ask for it.
        if (main is not null && deeds.Remove(main)) deeds.Add(main);
        foreach (var deed in deeds)
            if (deed != main && deed.Kind == PartKind.Button && NameRules.ToneOf(deed.Name) == ButtonTone.Main && deed.Object.GetComponent<Button>() is { } other) Theme.Dress(other, ButtonTone.Second);
        // A deed whose name has a step icon keeps the look it has.
        if (main?.Object.GetComponent<Button>() is { } button && NameRules.StepIcon(main.Name) is null) Theme.Dress(button, ButtonTone.Main);
        int rows = Flow.Rows(deeds, room.W);
        var (line, rest) = room.Bottom(rows * (DeedHeight + Theme.Gap) - Theme.Gap, Theme.Gap + 4);
        Flow.Line(deeds, line, DeedHeight, share: frame == Frame.Popup && rows == 1 ? 0.5f : 1);
        return rest;
    }

    private static Spot Beside(List<Part> info, Spot room)
    {
        // Info goes above the body when it is short or the room is narrow, but takes at most 45%
        // of the height: in a room 500 wide and 400 high, info that needs 300 gets 180.
        float needed = Flow.Height(info, room.W);
        if (needed <= 34 || room.W < 560)
        {
            var (above, below) = room.Top(MathF.Min(needed, room.H * 0.45f), Theme.Gap);
            Flow.Form(info, above);
            return below;
        }
        // About a third of the width within limits: 1000 gives 340, 600 would give 204 and is
        // raised to 240.
        var (side, rest) = room.Right(Math.Clamp(room.W * 0.34f, 240, 400), 2 * Theme.Gap);
        Flow.Form(info, side);
        return rest;
    }

    private static void Body(List<Part> body, Spot room, int tabs)
    {
        if (body.Count == 0) return;
        // A panel for each tab: they take turns, and the first is seen at the beginning.
        if (body.Count > 3 || body.Count > 1 && body.Count == tabs)
        {
            // All get the same room and all but the first are switched off. More than three bodies
            // end up here even without tabs.
            foreach (var p in body)
            {
                p.Area = room;
                if (p != body[0]) p.Object.SetActive(false);
            }
            return;
        }
        float gap = 2 * Theme.Gap, whole = body.Sum(Weight);
        // Side by side only if the lightest part still gets 220. With weights 2 and 1 and 684 left
        // after the gap it gets 228; with 630 it gets 210, and the parts go below each other.
        bool beside = (room.W - gap * (body.Count - 1)) / whole * body.Min(Weight) >= 220;
        float from = 0;
        foreach (var p in body)
        {
            float to = from + Weight(p) / whole;
            p.Area = beside ? room.Across(from, to, gap) : room.Down(from, to, gap);
            from = to;
        }
    }

    // Lists need more room than a few lines about something.
    private static float Weight(Part p) => p.Kind == PartKind.List || p.Inner.Exists(static i => i.Kind is PartKind.List or PartKind.Panel) ? 2 : 1;

    private static void Marks(List<Part> marks, Spot room)
    {
        // x is where a mark 24 wide would begin, and marks run from right to left. With the right
        // edge at 800 the first lies at 776 and x becomes 748; a group of two, 56 wide, then lies
        // at 716 and ends at 772, 4 short of its neighbour.
        float x = room.X + room.W - 24;
        foreach (var mark in marks)
        {
            float width = mark.Kind == PartKind.Group ? 28 * mark.Inner.Count : 24;
            mark.Area = Spot.At(x - width + 24, room.Y, width, 24, room.HoldRight, room.HoldTop);
            x -= width + 4;
        }
    }
}
