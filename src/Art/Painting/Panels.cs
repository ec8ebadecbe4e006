/*
 * Maps names to functions that paint stretchable pictures at a given scale. All builds the table
 * once, when the type is first used, from Panel recipes, the painters Ear, Foot and GradeFrame,
 * and the lists of other classes; the entries are functions, so painting waits for Paint. Paint
 * looks the name up and runs its function at each call, keeping no picture itself. Shapes are
 * given in interface units around the middle of the canvas, with y pointing down, while canvas
 * sizes and insets are multiplied by the scale.
 */
using System.Collections.Frozen;
using System.Numerics;

namespace Art.Painting;

/// <summary>Everything stretchable in the interface, by name.</summary>
public static class Panels
{
    /// <summary>Lines of a list are greyer than sheets and buttons, so that they stand out from both.</summary>
    internal static readonly Vector3 LineTop = Colour.Hex("565189"), LineBottom = Colour.Hex("3B3669");

    /// <summary>
    /// Must stay below LineTop and LineBottom: static fields are set in the order of the text, and
    /// All reads both for the card, which would turn black if they were still zero. An unknown name
    /// throws on lookup.
    /// </summary>
    private static readonly FrozenDictionary<string, Func<float, NineSlice>> panels = All().ToFrozenDictionary();

    public static IReadOnlyCollection<string> Names => panels.Keys;

    /// <param name="scale">Pixels per interface unit.</param>
    public static NineSlice Paint(string name, float scale = 1) => panels[name](scale);

