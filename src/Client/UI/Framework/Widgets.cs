/*
 * Registers at module load, before other code of the module can use a widget, how each widget type
 * is built as a part. The dressing methods create child objects, style them and store them in the
 * widget's fields. What depends on the final size waits for the part's Placed event. Register also
 * hooks sounds and area colours into the finishing of templates.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Host;

/// <summary>How the game's own widgets look where a class has them as marked fields.</summary>
internal static partial class Widgets
{
#pragma warning disable CA2255 // Whoever uses one of the widgets needs them all, in the game, in tests and in tools.
    [ModuleInitializer]
#pragma warning restore CA2255
    internal static void Register()
    {
        WidgetKinds.Set<QelImageText>(new(PartKind.Text, 160, 28, DressImageText));
        WidgetKinds.Set<ScrollRectEx>(
            new(PartKind.List, 0, 0, static p => Lists.Build(p, SlotOf(p.Outer), typeof(ScrollRectEx), typeof(uGrid)))
        );
        // An open generic type can't be a type argument, so these two are passed with typeof.
        WidgetKinds.Set(typeof(InfiniteScroll<>), new(PartKind.List, 0, 0, DressRecyclingList));
        WidgetKinds.Set(typeof(VariableScroll<>), new(PartKind.List, 0, 0, DressFreeList));
        WidgetKinds.Set<ToggleBG>(new(PartKind.Tab, 150, 46, DressLooks));
        WidgetKinds.Set<ToggleButton>(new(PartKind.Tab, 150, 46, DressToggleButton) { Event = static p => p.Get<Button>().OnClick });
        WidgetKinds.Set<SpriteList>(new(PartKind.Unseen, Dress: static p =>
        {
            // Atlas and sprite names both come from the part's name, so renaming the part changes
            // its sprites.
            var list = p.Get<SpriteList>();
            (list.spriteAtlas_, list.sprites_) = (new SpriteAtlas(p.Name, Sprites.Find), CommonSpriteNames.Of(p.Name));
        }));
        WidgetKinds.Set<UIProgressbar>(new(PartKind.Gauge, 240, 22, DressBar));
        Templates.Finish = static template =>
        {
            AddSounds(template);
            AreaColours.Dress(template);
        };
    }

    private static void DressImageText(Part p)
    {
        const float Icon = 26, Gap = 5;
        var whole = p.Get<QelImageText>();
        var label = new SceneObject("text", p.Object, ui: true);
        label.Rect.Fill();
        label.Rect.OffsetMin = new(Icon + Gap, 0);
        whole.text_ = label.AddComponent<QelText>();
        // Styled before the icon is made, because the icon's pivot is worked out from this font
        // size.
        Theme.Style(whole.text_, TextRole.Value);
        (whole.text_.Alignment, whole.text_.Wraps, whole.text_.KeepsDesignedColor) = (Alignment.MiddleLeft, false, true);
        // The pivot lies Gap to the right of the icon and half a font size above its middle; with
        // font size 20 that is 31/26 = 1.19 across and 0.5 + 10/26 = 0.88 up.
        var image = new SceneObject("icon", p.Object, ui: true);
        // The icon's middle lies beside the middle of the letters.
        (image.Rect.Pivot, image.Rect.SizeDelta) = (new(1 + Gap / Icon, 0.5f + whole.text_.FontSize / Icon / 2), new(Icon));
        image.Rect.AnchoredPosition = new(-p.Size.X / 2, 0);
        whole.image_ = image.AddComponent<Image>();
        // A caption "Gold Coin" would look up the icon "goldcoin".
        whole.image_.Sprite = Theme.Icon(Captions.FromName(p.Name).Replace(" ", "").ToLowerInvariant());
        whole.image_.PreserveAspect = true;
        whole.image_.RaycastTarget = false;
        whole.attachType_ = QelImageText.AttachType.Front;
        p.Placed += _ => whole.AttachImageText();
    }

    private static void DressBar(Part p)
    {
        var bar = p.Get<UIProgressbar>();
        var line = new SceneObject("line", p.Object, ui: true);
        bar.foreGround_ = Theme.Gauge(line, Theme.Gold);
        var fill = bar.foreGround_.Rect;
        // Pinned to the left edge over the line's full height, so a change of width moves only the
        // right end.
        fill.AnchorMin = Vector2.Zero;
        fill.AnchorMax = new(0, 1);
        fill.Pivot = new(0, 0.5f);
        fill.AnchoredPosition = default;
        p.Placed += size =>
        {
            (line.Rect.AnchorMin, line.Rect.AnchorMax) = (new(0, 0.5f), new(1, 0.5f));
            // The anchors give the full width; the height is 60% of the part's, kept within 8 to
            // 20: 22 gives 13.2, 10 gives 8.
            line.Rect.SizeDelta = new(0, Math.Clamp(size.Y * 0.6f, 8, 20));
            bar.Draw();
        };
    }
}
