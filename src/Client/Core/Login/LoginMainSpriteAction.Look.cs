/*
 * Builds the title window's elements in code and fills the fields that the rest of the class works
 * with. Look first creates the elements, then stretches the groups over the window and hangs logo,
 * subtitles, age grades, version and touch call into them. Much of it starts hidden: some groups
 * are inactive and the pictures are transparent, until the window's other methods show them. Put,
 * Letters and Edge do the repeated placing and lettering.
 */
using System.Numerics;
using Host;
using static Kit;

public partial class LoginMainSpriteAction : ILook
{
    /// <summary>Each language at its number.</summary>
    private static readonly TextLanguage[] languages = [.. Enum.GetValues<eLocalize>().Select(TextLanguage.Of)];

    Box ILook.Look()
    {
        Picture(out cover_);
        Place(out effect_);
        Place(out bottomArea_);
        Place(out touchArea_);
        Place(out videoScreen_);
        Place(out videoScreenBG_);
        Place(out idChange_);
        Place(out leftTop_);
        Place(out rightTop_);
        Place(out center_);
        Place(out rightBottom_);
        Label(out versionDescript_);
        Place(out touchBtn_).OnClick(OnClickDisplay);
        Picture(out titleLogo_);
        Several(out titleLogoSubs_, languages.Length, static (out image, _) => Picture(out image));
        Several(out gradeImages_, languages.Length, static (out image, _) => Picture(out image));
        cover_.Rect.Fill();
        cover_.Sprite = null;
        cover_.PreserveAspect = false;
        cover_.Color = Color.Black;
        cover_.RaycastTarget = false;
        // The dusk goes to the first place after this, which leaves the cover second. Swapping the
        // two calls would swap their order.
        cover_.Transform.SetAsFirstSibling();
        Looks.Dusk(cover_.Transform.Parent!.SceneObject, 150, 0.6f).Transform.SetAsFirstSibling();
        foreach (
            var group in (ReadOnlySpan<SceneObject>)
                [bottomArea_, videoScreen_, videoScreenBG_, idChange_, leftTop_, rightTop_, center_, rightBottom_, touchArea_, effect_]
        )
        {
            group.Rect.Fill();
            // The five named here start inactive. ShowTitleLogo turns on effect_, and
            // OnStaticPatchEnd turns on touchArea_.
            group.SetActive(
                group != videoScreen_ && group != videoScreenBG_ && group != idChange_ && group != touchArea_ && group != effect_
            );
        }

        Put(titleLogo_.SceneObject, center_, new(0.5f, 1), new(520, 277));
        // Has to follow Put, which sets the position to zero. The pivot is the centre, so a height
        // of 277 at -144 reaches from 5.5 to 282.5 below the top.
        titleLogo_.Rect.AnchoredPosition = new(0, -144);
        (titleLogo_.Sprite, titleLogo_.Color, titleLogo_.RaycastTarget) = ("particle/title", Color.White.WithAlpha(0), false);
        for (int i = 0; i < titleLogoSubs_.Count; i++)
        {
            // Over the book's lower edge.
            Put(titleLogoSubs_[i].SceneObject, center_, new(0.5f, 1), new(350, 50));
            // All languages lie on the same spot, 229 to 279 below the top; OnShowUI enables just
            // the current one.
            titleLogoSubs_[i].Rect.AnchoredPosition = new(0, -254);
            Letters(titleLogoSubs_[i], "panel/ribbon", ImageType.Sliced, languages[i].Subtitle, 26, Theme.Cream, null, 3);
        }
        for (int i = 0; i < gradeImages_.Count; i++)
        {
            Put(gradeImages_[i].SceneObject, rightBottom_, new(1, 0), new(120, 34));
            // Measured from the lower right corner: 20 to 140 inwards and 17 to 51 up.
            gradeImages_[i].Rect.AnchoredPosition = new(-80, 34);
            Letters(gradeImages_[i], "panel/pill", ImageType.Sliced, languages[i].AgeGrade, 16, Theme.Cream, null, 2);
        }
        Put(versionDescript_.SceneObject, leftTop_, Vector2.Zero, new(360, 28));
        // leftTop_ fills the window and the anchor is its lower left corner, so the text stands at
        // the bottom, from 20 to 380 across and 14 to 42 up.
        versionDescript_.Rect.AnchoredPosition = new(200, 28);
        Looks.Edge(Looks.Write(versionDescript_, TextRole.Label, 15, Alignment.MiddleLeft));

        touchBtn_.Rect.Fill();
        // As a child of touchArea_ the button appears and disappears with it.
        touchBtn_.Transform.SetParent(touchArea_.Transform, keepWorldPlace: false);
        touchBtn_.Look = StateLook.None;
        // A dusk of its own below the words, which lie on the grass.
        var dusk = new SceneObject("dusk", touchArea_, ui: true).AddComponent<Image>();
        dusk.Sprite = "particle/glow";
        dusk.Color = Theme.Ink with { A = 0.9f };
        dusk.PreserveAspect = false;
        // Lets touches through to the button, which fills the same area.
        dusk.RaycastTarget = false;
        Put(dusk.SceneObject, touchArea_, new(0.5f, 0), new(640, 190));
        dusk.Rect.AnchoredPosition = new(0, 42);
        var call = Theme.Write(touchArea_, "call", TextRole.Heading);
        (call.FontSize, call.Alignment, call.Color) = (34, Alignment.MiddleCenter, Theme.Cream);
        Put(call.SceneObject, touchArea_, new(0.5f, 0), new(600, 48));
        // Above the line on rights at the foot.
        call.Rect.AnchoredPosition = new(0, 62);
        Edge(call, 4);
        // Sits on the words themselves, so CoBlink fades them without the dusk, and
        // OnStaticPatchEnd finds the text through this group.
        touchGroup_ = call.SceneObject.AddComponent<CanvasGroup>();
        return PlaceOf(window_);
    }

