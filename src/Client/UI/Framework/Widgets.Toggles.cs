using Host;

internal static partial class Widgets
{
    // In a list the looks are tabs; one alone is a sign that is lit or not.
    private static void DressLooks(Part p)
    {
        var looks = p.Get<ToggleBG>();
        if (p.Outer?.Kind == PartKind.Group)
        {
            DressTab(p.Object, p.Caption, looks);
            return;
        }
        (p.Kind, p.Size) = (PartKind.Picture, new(40));
        string icon = Captions.FromName(p.Name).Replace(" ", "").ToLowerInvariant();
        looks.toggleOffObjArray_ = [Sign(p.Object, "off", icon, 1)];
        looks.toggleObjArray_ = [Sign(p.Object, "on", icon, 0)];
        looks.OnToggle(false);
    }

    private static SceneObject Sign(SceneObject below, string name, string icon, float grey)
    {
        var sign = new SceneObject(name, below, ui: true);
        sign.Rect.Fill();
        var image = sign.AddComponent<Image>();
        image.Sprite = Theme.Icon(icon);
        image.PreserveAspect = true;
        image.RaycastTarget = false;
        image.Grey = grey;
        image.Alpha = 1 - grey * 0.6f;
        return sign;
    }

    private static void DressTab(SceneObject tab, string caption, ToggleBG looks)
    {
        var off = Theme.Back(tab, "off", "panel/tab");
        var on = Theme.Back(tab, "on", "panel/tab-on");
        Write(off.SceneObject, Theme.Cream);
        Write(on.SceneObject, Color.White);
        looks.toggleOffObjArray_ = [off.SceneObject];
        looks.toggleObjArray_ = [on.SceneObject];
        looks.OnToggle(false);

        void Write(SceneObject below, Color color)
        {
            var text = Theme.Write(below, "text", TextRole.Label, margin: 6);
            (text.Caption, text.Color, text.Alignment) = (caption, color, Alignment.MiddleCenter);
        }
    }

    private static void DressToggleButton(Part p)
    {
        var toggle = p.Get<ToggleButton>();
        toggle.toggleBG_ = p.Object.AddComponent<ToggleBG>();
        DressTab(p.Object, p.Caption, toggle.toggleBG_);
        var use = new SceneObject("use", p.Object, ui: true);
        use.Rect.Fill();
        toggle.toggleActive_ = use.AddComponent<ToggleBG>();
        var shade = Theme.Back(use, "shade", "panel/tab");
        (shade.Color, shade.RaycastTarget) = (Theme.Ink with { A = 0.6f }, false);
        toggle.toggleActive_.toggleOffObjArray_ = [shade.SceneObject];
        toggle.toggleActive_.OnToggle(true);
        toggle.button_ = p.Object.AddComponent<Button>();
        toggle.button_.Look = StateLook.None;
    }
}