    private static Dictionary<string, Func<float, NineSlice>> All()
    {
        var all = new Dictionary<string, Func<float, NineSlice>>();
        // Margin is 22 + 2.5 + 1, cut to 25, so the picture is 210 units wide. The inset is 25 +
        // 50 + 2 = 77 on each side, which keeps the brass fittings out of the 56 units that
        // stretch.
        Add("window", Sheet(Colour.Hex("473C92"), Colour.Hex("241C54"), 22, Narrow));
        Add("bar", Bar(Colour.Hex("473C92"), Colour.Hex("241C54")));
        // Keeps the default leather of 9, so its corner fittings have the size .55 + 9 / 20 = 1,
        // against .75 with the window's 4.
        Add("popup", Sheet(Colour.Hex("5143A8"), Colour.Hex("2A1F62"), 26));
        Add("inset", new Panel(64, 12, Colour.Hex("120C28"), Colour.Hex("1C1540")) { Alpha = .68f, Hollow = .5f });
        Add("shade", new Panel(64, 12, Colour.Hex("120C28"), Colour.Hex("1C1540")) { Alpha = .68f, Hollow = .5f });
        Add("field", new Panel(48, 12, Colour.Hex("1A1436"), Colour.Hex("2C2560")) { Alpha = .86f, Rim = .9f, Ink = 2 });
        Add("well", new Panel(64, 12, Colour.Hex("4A3D92"), Colour.Hex("7A5BB8")) { Rim = .10f });
        Add("card", new Panel(56, 14, LineTop, LineBottom) { Shadow = 6, Rim = .5f, Ink = 2 });
        Add("dyed", new Panel(56, 14, Vector3.One, new(.70f, .66f, .78f)) { Shadow = 6, Rim = .35f, Ink = 2 }); // takes the colour it is given
        Add("glass", new Panel(48, 14, Colour.Hex("2A2354"), Colour.Hex("16112E")) { Alpha = .78f, Shadow = 5, Rim = .28f, Ink = 1.5f });
        // Size must exceed twice Round by more than 4, or the insets leave nothing to stretch:
        // here 44 - 36 - 4 = 4 units remain.
        Add("pill", new Panel(44, 18, Colour.Hex("2A2354"), Colour.Hex("15102B")) { Alpha = .80f, Shadow = 4, Rim = .30f, Ink = 1.5f });
        Add("tooltip", new Panel(44, 10, Colour.Hex("2B2450"), Colour.Hex("1A1436")) { Alpha = .96f, Line = 3, Shadow = 10, Rim = .30f, Ink = 2 });
        Add("paper", new Panel(40, 4, Colour.Hex("FFF4DA"), Colour.Hex("EAD3A4")) { Shadow = 6, Rim = .3f, Ink = 2 });
        Add("blank", new Panel(48, 10, Colour.Hex("FFFFFF"), Colour.Hex("FFF6E2")) { Rim = .2f, Ink = 2 });
        Add("path", new Panel(72, 24, Colour.Hex("E9C896"), Colour.Hex("C2925F")) { Shadow = 8, Rim = .5f, Ink = 2.5f });
        Add("board", new Panel(72, 18, Colour.Hex("A86C48"), Colour.Hex("6E4038")) { Line = 5, Shadow = 12, Rim = .4f, Ink = 2.5f });

        Add("die", new Panel(60, 22, Colour.Hex("FFFBF0"), Colour.Hex("E9DABF")) { Shadow = 7, Lip = 5, Rim = .6f, Ink = 2.5f });

        AddButton("amber", "FFD468", "F59A34", .20f, .75f);
        AddButton("teal", "5FD9C4", "2A9C97", .16f, .60f);
        AddButton("neutral", "8A7CE8", "5547B4", .12f, .6f);
        AddButton("danger", "E8544E", "A82438", .12f, .45f);

        // One flat look under four names, so a control that asks for a picture per state finds
        // each of them and doesn't change.
        foreach (string state in (string[])["state", "state-over", "state-down", "state-off"])
            Add(state, new Panel(52, 12, Colour.Hex("211B42"), Colour.Hex("211B42")));

        Add("tab-on", new Panel(52, 12, Colour.Hex("6C5DBB"), Colour.Hex("4A3E96")) { Line = 3, Shadow = 3, Rim = .4f, Ink = 2 });
        all["ear"] = Ear(Colour.Hex("3A3172"), Colour.Hex("2A225A"), isChosen: false);
        all["ear-on"] = Ear(Colour.Hex("9080F0"), Colour.Hex("5A4ABC"), isChosen: true);
        // Has the colour that the gradient of ear-on ends in, so the chosen tab runs into its foot
        // without a seam; change the two together.
        all["ear-foot"] = Foot(Colour.Hex("5A4ABC"));
        Add("ready", new Panel(44, 12, Colour.Hex("FFD977"), Colour.Hex("F2A33C")) { Shadow = 4, Gloss = .16f, Rim = .7f, Ink = 2 });
        Add("tab", new Panel(44, 12, Colour.Hex("3F3879"), Colour.Hex("2E285E")) { Shadow = 2, Rim = .25f, Ink = 2 });
        foreach (var (rarity, (top, bottom)) in new[] { ("5A6FC8", "2A2F78"), ("FFD468", "C9701E"), ("FF7A66", "8E1F3C"), ("C58CFF", "6A35B4") }.Index())
            Add("cardback" + rarity, new Panel(80, 16, Colour.Hex(top), Colour.Hex(bottom)) { Line = 7, Shadow = 10, Rim = .7f, Ink = 3 });
        Add("cardfoil", new Panel(72, 10, Vector3.One, Colour.Hex("1A1040")) { Alpha = .22f, Line = 4, Rim = .3f });
        for (int grade = 0; grade < Palette.Grades.Count; grade++)
        {
            // A local of the loop's body, so each function keeps its own colour. Capturing grade
            // instead would share one counter, which has run past the end of the list by the time
            // anything is painted.
            Vector3 colour = Palette.Grades[grade];
            all["grade" + grade] = scale => GradeFrame(colour, scale);
        }
        (string Name, Func<float, NineSlice> Paint)[][] families =
        [
            Controls.All,
            [.. CardFrames.All()],
            [.. ItemFrames.All()],
            CardPieces.All,
            [.. EventPanels.All()],
            [.. FestivalPanels.All()],
            [.. FairPanels.All()],
            Banners.All,
            BattleRibbons.All,
            Tables.All,
            PaperPanels.All,
            ListPanels.All,
            OfferPanels.All,
            Pads.All,
            Noticeboard.All,
        ];
        // Add throws on a name already taken, unlike the indexer used above, where the later entry
        // wins. A clash therefore fails the type's initialisation, and with it every use of
        // Panels.
        foreach ((string name, Func<float, NineSlice> paint) in families.SelectMany(static family => family)) all.Add(name, paint);
        return all;

        void Add(string name, Panel panel) => all[name] = panel.Paint;

        void AddButton(string name, string top, string bottom, float gloss, float rim)
        {
            foreach (var (state, button) in Button(Colour.Hex(top), Colour.Hex(bottom), gloss, rim)) Add(name + state, button);
        }
    }

    /// <summary>A button in each of its states, with what their names end in.</summary>
    internal static (string State, Panel Panel)[] Button(Vector3 top, Vector3 bottom, float gloss, float rim)
    {
        // Lip and Sunk together stay 5 in the pressed state (2 + 3), so the face keeps its half
        // height of 26 - 2.5 = 23.5 while its middle goes from -2.5 to .5, three units down.
        // Shadow and Ink are the same in all states, so the pictures have equal size and insets
        // and can be swapped in place.
        var button = new Panel(52, 15, top, bottom) { Shadow = 7, Lip = 5, Gloss = gloss, Rim = rim, Ink = 2.5f };
        return
        [
            ("", button),
            ("-over", button.Lit(.16f)),
            ("-down", button.Lit(-.12f) with { Lip = 2, Sunk = 3, Gloss = gloss * .5f }),
            ("-off", button with { Top = Colour.Hex("474269"), Bottom = Colour.Hex("39345A"), Gloss = 0, Rim = .12f }),
        ];
    }