    /// <summary>
    /// Moves the object under the parent, pinned to one anchor point by its own centre, and clears
    /// its position. Callers set an offset afterwards.
    /// </summary>
    private static void Put(SceneObject o, SceneObject parent, Vector2 anchor, Vector2 size)
    {
        o.Transform.SetParent(parent.Transform, keepWorldPlace: false);
        (o.Rect.AnchorMin, o.Rect.AnchorMax, o.Rect.Pivot) = (anchor, anchor, new(0.5f));
        (o.Rect.SizeDelta, o.Rect.AnchoredPosition) = (size, Vector2.Zero);
    }

    private static Text Letters(Image on, string image, ImageType type, string words, float size, Color upper, Color? lower, float edge)
    {
        on.Sprite = image;
        on.Type = type;
        on.PreserveAspect = false;
        // Picture and letters both start transparent. The window fades just the picture;
        // FadesWithParent gives the letters its opacity each late frame, or 0 while the picture is
        // disabled.
        on.Color = Color.White.WithAlpha(0);
        on.RaycastTarget = false;
        var text = Theme.Write(on.SceneObject, "letters", TextRole.Title, margin: -100);
        text.Content = words;
        text.FontSize = size;
        text.Color = upper.WithAlpha(0);
        text.LowerColor = lower?.WithAlpha(0);
        text.BestFit = false;
        Edge(text, edge);
        text.SceneObject.AddComponent<FadesWithParent>();
        return text;
    }

    private static void Edge(Text text, float width)
    {
        var edge = text.SceneObject.AddComponent<Outline>();
        (edge.Color, edge.Width) = (Theme.Ink, width);
        var shadow = text.SceneObject.AddComponent<Shadow>();
        (shadow.Color, shadow.Offset) = (Theme.Ink.WithAlpha(0.5f), new(0, -width));
    }
}