    /// <summary>The ground of a window, bound in leather and brass.</summary>
    internal static Panel Sheet(Vector3 top, Vector3 bottom, float shadow, float leather = 9) =>
        new(160, 18, top, bottom) { Binding = 3.5f, Leather = leather, Shadow = shadow, Ink = 2.5f };

    /// <summary>The ground of a bar so low that its upper and lower edge meet: it has one colour.</summary>
    internal static Panel Bar(Vector3 top, Vector3 bottom) =>
        Sheet(Vector3.Lerp(top, bottom, .5f), Vector3.Lerp(top, bottom, .5f), 14, Narrow);

    /// <summary>The leather of panels that are as full as they can be.</summary>
    internal const float Narrow = 4;

    /// <summary>A tab that stands on its page, open below; the others lie behind it.</summary>
    internal static Func<float, NineSlice> Ear(Vector3 top, Vector3 bottom, bool isChosen) => scale =>
    {
        const float Half = 30, Round = 13;
        const int Margin = 6;
        Canvas canvas = Scaled(2 * (int)Half + 2 * Margin, scale);
        // The upper edge: -30 for the chosen tab, -24 for the others, which thus stand six units
        // lower. The box is 120 high and reaches far below Half, so cutting it at the ground
        // removes its lower corners and leaves no ink line there.
        float high = isChosen ? -Half : 6 - Half;
        Shape ground = Shapes.Above(Half), body = Shapes.Box(0, high + 60, Half, 60, Round);
        canvas.Fill(body.Grow(2).And(ground), Palette.Ink).Gradient(body.And(ground), top, bottom, high, Half);
        if (isChosen)
            canvas.Fill(body.Grow(-3).Edge(1).And(Shapes.Above(Half - 14)), Palette.Gold).Glow(body.Grow(-6).And(Shapes.Above(-Half + 16)), Vector3.One, 6, .12f);
        else canvas.Fill(body.Grow(-1).Edge(.8f).And(Shapes.Above(-Half + 20)), Vector3.One, .16f);
        // The inset of 6 + 13 + 6 = 25 units clears the rounded corner and leaves 22 of the 72
        // units to stretch.
        return new(canvas.ToImage(), (int)((Margin + Round + 6) * scale), (int)(Margin * scale));
    };

    /// <summary>The line that the tabs stand on, in the colour of the chosen one.</summary>
    internal static Func<float, NineSlice> Foot(Vector3 colour) => scale =>
    {
        // The box fills the canvas to its edges, hence the margin of 0; the inset of 4 just covers
        // the corners of 3.
        Canvas canvas = Scaled(16, scale);
        canvas.Fill(Shapes.Box(0, 0, 8, 8, 3), colour);
        return new(canvas.ToImage(), (int)(4 * scale), 0);
    };

    /// <summary>A coloured frame around a dark well, for portraits and items.</summary>
    private static NineSlice GradeFrame(Vector3 colour, float scale)
    {
        const int Body = 100, Margin = 6;
        Canvas canvas = Scaled(Body + 2 * Margin, scale);
        // Half sizes, to be kept in step with Body. Painted from the outside in, each layer
        // covering the last: the colour shows from 50 to 45.5, then ink down to 44, then the well.
        Shape body = Shapes.Box(0, 0, 50, 50, 13), well = Shapes.Box(0, 0, 44, 44, 8);
        canvas.Glow(body.Move(0, 2), Panel.ShadowColour, 5, .5f).Fill(body.Grow(2), Palette.Ink);
        canvas.Gradient(body, Colour.Lighter(colour, .45f), colour * new Vector3(.72f, .62f, .78f), -50, 50).InnerGlow(body, Vector3.One, 2.2f, .7f);
        canvas.Fill(Shapes.Box(0, 0, 45.5f, 45.5f, 9), Palette.Ink, .85f);
        canvas.Gradient(well, Vector3.Lerp(colour, Palette.PanelBottom, .35f) * .95f, colour * new Vector3(.36f, .30f, .46f), -44, 44).InnerGlow(well, Palette.Ink, 9, .45f);
        return new(canvas.ToImage(), (int)((Margin + 18) * scale), (int)(Margin * scale));
    }

    /// <summary>
    /// A square canvas whose pixel size is cut to whole numbers, so 16 units at 1.1 give 17 pixels.
    /// It gets the scale as well, which lets callers draw in units.
    /// </summary>
    internal static Canvas Scaled(int units, float scale) => new((int)(units * scale), (int)(units * scale), scale);
}
